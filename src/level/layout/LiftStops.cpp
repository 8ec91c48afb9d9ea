/*
 * Turns a list of stops into the waves, bars and pictures that a lift script works with.
 * AtCreation looks for the platform first, because AddStop builds the waves around it, and then
 * sets up the script found on the object. In a shaft, each finished stop drives the lift on; a
 * ferry is given its stops as a plain list, and a rail on pylons is drawn along its way. WayOfRide
 * needs the platform too, so it can be asked only after creation.
 */
#include "level/layout/LiftStops.h"

#include <algorithm>
#include <cmath>

#include "enemies/waves/AutoSpawnAuto.h"
#include "engine/Log.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/data/SceneFiles.h"
#include "engine/draw/LineRenderer.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Collider.h"
#include "level/jetpack/TrapJetpack.h"
#include "level/layout/Carrier.h"
#include "level/lifts/Map4_3.h"
#include "level/lifts/Map4_5.h"
#include "level/lifts/ThangMayMap4.h"

namespace game {
namespace {

constexpr float kBelowStop = 0.75f;  // units to the bar that holds the platform
constexpr float kWallBelow = 4;      // units that the shaft goes on below its last stop
constexpr float kBetweenPylons = 7;  // units
constexpr float kPylonsFoot = -8;    // units from the lower end of its way

}  // namespace

Carrier::Way LiftStops::WayOfRide() const {
  return {object().position(), object().position() + to, platform_->idleColl->bounds().Size().x};
}

void LiftStops::AtCreation() {
  platform_ = object().FindInChildren<ThangMayMap4>();
  if (const Ref<Map4_3> shaft = object().Find<Map4_3>()) SetUp(*shaft);
  if (const Ref<Map4_5> ferry = object().Find<Map4_5>()) SetUp(*ferry);
}

SpawnEnemy::AutoSpawnAuto& LiftStops::AddStop(const Stop& stop) {
  SceneObject& place = world().Create("Stop", object());
  place.SetLocalPosition({0, stop.y});
  auto& zone = place.Add<SpawnEnemy::AutoSpawnAuto>();
  BuildWaves(zone, platform_->object(), stop.waves, level);
  if (stop.waves.empty()) Log::Error(object().Path(), ": the stop at ", stop.y, " has no waves");
  return zone;
}

void LiftStops::SetUp(Map4_3& shaft) {
  if (stops.empty()) return Log::Error(object().Path(), " has no stops");
  // A shaft ends at its last stop, whatever `to` was set to, so that WayOfRide and the walls agree
  // with the ride.
  to = {0, stops.back().y};
  for (const Stop& stop : stops) {
    SpawnEnemy::AutoSpawnAuto& zone = *shaft.autoSpawns.emplace_back(AddStop(stop));
    // Compared by address, so that two stops with equal values stay distinct. The last one ends
    // the ride and needs no bar: three stops make three zones but two bars.
    if (&stop == &stops.back()) {
      zone.OnCompleted.Add([&shaft] { shaft.EndMap(); });
      break;
    }
    zone.OnCompleted.Add([&shaft] { shaft.GoStep(); });
    SceneObject& bar = *CreateFromTemplate("Lifts/Parts/Bar", object());
    bar.SetLocalPosition({0, stop.y - kBelowStop});
    shaft.thanhChan.push_back(bar.Find<SpriteRenderer>());
    shaft.colThanhChan.push_back(bar.Find<Collider>());
  }
  // Corners lower than 0.75 below the start count as the foot of a wall and are drawn down with
  // the shaft: with the last stop at -20 they go to -24. The upper corners stay.
  for (const Ref<MeshRenderer>& wall : object().FindAllInChildren<MeshRenderer>())
    for (Vec2& corner : wall->outline)
      if (corner.y < -kBelowStop) corner.y = to.y - kWallBelow;
}

void LiftStops::SetUp(Map4_5& ferry) {
  ferry.tfTargetThangMay->SetLocalPosition(to);
  if (!ferry.trap) ferry.trap = world().FindFirst<TrapJetpack>();
  for (const Stop& stop : stops) ferry.autoSpawns.push_back(AddStop(stop));
  LineRenderer& rail = *object().Child("Rail")->Find<LineRenderer>();
  const Vec2 toBank{platform_->object().Find<BoxCollider>()->size.x / 2, 0};
  // The rail runs on by half a platform past both ends, so that it still reaches across the
  // platform when that halts there.
  rail.points = {-toBank, {}, to, to + toBank};
  rail.materials.front().tiling.x = std::round(to.Length() + 2 * toBank.x);
  const float foot = std::min(to.y, 0.0f) + kPylonsFoot;
  // With `to` at {20, 4} pylons stand at 7 and 14, and their tops follow the slope to 1.4 and 2.8.
  // The division by to.x cannot meet zero, as the loop runs only if to.x is above 7.
  for (float x = kBetweenPylons; x < to.x; x += kBetweenPylons) {
    LineRenderer& pylon =
        *CreateFromTemplate("Lifts/Parts/Girder", rail.object())->Find<LineRenderer>();
    const float top = to.y * x / to.x;
    pylon.points = {{x, top}, {x, foot}};
    pylon.materials.front().tiling.x = std::round((top - foot) / pylon.width * rail.width);
  }
}

}  // namespace game
