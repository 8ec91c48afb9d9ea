#pragma once

#include <boost/describe/class.hpp>

#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/PresetTween.h"
#include "engine/ui/WorldLabel.h"
#include "menus/shell/CardBase.h"

namespace game {

// A reward in a list, or one that a crate may hold.
class CardReward final : public CardBase {
 public:
  Ref<SpriteRenderer> sprite_BG, sprite_Item;  // where it stands in the world
  Ref<WorldLabel> txtMesh_Name;
  Ref<Label> txt_Note;
  Ref<Image> img_Vip;
  Ref<PresetTween> twn_AlphaAll, twn_ScaleAll, twn_AlphaGlow, twn_ScaleGlow;
  int startWeight = 0;  // its share of a draw
  int endWeight = 0;

  BOOST_DESCRIBE_CLASS(CardReward, (CardBase),
                       (sprite_BG, sprite_Item, txtMesh_Name, txt_Note, img_Vip, twn_AlphaAll,
                        twn_ScaleAll, twn_AlphaGlow, twn_ScaleGlow),
                       (), ())
};

}  // namespace game
