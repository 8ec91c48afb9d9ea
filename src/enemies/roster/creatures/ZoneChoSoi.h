#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "core/data/LevelData.h"
#include "engine/Component.h"
#include "engine/camera/NumericBoundaries.h"

namespace engine {
class CameraZone;
}

namespace game {

class ChoSoi;

// Lets its wolves loose when the player comes in, and keeps the view up to its right edge until the
// last of them is dead.
class ZoneChoSoi final : public Component {
 public:
  Ref<CameraZone> triggerBoundary;
  std::vector<Ref<ChoSoi>> choSois;
  int levelChoSoi = kAsTheLevel;

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(ZoneChoSoi, (), (triggerBoundary, choSois, levelChoSoi), (), ())

 private:
  void Release();
  void OpenIfAllAreDead();

  ViewHold hold_;
};

}  // namespace game
