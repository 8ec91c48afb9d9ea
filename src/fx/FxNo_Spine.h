#pragma once

#include "engine/skeleton/Skeleton.h"
#include "fx/Effect.h"

namespace game {

// An effect that a skeleton shows in several ways and colours.
class FxNo_Spine : public Effect {
 public:
  Ref<Skeleton> ske;

  // A clip and a skin, by their places in the skeleton.
  void Init(int idAnim, int skin);

  BOOST_DESCRIBE_CLASS(FxNo_Spine, (Effect), (ske), (), ())
};

}  // namespace game
