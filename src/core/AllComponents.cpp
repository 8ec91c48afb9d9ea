#include "core/AllComponents.h"

#include "core/Game.h"
#include "engine/draw/DrawComponents.h"

namespace game {

void AddAllComponents() { AddDrawComponents(); }

}  // namespace game
