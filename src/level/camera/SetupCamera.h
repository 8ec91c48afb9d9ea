/*
 * Holds the settings for a one-time change of the view's boundaries and follow offset.
 */
#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/camera/CameraZone.h"

namespace game {

// Sets some boundaries of the view at once, when its zone is first entered.
class SetupCamera : public Component {
 public:
  bool isTop = false, isBottom = false, isLeft = false, isRight = false;
  // World positions; each counts just when its flag above is set.
  float boundaryTop = 0, boundaryBottom = 0, boundaryLeft = 0, boundaryRight = 0;
  bool isOffsetCamera = false;
  Vec2 offset{1, 1.5f};
  Ref<CameraZone> zoomTrigger;
  bool isSetup = false;

  // Neither reads nor sets isSetup: a direct call applies the values every time, and the zone's
  // first entry still works afterwards.
  void SetUpBaoundary();

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(SetupCamera, (),
                       (isTop, isBottom, isLeft, isRight, boundaryTop, boundaryBottom, boundaryLeft,
                        boundaryRight, isOffsetCamera, offset, zoomTrigger, SetUpBaoundary),
                       (), ())
};

}  // namespace game
