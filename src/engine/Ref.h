#pragma once

#include <concepts>
#include <cstddef>
#include <stdexcept>
#include <string>
#include <typeinfo>
#include <utility>

namespace engine {

// Tells references whether their target still lives. It stays until the last reference is gone.
class Life {
 public:
  static Life* Begin();
  void Keep() { ++holders_; }
  void Release();
  void End() { lives_ = false; }
  bool Lives() const { return lives_; }

 private:
  int holders_ = 1;
  bool lives_ = true;
  Life* nextFree_ = nullptr;
  static Life* free_;
};

// What a Ref can point to: objects, components, running routines.
class Referable {
 public:
  Referable() : life_(Life::Begin()) {}
  Referable(const Referable&) = delete;
  Referable& operator=(const Referable&) = delete;
  virtual ~Referable() {
    life_->End();
    life_->Release();
  }
  bool IsDestroyed() const { return !life_->Lives(); }

 protected:
  // From here on every reference to this reads as absent, though its memory is still there.
  void EndLife() { life_->End(); }

 private:
  template <class T>
  friend class Ref;
  Life* const life_;
};

class AbsentReference : public std::runtime_error {
 public:
  explicit AbsentReference(const std::type_info& type);
};

// A weak reference. It reads as absent as soon as its target is destroyed; using it then throws.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target) : target_(target) {
    if (!target) return;
    if constexpr (std::derived_from<T, Referable>) {
      life_ = target->life_;
    } else {
      life_ = dynamic_cast<const Referable&>(*target).life_;
    }
    life_->Keep();
  }
  Ref(T& target) : Ref(&target) {}
  Ref(const Ref& other) : target_(other.target_), life_(other.life_) {
    if (life_) life_->Keep();
  }
  Ref(Ref&& other) noexcept
      : target_(std::exchange(other.target_, nullptr)),
        life_(std::exchange(other.life_, nullptr)) {}
  template <class U>
    requires std::convertible_to<U*, T*>
  Ref(const Ref<U>& other) : target_(other.get()), life_(target_ ? other.life_ : nullptr) {
    if (life_) life_->Keep();
  }
  Ref& operator=(Ref other) noexcept {
    std::swap(target_, other.target_);
    std::swap(life_, other.life_);
    return *this;
  }
  ~Ref() {
    if (life_) life_->Release();
  }

  T* get() const { return life_ && life_->Lives() ? target_ : nullptr; }
  explicit operator bool() const { return get() != nullptr; }
  T& operator*() const {
    if (T* target = get()) return *target;
    throw AbsentReference(typeid(T));
  }
  T* operator->() const { return &**this; }

  // The same target seen as another class or interface; absent if it is none.
  template <class U>
  Ref<U> As() const {
    return Ref<U>(dynamic_cast<U*>(get()));
  }

  template <class U>
  bool operator==(const Ref<U>& other) const {
    return get() == other.get();
  }
  bool operator==(const T* other) const { return get() == other; }
  bool operator==(std::nullptr_t) const { return get() == nullptr; }

 private:
  template <class U>
  friend class Ref;
  T* target_ = nullptr;
  Life* life_ = nullptr;
};

}  // namespace engine
