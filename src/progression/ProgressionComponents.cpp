/*
 * Registers PopupManager with the component catalogue.
 */
#include "progression/ProgressionComponents.h"

#include "engine/data/Catalogue.h"
#include "progression/popups/PopupManager.h"

namespace game {

void AddProgressionComponents() { Catalogue::Add<PopupManager>(); }

}  // namespace game
