#pragma once

#include <boost/describe.hpp>

#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

// The game's server.
class PlayfabManager : public Component, public InScene<PlayfabManager> {
 public:
  // What a player's row tells of him.
  enum class EKey { Power, Vip, Character, Weapon1, Weapon2, WorldMap, LevelRank, Rank };
  BOOST_DESCRIBE_NESTED_ENUM(EKey, Power, Vip, Character, Weapon1, Weapon2, WorldMap, LevelRank,
                             Rank)

  // The day was checked, by the server's time or, when that does not come, by the device's.
  bool isTimeReady = false;

  BOOST_DESCRIBE_CLASS(PlayfabManager, (), (), (), ())
};

}  // namespace game
