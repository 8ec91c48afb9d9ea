/*
 * Registers the prop components with the catalogue in one call; a new prop type has to be added to
 * this list.
 */
#include "level/props/PropComponents.h"

#include "enemies/LineBloodEnemy.h"
#include "engine/data/Catalogue.h"
#include "engine/physics/Collider.h"
#include "level/props/Box.h"
#include "level/props/Explosive.h"
#include "level/props/ThungXang.h"
#include "level/props/ThungXangGroup.h"

namespace game {

void AddPropComponents() { Catalogue::Add<Box, Explosive, ThungXang, ThungXangGroup>(); }

}  // namespace game
