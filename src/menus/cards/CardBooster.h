#pragma once

#include "menus/shell/CardBase.h"
#include "player/EBooster.h"
#include "rtl_text/Localization0.h"

namespace game {

// A booster of the loadout, with the button that buys more.
class CardBooster final : public CardBase {
 public:
  int indexCard = 0;
  std::string nameDisplay;
  Localization0 idName{};
  std::string inforBooster;  // what it does
  EBooster booster{};
  Ref<Button> btn_Cost;  // buys more
  Ref<Label> txt_Cost;

  BOOST_DESCRIBE_CLASS(CardBooster, (CardBase), (idName, booster, btn_Cost, txt_Cost), (), ())
};

}  // namespace game
