#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>

#include "enemies/machinery/Barrel.h"
#include "enemies/machinery/Machine.h"

namespace engine {
class SoundClip;
}

namespace game {

// A mechanical bee flits about above the player, and now and then points its sting at him and fires
// a fan of bullets.
class Bee3 final : public Machine {
 public:
  enum class EState { Attack, Die, Hit, Idle, Walk, Aim };

  std::string targetBone = "aim_target";
  std::string gunTip1 = "sting_tip";
  std::string gunTip2 = "belly";
  Asset<SoundClip> fireClip;
  int maxFire = 3;  // shots of a burst

  void Init(std::shared_ptr<EnemyDataInfo> record) override;
  void Init(std::function<void(Bee3&)> dieCallback);  // by the record that it was given
  void OnUpdate(float deltaTime) override;
  void Hit(float damage) override;
  void Die(bool isKorrin);
  void ChangeState();

  void AtCreation() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(Bee3, (Machine), (targetBone, gunTip1, gunTip2, fireClip, maxFire), (), ())

 private:
  void OnEvent(const std::string& name) override;
  void OnComplete(int state) override;
  void Play(EState state, int track, bool loop = false) {
    PlayAnim(static_cast<int>(state), track, loop);
  }
  EState NextState() const;
  void StartState();
  void StartFlight();
  void StartAiming();
  void Fly(float deltaTime);
  void Aim(float deltaTime);

  EState state_ = EState::Walk;
  bool changeState_ = false;  // the state has begun
  bool begin_ = false;        // it has not flown yet
  Barrel sting_;
  engine::Bone aimBone_;
  Vec2 targetPos_;  // of its flight, or of the bone that it aims at
  Vec2 veloMoveTarget_;
  int countFire_ = 0;
  float coolDownAttack_ = 0;  // s
  float coolDownHide_ = 0;    // s that it may still spend out of view
};

}  // namespace game
