/*
 * Decides which enemies of the level carry coins, and keeps a pool of coins to show. OnInit
 * spreads the campaign's gold and prepares the pool; SetEnemyDropCoin spreads a given amount on
 * request. CreateCoin takes coins from the pool, and OnUpdate steps those in use once OnInit has
 * run.
 */
#include "level/pickups/CoinManager.h"

#include <numeric>

#include "core/data/DataLoader.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"

namespace game {
namespace {

constexpr std::string_view kTemplate = "GameObject/Items/Coin";
constexpr int kPreparedCoins = 12;
constexpr int kGoldOfCoin = 3;

// How gold is spread: each enemy without coins gets some by chance, until the gold is spent or all
// have been passed that can be.
struct CoinSpread {
  std::array<int, 10> coins;  // one of them for each enemy
  float chanceToPass;
};
constexpr CoinSpread kCampaign{{1, 1, 1, 2, 2, 2, 3, 3, 3, 3}, 0.7f};
constexpr CoinSpread kOnDemand{{2, 2, 2, 3, 3, 3, 4, 4, 5, 5}, 0.8f};

std::vector<EnemyDataInfo*> EnemiesOfLevel(bool fromTheEnd) {
  std::vector<EnemyDataInfo*> enemies;
  if (!DataLoader::LevelDataCurrent) return enemies;
  std::vector<Points>& points = DataLoader::LevelDataCurrent->points;
  // Turns round the order of the points only; enemies within a point keep theirs.
  for (size_t i = 0; i < points.size(); ++i)
    for (EnemyDataInfo& enemy :
         points[fromTheEnd ? points.size() - 1 - i : i].enemyData.enemyDataInfo)
      enemies.push_back(&enemy);
  return enemies;
}

// Enemies that were given coins count again in each round, so that it always ends.
void Spread(int& gold, const std::vector<EnemyDataInfo*>& enemies, const CoinSpread& spread) {
  size_t passed = 0;
  while (gold > 0 && !enemies.empty()) {
    for (EnemyDataInfo* enemy : enemies) {
      if (gold <= 0) return;
      // A chance of 0.7 to pass leaves about 3 in 10 enemies with coins in each round.
      if (RandomReal(0, 1) > spread.chanceToPass && !enemy->DropCoin) {
        enemy->DropCoin = true;
        enemy->ValueCoin = spread.coins[RandomBelow(0, static_cast<int>(spread.coins.size()))];
        // A value of 2 costs 6 gold. The last gift may cost more than is left: 4 gold and a value
        // of 3 end at -5.
        gold -= kGoldOfCoin * enemy->ValueCoin;
      }
      // Of two enemies, say the first alone gets coins in round one, so passed is 1. In round two
      // it counts again, passed is 2, and the second goes without.
      if (enemy->DropCoin && ++passed >= enemies.size()) return;
    }
  }
}

}  // namespace

void CoinManager::OnInit() {
  const GameMode& mode = GameMode::Instance();
  if (mode.IsSingle() && mode.IsCampaign()) SetEnemyDropCoinCampaign();
  coins_.Prepare(kPreparedCoins, kTemplate, object());
  isInit = true;
  showGold->OnInit();
}

void CoinManager::SetEnemyDropCoinCampaign() {
  // A reference: Spread lowers MAX_COIN_DROP itself, whereas SetEnemyDropCoin spends a copy.
  int& gold = Game().MAX_COIN_DROP;
  Log::Info("COIN_DROP:", gold);
  if (GameMode::Instance().EMode() != GameMode::TUTORIAL)
    Spread(gold, EnemiesOfLevel(true), kCampaign);
}

void CoinManager::SetEnemyDropCoin(int coinDrop) {
  Spread(coinDrop, EnemiesOfLevel(false), kOnDemand);
}

void CoinManager::CreateCoin(int value, float x, float y) {
  // Each unit of value becomes a coin of its own; zero or less makes none.
  for (int i = 0; i < value; ++i) coins_.Take(kTemplate, object(), {x, y}).Show();
}

void CoinManager::OnUpdate(float deltaTime) {
  if (isInit) coins_.ForEachInUse([&](Coin& coin) { coin.OnUpdate(deltaTime); });
}

void CoinManager::CoinCollected() { showGold->Show(); }

void CoinManager::DestroyAll() {
  coins_.ForEachInUse([](Coin& coin) { coin.object().Switch(false); });
}

}  // namespace game
