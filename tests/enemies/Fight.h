/*
 * Builds a small play scene in which a test decides when time passes. The constructor loads the
 * layers, lays the ground, and ties the soldier and the managers to the game. `Spawn` hands a
 * record to the enemy manager, and `Play` then moves enemies, bullets and world on, frame by
 * frame, until a condition holds or the time is up.
 */
#pragma once

#include <gtest/gtest.h>

#include "AllComponents.h"
#include "core/data/DataLoader.h"
#include "enemies/ETypeEnemy.h"
#include "enemies/EnemyManager.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/LayerSettings.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameStateManager.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

// A play scene with flat ground, a view that stands still, and a soldier who only takes what hits
// him.
class Fight : public testing::Test {
 protected:
  // The empty overrides keep the real game from starting a level or updating by itself; `Play`
  // calls the managers instead.
  struct Game : public GameManager {
    void AtCreation() override {}
    void AtStart() override {}
    void EachFrame() override {}
    void EachPhysicsStep() override {}
    void ApplicationPaused(bool) override {}
    void WhenSwitchedOff() override {}
    void WhenDestroyed() override {}
  };
  // Damage arrives as a negative number and is simply added, so he never dies, even below zero.
  struct Soldier : public PlayerMain {
    void AddHealthPoint(float hp, EWeapon) override { HP += hp; }
    void EachFrame() override {}
  };

  Fight() {
    // The mode outlives a test, so it is reset here and again in the destructor.
    GameMode::Instance() = {};
    AddAllComponents();
    LoadLayers(world);
    CreateFromTemplate("Play/Camera");
    SceneObject& ground = world.Create("Ground");
    ground.tag = "Ground";
    ground.SetLayer(world.layers.Find("Ground"));
    // The ground ends at -100 and 100; beyond that things fall.
    ground.Add<EdgeCollider>().path = {{-100, 0}, {100, 0}};

    SceneObject& soldier = player.object();
    soldier.tag = "Korrin";
    soldier.SetLayer(world.layers.Find("Korrin"));
    soldier.Add<BoxCollider>().offset = {0, 0.7f};
    player.HP = 100;
    game.player = player;
    game.ListKorrin = {player};
    game.StateManager = game.object().Add<GameStateManager>();
    game.StateManager->EState = EGamePlay::RUNNING;
    game.fxManager = game.object().Add<FxManager>();
    game.bulletManager = game.object().Add<BulletManager>();
    game.bulletManager->InitObject();
    enemies.OnInit();
  }
  ~Fight() override {
    DataLoader::LevelDataCurrent = nullptr;
    GameMode::Instance() = {};
  }

  BaseEnemy& Spawn(ETypeEnemy type, Vec2 position, int level = 0, bool moves = false) {
    auto record = std::make_shared<EnemyDataInfo>();
    record->type = static_cast<int>(type);
    record->pos_x = position.x;
    record->pos_y = position.y;
    record->level = level;
    record->ismove = moves;
    return *enemies.CreateNewEnemy(record, /*isCreateWithJson=*/false);
  }
  // Until `isOver` holds; false if it never does.
  template <class Condition>
  bool Play(float seconds, const Condition& isOver) {
    // The condition is asked after each whole frame, so at least one frame runs for any time above
    // zero.
    for (int frame = 0; frame < seconds / kFrameTime; ++frame) {
      enemies.OnUpdate(kFrameTime);
      game.bulletManager->UpdateObject(kFrameTime);
      world.Frame();
      if (isOver()) return true;
    }
    return false;
  }
  void Play(float seconds) {
    Play(seconds, [] { return false; });
  }

  // Has to stay first: members are made in this order, and those below are created in it.
  World world{Services{.content = OpenContent()}};
  GameManager& game = world.Create("Game").Add<Game>();
  PlayerMain& player = world.Create("Soldier").Add<Soldier>();
  EnemyManager& enemies = game.object().Add<EnemyManager>();
};

}  // namespace game
