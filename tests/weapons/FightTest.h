/*
 * Builds a small world for weapon tests by wiring the managers, the soldier and his gun by hand. A
 * test puts targets in the way with Place, creates shots through the bullet or bomb manager, and
 * then calls Fly, which steps both managers. What was hit is read from the targets afterwards.
 */
#pragma once

#include "AllComponents.h"
#include "core/data/TagString.h"
#include "enemies/BaseEnemy.h"
#include "enemies/IHealth.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/Collider.h"
#include "engine/physics/LayerSettings.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameStateManager.h"
#include "level/camera/CameraController.h"
#include "player/PlayerBooster.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "tests/core/persistence/SavedGameTest.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/profiles/WeaponProfile.h"
#include "weapons/projectiles/BombManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {

struct Target : Component, IHealth {
  // Harm arrives as a negative number, so subtracting it makes damage grow: -100 adds 100. A call
  // with 0 still counts as a hit, which lets a test tell a harmless hit from a miss.
  void AddHealthPoint(float hp, EWeapon weapon) override {
    ++hits;
    damage -= hp;
    by = weapon;
  }
  int hits = 0;
  float damage = 0;
  EWeapon by = EWeapon::NONE;
};

// A running game without a level: a view around the origin, a soldier there, whose gun deals 100
// and fires at 10 units/s, and whomever the test puts in his way. Only bullets and bombs move.
class FightTest : public SavedGameTest {
 protected:
  // The empty overrides keep the real manager's start and end from running in a world that has no
  // level.
  struct Game : GameManager {
    void AtCreation() override {}
    void WhenSwitchedOff() override {}
    void WhenDestroyed() override {}
  };

  // The members declared below are already created when this body runs, so it only has to connect
  // them. The content is opened before the camera is created from its template.
  FightTest() {
    ProfileManager::InitSetting();
    AddAllComponents();
    world.services.content = OpenContent();
    LoadLayers(world);
    CreateFromTemplate("Play/Camera");
    state.EState = EGamePlay::RUNNING;
    game.StateManager = state;
    game.fxManager = Add<FxManager>("Effects");
    game.fxManager->OnInit();
    game.bulletManager = bullets;
    game.bombManager = bombs;
    bullets.InitObject();
    bombs.InitObject();

    soldier._PlayerBooster = std::make_unique<PlayerBooster>();
    soldier._PlayerData = std::make_unique<PlayerData>(soldier, 0, 0);
    GunPlayer& slot = Add<GunPlayer>("Guns");
    slot.player = soldier;
    slot.ListWeapon = {gun};
    soldier.GunCurrent = slot;
    // Built after the booster and the player data, because it is given the soldier who holds them.
    // The numbers set next replace those from the tables, so expected damage is plain arithmetic.
    gun.cacheGunProfile =
        std::make_unique<CacheGunProfile>(*ProfileManager::weaponsRifle[0], soldier);
    gun.cacheGunProfile->Damage = 100;
    gun.cacheGunProfile->Critical = -1;  // never
    gun.cacheGunProfile->Speed_Bullet = 10;
  }

  // Its callbacks do not run.
  template <class T>
  T& Add(const std::string& name) {
    SceneObject& object = world.Create(name);
    T& component = object.Add<T>();
    component.Switch(false);
    return component;
  }

  template <class T = Target>
  T& Place(Vec2 position, std::string_view tag, std::string_view layer, Vec2 size = {0.5f, 1}) {
    // The position, tag, layer and collider are set before T is added, so T finds them in place
    // from its first moment.
    SceneObject& object = world.Create("Target");
    object.SetPosition(position);
    object.tag = tag;
    object.SetLayer(world.layers.Find(layer));
    object.Add<BoxCollider>().size = size;
    return object.Add<T>();
  }

  // Time goes in whole frames, so Fly(kFrameTime) is exactly one step and other lengths are
  // rounded up. The world itself is not stepped: bodies moved by physics need world.RunFor
  // instead.
  void Fly(float seconds) {
    for (float time = 0; time < seconds; time += kFrameTime) {
      bullets.UpdateObject(kFrameTime);
      bullets.FixedUpdateObject(kFrameTime);
      bombs.UpdateObject(kFrameTime);
    }
  }

  GameManager& game = Add<Game>("Game");
  GameStateManager& state = Add<GameStateManager>("State");
  BulletManager& bullets = Add<BulletManager>("Bullets");
  BombManager& bombs = Add<BombManager>("Bombs");
  PlayerMain& soldier = Add<PlayerMain>("Soldier");
  KorrinWeapon& gun = Add<KorrinWeapon>("Gun");
};

}  // namespace game
