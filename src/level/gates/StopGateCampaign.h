#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

class GateCampaign;

// Inside a gate, where the view goes dark.
class StopGateCampaign : public Component {
 public:
  Ref<GateCampaign> Gate;

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(StopGateCampaign, (), (Gate), (), ())
};

}  // namespace game
