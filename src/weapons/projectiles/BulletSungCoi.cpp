/*
 * Flies a shell along a curve and bursts it on contact. Init picks a final heading and a turning
 * speed, OnUpdate moves and then turns the shell, and Meet switches it off before hurting the
 * soldiers near the place of the burst.
 */
#include "weapons/projectiles/BulletSungCoi.h"

#include "enemies/IHealth.h"
#include "engine/World.h"
#include "engine/motion/Smoothing.h"
#include "gameplay/GameManager.h"
#include "player/BaseCharactor.h"

namespace game {
namespace {

constexpr float kTimeOutOfView = 5;  // s
constexpr float kDown = 180;         // heading
constexpr float kBlastWidth = 1;     // units to both sides
constexpr float kBlastHeight = 1;    // units above it

}  // namespace

void BulletSungCoi::Init(float speed, float damage, float timeRotateToTaget, Vec2 pos,
                         Vec2 direction) {
  counter_time_hide = kTimeOutOfView;
  // Shifts the angle so that 0 is straight up: a direction of 120 degrees gives heading 30, and a
  // target between 120 and 180. From 330 the target lies between 180 and 240, so either side turns
  // towards down.
  heading = Repeat(AngleOf(direction) - 90, 360);
  targetRotate =
      heading < kDown ? RandomReal(heading + 90, kDown) : RandomReal(kDown, heading - 90);
  // Turning from 30 to 150 in 2 s takes 60 degrees/s. The time is a divisor and must be above
  // zero.
  speedRotate = std::abs(heading - targetRotate) / timeRotateToTaget;
  SetValue(pos, direction, damage, speed);
}

void BulletSungCoi::OnUpdate(float deltaTime) {
  if (!isInit) return;
  // Time out of view adds up over the whole flight; coming back into view stops the count but does
  // not restore it.
  if (!IsInView()) counter_time_hide -= deltaTime;
  if (counter_time_hide <= 0) return object().Switch(false);
  Fly(object().right() * (Speed * deltaTime));
  heading = MovedToward(heading, targetRotate, speedRotate * deltaTime);
  object().SetRotation(heading + 90);
}

void BulletSungCoi::Meet(Collider& other) {
  if (IsUnseen(other)) return;
  constexpr int kBurst = 5;
  ShowHit(kBurst);
  const Vec2 place = object().position();
  object().Switch(false);
  for (const Ref<BaseCharactor>& soldier : Game().ListKorrin) {
    if (!soldier) continue;
    const Vec2 away = soldier->GetPosition() - place;
    // There is no limit downwards: half a unit to the side, a soldier 3 units below is hit, but
    // one 1.5 units above is not.
    if (away.y > kBlastHeight || std::abs(away.x) >= kBlastWidth) continue;
    if (const Ref<IHealth> target = soldier.As<IHealth>())
      target->AddHealthPoint(-Damage, EWeapon::NONE);
  }
}

}  // namespace game
