/*
 * Hands out the events and ends that a clip's time has passed, and gives entries pooled memory.
 * Due events must be taken before the end, because the end of a loop starts the events over.
 */
#include "engine/skeleton/TrackEntry.h"

#include <memory_resource>

namespace engine {
namespace {

constexpr float kTolerance = 1e-4f;  // s: frames of 1/60 s add up to slightly less than a second

std::pmr::memory_resource& Memory() {
  // This pool has no lock, so entries must not be made or deleted on two threads at once.
  static std::pmr::unsynchronized_pool_resource memory;
  return memory;
}

}  // namespace

void* TrackEntry::operator new(size_t size) { return Memory().allocate(size); }
void TrackEntry::operator delete(void* memory, size_t size) { Memory().deallocate(memory, size); }

const Clip::Event* TrackEntry::TakeEvent() {
  if (nextEvent_ == clip_.events.size()) return nullptr;
  const Clip::Event& next = clip_.events[nextEvent_];
  if (next.time > time_ + kTolerance) return nullptr;
  ++nextEvent_;
  return &next;
}

bool TrackEntry::TakeEnd() {
  if (time_ < clip_.seconds - kTolerance || (isComplete_ && !isLooping_)) return false;
  isComplete_ = true;
  if (isLooping_) {
    // Keeps what ran past the end: 1.05 s into a clip of 1 s goes on at 0.05 s. An end reached
    // early, within the tolerance, goes on at 0.
    time_ = std::max(0.0f, time_ - clip_.seconds);
    nextEvent_ = 0;
  } else {
    time_ = clip_.seconds;
  }
  return true;
}

}  // namespace engine
