#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/draw/MeshRenderer.h"

namespace game {

// A strip of water that flows past. Whoever falls in makes a splash, if it has a collider.
class Water : public Component {
 public:
  static constexpr int kOrder = order::kFollowers;

  Ref<MeshRenderer> MyRenderer;
  float SPEED = 0;           // pictures a second
  float MAX_X_Offset = 1;    // where the picture starts again
  bool isFlowCamera = true;  // it goes along with the camera
  bool isLava = false;

  void AfterUpdates() override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(Water, (), (MyRenderer, SPEED, MAX_X_Offset, isFlowCamera, isLava), (), ())
};

}  // namespace game
