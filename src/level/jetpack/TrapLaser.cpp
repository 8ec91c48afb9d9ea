/*
 * Keeps a laser gate hidden and silent until the player comes near, and switches it off once he
 * has left it behind. UpdateTrap has to be called each frame and works between Init and that end.
 */
#include "level/jetpack/TrapLaser.h"

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kGateTurning = 20;   // degrees/s
constexpr float kGateWakes = 12.8f;  // units from the player
constexpr float kGateLeftBehind = 6.4f;

}  // namespace

void TrapLaser::Init() {
  isInit = true;
  SetDistance(distance);
  Pause();
}

void TrapLaser::SetDistance(float distance) {
  this->distance = distance;
  // The second emitter and the beam's length change together, so the beam still ends at the
  // emitter.
  obj2->SetLocalPosition({distance, 0});
  ObjLaser->SetLocalScale({distance, 1});
}

void TrapLaser::UpdateTrap() {
  if (!isInit) return;
  if (isRotate) object().SetLocalRotation(object().localRotation() + kGateTurning * FrameTime());
  Resume();
  // With a distance of 3 and the player at 100, the gate goes once its x is below 90.6.
  if (object().position().x + distance >= LocalSoldier().GetPosition().x - kGateLeftBehind) return;
  isInit = false;
  object().Switch(false);
}

void TrapLaser::Pause() {
  Show(false);
  mAudio->Stop();
}

void TrapLaser::Resume() {
  // Being far away does not hide a gate that is already shown.
  if (Distance(object().position(), LocalSoldier().GetPosition()) > kGateWakes) return;
  Show(true);
  PlayIfHeard(mAudio);
}

void TrapLaser::Show(bool isShown) {
  for (const Ref<SceneObject>& part : {ObjLaser, obj1, obj2}) part->Switch(isShown);
}

}  // namespace game
