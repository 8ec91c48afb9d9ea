#include "menus/character/CharacterComponents.h"

#include "engine/data/Catalogue.h"
#include "menus/character/InforOptionCharactor.h"
#include "menus/character/NV_UI.h"

namespace game {

void AddCharacterComponents() { Catalogue::Add<InforOptionCharactor, NV_UI>(); }

}  // namespace game
