#pragma once

#include <initializer_list>
#include <set>

#include "enemies/BaseEnemy.h"
#include "level/InLevel.h"
#include "player/PlayerAim.h"
#include "player/PlayerBooster.h"
#include "player/PlayerData.h"
#include "player/PlayerInput.h"
#include "player/PlayerSkill.h"
#include "player/PlayerSpine.h"
#include "tests/gameplay/PlaySceneTest.h"

namespace game {

// A soldier with 1000 HP who has just landed on a flat floor, and a keyboard.
class SoldierTest : public PlaySceneTest {
 protected:
  struct Keys : InputSource {
    void Poll(Input& input) override {
      for (int key = 0; key < static_cast<int>(Key::Count); ++key)
        input.SetKey(static_cast<Key>(key), held.contains(static_cast<Key>(key)));
    }
    std::set<Key> held;
  };
  struct Enemy : BaseEnemy {};

  ~SoldierTest() override { ControllerDestop::isInUse = false; }
  void SetUp() override {
    world.services.input = keys;
    StartLevel();
    world.RunFor(0.5f);
    ASSERT_THAT(errors, testing::IsEmpty());
    ASSERT_EQ(soldier().HP, 1000);
  }

  static PlayerMain& soldier() { return LocalSoldier(); }
  static Vec2 place() { return soldier().object().position(); }
  static PlayerSpine& spine() { return *soldier()._PlayerSpine; }

  void Hold(std::set<Key> held, float seconds) {
    keys->held = std::move(held);
    world.RunFor(seconds);
  }
  // Alive and in view; it stands where it is put.
  Enemy& PutEnemy(Vec2 from) {
    SceneObject& object = world.Create("Enemy");
    object.tag = "Enemy";
    object.SetLayer(world.layers.Find("Enemy"));
    object.SetPosition(place() + from);
    object.Add<BoxCollider>().size = {0.4f, 1};
    Enemy& enemy = object.Add<Enemy>();
    enemy.HP = 1000;
    enemy.isInCamera = true;
    enemy.cacheEnemy.emplace();
    Game().ListEnemy.push_back(enemy);
    return enemy;
  }

  std::shared_ptr<Keys> keys = std::make_shared<Keys>();
};

}  // namespace game
