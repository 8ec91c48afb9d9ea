/*
 * A panel that only displays: its owner works out both standings and the attribute table, and
 * passes them to Fill before the player decides.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "menus/cards/CardAttributeWeapon.h"
#include "menus/cards/CardWeapon.h"
#include "menus/growth/PriceButton.h"
#include "menus/growth/Standing.h"

namespace game {

// Tells what the next level brings, before it is bought.
class UpgradePanel final : public Component {
 public:
  Ref<CardWeapon> card;
  std::vector<Ref<CardAttributeWeapon>> attributes;
  Ref<Label> txtLevel, txtLevelNext, txtPower, txtPowerNext;
  // Fill touches neither button, so price and click handlers have to be set from outside.
  Ref<PriceButton> confirm;
  Ref<Button> close;

  // A table longer than `attributes` is cut to the rows that exist.
  void Fill(const Standing& now, const Standing& next,
            const std::vector<Ref<CardAttributeWeapon>>& table);

  BOOST_DESCRIBE_CLASS(UpgradePanel, (),
                       (card, attributes, txtLevel, txtLevelNext, txtPower, txtPowerNext, confirm,
                        close),
                       (), ())
};

}  // namespace game
