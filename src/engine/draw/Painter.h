#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <span>
#include <string>

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/Resources.h"

namespace engine {

class Texture;

enum class Blend { Normal, Add };
BOOST_DESCRIBE_ENUM(Blend, Normal, Add)

struct Vertex {
  Vec2 position;  // world units
  Vec2 uv;        // 0 to 1 across the texture, from its top left corner
  Color color;
};

// A picture cut from a texture. Art is drawn at 100 pixels a world unit.
struct Sprite {
  Asset<Texture> texture;
  Rect uv;
  Vec2 size;               // world units
  Vec2 pivot{0.5f, 0.5f};  // 0 to 1, from the bottom left corner
  Margins borders;      // world units; an interface keeps their width when it stretches the rest

  // Where it lies around the point that it is drawn at.
  Rect Area() const { return {-Scaled(pivot, size), Scaled(Vec2{1, 1} - pivot, size)}; }

  // "Soldier/Boy/head" is assets/art/Soldier/Boy/head.svg.
  static Asset<Sprite> Load(World& world, const std::string& path);
};

// Of four corners in order.
constexpr int kQuadIndices[] = {0, 1, 2, 0, 2, 3};

// Puts triangles on the screen, in the order of the calls.
class Painter {
 public:
  virtual ~Painter() = default;
  // Without a texture the triangles have their plain colours.
  virtual void DrawTriangles(const Texture* texture, std::span<const Vertex> vertices,
                             std::span<const int> indices, Blend blend = Blend::Normal) = 0;
  // Until the matching `PopClip`, only what lies inside the area is drawn. Clips narrow each other.
  virtual void PushClip(const Rect& area) = 0;
  virtual void PopClip() = 0;

  void DrawPicture(const Texture* texture, const Rect& uv, const Rect& area, const Affine& pose,
                   const Color& tint = {}, Blend blend = Blend::Normal);
  void DrawSprite(const Sprite& sprite, const Affine& pose, const Color& tint = {},
                  Blend blend = Blend::Normal);
};

// The bounds of what has nothing to show: in nobody's view.
constexpr Rect kNowhere{{INFINITY, INFINITY}, {-INFINITY, -INFINITY}};

// The box around an area that a pose has moved and turned.
Rect BoundsOf(const Rect& area, const Affine& pose);

// A component that is drawn. Lower sorting layers come first, then lower orders, then objects that
// stand earlier in the scene. assets/settings/sorting_layers.json lists the layers.
class Drawable : public Component {
 public:
  std::string sortingLayer = "Gameplay";
  int sortingOrder = 0;

  virtual void Draw(Painter& painter) = 0;
  virtual Rect Bounds() const = 0;  // world units
  // Whether a camera had it in view in the last frame; known also when nothing is drawn.
  bool isVisible() const { return isVisible_; }

  BOOST_DESCRIBE_CLASS(Drawable, (), (sortingLayer, sortingOrder), (), ())

 private:
  friend class Drawing;
  bool isVisible_ = false;
  bool isInView_ = false;
};

}  // namespace engine
