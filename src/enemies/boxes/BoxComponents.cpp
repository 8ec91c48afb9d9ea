#include "enemies/boxes/BoxComponents.h"

#include "enemies/LineBloodEnemy.h"
#include "enemies/boxes/AttackBox.h"
#include "enemies/boxes/BoxBoss1_3.h"
#include "enemies/boxes/BoxUnit.h"
#include "enemies/unused/BoxHit.h"
#include "enemies/unused/WallResetAIEnemy.h"
#include "engine/data/Catalogue.h"
#include "engine/draw/Painter.h"
#include "engine/physics/Collider.h"

namespace game {

// What the template of an AttackBox may name as its weapon.
BOOST_DESCRIBE_ENUM(EWeapon, NONE, BOMB, FLAME, THUNDER, LASER, ROCKET, ICE)

void AddBoxComponents() {
  Catalogue::Add<AttackBox, BoxBoss1_3, BoxHit, BoxUnit, WallResetAIEnemy>();
}

}  // namespace game
