/*
 * Scrolls the pictures of a backdrop as the camera moves. Creation may add one more layer and the
 * start puts on the level's pictures, claims the camera's place for a backdrop and notes the
 * fastest layer speed. From then on, once the updates are done, the camera's step since the last
 * frame becomes a shift of each picture, and the object itself moves along with the camera.
 */
#include "level/scenery/ParallaxLayer.h"

#include "engine/SceneObject.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/GameMode.h"
#include "level/camera/CameraController.h"

namespace game {
namespace {

// What the layers from the second on slow down to when the scenery has stopped passing by.
constexpr float kSpeedsAtRest[] = {0.00333333f, 0.005f, 0.02f, 0.03f, 0.00333333f};

constexpr float kSpeedOfFolds = 0.045f;  // between the nearest layer and the ground

bool IsVertical() { return LevelCamera().orientaltion == CameraController::VERTICAL; }

}  // namespace

void ParallaxLayer::AtCreation() {
  // The folds join the list before AtStart looks through it, so their speed counts towards
  // bgMaxSpeed_.
  if (hasHorizon) AddFolds();
}

void ParallaxLayer::AtStart() {
  CameraController& camera = LevelCamera();
  // The first layer to start keeps the place, except in Endless, where the latest one takes it
  // over.
  if (!camera.parallaxLayer1 || GameMode::Instance().modePlay == GameMode::Endless)
    camera.parallaxLayer1 = this;
  previous_ = camera.Position();
  Dress(materialParallaxes, textures);
  Dress(materialClouds, cloudTextures);
  for (MaterialParallax& cloud : materialClouds) cloud.renderer->material.tint = cloudColor;
  for (const MaterialParallax& layer : materialParallaxes)
    bgMaxSpeed_ = std::max(bgMaxSpeed_, layer.speed);
  isInit_ = true;
}

// The near land, which shows wherever the ground falls away.
void ParallaxLayer::AddFolds() {
  SceneObject& folds = *CreateFromTemplate("Backdrops/Folds", object());
  materialParallaxes.push_back({folds.Find<MeshRenderer>(), kSpeedOfFolds});
}

void ParallaxLayer::Dress(std::vector<MaterialParallax>& layers,
                          const std::vector<Asset<Sprite>>& pictures) {
  for (size_t i = 0; i < std::min(layers.size(), pictures.size()); ++i)
    if (pictures[i]) layers[i].renderer->material.texture = pictures[i];
}

void ParallaxLayer::AfterUpdates() {
  if (!isInit_ || object().IsHeld()) return;
  const Vec2 place = LevelCamera().Position();
  // Pointers to members let the same code serve levels that run sideways and levels that climb.
  const auto along = IsVertical() ? &Vec2::y : &Vec2::x;
  const auto across = IsVertical() ? &Vec2::x : &Vec2::y;
  const auto follow = [&](SceneObject& follower, float Vec2::*axis) {
    Vec2 position = follower.position();
    position.*axis = place.*axis;
    follower.SetPosition(position);
  };
  if (isFlowCamera) {
    if (!hasHorizon || !IsVertical()) Scroll(along, place.*along - previous_.*along);
    follow(object(), along);
  }
  // It is kept up even without isFlowCamera, so that switching that on later causes no jump.
  previous_ = place;
  if (tfbackground) follow(*tfbackground, across);
}

void ParallaxLayer::Scroll(float Vec2::*axis, float way) {
  for (MaterialParallax& layer : materialParallaxes)
    layer.Scroll(axis, isAuto ? layer.speed : way * layer.speed);
  // Clouds add their own drift in each frame. In a level that runs sideways they also go as fast
  // as the fastest layer: at 0.045, a camera step of 2 units adds 0.09 of a picture.
  for (MaterialParallax& cloud : materialClouds)
    cloud.Scroll(axis, cloud.speed + (IsVertical() ? 0 : way * bgMaxSpeed_));
}

void ParallaxLayer::WhenSwitchedOff() { isInit_ = false; }

void ParallaxLayer::OnDisableBG() { object().Switch(false); }

void ParallaxLayer::StartAuto() { isAuto = true; }

void ParallaxLayer::StopAuto() {
  isAuto = false;
  // The first layer keeps its speed. With three layers, the second gets 0.00333333, the third
  // 0.005, and the other values go unused.
  for (size_t i = 0; i < std::size(kSpeedsAtRest) && i + 1 < materialParallaxes.size(); ++i)
    materialParallaxes[i + 1].speed = kSpeedsAtRest[i];
}

void ParallaxLayer::ActiveAllObject() {
  for (MaterialParallax& layer : materialParallaxes) layer.renderer->object().Switch(true);
}

}  // namespace game
