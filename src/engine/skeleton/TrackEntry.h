#pragma once

#include <cstddef>

#include "engine/Ref.h"
#include "engine/skeleton/Clip.h"

namespace engine {

// A clip that plays on a track. A reference to it reads as absent once another clip, or none, has
// taken its place.
class TrackEntry final : public Referable {
 public:
  const Clip& clip() const { return clip_; }
  const std::string& name() const { return clip_.name; }
  int track() const { return track_; }
  bool isLooping() const { return isLooping_; }
  bool isComplete() const { return isComplete_; }  // has been at its end, at least once
  float time() const { return time_; }             // s into the clip

  float timeScale = 1;

  // Entries come and go during play, so their memory is used again.
  static void* operator new(size_t size);
  static void operator delete(void* memory, size_t size);

 private:
  friend class Skeleton;

  TrackEntry(const Clip& clip, int track, bool isLooping, float delay)
      : clip_(clip), track_(track), isLooping_(isLooping), delay_(delay) {}
  // The next event that the clip has passed, each once.
  const Clip::Event* TakeEvent();
  bool IsSeen() const { return isLooping_ || !isComplete_ || clip_.holds; }
  // True once for every end of the clip.
  bool TakeEnd();

  const Clip& clip_;
  const int track_;
  const bool isLooping_;
  float delay_;  // s to wait, while queued
  bool isComplete_ = false;
  float time_ = 0;
  size_t nextEvent_ = 0;
};

}  // namespace engine
