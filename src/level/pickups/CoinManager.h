#pragma once

#include <boost/describe/class.hpp>
#include <span>

#include "core/Copies.h"
#include "gameplay/ShowGoldUI.h"
#include "level/pickups/Coin.h"

namespace game {

// The coins of a play scene. At the start it spreads the level's gold over its enemies.
class CoinManager : public Component {
 public:
  Ref<ShowGoldUI> showGold;
  bool isInit = false;

  void OnInit();
  void OnUpdate(float deltaTime);
  void CreateCoin(int value, float x, float y);  // `value` coins
  void CoinCollected();                          // hears of each one that is picked up
  void DestroyAll();

  // Spreads the gold that the game manager holds, from the end of the level back.
  void SetEnemyDropCoinCampaign();
  void SetEnemyDropCoin(int coinDrop);

  BOOST_DESCRIBE_CLASS(CoinManager, (), (showGold), (), ())

 private:
  Copies<Coin> coins_;
};

}  // namespace game
