#pragma once

#include <boost/describe/class.hpp>

#include "core/FactoryObject.h"
#include "engine/Math.h"

namespace game {

struct VipLevel;

// What a VIP level brings, line by line.
class VipPopupDescript : public Component {
 public:
  Ref<FactoryObject> lines;  // each has a label somewhere
  Color color_normal, color_yellow;

  void Show(const VipLevel& level);

  BOOST_DESCRIBE_CLASS(VipPopupDescript, (), (lines, color_normal, color_yellow), (), ())
};

}  // namespace game
