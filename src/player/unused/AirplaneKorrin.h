#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Routine.h"

namespace engine {
class SoundSource;
}

namespace game {

// A plane that flies over the start of the level and drops the soldier there.
class AirplaneKorrin : public Component {
 public:
  Ref<SceneObject> tfKorrinStart;
  Ref<SoundSource> mAudio;

  void AtStart() override;
  void AfterUpdates() override;
  void BecameInvisible() override;

  BOOST_DESCRIBE_CLASS(AirplaneKorrin, (), (tfKorrinStart, mAudio), (), ())

 private:
  Routine WaitForPlayer();
  void Drop();

  bool isInit_ = false;
  bool hasDropped_ = false;
  float dropTime_ = 0;  // level time
};

}  // namespace game
