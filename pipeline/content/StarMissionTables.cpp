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
  float amount;         // in the first level, on the normal difficulty
  float perMap;         // what each further map adds
  float perDifficulty;  // what each further difficulty adds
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
    {EStarGame::COMBO, Localization0::Mission_Combo, 4, 1, 1},
    {EStarGame::TIME, Localization0::Mission_Time, 240, 0, -25},     // s
    {EStarGame::HP_MAIN, Localization0::Mission_Health, 30, 5, 10},  // %
    {EStarGame::REVIVE, Localization0::Mission_No_Revive, 0, 0, 0},
    {EStarGame::KILL_ENEMY_BY, Localization0::Mission_Kill, 12, 3, 1, kAnything},
    {EStarGame::KILL_ENEMY_BY, Localization0::Mission_Kill_By_Grenades, 2, 1, 1, kGrenades},
    {EStarGame::KILL_ENEMY_BY, Localization0::Mission_Kill_By_Melee, 3, 1, 1, kMelee},
    {EStarGame::USE_SKILL_BY, Localization0::Mission_Use_Skill, 1, 0.5f, 0},
    {EStarGame::DONT_USE_SKILL, Localization0::Mission_No_Skill, 0, 0, 0},
    {EStarGame::KILL_ENEMY_WITH_GUN, Localization0::Mission_Kill_With_Gun, 10, 2, 1},
    {EStarGame::REACH_COMBO_WITH_GUN, Localization0::Mission_Combo_With_Gun, 5, 1, 1},
};
// For the twelve levels of a map. The next map and difficulty begin elsewhere in the list.
constexpr Challenges kPairs[][2] = {
    {NoRevival, Kills}, {Combo, Health},    {Melee, Time},      {NoSkill, Rifle},
    {Skill, NoRevival}, {Grenades, Health}, {RifleCombo, Time}, {Melee, NoSkill},
    {Kills, Health},    {Grenades, Combo},  {Skill, Rifle},     {NoRevival, Time},
};

MissionData MissionOf(const Challenge& challenge, int map, int difficulty) {
  const float amount =
      std::floor(challenge.amount + challenge.perMap * map + challenge.perDifficulty * difficulty);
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
  constexpr int kLevelsInMap = GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
  const int map = level / kLevelsInMap;
  const auto& pair = kPairs[(level + 5 * map + 4 * difficulty) % kLevelsInMap];
  MissionDataRoot root;
  MissionDataLevel& table = root.missionDataLevel;
  table.missionData = {
      MissionData{
          .idDesc = Localization0::Mission_Clear, .type = EStarGame::CLEAR, .require = "0|0"},
      MissionOf(kChallenges[pair[0]], map, difficulty),
      MissionOf(kChallenges[pair[1]], map, difficulty)};
  for (int i = 0; i < 3; ++i) {
    const float pay = kPayOfDifficulty[difficulty] * (1 + kMissionGoldPerLevel * level);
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
