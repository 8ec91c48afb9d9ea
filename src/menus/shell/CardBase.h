#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "progression/rewards/Item.h"

namespace game {

// A card of a list: something with a picture, a name and an amount.
class CardBase : public Component {
 public:
  int idCard = 0;
  std::string key;
  int value = 0;
  Item item{};
  bool isOn = false;  // selected
  Ref<Image> img_BG, img_Main, img_Lock, img_Core;
  Ref<Label> txt_Name, txt_Amount, txt_Description, txt_Lock;
  Ref<Button> button;
  Ref<SceneObject> obj_Active, obj_Lock, obj_Open, obj_Note;
  // The border of rare items, with a skin and a clip for each of the three highest rarities.
  Ref<Skeleton> skeletonBorder;
  std::vector<std::string> skinRank{"Blue", "Purple", "Gold"};
  std::vector<std::string> animSkin{"Glint", "Glint", "Shine"};
  Ref<UiRect> rectAmountBase;  // the frame behind the amount

  // After the card is filled.
  void ShowBorderEffect();

  BOOST_DESCRIBE_CLASS(CardBase, (),
                       (idCard, key, value, item, img_BG, img_Main, img_Lock, img_Core, txt_Name,
                        txt_Amount, txt_Description, txt_Lock, button, obj_Active, obj_Lock,
                        obj_Open, obj_Note, skeletonBorder, skinRank, animSkin, rectAmountBase),
                       (), ())

 private:
  void FitAmountFrame();
};

}  // namespace game
