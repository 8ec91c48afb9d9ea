/*
 * Redraws a closed line through a ring of moving objects in each update and shifts its texture.
 */
#include "bosses/heroic_mech/LineVector.h"

#include "engine/SceneObject.h"

namespace game {

void LineVector::OnUpdate(float deltaTime) {
  std::vector<Vec2>& points = lineRenderer->points;
  points.clear();
  for (const Ref<SceneObject>& point : transformBodyPoins) points.push_back(point->position());
  // Repeating the first point closes the ring, so at least one object must be set.
  points.push_back(transformBodyPoins.at(0)->position());
  lineRenderer->materials.at(0).offset.x += deltaTime;
}

}  // namespace game
