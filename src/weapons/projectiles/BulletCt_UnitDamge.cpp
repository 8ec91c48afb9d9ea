/*
 * One warhead, steered by its shell through MoveTo. Meet shows the hit, but leaves the damage to
 * the callback given to Init.
 */
#include "weapons/projectiles/BulletCt_UnitDamge.h"

#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "weapons/projectiles/CustomBulletSpriteMaterial.h"
#include "weapons/projectiles/Shell.h"

namespace game {

void BulletCt_UnitDamge::Init(Attack attackCallback, bool main) {
  attackAction = std::move(attackCallback);
  isMain = main;
  object().SetLocalPosition({});
  object().Switch(true);
  for (const Ref<CustomBulletSpriteMaterial>& sprite : bulletSprites) sprite->SetMaterial();
  last_ = object().position();
  isInit = true;
}

void BulletCt_UnitDamge::MoveTo(Vec2 localPosition) {
  if (!isInit) return;
  const Vec2 goal = object().parent()->pose().Point(localPosition);
  // The parent has already carried the warhead along. Going back to its last place first makes Fly
  // cover the whole way, so nothing in between is skipped.
  object().SetPosition(last_);
  Fly(goal - last_);
  last_ = goal;
}

void BulletCt_UnitDamge::Meet(Collider& other) {
  constexpr int kHitSkin = 1;
  if (LetsShellsPass(other)) return;
  const Vec2 point = object().position();
  Game().fxManager->CreateFxBullet2(kHitSkin, point, 0, isMain ? 2 : 1,
                                    /*randomRotation=*/true);
  // This has to precede the callback, which checks whether any warhead still flies.
  object().Switch(false);
  attackAction(point, isMain);
}

}  // namespace game
