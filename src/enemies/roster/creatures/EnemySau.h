#pragma once

#include "enemies/roster/creatures/Creature.h"

namespace game {

class AttackBox;

// The worm bites as it crawls, breathes fire at who is near and spits at who is not.
class EnemySau final : public Creature {
 public:
  enum EState {
    Attack1,  // it spits
    Attack2,  // the flame
    Die,
    Hurt,
    Run1,  // at the player, biting
    Run2,  // to another place
  };
  using Hide = std::function<void(EnemySau&)>;

  Ref<AttackBox> sauAttack;  // the bite
  Ref<AttackBox> flameAttack;
  Ref<SceneObject> firePoint;
  Ref<ParticleSystem> particleFlame;

  void Init(std::shared_ptr<EnemyDataInfo> record) override;
  void Init(float hp, float speed, float damage, Vec2 position, Hide hideAction, bool useByBoss);
  void OnUpdate(float deltaTime) override;
  void Pause(bool pause) override;
  void Hit(float damage) override { OnHit(damage, lastWeapon); }
  void OnHit(float damage, EWeapon weapon);
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(EnemySau, (Creature), (sauAttack, flameAttack, firePoint, particleFlame), (),
                       ())

 private:
  void OnEvent(const std::string& name) override;
  void OnComplete() override;
  void Chase();
  void MoveOn();
  void Crawl(float deltaTime);
  void CreateBullet() const;
  void Disarm();

  Hide hide;
  float _targetX = 0;
  int _countAnimDiePlay = 0;
};

}  // namespace game
