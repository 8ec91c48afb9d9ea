// Three stars for each campaign level and difficulty: the win itself and two challenges.
#include "core/data/GameConfig.h"
#include "pipeline/content/Balance.h"
#include "pipeline/content/TableFiles.h"
#include "progression/quests/StarMission.h"

namespace game {
namespace {

using namespace balance;

// A player with nothing but the first soldier and his gun can meet all of them.
struct Challenge {
  EStarGame type;
  Localization0 text;
  float perDifficulty;  // what each further difficulty adds to a level's amount
  int index = 0;        // what exactly counts, by type
};
enum Challenges {
  Combo,
  Time,
  Health,
  NoRevival,
  Kills,
  Grenades,
  Melee,
  Skill,
  NoSkill,
  Rifle,
  RifleCombo
};
constexpr int kGrenades = 5;
constexpr int kMelee = 4;
constexpr int kAnything = -1;
constexpr Challenge kChallenges[] = {
    {EStarGame::COMBO, Localization0::Mission_Combo, 1},
    {EStarGame::TIME, Localization0::Mission_Time, 0},       // s
    {EStarGame::HP_MAIN, Localization0::Mission_Health, 0},  // %
    {EStarGame::REVIVE, Localization0::Mission_No_Revive, 0},
    {EStarGame::KILL_ENEMY_BY, Localization0::Mission_Kill, 1, kAnything},
    {EStarGame::KILL_ENEMY_BY, Localization0::Mission_Kill_By_Grenades, 1, kGrenades},
    {EStarGame::KILL_ENEMY_BY, Localization0::Mission_Kill_By_Melee, 1, kMelee},
    {EStarGame::USE_SKILL_BY, Localization0::Mission_Use_Skill, 0},
    {EStarGame::DONT_USE_SKILL, Localization0::Mission_No_Skill, 0},
    {EStarGame::KILL_ENEMY_WITH_GUN, Localization0::Mission_Kill_With_Gun, 1},
    {EStarGame::REACH_COMBO_WITH_GUN, Localization0::Mission_Combo_With_Gun, 1},
};

struct Asked {
  Challenges challenge;
  float amount = 0;  // on the normal difficulty
};
// clang-format off
constexpr Asked kAskedIn[GameConfig::CAMPAIGN_LEVEL_MAX][2] = {
    // Jungle
    {{Melee, 2}, {Health, 80}},  // 0
    {{Combo, 12}, {Health, 60}},  // 1
    {{Melee, 4}, {NoSkill}},  // 2
    {{Skill, 2}, {Time, 170}},  // 3
    {{Time, 70}, {Combo, 14}},  // 4
    {{Grenades, 3}, {Health, 60}},  // 5
    {{Health, 50}, {NoSkill}},  // 6
    {{RifleCombo, 14}, {Melee, 3}},  // 7
    {{Melee, 5}, {NoRevival}},  // 8
    {{Health, 75}, {Time, 130}},  // 9
    {{Grenades, 4}, {Skill, 2}},  // 10
    {{Combo, 14}, {Health, 50}},  // 11

    // Desert
    {{Grenades, 4}, {Combo, 25}},  // 12
    {{Melee, 5}, {Time, 140}},  // 13
    {{Grenades, 3}, {NoSkill}},  // 14
    {{Health, 70}, {Time, 85}},  // 15
    {{Time, 110}, {Skill, 2}},  // 16
    {{Melee, 3}, {NoRevival}},  // 17
    {{Grenades, 5}, {Health, 40}},  // 18
    {{Health, 50}, {Grenades, 2}},  // 19
    {{Melee, 4}, {Health, 45}},  // 20
    {{RifleCombo, 25}, {Melee, 6}},  // 21
    {{Skill, 2}, {Health, 50}},  // 22
    {{Skill, 3}, {Health, 40}},  // 23

    // Snow
    {{Melee, 2}, {Health, 40}},  // 24
    {{Skill, 2}, {Time, 125}},  // 25
    {{Combo, 35}, {Skill, 1}},  // 26
    {{Time, 75}, {Melee, 3}},  // 27
    {{NoSkill}, {Health, 45}},  // 28
    {{Skill, 2}, {Combo, 18}},  // 29
    {{Health, 65}, {Kills, 26}},  // 30
    {{Skill, 1}, {Time, 85}},  // 31
    {{Melee, 2}, {NoRevival}},  // 32
    {{Health, 50}, {NoSkill}},  // 33
    {{Combo, 18}, {Melee, 2}},  // 34
    {{Skill, 2}, {Health, 40}},  // 35

    // Harbour
    {{Melee, 2}, {NoSkill}},  // 36
    {{Skill, 2}, {Time, 100}},  // 37
    {{Health, 50}, {Skill, 3}},  // 38
    {{NoSkill}, {Health, 70}},  // 39
    {{Melee, 2}, {NoRevival}},  // 40
    {{Combo, 16}, {Skill, 2}},  // 41
    {{Time, 100}, {Melee, 2}},  // 42
    {{Skill, 1}, {RifleCombo, 15}},  // 43
    {{Health, 50}, {Time, 110}},  // 44
    {{Combo, 16}, {Time, 95}},  // 45
    {{Time, 85}, {NoRevival}},  // 46
    {{Skill, 3}, {Time, 170}},  // 47

    // Volcano
    {{Melee, 3}, {Combo, 20}},  // 48
    {{Skill, 2}, {Health, 75}},  // 49
    {{RifleCombo, 18}, {NoRevival}},  // 50
    {{Health, 75}, {Kills, 14}},  // 51
    {{Skill, 1}, {Time, 110}},  // 52
    {{Skill, 3}, {Health, 50}},  // 53
    {{Combo, 18}, {NoSkill}},  // 54
    {{Skill, 2}, {Time, 85}},  // 55
    {{Health, 75}, {Melee, 2}},  // 56
    {{Health, 60}, {NoSkill}},  // 57
    {{Combo, 16}, {Skill, 2}},  // 58
    {{Skill, 4}, {NoRevival}},  // 59
};
// clang-format on

MissionData MissionOf(const Asked& asked, int difficulty) {
  const Challenge& challenge = kChallenges[asked.challenge];
  const float amount = asked.amount + challenge.perDifficulty * difficulty;
  const float threshold = challenge.type == EStarGame::HP_MAIN ? amount / 100 : amount;
  MissionData mission{.idDesc = challenge.text,
                      .type = challenge.type,
                      .require = Text(threshold, "|", challenge.index)};
  if (amount > 0) mission.valueDesc = {Text(amount)};
  if (challenge.type == EStarGame::KILL_ENEMY_WITH_GUN ||
      challenge.type == EStarGame::REACH_COMBO_WITH_GUN) {
    constexpr int kMainGuns = 0;  // whose first is the rifle
    mission.require += Text("|", kMainGuns);
    mission.valueDesc.push_back(TextOf(Localization0::M4A1));
  }
  return mission;
}

MissionDataRoot TableOf(int level, int difficulty) {
  MissionDataRoot root;
  MissionDataLevel& table = root.missionDataLevel;
  table.missionData = {
      MissionData{
          .idDesc = Localization0::Mission_Clear, .type = EStarGame::CLEAR, .require = "0|0"},
      MissionOf(kAskedIn[level][0], difficulty), MissionOf(kAskedIn[level][1], difficulty)};
  for (int i = 0; i < 3; ++i) {
    const float pay = kPayOfDifficulty[difficulty] * (1 + kMissionGoldPerLevel[difficulty] * level);
    const float exp = kPayOfDifficulty[difficulty] * (1 + kMissionExpPerLevel * level);
    // The game pays only a part of the gold that stands in the table.
    table.missionData[i].gold =
        static_cast<int>(kMissionGold[i] * pay / 10 / GameConfig::DROP_GOLD_MISSION) * 10;
    table.missionData[i].Exp = static_cast<int>(kMissionExp[i] * exp);
  }
  table.Coin_Earn = kCoinGold + kCoinGoldPerLevel * level;
  for (const BossLevel& end : kBossLevels)
    if (end.campaignLevel == level) table.idBoss = static_cast<int>(end.boss);
  return root;
}

}  // namespace

void AddStarMissions(TableFiles& files) {
  const TablePath folders[] = {SPaths::PathMissionNormal, SPaths::PathMissionHard,
                               SPaths::PathMissionCrazy};
  for (int difficulty = 0; difficulty < 3; ++difficulty)
    for (int level = 0; level < GameConfig::CAMPAIGN_LEVEL_MAX; ++level)
      files.Add(folders[difficulty], "Level", level, TableOf(level, difficulty));
}

}  // namespace game
