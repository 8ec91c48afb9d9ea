/*
 * Uses the answer of IsPlaceBright as an index: false takes the first sprite, true the second.
 */
#include "weapons/projectiles/CustomBulletSpriteMaterial.h"

#include "engine/draw/SpriteRenderer.h"
#include "weapons/projectiles/BrightPlace.h"

namespace game {

void CustomBulletSpriteMaterial::SetMaterial() { ren->sprite = mats[IsPlaceBright()]; }

}  // namespace game
