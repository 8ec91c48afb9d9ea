/*
 * Drives an imp that circles its master and leaves the circle when a trigger flag is raised. Step
 * moves it, then changes state, then fires, so the first bullet of a fan leaves in the same frame
 * that its state begins. Enter is the one way into a state: it restarts the clip, counts repeats
 * and calls SetCourse, whose target and speed Move follows until the next Enter. Outside the idle
 * state only the end of the clip leads on, through NextState.
 */
#include "bosses/devil/Boss_Mini_MaraDevil.h"

#include "bosses/devil/StraightBullet.h"
#include "bosses/frame/BossParts.h"
#include "bosses/parts/Flight.h"
#include "enemies/boxes/AttackBox.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/Random.h"

namespace game {
namespace {

using enum Boss_Mini_MaraDevil::MiniState;

constexpr float kHoverSpeed = 1;  // units/s
constexpr float kRiseSpeed = 0.5f;
constexpr float kFlySpeed = 5;
constexpr float kReturnSpeed = 30;
constexpr float kLanded = 0.5f;  // units from its target
constexpr float kFarAway = 100;
constexpr int kRolls = 4;
constexpr float kBetweenBullets = 0.1f;  // s

}  // namespace

void Boss_Mini_MaraDevil::Init() {
  BossCompanion::Init();
  // A random starting angle, so that imps set up together seldom circle in step.
  rotateTimer_ = static_cast<float>(RandomBelow(0, 180));
  Enter(MINI_IDLE);
}

void Boss_Mini_MaraDevil::Step(float deltaTime, BossParts& bullets) {
  Move(deltaTime);
  ChangeMiniBossState();
  Spit(deltaTime, bullets);
}

void Boss_Mini_MaraDevil::Move(float deltaTime) {
  Vec2 target = targetPosition_;
  if (miniBossState == MINI_IDLE) {
    rotateTimer_ += deltaTime;
    // The angle grows by a radian a second, so at a radius of 3 the point runs at 3 units/s, and
    // kFlySpeed of 5 lets the imp catch up. The centre is read anew only when the idle clip begins
    // again.
    target += circleRadius * DirectionOf(rotateTimer_ / kDegrees);
  }
  flight::MoveToward(object(), target, attackSpeed_ * deltaTime);
}

void Boss_Mini_MaraDevil::ChangeMiniBossState() {
  if (miniBossState == MINI_IDLE) {
    if (triggerMINI_ATTACK_1) return Enter(MINI_ATTACK_1);
    if (triggerMINI_ATTACK_2_1) return Enter(MINI_ATTACK_2_1);
    if (triggerMINI_THONG_BAO) return Enter(MINI_THONG_BAO);
  }
  if (skeletonAnimation->Entry(0)->isComplete()) Enter(NextState());
}

Boss_Mini_MaraDevil::MiniState Boss_Mini_MaraDevil::NextState() const {
  switch (miniBossState) {
    case MINI_ATTACK_1:
      return plays_ < ATTACK_1_Count ? MINI_ATTACK_1 : MINI_IDLE;
    case MINI_ATTACK_2_1:
      return MINI_ATTACK_2_2;
    case MINI_ATTACK_2_2:
      return Distance(GetPosition(), targetPosition_) < kLanded ? MINI_ATTACK_2_3 : MINI_ATTACK_2_2;
    case MINI_ATTACK_2_3:
      // Rolls 1 to 3 lead to another, each with its own draw of side and rest; the fourth leads to
      // the flight back.
      return plays_ < kRolls ? MINI_ATTACK_2_3 : MINI_ATTACK_2_4;
    case MINI_THONG_BAO:
      return plays_ < MINI_THONG_BAO_Count ? MINI_THONG_BAO : MINI_IDLE;
    default:
      return MINI_IDLE;
  }
}

void Boss_Mini_MaraDevil::Enter(MiniState state) {
  // Entering the same state again counts up, a new one starts at 1: with ATTACK_1_Count at 3,
  // plays_ goes 1, 2, 3 and then the imp idles.
  plays_ = std::exchange(miniBossState, state) == state ? plays_ + 1 : 1;
  triggerMINI_ATTACK_1 = triggerMINI_ATTACK_2_1 = triggerMINI_THONG_BAO = false;
  skeletonAnimation->Play(0, skeletonAnimation->data->clips.at(static_cast<size_t>(state)));
  SetCourse();
  if (state == MINI_IDLE) ATTACKBox->Deactive();
  if (state == MINI_ATTACK_2_1)
    ATTACKBox->Active(ATTACK_2_DamagePercent * cacheEnemy->Damage, /*oneHit=*/true);
  if (state != MINI_ATTACK_1) return;
  bulletsLeft_ = bulletCnt;
  bulletAngle_ = RandomReal(220, 230);
  timeToBullet_ = 0;
}

void Boss_Mini_MaraDevil::SetCourse() {
  const Vec2 place = GetPosition();
  const Vec2 master = bigBossTransform->position();
  switch (miniBossState) {
    case MINI_IDLE:
      return Head(master, kFlySpeed);
    case MINI_ATTACK_1:
    case MINI_THONG_BAO:
      return Head(master, kHoverSpeed);
    case MINI_ATTACK_2_1:
      return Head(place + Vec2{RandomReal(-2, 2), 1}, kRiseSpeed);
    case MINI_ATTACK_2_2:
      return Head({place.x + static_cast<float>(RandomUpTo(-1, 0)), minYPos}, kFlySpeed);
    case MINI_ATTACK_2_3: {
      const float side = RandomBelow(0, 2) == 1 ? kFarAway : -kFarAway;
      const bool rests = RandomUpTo(1, 9) % 2 == 1;
      return Head({battlefield::PlayerPosition().x + side, minYPos},
                  rests ? 0 : ATTACK_2_SpeedPercent * cacheEnemy->Speed);
    }
    case MINI_ATTACK_2_4:
      return Head(master, kReturnSpeed);
  }
}

void Boss_Mini_MaraDevil::Head(Vec2 target, float speed) {
  SetTargetPosition(target);
  SetAttackSpeed(speed);
}

void Boss_Mini_MaraDevil::Spit(float deltaTime, BossParts& bullets) {
  // This goes by bulletsLeft_, not by the state. With the default step, a fan that starts at 225
  // degrees fires at 225, 245, 265, 285 and 305, at least 0.1 s apart.
  if (bulletsLeft_ == 0 || (timeToBullet_ -= deltaTime) > 0) return;
  const Vec2 direction = DirectionOf(bulletAngle_);
  bullets
      .Take<StraightBullet>(StraightBullet::kTemplate,
                            GetPosition() + spawnCircleRadius * direction)
      .InitObject(ATTACK_1_DamagePercent * cacheEnemy->Damage,
                  ATTACK_1_SpeedPercent * cacheEnemy->Speed, direction);
  --bulletsLeft_;
  bulletAngle_ += deltaAngle;
  timeToBullet_ = kBetweenBullets;
}

}  // namespace game
