#pragma once

#include <functional>

#include "enemies/IHealth.h"
#include "player/BaseKorrin.h"

namespace game {

class BaseEnemy;
class PlayerMain;

// A small drone that hovers over its soldier, shoots at the nearest enemy and lives for 15 s.
class EyeBotSupporter : public BaseKorrin, public IHealth {
 public:
  std::string aimAnim, attackAnim, deathAnim, idleAnim, walkAnim1, walkAnim2, walkAnim3;
  Ref<SceneObject> line;        // the life bar
  Ref<SceneObject> boneTarget;  // what its guns turn to
  Ref<SceneObject> headGun1;
  Ref<SceneObject> headGun2;

  std::function<void(bool)> dieCallBack;

  void OnBegin(PlayerMain& player);
  void Refill() { HP = MAXHPCurrent_; }
  void SetDie();

  // It cannot be hurt or healed.
  void AddHealthPoint(float /*addHP*/, EWeapon /*weapon*/) override {}
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(EyeBotSupporter, (BaseKorrin),
                       (aimAnim, attackAnim, deathAnim, idleAnim, walkAnim1, walkAnim2, walkAnim3,
                        line, boneTarget, headGun1, headGun2),
                       (), ())

 private:
  void Follow();
  void Attack();
  void ChooseTarget();
  void Shoot(const BaseEnemy& target);
  bool CanReach(Vec2 target) const;
  void Idle();
  void Move();
  void HandleComplete(TrackEntry& entry);

  Ref<PlayerMain> player_;
  Ref<BaseEnemy> enemy_;
  float MAXHPCurrent_ = 0;
  float DAMAGE_ = 2;
  float SPEED_BULLET_ = 10;
  float TIME_DELAY_ = 0.9f;  // s between two shots
  float timeDelay_ = 0;      // level time of the last shot
  Vec2 targetPos_;
  Vec2 velo_;
  Vec2 localPos_;  // of the aim at rest
  bool isInit_ = false;
};

}  // namespace game
