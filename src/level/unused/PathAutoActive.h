#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/motion/SplineMover.h"
#include "engine/motion/SplinePath.h"

namespace game {

// Hands the path on its object to the scene's mover while the player is beside it.
class PathAutoActive : public Component {
 public:
  Ref<SplineMover> targetSplineMove;  // else the first of the scene
  int activeCnt = 0;                  // times that it was handed over

  bool CheckSetNewPath() const;
  bool CheckActivatorIsInPath() const;
  void SetNewPathForNPC() { targetSplineMove->Follow(pathManager); }

  void AtStart() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(PathAutoActive, (), (targetSplineMove), (), ())

 private:
  Ref<SplinePath> pathManager;
  float pathStartX = 0, pathEndX = 0;
};

}  // namespace game
