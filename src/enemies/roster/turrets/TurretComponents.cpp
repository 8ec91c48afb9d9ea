/*
 * Puts both turret classes into the engine's catalogue; `USungMay.h` only forward-declares
 * FrameAnimator and SoundClip, whose headers are included here.
 */
#include "enemies/roster/turrets/TurretComponents.h"

#include "enemies/LineBloodEnemy.h"
#include "enemies/roster/turrets/USung.h"
#include "enemies/roster/turrets/USungMay.h"
#include "engine/data/Catalogue.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundClip.h"

namespace game {

void AddTurretComponents() { Catalogue::Add<USung, USungMay>(); }

}  // namespace game
