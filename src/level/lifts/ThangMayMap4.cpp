/*
 * Moves a platform in a straight line, one step for each OnUpdate, and shifts its passengers by
 * the same step. Passengers come from Load, called directly or through Collided. The owner must
 * call OnUpdate while isRunning; reaching the target ends the run and calls the callback once.
 */
#include "level/lifts/ThangMayMap4.h"

#include <functional>
#include <utility>

#include "enemies/BaseEnemy.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"
#include "level/InLevel.h"

namespace game {

void ThangMayMap4::Run(Vec2 target, std::function<void()> callback) {
  _target = target;
  _callback = std::move(callback);
  isRunning = true;
  PlayIfHeard(motor);
}

void ThangMayMap4::SetColliderRun(bool isRun) {
  runColl->Switch(isRun);
  idleColl->Switch(!isRun);
}

void ThangMayMap4::ActiveStopKorrin(bool isActive) {
  for (const Ref<Collider>& barrier : collsStopKorrin) barrier->Switch(isActive);
}

void ThangMayMap4::Load(SceneObject& passenger) {
  // Taken out first, so that nobody is listed twice and moved at double speed.
  std::erase(listTfObjFollow, &passenger);
  listTfObjFollow.push_back(passenger);
}

void ThangMayMap4::Collided(const Collision& collision) {
  SceneObject& other = collision.other.object();
  if (!maskObjFollow.Has(other.layer())) return;
  const Ref<BaseEnemy> enemy = other.FindInParents<BaseEnemy>();
  // The collider may sit on a part of an enemy; the object that holds BaseEnemy is loaded, so that
  // it moves as a whole.
  Load(enemy ? enemy->object() : other);
}

void ThangMayMap4::OnUpdate(float deltaTime) {
  const Vec2 from = object().position();
  const Vec2 to = MovedToward(from, _target, speed * deltaTime);
  const bool isLoadFirst = type == 1 || type == 3;
  if (isLoadFirst) Carry(to - from);
  object().SetPosition(to);
  if (!isLoadFirst) Carry(to - from);
  if (to != _target) return;
  isRunning = false;
  if (motor) motor->Stop();
  // The callback is emptied before it is called, so it may call Run and set a new one.
  if (const auto arrived = std::exchange(_callback, {})) Guarded("the lift's arrival", arrived);
}

void ThangMayMap4::Carry(Vec2 way) {
  std::erase_if(listTfObjFollow,
                [](const Ref<SceneObject>& load) { return !load || !load->isActive(); });
  for (const Ref<SceneObject>& load : listTfObjFollow) load->SetPosition(load->position() + way);
}

}  // namespace game
