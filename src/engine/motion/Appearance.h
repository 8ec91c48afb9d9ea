#pragma once

#include "engine/Math.h"
#include "engine/Resources.h"

namespace engine {

struct Sprite;

// How tweens and frame animators change what a component shows.
class Appearance {
 public:
  virtual Color GetColor() const = 0;
  virtual void SetColor(const Color& color) = 0;
  virtual void SetSprite(const Asset<Sprite>& /*sprite*/) {}  // for those that show one

 protected:
  ~Appearance() = default;
};

// Gives a component its appearance, from its field `color` and, if it has one, `sprite`:
//   class SpriteRenderer : public Drawable, public Colored<SpriteRenderer>
template <class T>
class Colored : public Appearance {
 public:
  Color GetColor() const override { return static_cast<const T*>(this)->color; }
  void SetColor(const Color& color) override { static_cast<T*>(this)->color = color; }
  void SetSprite(const Asset<Sprite>& sprite) override {
    if constexpr (requires(T & self) { self.sprite = sprite; })
      static_cast<T*>(this)->sprite = sprite;
  }
};

}  // namespace engine
