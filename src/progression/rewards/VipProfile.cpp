#include "progression/rewards/VipProfile.h"

#include "core/MakeArray.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "progression/daily/SpinProfile.h"

namespace game {

VipProfile::VipProfile()
    : hasGift_(MakeArray<9>([](int level) {
        return BoolProfileData(Text("korrin.inapp.vip.hasgif", level), true);
      })) {}

void VipProfile::SetPoint(int point) {
  point_.setValue(point);
  GetVipLevel();
}

void VipProfile::GetVipLevel() {
  const int before = std::exchange(level_, LevelAt(point_));
  if (level_ != before && level_ >= 0)
    ProfileManager::spinProfile->ShortenWait(Current()->dailyReward.ReducedTimeSpin);
}

const VipLevel* VipProfile::Current() const {
  const std::vector<VipLevel>& levels = DataLoader::vipData.Levels;
  return level_ >= 0 && level_ < static_cast<int>(levels.size()) ? &levels[level_] : nullptr;
}

int VipProfile::LevelAt(int point) {
  const std::vector<VipLevel>& levels = DataLoader::vipData.Levels;
  int level = static_cast<int>(levels.size()) - 1;
  while (level >= 0 && point < levels[level].point) --level;
  return level;
}

}  // namespace game
