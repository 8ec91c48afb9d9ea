/*
 * Matches the glow to the light at each switching on, since a reused copy may find the light
 * changed, and switches the bullet off once it is out of view.
 */
#include "weapons/projectiles/BulletScaleWithTexture.h"

#include "engine/SceneObject.h"
#include "weapons/projectiles/BrightPlace.h"

namespace game {

void BulletScaleWithTexture::WhenSwitchedOn() {
  if (IsPlaceBright()) {
    SetShaderNonSoft();
  } else {
    SetShaderSoft();
  }
}

void BulletScaleWithTexture::BecameInvisible() { object().Switch(false); }

}  // namespace game
