#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "menus/cards/CardAttributeWeapon.h"
#include "menus/cards/CardWeapon.h"
#include "menus/growth/PriceButton.h"
#include "menus/growth/Standing.h"

namespace game {

// Sets the next rank beside the present one, before it is bought.
class RankUpPanel final : public Component {
 public:
  Ref<CardWeapon> cardOld, cardNew;
  std::vector<Ref<CardAttributeWeapon>> attributesOld, attributesNew;
  Ref<PriceButton> confirm;
  Ref<Button> close;

  void Fill(const Standing& now, const Standing& next,
            const std::vector<Ref<CardAttributeWeapon>>& table);
  void ShowFragments(MoneyUpgrade price);  // before and after; none for a price of 0

  BOOST_DESCRIBE_CLASS(RankUpPanel, (),
                       (cardOld, cardNew, attributesOld, attributesNew, confirm, close), (), ())
};

}  // namespace game
