#pragma once

namespace game {

// Where the player chooses a level.
struct FormCampaign {
  static inline bool isCampaignContinue = false;  // it opens at the level that is next
};

}  // namespace game
