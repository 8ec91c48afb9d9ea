/*
 * Sweeps a beam's end sideways at constant speed while a ray from its start looks for someone to
 * hurt. `ActiveLaser` begins it, `UpdateObject` must then be called in each frame, and `InActive`
 * ends it early or on arrival.
 */
#include "bosses/iron_mech/LaserBoss1_6.h"

#include "bosses/frame/Stagecraft.h"
#include "bosses/parts/HurtKorrin.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/LaserHandMade.h"

namespace game {
namespace {

constexpr float kReach = 30;  // units

}  // namespace

void LaserBoss1_6::ActiveLaser(float time, float fromX, float toX) {
  const float x = startPoin->position().x;
  endPoin->SetPosition({x + fromX, endPoin->position().y});
  lastX_ = x + toX;
  // From 6 to -6 in 3 s makes 4 units/s; `time` must not be zero.
  speedMoveEndPoin_ = std::abs(fromX - toX) / time;
  isSweeping_ = true;
  line->ActiveEff();
}

void LaserBoss1_6::UpdateObject(float deltaTime) {
  if (!isSweeping_) return;
  const bool isOver = stagecraft::StepToward(*endPoin, lastX_, speedMoveEndPoin_ * deltaTime);
  const Vec2 start = startPoin->position();
  const Vec2 end = endPoin->position();
  if (const auto hit = world().Get<Physics>().CastRay(start, end - start, kReach, mask))
    HurtKorrin(*hit->collider, damage);
  line->OnShow(deltaTime, start, end);
  // Checked last, so the frame of arrival still hurts and draws.
  if (isOver) InActive();
}

void LaserBoss1_6::InActive() {
  isSweeping_ = false;
  line->DisableEff();
  line->Off();
}

}  // namespace game
