#pragma once

#include <gtest/gtest.h>

#include <memory>

#include "core/data/DataLoader.h"
#include "engine/World.h"
#include "engine/draw/Camera.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameStateManager.h"
#include "level/camera/CameraController.h"

namespace game {

// A campaign level that is being played, with a camera that follows `player`, and nothing else in
// it. The view is 12.8 units wide and 7.2 high.
class LevelTest : public testing::Test {
 protected:
  LevelTest() {
    GameMode::Instance() = {};
    DataLoader::LevelDataCurrent = nullptr;
    state.EState = EGamePlay::RUNNING;
    game.StateManager = state;
    world.Build([this] {
      SceneObject& eye = world.Create("Camera");
      eye.Add<Camera>();
      boundaries = eye.Add<NumericBoundaries>();
      eye.Add<CameraRig>().followTime = {};
      camera = eye.Add<CameraController>();
    });
    boundaries->RightBoundary = 100;
    camera->rig->AddTarget(player);
  }
  ~LevelTest() override { DataLoader::LevelDataCurrent = nullptr; }

  // Its callbacks do not run.
  template <class T>
  T& Add(const std::string& name) {
    T& component = world.Create(name).Add<T>();
    component.Switch(false);
    return component;
  }

  void GoTo(float x) {
    player.SetPosition({x, 0});
    camera->rig->CutToGoal();
    world.RunFor(1);
  }

  World world;
  GameManager& game = Add<GameManager>("GameManager");
  GameStateManager& state = Add<GameStateManager>("State");
  SceneObject& player = world.Create("Player");
  Ref<NumericBoundaries> boundaries;
  Ref<CameraController> camera;
};

}  // namespace game
