/*
 * Checks how CoinManager spreads a level's gold over its enemies, and that a coin counts once.
 * LevelTest's Add switches the manager off, so the test itself calls the method that spreads the
 * gold.
 */
#include "level/pickups/CoinManager.h"

#include "core/EventDispatcher.h"
#include "core/data/TagString.h"
#include "engine/physics/Collider.h"
#include "tests/level/LevelTest.h"

namespace game {
namespace {

class CoinManagerTest : public LevelTest {
 protected:
  // Gold that the level's enemies hold.
  static int Hidden() {
    // One coin in ValueCoin is worth 3 gold.
    int gold = 0;
    for (const Points& point : DataLoader::LevelDataCurrent->points)
      for (const EnemyDataInfo& enemy : point.enemyData.enemyDataInfo) gold += 3 * enemy.ValueCoin;
    return gold;
  }
  CoinManager& coins = Add<CoinManager>("Coins");
};

TEST_F(CoinManagerTest, TheGoldOfALevelIsHiddenInItsEnemies) {
  struct Case {
    int enemies, gold, least, most;
  };
  // With plenty of gold, 20 enemies hold at most 180, or 9 each on average. For 30 gold up to 38
  // may be hidden, which leaves MAX_COIN_DROP at -8.
  for (const Case& c : {Case{20, 0, 0, 0}, {20, 30, 30, 38}, {20, 100000, 3, 180}, {0, 60, 0, 0}}) {
    DataLoader::LevelDataCurrent = std::make_shared<LevelData>();
    // The first point stays without enemies, so an empty one is covered as well.
    DataLoader::LevelDataCurrent->points.resize(2);
    DataLoader::LevelDataCurrent->points[1].enemyData.enemyDataInfo.resize(c.enemies);
    game.MAX_COIN_DROP = c.gold;
    coins.SetEnemyDropCoinCampaign();
    EXPECT_GE(Hidden(), c.least) << c.gold;
    EXPECT_LE(Hidden(), c.most) << c.gold;
    EXPECT_EQ(game.MAX_COIN_DROP, c.gold - Hidden());
  }
}

struct Purse : Component {
  void Count() { ++coins; }
  int coins = 0;
};

TEST_F(CoinManagerTest, ACoinCountsOnceThoughItIsTouchedTwice) {
  Purse& purse = world.Create("Purse").Add<Purse>();
  EventDispatcher::RegisterListener(EventID::COIN_COLLECTED, &purse, &Purse::Count);
  player.tag = TagString::KORRIN;
  Collider& hand = player.Add<BoxCollider>();
  Coin& coin = world.Create("Coin").Add<Coin>();
  coin.TriggerEntered(hand);
  // The coin is already collected, so this must not raise the event again.
  coin.TriggerEntered(hand);
  EXPECT_EQ(purse.coins, 1);
  EXPECT_FALSE(coin.object().isActive());
}

}  // namespace
}  // namespace game
