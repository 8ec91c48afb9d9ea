#pragma once

#include <vector>

#include "engine/Ref.h"
#include "engine/World.h"

namespace engine {

class Skeleton;

// Advances all skeletons, on screen or not.
class Skeletons : public System {
 public:
  static constexpr Place kPlace = Place::Skeletons;

  explicit Skeletons(World&) {}
  void Add(Skeleton& skeleton);
  void Step(float seconds) override;

 private:
  std::vector<Ref<Skeleton>> skeletons_;
};

}  // namespace engine
