/*
 * Sets up the platforms at the start, then updates each one every frame while the game runs. The
 * effect is attached before OnStart(), and the platform itself sets it off when it begins to move.
 */
#include "level/traps/BayCauManager.h"

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "fx/FxManager.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/traps/BayCau.h"

namespace game {

void BayCauManager::InitBayCau() {
  if (bayCaus.empty()) bayCaus = world().FindAll<BayCau>();
  // Indexed by BayCau::Style, so the order must stay that of the enum: spinning 0, falling 1,
  // moving 2.
  const E_Eff_Type byStyle[] = {spinningEff, fallingEff, movingEff};
  for (const Ref<BayCau>& bay : bayCaus) {
    AddFallingAction(byStyle[static_cast<int>(bay->style)], *bay);
    bay->OnStart();
  }
}

void BayCauManager::AddFallingAction(int type, BayCau& bay) {
  if (type == None) return;
  bay.OnActionStart = [type, &bay] {
    if (type != Eff_Spine) return ShowExplosion(type, bay.object().position());
    Game().fxManager->ShowExplosionSpine(bay.object().position(),
                                         /*isSecond=*/false);
  };
}

void BayCauManager::EachFrame() {
  if (!IsGameRunning()) return;
  for (const Ref<BayCau>& bay : bayCaus) bay->OnUpdate(FrameTime());
}

}  // namespace game
