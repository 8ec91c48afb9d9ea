#pragma once

#include <string>

#include "enemies/IHealth.h"
#include "engine/Layers.h"
#include "engine/skeleton/Bone.h"
#include "player/BaseKorrin.h"

namespace game {

class BaseEnemy;

// The machine-gunner who comes down by parachute. He does nothing by himself: whoever calls him in
// drives him with these operations.
class CharManSupporter final : public BaseKorrin, public IHealth {
 public:
  int MAXHP = 300;
  float TIME_ATTACK = 0.3f;  // s between two shots
  float DAMAGE = 2;
  float SPEED_BULLET = 10;  // units/s
  std::string deathAnim = "death_MachineGun";
  std::string victoryAnim = "Victory2";
  Ref<SceneObject> line;       // the life bar
  Ref<SceneObject> animShoot;  // the flash at his muzzle
  LayerMask layermask;         // what may stand in his way
  bool isInit = false;
  bool isCompleteGame = false;
  bool isAuto = false;  // he walks to the end of the level

  void OnBegin();
  void AddHealthPoint(float hp, EWeapon weapon) override;
  void HandleComplete(TrackEntry& entry);
  void OnCompleted();
  void MoveEndMap(Vec2 end);
  void AutoAttack(float deltaTime);
  Ref<BaseEnemy> GetTarget() const;  // the nearest in view

  // He has no poses for these yet.
  void SetDie() {}
  void SetIdle() {}
  void SetRun() {}
  void SetJump() {}

  // Each lets him jump: after a second at a wall, after three on one spot, or below the player.
  void CheckStuck(float deltaTime);
  void CheckStuck2();
  void CheckStuck3();

  BOOST_DESCRIBE_CLASS(CharManSupporter, (BaseKorrin),
                       (MAXHP, deathAnim, victoryAnim, line, animShoot, layermask), (), ())

 private:
  void JumpFree();

  Bone GunTip;
  Bone GunTip2;
  float timeStuck = 0;      // s at a wall
  float LastTimeStuck = 0;  // level time at which he stood in `StuckBound`
  Rect StuckBound;
};

}  // namespace game
