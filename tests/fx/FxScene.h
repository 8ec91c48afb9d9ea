/*
 * Builds a world in which effects and sounds run without a level. The constructor registers the
 * components, loads layers and profiles, and then links state, effects and sounds to the game
 * before it initialises the last two. Tests derive from it, cause effects, let time pass with Play
 * and look at Shown.
 */
#pragma once

#include <gtest/gtest.h>

#include "AllComponents.h"
#include "core/persistence/CipherSettings.h"
#include "core/persistence/ProfileManager.h"
#include "engine/FileStore.h"
#include "engine/physics/LayerSettings.h"
#include "fx/AudioManager.h"
#include "fx/FxManager.h"
#include "gameplay/GameStateManager.h"
#include "tests/gameplay/StillGame.h"

namespace game {

// A running game with its effects and sounds, and nothing else.
class FxScene : public testing::Test {
 protected:
  FxScene() {
    AddAllComponents();
    LoadLayers(world);
    ProfileManager::init(CipherSettings::Read(*world.services.content));
    ProfileManager::InitSetting();
    // Set before anything plays, since blasts are silent in another state such as WIN.
    state.EState = EGamePlay::RUNNING;
    game.StateManager = state;
    game.fxManager = fx;
    game.audioManager = CreateFromTemplate("Play/Sounds")->Find<AudioManager>();
    game.audioManager->Init();
    fx.OnInit();
  }
  ~FxScene() override { ProfileManager::shutdown(); }

  // Drives the effects by hand before each frame of the world. A part of a frame counts as a whole
  // one: a quotient of 6.5 runs seven frames.
  void Play(float seconds) {
    for (int frame = 0; frame < seconds / kFrameTime; ++frame) {
      fx.OnUpdate(kFrameTime);
      world.Frame();
    }
  }
  // Looks at the direct children of the effects alone, so a flame that hangs on its target is not
  // among them.
  std::vector<Ref<SceneObject>> Shown() const {
    std::vector<Ref<SceneObject>> shown;
    for (int i = 0; i < fx.object().childCount(); ++i)
      if (fx.object().Child(i)->isActive()) shown.push_back(fx.object().Child(i));
    return shown;
  }

  // The members below are created in this world, so it comes first and is destroyed last.
  World world{Services{.content = OpenContent()}};
  GameManager& game = world.Create("Game").Add<StillGame>();
  GameStateManager& state = game.object().Add<GameStateManager>();
  FxManager& fx = world.Create("Effects").Add<FxManager>();
};

}  // namespace game
