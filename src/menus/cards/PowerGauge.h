#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/SceneObject.h"
#include "engine/ui/Label.h"

namespace game {

// The power of the player's weapons beside what a fight asks for: "3218 / 3270".
class PowerGauge final : public Component {
 public:
  static constexpr Color kEnough{1, 0.83f, 0.36f, 1};

  Ref<Label> txt_Name, txt_Power;
  std::vector<Ref<SceneObject>> obj_TooLow;  // what else points it out

  void Show(int needed);  // 0: no fight is chosen, or it asks for none

  BOOST_DESCRIBE_CLASS(PowerGauge, (), (txt_Name, txt_Power, obj_TooLow), (), ())
};

}  // namespace game
