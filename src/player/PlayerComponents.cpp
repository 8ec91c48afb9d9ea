#include "player/PlayerComponents.h"

#include "engine/data/Catalogue.h"

namespace game {

void AddPlayerComponents() {}

}  // namespace game
