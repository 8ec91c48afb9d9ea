/*
 * Readies a level's three stars after loading, tying each to its saved flag and limiting what it
 * pays.
 */
#include "progression/quests/StarMission.h"

#include "core/data/GameConfig.h"
#include "online/backend/RemoteConfigFirebase.h"

namespace game {

void MissionDataLevel::InitData(int level, std::string_view difficulty) {
  constexpr std::int32_t kMostGems = 2;
  const Ref<RemoteConfigFirebase>& remote = RemoteConfigFirebase::Instance();
  const double paidPart = remote ? remote->GetDoubleValue(RemoteConfigFirebase::DROP_GOLD_MISSION,
                                                          GameConfig::DROP_GOLD_MISSION)
                                 : GameConfig::DROP_GOLD_MISSION;
  for (int i = 0; i < static_cast<int>(missionData.size()); ++i) {
    MissionData& mission = missionData[i];
    // Numbers run on across levels: level 2 has 6, 7 and 8, so no two stars of a difficulty share
    // a key.
    const int number = level * static_cast<int>(missionData.size()) + i;
    mission.completed = std::make_shared<BoolProfileData>(
        Text("com.zandor.quillet.MissionData", number, difficulty), false);
    // Scales in place and drops fractions: 25 at 0.5 becomes 12. A second call would scale again.
    mission.gold = static_cast<std::int32_t>(mission.gold * paidPart);
    mission.MS = std::min(mission.MS, kMostGems);
  }
}

}  // namespace game
