/*
 * Registers the components of the menu forms, their cards, the profile panels and the level
 * checker with the catalogue, all in one call. The call takes the types themselves as template
 * arguments, so a header above must declare each of them, and those of the profile panels need
 * their `Profile::UI` namespace spelled out. A component added to the list needs its include as
 * well.
 */
#include "engine/data/Catalogue.h"
#include "menus/campaign/FormCampaign.h"
#include "menus/campaign/LevelWorldMap.h"
#include "menus/cards/CardBooster.h"
#include "menus/cards/CardCampaign.h"
#include "menus/cards/CardChar.h"
#include "menus/cards/CardDifficultMode.h"
#include "menus/cards/CardReward.h"
#include "menus/cards/CardWeaponLoadout.h"
#include "menus/cards/PowerGauge.h"
#include "menus/effects/EffSelectLevel.h"
#include "menus/loadout/FormLoadout.h"
#include "menus/main_menu/FormMainMenu.h"
#include "menus/profile/AchievementProfile.h"
#include "menus/profile/ChildProfileGun.h"
#include "menus/profile/PopupProfile.h"
#include "menus/shell/ShellComponents.h"
#include "menus/unused/ProfilePanels.h"
#include "tools/autocheck/AutoCheckLevel.h"

namespace game {

void AddFormComponents() {
  Catalogue::Add<AutoCheckLevelEditor, CardBooster, CardCampaign, CardDifficultMode,
                 CardWeaponLoadout, ChildProfileGun, FormCampaign, FormLoadout, FormMainMenu,
                 LevelWorldMap, PopupProfile, Profile::UI::AchievementProfile,
                 Profile::UI::MapProfile, Profile::UI::RankProfile, Profile::UI::UserProfile,
                 Profile::UI::VipProfile>();
}

}  // namespace game
