/*
 * Ties a line renderer to the objects it is drawn through.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/draw/LineRenderer.h"

namespace game {

// A flowing line around points that move.
class LineVector : public Component {
 public:
  Ref<LineRenderer> lineRenderer;
  std::vector<Ref<SceneObject>> transformBodyPoins;

  // Switches only the renderer; `OnUpdate` doesn't ask about it and rebuilds the points whenever
  // it is called.
  void Active() { lineRenderer->Switch(true); }
  void Deactive() { lineRenderer->Switch(false); }
  void OnUpdate(float deltaTime);

  BOOST_DESCRIBE_CLASS(LineVector, (), (lineRenderer, transformBodyPoins), (), ())
};

}  // namespace game
