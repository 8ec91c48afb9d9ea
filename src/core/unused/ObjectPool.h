#pragma once

#include <functional>
#include <memory>
#include <utility>
#include <vector>

namespace game {

// Plain objects, made when none is free. Whoever gets one owns it until he releases it, so none can
// be released twice.
template <class T>
class ObjectPool {
 public:
  using Action = std::function<void(T&)>;

  explicit ObjectPool(Action actionOnGet = {}, Action actionOnRelease = {})
      : actionOnGet_(std::move(actionOnGet)), actionOnRelease_(std::move(actionOnRelease)) {}

  std::unique_ptr<T> Get() {
    if (free_.empty()) {
      free_.push_back(std::make_unique<T>());
      ++countAll_;
    }
    std::unique_ptr<T> element = std::move(free_.back());
    free_.pop_back();
    if (actionOnGet_) actionOnGet_(*element);
    return element;
  }
  void Release(std::unique_ptr<T> element) {
    if (!element) return;
    if (actionOnRelease_) actionOnRelease_(*element);
    free_.push_back(std::move(element));
  }

  size_t countAll() const { return countAll_; }
  size_t countInactive() const { return free_.size(); }
  size_t countActive() const { return countAll() - countInactive(); }

 private:
  const Action actionOnGet_;
  const Action actionOnRelease_;
  std::vector<std::unique_ptr<T>> free_;
  size_t countAll_ = 0;
};

}  // namespace game
