#pragma once

#include "engine/ui/Layout.h"

namespace engine {

// Elements side by side, from the left.
class Row : public Layout {
 public:
  float spacing = 0;

  void Arrange() override;
  float PreferredWidth() const override;
  float PreferredHeight() const override;

  BOOST_DESCRIBE_CLASS(Row, (Layout), (spacing), (), ())
};

}  // namespace engine
