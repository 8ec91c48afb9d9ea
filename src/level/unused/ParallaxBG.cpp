/*
 * Scrolls a backdrop that keeps to the camera's x, and brings it to rest. While isRunning is
 * false, which the zone's entry makes it, each layer loses a little speed per frame. Once one is
 * found at zero, scrolling and following end, the controls show and still pieces are laid out.
 */
#include "level/unused/ParallaxBG.h"

#include "engine/data/SceneFiles.h"
#include "gameplay/GameManager.h"
#include "gameplay/HUDManager.h"
#include "level/camera/CameraController.h"

namespace game {
namespace {

constexpr float kBraking = 0.00005f;  // of a layer's speed, each frame
constexpr int kStillPieces = 3;

}  // namespace

void ParallaxBG::AtStart() {
  if (triggerCameraStop) triggerCameraStop->entered.Add(this, [this] { isRunning = false; });
}

void ParallaxBG::EachFrame() {
  if (object().IsHeld()) return;
  if (!isFlowCamera) return;
  for (MaterialParallax& layer : materialParallaxes) Scroll(layer);
}

void ParallaxBG::Scroll(MaterialParallax& layer) {
  if (!isRunning) {
    // Tested before braking, so the stop comes the frame after a speed reaches zero; the first
    // layer to get there ends the scrolling for the others too.
    if (layer.speed <= 0) Stop();
    layer.speed = std::max(layer.speed - kBraking, 0.0f);
  }
  layer.Scroll(&Vec2::x, layer.speed);
}

void ParallaxBG::Stop() {
  if (!isFlowCamera) return;
  isFlowCamera = false;
  Game().hudManager->ShowControl();
  if (!std::exchange(isClone_, true)) CloneBackground();
}

void ParallaxBG::CloneBackground() {
  // Needs two entries: [1] is copied to one, two and three widths on its right, [0] is switched
  // off.
  const SceneObject& piece = *cloneObjs.at(1);
  posNextBG = piece.localScale().x;
  for (int i = 1; i <= kStillPieces; ++i)
    Clone(piece)->SetPosition(piece.position() + Vec2{posNextBG * static_cast<float>(i), 0});
  cloneObjs[0]->Switch(false);
}

void ParallaxBG::AfterUpdates() {
  if (isFlowCamera) object().SetPosition({LevelCamera().Position().x, object().position().y});
}

}  // namespace game
