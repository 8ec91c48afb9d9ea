/*
 * Poisons the player when he enters the cloud; a collider that carries his tag but has no
 * BaseKorrin owner is ignored.
 */
#include "enemies/roster/projectiles/BombV2_Toxic.h"

#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "player/BaseKorrin.h"

namespace game {

void BombV2_Toxic::TriggerEntered(Collider& other) {
  if (TagOf(other) != TagString::KORRIN) return;
  if (const Ref<BaseKorrin> korrin = FindOwner<BaseKorrin>(other)) korrin->TrungDoc();
}

}  // namespace game
