#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/camera/CameraZone.h"
#include "level/scenery/MaterialParallax.h"

namespace game {

// A backdrop that passes by itself until a zone stops it; then still pieces take its place.
class ParallaxBG : public Component {
 public:
  static constexpr int kOrder = order::kFollowers;

  std::vector<MaterialParallax> materialParallaxes;
  bool isRunning = false;
  Ref<CameraZone> triggerCameraStop;
  bool isFlowCamera = true;
  std::vector<Ref<SceneObject>> cloneObjs;  // what moved, and the piece that replaces it
  float posNextBG = 0;                      // units between the pieces

  void CloneBackground();

  void AtStart() override;
  void EachFrame() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(ParallaxBG, (),
                       (materialParallaxes, isRunning, triggerCameraStop, isFlowCamera, cloneObjs),
                       (), ())

 private:
  void Scroll(MaterialParallax& layer);
  void Stop();

  bool isClone_ = false;
};

}  // namespace game
