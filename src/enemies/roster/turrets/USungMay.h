#pragma once

#include "enemies/roster/turrets/Turret.h"
#include "engine/Resources.h"

namespace engine {
class FrameAnimator;
class SoundClip;
}  // namespace engine

namespace game {

// The heavy machine gun swings slowly after the player and fires in bursts.
class USungMay final : public Turret {
 public:
  float totalHP = kAsTheLevel;
  float damage = kAsTheLevel;
  float speedBullet = 7;            // units/s
  float reloadTime = 3;             // s from burst to burst
  Ref<FrameAnimator> animatorSung;  // its state "Fire" calls `OnFire` for each shot
  Ref<SceneObject> transformSung;   // turns; its first child is mirrored to look left
  Ref<SceneObject> objEff;          // the blast of its end
  Asset<SoundClip> audioFire;

  void AtCreation() override;
  void OnInitSung();
  void OnUpdate(float deltaTime) override;
  void OnFire();
  void Hit(float damage) override;
  void Die();
  Routine SungDie();

  BOOST_DESCRIBE_CLASS(USungMay, (BaseEnemy),
                       (totalHP, damage, speedBullet, reloadTime, animatorSung, transformSung,
                        objEff, audioFire, OnFire),
                       (), ())

 private:
  void SetUp() override { OnInitSung(); }
  void Aim();
  void WaitBehind(float deltaTime);

  bool _flipSung = false;   // it looks left
  float _reloadTime = 0;    // s until the next burst
  float _velocity = 0;      // degrees/s
  float _coolDownHide = 5;  // s that it may still stand behind the view
};

}  // namespace game
