#pragma once

#include <boost/describe/class.hpp>

#include "bosses/parts/BossCompanion.h"

namespace game {

class AttackBox;
class BossParts;

// An imp that circles the devil. At his sign it spits a fan of fire, rolls along the ground, or
// shrieks; a sign counts only while it circles.
class Boss_Mini_MaraDevil final : public BossCompanion {
 public:
  // In the order of its clips.
  enum class MiniState {
    MINI_ATTACK_1,    // the fan
    MINI_ATTACK_2_1,  // it curls up,
    MINI_ATTACK_2_2,  // drops,
    MINI_ATTACK_2_3,  // rolls,
    MINI_ATTACK_2_4,  // and flies back
    MINI_IDLE,
    MINI_THONG_BAO,  // the shriek
  };

  float circleRadius = 3;  // units
  float minYPos = 0;       // at which it rolls
  int ATTACK_1_Count = 1;  // fans
  int bulletCnt = 5;       // in each
  float deltaAngle = 20;   // degrees
  float spawnCircleRadius = 0.5f;
  int MINI_THONG_BAO_Count = 1;
  // Factors on its row.
  float ATTACK_1_DamagePercent = 1, ATTACK_1_SpeedPercent = 1;
  float ATTACK_2_DamagePercent = 1, ATTACK_2_SpeedPercent = 1;
  Ref<AttackBox> ATTACKBox;

  bool triggerMINI_ATTACK_1 = false;
  bool triggerMINI_ATTACK_2_1 = false;
  bool triggerMINI_THONG_BAO = false;
  MiniState miniBossState = MiniState::MINI_IDLE;

  void Init() override;
  void Step(float deltaTime, BossParts& bullets);
  void SetTargetPosition(Vec2 position) { targetPosition_ = position; }
  void SetAttackSpeed(float speed) { attackSpeed_ = speed; }

  BOOST_DESCRIBE_CLASS(Boss_Mini_MaraDevil, (BossCompanion),
                       (circleRadius, minYPos, ATTACK_1_Count, bulletCnt, deltaAngle,
                        spawnCircleRadius, MINI_THONG_BAO_Count, ATTACK_1_DamagePercent,
                        ATTACK_1_SpeedPercent, ATTACK_2_DamagePercent, ATTACK_2_SpeedPercent,
                        ATTACKBox),
                       (), ())

 private:
  void Enter(MiniState state);
  void SetCourse();
  void Head(Vec2 target, float speed);
  void Move(float deltaTime);
  void ChangeMiniBossState();
  MiniState NextState() const;
  void Spit(float deltaTime, BossParts& bullets);

  int plays_ = 0;  // of this state's clip in a row
  Vec2 targetPosition_;
  float attackSpeed_ = 0;  // units/s
  float rotateTimer_ = 0;  // radians on its circle
  int bulletsLeft_ = 0;
  float bulletAngle_ = 0;   // degrees
  float timeToBullet_ = 0;  // s
};

}  // namespace game
