#pragma once

#include "engine/ui/Element.h"

namespace engine {

// What stands below it is seen and touched only inside its rectangle.
class Mask : public Element {
 public:
  bool Clips() const override { return true; }

  BOOST_DESCRIBE_CLASS(Mask, (Element), (), (), ())
};

}  // namespace engine
