#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "bosses/heroic_mech/LineVector.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"

namespace game {

// The arc that runs round the Heroic Mech, and hurts whoever is inside it.
class BodyLine final : public LineVector {
 public:
  Ref<PolygonCollider> polygon;
  std::vector<Ref<SceneObject>> objParticles;
  std::function<void(bool oneShot)> hideAction;

  bool IsLit() const { return object().isSwitchedOn(); }
  // The damage is that of each physics step. Without a time it stays; a `oneShot` flash also hurts
  // on entry.
  void Active(float damage, float activeTime, bool oneShot);
  void Deactive();
  void OnUpdate(float deltaTime);
  void ActiveParticle(bool on);

  void TriggerEntered(Collider& other) override;
  void TriggerHeld(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BodyLine, (LineVector), (polygon, objParticles), (), ())

 private:
  float damage_ = 0;
  float activeTime_ = 0;  // s left
  bool oneShot_ = false;
};

}  // namespace game
