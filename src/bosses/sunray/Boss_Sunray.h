#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "bosses/frame/BossFrame.h"
#include "bosses/sunray/Boss_MiniSunray.h"
#include "bosses/sunray/Boss_Sunray_FX.h"

namespace game {

class AttackBox;

// A flying wheel of blades with two hammers. It rolls, whirls, scatters fire, sends out sparks, and
// vanishes to dash across the arena from one of its edges.
class Boss_Sunray final : public BossFrame {
 public:
  enum class EState {
    ATTACK_MINI,     // the sparks
    ATTACK_LAN,      // the roll
    ATTACK_NHA_DAN,  // fire
    ATTACK_XOAY_1,   // the hammers swing out,
    ATTACK_XOAY_2,   // and whirl
    DIE,
    HIT,
    IDLE,
    START,
    BIEN_MAT,          // it vanishes,
    XUAT_HIEN,         // appears,
    ATTACK_LAN_NGANG,  // and dashes: level,
    ATTACK_LAN_DOC,    // upright,
    ATTACK_LAN_CHEO,   // or from corner to corner
  };
  struct Manoeuvre {
    int moveStepCount = 1;       // points of its random path
    float moveSpeedPercent = 1;  // factors on its row
    float damagePercent = 1;
    BOOST_DESCRIBE_CLASS(Manoeuvre, (), (moveStepCount, moveSpeedPercent, damagePercent), (), ())
  };

  Ref<Boss_Sunray_FX> FX;
  std::vector<Ref<Boss_MiniSunray>> miniBoss;
  Ref<AttackBox> Attack_Box_Body, Attack_Box_Bua_1, Attack_Box_Bua_2;
  int attackFrequency = 70;  // in 100 rests are followed by an attack; more once it is hurt
  Manoeuvre roll, scatter, whirl, vanish, levelDash, uprightDash, diagonalDash;

  Boss_Sunray();
  EState state() const { return EState{stateNumber()}; }
  Vec2 RandomXuatHienPosition();  // where a level or an upright dash could begin

  BOOST_DESCRIBE_CLASS(Boss_Sunray, (BossFrame),
                       (FX, miniBoss, Attack_Box_Body, Attack_Box_Bua_1, Attack_Box_Bua_2,
                        attackFrequency, roll, scatter, whirl, vanish, levelDash, uprightDash,
                        diagonalDash),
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
  float FallsAt() const override;
  Routine DeathSequence() override;

  EState ChooseState() const;
  void Rest();
  void Cross(const Manoeuvre& manoeuvre, float y1, float y2);
  void Vanish();
  Vec2 PlanDash();  // where it begins
  Vec2 RandomXuatHienNgang();
  Vec2 RandomXuatHienDoc();
  Vec2 RandomXuatHienCheo();
  void ChangeAttackFrequence();
  void GoOnVanishing();
  void Dash(const Manoeuvre& manoeuvre, Vec2 end);
  void Arm(const Manoeuvre& manoeuvre);

  void CreateMovePath(int count);
  void SetOut(float moveSpeedPercent);
  bool DoneMovePath();

  std::vector<Vec2> movePath_;
  size_t moveStep_ = 0;
  Vec2 targetRun_;
  float moveSpeedPercent_ = 0;
  EState nextDash_ = EState::ATTACK_LAN_NGANG;
  Vec2 endCheo_;
  float dashAngle_ = 0;  // degrees
  bool isSeen_ = false;
};

}  // namespace game
