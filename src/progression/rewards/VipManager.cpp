/*
 * Answers questions about the player's saved VIP state and about progress between levels. Two
 * scales are in use: an index with -1 for no level, and a shown number that is one higher.
 */
#include "progression/rewards/VipManager.h"

#include <algorithm>

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "engine/Utf8.h"
#include "progression/shop/InAppProfile.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

const VipProfile& Saved() { return ProfileManager::inAppProfile->vipProfile; }

int PointsOf(int shown) {
  const std::vector<VipLevel>& levels = DataLoader::vipData.Levels;
  // Shown 0 gives index -1 and so 0 points. Numbers past the top give the top's points, which
  // makes Span 0 there and the progress full.
  const int index = std::min<int>(shown, std::ssize(levels)) - 1;
  return index < 0 ? 0 : levels[index].point;
}

// With levels at 100 and 300 points, 150 points at shown number 1 give 50 here and 200 in Span, so
// "50/200" and 0.25. Points below the level count as 0 gained.
int Gained(int points, int shown) { return std::max(points, PointsOf(shown)) - PointsOf(shown); }
int Span(int shown) { return PointsOf(shown + 1) - PointsOf(shown); }

}  // namespace

int VipManager::Exp() { return Saved().Point(); }

const VipLevel* VipManager::GetVipCurrent() { return Saved().Current(); }

int VipManager::LevelCurrent() { return Saved().level() + 1; }

int VipManager::LevelCurrent(int points) { return VipProfile::LevelAt(points); }

float VipManager::ExpCurrent01(int points, int shown) {
  return Span(shown) > 0 ? Clamp01(static_cast<float>(Gained(points, shown)) / Span(shown)) : 1;
}

std::string VipManager::ExpCurrent(int points, int shown) {
  return Span(shown) > 0 ? Text(Gained(points, shown), "/", Span(shown))
                         : UpperCase(GetText(Localization0::Maximum));
}

const VipReward& VipManager::Benefits() {
  // Static, because the function returns a reference that must outlive the call.
  static const VipReward kNone;
  return GetVipCurrent() ? GetVipCurrent()->dailyReward : kNone;
}

InforReward VipManager::Doubled(const InforReward& line) {
  // Without a level the mark is -1, which InforReward treats as no VIP mark.
  return {line.item, 2 * line.amount, Saved().level()};
}

}  // namespace game
