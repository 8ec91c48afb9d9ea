/*
 * Runs coroutines as routines of a component. Start runs one up to its first wait, and Advance
 * then resumes those whose wait is over. Stopping or failing only sets isStopped; ForgetEnded
 * destroys the frames later, once no routine is on the stack.
 */
#include "engine/Routine.h"

#include <array>
#include <new>

#include "engine/Component.h"
#include "engine/World.h"

namespace engine {
namespace {

// Free lists of routine frames, one for each multiple of 64 bytes.
constexpr size_t kStep = 64;
constexpr size_t kSizes = 32;
struct FreeFrame {
  FreeFrame* next;
};
std::array<FreeFrame*, kSizes> freeFrames;

}  // namespace

void* Routine::promise_type::operator new(size_t size) {
  // Rounds up to whole steps: 100 bytes give slot 2, a block of 128. From slot 32 on, above 1984
  // bytes, the heap serves directly.
  const size_t slot = (size + kStep - 1) / kStep;
  if (slot >= kSizes) return ::operator new(size);
  FreeFrame*& head = freeFrames[slot];
  if (!head) return ::operator new(slot * kStep);
  return std::exchange(head, head->next);
}

void Routine::promise_type::operator delete(void* memory, size_t size) {
  // Must match the slot computed in operator new, or a block would be handed out for a larger
  // frame.
  const size_t slot = (size + kStep - 1) / kStep;
  if (slot >= kSizes) return ::operator delete(memory);
  freeFrames[slot] = new (memory) FreeFrame{freeFrames[slot]};
}

bool Routine::Advance(Moment moment, float frameTime) {
  const auto routine = handle_;  // this wrapper may move while the routine runs
  if (routine.done()) return true;
  promise_type& promise = routine.promise();
  if (promise.wait && !promise.wait->IsOver(moment, frameTime)) return false;
  // The wait lives in the coroutine's frame and ends as the routine goes on; the next co_await
  // sets a new one.
  promise.wait = nullptr;
  routine.resume();
  if (promise.failure) std::rethrow_exception(std::exchange(promise.failure, nullptr));
  return routine.done();
}

RoutineHandle Routines::Start(Component& owner, Routine routine) {
  Routine::promise_type& promise = routine.promise();
  promise.owner = &owner;
  promise.object = &owner.object();
  RoutineHandle handle(promise);
  running_.push_back(std::move(routine));
  AdvanceGuarded(promise, running_.size() - 1, Moment::Frame, 0);
  return handle;
}

void Routines::AdvanceGuarded(Routine::promise_type& promise, size_t index, Moment moment,
                              float frameTime) {
  promise.lastFrame = World::Current().frameNumber();
  ++depth_;
  const bool wentWell = Guarded(promise.object->name, [&] {
    // Routines started inside may move the list; this one keeps its place in it.
    if (running_[index].Advance(moment, frameTime)) promise.isStopped = true;
  });
  if (!wentWell) promise.isStopped = true;
  --depth_;
}

void Routines::StopOf(const SceneObject& object) {
  for (Routine& routine : running_)
    if (routine.promise().object == &object) routine.promise().isStopped = true;
}

void Routines::StopOf(const Component& owner) {
  for (Routine& routine : running_)
    if (routine.promise().owner == &owner) routine.promise().isStopped = true;
}

void Routines::Advance(World& world, Moment moment, float frameTime) {
  // Routines started during this pass are appended beyond count and left for a later one. Nothing
  // is erased while a routine runs, so i stays right.
  const size_t count = running_.size();
  for (size_t i = 0; i < count; ++i) {
    Routine::promise_type& promise = running_[i].promise();
    if (promise.isStopped || promise.object->IsHeld()) continue;
    // A routine started earlier in this frame has already run, so its NextFrame must not end yet.
    if (moment == Moment::Frame && promise.lastFrame == world.frameNumber()) continue;
    AdvanceGuarded(promise, i, moment, frameTime);
  }
  ForgetEnded();
}

void Routines::ForgetEnded() {
  if (depth_ > 0) return;
  std::erase_if(running_, [](const Routine& routine) { return routine.promise().isStopped; });
}

}  // namespace engine
