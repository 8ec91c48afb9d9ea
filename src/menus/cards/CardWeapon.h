#pragma once

#include <boost/describe/class.hpp>

#include "menus/shell/CardBase.h"

namespace game {

// A weapon, with its rank and the fragments collected for it.
class CardWeapon final : public CardBase {
 public:
  int gunUnlock = 0;
  Ref<Image> img_IconRank;
  Ref<SceneObject> obj_Tip, obj_Equiped;
  Ref<Skeleton> obj_EffectByRank;
  Ref<Label> txtFragment;
  Ref<Image> imageProgressFragment;
  Ref<SceneObject> objProgressFragment;

  void ShowFragments(int have, int need);
  void ShowRankEffect(const std::string& clip);  // none for an empty name

  BOOST_DESCRIBE_CLASS(CardWeapon, (CardBase),
                       (gunUnlock, img_IconRank, obj_Tip, obj_Equiped, obj_EffectByRank,
                        txtFragment, imageProgressFragment, objProgressFragment),
                       (), ())
};

}  // namespace game
