/*
 * Gives each tier a saved total and state of its own, and derives the current tier from those
 * states.
 */
#include "progression/quests/AchievementProfile.h"

namespace game {

AchievementProfile::Tier::Tier(std::string_view place)
    : Total(Text("com.tessaly.zandor.quillet.Achievement.Number_14", place)),
      State(Text("com.tessaly.zandor.quillet.Achievement.State.Number_14", place), DOING, DOING,
            CLEAR) {}

AchievementProfile::AchievementProfile(int achievement, int tierCount)
    : Tiers(LoadTiers(achievement, tierCount)),
      ResidueNumber(Text("com.mirodane.kelvastor2.Achievement.ResidueNumberProfile.", achievement),
                    0) {}

std::deque<AchievementProfile::Tier> AchievementProfile::LoadTiers(int achievement, int tierCount) {
  std::deque<Tier> tiers;
  // The second tier of achievement 3 is kept under "3.Index1".
  for (int tier = 0; tier < tierCount; ++tier)
    tiers.emplace_back(Text(achievement, ".Index", tier));
  return tiers;
}

// CLEAR, CLEAR, DOING gives 2. When all are CLEAR it stays on the last; without tiers it gives 0,
// and Current() throws.
int AchievementProfile::LevelCurrent() const {
  int tier = 0;
  while (tier + 1 < std::ssize(Tiers) && Tiers[tier].State == CLEAR) ++tier;
  return tier;
}

}  // namespace game
