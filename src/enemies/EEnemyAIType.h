#pragma once

namespace game {

// What a BaseHumanLv2 is about.
enum class EEnemyAIType {
  CLEAR,
  MOVE_TO_TARGET,
  FINDING,
  NOT_FOUND_WALK,
  NOT_FOUND_IDLE,
  HAS_FOUND,
  HAS_GULF,
  HAS_WALL,
  WITHOUT_CAMERA,
};

}  // namespace game
