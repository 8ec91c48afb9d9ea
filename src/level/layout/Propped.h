#pragma once

#include <boost/describe/class.hpp>
#include <optional>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/draw/Material.h"

namespace game {

// Puts a post under each end of the platform on its object, down to the next floor. High above the
// ground it hangs on chains instead, if there is something above. They are only pictures, and stay
// when it turns or falls. What lies on a girder needs neither.
class Propped : public Component {
 public:
  Asset<Sprite> post;   // repeats downward
  Asset<Sprite> chain;  // repeats upward; without one there are always posts
  float inset = 0.55f;  // units from the ends; half of its width leaves one in the middle

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(Propped, (), (post, chain, inset), (), ())

 private:
  std::optional<float> FindSupport(Vec2 from, Vec2 direction, float length);  // how far away
  void AddPost(Vec2 top);
  bool AddChain(Vec2 bottom);
  void Add(const Asset<Sprite>& picture, Vec2 top, float length);
};

}  // namespace game
