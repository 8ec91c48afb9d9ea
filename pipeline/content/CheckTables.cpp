/*
 * Reads the game's tables from a FileStore and collects every mistake it finds as a line of text,
 * instead of stopping at the first. CheckTables runs one check function after another on a shared
 * Checker, which reads a table into the game's own data type, remembers its name and puts that
 * name before each note. Reading finds wrong fields, and the check functions then compare sizes,
 * orders and ranges with what Balance.h and the enums say. Some of them also gather which items
 * each source holds, and CheckSources compares this with what players are told, so it has to run
 * after those.
 */
#include "pipeline/content/CheckTables.h"

#include <boost/describe/enum_to_string.hpp>
#include <cmath>
#include <sstream>

#include "bosses/BossInLevel.h"
#include "core/ParseText.h"
#include "core/data/CharacterData.h"
#include "core/data/DataArray.h"
#include "core/data/DataEVL.h"
#include "core/data/DataLoader.h"
#include "core/data/EnemyCharactor.h"
#include "core/data/EyeBotDataLoader.h"
#include "core/data/GiftArray.h"
#include "core/data/GrenadeDataLoader.h"
#include "core/data/KnifeDataLoader.h"
#include "core/data/KorrinDataLoader.h"
#include "core/data/LevelData.h"
#include "core/data/LevelZone.h"
#include "core/data/SPaths.h"
#include "core/data/SpinData.h"
#include "core/data/WeaponDataLoader.h"
#include "engine/FileStore.h"
#include "engine/LogCapture.h"
#include "engine/data/Fields.h"
#include "level/boss_mode/BossModeData.h"
#include "menus/campaign/StarGift.h"
#include "pipeline/content/Balance.h"
#include "player/EBooster.h"
#include "progression/daily/GachaData.h"
#include "progression/daily/SpinProfile.h"
#include "progression/popups/PopupInformation.h"
#include "progression/quests/AchievementData.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/quests/DailyQuestType1.h"
#include "progression/quests/StarMission.h"
#include "progression/rewards/RankInfor.h"
#include "progression/rewards/VipData.h"
#include "progression/shop/DataShopItem.h"
#include "progression/shop/PackInforData.h"
#include "progression/shop/PackReward.h"
#include "progression/shop/SKU.h"
#include "rtl_text/Localization0.h"

namespace game {
namespace {

using namespace std::literals;

// The number of entries that a row needs when it has one for each upgrade level. Balance.h speaks
// of the same 30 levels in three ranks, so a change there must be followed here.
constexpr int kUpgradeLevels = 30;
// Three ranks have two steps between them, and CostRankUp has one entry for each step.
constexpr int kRankUps = 2;

// Keys that designers and their tools write, and the game does not read.
template <class Row>
constexpr std::array<std::string_view, 0> kNotes;
template <>
constexpr std::array kNotes<MissionDataRoot>{"Level"sv, "Name_Boss"sv, "desc"sv};
template <>
constexpr std::array kNotes<RankInfor>{"Name"sv,    "Level"sv,   "Gacha_A"sv,
                                       "Lucky_C"sv, "Lucky_B"sv, "Lucky_A"sv};
template <>
constexpr std::array kNotes<AchievementData>{"Name"sv, "Desc"sv};
template <>
constexpr std::array kNotes<DailyQuestType1>{"Desc"sv};
template <>
constexpr std::array kNotes<VipData>{"name"sv, "des"sv};

// Holds what the checks share: the store, the notes so far, the items found and the name of the
// table read last. Expect and its relatives never throw for a wrong table, they only add a note,
// so a check goes on after a mistake and must itself stay within the bounds of rows that turned
// out too short.
class Checker {
 public:
  // Only a reference is kept, so the store must live as long as the checker.
  explicit Checker(const FileStore& assets) : assets(assets) {}

  std::string ReadText(const std::string& table);
  // The table's own mistakes are noted: wrong types, unknown fields, items, texts and names.
  template <class Row>
  Row Read(const std::string& name);
  // Joins the parts into one name: base name "Weapon" and index 3 give the path followed by
  // "Weapon3", to which Read adds ".json".
  template <class Row>
  Row Read(const TablePath& path, std::string_view baseName, int index) {
    return Read<Row>(Text(path.Decrypt, baseName, index));
  }
  template <class Row>
  Row Read(const TablePath& path, std::string_view baseName = "") {
    return Read<Row>(Text(path.Decrypt, baseName));
  }

  // Notes a mistake in the table that was read last.
  template <class... Parts>
  void Expect(bool isRight, const Parts&... otherwise) {
    // The parts of the message are evaluated by the caller even when all is right, so they must be
    // valid then too. Only joining them waits for a mistake.
    if (!isRight) mistakes.push_back(Text(table_, ": ", otherwise...));
  }
  template <class Entry>
  void ExpectSize(const std::vector<Entry>& row, std::string_view name, size_t size) {
    // A row of 29 where 30 are due gives "DAMAGED has 29 entries, not 30" after the table's name.
    Expect(row.size() == size, name, " has ", row.size(), " entries, not ", size);
  }
  template <class Entry>
  void ExpectByLevel(const std::vector<Entry>& row, std::string_view name) {
    ExpectSize(row, name, kUpgradeLevels);
  }
  // For values that not every skill has: an empty row passes, but one that has entries needs all
  // 30.
  template <class Entry>
  void ExpectByLevelIfAny(const std::vector<Entry>& row, std::string_view name) {
    if (!row.empty()) ExpectByLevel(row, name);
  }
  void ExpectTexts(std::string_view table);
  void ExpectPrices(const std::vector<std::string>& prices);
  void ExpectRewards(const std::vector<Item>& items, const std::vector<std::int32_t>& amounts,
                     std::string_view place);

  const FileStore& assets;
  // In the order of the checks. CheckTables moves this list out as its result, so an empty one
  // means that nothing was noted.
  std::vector<std::string> mistakes;
  // A multimap, as a source holds many items, and the same item may be entered more than once. It
  // does no harm, since CheckSources only asks whether an item is there.
  std::multimap<PopupInformation::Source, Item> held;  // what a player can get there

 private:
  // Set by ReadText alone. Whoever reads a second table before he is done with the first gets the
  // notes on the first under the wrong name.
  std::string table_;
};

std::string Checker::ReadText(const std::string& table) {
  // The name has to change before the first Expect, or a missing table would be reported under the
  // name of the one before it.
  table_ = table;
  const auto text = assets.Read("tables/" + table);
  Expect(text.has_value(),
         "there is no such table; \"build/release/pipeline/content_tables write assets\" "
         "makes those that follow from pipeline/content/");
  return text.value_or("");
}

template <class Row>
Row Checker::Read(const std::string& name) {
  // Starts from a value-initialized row, which is also what callers get when the table is missing.
  // Their own checks still run on it, so one missing table can lead to several notes.
  Row row{};
  const std::string text = ReadText(name + ".json");
  if (text.empty()) return row;
  // Fields report what is wrong with them to the log.
  const LogCapture capture(mistakes);
  // The strictness is what makes unknown fields count as mistakes, and so the keys in kNotes must
  // be taken out before the values are read.
  FieldContext context(table_, FieldContext::Strictness::Scene);
  try {
    // The parser asks this for each event, and a key that is refused is dropped together with its
    // value, at whatever depth it stands. The test for a key comes first because only then is the
    // parsed value surely a string. For a type without notes of its own the list is empty, find
    // returns its end, and all keys stay.
    const auto isForGame = [](int, Json::parse_event_t event, const Json& parsed) {
      return event != Json::parse_event_t::key ||
             std::ranges::find(kNotes<Row>, parsed.get<std::string>()) == kNotes<Row>.end();
    };
    ReadValue(Json::parse(text, isForGame), row, context);
  } catch (const std::exception& failure) {
    // Broken JSON ends up here as well. The row keeps what was read until then, and the remaining
    // checks go on with it.
    Expect(false, failure.what());
  }
  // Searches the raw text and not the row, so that references are found in whatever field they
  // stand, also when reading the fields failed.
  ExpectTexts(text);
  return row;
}

// Texts that fill the gaps of others: "id:12".
void Checker::ExpectTexts(std::string_view table) {
  constexpr std::string_view kStart = "\"id:";
  for (size_t at = 0; (at = table.find(kStart, at)) != table.npos;) {
    at += kStart.size();
    // From "id:12" this takes 12, up to the closing quote. Without a closing quote the count is
    // huge, and substr cuts it at the end of the text.
    const std::string_view number = table.substr(at, table.find('"', at) - at);
    const auto id = ParseNumber<std::int32_t>(number);
    Expect(id && !NameOf(Localization0{*id}).empty(), "there is no text ", number);
  }
}

// "item id,amount"
void Checker::ExpectPrices(const std::vector<std::string>& prices) {
  ExpectByLevel(prices, "CoinUpgrade");
  for (size_t level = 0; level < prices.size(); ++level) {
    const std::string& price = prices[level];
    // Without a comma this is the length of the text: the item is then the whole of it and the
    // amount is read from an empty rest. The same limit on comma + 1 below keeps substr from
    // throwing. "1,150" gives item 1 and amount 150.
    const size_t comma = std::min(price.find(','), price.size());
    const auto item = ParseNumber<std::int32_t>(price.substr(0, comma));
    const auto amount = ParseNumber<std::int32_t>(price.substr(std::min(comma + 1, price.size())));
    Expect(item && amount && *amount >= 0, "CoinUpgrade ", level, " is \"", price,
           "\", not an item, a comma and an amount");
    // An item that is no number was noted just above, so it passes here and is not reported twice.
    Expect(!item || !NameOf(Item{*item}).empty(), "CoinUpgrade ", level, ": there is no item ",
           price.substr(0, comma));
  }
}

void Checker::ExpectRewards(const std::vector<Item>& items,
                            const std::vector<std::int32_t>& amounts, std::string_view place) {
  Expect(items.size() == amounts.size(), place, " has ", items.size(), " items and ",
         amounts.size(), " amounts");
}

// Called once for the main guns and once for the special ones, each six tables that are numbered
// from 0.
void CheckGuns(Checker& check, const TablePath& path) {
  for (int i = 0; i < 6; ++i) {
    const auto gun = check.Read<WeaponDataLoader>(path, "Weapon", i);
    check.ExpectByLevel(gun.DAMAGED, "DAMAGED");
    check.ExpectByLevel(gun.FIRE_RATE, "FIRE_RATE");
    check.ExpectByLevel(gun.CAPACITY, "CAPACITY");
    check.ExpectByLevel(gun.TIME_RELOAD, "TIME_RELOAD");
    check.ExpectByLevel(gun.CRITICAL, "CRITICAL");
    check.ExpectByLevel(gun.CampaignUpgrade, "CampaignUpgrade");
    for (size_t level = 0; level < gun.TIME_RELOAD.size(); ++level)
      check.Expect(gun.TIME_RELOAD[level] > 0, "TIME_RELOAD ", level, " must be above 0");
    check.ExpectPrices(gun.CoinUpgrade);
    check.ExpectSize(gun.CostRankUp, "CostRankUp", kRankUps);
    // The button that unlocks a gun always shows the number of fragments.
    const auto unlock = gun.CoinUpgrade.empty() ? "" : gun.CoinUpgrade[0];
    // Holds only for guns that are unlocked for gold; with another currency the first price is
    // free to differ. The whole text is compared, so even a space after the comma is a mistake.
    check.Expect(gun.CurrencyUnlock != Item::Gold ||
                     unlock == Text(static_cast<int>(Item::Gold), ",", balance::kFragmentsToUnlock),
                 "CoinUpgrade 0: a gun that is unlocked for gold costs ",
                 balance::kFragmentsToUnlock);
  }
}

void CheckGrenades(Checker& check) {
  for (int i = 0; i < 4; ++i) {
    const auto grenade = check.Read<GrenadeDataLoader>(SPaths::PathWeaponGrenade, "Grenade", i);
    check.ExpectByLevel(grenade.Damage, "Damage");
    check.ExpectByLevel(grenade.Damage_Range, "Damage_Range");
    check.ExpectByLevel(grenade.Effect_Time, "Effect_Time");
    check.ExpectPrices(grenade.CoinUpgrade);
  }
}

void CheckMelees(Checker& check) {
  for (int i = 0; i < 3; ++i) {
    const auto melee = check.Read<KnifeDataLoader>(SPaths::PathWeaponKnife, "Knife", i);
    check.ExpectByLevel(melee.DAMAGED, "DAMAGED");
    check.ExpectPrices(melee.CoinUpgrade);
  }
}

void CheckSoldiers(Checker& check) {
  for (int i = 0; i < 3; ++i) {
    const auto soldier = check.Read<KorrinDataLoader>(SPaths::PathKorrin, "Infor", i);
    check.ExpectByLevel(soldier.HpLevel, "HpLevel");
    check.ExpectByLevel(soldier.SpeedLevel, "SpeedLevel");
    check.ExpectByLevel(soldier.JumpLevel, "JumpLevel");
    check.ExpectPrices(soldier.CoinUpgrade);
    check.ExpectSize(soldier.CostRankUp, "CostRankUp", kRankUps);
  }
}

void CheckSkills(Checker& check) {
  using Skills = std::map<std::string, std::vector<Skill>>;
  auto soldiers = check.Read<std::vector<Skills>>(SPaths::PathGUIUpgradeCharacter);
  check.ExpectSize(soldiers, "the table", 3);
  for (Skills& soldier : soldiers) {
    // Operator [] adds an empty list when the key is missing, so that this notes 0 entries instead
    // of failing. It is also why the soldiers are not const.
    check.ExpectSize(soldier["Skill"], "Skill", 3);
    for (const Skill& skill : soldier["Skill"]) {
      check.ExpectByLevelIfAny(skill.HP, "HP");
      check.ExpectByLevelIfAny(skill.ShellPerShot, "ShellPerShot");
      check.ExpectByLevelIfAny(skill.Damage, "Damage");
      check.ExpectByLevelIfAny(skill.TimeReload, "TimeReload");
      check.ExpectByLevelIfAny(skill.ActiveDuration, "ActiveDuration");
      check.ExpectByLevelIfAny(skill.Cooldown, "Cooldown");
      check.ExpectByLevelIfAny(skill.ShootingRound, "ShootingRound");
    }
  }
  const auto drone = check.Read<EyeBotDataLoader>(SPaths::PathSkillEYEBOT, "EyeBot");
  check.ExpectByLevel(drone.Damages, "Damages");
}

void CheckEnemies(Checker& check) {
  // The kinds in Balance.h are file names here: a row added there needs a table with 15 entries,
  // one for each enemy level.
  const auto expectRows = [&check](const balance::Enemy& enemy) {
    const auto table = check.Read<DataEVL>(Text("Charactor/Enemies/", enemy.kind));
    check.ExpectSize(table.datas, "datas", balance::kEnemyLevels);
  };
  std::ranges::for_each(balance::kEnemies, expectRows);
  std::ranges::for_each(balance::kTanks, expectRows);
  const auto expectLevels = [&check](const EnemyCharactor& table) {
    check.ExpectSize(table.enemy, "enemy", balance::kEnemyLevels);
  };
  for (const balance::Enemy& enemy : {balance::kBoat, balance::kSmallSpider})
    expectLevels(check.Read<EnemyCharactor>(SPaths::PathEnemyDefault, enemy.kind));
  for (int i = 0; i < 3; ++i)
    expectLevels(check.Read<EnemyCharactor>(SPaths::PathEnemyTank, "Tank", i));
  for (int i = 0; i < 4; ++i)
    expectLevels(check.Read<EnemyCharactor>(SPaths::PathMaybay, "Maybay", i));
  expectLevels(check.Read<EnemyCharactor>(SPaths::PathBossDefault, "Boss"));
  // Read is an argument and so runs before ExpectSize notes anything: the note has the name of
  // this boss's table. These have a single row, unlike the common "Boss" table above, which has
  // one for each enemy level.
  for (const balance::Boss& boss : balance::kBosses)
    check.ExpectSize(check.Read<EnemyCharactor>(SPaths::PathBossDefault, boss.kind).enemy, "enemy",
                     1);
  for (const BossInLevel& row :
       check.Read<std::vector<BossInLevel>>(SPaths::PathBossDefault, "InLevels"))
    check.Expect(row.health > 0 && row.healthOnNormal > 0 && row.damage > 0, "the boss of level ",
                 row.level, " needs health and damage");
}

void CheckRanks(Checker& check) {
  // Below zero, so that the first rank may ask for 0. From then on each must ask for more than the
  // one before; equal is a mistake too.
  int last = -1;
  for (int i = 0; i < 19; ++i) {
    const auto rank = check.Read<RankInfor>(SPaths::PathRank, "Rank", i);
    check.Expect(rank.Exp > last, "Exp is ", rank.Exp, ", not more than the ", last,
                 " of the rank before");
    last = rank.Exp;
  }
}

void CheckVip(Checker& check) {
  const auto vip = check.Read<VipData>(SPaths::PathVip, "VipData");
  check.ExpectSize(vip.Levels, "Levels", 8);
  // Starts at 0 and not at -1 as with the ranks: already the first VIP level must ask for at least
  // one point.
  int last = 0;
  for (size_t i = 0; i < vip.Levels.size(); ++i) {
    const VipLevel& level = vip.Levels[i];
    const std::string row = Text("Levels ", i);
    check.Expect(level.point > last, row, ": point is ", level.point, ", not more than ", last);
    last = level.point;
    check.ExpectRewards(level.nowReward.items, level.nowReward.amounts, row + ": nowReward");
    check.ExpectRewards(level.dailyReward.items, level.dailyReward.amounts, row + ": dailyReward");
    check.Expect(level.idDes.size() == level.valueDes.size(), row,
                 ": idDes and valueDes differ in length");
  }
}

void CheckAchievements(Checker& check) {
  for (int i = 0; i < std::ssize(DataLoader::achievement); ++i) {
    const auto achievement = check.Read<AchievementData>(SPaths::PathAchievement, "Achievement", i);
    check.Expect(!achievement.Achievements.empty(), "there are no steps");
    // Begins anew for each achievement, as only the steps within one have to rise, the first of
    // them from above 0.
    int last = 0;
    for (size_t step = 0; step < achievement.Achievements.size(); ++step) {
      const int total = achievement.Achievements[step].TotalRequirement;
      check.Expect(total > last, "Achievements ", step, ": TotalRequirement is ", total,
                   ", not more than ", last);
      last = total;
    }
  }
}

void CheckDailyQuests(Checker& check) {
  for (int i = 0; i < DailyQuestManager::MAX; ++i) {
    const auto quest = check.Read<DailyQuestType1>(SPaths::PathDailyQuest, "Mission", i);
    check.Expect(quest.Gold > 0 || quest.Gem > 0, "it pays nothing");
  }
}

void CheckMissions(Checker& check, const TablePath& path) {
  for (int level = 0; level < 60; ++level) {
    const auto [idBoss, gold, missions] =
        check.Read<MissionDataRoot>(path, "Level", level).missionDataLevel;
    check.Expect(idBoss < kBossCount, "there is no boss ", idBoss);
    check.Expect(missions[0].type == EStarGame::CLEAR, "the first star must be for the win");
    for (size_t i = 0; i < missions.size(); ++i) {
      const bool isOfAGun = missions[i].type == EStarGame::KILL_ENEMY_WITH_GUN ||
                            missions[i].type == EStarGame::REACH_COMBO_WITH_GUN;
      std::istringstream parts(missions[i].require);
      int count = 0;
      // Splits at each bar. The count grows after the body, so it is 0 for the first part, which
      // may have a fraction, and the others must be whole numbers. A part that cannot be read
      // becomes NAN, and one test for a finite value covers both cases.
      for (std::string part; std::getline(parts, part, '|'); ++count)
        check.Expect(count == 0 ? std::isfinite(ParseNumber<float>(part).value_or(NAN))
                                : ParseNumber<std::int32_t>(part).has_value(),
                     "missionData ", i, ": require has \"", part, "\", not a number");
      // Missions for a certain gun need one part more: "5|20" has two and would do for the others,
      // while with a gun it takes three, as in "5|20|1".
      check.Expect(count == (isOfAGun ? 3 : 2), "missionData ", i, ": require has ", count,
                   " parts");
      check.Expect(missions[i].idDesc != Localization0::None, "missionData ", i, " has no text");
    }
  }
}

void CheckStarChests(Checker& check) {
  const auto table = check.Read<StarGift>(SPaths::PathGUIPackStarGift);
  check.ExpectSize(table.listMap, "listMap", 5);
  std::ptrdiff_t vipPoints = 0;
  for (size_t map = 0; map < table.listMap.size(); ++map) {
    const auto& difficulties = table.listMap[map].listRewardByDifficult;
    check.ExpectSize(difficulties, Text("listMap ", map), 3);
    for (const auto& difficulty : difficulties) {
      check.ExpectSize(difficulty.listRewardByAmountStar, Text("listMap ", map, ": the chests"), 3);
      for (const auto& chest : difficulty.listRewardByAmountStar) {
        check.ExpectRewards(chest.id, chest.value, Text("listMap ", map, ": a chest"));
        // Counts the entries and not their amounts, over all maps and difficulties: one such chest
        // anywhere is enough.
        vipPoints += std::ranges::count(chest.id, Item::Exp_Vip);
        for (const Item item : chest.id) check.held.emplace(PopupInformation::StarChests, item);
      }
    }
  }
  check.Expect(vipPoints > 0, "no chest has VIP points, which nobody sells");
}

void CheckPacks(Checker& check) {
  const auto packs = check.Read<std::map<std::string, PackReward>>(SPaths::PathGUIPackInapp);
  // Compares both ways: here each SKU must have a pack, and in the loop below each pack must have
  // a SKU. A new SKU therefore needs its row in the table at the same time.
  boost::mp11::mp_for_each<boost::describe::describe_enumerators<SKU>>(
      [&](auto sku) { check.Expect(packs.contains(sku.name), "there is no pack ", sku.name); });
  for (const auto& [name, pack] : packs) {
    SKU sku{};
    check.Expect(boost::describe::enum_from_string(name.c_str(), sku), "nobody sells a pack ",
                 name);
    check.ExpectRewards(pack.reward, pack.amount, name);
    // Compares the values of the enumerators, so their order matters: a pack for the shop must be
    // declared no later than DAILYSALE_PACK_10, or its items do not count as held by packs.
    if (sku > SKU::DAILYSALE_PACK_10) continue;  // the shop has none of those
    for (const Item item : pack.reward) check.held.emplace(PopupInformation::Packs, item);
  }
  // The rows are not used: reading them is the check, as it notes wrong fields and missing texts.
  for (int i = 0; i < 3; ++i) check.Read<PackInforData>(SPaths::PathStarterPack, "Pack", i);
}

void CheckCrates(Checker& check) {
  const auto crates = check.Read<std::vector<GachaData>>(SPaths::PathGUIGacha);
  check.ExpectSize(crates, "the table", 2);
  for (size_t i = 0; i < crates.size(); ++i) {
    int weight = 0;
    for (const GachaData::Component& component : crates[i].components) {
      weight += component.weight;
      check.held.emplace(PopupInformation::Crates, component.id);
    }
    // A crate without components, or with weights that add up to 0, is noted here.
    check.Expect(weight > 0, "crate ", i, " has nothing to draw from");
  }
}

void CheckGifts(Checker& check) {
  check.ExpectSize(check.Read<GiftArray>("DailyGift/DailyGift").gifts, "gifts", 4 * 7);
  const auto spin = check.Read<SpinData>("Spin/SpinData").giftPages;
  check.ExpectSize(spin, "giftPages", 1);
  for (const GiftPage& page : spin) {
    check.ExpectSize(page.datas, "datas", 10);
    for (int slot = 0; slot < std::ssize(page.datas); ++slot) {
      const std::span<const Item> choices = SpinProfile::ChoicesFor(slot);
      // Where a slot has choices, these count as its prizes instead of the gift in the table.
      if (choices.empty()) check.held.emplace(PopupInformation::LuckySpin, page.datas[slot].gift);
      for (const Item item : choices) check.held.emplace(PopupInformation::LuckySpin, item);
    }
  }
  check.ExpectSize(check.Read<DataArray>("Spin/SpinByCoin").intDatas, "intDatas", 1);
  check.ExpectSize(check.Read<DataArray>("Booster/BoosterPrice").intDatas, "intDatas", 10);
}

void CheckShop(Checker& check) {
  // A draw takes new goods each time, so there must be twice as many as slots.
  const struct {
    const char* name;
    size_t slots;
  } kShelves[] = {
      {"VideoAds", 1}, {"Golds", 2}, {"Boosters", 2}, {"Grenades", 2}, {"Fragments", 3}};
  for (const auto& shelf : kShelves) {
    const auto goods = check.Read<DataShopItem>(Text("Shop/", shelf.name)).shopItem;
    // For the three slots of "Fragments" that is at least six entries. More are welcome, so this
    // is no ExpectSize.
    check.Expect(goods.size() >= 2 * shelf.slots, "shopItem has ", goods.size(), " entries, not ",
                 2 * shelf.slots);
    for (size_t i = 0; i < goods.size(); ++i) {
      check.held.emplace(PopupInformation::ItemShop, goods[i].item);
      // Despite its name discountMax is the smallest of the three: 50, 80 and 100 for discountMax,
      // discountMin and price pass, and equal values do as well.
      check.Expect(
          goods[i].discountMax <= goods[i].discountMin && goods[i].discountMin <= goods[i].price,
          "shopItem ", i, ": discountMax, discountMin and price must rise");
    }
  }
}

// Who lacks something is told where to get it, and of all that is for sale. Crates, the spin and
// chests hold more than he is told of.
void CheckSources(Checker& check) {
  // Runs until the first number that has no name, which relies on items being numbered from 0
  // without gaps. Only gold, gems and fragments are looked at.
  for (int number = 0; !NameOf(Item{number}).empty(); ++number) {
    const Item item{number};
    if (item != Item::Gold && item != Item::Gem && !NameOf(item).ends_with("_Fragment")) continue;
    const auto isHeldBy = [&](PopupInformation::Source source) {
      const auto [first, last] = check.held.equal_range(source);
      return std::any_of(first, last, [item](const auto& held) { return held.second == item; });
    };
    const std::vector<PopupInformation::Source> named = PopupInformation::SourcesOf(item);
    // From the tables to the advice: only these two must be named in full. The loop below goes the
    // other way and holds for all named sources but gifts. Both add to the mistakes directly,
    // since Expect would put the name of an unrelated table before them.
    for (const auto source : {PopupInformation::Packs, PopupInformation::ItemShop})
      if (isHeldBy(source) && std::ranges::count(named, source) == 0)
        check.mistakes.push_back(Text(boost::describe::enum_to_string(source, ""), " have ",
                                      NameOf(item), ", which PopupInformation::SourcesOf lacks"));
    for (const PopupInformation::Source source : named) {
      if (source == PopupInformation::Gifts) continue;  // those are in no table
      if (!isHeldBy(source))
        check.mistakes.push_back(Text(boost::describe::enum_to_string(source, ""), " have no ",
                                      NameOf(item), ", which players are told to look for there"));
    }
  }
}

void CheckBossMode(Checker& check) {
  check.ExpectSize(check.Read<BossModeData>(SPaths::PathGUIBossmode).boss, "boss", kBossCount);
}

void CheckAskedPower(Checker& check) {
  for (int difficulty = 0; difficulty < 3; ++difficulty) {
    // These are plain text and no JSON, so they go through ReadText and keep their own ending.
    std::istringstream lines(
        check.ReadText(Text(SPaths::PathPowerCampaign.Decrypt, "Campaign", difficulty, ".txt")));
    int count = 0;
    // Reads pairs such as "1 120". Anything that is no number stops the stream and with it the
    // loop, and the count below then falls short of 60.
    for (int level, power; lines >> level >> power; ++count)
      check.Expect(level == count + 1 && power > 0, "line ", count + 1,
                   " must hold its number and a power");
    check.Expect(count == 60, "there are ", count, " lines, not 60");
  }
}

// Those that there are: each is written with its level.
void CheckLevels(Checker& check) {
  for (int number = 0; number < 60; ++number) {
    const std::string name = Text(SPaths::PathMapCampaign.Decrypt, "Level", number);
    if (!check.assets.Exists("tables/" + name + ".json")) continue;
    // Remembered to tell whether reading this level adds any notes, whatever the tables before it
    // had.
    const size_t mistakes = check.mistakes.size();
    // A level is written in one of two forms, and the key "zones" tells which. Each has its own
    // type, and reading it as the other would note its fields as unknown.
    const bool isShort = check.ReadText(name + ".json").find("\"zones\"") != std::string::npos;
    if (isShort) {
      check.Read<LevelZones>(name);
    } else {
      check.Read<LevelData>(name);
    }
    // A table with wrong fields is not built into a level: that would only report the same
    // mistakes again in other words.
    if (check.mistakes.size() > mistakes) continue;
    LevelData level;
    try {
      // Builds the level as a whole, so that the checks below are the same for both forms.
      level = ReadLevelData(check.ReadText(name + ".json"), name);
    } catch (const DataError& mistake) {
      check.Expect(false, mistake.what());
      continue;
    }
    check.Expect(level.isReaded, "isReaded must be true");
    check.Expect(!level.points.empty() && level.points[0].isUnlocked, "points 0 must be unlocked");
    for (size_t point = 0; point < level.points.size(); ++point) {
      for (const EnemyDataInfo& enemy : level.points[point].enemyData.enemyDataInfo) {
        // An enemy may take its level from the campaign level instead of having its own. Either
        // way it is a row in the enemy tables, so 0 to 14 are valid.
        const int row = enemy.level == kAsTheLevel ? level.level : enemy.level;
        check.Expect(row >= 0 && row < balance::kEnemyLevels, "points ", point,
                     ": there is no enemy level ", row);
      }
    }
  }
}

void CheckTexts(Checker& check) {
  constexpr size_t kLanguages = 8;
  const std::string text = check.ReadText("GUI/Localization.json");
  // Without exceptions damaged text gives a discarded value, which is no object, and so do a
  // missing file and an empty one. One test covers them all.
  const Json table = Json::parse(text, nullptr, /*allow_exceptions=*/false);
  if (!table.is_object()) return check.Expect(false, "is damaged");
  int id = 0;
  for (const auto& [name, row] : table.items()) {
    // The place in the table must be the number of the text in Localization0. One row too many in
    // the middle therefore brings a note for each row after it as well.
    check.Expect(name == NameOf(Localization0{id}), name, " stands where ",
                 NameOf(Localization0{id}), " should");
    check.Expect(row.is_array() && row.size() == kLanguages, name, " needs ", kLanguages, " texts");
    ++id;
  }
  // Rows missing at the end put no other out of place, so only the count shows them.
  check.Expect(id == kTextCount, "there are ", id, " texts, not ", kTextCount);
}

// Else the game would begin with whatever scene comes first by name.
void CheckSceneOrder(Checker& check) {
  const std::string file = "scenes/order.json";
  // Lies outside "tables/", so it is read from the store directly and its notes name the file
  // themselves. A missing file is parsed as empty text and gets the same note as a damaged one.
  const Json order = Json::parse(check.assets.Read(file).value_or(""), nullptr, false);
  if (!order.is_array() || order.empty())
    return check.mistakes.push_back(file + ": a list of scenes is needed");
  // The type is tested first, because get would throw for an entry that is no string. The note
  // uses dump, which can write any value.
  for (const Json& scene : order)
    if (!scene.is_string() ||
        !check.assets.Exists(Text("scenes/", scene.get<std::string>(), ".json")))
      check.mistakes.push_back(Text(file, ": there is no scene ", scene.dump()));
}

}  // namespace

std::vector<std::string> CheckTables(const FileStore& assets) {
  Checker check(assets);
  CheckGuns(check, SPaths::PathWeaponWeapon1);
  CheckGuns(check, SPaths::PathWeaponWeapon2);
  CheckGrenades(check);
  CheckMelees(check);
  CheckSoldiers(check);
  CheckSkills(check);
  CheckEnemies(check);
  CheckRanks(check);
  CheckVip(check);
  CheckAchievements(check);
  CheckDailyQuests(check);
  CheckMissions(check, SPaths::PathMissionNormal);
  CheckMissions(check, SPaths::PathMissionHard);
  CheckMissions(check, SPaths::PathMissionCrazy);
  CheckStarChests(check);
  CheckPacks(check);
  CheckCrates(check);
  CheckGifts(check);
  CheckShop(check);
  // Must stay below the checks of chests, packs, crates, gifts and shop: they fill the list of
  // held items, and before them each named source would seem to have nothing.
  CheckSources(check);
  CheckBossMode(check);
  CheckAskedPower(check);
  CheckLevels(check);
  CheckTexts(check);
  CheckSceneOrder(check);
  // A member is not moved by a plain return, so without std::move the whole list would be copied.
  return std::move(check.mistakes);
}

}  // namespace game
