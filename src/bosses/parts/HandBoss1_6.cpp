/*
 * Keeps its collider off from creation on, and passes whoever enters it later to HurtKorrin with
 * the damage set by then.
 */
#include "bosses/parts/HandBoss1_6.h"

#include "bosses/parts/HurtKorrin.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"

namespace game {

void HandBoss1_6::AtCreation() {
  if (!col) col = object().Find<Collider>();
  col->Switch(false);
}

void HandBoss1_6::TriggerEntered(Collider& other) { HurtKorrin(other, damage); }

}  // namespace game
