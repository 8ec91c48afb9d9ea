#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

// Who acts in a demonstration. He starts when he is switched on.
class DemoBaseObject : public Component {
 public:
  virtual void Init();
  virtual void OnHide();  // and back to where he started

  void WhenSwitchedOn() override { Init(); }

  BOOST_DESCRIBE_CLASS(DemoBaseObject, (), (), (), ())

 protected:
  void MoveAhead(float speed);  // by one frame's way

 private:
  bool hide = true;
  Vec2 startPos;
};

}  // namespace game
