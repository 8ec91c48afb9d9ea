/*
 * Helps enemies into the level: one function moves a newcomer out of a one-way ledge, the other
 * shows a warning at the edge of the view nearest to him.
 */
#include "enemies/Arrival.h"

#include <algorithm>
#include <cmath>

#include "core/data/LayerInt.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"

namespace game {
namespace {

constexpr float kWarningTime = 1;          // s
constexpr Vec2 kWarningInset{0.5f, 1.7f};  // units from the edges of the view, clear of the HUD

constexpr Vec2 kBody{0.6f, 1.4f};  // units

}  // namespace

void StepOutOfLedge(SceneObject& arrival) {
  const Vec2 feet = arrival.position();
  Physics& physics = arrival.world().Get<Physics>();
  // The position is that of the feet, so the box is centred half a body higher. A ledge whose
  // underside is at 5 puts the feet at 3.6, with the head just touching it.
  for (const Ref<Collider>& met :
       physics.FindInBox(feet + Vec2{0, kBody.y / 2}, kBody, 0, LayerMask::Of(LayerInt::OBSTACLE)))
    if (met && met->isOneWay) arrival.SetPosition({feet.x, met->bounds().min.y - kBody.y});
}

void WarnOfArrival(Vec2 place) {
  const CameraController& camera = LevelCamera();
  const Vec2 centre = camera.Position();
  const auto [sizeX, sizeY] = camera.Size();
  const Vec2 way = place - centre;
  // Capped below the top edge only; a place below the view keeps its own height.
  const float y = std::min(place.y, centre.y + sizeY - kWarningInset.y);
  FxManager& fx = *Game().fxManager;
  // The camera's size is measured from its centre. With the centre at 10 and a size of 8, an enemy
  // at 20 is marked at 17.5. The sides are tested first, so one beyond a corner is marked at the
  // side.
  if (std::abs(way.x) > sizeX) {
    const float x = centre.x + std::copysign(sizeX - kWarningInset.x, way.x);
    const int side = way.x > 0 ? Fx_Warning::RIGHT : Fx_Warning::LEFT;
    fx.ShowFxWarning(kWarningTime, {x, y}, Fx_Warning::CameraLock::X,
                     y > centre.y ? int{Fx_Warning::ANYWHERE} : side, nullptr);
  } else if (way.y > sizeY) {
    fx.ShowFxWarning(kWarningTime, {place.x, y}, Fx_Warning::CameraLock::Y, Fx_Warning::ANYWHERE,
                     nullptr);
  }
}

}  // namespace game
