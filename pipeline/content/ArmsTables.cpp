// Guns, grenades, melee weapons and soldiers.
#include "core/data/CharacterData.h"
#include "core/data/DataArray.h"
#include "core/data/EyeBotDataLoader.h"
#include "core/data/GameConfig.h"
#include "core/data/GrenadeDataLoader.h"
#include "core/data/KnifeDataLoader.h"
#include "core/data/KorrinDataLoader.h"
#include "core/data/WeaponDataLoader.h"
#include "pipeline/content/Balance.h"
#include "pipeline/content/TableFiles.h"

namespace game {
namespace {

using namespace balance;

// Works out the tables of all arms and soldiers from the few starting values that each has in the
// balance. Most rows hold a value for each upgrade level, made by ByLevel from a function of the
// level, where level 0 is the thing as it is first owned. AddAll goes through a list and lets the
// kind of its elements choose the TableOf that fills the table. The skills are not derived from
// such a list but written out in AddSkills, which also fills the drone's own table.
constexpr int kLevels = GameConfig::WEAPON_LEVEL_MAX;
const std::vector<int> kFragmentsOfRanks{20, 60};

// An entry for each upgrade level.
template <class Value>
auto ByLevel(const Value& value) {
  // The element type is whatever the function returns, so a function for a row of whole numbers
  // must return int, and one for a row of fractions float.
  std::vector<decltype(value(0))> row;
  for (int level = 0; level < kLevels; ++level) row.push_back(value(level));
  return row;
}

// Three digits are as many as anyone can tell apart.
float Rounded(double value) {
  // Zero has no logarithm. Negative values have none either and must not come here.
  if (value == 0) return 0;
  // The scale moves the third digit to just before the point. For 0.4567 the logarithm rounds down
  // to -1, the scale is 1000 and the result 0.457; for 1234 the scale is 0.1 and the result 1230.
  const double scale = std::pow(10, 2 - std::floor(std::log10(value)));
  return static_cast<float>(std::round(value * scale) / scale);
}

std::vector<float> Rising(float start, const Growth& growth) {
  return ByLevel([&](int level) { return Rounded(start * growth.At(level)); });
}

std::string Price(Item item, int amount) { return Text(static_cast<int>(item), ",", amount); }

// The first entry is the price of the weapon itself, each further one that of the level.
template <class Gold>
std::vector<std::string> UpgradePrices(const std::string& unlock, const Gold& goldOf) {
  // Level 0 never reaches goldOf, which therefore needs no answer for it.
  return ByLevel([&](int level) { return level == 0 ? unlock : Price(Item::Gold, goldOf(level)); });
}

Item FragmentOf(Item item) {
  const std::string name = std::string(NameOf(item)) + "_Fragment";
  // The place in the list becomes the item, so the names must stand in the order of the Item
  // values. Each item passed to this function needs a name with this ending in the list.
  return static_cast<Item>(std::ranges::find(kItemNames, name) - std::begin(kItemNames));
}

Growth DamageGrowthOf(const Gun& gun) {
  // TableOf makes the same distinction for the gold, so that damage and price follow the same kind
  // of curve.
  if (!gun.IsKept()) return kSideArmDamage;
  Growth growth = kDamage;
  // The first rank is used as an index, so each rank that a kept gun can start with needs an entry
  // in kMasterDamage.
  growth.perMasterLevel = kMasterDamage[gun.firstRank];
  return growth;
}

WeaponDataLoader TableOf(const Gun& gun) {
  const Item fragment = FragmentOf(gun.item);
  // FIRE_RATE holds the speed of the bullets and, like CAPACITY, is the same on every level. How
  // fast the gun fires is in TIME_RELOAD, as seconds for a shot.
  return {
      .Name = std::string(NameOf(gun.item)),
      .IdName = gun.name,
      .DAMAGED = Rising(gun.damage, DamageGrowthOf(gun)),
      .FIRE_RATE = ByLevel([&](int) { return gun.bulletSpeed; }),
      .CAPACITY = ByLevel([&](int) { return gun.ammunition; }),
      .TIME_RELOAD = Rising(gun.secondsPerShot, kSecondsPerShot),
      .CRITICAL = ByLevel([&](int level) {
        // Critical rises by the same amount with each level and not by a growth curve.
        return Rounded(gun.critical + kCriticalPerLevel * static_cast<float>(level));
      }),
      .CoinUpgrade = UpgradePrices(Price(fragment, kFragmentsToUnlock),
                                   [&](int level) {
                                     return gun.IsKept() ? GunGold(level, gun.firstRank)
                                                         : SideArmGold(level);
                                   }),
      .CampaignUpgrade = ByLevel([](int level) { return 2 * level; }),
      .PassiveDesc = {TextOf(Localization0::Passive_Rank_1), TextOf(Localization0::Passive_Rank_2)},
      .MSPrice = gun.gems,
      .Vip = gun.isVip,
      .RankBase = gun.firstRank,
      .CostRankUp = kFragmentsOfRanks,
      .CurrencyRankUp = fragment,
      .CurrencyUnlock = fragment,
  };
}

GrenadeDataLoader TableOf(const Grenade& grenade) {
  constexpr Growth kRadius{1.01f, 1.05f};
  constexpr Growth kSeconds{1.01f, 1.05f};
  // The gold price stands both in Price and as the first entry of CoinUpgrade. Both come from one
  // field, so they cannot differ.
  return {
      .Name = std::string(NameOf(grenade.item)),
      .IdName = grenade.name,
      .Damage = Rising(grenade.damage, kSideArmDamage),
      .Damage_Range = Rising(grenade.radius, kRadius),
      .Effect_Time = grenade.item == Item::Ice_Grenades  // frost never lasts longer
                         ? std::vector<float>(kLevels, grenade.seconds)
                         : Rising(grenade.seconds, kSeconds),
      .CoinUpgrade = UpgradePrices(Price(Item::Gold, grenade.gold),
                                   [](int level) { return SideArmGold(level, kGrenadePercent); }),
      .RankBase = grenade.firstRank,
      .Price = grenade.gold,
      .Vip = grenade.isVip,
  };
}

KnifeDataLoader TableOf(const Melee& melee) {
  // The weapon itself costs gems and its levels gold, which works because each price names its own
  // item.
  return {
      .Name = std::string(NameOf(melee.item)),
      .IdName = melee.name,
      .RankBase = melee.firstRank,
      .DAMAGED = Rising(melee.damage, kSideArmDamage),
      .CoinUpgrade =
          UpgradePrices(Price(Item::Gem, melee.gems), [](int level) { return SideArmGold(level); }),
  };
}

KorrinDataLoader TableOf(const Soldier& soldier) {
  const Item fragment = FragmentOf(soldier.item);
  const auto agile = [](float start) {
    return ByLevel([start](int level) {
      // Divided by one less than the number of levels, so that the first level has exactly the
      // starting value and the last the full gain.
      return std::round(start * std::lerp(1.0f, kAgilityAtTheTop, level / (kLevels - 1.0f)));
    });
  };
  // A soldier's first price is that of his first step, and none is left for the last level.
  std::vector<std::string> prices =
      UpgradePrices("", [&](int level) { return SoldierGold(level, soldier.firstRank); });
  // With four levels, an empty price and then a, b, c become a, b, c and the empty one. The next
  // line overwrites that with c, so the row keeps its length and has no empty price.
  std::ranges::rotate(prices, prices.begin() + 1);
  prices.back() = prices[prices.size() - 2];
  // CoinUnlock is an amount of the fragments that CurrencyUnlock names, not of coins. Gems and
  // stars have prices of their own beside it.
  return {
      .Name = std::string(NameOf(soldier.item)),
      .IdName = soldier.name,
      .HpLevel = ByLevel([&](int level) { return std::round(soldier.health * kHealth.At(level)); }),
      .SpeedLevel = agile(soldier.speed),
      .JumpLevel = agile(soldier.jump),
      .CoinUpgrade = prices,
      .RankBase = soldier.firstRank,
      .CostRankUp = kFragmentsOfRanks,
      .CoinUnlock = kFragmentsToUnlock,
      .MsUnlock = soldier.gems,
      .StarUnlock = soldier.stars,
      .CurrencyUnlock = fragment,
      .CurrencyRankUp = fragment,
  };
}

// A drone, a while of invisibility and a rain of bombs: each soldier's own skill, and two that he
// has from his ranks.
void AddSkills(TableFiles& files) {
  const auto cooldown = [](float start) {
    // Each level takes off 0.3, so the drone's 30 are 27 at level 10. The start must be large
    // enough to stay above zero at the last level, as Rounded takes nothing negative.
    return ByLevel([start](int level) { return Rounded(start - 0.3f * level); });
  };
  const Skill drone{
      .idName = Localization0::Eye_Bot,
      .isActive = true,
      .idDesc = Localization0::Skill_Eye_Bot,
      .HP = std::vector<int>(kLevels, 100),
      .ShellPerShot = std::vector<int>(kLevels, 14),  // its bullets' speed
      .Damage = Rising(14, kDamage),
      .TimeReload = Rising(0.45f, kSecondsPerShot),
      .Cooldown = cooldown(30),
  };
  const Skill invisibility{
      .idName = Localization0::Invisibility,
      .isActive = true,
      .idDesc = Localization0::Skill_Invisibility,
      .ActiveDuration = ByLevel([](int level) { return Rounded(6 + 0.1f * level); }),
      .Cooldown = cooldown(28),
  };
  const Skill bombRain{
      .idName = Localization0::Bomb_Rain,
      .isActive = true,
      .idDesc = Localization0::Skill_Bomb_Rain,
      .Damage = Rising(160, kDamage),
      .Cooldown = cooldown(32),
      .ShootingRound = ByLevel([](int level) { return 1 + level / 10; }),
  };
  const Skill firstRank{.idName = Localization0::Passive_Rank_1};
  const Skill secondRank{.idName = Localization0::Passive_Rank_2};
  // Nothing in an entry names its soldier, so its place in the list is what ties the skills to
  // him.
  std::vector<std::map<std::string, std::array<Skill, 3>>> soldiers;
  for (const Skill& own : {drone, invisibility, bombRain})
    soldiers.push_back({{"Skill", {own, firstRank, secondRank}}});
  files.Add(SPaths::PathGUIUpgradeCharacter, "", soldiers);
  // Damage and time between shots are taken from the skill above, so the two files agree. The
  // bullets' speed of 14 and the health of 100 are written out in both, and a change to one must
  // be made to the other.
  files.Add(SPaths::PathSkillEYEBOT, "EyeBot",
            EyeBotDataLoader{.Time_Delays = drone.TimeReload,
                             .Damages = drone.Damage,
                             .Speed_Bullets = std::vector<float>(kLevels, 14),
                             .HPs = std::vector<float>(kLevels, 100),
                             .Max_Bullets = std::vector<int>(kLevels, 30)});
}

template <class Kind, size_t Count>
void AddAll(TableFiles& files, const TablePath& path, std::string_view baseName,
            const Kind (&kinds)[Count]) {
  // The place in the list becomes the number of the file, so a new kind put in the middle
  // renumbers those behind it.
  for (size_t i = 0; i < Count; ++i)
    files.Add(path, baseName, static_cast<int>(i), TableOf(kinds[i]));
}

}  // namespace

void AddArms(TableFiles& files) {
  // Both lists of guns use the same base name and count from 0, so only the path tells their files
  // apart.
  AddAll(files, SPaths::PathWeaponWeapon1, "Weapon", kMainGuns);
  AddAll(files, SPaths::PathWeaponWeapon2, "Weapon", kSpecialGuns);
  AddAll(files, SPaths::PathWeaponGrenade, "Grenade", kGrenades);
  AddAll(files, SPaths::PathWeaponKnife, "Knife", kMelees);
  AddAll(files, SPaths::PathKorrin, "Infor", kSoldiers);
  AddSkills(files);
}

}  // namespace game
