#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <span>
#include <string>

#include "bosses/devil/Boss_Mini_MaraDevil.h"
#include "bosses/devil/DevilCombos.h"
#include "bosses/frame/BossFrame.h"

namespace game {

class AttackBox;

// The last boss: a winged giant who hunts the player all over the view, lunges, slams his claws on
// the road and fires three guns, alone or in combos. His object lies a unit below his tail.
class Boss_MaraDevil final : public BossFrame {
 public:
  enum class EState {
    ATTACK_1,  // the lunge
    ATTACK_2,  // the slam
    ATTACK_3,  // the guns
    DIE,
    HIT,
    IDLE,
    RUN,
    START,
    START_OPEN,
    COMBO_ATTACK_1,
    COMBO_ATTACK_2,
    COMBO_ATTACK_3,
    FAST_RUN,
    COMBO_ATTACK_1_2,
  };

  float roadMinYPos = 0;  // the lowest that he flies
  int RUNMaxCount = 3;    // legs of a run, while he is healthy
  // Units, sideways: from his middle, from a hand, from a shoulder; and what counts as far.
  float ATTACK_1AreaRadius = 1, ATTACK_2AreaRadius = 1, ATTACK_3AreaRadius = 1, runAreaRadius = 5;
  // Factors on his row.
  float ATTACK_1DamagePercent = 1, ATTACK_2DamagePercent = 1, ATTACK_3DamagePercent = 1;
  float ATTACK_1SpeedPercent = 1, ATTACK_2SpeedPercent = 1, ATTACK_3SpeedPercent = 1;
  float ATTACK_3ShootSpeedPercent = 1, RUNSpeedPercent = 1, FAST_RUNSpeedPercent = 1;
  float COMBO_ATTACK_1SpeedPercent = 1, COMBO_ATTACK_2SpeedPercent = 1;
  float COMBO_ATTACK_2Step2SpeedPercent = 1, COMBO_ATTACK_3SpeedPercent = 1;

  std::string leftHandBoneName, rightHandBoneName, leftShoulderBoneName, rightShoulderBoneName;
  std::array<std::string, 3> listStartGunName, listEndGunName;
  Ref<AttackBox> ATTACK_1Box, ATTACK_2BoxLeft, ATTACK_2BoxRight;
  Ref<Boss_Mini_MaraDevil> leftMiniBoss, rightMiniBoss;
  std::string afterInitLayer = "Gameplay";  // he rises from behind the ground
  int afterInitOrderInLayer = 0;

  Boss_MaraDevil();
  EState state() const { return EState{stateNumber()}; }

  BOOST_DESCRIBE_CLASS(Boss_MaraDevil, (BossFrame),
                       (roadMinYPos, RUNMaxCount, ATTACK_1AreaRadius, ATTACK_2AreaRadius,
                        ATTACK_3AreaRadius, runAreaRadius, ATTACK_1DamagePercent,
                        ATTACK_2DamagePercent, ATTACK_3DamagePercent, ATTACK_1SpeedPercent,
                        ATTACK_2SpeedPercent, ATTACK_3SpeedPercent, ATTACK_3ShootSpeedPercent,
                        RUNSpeedPercent, FAST_RUNSpeedPercent, COMBO_ATTACK_1SpeedPercent,
                        COMBO_ATTACK_2SpeedPercent, COMBO_ATTACK_2Step2SpeedPercent,
                        COMBO_ATTACK_3SpeedPercent, leftHandBoneName, rightHandBoneName,
                        leftShoulderBoneName, rightShoulderBoneName, listStartGunName,
                        listEndGunName, ATTACK_1Box, ATTACK_2BoxLeft, ATTACK_2BoxRight,
                        leftMiniBoss, rightMiniBoss, afterInitLayer, afterInitOrderInLayer),
                       (), ())

 private:
  void InitBoss() override;
  int NextState() override { return static_cast<int>(ChooseState()); }
  void UpdateBoss(float deltaTime) override;
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void OnHit() override;
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;

  void AutoBoxBossControl();  // out of view he cannot be aimed at
  EState ChooseState() const;
  bool IsPlayerInReach() const;
  bool IsPlayerNear(float x, float radius) const;
  bool TriggerATTACK_1() const;
  bool TriggerATTACK_2() const;
  bool TriggerATTACK_3() const;
  bool TriggerRUN() const;
  static EState RandomBossAttack();
  static EState RandomRun();

  void OnATTACK_1();
  void OnATTACK_2();
  void OnATTACK_3();
  void OnRUN();
  void RaiseClaws();
  void LowerClaws();
  void RandomMiniAttack();
  void SignalMinis(bool Boss_Mini_MaraDevil::*trigger);
  void CreatBullet(int gun);

  std::span<const devil::ComboStep> Combo() const;  // empty outside one
  void BeginComboStep();
  void GoOnWithCombo();
  Vec2 PlaceOf(devil::ComboStep::Goal goal) const;

  void Move(float deltaTime);
  float Pace() const;
  float RandomHeight() const;
  bool HasArrived() const;
  Vec2 BoneAt(const std::string& name) const;

  Vec2 korrinPosition_;
  Vec2 targetRun_;
  float rotationAngle_ = 0;  // degrees, toward which he leans
  int legs_ = 0;             // of this run so far
  int mostLegs_ = 0;
  size_t comboStep_ = 0;
  bool hasStruck_ = false;  // since the attack began
  bool hasClipEnded_ = false;
  bool hasLanded_ = false;
  bool isInView_ = false;
};

}  // namespace game
