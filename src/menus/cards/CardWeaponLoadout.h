#pragma once

#include "engine/skeleton/Skeleton.h"
#include "menus/shell/CardBase.h"

namespace game {

// A weapon that the player takes into the fight, with arrows to the others of its kind.
class CardWeaponLoadout final : public CardBase {
 public:
  Ref<Label> txt_Power;
  Ref<Image> img_Rank;
  Ref<Skeleton> obj_EffectByRank;
  Ref<SceneObject> buttonNext, buttonBack;

  BOOST_DESCRIBE_CLASS(CardWeaponLoadout, (CardBase),
                       (txt_Power, img_Rank, obj_EffectByRank, buttonNext, buttonBack), (), ())
};

}  // namespace game
