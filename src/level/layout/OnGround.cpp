/*
 * Stands the object's children on the terrain and then passes the plain pictures among them to the
 * scenery. The heights are settled at creation, so that what AtStart hands over is already in its
 * place.
 */
#include "level/layout/OnGround.h"

#include <optional>

#include "engine/Log.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/draw/SpriteRenderer.h"
#include "level/scenery/MapGroup.h"
#include "level/scenery/Terrain.h"

namespace game {
namespace {

// Over a pit that is the edge before it.
std::optional<float> GroundAtOrBefore(float x) {
  std::optional<Vec2> edge;
  for (const Ref<Terrain>& bank : World::Current().FindAll<Terrain>())
    if (const Vec2 end = bank->RightEnd(); end.x <= x && (!edge || end.x > edge->x)) edge = end;
  const std::optional<float> ground = GroundAt(x);
  // Ground at x itself comes first. With banks that end at 10 and 30 and none at 35, the height of
  // the end at 30 is taken.
  return ground || !edge ? ground : edge->y;
}

}  // namespace

void OnGround::AtCreation() {
  for (int i = 0; i < object().childCount(); ++i) {
    SceneObject& thing = *object().Child(i);
    const Vec2 place = thing.position();
    const std::optional<float> ground = GroundAtOrBefore(place.x);
    if (!ground) Log::Error(thing.Path(), ": there is no ground at ", place.x);
    thing.SetPosition(place + Vec2{0, ground.value_or(0)});
  }
}

void OnGround::AtStart() {
  const Ref<MapGroup>& scenery = MapGroup::Instance();
  // Backwards, so that a child which leaves for the scenery does not shift those still to be
  // visited.
  for (int i = object().childCount() - 1; scenery && i >= 0; --i) {
    SceneObject& thing = *object().Child(i);
    if (thing.components().size() == 1 && thing.Find<SpriteRenderer>()) scenery->Adopt(thing);
  }
}

}  // namespace game
