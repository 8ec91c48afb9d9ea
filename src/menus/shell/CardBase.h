#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "progression/rewards/Item.h"

namespace game {

// A card of a list: something with a picture, a name and an amount.
class CardBase : public Component {
 public:
  int idCard = 0;
  int value = 0;
  Item item{};
  Ref<Image> img_BG, img_Main, img_Lock, img_Core;
  Ref<Label> txt_Name, txt_Amount, txt_Description, txt_Lock;
  Ref<Button> button;
  Ref<SceneObject> obj_Active, obj_Lock, obj_Open, obj_Note;

  BOOST_DESCRIBE_CLASS(CardBase, (),
                       (img_BG, img_Main, img_Lock, img_Core, txt_Name, txt_Amount, txt_Description,
                        txt_Lock, button, obj_Active, obj_Lock, obj_Open, obj_Note),
                       (), ())
};

}  // namespace game
