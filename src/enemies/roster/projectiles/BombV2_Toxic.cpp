#include "enemies/roster/projectiles/BombV2_Toxic.h"

#include "core/data/TagString.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "player/BaseKorrin.h"

namespace game {

void BombV2_Toxic::TriggerEntered(Collider& other) {
  if (other.object().tag != TagString::KORRIN) return;
  if (const Ref<BaseKorrin> korrin = other.object().Find<BaseKorrin>()) korrin->TrungDoc();
}

}  // namespace game
