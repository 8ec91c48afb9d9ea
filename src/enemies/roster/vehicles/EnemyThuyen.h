#pragma once

#include <array>
#include <boost/describe/class.hpp>

#include "enemies/BaseEnemy.h"
#include "engine/SceneObject.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

class BoxBoss1_3;

// The boat sails to the middle of the view and fires volleys of rockets. Nothing hurts its hull: it
// sinks with the last of its turrets. Only the one with three rockets is ever manned.
class EnemyThuyen final : public BaseEnemy {
 public:
  enum class EStateThuyen { Attack, Walk1, Walk2 };  // Walk1 lies still, Walk2 sails
  enum class EState3Rocket { Attack1, Attack2, Die1, Die2, Hit, Walk1, Walk2 };
  enum class EState1Rocket { Attack1, Attack2, Attack3, Attack4, Die1, Die2, Hit, Walk1, Walk2 };
  using EState1Gun = EState1Rocket;
  enum class EState2Gun { Aim, Attack, Die1, Die2, Hit, Walk1, Walk2 };
  enum EGun { Gun2, Gun1, Rocket3, Rocket1 };

  Ref<Skeleton> skeletonAnimThuyen;  // its object is mirrored, with all that stands on deck
  Ref<Skeleton> skeletonAnim3Rocket;
  Ref<Skeleton> skeletonAnim1Rocket;
  Ref<Skeleton> skeletonAnim2Gun;
  Ref<Skeleton> skeletonAnim1Gun;
  Ref<BoxBoss1_3> box3Rocket;
  Ref<BoxBoss1_3> box1Rocket;
  Ref<BoxBoss1_3> box2Gun;
  Ref<BoxBoss1_3> box1Gun;
  std::array<Ref<SceneObject>, 6> trans3RocketPoint;   // three muzzles, then a point behind each
  float coolDownCrazy = 20;                            // s in view until it reloads faster
  std::array<float, 4> ratioDamage{1, 3.5f, 1.5f, 5};  // by gun

  void Init(std::shared_ptr<EnemyDataInfo> record) override { InitEnemy(std::move(record)); }
  void OnUpdate(float deltaTime) override { UpdateEnemy(deltaTime); }
  void Pause(bool pause) override { PauseEnemy(pause); }
  void AddHealthPoint(float, EWeapon) override {}

  using BaseEnemy::InitEnemy;
  void InitEnemy(std::shared_ptr<EnemyDataInfo> record);
  void UpdateEnemy(float deltaTime);
  void PauseEnemy(bool paused);
  void Init3Rocket(float hp);
  void Init1Rocket(float hp) { Man(Rocket1, hp, /*isExposed=*/false); }
  void Init1Gun(float hp) { Man(Gun1, hp, /*isExposed=*/false); }
  void Init2Gun(float hp) { Man(Gun2, hp, /*isExposed=*/true); }
  void OnHit3Rocket(float, EWeapon weapon) { OnHit(Rocket3, weapon); }
  void OnHit1Rocket(float, EWeapon weapon) { OnHit(Rocket1, weapon); }
  void OnHit1Gun(float, EWeapon weapon) { OnHit(Gun1, weapon); }
  void OnHit2Gun(float, EWeapon weapon) { OnHit(Gun2, weapon); }
  float GetDamage(EGun gun) const { return cacheEnemy->Damage * ratioDamage[gun]; }
  void Create3Rocket(int id);
  void PlayAnimThuyen(EStateThuyen state, int track, bool loop = false);
  void PlayAnim3Rocket(EState3Rocket state, int track, bool loop = false);
  void PlayAnim1Rocket(EState1Rocket state, int track, bool loop = false);
  void PlayAnim1Gun(EState1Gun state, int track, bool loop = false);
  void PlayAnim2Gun(EState2Gun state, int track, bool loop = false);
  void DisableObject() { object().Switch(false); }

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(EnemyThuyen, (BaseEnemy),
                       (skeletonAnimThuyen, skeletonAnim3Rocket, skeletonAnim1Rocket,
                        skeletonAnim2Gun, skeletonAnim1Gun, box3Rocket, box1Rocket, box2Gun,
                        box1Gun, trans3RocketPoint, coolDownCrazy, ratioDamage),
                       (), ())

 private:
  struct Turret {
    Ref<Skeleton> skeleton;
    Ref<BoxBoss1_3> box;
    bool isAlive = false;
  };

  void Man(EGun gun, float hp, bool isExposed);
  void OnHit(EGun gun, EWeapon weapon);
  void OnLauncherComplete(TrackEntry& entry);
  void Sail(float deltaTime);
  void StartVolley();
  void ResetCoolDownAttack();
  bool HasTurret() const;
  void CheckDie();
  Routine Die();

  EnemyCharactor table_;
  std::array<Turret, 4> turrets_;  // by gun
  float coolDownAttack_ = 0;       // s until the next volley
  float coolDownCrazy_ = 0;        // s for which it is still calm
  float targetX_ = 0;              // where it stops
  bool stayTarget_ = false;        // it has stopped
  bool isAttack_ = false;
};

}  // namespace game
