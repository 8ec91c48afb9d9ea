/*
 * Declares the tile of one gem pack, whose texts are worked out when it is switched on.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/ui/Label.h"

namespace game {

// A tile of gems in the shop.
class InappPackage : public Component {
 public:
  // From 0 to 5: it picks the gems in kGemsOfPack and the SKU counted from GOLD1.
  int index = 0;
  // In percent; it affects only the label, not the gems granted.
  float percentBonusCurrent = 0;
  Ref<Label> txtGem, txtBonus, txtButton;
  Ref<SceneObject> objSuperOffer, objTextBonus;

  void OnBuy();

  void WhenSwitchedOn() override;

  BOOST_DESCRIBE_CLASS(InappPackage, (),
                       (index, percentBonusCurrent, txtGem, txtBonus, txtButton, objSuperOffer,
                        objTextBonus, OnBuy),
                       (), ())
};

}  // namespace game
