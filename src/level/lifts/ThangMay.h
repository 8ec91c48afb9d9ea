#pragma once

#include <boost/describe.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/camera/CameraZone.h"
#include "engine/camera/NumericBoundaries.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/sound/SoundSource.h"
#include "level/layout/Carrier.h"

namespace game {

// A lift in a tower, which takes the player up or down to where the level goes on. The tower hides
// the backdrop while that changes sides.
class ThangMay : public Component, public Carrier {
 public:
  Ref<Skeleton> skeletonAnimationThangMay;
  std::vector<std::string> anims;
  Ref<CameraZone> PCTBStart;
  Ref<SceneObject> transGroup;           // what moves
  Ref<SceneObject> preGroup, nextGroup;  // gone when the ride starts; there when it ends
  Ref<SceneObject> rails;                // there from its start on
  Ref<SceneObject> exitRail;             // the one of them that goes when it ends
  Ref<SoundSource> motor;
  float speed = 2;  // units/s
  float endY = 0;   // from this object
  bool _run = false;

  void OnEnteredTrigger();
  Way WayOfRide() const override {
    return {object().position(), object().position() + Vec2{0, endY}};
  }

  void AtCreation() override;
  void AtStart() override { StartRoutine(AwaitPlayer()); }

  BOOST_DESCRIBE_CLASS(ThangMay, (),
                       (skeletonAnimationThangMay, anims, PCTBStart, transGroup, preGroup,
                        nextGroup, rails, exitRail, motor, speed, endY),
                       (), ())

 private:
  Routine AwaitPlayer();
  Routine Ride();
  Routine HandBackdropOver();
  void Show(bool isShown);
  float DistanceTo(const SceneObject& other) const;  // across, in halves of the view

  ViewHold hold_;
};

}  // namespace game
