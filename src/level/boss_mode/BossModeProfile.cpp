/*
 * Builds the saved state of boss mode: a reward and a record by boss id, and win and play counts
 * whose keys end in the difficulty. A changed key would lose the count saved under the old one.
 */
#include "level/boss_mode/BossModeProfile.h"

#include "core/MakeArray.h"

namespace game {
namespace {

std::array<IntProfileData, 3> LoadCounts(std::string_view key) {
  return MakeArray<3>([key](int mode) { return IntProfileData(Text(key, mode), 0); });
}

}  // namespace

BossModeProfile::BossModeProfile()
    : bossReward(MakeArray<kBossCount>([](int id) { return BossModeReward(id); })),
      bossProfiles(MakeArray<kBossCount>([](int id) { return BossProfile(id); })),
      winCount_(LoadCounts("zandor.quillet.bossmode.win.count.")),
      playCount_(LoadCounts("zandor.quillet.bossmode.play.count.")) {}

}  // namespace game
