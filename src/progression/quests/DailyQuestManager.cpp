#include "progression/quests/DailyQuestManager.h"

#include <numeric>
#include <vector>

#include "core/Calendar.h"
#include "core/MakeArray.h"
#include "progression/quests/DailyQuestProfile.h"

namespace game {

struct DailyQuestManager::Saved {
  std::array<RangedProfileData, maxQuest> idMission = MakeArray<maxQuest>([](int slot) {
    return RangedProfileData(
        Text("com.mirodane.kelvastor2.DailyQuestManager.dailyquest.mission", slot), 0, 0, MAX - 1);
  });
  // The day of the year of the last draw.
  IntProfileData day{"com.mirodane.kelvastor2.DailyQuestManager.dailyquest3", -1};
  std::unique_ptr<std::array<DailyQuestProfile, maxQuest>> quests;
};

DailyQuestManager& DailyQuestManager::Instance() {
  static DailyQuestManager instance;
  return instance;
}

void DailyQuestManager::GetData() {
  using Quests = std::array<DailyQuestProfile, maxQuest>;
  saved_ = std::make_shared<Saved>();
  const int today = DayOfYear();
  const bool isNewDay = saved_->day != today;
  if (isNewDay) {
    saved_->day.setValue(today);
    Draw();
  }
  saved_->quests.reset(
      new Quests(MakeArray<maxQuest>([&](int slot) { return DailyQuestProfile(slot, today); })));
  if (isNewDay)
    for (DailyQuestProfile& quest : *saved_->quests) quest.Reset();
}

// The first two slots have quests of their own; the last quest is never drawn.
void DailyQuestManager::Draw() {
  std::vector<int> pool(MAX);
  std::iota(pool.begin(), pool.end(), 0);
  for (int slot = 0; slot < maxQuest; ++slot) {
    const int id = slot == 0   ? RandomUpTo(0, 1)
                   : slot == 1 ? RandomUpTo(3, 4)
                               : pool[RandomBelow(0, static_cast<int>(pool.size()) - 1)];
    std::erase(pool, id);
    saved_->idMission[slot].setValue(id);
  }
}

int DailyQuestManager::IdMission(int slot) const { return saved_->idMission.at(slot); }
DailyQuestProfile& DailyQuestManager::Profile(int slot) const { return saved_->quests->at(slot); }

}  // namespace game
