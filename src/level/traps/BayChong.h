#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundSource.h"

namespace game {

// Spikes that rest and thrust in turn.
class BayChong : public Component {
 public:
  float Damaged = 10;
  Ref<Drawable> bed;
  Ref<Collider> box;
  Ref<SceneObject> objChong;  // the spikes
  Ref<SoundSource> mAudio;    // of a thrust
  bool isAttack = false;

  void OnInit();
  void OnUpdate(float deltaTime);

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BayChong, (), (Damaged, bed, box, objChong, mAudio), (), ())

 private:
  void Thrust(bool isOut);

  float timeCounter = 0;  // s since they went in
};

}  // namespace game
