/*
 * Gives tests a complete play scene built in memory. The fixture hands the world a scene source, a
 * keyboard and the real content; StartLevel() loads a scene and runs frames until play begins,
 * after which tests reach the game through State() and Hud(). Logged errors gather in a list that
 * tests can compare.
 */
#pragma once

#include <gmock/gmock.h>

#include "AllComponents.h"
#include "core/EventDispatcher.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "engine/LogCapture.h"
#include "engine/World.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/Collider.h"
#include "engine/physics/LayerSettings.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameStateManager.h"
#include "gameplay/HUDManager.h"
#include "player/PlayerMain.h"

namespace game {

// The whole play scene on a flat floor, without enemies.
class PlaySceneTest : public testing::Test {
 protected:
  struct FlatLevel : SceneSource {
    bool Has(std::string_view) const override { return true; }
    std::vector<std::string> Names() const override { return {}; }
    // Scenes with other names stay empty, so the game can leave for the menu without a menu having
    // to be built.
    void Build(World& world, std::string_view scene) override {
      if (!scene.starts_with("Level")) return;
      auto level = std::make_shared<LevelData>();
      level->isReaded = isDescribed;
      level->points = {{.checkpoint_pos_x = 100, .isUnlocked = true, .totalEnemy = 1}};
      // Set before the play scene is created, so that whatever reads the level while being created
      // finds this one.
      DataLoader::LevelDataCurrent = std::move(level);
      CreateFromTemplate("Play/Scene");
      SceneObject& floor = world.Create("Floor");
      floor.tag = "Ground";
      floor.SetLayer(world.layers.Find("Ground"));
      floor.Add<EdgeCollider>().path = {{-30, -1.9}, {200, -1.9}};
    }
    bool isDescribed = true;
  };
  struct Keyboard : InputSource {
    // The key keeps its state until a test changes it, and the change arrives with the next poll.
    void Poll(Input& input) override { input.SetKey(Key::Back, isBackHeld); }
    bool isBackHeld = false;
  };

  PlaySceneTest() {
    AddAllComponents();
    LoadLayers(world);
    GameMode::Instance() = {};
  }
  ~PlaySceneTest() override {
    GameMode::Instance() = {};
    DataLoader::LevelDataCurrent = nullptr;
  }

  void Load(const std::string& scene) {
    world.LoadScene(scene);
    world.Frame();
  }
  // False if the game does not get there in time.
  bool PlayUntil(EGamePlay state, float seconds = 10) {
    // The state is read before each frame, so one that is already reached costs no time.
    for (float time = 0; time < seconds; time += kFrameTime) {
      if (Game().StateManager->EState == state) return true;
      world.Frame();
    }
    return false;
  }
  void StartLevel(const std::string& scene = "Level 0") {
    Load(scene);
    // A failed ASSERT leaves this function but not the test that called it.
    ASSERT_TRUE(PlayUntil(EGamePlay::RUNNING));
  }

  static GameStateManager& State() { return *Game().StateManager; }
  static HUDManager& Hud() { return *Game().hudManager; }

  struct Records {
    ~Records() { ProfileManager::shutdown(); }
  };
  // Members are destroyed in reverse order, so it must stand before the world to shut the profiles
  // down after it.
  const Records records;  // a scene that closes still uses them
  std::shared_ptr<FlatLevel> level = std::make_shared<FlatLevel>();
  std::shared_ptr<Keyboard> keyboard = std::make_shared<Keyboard>();
  World world{Services{.input = keyboard, .content = OpenContent(), .scenes = level}};
  std::vector<std::string> errors;

 private:
  // Writes into the list above, which must therefore be declared earlier and outlive it.
  const LogCapture capture_{errors, Log::Level::Error};
};

}  // namespace game
