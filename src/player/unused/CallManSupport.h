#pragma once

#include "engine/Layers.h"
#include "player/unused/SupportPlane.h"

namespace game {

// The transport plane flies in, hovers for a second above firm ground, and flies on.
class CallManSupport final : public SupportPlane {
 public:
  Ref<SceneObject> posKorrin;  // its door
  LayerMask layerGround;
  bool isCreateManSupporter = false;  // it has reached the place for the drop

  void CallSupport() override;
  void CreateMan() {}  // nobody is on board yet

  BOOST_DESCRIBE_CLASS(CallManSupport, (SupportPlane), (posKorrin, layerGround), (), ())

 private:
  void Fly(float deltaTime) override;
  bool IsAboveGround() const;

  float timedelay = 0;  // s at that place
};

}  // namespace game
