// The quests that a day's eight are drawn from. The first slot takes quest 0 or 1, the second one 3
// or 4, and the last quest is never drawn. Of kinds that are not about fights there is one each: of
// two, only the first would count.
#include "pipeline/content/TableFiles.h"
#include "player/EBooster.h"
#include "progression/quests/DailyQuestType1.h"

namespace game {
namespace {

// Goes into a filter's field that the quest does not narrow, such as the enemy in a quest that
// takes kills of whatever kind.
constexpr int kAny = -1;
using Weapon = MissionDailyQuest::WeaponDailyQuest;

// Each quest below sets one of the two and leaves the other at 0.
struct Pay {
  int gold = 0;
  int gems = 0;
};

// The list below fills these by position, so a new field belongs at the end, with a default, or
// the entries there shift.
struct Quest {
  EDailyQuest type;
  Pay pay;
  Localization0 text;  // takes the amount, then `detail`
  int amount;
  MissionDailyQuest mission;
  EIDPopup leadsTo = EIDPopup::CAMPAIGN;
  Localization0 detail{};
};

// The amount goes into the text and into the filter from one argument, so what the player reads is
// what is counted. `filter` is a copy and can be changed here. A caller who passes his own
// replaces the default as a whole and has to set Mode again, as the quest for Hard does with 1.
Quest Kill(Pay pay, Localization0 text, int amount, MissionDailyQuest filter = {.Mode = kAny},
           int enemy = kAny, Localization0 detail = {}) {
  filter.Enemy = MissionDailyQuest::EnemyDailyQuest{enemy, amount};
  return {EDailyQuest::ENEMY, pay, text, amount, filter, EIDPopup::CAMPAIGN, detail};
}

// `enemy` decides what counts and `name` only what is shown. Nothing ties them together, so they
// have to be changed as a pair.
Quest Hunt(int enemy, Localization0 name, int amount) {
  return Kill({.gold = 1400}, Localization0::Quest_Kill_Kind, amount, {.Mode = kAny}, enemy, name);
}

// Narrows by weapon alone: the enemy stays open, and the second value beside the weapon is left at
// kAny.
Quest KillWith(int weapon, Localization0 text, int amount) {
  return Kill({.gold = 1200}, text, amount, {.Weapon = {{weapon, kAny}}, .Mode = kAny});
}

// Here too the amount serves both text and filter: Medkit with 2 asks for two uses and pays 1600
// gold.
Quest Boost(EBooster booster, Localization0 name, int amount, int gold) {
  return {EDailyQuest::BOOSTER,
          {.gold = gold},
          Localization0::Quest_Use_Booster,
          amount,
          {.MissionBooster = {{static_cast<int>(booster), amount}}, .Mode = kAny},
          EIDPopup::CAMPAIGN,
          name};
}

// One win is enough for each of these, so the amount is fixed at 1. `levels` holds the further
// conditions, and an empty one adds none here.
Quest Win(Pay pay, Localization0 text, MissionDailyQuest::LevelDailyQuest levels) {
  return {EDailyQuest::LEVEL, pay, text, 1, {.MissionLevel = levels, .Mode = kAny}};
}

// The place in this list becomes the number of the quest's file, from 0 to 30. An entry put in the
// middle renumbers those after it and can push others into the places that the first two slots
// take. Entries written without a helper state their amount twice, once for the text and once in
// the mission, as the combo does with 6. The two have to stay equal.
std::vector<Quest> Quests() {
  using enum Localization0;
  using enum EDailyQuest;
  constexpr int kSniper = 0, kFlame = 3, kRocket = 4, kKnife = 7, kTank = 20;  // kinds of enemies
  return {
      Kill({.gold = 1200}, Mission_Kill, 40),
      KillWith(Weapon::MAIN_GUN, Achievement_Main_Guns_Text, 40),
      Kill({.gems = 5}, Mission_Kill, 120),
      Win({.gold = 1000}, Quest_Win_Stages, {}),
      {COMBO, {.gold = 1000}, Mission_Combo, 6, {.MissionCombo = {{kAny, kAny, 6}}, .Mode = kAny}},
      KillWith(Weapon::GRENADE, Mission_Kill_By_Grenades, 8),
      KillWith(Weapon::MELEE, Mission_Kill_By_Melee, 10),
      KillWith(Weapon::SPECIAL_GUN, Achievement_Special_Guns_Text, 15),
      Hunt(kSniper, Snipers, 8),
      Hunt(kFlame, Flame_Soldiers, 5),
      Hunt(kRocket, Rocket_Soldiers, 5),
      Hunt(kKnife, Knife_Fighters, 8),
      Hunt(kTank, Tanks, 2),
      Kill({.gems = 8}, Quest_Kill_On_Difficulty, 40, {.Mode = 1}, kAny, Hard),
      Boost(EBooster::MEDKIT, Medkit, 2, 1600),
      Boost(EBooster::SPEED, Booster_Speed, 1, 800),
      Boost(EBooster::DAMAGE, Booster_Damage, 1, 1200),
      Boost(EBooster::CRITICAL_HIT, Booster_Critical, 1, 1200),
      Boost(EBooster::MAGNET, Booster_Magnet, 1, 800),
      Boost(EBooster::ARMOR, Booster_Armor, 1, 1200),
      {BOSS, {.gems = 5}, Quest_Bosses, 1, {.MissionBoss = {{.Total = 1}}, .Mode = kAny}},
      Win({.gold = 1600}, Quest_Win_New_Stages,
          {.Map = {{.ID = kAny, .TotalLevel = 1, .TotalStar = kAny, .NewLevel = true}}}),
      Win({.gold = 1400}, Mission_No_Revive, {.Revive = {{true}}}),
      {WEAPON_SHOP,
       {.gold = 1600},
       Quest_Upgrade_Weapons,
       2,
       {.MissionUpgradeWeapon = {{.Upgrade = {{2}}}}},
       EIDPopup::SHOP_WEAPON},
      {CHARACTER_SHOP,
       {.gold = 1200},
       Quest_Upgrade_Soldiers,
       1,
       {.characterShop = {{1}}},
       EIDPopup::SHOP_CHARACTER},
      {LUCKY_SPIN,
       {.gold = 1000},
       Quest_Spin,
       1,
       {.TotalRequireLuckySpin = 1},
       EIDPopup::LUCKY_SPIN},
      {LUCKY_GACHA,
       {.gold = 1200},
       Quest_Open_Crates,
       1,
       {.TotalRequireGacha = 1},
       EIDPopup::LUCKY_GACHA},
      {TRANSFER,
       {.gold = 2000},
       Quest_Buy_Gold,
       1,
       {.MissionTransfer = {{1}}},
       EIDPopup::INAPP_GOLD},
      {BOSS_MODE_FINISH,
       {.gold = 1600},
       Quest_Play_Boss_Mode,
       1,
       {.TotalRequireBossModeFinish = 1},
       EIDPopup::BOSSMODE},
      {PVP_FINISH, {.gems = 5}, Quest_Play_Pvp, 1, {.TotalRequirePvPFinish = 1}, EIDPopup::PvP},
      {BOSS_MODE_WIN,
       {.gems = 10},
       Quest_Win_Boss_Mode,
       1,
       {.TotalRequireBossModeWin = 1},
       EIDPopup::BOSSMODE},
  };
}

// Turns a quest into the row that is stored. The amount becomes text here, since ValueDesc holds
// what is put into the description.
DailyQuestType1 TableOf(const Quest& quest) {
  DailyQuestType1 table{.Type = quest.type,
                        .IdDesc = quest.text,
                        .ValueDesc = {Text(quest.amount)},
                        .Gold = quest.pay.gold,
                        .Gem = quest.pay.gems,
                        .IDPopup = quest.leadsTo,
                        .Mission = quest.mission};
  // The detail has to follow the amount, because the description takes them in that order. Hunting
  // snipers thus gives 8 first and then their name.
  if (quest.detail != Localization0::None) table.ValueDesc.push_back(TextOf(quest.detail));
  return table;
}

}  // namespace

// Numbers are handed out in the order of the list, without gaps, so a quest that is removed moves
// the later ones down by one.
void AddDailyQuests(TableFiles& files) {
  int number = 0;
  for (const Quest& quest : Quests())
    files.Add(SPaths::PathDailyQuest, "Mission", number++, TableOf(quest));
}

}  // namespace game
