#pragma once

#include "core/Game.h"
#include "engine/skeleton/Bone.h"

namespace game {

class AttackBox;

// An attack box that rides on a bone for a moment: a fist, a tail, the front of a blast.
class Blow {
 public:
  void Begin(AttackBox& box, const Bone& bone, float damage, float seconds);
  // True in the frame in which it ends.
  bool Step(float deltaTime);
  bool IsUnderWay() const;

 private:
  Ref<AttackBox> box_;
  Bone bone_;
  float secondsLeft_ = 0;
};

}  // namespace game
