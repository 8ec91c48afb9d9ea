#pragma once

#include <array>
#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Resources.h"

namespace engine {
class SpriteRenderer;
struct Sprite;
}  // namespace engine

namespace game {

// Gives a bright shot a darker look where the scenery is bright itself.
class CustomBulletSpriteMaterial final : public Component {
 public:
  Ref<SpriteRenderer> ren;
  std::array<Asset<Sprite>, 2> mats;  // the usual one, the darker one

  void SetMaterial();

  BOOST_DESCRIBE_CLASS(CustomBulletSpriteMaterial, (), (ren, mats), (), ())
};

}  // namespace game
