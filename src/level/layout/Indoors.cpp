/*
 * Tells whether a place is under a roof, by the backdrop that belongs to its x or by a marked wall
 * whose bounds contain it. Gates divide the level into stretches, each with its backdrop.
 */
#include "level/layout/Indoors.h"

#include <algorithm>
#include <limits>

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/draw/MeshRenderer.h"
#include "level/layout/Passage.h"
#include "level/scenery/ParallaxLayer.h"

namespace game {
namespace {

Ref<ParallaxLayer> BackdropAt(float x) {
  Ref<ParallaxLayer> backdrop = World::Current().FindFirst<ParallaxLayer>();
  float from = std::numeric_limits<float>::lowest();
  for (const Ref<Passage>& gate : World::Current().FindAll<Passage>()) {
    // A gate at 40 that leads to 60 changes the backdrop from 50 on. The furthest such point not
    // beyond x wins, in whatever order the gates are found.
    const float halfway = (gate->object().position().x + gate->to.x) / 2;
    if (!gate->beyond() || halfway > x || halfway < from) continue;
    from = halfway;
    backdrop = gate->beyond();
  }
  return backdrop;
}

}  // namespace

bool IsIndoors(Vec2 place) {
  const auto covers = [place](const Ref<Indoors>& wall) {
    return wall->object().Find<MeshRenderer>()->Bounds().Contains(place);
  };
  const Ref<ParallaxLayer> backdrop = BackdropAt(place.x);
  return (backdrop && !backdrop->hasHorizon) ||
         std::ranges::any_of(World::Current().FindAll<Indoors>(), covers);
}

}  // namespace game
