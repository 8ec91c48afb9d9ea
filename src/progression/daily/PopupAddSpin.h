/*
 * Declares the popup that sells spin tickets for gold; its buttons change the number or buy, and
 * the labels show number and price.
 */
#pragma once

#include "engine/ui/Label.h"
#include "progression/popups/PopupBase.h"

namespace game {

// Sells tickets for the wheel.
class PopupAddSpin : public PopupBase {
 public:
  Ref<Label> txtGoldBuy, txtTotalSpin;
  // Set back to 1 at each opening, and never lower.
  int numberSpin = 1;

  void Show() override;
  void AddSpin(bool isUp);
  void OnBuy();
  void ShowTextSpin();

  BOOST_DESCRIBE_CLASS(PopupAddSpin, (PopupBase), (txtGoldBuy, txtTotalSpin, AddSpin, OnBuy), (),
                       ())

 private:
  int Price() const;  // gold
};

}  // namespace game
