#pragma once

namespace game {

enum class EGamePlay {
  NONE,   // the scene is still being built
  BEGIN,  // the intro plays
  RUNNING,
  WAITING_BOSS,  // the boss is arriving at the end of the map
  PAUSE,
  LOST,
  WIN,
  PREVIEW,  // a cut-scene plays
};

}  // namespace game
