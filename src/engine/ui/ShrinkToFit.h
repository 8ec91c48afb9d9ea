#pragma once

#include "engine/ui/Element.h"

namespace engine {

// Makes its object smaller where the element above is too narrow for it, as on screens that are
// nearly square.
class ShrinkToFit : public Element {
 public:
  void Arrange() override;

  BOOST_DESCRIBE_CLASS(ShrinkToFit, (Element), (), (), ())
};

}  // namespace engine
