#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/ui/Label.h"

namespace game {

// Counts the coins of this level.
class ShowGoldUI : public Component {
 public:
  Ref<Label> txtCoin;
  Ref<FrameAnimator> animGold;

  void OnInit();
  void Show();  // a coin was picked up

  BOOST_DESCRIBE_CLASS(ShowGoldUI, (), (txtCoin, animGold), (), ())
};

}  // namespace game
