#pragma once

#include <deque>
#include <functional>
#include <string>

namespace game {

struct InforAchievement;

// Counts for the achievements of `DataLoader`. All that it knows is in their profiles.
struct AchievementManager {
  struct InforQuest {
    int Coin = 0;  // gems
    int Exp = 0;
    const std::string& pathIcon;
    const InforAchievement& tier;

    std::string Desc() const;
  };
  // Told of each achievement that was moved; `isCompleted` if just now its tier was reached.
  using Told = std::function<void(bool isCompleted, const InforQuest& infor)>;

  static AchievementManager Instance() { return {}; }

  // Kills are counted in memory, until a tier is reached or `SaveProgress` is called.
  static void SaveProgress();
  static void MissionEnemy(int idEnemy, int idWeapon, int typeWeapon, const Told& onCompleted = {});

  static void MissionUnlockMap(const Told& onCompleted = {});
  static void MissionBossModeWin(const Told& onCompleted = {});
  static void MissionEarnCoin(int addCoin, const Told& onCompleted = {});
  static void MissionEarnStar(int totalStar, const Told& onCompleted = {});
  static void MissionWeaponShop(const Told& onCompleted = {});

  static bool CheckAchievement(int id);       // true once a tier, when it is reached
  static void ClearTier(int id);              // it was paid: the next one begins
  static bool hasCompleted();                 // something can be claimed
  static int GetAchivementCompleted();        // tiers that were reached
  static std::string AchievementCompleted();  // "3/85"

  static void AddAchievement(const InforAchievement& tier);
  // The icons of the last four tiers that were claimed, the oldest first.
  static std::deque<std::string> GetLastAchievement();
};

}  // namespace game
