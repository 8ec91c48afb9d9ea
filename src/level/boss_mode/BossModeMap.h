#pragma once

#include <array>
#include <boost/describe/class.hpp>

#include "bosses/EBoss.h"
#include "engine/sound/SoundSource.h"
#include "player/story/PlayerManagerStory.h"

namespace game {

class ParallaxLayer;

// The arena of one boss.
class BossModeMap : public Component {
 public:
  EBoss boss{};
  Ref<SceneObject> objBoss;  // where it appears
  Ref<SceneObject> objMap;
  Ref<SceneObject> tfCreatePointPlayer;  // from where he runs in
  Ref<ParallaxLayer> parallaxLayer;
  float cameraStartSize = 3.6f;
  std::array<float, 4> startBoundary{};  // top, bottom, left, right
  Ref<SoundSource> soundBG;
  PlayerManagerStory::TypeBegin playerTypeBegin = PlayerManagerStory::TypeBegin::RUN;

  BOOST_DESCRIBE_CLASS(BossModeMap, (),
                       (boss, objBoss, objMap, tfCreatePointPlayer, parallaxLayer, cameraStartSize,
                        startBoundary, soundBG, playerTypeBegin),
                       (), ())
};

}  // namespace game
