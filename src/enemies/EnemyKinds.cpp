/*
 * Holds two fixed tables of enemy kinds and looks rows up in them. A row's place in the first
 * table is its number: FindEnemyKind turns a type into that number, and EnemyManager uses the same
 * number for its store of copies. The second table is for what scenes hold already, so its rows
 * have no group and FindEnemyKind does not reach them. Both tables are constant and their strings
 * are literals, so the spans and copies handed out stay valid for the whole run.
 */
#include "enemies/EnemyKinds.h"

#include <algorithm>

namespace game {
namespace {

using enum EnemyKind::Account;
using enum ETypeEnemy;

// A second row of the same type would not be found by type, since the search stops at the first
// match. Rows may share a group, as the three tanks do, yet each keeps its own template and
// copies. Moving a row changes both its number and its turn when enemies are stepped.
constexpr EnemyKind kKinds[] = {
    {SNIPER, "EnemySniper", "GroupSniper", "GameObject/Enemies/EnemySniper"},
    {TANKER, "EnemyAkm", "GroupAkm", "GameObject/Enemies/EnemyAkm"},
    {PISTOL, "EnemyPistol", "GroupPistol", "GameObject/Enemies/EnemyPistol"},
    {GRENADES, "EnemyGrenade", "GroupGrenade", "GameObject/Enemies/EnemyGrenade"},
    {KNIFE, "EnemyKnife", "GroupKnife", "GameObject/Enemies/EnemyKnife"},
    {FIRE, "EnemyFire", "GroupFire", "GameObject/Enemies/EnemyFire"},
    {ROCKET, "EnemyRocket", "GroupRocket", "GameObject/Enemies/EnemyRocket"},
    {MINI_GUN, "EnemyMiniGun", "Group_MiniGun", "GameObject/Enemies/EnemyMiniGun"},
    {TANK_1, "Tank_1", "Group_Tank", "GameObject/Enemies/Tank_1"},
    {TANK_2, "Tank_2", "Group_Tank", "GameObject/Enemies/Tank_2"},
    {TANK_3, "Tank_3", "Group_Tank", "GameObject/Enemies/Tank_3"},
    {HELICOPTER, "HelicopterAttack", "Group_HelioCopter", "GameObject/Enemies/HelicopterAttack"},
    {AIRPLANE_BOMB, "Bomber", "Group_Airplane", "GameObject/Enemies/Bomber", Unlisted},
    {ENEMY_330, "Enemy33", "Group_Enemy33", "GameObject/Enemies/Enemy33"},
    {ENEMY_350, "Enemy35", "Group_Enemy35", "GameObject/Enemies/Enemy35"},
    {ENEMY_SUNG_COI, "EnemySungCoi", "GroupSungCoi", "GameObject/Enemies/EnemySungCoi"},
    {ENEMY_DRONE, "EnemyDrone", "GroupDrone", "GameObject/Enemies/EnemyDrone"},
    {BUG_BOMB, "BugBomb", "Group_BugBomb", "GameObject/Enemies/BugBomb", AtOnce},
    {ROCKET_MOUSE, "ChuotRocket", "Group_MouseRocket", "GameObject/Enemies/ChuotRocket", AtOnce},
    {THUYEN_1, "EnemyThuyen", "Group_Thuyen", "GameObject/Enemies/EnemyThuyen", Unlisted},
    {UAV, "UAV", "GroupUAV", "GameObject/Enemies/UAV"},
    {BEE, "Bee3", "Group_Bee3", "GameObject/Enemies/Bee3"},
    {NHEN_NHAY, "NhenNhay", "Group_NhenNhay", "GameObject/Enemies/NhenNhay"},
    {SAU, "EnemySau", "Group_Sau", "GameObject/Enemies/EnemySau", Unlisted},
    {SPACE_SHIP, "SpaceShip", "Group_SpaceShip", "GameObject/Enemies/SpaceShip"},
    {MINI_SHIP, "MiniBoss5_2", "Group_MiniShip", "GameObject/Enemies/MiniBoss5_2"},
    {MINI_SPIDER, "NhenNho", "Group_MiniSpider", "GameObject/Enemies/NhenNho"},
    {ENEMY_FLYMAN, "Enemy_FlyMan", "Group_FlyMan", "GameObject/Enemies/Enemy_FlyMan"},
    {ENEMY_BESUNG, "BeSung", "Group_EnemyBeSung", "GameObject/Enemies/BeSung"},
    {ENEMY_BESUNG_2, "BeSung2", "Group_EnemyBeSung", "GameObject/Enemies/BeSung2"},
    {ENEMY_RIU, "EnemyRiu", "Group_EnemyRiu", "GameObject/Enemies/EnemyRiu"},
    {MINI_GUN_2, "EnemyMiniGun2", "Group_MiniGun", "GameObject/Enemies/EnemyMiniGun2"},
    {ZOMBIE_KNIFE, "ZombieKnife", "Group_Zombie", "GameObject/Enemies/ZombieKnife"},
    {ZOMBIE_ROBOT, "ZombieRobot", "Group_Zombie", "GameObject/Enemies/ZombieRobot"},
};

// A type can occur twice here, as USUNG does, because FindEnemyKind does not read these rows.
// Asking it for USUNG gives -1.
constexpr EnemyKind kPlaced[] = {
    {{}, "ChoSoi", {}, "GameObject/Enemies/ChoSoi", Placed},
    {USUNG, "USung", {}, "GameObject/Enemies/USung", Placed},
    {USUNG, "USungMay", {}, "GameObject/Enemies/USungMay", Placed},
    {ENEMY_TRACK, "EnemyTrack", {}, "GameObject/Enemies/EnemyTrack", Placed},
    {{}, "EnemyHelicopter", {}, "GameObject/Enemies/EnemyHelicopter", Placed},
    {{}, "VeTinh", {}, "GameObject/Enemies/VeTinh", Placed},
    {GATE, "Gate", {}, "GameObject/Enemies/Gate", Placed},
    {MAY_BAY_DECORATE, "MaybayMap", {}, "GameObject/Enemies/MaybayMap", Placed},
    {{}, "Phao", {}, "GameObject/Enemies/Phao", Placed},
    {{}, "SungTreoTuong", {}, "GameObject/Enemies/SungTreoTuong", Placed},
};

}  // namespace

std::span<const EnemyKind> EnemyKinds() { return kKinds; }

std::span<const EnemyKind> PlacedEnemyKinds() { return kPlaced; }

std::vector<EnemyKind> AllEnemyKinds() {
  // kKinds goes first, so a number from FindEnemyKind also fits this list.
  std::vector<EnemyKind> kinds(std::begin(kKinds), std::end(kKinds));
  kinds.insert(kinds.end(), std::begin(kPlaced), std::end(kPlaced));
  return kinds;
}

int FindEnemyKind(int type) {
  ETypeEnemy wanted{type};
  if (wanted == THUYEN_2) wanted = THUYEN_1;  // the same boat with fewer turrets
  // KNIFE gives 4, and both THUYEN_1 and THUYEN_2 give 19, the row of EnemyThuyen.
  const auto found = std::find_if(std::begin(kKinds), std::end(kKinds),
                                  [wanted](const EnemyKind& kind) { return kind.type == wanted; });
  // Check for -1 before using this as an index: EnemyManager reads EnemyKinds() and enemies_ with
  // it.
  return found == std::end(kKinds) ? -1 : static_cast<int>(found - kKinds);
}

}  // namespace game
