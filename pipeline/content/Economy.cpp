/*
 * Simulates a player going through the campaign, to show whether income keeps up with the power
 * that levels ask for. Before each level he spends what he has, his state is recorded as a stage,
 * and then he is paid for winning. His purse, stars and experience live in `Player`, but upgrades
 * go into the shared profiles of `ProfileManager`, from which the total power is read. Tables and
 * profiles have to be loaded first, and a second run starts from the upgrades that the first one
 * left.
 */
#include "pipeline/content/Economy.h"

#include <cmath>
#include <cstdio>
#include <map>

#include "core/data/AtLevel.h"
#include "core/data/DataEVL.h"
#include "core/data/DataLoader.h"
#include "core/data/LevelZone.h"
#include "core/data/ReadTable.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "pipeline/content/Balance.h"
#include "player/KorrinProfile.h"
#include "progression/rewards/PowerManager.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr int kGoldOfTheTutorial = 500;
constexpr int kGemsOfABoss = 5;
constexpr float kCoinsFound = 0.5f;  // of those that may drop
// Also the number of entries of a level's missionData that are paid, from the first on.
constexpr int kStars = 2;            // a level

class Player {
 public:
  explicit Player(int mainGun) : wanted_(*ProfileManager::weaponsRifle.at(mainGun)) {
    Get(Item::Gold, kGoldOfTheTutorial);
  }

  // The gun comes first as long as the next level asks for more power. Then each upgrade goes to
  // the one that is behind.
  void Spend(int askedPower) {
    const GunValue& value = wanted_.Gun_Value;
    // Tried again before each level until the price is there. A failed try costs nothing, and the
    // upgrades below then go to the first gun.
    if (!wanted_.GetGunBuy() && Pay(value.CurrencyUnlock, value.ValueUpgrade(0)))
      wanted_.SetGunBuy(true);
    // The work is done in the condition: power is read anew after each upgrade, and the loop ends
    // when it suffices or the gun can't be paid for.
    while (PowerManager::TotalPower() < askedPower && UpgradeGun()) {
    }
    // The gun may lead by two levels. With the soldier at 3, a gun at 5 is still tried first,
    // while at 6 the soldier is. If the first choice can't be paid, the other is tried, and the
    // loop ends when both fail.
    while (gun().GetLevelUpgrade() <= soldier.LevelUpgrade + 2 ? UpgradeGun() || UpgradeSoldier()
                                                               : UpgradeSoldier() || UpgradeGun()) {
    }
  }

  void Win(int level) {
    const MissionDataLevel& table = DataLoader::missionDataRoot_Normal[level].missionDataLevel;
    for (int star = 0; star < kStars; ++star) {
      Get(Item::Gold, table.missionData[star].gold);
      exp_ += table.missionData[star].Exp;
    }
    // Fractions are dropped: 75 coins give 37.
    Get(Item::Gold, static_cast<int>(static_cast<float>(table.Coin_Earn) * kCoinsFound));
    if (table.idBoss >= 0) Get(Item::Gem, kGemsOfABoss);
    // Has to follow the stars above, which add the experience that ranks are reached with.
    TakeRanks();
    TakeStars(level / GameConfig::CAMPAIGN_LEVEL_MAX_INMAP);
  }

  int Has(Item item) const { return owned_.contains(item) ? owned_.at(item) : 0; }
  int earnedGold() const { return earnedGold_; }

  // Asked anew at each use, because buying the wanted gun in `Spend` changes the answer.
  WeaponProfile& gun() const { return wanted_.GetGunBuy() ? wanted_ : First(); }
  KorrinProfile& soldier = *ProfileManager::korrins[0];

 private:
  static WeaponProfile& First() { return *ProfileManager::weaponsRifle[0]; }
  static int GemsOfRank(int rank) {
    return static_cast<int>(GameConfig::DEFAULT_GEM_RANKUP) * (rank + 1);
  }
  // Earned gold only grows. `Pay` leaves it alone, so it can be compared with what is left.
  void Get(Item item, int amount) {
    owned_[item] += amount;
    if (item == Item::Gold) earnedGold_ += amount;
  }
  bool Pay(Item item, int amount) {
    if (Has(item) < amount) return false;
    owned_[item] -= amount;
    return true;
  }
  // Gems are checked before fragments are taken. Otherwise a lack of gems would be noticed with
  // the fragments already gone.
  bool PayBoth(int gems, Item fragment, int fragments) {
    return Has(Item::Gem) >= gems && Pay(fragment, fragments) && Pay(Item::Gem, gems);
  }

  // Raises the level, or the rank once the levels of this rank are used up. Levels count from 0,
  // so with ten levels a rank, level 9 would be the last before a rank is needed. Returns false if
  // nothing was bought, which is what ends the loops in `Spend`.
  bool UpgradeGun() {
    const int level = gun().GetLevelUpgrade();
    const int rank = gun().GetRankUpped();
    const GunValue& value = gun().Gun_Value;
    if (level + 1 < balance::kLevelsOfRank * (rank + 1)) {
      const bool canPay = Pay(value.GetItemID(level + 1), value.ValueUpgrade(level + 1));
      if (canPay) gun().SetLevelUpgrade(level + 1);
      return canPay;
    }
    constexpr int kGemsForFirstGun = 10;
    const int gems = &gun() == &First() ? kGemsForFirstGun : GemsOfRank(rank);
    // Rank 2 is the last. It is tested first, so no cost is looked up beyond it.
    if (rank == 2 || !PayBoth(gems, value.CurrencyRankUp, value.CostRankUp.at(rank))) return false;
    // The setter takes the rank with the gun's base rank included, while `rank` counts from that
    // base.
    gun().SetRankUpped(gun().GetRankBase() + rank + 1);
    return true;
  }

  // Works like `UpgradeGun`, except that item and price are looked up by the present level, not
  // the next.
  bool UpgradeSoldier() {
    const int level = soldier.LevelUpgrade;
    const int rank = soldier.RankUpped;
    if (level + 1 < balance::kLevelsOfRank * (rank + 1)) {
      const bool canPay = Pay(soldier.GetItemID(level), soldier.ValueUpgrade(level));
      if (canPay) soldier.LevelUpgrade.setValue(level + 1);
      return canPay;
    }
    if (rank == 2 ||
        !PayBoth(GemsOfRank(rank), soldier.CurrencyRankUp, soldier.CostRankUp.at(rank)))
      return false;
    soldier.RankUpped.setValue(rank + 1);
    return true;
  }

  // One win can lift him by several ranks, each of which pays. Experience is a running total and
  // is not used up. He starts at rank 0, whose own reward is not paid.
  void TakeRanks() {
    while (rank_ + 1 < static_cast<int>(DataLoader::rankInfor.size()) &&
           exp_ >= DataLoader::rankInfor[rank_ + 1].Exp) {
      const RankInfor& reached = DataLoader::rankInfor[++rank_];
      Get(Item::Gold, reached.Gold);
      Get(Item::Gem, reached.Gem);
    }
  }

  // A chest opens when the map's stars pass a multiple of 12. With two stars a win that is the
  // sixth win: 10 stars become 12, the quotient goes from 0 to 1, and chest 0 is paid. Two stars
  // can't pass two chests at once.
  void TakeStars(int map) {
    constexpr int kStarsOfAChest = 12;
    const int before = stars_[map] / kStarsOfAChest;
    stars_[map] += kStars;
    if (stars_[map] / kStarsOfAChest == before) return;
    const auto& chests = DataLoader::starGift.listMap.at(map).listRewardByDifficult.at(0);
    const listRewardByAmountStar& chest = chests.listRewardByAmountStar.at(before);
    for (size_t i = 0; i < chest.id.size(); ++i) Get(chest.id[i], chest.value.at(i));
  }

  WeaponProfile& wanted_;
  std::map<Item, int> owned_;
  std::map<int, int> stars_;  // by map
  int earnedGold_ = 0;
  int exp_ = 0;
  int rank_ = 0;
};

int EnemyLevelOf(int campaignLevel) {
  const std::string path = Tables::Path(SPaths::PathMapCampaign, "Level", campaignLevel);
  return ReadLevelData(Tables::Read(path), path).level;
}

// Skips `level` lines and reads the number after the first space. In "1 250", newline, "2 300",
// level 1 gives 300. The table needs such a line for each level of the campaign.
int AskedPower(const std::string& table, int level) {
  size_t line = 0;
  for (; level > 0; --level) line = table.find('\n', line) + 1;
  return std::atoi(table.c_str() + table.find(' ', line));
}

}  // namespace

std::vector<Stage> PlayCampaign(int mainGun) {
  const std::string asked =
      Tables::Read(Tables::Path(SPaths::PathPowerCampaign, "Campaign", 0), ".txt");
  const auto rifleman = World::Current().resources.Load<DataEVL>("Charactor/Enemies/EnemyAkm");
  std::vector<Stage> stages;
  Player player(mainGun);
  for (int level = 0; level < GameConfig::CAMPAIGN_LEVEL_MAX; ++level) {
    const int askedPower = AskedPower(asked, level);
    player.Spend(askedPower);
    const int enemyLevel = EnemyLevelOf(level);
    const EVL& enemy = AtLevel(rifleman->datas, enemyLevel);
    // An even division still counts one more shot: 100 health at 40 a shot takes 3, and so does
    // 100 at 50.
    const float shots =
        std::floor(enemy.hp / player.gun().GetOption(EOptionWeaponProfile::DAMAGED)) + 1;
    // Recorded after spending and before winning, so this level's own pay is not in it yet. A hit
    // is reckoned at twice the enemy's damage: 100 health against 15 gives 100 / 30, rounded up to
    // 4.
    stages.push_back(
        {.enemyLevel = enemyLevel,
         .askedPower = askedPower,
         .power = PowerManager::TotalPower(),
         .gunLevel = player.gun().GetLevelUpgrade(),
         .gunPower = std::max(player.gun().Power(), ProfileManager::weaponsRifle[0]->Power()),
         .soldierLevel = player.soldier.LevelUpgrade,
         .earnedGold = player.earnedGold(),
         .gold = player.Has(Item::Gold),
         .gems = player.Has(Item::Gem),
         .secondsToKill = shots * player.gun().GetOption(EOptionWeaponProfile::FIRE_RATE),
         .hitsToDie = static_cast<int>(std::ceil(player.soldier.HP() / (2 * enemy.damage)))});
    player.Win(level);
  }
  return stages;
}

std::string Describe(const std::vector<Stage>& stages) {
  std::string table =
      "level  enemies   asked   power   gun  soldier  kill s  hits   earned    gold   gems\n";
  for (size_t i = 0; i < stages.size(); ++i) {
    const Stage& stage = stages[i];
    // A row takes 84 characters at the widths below. Longer numbers would widen it, and snprintf
    // cuts what does not fit.
    char line[128];
    std::snprintf(line, sizeof line, "%5zu %8d %7d %7d %5d %8d %7.2f %5d %8d %7d %6d\n", i + 1,
                  stage.enemyLevel, stage.askedPower, stage.power, stage.gunLevel + 1,
                  stage.soldierLevel + 1, stage.secondsToKill, stage.hitsToDie, stage.earnedGold,
                  stage.gold, stage.gems);
    table += line;
  }
  return table;
}

}  // namespace game
