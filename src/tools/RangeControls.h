#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/camera/CameraRig.h"
#include "engine/physics/CharacterController.h"
#include "engine/skeleton/Bone.h"
#include "engine/ui/Image.h"
#include "engine/ui/TouchListener.h"

namespace game {

// Plays the soldier of the practice range: A and D run, W jumps, S drops through a platform, and he
// shoots where the mouse or a finger holds down.
class RangeControls : public Component, public TouchListener {
 public:
  Ref<CharacterController> soldier;
  Ref<CameraRig> camera;
  Ref<SceneObject> target;        // what he aims at
  Ref<Image> gunPicture;          // shows the gun that he holds
  std::vector<std::string> guns;  // "M4A1-2": the kind and its look
  float runSpeed = 4.5f;          // units per second
  float jumpSpeed = 9.5f;         // units per second

  void NextGun();

  void AtStart() override;
  void EachFrame() override;
  void Pressed(const Finger& finger) override { Held(finger); }
  void Held(const Finger& finger) override;
  void Released(const Finger&) override { isShooting_ = false; }

  BOOST_DESCRIBE_CLASS(RangeControls, (),
                       (soldier, camera, target, gunPicture, guns, runSpeed, jumpSpeed, NextGun),
                       (), ())

 private:
  void Move();
  void Aim();
  void Shoot();
  void Show(int track, const std::string& clip);

  Ref<Skeleton> skeleton_;
  size_t gun_ = 0;
  std::string gunKind_;
  Bone muzzle_;
  bool isShooting_ = false;
};

}  // namespace game
