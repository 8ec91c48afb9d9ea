#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Event.h"
#include "engine/ui/Label.h"

namespace game {

class PopupBase;
class PopupWinLost;

// What the result screen asks of the player: a video for more gold, a look at a sale, a rating.
class ResultOffers : public Component {
 public:
  enum class Sale { FromServer, DoubleGem, StarterPack, Daily, DailyRandom };

  Ref<SceneObject> btn_Bonus, objDropGem;
  Ref<Label> txtCoinVideoReward;
  int goldBase = 500;
  int goldBonusEachLevel = 40;

  int CoinVideoReward = 0;
  bool isReceived = false;
  bool hasSaleFromServer = false;
  Event<Sale> saleIsDue;

  void SetGoldVideoBonus();
  void OnDoubleGold();
  bool OnShowSale();  // after every loss, and after every third game
  void OnShowSalePack();
  void OnShowDailySaleRandom() { saleIsDue(Sale::DailyRandom); }
  bool CloseSale();  // false: none was open
  bool ShowPopupRate();

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(ResultOffers, (),
                       (btn_Bonus, objDropGem, txtCoinVideoReward, goldBase, goldBonusEachLevel,
                        OnDoubleGold, OnShowDailySaleRandom),
                       (), ())

 private:
  PopupWinLost& screen() const;
  int DrawBonus() const;
  void PayBonus();
  void OpenSale(Sale sale);
  template <class Popup>
  Popup& MakeSale();

  Ref<PopupBase> sale_;
};

}  // namespace game
