#pragma once

#include <array>
#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/ui/Image.h"

namespace game {

// The turning ring around the chosen level of a map.
class EffSelectLevel final : public Component {
 public:
  Ref<Image> imgEff;
  std::array<Asset<Sprite>, 2> spriteEff;  // of a level without a boss, and with one
  Ref<ParticleSystem> particle;
  Ref<SceneObject> tranf_parent;  // where it waits
  Color bossColor, nomalColor;

  void Show(SceneObject& parent, bool isBoss);
  void Hide();

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(EffSelectLevel, (),
                       (imgEff, spriteEff, particle, tranf_parent, bossColor, nomalColor), (), ())
};

}  // namespace game
