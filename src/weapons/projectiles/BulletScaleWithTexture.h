#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/draw/SpriteRenderer.h"

namespace game {

// What one sees of a bullet: its picture, and a glow that suits the light of the level. A bullet
// that leaves the view ends.
class BulletScaleWithTexture : public Component {
 public:
  Ref<SpriteRenderer> mesh;
  Ref<SpriteRenderer> glow;

  void SetTexture(const Asset<Sprite>& texture) { mesh->sprite = texture; }
  void SetShaderSoft() { glow->blend = Blend::Add; }
  void SetShaderNonSoft() { glow->blend = Blend::Normal; }

  void WhenSwitchedOn() override;
  void BecameInvisible() override;

  BOOST_DESCRIBE_CLASS(BulletScaleWithTexture, (), (mesh, glow), (), ())
};

}  // namespace game
