#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

class EyeBotSupporter;
class PlayerMain;

// Calls an eye-bot to a soldier's side, or gives the one that is there a new life.
class CallEyeBotSupport : public Component {
 public:
  void CallSupport(PlayerMain& player);

  BOOST_DESCRIBE_CLASS(CallEyeBotSupport, (), (), (), ())

 private:
  Ref<EyeBotSupporter> support_;
  Ref<EyeBotSupporter> supportOfPartner_;
};

}  // namespace game
