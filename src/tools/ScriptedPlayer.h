#pragma once

#include "core/Game.h"
#include "engine/Input.h"
#include "tools/Dodger.h"
#include "tools/levels/Pathfinder.h"

namespace game {

class BaseEnemy;

// Plays with the keyboard, as a beginner does: follows the way with the trigger held, stays to
// shoot those who are near, and throws a grenade when it gets crowded. Before a boss he keeps his
// distance. He evades what he sees coming.
class ScriptedPlayer : public InputSource {
 public:
  void Poll(Input& input) override;

 protected:
  // The steps of one frame: where he wants to go, what becomes of it in the face of danger, and the
  // keys.
  virtual Dodger::Move Wish(const PlayerMain& player, const Ref<BaseEnemy>& boss);
  virtual Dodger::Move React(Dodger::Move /*wish*/, Dodger::Move evasion) { return evasion; }
  virtual void Press(Input& input, Key key, bool isDown) { input.SetKey(key, isDown); }

  static constexpr int kCrowd = 3;  // enemies

  Dodger dodger_;
  Pathfinder pathfinder_;
  int crowd_ = kCrowd;  // that is worth a grenade

 private:
  void Steer(Input& input);
  Dodger::Move GoOn(const PlayerMain& player);
  Dodger::Move FaceBoss(const PlayerMain& player, const BaseEnemy& boss);
  bool IsWinningFromHere(const PlayerMain& player);
  bool IsImpatient(bool isHeldBack);
  bool IsStuck(float x);

  int framesHeldBack_ = 0;  // by dangers, lately; each counts twice
  int recklessFrames_ = 0;  // left in which he ignores them
  int jumpFrames_ = 0;      // left until the jump key is let go
  int throwFrames_ = 0;     // left until the next grenade
  int framesStuck_ = 0;     // without a step
  int framesWinning_ = 0;   // left in which he stays to shoot
  float lastX_ = 0;
  float healthNear_ = 0;  // of the enemies, a frame ago
};

}  // namespace game
