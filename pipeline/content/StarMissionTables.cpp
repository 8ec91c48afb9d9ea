// Three stars for each campaign level and difficulty: the win itself and two challenges.
#include <algorithm>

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
  // Tells grenades from the blade where a type serves both; the others leave 0. It goes into
  // `require` behind the threshold.
  int index = 0;  // what exactly counts, by type
};
// The value of each is its place in kChallenges, which MissionOf looks up without a check, so both
// lists must keep the same order and length.
enum Challenges {
  Combo,
  Time,
  Health,
  NoRevival,
  Grenades,
  NoGrenades,
  Melee,
  Skill,
  NoSkill,
  Rifle,
  Helicopter,
  Flight
};
constexpr int kGrenades = 5;
constexpr int kMelee = 4;
constexpr Challenge kChallenges[] = {
    {EStarGame::COMBO, Localization0::Mission_Combo},
    {EStarGame::TIME, Localization0::Mission_Time},       // s
    {EStarGame::HP_MAIN, Localization0::Mission_Health},  // %
    {EStarGame::REVIVE, Localization0::Mission_No_Revive},
    {EStarGame::KILL_ENEMY_BY, Localization0::Mission_Kill_By_Grenades, kGrenades},
    {EStarGame::DONT_USE_WEAPON, Localization0::Mission_No_Grenades, kGrenades},
    {EStarGame::KILL_ENEMY_BY, Localization0::Mission_Kill_By_Melee, kMelee},
    {EStarGame::USE_SKILL_BY, Localization0::Mission_Use_Skill},
    {EStarGame::DONT_USE_SKILL, Localization0::Mission_No_Skill},
    {EStarGame::KILL_ENEMY_WITH_GUN, Localization0::Mission_Kill_With_Gun},
    {EStarGame::DESTROY_CH_47, Localization0::Mission_CH_47},  // s
    {EStarGame::DONT_STOP_JETPACK, Localization0::Mission_Jetpack},
};

struct Asked {
  Challenges challenge;
  // Seconds, per cent or a count, by challenge. 0 means that the challenge has no number, such as
  // NoRevival, and then its description gets no value.
  float amount = 0;
};
// clang-format off
constexpr Asked kAskedIn[GameConfig::CAMPAIGN_LEVEL_MAX][2] = {
    // Jungle
    {{Melee, 3}, {Health, 55}},  // 0
    {{Combo, 17}, {Health, 40}},  // 1
    {{Melee, 6}, {Combo, 26}},  // 2
    {{Skill, 2}, {Helicopter, 80}},  // 3
    {{Time, 50}, {Combo, 28}},  // 4
    {{Grenades, 3}, {Health, 50}},  // 5
    {{Health, 50}, {NoSkill}},  // 6
    {{Rifle, 34}, {Melee, 3}},  // 7
    {{Melee, 4}, {NoRevival}},  // 8
    {{Health, 50}, {Time, 115}},  // 9
    {{Grenades, 2}, {Skill, 2}},  // 10
    {{Combo, 21}, {Health, 50}},  // 11

    // Desert
    {{Grenades, 2}, {Combo, 33}},  // 12
    {{Melee, 5}, {Time, 140}},  // 13
    {{Melee, 3}, {NoSkill}},  // 14
    {{Health, 50}, {Time, 70}},  // 15
    {{Time, 120}, {NoGrenades}},  // 16
    {{Melee, 2}, {NoRevival}},  // 17
    {{Melee, 3}, {Health, 35}},  // 18
    {{Health, 40}, {Time, 90}},  // 19
    {{Melee, 5}, {Health, 30}},  // 20
    {{Combo, 38}, {Melee, 4}},  // 21
    {{Combo, 36}, {Health, 35}},  // 22
    {{Skill, 3}, {Health, 40}},  // 23

    // Snow
    {{Melee, 3}, {Health, 40}},  // 24
    {{Skill, 2}, {Time, 115}},  // 25
    {{Combo, 55}, {NoGrenades}},  // 26
    {{Time, 80}, {Melee, 3}},  // 27
    {{NoSkill}, {Health, 30}},  // 28
    {{Skill, 2}, {Combo, 26}},  // 29
    {{Health, 60}, {NoRevival}},  // 30
    {{Health, 40}, {Time, 75}},  // 31
    {{Combo, 20}, {NoRevival}},  // 32
    {{Health, 35}, {NoSkill}},  // 33
    {{Combo, 22}, {Skill, 2}},  // 34
    {{Skill, 2}, {NoRevival}},  // 35

    // Harbour
    {{Combo, 30}, {Melee, 2}},  // 36
    {{Skill, 2}, {Time, 80}},  // 37
    {{Health, 30}, {Skill, 3}},  // 38
    {{NoSkill}, {Health, 70}},  // 39
    {{Melee, 2}, {Combo, 17}},  // 40
    {{Combo, 12}, {Skill, 3}},  // 41
    {{Time, 75}, {Melee, 2}},  // 42
    {{Rifle, 60}, {Health, 30}},  // 43
    {{NoRevival}, {Time, 95}},  // 44
    {{Combo, 20}, {Time, 85}},  // 45
    {{Health, 40}, {NoGrenades}},  // 46
    {{NoSkill}, {Time, 165}},  // 47

    // Volcano
    {{Melee, 3}, {Combo, 28}},  // 48
    {{Skill, 2}, {Health, 40}},  // 49
    {{Rifle, 44}, {Health, 35}},  // 50
    {{Health, 20}, {Flight}},  // 51
    {{Combo, 28}, {Time, 110}},  // 52
    {{Skill, 3}, {Health, 45}},  // 53
    {{Combo, 10}, {NoGrenades}},  // 54
    {{Skill, 2}, {Time, 75}},  // 55
    {{Melee, 2}, {NoRevival}},  // 56
    {{Health, 45}, {NoSkill}},  // 57
    {{Combo, 26}, {Health, 55}},  // 58
    {{Skill, 3}, {NoRevival}},  // 59
};
// clang-format on

MissionData MissionOf(const Asked& asked, int difficulty) {
  // Beyond the normal difficulty enemies outlast grenades, but not the blade.
  const bool isOutlasted = difficulty > 0 && asked.challenge == Grenades;
  // Level 5 asks for {Grenades, 3}: three kills by grenades on the normal difficulty, three by
  // melee on the other two. So no level should ask for both grenades and melee, or its two
  // challenges would be of one kind there.
  const Challenge& challenge = kChallenges[isOutlasted ? Melee : asked.challenge];
  // Health is written in per cent but stored as a part of 1: 55 becomes 0.55 in `require`, while
  // the description still says 55.
  const float threshold = asked.amount / (challenge.type == EStarGame::HP_MAIN ? 100 : 1);
  MissionData mission{.idDesc = challenge.text,
                      .type = challenge.type,
                      .require = Text(threshold, "|", challenge.index)};
  if (asked.amount > 0) mission.valueDesc = {Text(asked.amount)};
  // This type gets a third part in `require`, the kind of gun, and a further value in the
  // description, the gun's name. The name comes second only behind an amount, so a Rifle entry
  // needs one, as all three have.
  if (challenge.type == EStarGame::KILL_ENEMY_WITH_GUN) {
    constexpr int kMainGuns = 0;  // whose first is the rifle
    mission.require += Text("|", kMainGuns);
    mission.valueDesc.push_back(TextOf(Localization0::M4A1));
  }
  return mission;
}

// Never less than on the easier difficulty.
float GoldFactor(int level, int difficulty) {
  // Pay grows with the level at a rate of each difficulty's own, so a harder one could fall behind
  // on some levels. It then takes the easier one's factor: if hard has 2.0 and crazy comes to 1.8,
  // crazy gets 2.0 too. The calls end at difficulty 0, which has nothing below it.
  const float own = kPayOfDifficulty[difficulty] * (1 + kMissionGoldPerLevel[difficulty] * level);
  return difficulty > 0 ? std::max(own, GoldFactor(level, difficulty - 1)) : own;
}

MissionDataRoot TableOf(int level, int difficulty) {
  MissionDataRoot root;
  MissionDataLevel& table = root.missionDataLevel;
  // The place counts, for the loop below takes gold and experience from the balance lists by the
  // same index: entry 0 pays for the win.
  table.missionData = {
      MissionData{
          .idDesc = Localization0::Mission_Clear, .type = EStarGame::CLEAR, .require = "0|0"},
      MissionOf(kAskedIn[level][0], difficulty), MissionOf(kAskedIn[level][1], difficulty)};
  // Gold is cut to tens after the division and experience to whole numbers, so 437.5 gold would be
  // stored as 430.
  for (int i = 0; i < 3; ++i) {
    const float pay = GoldFactor(level, difficulty);
    // Experience has one growth rate for all difficulties and, unlike gold, is not compared with
    // the easier ones.
    const float exp = kPayOfDifficulty[difficulty] * (1 + kMissionExpPerLevel * level);
    // The game pays only a part of the gold that stands in the table.
    table.missionData[i].gold =
        static_cast<int>(kMissionGold[i] * pay / 10 / GameConfig::DROP_GOLD_MISSION) * 10;
    table.missionData[i].Exp = static_cast<int>(kMissionExp[i] * exp);
  }
  table.Coin_Earn = kCoinGold + kCoinGoldPerLevel * level;
  // A level that is not in kBossLevels keeps the default idBoss.
  for (const BossLevel& end : kBossLevels)
    if (end.campaignLevel == level) table.idBoss = static_cast<int>(end.boss);
  return root;
}

}  // namespace

void AddStarMissions(TableFiles& files) {
  // In the order of the difficulty numbers, which also pick the pay and decide whether grenades
  // are replaced.
  const TablePath folders[] = {SPaths::PathMissionNormal, SPaths::PathMissionHard,
                               SPaths::PathMissionCrazy};
  for (int difficulty = 0; difficulty < 3; ++difficulty)
    for (int level = 0; level < GameConfig::CAMPAIGN_LEVEL_MAX; ++level)
      files.Add(folders[difficulty], "Level", level, TableOf(level, difficulty));
}

}  // namespace game
