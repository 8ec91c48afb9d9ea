/*
 * Hurts and slows a Korrin held in the wire, spacing the hits by level time, and restores his
 * speed when he leaves.
 */
#include "level/traps/Traps.h"

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "level/InLevel.h"
#include "level/traps/Trap1.h"
#include "player/BaseKorrin.h"

namespace game {

void Traps::TriggerHeld(Collider& other) {
  constexpr float kBetweenTears = 0.5f;  // s
  constexpr float kTear = 50;
  // Leaving does not reset the time: after a hit at 10 s, the next can come from 10.5 s.
  if (!IsKorrin(other) || LevelTime() - countdowm < kBetweenTears) return;
  countdowm = LevelTime();
  if (const Ref<BaseKorrin> soldier = other.object().Find<BaseKorrin>())
    soldier->DownSpeed(Trap1::kSlowing);
  Hurt(other, kTear);
}

void Traps::TriggerLeft(Collider& other) {
  if (const Ref<BaseKorrin> soldier = other.object().Find<BaseKorrin>()) soldier->NormalSpeed();
}

}  // namespace game
