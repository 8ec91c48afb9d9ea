#pragma once

#include <boost/describe/class.hpp>

#include "menus/growth/PriceButton.h"

namespace game {

// What can be done with the chosen weapon or soldier.
class GrowthButtons final : public Component {
 public:
  Ref<PriceButton> unlockByFrag, unlockByGem, upgrade, rankUp;
  Ref<SceneObject> obj_Maximum;

  void OfferNothing() {
    for (const Ref<PriceButton>& button : {unlockByFrag, unlockByGem, upgrade, rankUp})
      button->Offer({});
    obj_Maximum->Switch(false);
  }

  BOOST_DESCRIBE_CLASS(GrowthButtons, (), (unlockByFrag, unlockByGem, upgrade, rankUp, obj_Maximum),
                       (), ())
};

}  // namespace game
