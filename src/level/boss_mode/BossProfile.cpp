/*
 * Loads what is saved about one boss and works out from the campaign whether he is open. The flags
 * default to false and have one key for each difficulty, completed by the boss id.
 */
#include "level/boss_mode/BossProfile.h"

#include "core/MakeArray.h"
#include "core/persistence/ProfileManager.h"
#include "menus/campaign/CampaignProfile.h"

namespace game {
namespace {

std::array<BoolProfileData, 3> LoadFlags(const std::array<const char*, 3>& keys, int id) {
  // The place in the list is the difficulty, so the keys must stay in the order 0 to 2.
  return MakeArray<3>([&](int mode) { return BoolProfileData(Text(keys[mode], id), false); });
}

}  // namespace

BossProfile::BossProfile(int id)
    : unlockModes_(LoadFlags({"zandor.quillet.boss_mode.unlock_normal.boss",
                              "zandor.quillet.boss_mode.unlock_hard.boss",
                              "zandor.quillet.boss_mode.unlock_supper_hard.boss"},
                             id)),
      timesPlay_(Text("zandor.quillet.boss_mode.times_play.boss", id), 0),
      receivedLuckys_(LoadFlags(
          {"zandor.quillet.boss.normal.received.lucky", "zandor.quillet.boss.hard.received.lucky",
           "zandor.quillet.boss.supper_hard.received.lucky"},
          id)) {}

int BossProfile::LevelOfBoss(int bossId) {
  // Indexed by boss id: 0 gives level 3, 8 gives level 14. Ids outside the table give -1, like the
  // bosses that no level opens.
  constexpr std::array kLevels{3,  1,  5,  7,  10, 11, -1, -1, 14, 16,
                               -1, 19, 21, 23, 25, 29, 13, 17, -1};
  return bossId >= 0 && bossId < static_cast<int>(kLevels.size()) ? kLevels[bossId] : -1;
}

bool BossProfile::CheckUnlockBoss(int bossId) {
  const int level = LevelOfBoss(bossId);
  // The level is checked first, since -1 must not index the maps.
  return level >= 0 && ProfileManager::_CampaignProfile->MapsProfile[level].GetStar(0) > 0;
}

}  // namespace game
