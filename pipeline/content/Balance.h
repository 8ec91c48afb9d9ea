#pragma once

#include <algorithm>
#include <cmath>

#include "bosses/EBoss.h"
#include "core/data/GameConfig.h"
#include "progression/rewards/Item.h"
#include "rtl_text/Localization0.h"

// How strong everything is, what it costs and what the game pays. All tables follow from these
// numbers: change some, run `build/release/pipeline/content_tables write assets`, and look at the
// table of campaign levels that it prints.
namespace game::balance {

constexpr int kLastLevel = GameConfig::WEAPON_LEVEL_MAX_2;
constexpr int kLevelsOfRank = GameConfig::WEAPON_LEVEL_RANKUP;
// The normal campaign is won with the first two ranks, and grows so little that whoever spends his
// gold otherwise has a harder fight there, and no wall. The third rank is for the other two
// difficulties, whose enemies are up to 16 times as strong, and so its levels gain much more.
constexpr int kLastPlainLevel = 19;

// A curve over levels that are counted from 0.
struct Growth {
  float perLevel;            // factor
  float perRank;             // factor on top, at the first of each further rank
  float perMasterLevel = 1;  // and at each above the last plain one
  float At(int level) const {
    const auto times = [](float factor, int steps) {
      return std::pow(factor, static_cast<float>(std::max(steps, 0)));
    };
    return times(perLevel, level) * times(perRank, level / kLevelsOfRank) *
           times(perMasterLevel, level - kLastPlainLevel);
  }
};

// --- The player's side: 30 upgrade levels, in three ranks ---

constexpr Growth kDamage{1.055f, 1.05f, 1.22f};
// Main guns that start stronger gain less in the third rank, or super would be theirs alone.
constexpr float kMasterDamage[] = {kDamage.perMasterLevel, 1.195f, 1.17f};  // by first rank
constexpr Growth kSecondsPerShot{1, 0.9f};
// Of special guns, blades and grenades: they start stronger than the first main gun.
constexpr Growth kSideArmDamage{1.034f, 1.04f, 1.14f};
constexpr float kCriticalPerLevel = 0.005f;  // chance

// A first rank is the one that a thing starts with.
struct Gun {
  Item item;
  Localization0 name;
  int firstRank;
  float damage;
  float secondsPerShot;  // a soldier on the ground never fires faster than his clip plays
  float bulletSpeed;
  float ammunition;  // 9999: endless
  float critical;    // chance
  int gems;          // to have it at once: more than a rank-up, whose red mark then comes first
  bool isVip;
  bool IsKept() const { return ammunition == 9999; }
};
constexpr Gun kMainGuns[] = {
    {Item::M4A1, Localization0::M4A1, 0, 20, 0.18f, 17, 9999, 0.05f, 0, false},
    {Item::Machine_Gun, Localization0::Machine_Gun, 1, 31, 0.2f, 17, 9999, 0.05f, 400, false},
    {Item::Ice_Gun, Localization0::Ice_Gun, 1, 40, 0.22f, 15, 9999, 0.08f, 500, false},
    {Item::Spread_Gun, Localization0::Spread_Gun, 2, 105, 0.4f, 15, 9999, 0.08f, 900, false},
    {Item::MGL_140, Localization0::MGL_140, 2, 112, 0.38f, 12, 9999, 0.1f, 1000, true},
    {Item::Ct9_Gun, Localization0::CT_9, 2, 110, 0.34f, 14, 9999, 0.12f, 1200, true},
};
// Found in a fight. What lies in a level was never upgraded, so they start above the first main
// gun: the table in `assets/scenes/LEVELS.md` tells by how much, and where each may lie.
constexpr Gun kSpecialGuns[] = {
    {Item::Flame_Gun, Localization0::Flame_Gun, 0, 20, 0.1f, 1, 80, 0.05f, 300, false},
    {Item::Sniper, Localization0::Sniper, 1, 175, 0.5f, 32, 25, 0.25f, 400, false},
    {Item::Laser_Gun, Localization0::Laser_Gun, 1, 5, 0.05f, 1, 160, 0, 600,
     false},  // hurts each frame
    {Item::Fc10_Gun, Localization0::FC_10, 1, 135, 0.38f, 13, 30, 0.1f, 600, true},
    {Item::Rocket, Localization0::Rocket, 2, 95, 0.55f, 9, 15, 0.1f, 900, true},  // three a shot
    {Item::Thunder_Shot, Localization0::Thunder_Shot, 2, 45, 0.12f, 1, 70, 0.1f, 1000, false},
};

struct Grenade {
  Item item;
  Localization0 name;
  int firstRank;
  float damage;
  float radius;
  float seconds;  // of its effect
  int gold;       // for one
  bool isVip;
};
constexpr Grenade kGrenades[] = {
    {Item::M61_Grenades, Localization0::M61_Grenade, 0, 100, 1.5f, 0, 120, false},
    {Item::Ice_Grenades, Localization0::Ice_Grenade, 1, 130, 1.5f, 2, 240, false},
    {Item::Molotov, Localization0::Molotov, 1, 160, 1.6f, 3.5f, 320, false},
    {Item::Chemical, Localization0::Chemical_Grenade, 2, 190, 1.7f, 3.5f, 440, false},
};

struct Melee {
  Item item;
  Localization0 name;
  int firstRank;
  float damage;
  int gems;
};
constexpr Melee kMelees[] = {
    {Item::Hammer, Localization0::Hammer, 0, 140, 0},
    {Item::Silver_Axe, Localization0::Silver_Axe, 1, 170, 250},
    {Item::Sword, Localization0::Sword, 2, 1200, 350},  // three cuts a swing, a tenth each
};

struct Soldier {
  Item item;
  Localization0 name;
  int firstRank;
  float health;
  float speed;  // 100 is a unit a second
  float jump;   // 192 is a unit high
  int gems;     // to have him at once
  int stars;    // to have him for fragments
};
constexpr Soldier kSoldiers[] = {
    {Item::John_D, Localization0::John_D, 0, 1000, 460, 500, 0, 0},
    {Item::Yoo_na, Localization0::Yoo_na, 1, 900, 500, 540, 500, 30},
    {Item::Dvornikov, Localization0::Dvornikov, 2, 1600, 430, 480, 1000, 90},
};
constexpr Growth kHealth{1.07f, 1, 1.21f};
constexpr float kAgilityAtTheTop = 1.1f;  // factor: levels must stay as they were built

// --- Prices ---

constexpr int kFragmentsToUnlock = 80;  // fixed: the weapon form says so
// Gold for the step to a level: the first step of each stretch, and what each further one adds.
struct Stretch {
  int from;  // level
  int first;
  int more;
  int At(int level) const { return first + more * (level - from); }
};
// A red mark waits until he can pay the step after the next one: the first of the third rank must
// be within reach, or who follows the marks never gets there. The last ones are dear: who had them
// early would sleep through hard.
constexpr Stretch kUpgradeGold[] = {
    {1, 150, 75}, {10, 1400, 350}, {20, 6000, 5000}, {24, 32000, 10000}, {26, 50000, 22000}};
inline int UpgradeGold(int level) {
  const Stretch* stretch = std::end(kUpgradeGold) - 1;
  while (stretch->from > level) --stretch;
  return stretch->At(level);
}
// Whoever gets a main gun or a soldier of a higher first rank has climbed the ranks below with his
// old one. As many levels cost him little, so that he soon holds it and does not stand still while
// he saves for it.
constexpr int kCheapPercent = 15;
inline int GunGold(int level, int firstRank) {
  return UpgradeGold(level) * (level < firstRank * kLevelsOfRank ? kCheapPercent : 100) / 100;
}
// A soldier's red mark looks further ahead than a gun's, so his third rank costs less.
constexpr int kThirdRankOfSoldierPercent = 80;
inline int SoldierGold(int level, int firstRank) {
  return GunGold(level, firstRank) * (level > kLastPlainLevel ? kThirdRankOfSoldierPercent : 100) /
         100;
}
// Two ranks of blades, grenades and special guns are cheap as well: whoever improves everything
// must not fall far behind with the gun that he lives on. The third is dear: marks show what he can
// pay, and on hard they must lead him to his soldier and that gun.
constexpr Stretch kThirdRankOfSideArm{kLastPlainLevel + 1, 150000, 10000};
// Grenades count towards his power also when he never throws them: it must not be cheaper there.
constexpr int kGrenadePercent = 30;
inline int SideArmGold(int level, int percent = kCheapPercent) {
  return level > kLastPlainLevel ? kThirdRankOfSideArm.At(level)
                                 : UpgradeGold(level) * percent / 100;
}

// --- The other side: 15 enemy levels, about one for every four campaign levels ---

constexpr int kEnemyLevels = 15;
// Of the first level's. By the last map players have outgrown all before, so that those who are
// made for it hit harder still.
constexpr int kFirstOfLastMap = 12;
constexpr float EnemyHealthAt(int level) { return 1 + 0.3f * static_cast<float>(level); }
constexpr float EnemyDamageAt(int level) {
  return 1 + 0.385f * static_cast<float>(level) +
         static_cast<float>(std::max(level - kFirstOfLastMap + 1, 0));
}

// Bullets fly at several times the speed, and a hit costs the soldier its damage twice over.
struct Enemy {
  const char* kind;
  float health;
  float damage;
  float speed;
  float secondsPerAttack;
  float vision;
};
constexpr Enemy kEnemies[] = {
    {"EnemyAkm", 75, 17, 1.3f, 2, 9},
    {"EnemyPistol", 50, 18, 1.2f, 1.6f, 8},
    {"EnemySniper", 55, 51, 1.6f, 3.5f, 9},
    {"EnemyGrenade", 65, 42, 1.2f, 3, 7},
    {"EnemyFire", 115, 60, 1.2f, 2.5f, 3},  // a second in the flame
    {"EnemyRocket", 95, 51, 1.2f, 3.5f, 8},
    {"EnemyMiniGun", 155, 14, 1.1f, 3, 8},
    {"EnemyMiniGun2", 195, 27, 1, 3, 8},
    {"EnemyKnife", 65, 33, 1.8f, 1, 3},
    {"EnemyRiu", 125, 45, 1.5f, 1.4f, 3},
    {"EnemySungCoi", 95, 48, 1, 3.5f, 8},
    {"EnemyDrone", 85, 30, 1.2f, 5, 8},
    {"Enemy_FlyMan", 85, 28, 1.4f, 2.5f, 7},
    {"Enemy33", 70, 24, 1.2f, 2.2f, 7},
    {"Enemy35", 95, 42, 1, 1, 8},
    {"ZombieKnife", 95, 24, 1.5f, 1.2f, 3},
    {"ZombieRobot", 230, 21, 0.9f, 1.8f, 3},
    {"BeSung", 600, 51, 1.1f, 3, 6},
    {"BeSung2", 720, 44, 1.1f, 3, 6},
    {"Phao", 400, 32, 1.4f, 3, 9},
    {"SungTreoTuong", 125, 24, 5, 2, 8},
    {"Bee3", 45, 24, 2.2f, 2.5f, 8},
    {"UAV", 145, 24, 1.5f, 3, 8},
    {"SpaceShip", 800, 37, 2.2f, 2.5f, 8},
    {"MiniBoss5_2", 26, 2.2f, 2.6f, 2, 8},
    {"VeTinh", 180, 26, 1, 4, 8},  // a second in the beam
    {"EnemySau", 900, 60, 2, 3, 8},
    {"NhenNhay", 60, 30, 2, 1.5f, 6},
    {"BugBomb", 60, 60, 1.4f, 1, 6},
    {"ChuotRocket", 50, 70, 1.8f, 1, 6},
    {"ChoSoi", 2000, 28, 4.5f, 2, 7},
    {"TrapLaserNew", 1, 1.2f, 0, 3, 7},  // each frame in the beam
    // Percent: whatever stands in a scene and has no row here grows like this.
    {"Placed", 100, 100},
};
constexpr Enemy kTanks[] = {
    {"Tank_1", 900, 51, 1.2f, 3, 6.5f},
    {"Tank_2", 1100, 58, 1.2f, 3, 6.5f},
    {"Tank_3", 1350, 65, 1.2f, 3, 6},
};
// These have tables of more columns.
constexpr Enemy kBoat{"EnemyThuyen", 1300, 17, 2, 4, 8};
constexpr Enemy kSmallSpider{"NhenNho", 35, 15, 2.2f, 1, 8};
constexpr Enemy kHelicopter{"Helicopter", 950, 22, 2.5f, 3, 9};
constexpr Enemy kBomber{"Airplane", 600, 76, 6, 1, 9};
constexpr Enemy kTransport{"EnemyHelicopter", 2200, 22, 2, 3, 9};
constexpr Enemy kGunship{"SpaceShip", 800, 37, 2.2f, 2.5f, 8};

struct Boss {
  const char* kind;
  int campaignLevel;  // that it is made for
  float damage;
  float speed;
  float health = 1;  // less for one that is often out of reach, or whose minions draw the fire
};
constexpr Boss kBosses[] = {
    {"Boss1_3_New", 1, 23.1f, 2, 0.8f},
    {"Boss_HeroicMech", 3, 21.6f, 2},
    {"Boss1_6", 5, 35.5f, 2.2f, 0.85f},
    {"Boss_Spider", 7, 16, 2, 0.57f},
    {"BossMini", 8, 9.3f, 1.8f, 0.95f},
    {"Boss_WarBunker", 10, 26.5f, 2, 0.33f},
    {"Boss_SuperSpider", 11, 22.2f, 2.2f, 0.4f},
    {"Boss_Schneider_G25", 13, 26.7f, 2.2f, 0.95f},
    {"Boss14", 14, 14, 2.2f, 0.9f},
    {"Boss_Mechanical_Scorpion", 14, 13.5f, 2.4f, 1.08f},
    {"Boss_Ultron", 17, 13.1f, 2.4f, 0.77f},
    {"Boss13", 21, 13.8f, 1.5f, 0.62f},
    {"Boss_Sunray", 23, 12.5f, 3, 0.54f},
    {"Boss_MiniSunray", 23, 7.6f, 3, 0.9f},
    {"Boss5_1", 25, 10.6f, 2.4f, 0.85f},
    {"Boss5_2", 29, 10.6f, 2.5f, 0.51f},
    {"Boss_MaraDevil", 59, 4.6f, 3, 0.64f},
    {"Boss_Mini_MaraDevil", 59, 2.1f, 3, 0.95f},
};
// Two of the campaign share a table: the ship has its row 4, the sun row 5.
constexpr Boss kShipWithSwarm{"", 19, 21.8f, 3, 0.77f};
constexpr Boss kSun{"", 23, 8.7f, 3, 0.9f};
constexpr int kFirstSunRow = 5;
// Of fire that hits, with the gun that its level asks for.
constexpr float kSecondsToBeatABoss = 49;

// The campaign levels that end with a boss, who it is, and how strong he is there: these factors
// come on top of his row above, which holds wherever else he is fought.
struct BossLevel {
  int campaignLevel;
  EBoss boss;
  float health;
  float damage;
  float healthOnNormal = 1;  // besides, on that difficulty alone
};
// Those who stand only in levels have the ids that boss mode does not use.
constexpr EBoss kMiniBoss = EBoss::Zandor_Base;
constexpr EBoss kShipSpawner = EBoss::Kilo_Submarine;
constexpr EBoss kSnowballBoss = EBoss::Big_Meat;
constexpr BossLevel kBossLevels[] = {
    {1, EBoss::T_REX, 1, 4.33f},
    {3, EBoss::Heroic_Mech, 1.09f, 2.08f},
    {5, EBoss::Iron_Mech, 0.87f, 3.65f},
    {7, EBoss::Spider_Toxic, 1.15f, 4.3f},
    {8, kMiniBoss, 1, 0.19f},
    {10, EBoss::War_Bunker, 0.95f, 3.8f, 1.9f},
    {11, EBoss::Super_Spider, 1.45f, 4.08f},

    {13, EBoss::Schneider_G25, 1.32f, 3.48f},
    {14, EBoss::Mechanical_Scorpion, 1.35f, 3.09f},
    {16, EBoss::War_Bunker, 1.1f, 2.5f, 2.4f},
    {17, EBoss::Ultron, 1, 3.6f},
    {19, kShipSpawner, 1.1f, 0.9f},
    {21, EBoss::Tenguka, 1.3f, 5.2f},
    {23, EBoss::Sun_Ray, 0.7f, 4.4f},

    {25, EBoss::Heavy_Mech, 1.25f, 6.18f},
    {29, EBoss::U_F_O, 1.6f, 14.8f},
    {32, kMiniBoss, 1.7f, 0.55f},
    {35, kSnowballBoss, 1.62f, 6.84f},

    {38, EBoss::Heroic_Mech, 3, 4.56f},
    {41, EBoss::Iron_Mech, 2.6f, 8.2f},
    {44, kShipSpawner, 1.35f, 1},
    {46, EBoss::U_F_O, 1.6f, 11},
    {47, EBoss::Heavy_Mech, 1.76f, 6.56f},

    {50, EBoss::T_REX, 3.1f, 8.73f},
    {53, EBoss::Sun_Ray, 2.2f, 7.4f},
    {56, EBoss::Ultron, 3.2f, 2.9f},
    {59, EBoss::Mara_Devil, 1.7f, 7.47f},
};

// --- What a level asks for and pays ---

// The level of the first gun that makes up the power a campaign level asks for. Who has less is
// hurt more and hurts less.
constexpr struct {
  int campaignLevel;
  float gunLevel;
} kAskedGunLevel[] = {{0, 0}, {2, 1}, {7, 5}, {15, 10}, {29, 15}, {42, 18}, {59, 19}};
inline int AskedGunLevel(int campaignLevel) {
  const auto* next = std::begin(kAskedGunLevel) + 1;
  while (next->campaignLevel < campaignLevel) ++next;
  const auto& before = next[-1];
  const float way = static_cast<float>(campaignLevel - before.campaignLevel) /
                    static_cast<float>(next->campaignLevel - before.campaignLevel);
  return static_cast<int>(std::lerp(before.gunLevel, next->gunLevel, way));
}
// What any gun of that level does in a second, as a factor on its first level.
inline float FireAt(int gunLevel) { return kDamage.At(gunLevel) / kSecondsPerShot.At(gunLevel); }
// A difficulty asks for the gun that makes up for the factor on its enemies' health.
inline int AskedGunLevel(int campaignLevel, float factor) {
  int level = AskedGunLevel(campaignLevel);
  const float wanted = FireAt(level) * factor;
  while (level < kLastLevel && FireAt(level) < wanted) ++level;
  return level;
}

constexpr float kMissionGold[] = {1030, 430, 430};  // for the first level's three stars
// Of the first level's. The harder campaigns pay well from the start, and then no more: who has
// come far there soon owns all that gold can buy.
constexpr float kMissionGoldPerLevel[] = {0.04f, 0, 0};
constexpr float kMissionExp[] = {20, 15, 15};
constexpr float kMissionExpPerLevel = 0.05f;
constexpr float kPayOfDifficulty[] = {1, 3.5f, 12};  // factor
constexpr int kCoinGold = 100;                       // dropped in the first level
constexpr int kCoinGoldPerLevel = 8;

}  // namespace game::balance
