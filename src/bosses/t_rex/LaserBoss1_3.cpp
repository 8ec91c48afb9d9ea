/*
 * Takes a beam through its warning and its fire. Init stores the times and puts everything out;
 * the owner then calls UpdateObject each frame until IsOver. The first of these calls fixes the
 * beam's end and places the mark.
 */
#include "bosses/t_rex/LaserBoss1_3.h"

#include "bosses/frame/Omen.h"
#include "bosses/frame/Stagecraft.h"
#include "bosses/parts/HurtKorrin.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/LaserHandMade.h"

namespace game {
namespace {

constexpr float kReach = 12;  // units

}  // namespace

void LaserBoss1_3::Init(float damage, float timeDelay, float timeActive, Vec2 direction) {
  damage_ = damage;
  timeDelay_ = timeDelay;
  timeActive_ = timeActive;
  direction_ = direction.Normalized();
  isStart_ = false;
  ActiveEff(false);
  line->Off();
  mark->object().Switch(false);
}

void LaserBoss1_3::Begin() {
  // This waits for the first update because Init is called while the drone is still at the boss,
  // and the ray must start where the drone ends up.
  const Vec2 start = object().position();
  const auto ground = world().Get<Physics>().CastRay(start, direction_, kReach, maskGround);
  end_ = ground ? ground->point : start + direction_ * kReach;
  mark->lead = timeDelay_;
  mark->life = timeDelay_ + timeActive_;
  stagecraft::Pin(mark->object(), end_);
  mark->object().Switch(true);
}

void LaserBoss1_3::UpdateObject(float deltaTime) {
  if (!std::exchange(isStart_, true)) Begin();
  if (!isFire_ && (timeDelay_ -= deltaTime) <= 0) ActiveEff(true);
  const Vec2 start = object().position();
  line->OnShow(deltaTime, start, end_);
  if (!isFire_) return;
  // The target is looked for anew each frame, along the full reach.
  if (const auto hit = world().Get<Physics>().CastRay(start, direction_, kReach, maskTarget))
    HurtKorrin(*hit->collider, damage_);
  // The active time starts to run with the fire, so it adds to the warning, as the mark's life
  // does.
  timeActive_ -= deltaTime;
}

void LaserBoss1_3::ActiveEff(bool enable) {
  isFire_ = enable;
  line->SetMainMaterials(enable ? 1 : 0);
  if (enable) {
    line->ActiveEff();
  } else {
    line->DisableEff();
  }
}

}  // namespace game
