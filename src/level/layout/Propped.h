#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/draw/Material.h"

namespace game {

// Puts a post under each end of the platform on its object, down to the next floor. They are only
// pictures, and stay when it turns or falls.
class Propped : public Component {
 public:
  Asset<Sprite> post;   // repeats downward
  float inset = 0.55f;  // units from the ends; half of its width leaves one in the middle

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(Propped, (), (post, inset), (), ())

 private:
  void AddPost(Vec2 top);
};

}  // namespace game
