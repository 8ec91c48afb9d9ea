#pragma once

#include <algorithm>
#include <functional>
#include <vector>

#include "core/Game.h"
#include "engine/Log.h"
#include "engine/Ref.h"

namespace game {

// Objects that wait, switched off, to be used again. The scene owns them; the pool only remembers.
template <class T>
class ObjectPooling {
 public:
  using Action = std::function<void(const Ref<T>&)>;

  // `resetAction` runs on every object that is handed out, `onetimeInitAction` whenever there is
  // none, with an absent one.
  explicit ObjectPooling(size_t initialBufferSize = 0, Action resetAction = {},
                         Action onetimeInitAction = {})
      : resetAction_(std::move(resetAction)), onetimeInitAction_(std::move(onetimeInitAction)) {
    objectStack_.reserve(initialBufferSize);
  }

  // The object stored last; absent when there is none, and then the caller creates one.
  Ref<T> New() {
    while (!objectStack_.empty()) {
      const Ref<T> object = std::move(objectStack_.back());
      objectStack_.pop_back();
      if (!object) continue;  // destroyed while it waited
      if (resetAction_) resetAction_(object);
      return object;
    }
    if (onetimeInitAction_) onetimeInitAction_(nullptr);
    return nullptr;
  }

  // Storing an object twice would hand it to two users, so the second time is ignored.
  void Store(const Ref<T>& object) {
    if (!object) return;
    if (std::find(objectStack_.begin(), objectStack_.end(), object) != objectStack_.end()) {
      Log::Warning("a ", TypeName(typeid(T)), " is already in its pool");
      return;
    }
    objectStack_.push_back(object);
  }

  size_t Count() const { return objectStack_.size(); }

 private:
  std::vector<Ref<T>> objectStack_;
  const Action resetAction_;
  const Action onetimeInitAction_;
};

}  // namespace game
