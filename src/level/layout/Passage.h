#pragma once

#include <boost/describe.hpp>
#include <string>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "level/layout/Carrier.h"

namespace game {

class ParallaxLayer;

// Sets the gate on its object up from where it leads.
class Passage : public Component, public Carrier {
 public:
  Vec2 to;               // in the level
  std::string backdrop;  // the template of what is seen beyond; else the same again
  float width = 13;      // units, of a shaft that it leads into

  Way WayOfRide() const override { return {object().position(), to}; }

  const Ref<ParallaxLayer>& beyond() const { return beyond_; }  // made of `backdrop`
  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(Passage, (), (to, backdrop, width), (), ())

 private:
  void ShowBeyond();

  Ref<ParallaxLayer> beyond_;
};

}  // namespace game
