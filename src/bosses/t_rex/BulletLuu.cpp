/*
 * Flies a shell forward along its own heading, and once its straight time is over turns that
 * heading toward straight down by a growing angle. It hides when it meets something or, while
 * bending, leaves the view.
 */
#include "bosses/t_rex/BulletLuu.h"

#include "bosses/parts/HurtKorrin.h"
#include "engine/motion/Smoothing.h"

namespace game {
namespace {

constexpr float kFirstBend = 0.02f;   // degrees a frame
constexpr float kBendGrowth = 0.75f;  // of that, each second
constexpr float kDown = -90;          // degrees
constexpr int kBurst = 5;

}  // namespace

void BulletLuu::InitObject(float damage, float speed, float lineTime, Vec2 direction) {
  SetValue(object().position(), direction, damage, speed);
  lineTime_ = lineTime;
  speedRotate_ = kFirstBend;
}

void BulletLuu::OnUpdate(float deltaTime) {
  Fly(object().right() * (Speed * deltaTime));
  if (!isInit || (lineTime_ -= deltaTime) > 0) return;
  object().SetRotation(AngleMovedToward(object().rotation(), kDown, speedRotate_));
  // The bend starts at 0.02 degrees a frame and after one second has grown to 0.77.
  speedRotate_ += kBendGrowth * deltaTime;
  if (!IsInView()) Hide(false);
}

void BulletLuu::Meet(Collider& other) {
  if (IsUnseen(other)) return;
  // The shell bursts on whatever it meets, hurt or not.
  HurtKorrin(other, Damage);
  Hide(true);
}

void BulletLuu::Hide(bool showEff) {
  if (showEff) ShowHit(kBurst);
  object().Switch(false);
}

}  // namespace game
