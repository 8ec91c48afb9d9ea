#pragma once

#include <functional>
#include <string>

#include "core/data/DataEVL.h"
#include "enemies/BaseEnemy.h"
#include "enemies/IIce.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

// An enemy that runs a small state machine. A state's number is also that of its clip, so each
// kind's skeleton lists its clips in the order of the kind's `EState`.
class BaseEnemy2 : public BaseEnemy, public IIce {
 public:
  Asset<DataEVL> data;
  bool skipAutoHide = false;        // stays however far behind the view it is
  bool skipCheckRigidbody = false;
  bool useDefaultSkin = false;
  Ref<Skeleton> skeletonAnimation;

  int modeLv = 0;  // rises with time on screen
  bool isDie = false;
  bool isTrucker = false;  // came in a truck

  using BaseEnemy::Hit;
  void Hit(float damage) override;
  void Hit(float damaged, EWeapon weapon) override;
  virtual void Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo, std::function<void()> hideCallback);
  virtual void OnEvent(TrackEntry&, const std::string& /*name*/) {}
  virtual void OnComplete(TrackEntry&) {}
  virtual void OnUpdate(float deltaTime);
  virtual void StartState() { isChangeState = true; }
  virtual void UpdateState(float /*deltaTime*/) {}
  virtual void OnStuckMove() {}
  virtual void ChangeState() { isChangeState = false; }
  virtual void OnPowerUp() {}
  virtual void OnAttack() { isAttack = true; }
  virtual void Hit();
  virtual void Die(bool isKorrin);
  virtual void Pause(bool pause);
  virtual void Disable() {}

  void WhenSwitchedOff() override;

 protected:
  bool Flip() const;  // looks left
  void SetFlip(bool flip) override;
  float Gravity() const;
  void SetGravity(float scale);
  void PlayAnim(int idAnim, int track, bool loop);
  void AddAnim(int idAnim, int track, bool loop, float timeDelay);
  void SetEmptyAnim(int track, float duration);
  void SetEmptyAnims(float duration);
  void ResetTimeReload();
  float GetTimeUpgradeModeLv() const;

  bool isChangeState = false;  // the state has begun
  bool canAttack = false;
  bool isMove = false;
  bool isAttack = false;
  int attackCount = 0;
  float timeReload = 0;  // s until it may attack again
  Vec2 pos;              // state hooks move this, not the body
};

}  // namespace game
