#pragma once

#include <boost/describe/class.hpp>
#include <map>
#include <string>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Makes the layers of a backdrop pass by as it goes along with the camera, the near ones faster.
class RangeBackdrop : public Component {
 public:
  static constexpr int kOrder = order::kFollowers;
  std::map<std::string, float> speeds;  // 1 passes by as the ground does

  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(RangeBackdrop, (), (speeds), (), ())
};

}  // namespace game
