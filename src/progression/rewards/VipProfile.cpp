/*
 * Derives the player's VIP level from saved points and pays out the gifts of the levels. The level
 * itself is not saved, so GetVipLevel has to run once the table of levels is loaded; SetPoint runs
 * it after each change.
 */
#include "progression/rewards/VipProfile.h"

#include "core/MakeArray.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "progression/daily/SpinProfile.h"
#include "progression/popups/PopupParts.h"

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
  // The level starts as Vip1, so a first search that finds Vip1 counts as no change. Current()
  // cannot be null here, since LevelAt found the row in the same table.
  if (level_ != before && level_ != Vip0)
    ProfileManager::spinProfile->ShortenWait(Current()->dailyReward.ReducedTimeSpin);
}

const VipLevel* VipProfile::Current() const {
  const std::vector<VipLevel>& levels = DataLoader::vipData.Levels;
  return level_ >= 0 && level_ < static_cast<int>(levels.size()) ? &levels[level_] : nullptr;
}

int VipProfile::LevelAt(int point) {
  const std::vector<VipLevel>& levels = DataLoader::vipData.Levels;
  // Searches from the top down: with thresholds 10, 50 and 100, 60 points give level 1, and 5
  // points give -1.
  int level = static_cast<int>(levels.size()) - 1;
  while (level >= 0 && point < levels[level].point) --level;
  return level;
}

bool VipProfile::HasAnyGift() const {
  for (int level = 0; level <= level_; ++level)
    if (HasGift(level)) return true;
  return false;
}

void VipProfile::ReceiveGift(E_VipGiftStyle style, int level) {
  const bool isOnce = style == E_VipGiftStyle::Rewards;
  const VipLevel& row = DataLoader::vipData.Levels.at(level);
  const VipReward& gift = isOnce ? row.nowReward : row.dailyReward;
  GrantAll(LinesOf(gift.items, gift.amounts),
           Text("Vip:", level, "_GiftStyle:", isOnce ? "Rewards" : "Benefits"));
  // Daily items leave the flag alone; only the one-time gift uses it up.
  if (isOnce) ReceivedGift(level);
}

}  // namespace game
