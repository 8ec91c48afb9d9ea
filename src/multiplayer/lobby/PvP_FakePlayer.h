#pragma once

#include <boost/describe/enum.hpp>

#include "multiplayer/lobby/PvP_PlayerProperty.h"

namespace game {

// An opponent who exists on this machine alone. He tells of his waves as any player does, at a pace
// that is drawn, until the death that was drawn for him.
class PvP_FakePlayer : public PvP_PlayerProperty {
 public:
  enum PvP_FakePlayer_State { INIT, LOADED_SCENE, NEXT_ENEMY_TURN, PLAY_ENEMY_TURN, DIE };
  BOOST_DESCRIBE_NESTED_ENUM(PvP_FakePlayer_State, INIT, LOADED_SCENE, NEXT_ENEMY_TURN,
                             PLAY_ENEMY_TURN, DIE)

  PvP_FakePlayer_State fakePlayerState = INIT;

  void Init();
  void EachFrame() override;

 private:
  PvP_FakePlayer_State NextState() const;
  void Enter(PvP_FakePlayer_State state);
  void SetUpWave(int wave);
  void CountTime();
  void Die();

  bool isInit = false;
  int randomCurrentEnemyTurnTime = 0;  // s that he needs for this wave
  int randomDieEnemyTurn = 0;
  int randomDieEnemyTurnTime = 0;  // s into that wave
  float increaseTime = 0;          // s toward the next whole one
};

}  // namespace game
