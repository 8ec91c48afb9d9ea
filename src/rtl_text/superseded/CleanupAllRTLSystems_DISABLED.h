#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "rtl_text/OldSystems.h"

namespace game {

class CleanupAllRTLSystems_DISABLED : public Component {
 public:
  // Both destroy whole objects: by a fragment of a component's class name, or of their own name.
  static void DisableOldComponents(const OldSystems::Names& names);
  static void DestroyOldGameObjects(const OldSystems::Names& names);

  BOOST_DESCRIBE_CLASS(CleanupAllRTLSystems_DISABLED, (), (), (), ())
};

}  // namespace game
