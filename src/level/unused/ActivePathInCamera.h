/*
 * Gathers the paths once at the start, then switches each of them every frame by whether its
 * position lies within the view's width.
 */
#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/unused/PathAutoActive.h"

namespace game {

// Lets only the paths that begin in the view offer themselves.
class ActivePathInCamera : public Component {
 public:
  // Paths made after this are not in the list.
  void AtStart() override { paths_ = world().FindAll<PathAutoActive>(SceneObject::Reach::All); }

  void EachFrame() override {
    const ViewPos& view = LevelCamera().viewPos;
    for (const Ref<PathAutoActive>& path : paths_) {
      const float x = path->object().position().x;
      // Both edges count as inside and height is ignored: in a view from 0 to 20, a path at 20 is
      // on and one at 21 off.
      path->Switch(x >= view.minX && x <= view.maxX);
    }
  }

  BOOST_DESCRIBE_CLASS(ActivePathInCamera, (), (), (), ())

 private:
  std::vector<Ref<PathAutoActive>> paths_;
};

}  // namespace game
