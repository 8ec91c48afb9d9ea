#pragma once

#include <array>
#include <functional>
#include <memory>
#include <string>

#include "core/Calendar.h"
#include "progression/quests/DailyQuestType1.h"
#include "progression/rewards/Item.h"

namespace game {

class DailyQuestProfile;

// The quests of the day. Fights and menus tell it what happens; until `GetData` it counts nothing.
class DailyQuestManager {
 public:
  static constexpr int MAX = 31;
  static constexpr int maxQuest = 8;  // a day

  struct InforQuest {
    EDailyQuest Type{};
    int amount = 0;
    Item item{};
    const DailyQuestType1& quest;

    std::string Desc() const;
  };
  // Told of each quest that was moved; `isCompleted` if just now it reached its goal.
  using Told = std::function<void(bool isCompleted, const InforQuest& infor)>;

  struct Progress {
    int requirement;  // -1 for a kind that has none
    int total;
  };

  static DailyQuestManager& Instance();

  bool isTest = false;  // for developers: nothing is drawn or counted
  std::array<DailyQuestType1, maxQuest> DailyQuests;

  void GetData();        // at the start of the game; a new day draws new quests
  LocalTime endOfDay{};  // of that start; who plays on keeps his quests until the next one
  int IdMission(int slot) const;
  DailyQuestProfile& Profile(int slot) const;
  InforQuest InforOf(int slot) const;
  std::array<EDailyQuest, maxQuest> GetTypeMission() const;
  Progress GetTotal(int slot) const;
  bool CheckMission(int slot, int requirement);  // true once, when it is reached
  int CheckDailyQuest() const;                   // the last slot that can be claimed, or -1

  // Kills and combos are counted in memory, until a quest is completed or `SaveProgress` is called.
  void SaveProgress();
  void MissionEnemy(int idEnemy, int idWeapon, int typeWeapon, const Told& onCompleted = {});
  void Combo(int maxCombo, int type, int id, const Told& onCompleted = {});

  void MisionBooster(int booster, const Told& onCompleted = {});
  void MissionBoss(int map, int id, const Told& onCompleted = {});
  // `isRevive`: he has won without reviving. `isUnLocked`: the win has opened a map.
  void Level(int map, int level, int totalStar, bool isRevive, bool isUnLocked, bool isNewLevel,
             const Told& onCompleted = {});
  void Transfer(const Told& onCompleted = {});

  void MissionWeaponShop(const Told& told = {}) { CountFirst(EDailyQuest::WEAPON_SHOP, told); }
  void MissionCharacterShop(const Told& told = {}) {
    CountFirst(EDailyQuest::CHARACTER_SHOP, told);
  }
  void MissionLuckySpin(const Told& told = {}) { CountFirst(EDailyQuest::LUCKY_SPIN, told); }
  void MissionGacha(const Told& told = {}) { CountFirst(EDailyQuest::LUCKY_GACHA, told); }
  void MissionFinishPvP(const Told& told = {}) { CountFirst(EDailyQuest::PVP_FINISH, told); }
  void MissionWinPvP(const Told& told = {}) { CountFirst(EDailyQuest::PVP_WIN, told); }
  void MissionBossModeFinish(const Told& told = {}) {
    CountFirst(EDailyQuest::BOSS_MODE_FINISH, told);
  }
  void MissionBossModeWin(const Told& told = {}) { CountFirst(EDailyQuest::BOSS_MODE_WIN, told); }

 private:
  struct Saved;

  void Draw();
  bool IsCounting() const { return saved_ && !isTest; }
  template <class Visit>
  void ForEachOf(EDailyQuest kind, const Visit& visit);
  template <class Visit>
  void ForEachAtThisDifficulty(EDailyQuest kind, const Visit& visit);
  void CountFirst(EDailyQuest kind, const Told& onCompleted);
  void Count(int slot, int requirement, const Told& onCompleted);
  void Report(int slot, int requirement, const Told& onCompleted);

  std::shared_ptr<Saved> saved_;
};

}  // namespace game
