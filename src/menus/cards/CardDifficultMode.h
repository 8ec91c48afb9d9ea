#pragma once

#include "menus/shell/CardBase.h"

namespace game {

// A difficulty to choose.
class CardDifficultMode final : public CardBase {
 public:
  Asset<Sprite> sprite_BtnBaseEnable, sprite_BtnBaseDisable;
  Ref<SceneObject> obj_effectCamera;  // shows that it is chosen

  void SetLocked(bool isLocked) {
    obj_Lock->Switch(isLocked);
    img_BG->sprite = isLocked ? sprite_BtnBaseDisable : sprite_BtnBaseEnable;
  }

  BOOST_DESCRIBE_CLASS(CardDifficultMode, (CardBase),
                       (sprite_BtnBaseEnable, sprite_BtnBaseDisable, obj_effectCamera), (), ())
};

}  // namespace game
