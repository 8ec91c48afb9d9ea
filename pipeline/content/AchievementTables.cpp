// Long goals, in steps: ten for kills, four for what the player has, and each map on each
// difficulty.
#include "pipeline/content/TableFiles.h"
#include "progression/quests/AchievementData.h"

namespace game {
namespace {

// Builds the achievement tables and adds them under one running number. A goal becomes a table
// with an entry for each of its steps, while a map on a difficulty becomes a table with a single
// entry. The goals take numbers 0 to 13 and the maps 14 to 28, so a goal put in or taken out
// shifts the number of each table after it.
constexpr std::string_view kMedals = "Achievements/";
// In the order of the map numbers, since MapTable picks by index.
constexpr std::string_view kMapPictures[] = {"Jungle", "Desert", "Winter", "Harbour", "Volcano"};

using Steps = std::vector<int>;
using Weapon = MissionDailyQuest::WeaponDailyQuest;

// Leaves a difficulty, an enemy or a weapon open. It cannot be 0, which is already a kind of
// enemy.
constexpr int kAny = -1;

// Goals() fills these by position, so their order matters, and a new field is best put last with a
// default.
struct Goal {
  EDailyQuest type;
  Localization0 name;
  std::string icon;
  Localization0 text;  // takes the amount, then `detail`
  Steps steps;
  MissionDailyQuest mission{.Mode = kAny};
  std::string detail = "";
};

// The game counts up to the step's amount; the mission repeats it for some kinds.
MissionDailyQuest WithAmount(MissionDailyQuest mission, int amount) {
  // Only the parts that the goal has set are filled, and the others stay empty. The mission is a
  // copy, so the goal's own can serve again for the next step. A goal for guns has none of these
  // four, and its amount stands in TotalRequirement alone.
  if (mission.Enemy) mission.Enemy->Total = amount;
  if (mission.earnCoin) mission.earnCoin->TotalCoin = amount;
  if (mission.earnStar) mission.earnStar->Total = amount;
  if (mission.bossModeWin) mission.bossModeWin->Total = amount;
  return mission;
}

AchievementData TableOf(const Goal& goal) {
  AchievementData table{.Type = goal.type};
  for (const int amount : goal.steps) {
    // Counted before the entry is added, so the first step is 1.
    const int step = static_cast<int>(table.Achievements.size()) + 1;
    InforAchievement& entry = table.Achievements.emplace_back();
    entry.IdName = goal.name;
    entry.IdDesc = goal.text;
    entry.ValueDesc = {Text(amount)};
    // Second in the list, because the text takes the amount first.
    if (!goal.detail.empty()) entry.ValueDesc.push_back(goal.detail);
    entry.TotalRequirement = amount;
    entry.ValueIcon = Text(amount);
    entry.Image = Text(kMedals, goal.icon);
    // Grows with the square of the step: 20, 80, 180, 320 and 500 for five steps, while MS rises
    // evenly from 5 to 25.
    entry.Exp = 20 * step * step;
    entry.MS = 5 * step;
    entry.Mission = WithAmount(goal.mission, amount);
  }
  return table;
}

// A difficulty, a kind of enemy or a kind of weapon that the kills are counted for.
MissionDailyQuest Kills(int difficulty, int enemy = kAny, int weapon = kAny) {
  MissionDailyQuest mission{.Enemy = {{.ID = enemy}}, .Mode = difficulty};
  // Without a weapon the part stays empty instead of holding kAny. With one, its second value is
  // left open, so any weapon of that kind will do.
  if (weapon != kAny) mission.Weapon = Weapon{weapon, kAny};
  return mission;
}

std::vector<Goal> Goals() {
  using enum Localization0;
  using enum EDailyQuest;
  // Each list has five amounts, and so have those written out below. The scarcer the thing
  // counted, the smaller they are.
  const Steps many{100, 500, 2000, 5000, 10000};
  const Steps some{50, 200, 600, 1500, 3000};
  const Steps few{10, 40, 100, 250, 500};
  const Steps rare{2, 5, 10, 20, 40};
  constexpr int kSniper = 0, kTank = 20, kHelicopter = 100;  // kinds of enemies
  return {
      {ENEMY, Achievement_Kill, "Kills", Mission_Kill, many, Kills(kAny)},
      {ENEMY, Achievement_Kill_Hard, "KillsHard", Quest_Kill_On_Difficulty, many, Kills(1),
       TextOf(Hard)},
      {ENEMY, Achievement_Kill_Crazy, "KillsCrazy", Quest_Kill_On_Difficulty, many, Kills(2),
       TextOf(Crazy)},
      {ENEMY, Achievement_Main_Guns, "MainGuns", Achievement_Main_Guns_Text, many,
       Kills(kAny, kAny, Weapon::MAIN_GUN)},
      {ENEMY, Achievement_Special_Guns, "SpecialGuns", Achievement_Special_Guns_Text, some,
       Kills(kAny, kAny, Weapon::SPECIAL_GUN)},
      {ENEMY, Achievement_Grenades, "Grenades", Mission_Kill_By_Grenades, some,
       Kills(kAny, kAny, Weapon::GRENADE)},
      {ENEMY, Achievement_Melee, "Melee", Mission_Kill_By_Melee, some,
       Kills(kAny, kAny, Weapon::MELEE)},
      {ENEMY, Achievement_Tanks, "Tanks", Quest_Kill_Kind, few, Kills(kAny, kTank), TextOf(Tanks)},
      {ENEMY, Achievement_Helicopters, "Helicopters", Quest_Kill_Kind, rare,
       Kills(kAny, kHelicopter), TextOf(Helicopters)},
      {ENEMY, Achievement_Snipers, "Snipers", Quest_Kill_Kind, some, Kills(kAny, kSniper),
       TextOf(Snipers)},
      {EARN_MONEY,
       Achievement_Gold,
       "Gold",
       Achievement_Gold_Text,
       {40000, 200000, 800000, 2000000, 4000000},
       {.earnCoin = {{}}, .Mode = kAny}},
      {EARN_STAR,
       Achievement_Stars,
       "Stars",
       Achievement_Stars_Text,
       {15, 45, 90, 180, 360},
       {.earnStar = {{}}, .Mode = kAny}},
      {BOSS_MODE,
       Achievement_Boss_Mode,
       "BossMode",
       Quest_Win_Boss_Mode,
       {3, 10, 30, 60, 100},
       {.bossModeWin = {{}}, .Mode = kAny}},
      {WEAPON_SHOP,
       Achievement_Guns,
       "Guns",
       Achievement_Guns_Text,
       {1, 3, 5, 8, 11},
       {.MissionUpgradeWeapon = {{.UnLock = {{}}}}, .Mode = kAny}},
  };
}

AchievementData MapTable(int map, int difficulty) {
  constexpr int kLevels = 12;
  // Counts on from Map_1, so the names of the five maps must follow one another in Localization0.
  const std::string name =
      TextOf(static_cast<Localization0>(static_cast<int>(Localization0::Map_1) + map));
  // In the order of the difficulty numbers, the same that Kills takes: 1 is hard and 2 is crazy.
  const Localization0 difficulties[] = {Localization0::Normal, Localization0::Hard,
                                        Localization0::Crazy};
  // For map 2 on difficulty 1 the picture is Winter with a 2 after it, Exp is 100 * 3 * 2 = 600
  // and MS is 20. The pictures count difficulties from 1, the mission from 0.
  return {.Type = EDailyQuest::LEVEL,
          .Achievements = {{.IdName = Localization0::Achievement_Map,
                            .ValueName = {name},
                            .IdDesc = Localization0::Achievement_Map_Text,
                            .ValueDesc = {name, TextOf(difficulties[difficulty])},
                            .TotalRequirement = kLevels,
                            .Image = Text(kMedals, kMapPictures[map], difficulty + 1),
                            .Exp = 100 * (map + 1) * (difficulty + 1),
                            .MS = 10 * (difficulty + 1),
                            .Mission = {.MissionLevel = {{.Map = {{.ID = map, .UnlockMap = true}}}},
                                        .Mode = difficulty}}}};
}

}  // namespace

void AddAchievements(TableFiles& files) {
  int number = 0;
  const auto add = [&](const AchievementData& table) {
    files.Add(SPaths::PathAchievement, "Achievement", number++, table);
  };
  for (const Goal& goal : Goals()) add(TableOf(goal));
  // All maps on one difficulty come before the next difficulty, so map 2 on difficulty 1 has
  // number 14 + 5 + 2 = 21.
  for (int difficulty = 0; difficulty < 3; ++difficulty)
    for (int map = 0; map < 5; ++map) add(MapTable(map, difficulty));
}

}  // namespace game
