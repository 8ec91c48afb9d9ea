#pragma once

#include <vector>

#include "progression/popups/WidePopup.h"

namespace game {

class BestSale;

// The offer of a day on which the server has announced a sale.
class BestSaleCalculator : public WidePopup {
 public:
  static constexpr std::string_view kTemplate = "Popup/SaleFromServer";

  std::vector<Ref<BestSale>> ListWeaponPopup;  // by main gun
  std::vector<Ref<BestSale>> ListCharPopup;    // for the second and third soldier
  Ref<BestSale> saleGem;

  void OnShow();
  void OnClose() override;

  // These show the offer that suits the player; false if there is none.
  bool SaleWeapon();
  bool SaleCharacter();

  BOOST_DESCRIBE_CLASS(BestSaleCalculator, (WidePopup), (ListWeaponPopup, ListCharPopup, saleGem),
                       (), ())
};

}  // namespace game
