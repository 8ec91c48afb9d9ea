#pragma once

namespace game {

// What an enemy does, as far as others care: DIE means dead for every kind. Most kinds keep their
// finer states in an `EState` of their own.
enum class ECharactor {
  NONE,
  ATTACK,
  ATTACK_2,
  ATTACK_3,
  RUN,
  RUN_BACK,
  IDLE,
  DIE,
  HIT,
  JUMP,
  SIT_IDLE,
  SIT_RUN,
  WALK,
  FREEZE,
};

}  // namespace game
