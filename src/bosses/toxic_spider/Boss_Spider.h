#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <string>

#include "bosses/frame/BossFrame.h"

namespace game {

// The toxic spider never stays long in one place. It fires rockets from afar; from near by it backs
// off to lay jumping spiders, or dashes across the arena and drops bombs.
class Boss_Spider final : public BossFrame {
 public:
  enum class EState {
    Attack_3,
    Attack1_1,  // jumping spiders
    Attack1_2,
    Attack1_3,
    Attack3_1,  // rockets
    Attack3_2,
    Attack3_3,
    Attack3_1_1,  // another way into them
    Die,
    Hit,
    Idle,
    Run,            // also its entrance
    Run2,           // backwards: out of the view, and in again
    Run_Attack2_1,  // the dash
    Run_Attack2_2,
    Walk,
  };

  float pDamageRocket = 1, pDamageNhenNhay = 1, pDamageBomb = 1;  // of its row's
  float pSpeedRocket = 1, pSpeedNheNhay = 1;
  float coolDownbomb = 1;  // s between two bombs, on normal
  // Bones.
  std::array<std::string, 6> rocketPoints;  // three muzzles, then their rears
  std::string nhenNhayCreatePoin;

  Boss_Spider();
  EState state() const { return EState{stateNumber()}; }

  BOOST_DESCRIBE_CLASS(Boss_Spider, (BossFrame),
                       (pDamageRocket, pDamageNhenNhay, pDamageBomb, pSpeedRocket, pSpeedNheNhay,
                        coolDownbomb, rocketPoints, nhenNhayCreatePoin),
                       (), ())

 private:
  void InitBoss() override;
  int NextState() override { return static_cast<int>(ChooseState()); }
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void OnHit() override;
  void Fall() override;

  EState ChooseState() const;
  EState ChooseAttack() const;
  EState ChooseMove() const;
  float GetTargetX() const;
  float FromMiddle() const;  // of the arena, units to the right
  float Side() const { return FromMiddle() <= 0 ? -1 : 1; }
  void Face(float x);
  void WalkIn(float step);
  void BackOff(float step);
  void Dash(float deltaTime);
  void LaySpider();
  void FireRocket();

  bool isBegin_ = false;
  float targetX_ = 0;
  bool isComingBack_ = false;
  float coolDownBomb_ = 0;  // s
  int rocketId_ = 0;
};

}  // namespace game
