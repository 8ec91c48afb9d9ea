/*
 * Holds what a soldier's card shows and the figures that go with it; the description lists the two
 * images and leaves the numbers out.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "menus/shell/CardBase.h"

namespace game {

// A soldier.
class CardChar final : public CardBase {
 public:
  Ref<Image> img_Boder, img_IconRank;
  int level = 0;
  int power = 0;
  int starUnlock = 0;
  int costUpgrade = 0;
  float costUnlockByGem = 0;
  float costUnlockByGold = 0;
  std::vector<float> valueParameters, valueParametersMax;

  BOOST_DESCRIBE_CLASS(CardChar, (CardBase), (img_Boder, img_IconRank), (), ())
};

}  // namespace game
