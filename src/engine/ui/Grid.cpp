/*
 * Sets the switched-on children into equal cells, counted off line by line. The counts are taken
 * afresh on each call, so nothing needs updating when children come or go.
 */
#include "engine/ui/Grid.h"

namespace engine {

int Grid::CountChildren() const {
  int count = 0;
  ForEachChild([&count](const UiRect&) { ++count; });
  return count;
}

int Grid::CountColumns() const {
  if (columns > 0) return columns;
  const float room = rect().Width() - padding.left - padding.right;
  // One spacing is added because the last cell has none after it: 320 wide with cells of 100 and
  // spacing 10 gives 330 / 110 = 3. At least 1, since others divide by it.
  return std::max(1, static_cast<int>((room + spacing.x) / (cell.x + spacing.x)));
}

int Grid::CountLines() const {
  const int across = CountColumns();
  // Rounded up: 7 children in 3 columns make (7 + 2) / 3 = 3 lines.
  return (CountChildren() + across - 1) / across;
}

void Grid::Arrange() {
  const Rect room = Room();
  const Vec2 used{PreferredWidth(), PreferredHeight()};
  const Vec2 free = rect().Size() - used;
  const Vec2 fraction = FractionOf(align);
  const Vec2 corner{room.min.x + free.x * fraction.x, room.max.y - free.y * (1 - fraction.y)};
  const int across = CountColumns();
  int index = 0;
  ForEachChild([&](UiRect& child) {
    const Vec2 step = Scaled(
        cell + spacing, {static_cast<float>(index % across), static_cast<float>(index / across)});
    const Vec2 topLeft{corner.x + step.x, corner.y - step.y};
    Place(child, {{topLeft.x, topLeft.y - cell.y}, {topLeft.x + cell.x, topLeft.y}});
    ++index;
  });
}

float Grid::PreferredWidth() const {
  const int across = columns > 0 ? columns : CountChildren();
  return padding.left + padding.right + across * (cell.x + spacing.x) - spacing.x;
}

float Grid::PreferredHeight() const {
  return padding.bottom + padding.top + CountLines() * (cell.y + spacing.y) - spacing.y;
}

}  // namespace engine
