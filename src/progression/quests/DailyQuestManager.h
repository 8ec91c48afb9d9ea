#pragma once

#include <memory>

namespace game {

class DailyQuestProfile;

// The quests of the day.
class DailyQuestManager {
 public:
  static constexpr int MAX = 31;
  static constexpr int maxQuest = 8;  // a day

  static DailyQuestManager& Instance();

  void GetData();  // at the start of the game; a new day draws new quests
  int IdMission(int slot) const;
  DailyQuestProfile& Profile(int slot) const;

 private:
  struct Saved;
  void Draw();
  std::shared_ptr<Saved> saved_;
};

}  // namespace game
