#pragma once

#include "core/Game.h"
#include "engine/Event.h"
#include "weapons/EWeapon.h"

namespace game {

// A kill as quests and achievements count it.
struct Kill {
  int enemyKind;    // all tanks are one kind
  int weaponGroup;  // of MissionDailyQuest::WeaponDailyQuest; -1 for what no quest asks for
  int weaponType;   // within its group
};

struct WeaponForQuests {
  int group, type;  // as in a kill
};
WeaponForQuests ForQuests(EWeapon weapon);

// Tells stars, quests and achievements that the player has killed an enemy of a kind.
void CreditKill(int enemyKind, EWeapon weapon);
inline Event<const Kill&> killCounted;

}  // namespace game
