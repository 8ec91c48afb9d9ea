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
  Ref<Label> txt_Cost;
  Ref<Image> img_Cost;
  Ref<Button> btn_Cost;

  BOOST_DESCRIBE_CLASS(CardBooster, (CardBase), (idName, booster, txt_Cost, img_Cost, btn_Cost), (),
                       ())
};

}  // namespace game
