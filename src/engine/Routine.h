#pragma once

#include <coroutine>
#include <exception>
#include <utility>
#include <vector>

#include "engine/Ref.h"

namespace engine {

class Component;
class SceneObject;
class World;

// The two moments of a frame at which waiting routines may go on.
enum class Moment { Frame, EndOfFrame };

// What a step routine waits for. It lives in the waiting routine itself.
class Wait {
 public:
  virtual bool IsOver(Moment moment, float frameTime) = 0;

  bool await_ready() const { return false; }
  template <class Promise>
  void await_suspend(std::coroutine_handle<Promise> routine) {
    routine.promise().wait = this;
  }
  void await_resume() const {}

 protected:
  ~Wait() = default;
};

// A function that waits and goes on in later frames: it says `co_await` for what it waits.
class Routine {
 public:
  struct promise_type : Referable {
    Wait* wait = nullptr;
    std::exception_ptr failure;
    SceneObject* object = nullptr;
    Component* owner = nullptr;
    long lastFrame = -1;  // when it last went on
    bool isStopped = false;

    Routine get_return_object() {
      return Routine(std::coroutine_handle<promise_type>::from_promise(*this));
    }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { failure = std::current_exception(); }
    // Frames of ended routines are used again, so that play starts routines without allocating.
    static void* operator new(size_t size);
    static void operator delete(void* memory, size_t size);
  };

  Routine(Routine&& other) noexcept : handle_(std::exchange(other.handle_, nullptr)) {}
  Routine& operator=(Routine&& other) noexcept {
    std::swap(handle_, other.handle_);
    return *this;
  }
  ~Routine() {
    if (handle_) handle_.destroy();
  }

  // Goes on if its wait is over; true once it has ended. Throws what the routine threw.
  bool Advance(Moment moment, float frameTime);
  promise_type& promise() const { return handle_.promise(); }

 private:
  explicit Routine(std::coroutine_handle<promise_type> handle) : handle_(handle) {}
  std::coroutine_handle<promise_type> handle_;
};

// Stops a running routine, or tells whether it still runs. An empty one does nothing.
class RoutineHandle {
 public:
  RoutineHandle() = default;
  explicit RoutineHandle(Routine::promise_type& promise) : promise_(&promise) {}
  void Stop() {
    if (promise_) promise_->isStopped = true;
  }
  bool IsRunning() const { return promise_ && !promise_->isStopped; }

 private:
  Ref<Routine::promise_type> promise_;
};

// All running routines of a world.
class Routines {
 public:
  RoutineHandle Start(Component& owner, Routine routine);
  void StopOf(const SceneObject& object);
  void StopOf(const Component& owner);
  void Advance(World& world, Moment moment, float frameTime);
  void ForgetEnded();

 private:
  void AdvanceGuarded(Routine::promise_type& promise, size_t index, Moment moment, float frameTime);
  std::vector<Routine> running_;
  int depth_ = 0;  // routines on the stack right now; their frames must stay
};

class NextFrame final : public Wait {
 public:
  bool IsOver(Moment moment, float) override { return moment == Moment::Frame; }
};

// After everything was drawn.
class EndOfFrame final : public Wait {
 public:
  bool IsOver(Moment moment, float) override { return moment == Moment::EndOfFrame; }
};

// Scaled game time.
class Seconds final : public Wait {
 public:
  explicit Seconds(float seconds) : left_(seconds) {}
  bool IsOver(Moment moment, float frameTime) override {
    return moment == Moment::Frame && (left_ -= frameTime) <= kTolerance;
  }

 private:
  static constexpr double kTolerance = 1e-4;  // s: sixty frames of 1/60 s make one second
  double left_;
};

// Until a condition holds, but always for at least one frame. A lambda written inside the co_await
// captures by reference: g++ 12 destroys what it captures by value twice.
template <class Condition>
class Until final : public Wait {
 public:
  explicit Until(Condition condition) : condition_(std::move(condition)) {}
  bool IsOver(Moment moment, float) override { return moment == Moment::Frame && condition_(); }

 private:
  Condition condition_;
};

// Waits for a routine started on its own.
inline auto Finished(RoutineHandle routine) {
  return Until([routine] { return !routine.IsRunning(); });
}

// Waits for another routine, which runs as a part of this one.
class Nested final : public Wait {
 public:
  explicit Nested(Routine inner) : inner_(std::move(inner)) {}
  bool await_ready() { return inner_.Advance(Moment::Frame, 0); }
  bool IsOver(Moment moment, float frameTime) override {
    try {
      return inner_.Advance(moment, frameTime);
    } catch (...) {
      failure_ = std::current_exception();
      return true;
    }
  }
  void await_resume() const {
    if (failure_) std::rethrow_exception(failure_);
  }

 private:
  Routine inner_;
  std::exception_ptr failure_;
};
inline Nested operator co_await(Routine&& inner) { return Nested(std::move(inner)); }

}  // namespace engine
