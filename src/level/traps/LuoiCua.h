#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundSource.h"

namespace game {

// A saw blade. It spins once it has been seen.
class LuoiCua : public Component {
 public:
  float damage = 50;
  float speedRotate = 12;  // degrees a frame
  Ref<SoundSource> mAudio;
  bool isInit = false;
  bool isMovePingpong = false;
  Ref<SceneObject> tf1;  // the far end of its way

  void EachFrame() override;
  void BecameVisible() override;
  void BecameInvisible() override { mAudio->Stop(); }
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(LuoiCua, (), (damage, speedRotate, mAudio, isMovePingpong, tf1), (), ())
};

}  // namespace game
