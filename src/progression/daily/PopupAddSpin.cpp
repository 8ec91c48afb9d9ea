/*
 * Lets the player set a number of tickets, shows what they cost in gold and sells them. The price
 * is worked out afresh from the number each time, so the label and the payment follow the same
 * rule.
 */
#include "progression/daily/PopupAddSpin.h"

#include <cmath>

#include "core/data/DataArray.h"
#include "progression/Prices.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/VipData.h"
#include "progression/rewards/VipManager.h"

namespace game {

void PopupAddSpin::Show() {
  PopupBase::Show();
  numberSpin = 1;
  ShowTextSpin();
}

int PopupAddSpin::Price() const {
  const double each = world().resources.Load<DataArray>("Spin/SpinByCoin")->intDatas.at(0);
  const double part = Clamp01(1 - VipManager::Benefits().ReducedPriceTicketSpin);
  // Rounded once, for the whole purchase: 3 tickets at 500 with a reduction of 0.2 cost 0.8 * 3 *
  // 500 = 1200.
  return static_cast<int>(std::lround(part * numberSpin * each));
}

void PopupAddSpin::AddSpin(bool isUp) {
  PopupManager::Click();
  numberSpin = std::max(numberSpin + (isUp ? 1 : -1), 1);
  ShowTextSpin();
}

void PopupAddSpin::ShowTextSpin() {
  txtTotalSpin->text = Text(numberSpin);
  txtGoldBuy->text = Text(Price());
  txtGoldBuy->color = CanAfford({Item::Gold, Price()}) ? Color() : kTooDear;
}

void PopupAddSpin::OnBuy() {
  if (Pay({{Item::Gold, Price()}}, "BuySpin"))
    PopupManager::SaveReward(Item::Ticket_Spin, numberSpin, "BuySpin");
  // Closes even if the payment was refused.
  OnClose();
}

}  // namespace game
