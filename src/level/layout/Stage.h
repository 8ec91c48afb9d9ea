#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/Game.h"
#include "core/data/LevelZone.h"
#include "engine/Component.h"

namespace game {

// Ties a level together, so that its file need not: the camera's first boundaries follow from the
// ground and the first checkpoint, and the managers learn of what stands in the scene.
class Stage : public Component {
 public:
  bool runsIn = false;           // else he comes by parachute
  std::vector<LevelZone> zones;  // for a scene that has no description among the tables

  void AtCreation() override;
  void AtStart() override;

  BOOST_DESCRIBE_CLASS(Stage, (), (runsIn, zones), (), ())

 private:
  void SetBoundaries() const;
};

}  // namespace game
