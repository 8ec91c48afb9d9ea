#pragma once

#include "engine/ui/Layout.h"

namespace engine {

// Elements below one another, from the top.
class Column : public Layout {
 public:
  float spacing = 0;

  void Arrange() override;
  float PreferredWidth() const override;
  float PreferredHeight() const override;

  BOOST_DESCRIBE_CLASS(Column, (Layout), (spacing), (), ())
};

}  // namespace engine
