#pragma once

#include <boost/describe/class.hpp>

#include "menus/shell/CardBase.h"

namespace game {

// A player's place in a match.
class CardPvp final : public CardBase {
 public:
  Ref<Label> txt_Rank, txt_Power, txt_Winrate;
  Ref<Image> img_Rank, img_LoadingCore, CountryFlag;
  Ref<Label> txt_Country;  // on a pennant that stands in for the flag

  BOOST_DESCRIBE_CLASS(CardPvp, (CardBase),
                       (txt_Rank, txt_Power, txt_Winrate, img_Rank, img_LoadingCore, CountryFlag,
                        txt_Country),
                       (), ())
};

}  // namespace game
