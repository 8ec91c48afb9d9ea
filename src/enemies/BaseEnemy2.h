#pragma once

#include <boost/describe/class.hpp>
#include <memory>
#include <string>

#include "core/data/DataEVL.h"
#include "enemies/BaseEnemy.h"
#include "enemies/IIce.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

// An enemy that runs a small state machine. A state's number is also that of its clip, so each
// kind's skeleton lists its clips in the order of the kind's `EState`.
//
// A kind leaves a state by choosing the next one and calling `ChangeState`; `StartState` then plays
// its clip in the next frame. Every attack ends with `ResetTimeReload`.
//
// What a template does not say is looked up: the parts on its object and below, and the table in
// "Charactor/Enemies/" under the name of the kind's class.
class BaseEnemy2 : public BaseEnemy, public IIce {
 public:
  Asset<DataEVL> data;
  bool skipAutoHide = false;        // stays however far behind the view it is
  bool skipCheckRigidbody = false;  // moves however far ahead of the view it is
  bool useDefaultSkin = false;      // looks the same on every map
  Ref<Skeleton> skeletonAnimation;

  int modeLv = 0;  // rises with time on screen
  bool isDie = false;
  bool isTrucker = false;  // came in a truck

  using BaseEnemy::Hit;
  void Hit(float damage) override;
  void Hit(float damaged, EWeapon weapon) override;
  void Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) override;
  void OnUpdate(float deltaTime) override;
  void Pause(bool pause) override;

  virtual void OnEvent(TrackEntry&, const std::string& /*name*/) {}
  virtual void OnComplete(TrackEntry&) {}
  virtual void StartState() { isChangeState = true; }
  virtual void UpdateState(float /*deltaTime*/) {}
  virtual void OnStuckMove() {}
  virtual void ChangeState() { isChangeState = false; }
  virtual void OnPowerUp() {}
  virtual void OnAttack() { isAttack = true; }
  virtual void Hit();
  virtual void Die(bool isKorrin);
  virtual void Disable() {}  // when its object is switched off

  void AtCreation() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(BaseEnemy2, (BaseEnemy),
                       (data, skipAutoHide, skipCheckRigidbody, useDefaultSkin, skeletonAnimation),
                       (), ())

 protected:
  static constexpr float gravityDefault = 2;
  static constexpr float jumpDistance = 2.5f;  // units that a jump rises

  bool Flip() const { return skeletonAnimation->flipX; }  // looks left
  void SetFlip(bool flip) override { skeletonAnimation->flipX = flip; }
  float Gravity();
  void SetGravity(float scale);
  void PlayAnim(int idAnim, int track, bool loop);
  void AddAnim(int idAnim, int track, bool loop, float timeDelay);
  int NumberOf(const TrackEntry& entry) const;  // of its clip
  void SetEmptyAnim(int track, float duration) { skeletonAnimation->Clear(track, duration); }
  void SetEmptyAnims(float duration) { skeletonAnimation->ClearAll(duration); }
  void ResetTimeReload();
  float GetTimeUpgradeModeLv() const;  // s on screen until it gets stronger; 0: never

  bool isChangeState = false;  // the state has begun
  bool canAttack = false;      // it has seen the player
  bool isMove = false;         // it walks, so it may get stuck
  bool isAttack = false;
  int attackCount = 0;
  float timeReload = 0;  // s until it may attack again
  Vec2 pos;              // state hooks move this, not the body

 private:
  void TakeStrength();
  void SetSkin();
  void Linger(float deltaTime);
  bool IsLeftBehind(float deltaTime);
  void LookOut();
  void GainPower(float deltaTime);
  void Reload(float deltaTime);
  void Recover(float deltaTime);
  void CheckStuck(float deltaTime);

  struct Part {
    Ref<SceneObject> object;  // with a collider
    int layer;                // that it has while the enemy lives
  };
  std::vector<Part> parts_;
  bool isPaused_ = false;
  float timeScale_ = 1;           // of the skeleton, before the pause
  float coolDownHide_ = 0;        // s that it may still stay behind the view
  float coolDownChemical_ = 0;    // s for which it is still slowed
  float timeCounterUpgrade_ = 0;  // s on screen until it gets stronger
  float timeDead_ = 0;
  float oldPosX_ = 0;  // where it was at the last look for being stuck
  float timeCheckStuck_ = 0;
};

}  // namespace game
