#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "bosses/frame/BossOnFoot.h"
#include "bosses/parts/Blow.h"

namespace game {

class AttackBox;

// It shoves a snowball across the view, curls up into a wheel, stings, and shoots from its jaws. At
// half of its health it is stunned, once, and stings faster from then on.
class Boss_Mechanical_Scorpion final : public BossOnFoot {
 public:
  enum class EState {
    _1,
    Attack_CauTuyet,  // the snowball
    Attack_Khe,       // the sting
    Attack_Lan_1,     // the wheel
    Attack_Lan_2,
    Attack_Lan_3,
    Attack_Gun_1,
    Attack_Gun_2,
    Attack_Gun_3,
    Death,
    Hit,
    Idle,
    Run,
    Stun_1,
    Stun_2,
    Stun_3,
  };

  std::string boneBody, boneGun, boneSnowBall, boneAttack3;
  Ref<AttackBox> attackBoxCauTuyet, attackBoxKhe, attackBoxLan;

  Boss_Mechanical_Scorpion();
  EState state() const { return EState{stateNumber()}; }

  BOOST_DESCRIBE_CLASS(Boss_Mechanical_Scorpion, (BossOnFoot),
                       (boneBody, boneGun, boneSnowBall, boneAttack3, attackBoxCauTuyet,
                        attackBoxKhe, attackBoxLan),
                       (), ())

 private:
  void InitBoss() override;
  int NextState() override;
  void UpdateBoss(float deltaTime) override;
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void Fall() override;
  Routine DeathSequence() override;

  EState ChooseState();
  EState RunOrIdle() const;
  EState ChooseAttack() const;
  void RollIn(float deltaTime);
  void FollowBody();
  void Charge(AttackBox& box, Vec2 place, float deltaTime);
  void ChooseSpot();
  void RunOn(float deltaTime);
  Vec2 BodyPosition() const;
  float GetDamage() const;

  bool isBegin_ = false;      // it has rolled in
  bool isRunAndGun_ = false;  // it comes back into view, and attacks at once
  float speedMove_ = 0;       // units/s
  float targetX_ = 0;
  Blow sting_;
};

}  // namespace game
