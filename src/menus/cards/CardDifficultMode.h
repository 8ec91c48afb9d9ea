/*
 * Dresses a difficulty's card for one of three states: locked, chosen or free to choose.
 */
#pragma once

#include "menus/shell/CardBase.h"

namespace game {

// A difficulty to choose.
class CardDifficultMode final : public CardBase {
 public:
  Asset<Sprite> sprite_BtnBaseEnable, sprite_BtnBaseDisable, sprite_BtnBaseChosen;
  Ref<SceneObject> obj_effectCamera;  // shows that it is chosen

  // The lock wins over the choice: SetLocked(true, true) gives the disabled base, not the chosen
  // one. obj_effectCamera is left as it was, so its state has to be set apart from this.
  void SetLocked(bool isLocked, bool isChosen = false) {
    obj_Lock->Switch(isLocked);
    img_BG->sprite = isLocked   ? sprite_BtnBaseDisable
                     : isChosen ? sprite_BtnBaseChosen
                                : sprite_BtnBaseEnable;
  }

  BOOST_DESCRIBE_CLASS(CardDifficultMode, (CardBase),
                       (sprite_BtnBaseEnable, sprite_BtnBaseDisable, sprite_BtnBaseChosen,
                        obj_effectCamera),
                       (), ())
};

}  // namespace game
