/*
 * Takes the player through a tower in one chain of routines. AwaitPlayer hides the lift until the
 * player is near and then stops the backdrop; the trigger starts Ride, which moves transGroup to
 * endY and then lets HandBackdropOver put the backdrop on the far side. The whole object is
 * switched off at the end.
 */
#include "level/lifts/ThangMay.h"

#include <algorithm>
#include <cmath>

#include "engine/Math.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/motion/Smoothing.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/scenery/ParallaxLayer.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kHalfTower = 6.6f;       // units
constexpr float kOpeningAfterHoist = 5;  // units/s
constexpr float kPastBackdrop = 2;       // units

}  // namespace

void ThangMay::AtCreation() {
  // Stretches the walls over the whole ride. With endY = 10 a corner at 3 goes to 13 and one at -3
  // stays; with endY = -10 the first stays and the other goes to -13.
  for (const Ref<MeshRenderer>& wall : object().FindAllInChildren<MeshRenderer>())
    for (Vec2& corner : wall->outline)
      corner.y += corner.y > 0 ? std::max(endY, 0.0f) : std::min(endY, 0.0f);
}

float ThangMay::DistanceTo(const SceneObject& other) const {
  return std::abs(other.position().x - object().position().x) / LevelCamera().Size().sizeX;
}

void ThangMay::Show(bool isShown) {
  skeletonAnimationThangMay->object().Switch(isShown);
  transGroup->Switch(isShown);
}

Routine ThangMay::AwaitPlayer() {
  Show(false);
  co_await Until(IsGameRunning);
  PCTBStart->entered.Replace(this, [this] { OnEnteredTrigger(); });
  co_await Until([this] { return DistanceTo(LocalSoldier().object()) <= 3; });
  Show(true);
  if (nextGroup) nextGroup->Switch(false);
  // A backdrop is as wide as two views: from here it reaches to the middle of the tower.
  co_await Until([this] { return DistanceTo(LevelCamera().parallaxLayer1->object()) <= 2; });
  // The flag stays off until HandBackdropOver has moved the layer and the camera has reached it.
  LevelCamera().parallaxLayer1->isFlowCamera = false;
}

void ThangMay::OnEnteredTrigger() {
  // A second touch does nothing, neither during the ride nor after it, when the lift stands
  // exactly at endY.
  if (_run || transGroup->localPosition().y == endY) return;
  _run = true;
  if (preGroup) preGroup->Switch(false);
  const float x = object().position().x;
  hold_ = LevelCamera().HoldView({.left = x - kHalfTower, .right = x + kHalfTower});
  skeletonAnimationThangMay->Play(0, anims.at(0), /*isLooping=*/true);
  StartRoutine(Ride());
}

Routine ThangMay::Ride() {
  if (rails) rails->Switch(true);
  PlayIfHeard(motor);
  for (Vec2 place = transGroup->localPosition(); place.y != endY;) {
    // While the game is not running the height stays as it is and the loop just waits.
    if (IsGameRunning()) place.y = MovedToward(place.y, endY, speed * FrameTime());
    transGroup->SetLocalPosition(place);
    co_await NextFrame();
  }
  _run = false;
  if (exitRail) exitRail->Switch(false);
  if (motor) motor->Stop();
  skeletonAnimationThangMay->ClearAll();
  hold_.reset();
  LevelCamera().NewCheckpoint(true, kOpeningAfterHoist);
  if (nextGroup) nextGroup->Switch(true);
  co_await HandBackdropOver();
}

Routine ThangMay::HandBackdropOver() {
  const CameraController& camera = LevelCamera();
  // With the tower at 100 and half a view of 8, the layer goes to 116. It follows again once the
  // camera is there, and the tower goes at 118.
  const float parallaxX = object().position().x + 2 * camera.Size().sizeX;
  camera.parallaxLayer1->object().SetPosition({parallaxX, camera.camPos.y});
  co_await Until([&] { return camera.camPos.x >= parallaxX; });
  camera.parallaxLayer1->isFlowCamera = true;
  co_await Until([&] { return camera.camPos.x >= parallaxX + kPastBackdrop; });
  object().Switch(false);
}

}  // namespace game
