#pragma once

#include <boost/describe/class.hpp>

#include "core/CachingComponent.h"
#include "engine/skeleton/Skeleton.h"
#include "player/IMoving.h"

namespace game {

// Somebody who fights on the player's side.
class BaseCharactor : public CachingComponent, public IMoving {
 public:
  enum EMovementBasic { Left, Right, Sit, Release, DIE, FREEZE };

  float HP = 0;
  float& HPCurrent() { return HP; }
  Ref<Skeleton> skeletonAnimation;
  Ref<SceneObject> tfOrigin;
  bool IsGround = false;
  bool isDetectedGround = false;
  float TIME_FREEZE = 0;  // s left

  Vec2 Origin() const;
  Vec2 GetPosition() const;
  int GetState() const { return EMovement; }
  bool IsDead() const { return EMovement == DIE; }
  bool IsHelpless() const { return EMovement == DIE || EMovement == FREEZE; }

  // For whoever leads or halts him. The helpless stay as they are.
  void Steer(int movement);  // an EMovementBasic
  void SetDead() { EMovement = DIE; }

  void UnFreeze() override;
  void Freeze(Vec2 pos, float speed, float TimeEndSlow, float speed_down) override;
  void FreezeNoSlow(float TimeFreeze) override;
  void UnFreezeNoSlow() override;

  virtual void OnUpdate(float deltaTime);  // while the game runs
  virtual void DownSpeed();
  virtual void Normal_Speed() {}

  BOOST_DESCRIBE_CLASS(BaseCharactor, (), (skeletonAnimation, tfOrigin), (), ())

 protected:
  void UpdateBaseCharacter(float deltaTime);
  void StandUp() { EMovement = Release; }  // also from the dead

  float timeSpeed = 0;  // s since the slow-down began
  bool active_Count_Down = false;

 private:
  int EMovement = Release;  // an EMovementBasic
};

}  // namespace game
