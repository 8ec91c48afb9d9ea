#pragma once

#include <array>
#include <deque>

#include "core/persistence/RangedProfileData.h"
#include "core/persistence/TallyProfileData.h"

namespace game {

// How far the player is with a quest of the day.
class DailyQuestProfile {
 public:
  enum EStateDailyQuest : std::int32_t { NOT_DONE, DONE, COMPLETED };  // COMPLETED: paid

  // The same day of another year finds the old values.
  DailyQuestProfile(int slot, int dayOfYear, bool namesBosses = false);
  void Reset();
  void SetMode(int difficulty);
  bool GetMode(int difficulty) const { return Mode.at(difficulty); }

  RangedProfileData State;  // an EStateDailyQuest
  TallyProfileData Total;
  std::array<BoolProfileData, 3> Mode;         // whether it was last counted at this difficulty
  std::deque<BoolProfileData> IDLevelProfile;  // by boss of the map: it was counted today
};

}  // namespace game
