/*
 * Holds the settings of a zone that moves sides of the view, and static routines that move one
 * side each and read nothing from a zone.
 */
#pragma once

#include <boost/describe.hpp>
#include <optional>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Routine.h"
#include "engine/camera/NumericBoundaries.h"
#include "engine/data/Binding.h"
#include "engine/physics/Collider.h"

namespace game {

// Eases some boundaries of the view to new values, whenever the player walks in.
class CustomTriggerBoundary : public Component {
 public:
  bool useTop = false, useBottom = false, useLeft = false, useRight = false;
  float top = 0, bottom = 0, left = 0, right = 0;
  bool useMid = true;  // the values count from the zone
  // Called at each entry of the player, without waiting for the boundaries to arrive.
  Bindings OnTriggerEvent;

  static Routine ChangeBoundaryTop(float to);
  static Routine ChangeBoundaryBottom(float to);
  static Routine ChangeBoundaryLeft(float to);
  static Routine ChangeBoundaryRight(float to);
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(CustomTriggerBoundary, (),
                       (useTop, useBottom, useLeft, useRight, top, bottom, left, right, useMid,
                        OnTriggerEvent),
                       (), ())

 private:
  // Both pointers must name the same side: the first is read to notice a foreign change, the
  // second is written.
  static Routine ChangeBoundary(float NumericBoundaries::*boundary,
                                std::optional<float> ViewSides::*side, float target);
};

}  // namespace game
