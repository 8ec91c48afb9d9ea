/*
 * Turns a kill into the counts that stars, quests and achievements need. The weapon is looked up
 * in one table for its group and its place there; the current mission, if there is one, is updated
 * first, and then killCounted tells its listeners.
 */
#include "enemies/KillCredit.h"

#include <algorithm>

#include "enemies/ETypeEnemy.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "progression/quests/Mission.h"
#include "progression/quests/MissionDailyQuest.h"

namespace game {
namespace {

using Filter = MissionDailyQuest::WeaponDailyQuest;

// What a weapon counts as: a group, and its place within it.
struct Credit {
  EWeapon weapon;
  int group;
  int type;
};

// The last number also picks the entry of weaponsRigle or weaponsSpecial for the two groups of
// guns, so it must stay within those lists. A weapon without a row belongs to no group.
constexpr Credit kCredits[] = {
    {EWeapon::HUMMER, Filter::MELEE, 0},
    {EWeapon::AXE, Filter::MELEE, 1},
    {EWeapon::SWORD, Filter::MELEE, 2},
    {EWeapon::GRENADE_M61, Filter::GRENADE, 0},
    {EWeapon::GRENADE_ICE, Filter::GRENADE, 1},
    {EWeapon::GRENADE_MOLOYOV, Filter::GRENADE, 2},
    {EWeapon::GRENADE_CHEMICAL, Filter::GRENADE, 3},
    {EWeapon::M4A1, Filter::MAIN_GUN, 0},
    {EWeapon::MACHINE, Filter::MAIN_GUN, 1},
    {EWeapon::ICE, Filter::MAIN_GUN, 2},
    {EWeapon::SPREAD_GUN, Filter::MAIN_GUN, 3},
    {EWeapon::MGL140, Filter::MAIN_GUN, 4},
    {EWeapon::CT_9, Filter::MAIN_GUN, 5},
    {EWeapon::FLAME, Filter::SPECIAL_GUN, 0},
    {EWeapon::SNIPER, Filter::SPECIAL_GUN, 1},
    {EWeapon::LASER, Filter::SPECIAL_GUN, 2},
    {EWeapon::FC_10, Filter::SPECIAL_GUN, 3},
    {EWeapon::ROCKET, Filter::SPECIAL_GUN, 4},
    {EWeapon::THUNDER, Filter::SPECIAL_GUN, 5},
};

Credit CreditOf(EWeapon weapon) {
  const auto row = std::ranges::find(kCredits, weapon, &Credit::weapon);
  // For a weapon without a row both numbers are -1, so CountForStars adds nothing, while
  // killCounted still reports the kill.
  return row == std::end(kCredits) ? Credit{weapon, -1, -1} : *row;
}

void CountForStars(StarMission::Mission& mission, const Credit& credit, int enemyKind) {
  if (credit.group == Filter::MAIN_GUN) mission.weaponsRigle[credit.type].AddEnemy(enemyKind);
  if (credit.group == Filter::SPECIAL_GUN) mission.weaponsSpecial[credit.type].AddEnemy(enemyKind);
  if (credit.group == Filter::GRENADE) ++mission.CountKillByGrenades;
  if (credit.group == Filter::MELEE) ++mission.KillEnemyByKnife;
}

// All tanks are one to them.
int KindForQuests(int enemyKind) {
  const ETypeEnemy type{enemyKind};
  const bool isTank = type == ETypeEnemy::TANK_2 || type == ETypeEnemy::TANK_3;
  return isTank ? static_cast<int>(ETypeEnemy::TANK_1) : enemyKind;
}

}  // namespace

WeaponForQuests ForQuests(EWeapon weapon) {
  return {CreditOf(weapon).group, CreditOf(weapon).type};
}

void CreditKill(int enemyKind, EWeapon weapon) {
  const Credit credit = CreditOf(weapon);
  if (const auto& mission = Game().mMission) {
    CountForStars(*mission, credit, enemyKind);
    if (!GameMode::Instance().IsTutorial()) mission->StartCheck();
  }
  // Sent without a mission too, since it does not depend on the stars.
  killCounted({KindForQuests(enemyKind), credit.group, credit.type});
}

}  // namespace game
