#pragma once

#include "engine/ui/Layout.h"

namespace engine {

// Elements in cells of one size, line by line from the top left.
class Grid : public Layout {
 public:
  Vec2 cell{100, 100};
  Vec2 spacing;
  int columns = 0;  // 0: as many as fit

  void Arrange() override;
  float PreferredWidth() const override;
  float PreferredHeight() const override;

  BOOST_DESCRIBE_CLASS(Grid, (Layout), (cell, spacing, columns), (), ())

 private:
  int CountChildren() const;
  int CountColumns() const;
  int CountLines() const;
};

}  // namespace engine
