/*
 * Registers three component types with the catalogue in one call, for which their headers are
 * included here.
 */
#include "menus/settings/SettingComponents.h"

#include "engine/data/Catalogue.h"
#include "menus/settings/PopupSetting.h"
#include "menus/settings/SettingController.h"
#include "menus/unused/PopupController.h"

namespace game {

void AddSettingComponents() { Catalogue::Add<PopupController, PopupSetting, SettingController>(); }

}  // namespace game
