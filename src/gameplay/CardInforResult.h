#pragma once

#include "menus/CardBase.h"

namespace game {

// A star mission, or another line of a result.
class CardInforResult : public CardBase {
 public:
  Ref<Image> img_Star;
  Ref<Label> txt_Value, txt_Gold, txt_Exp, txt_Unit;
  Ref<SceneObject> obj_TabCampaign, obj_Completed;

  BOOST_DESCRIBE_CLASS(CardInforResult, (CardBase),
                       (img_Star, txt_Value, txt_Gold, txt_Exp, txt_Unit, obj_TabCampaign,
                        obj_Completed),
                       (), ())
};

}  // namespace game
