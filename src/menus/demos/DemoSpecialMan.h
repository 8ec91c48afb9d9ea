/*
 * Loops the parachute clip from Init until the first collision, which puts the fire clip on the
 * same track.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "engine/physics/Body.h"
#include "engine/skeleton/Skeleton.h"
#include "menus/demos/DemoBaseObject.h"

namespace game {

// The paratrooper: he floats down and fires when he has landed.
class DemoSpecialMan final : public DemoBaseObject {
 public:
  Ref<Skeleton> skeletonAnimation;
  std::string parachute, fire;

  void Init() override {
    DemoBaseObject::Init();
    // Speed left over from an earlier fall would otherwise carry into this one.
    object().Find<Body>()->velocity = {};
    skeletonAnimation->Play(0, parachute, true);
  }

  // Whatever he collides with counts as the ground.
  void Collided(const Collision&) override { skeletonAnimation->Play(0, fire, true); }

  BOOST_DESCRIBE_CLASS(DemoSpecialMan, (DemoBaseObject), (skeletonAnimation, parachute, fire), (),
                       ())
};

}  // namespace game
