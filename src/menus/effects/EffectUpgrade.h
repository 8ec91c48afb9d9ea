#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/sound/SoundSource.h"

namespace game {

// The burst over something that has just been made better.
class EffectUpgrade final : public Component {
 public:
  std::vector<std::string> anim;  // the second one is the burst
  Ref<Skeleton> skeleton;
  Asset<SoundClip> mAudio;

  void ShowUpgrade(const SceneObject& tf, float scale);

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(EffectUpgrade, (), (anim, skeleton, mAudio), (), ())
};

}  // namespace game
