#pragma once

#include <algorithm>
#include <functional>
#include <utility>
#include <vector>

#include "engine/Log.h"
#include "engine/Ref.h"

namespace engine {

// Something others can listen to. A listener whose owner is gone is skipped and forgotten.
template <class... Args>
class Event {
 public:
  using Handler = std::function<void(Args...)>;

  void Add(Ref<const Referable> owner, Handler handler) {
    (calls_ > 0 ? added_ : listeners_).push_back({std::move(owner), std::move(handler)});
  }
  template <class T>
  void Add(T* owner, void (T::*method)(Args...)) {
    Add(owner, [owner, method](Args... args) { (owner->*method)(args...); });
  }
  // The given handler becomes the only one.
  void Replace(Ref<const Referable> owner, Handler handler) {
    Clear();
    Add(std::move(owner), std::move(handler));
  }
  void Remove(const Referable* owner) {
    for (std::vector<Listener>* list : {&listeners_, &added_})
      for (Listener& listener : *list)
        if (listener.owner == owner) listener.owner = nullptr;
  }
  void Clear() {
    for (Listener& listener : listeners_) listener.owner = nullptr;
    added_.clear();
  }
  bool IsHeardBy(const Referable* owner) const {
    const auto belongs = [owner](const Listener& listener) { return listener.owner == owner; };
    return std::any_of(listeners_.begin(), listeners_.end(), belongs) ||
           std::any_of(added_.begin(), added_.end(), belongs);
  }
  bool HasListeners() const {
    for (const Listener& listener : listeners_)
      if (listener.owner) return true;
    return false;
  }

  // Handlers may add and remove listeners; those added during a call are first called by the next.
  void operator()(Args... args) {
    ++calls_;
    for (Listener& listener : listeners_)
      if (listener.owner) Guarded("event", [&] { listener.handler(args...); });
    if (--calls_ > 0) return;
    std::erase_if(listeners_, [](const Listener& listener) { return !listener.owner; });
    for (Listener& listener : added_) listeners_.push_back(std::move(listener));
    added_.clear();
  }

 private:
  struct Listener {
    Ref<const Referable> owner;
    Handler handler;
  };
  std::vector<Listener> listeners_;
  std::vector<Listener> added_;  // while a call walks the list
  int calls_ = 0;
};

}  // namespace engine
