#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <optional>

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/motion/Tween.h"

namespace engine {

// A place in a rectangle.
enum class Spot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };
BOOST_DESCRIBE_ENUM(Spot, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom,
                    BottomRight)

constexpr Vec2 FractionOf(Spot spot) {
  const int index = static_cast<int>(spot);
  return {static_cast<float>(index % 3) / 2, 1 - static_cast<float>(index / 3) / 2};
}

// The part of the parent's rectangle that an element hangs on, 0 to 1 from the bottom left corner.
// Scene files name a spot ("TopLeft"), an edge to stretch along ("TopEdge", "LeftEdge", ...) or
// "Fill", or give [left, bottom, right, top].
struct Anchors {
  Vec2 min{0.5f, 0.5f};
  Vec2 max{0.5f, 0.5f};

  constexpr bool operator==(const Anchors&) const = default;
  static constexpr Anchors At(Spot spot) { return {FractionOf(spot), FractionOf(spot)}; }
  static constexpr Anchors Fill() { return {{0, 0}, {1, 1}}; }
};

// The rectangle of an interface element, in interface units: 720 of them are the screen's height.
// Its pivot lies at the object's place. In a scene file the object's "at" is the way from the
// anchor to the pivot, so code may as well move the object itself.
class UiRect : public Component {
 public:
  Anchors anchors;
  std::optional<Vec2> pivot;  // 0 to 1; without one, the middle of the anchors
  // Along a side that stretches, what the rectangle is longer than the span of its anchors. Along
  // another, its length; 0 is the length of what the element shows.
  Vec2 size;

  bool StretchesAcross() const { return anchors.min.x < anchors.max.x; }
  bool StretchesUp() const { return anchors.min.y < anchors.max.y; }
  float Width() const;
  float Height() const;
  Vec2 Size() const { return {Width(), Height()}; }
  Vec2 Pivot() const { return pivot.value_or((anchors.min + anchors.max) * 0.5f); }
  Rect Area() const;  // around the object's place
  bool Contains(Vec2 world) const;

  Vec2 anchoredPosition();
  void SetAnchoredPosition(Vec2 position);
  Tween MoveTo(Vec2 anchoredPosition, float seconds);
  // Follows a parent whose rectangle has changed. The canvas does it each frame.
  void Arrange();

  // The one of an object; made if it has none.
  static UiRect& Of(SceneObject& object);

  BOOST_DESCRIBE_CLASS(UiRect, (), (anchors, pivot, size), (), ())

 private:
  const UiRect* Above() const;

  const SceneObject* parent_ = nullptr;  // that the anchor was taken from
  Vec2 anchor_;                          // in the parent's space
};

}  // namespace engine
