#pragma once

#include "enemies/IHealth.h"
#include "player/BaseKorrin.h"

namespace game {

class BaseEnemy;
class PlayerMain;

// A small drone that hovers over its soldier, shoots at the nearest enemy and lives for 15 s. A
// partner who falls loses it.
class EyeBotSupporter : public BaseKorrin, public IHealth {
 public:
  std::string aimAnim, attackAnim, deathAnim, idleAnim;
  std::string walkAnim1, walkAnim2, walkAnim3;  // sets off, flies, stops
  Ref<SceneObject> line;                        // the life bar
  Ref<SceneObject> boneTarget;                  // what its guns turn to
  Ref<SceneObject> headGun1;
  Ref<SceneObject> headGun2;

  void OnBegin(PlayerMain& player);
  bool IsAlive() const { return HP > 0; }
  void Refill() { HP = MAXHPCurrent_; }
  void SetDie();
  void ResetTargetShoot();  // brings guns that point too far aside straight ahead

  // Nothing hurts or heals it.
  void AddHealthPoint(float /*addHP*/, EWeapon /*weapon*/) override {}
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(EyeBotSupporter, (BaseKorrin),
                       (aimAnim, attackAnim, deathAnim, idleAnim, walkAnim1, walkAnim2, walkAnim3,
                        line, boneTarget, headGun1, headGun2),
                       (), ())

 private:
  void Follow();
  void ChooseFollowPoint(Vec2 owner);
  void SetMoving(bool isMoving);
  void Attack();
  void Shoot(Vec2 target);
  void Age(float deltaTime);
  static bool IsTarget(const Ref<BaseEnemy>& enemy);
  bool CanAimAt(Vec2 target) const;
  Ref<BaseEnemy> FindTarget() const;
  void HandleComplete(TrackEntry& entry);

  Ref<PlayerMain> player_;
  Ref<BaseEnemy> enemy_;
  float MAXHPCurrent_ = 0;
  float DAMAGE_ = 0;
  float SPEED_BULLET_ = 0;  // units/s
  float TIME_DELAY_ = 0;    // s between two shots
  float lastShot_ = 0;      // level time
  Vec2 targetPos_;
  Vec2 velo_;
  Vec2 restingAim_;  // in its own space
  Vec2 aimSpeed_;
  bool isInit_ = false;
};

}  // namespace game
