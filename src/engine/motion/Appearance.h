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

}  // namespace engine
