#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "rtl_text/TextLocalization.h"

namespace game {

enum class INAPP_TYPE : int;

// Offers to go on after a death. The first time it costs gold, then gems, which only VIPs are
// offered. The scene stands still as long as its object is active. A video pays too.
class PopupRescue : public Component {
 public:
  std::vector<TextLocalization> listTextLocalization;
  Ref<SceneObject> objChild;  // the offer; only the count down stands outside
  Ref<Label> txtCoin, txtMS;  // what the player owns
  Ref<SceneObject> TH1, TH2;  // the offer for gold and the one for gems
  Ref<SceneObject> objOffer;  // tells of a sale of gems
  Ref<Button> objButtonGold, objButtonGem, objButtonVideo;
  Ref<SceneObject> objEffectGold, objEffectVideo;  // one of the two buttons shines
  Ref<Label> txtGold, txtGem;                      // the prices
  Ref<Label> txtTimeCountdown;                     // s left to decide
  Ref<Label> txtTimeDelay;                         // s until play goes on

  int GoldRevive = 1000;       // the price
  int TotalReviveWithGem = 0;  // offers left in this level

  void Show();  // without effect if there is no offer left
  void ReviveWithGold();
  void ReviveWithGem();
  void ReviveWithVideo();
  void ShowPopupCoin();
  void ShowPopupMS();
  void ReviveSuccess(float percent);
  void Cancel();  // he rather loses

  void AtCreation() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(PopupRescue, (),
                       (listTextLocalization, objChild, txtCoin, txtMS, TH1, TH2, objOffer,
                        objButtonGold, objButtonGem, objButtonVideo, objEffectGold, objEffectVideo,
                        txtGold, txtGem, txtTimeCountdown, txtTimeDelay, ReviveWithGold,
                        ReviveWithGem, ReviveWithVideo, ShowPopupCoin, ShowPopupMS, Cancel),
                       (), ())

 private:
  void Open(bool forGold);
  void GoOn();
  void ShowWhatHeCanPay();
  void ShowShop(INAPP_TYPE type);
  void StartCountDown(float percent);
  Routine IECountDown(float percent);

  bool isShowGold_ = false;  // that offer was made
  bool isRunning_ = false;   // the time to decide
  float time_countdown_ = 0;
};

}  // namespace game
