/*
 * Throws a bomb, fires a rocket and lets down a rope in a small world, then follows each until it
 * is gone. The fixture adds a BombManager and an origin on the player before any test begins.
 * Bombs move only if that manager is updated in every step of Play, as PlayOut does.
 */
#include "enemies/roster/infantry/DayDu.h"
#include "enemies/roster/projectiles/Bomb.h"
#include "enemies/roster/projectiles/RocketEnemy.h"
#include "tests/enemies/Fight.h"
#include "weapons/projectiles/BombManager.h"

namespace game {
namespace {

class ThrownThingsTest : public Fight {
 protected:
  ThrownThingsTest() {
    game.bombManager = game.object().Add<BombManager>();
    game.bombManager->InitObject();
    player.tfOrigin = world.Create("Origin", player.object());
  }
  // Until nothing of this class is in play any more.
  template <class T>
  bool PlayOut(float seconds) {
    return Play(seconds, [&] {
      game.bombManager->UpdateObject(kFrameTime);
      return !world.FindFirst<T>();
    });
  }
};

TEST_F(ThrownThingsTest, AHandBombFliesOverCoverAndBurstsOnTheGround) {
  game.bombManager->CreateBomb({-4.5f, 1}, 1, /*isFlip=*/false, 30, 300, 1.5f);
  // The reference is kept so that the place of the burst can be read after the bomb is switched
  // off.
  const Ref<Bomb> bomb = world.FindFirst<Bomb>();
  float highest = 0;
  EXPECT_TRUE(Play(3, [&] {
    game.bombManager->UpdateObject(kFrameTime);
    highest = std::max(highest, bomb->object().position().y);
    return !bomb->object().isActive();
  }));
  EXPECT_GT(highest, 2);
  EXPECT_NEAR(bomb->object().position().y, 0, 0.3f);
  // The bomb's 30 are taken once from a health of 100.
  EXPECT_EQ(player.HP, 70);
}

TEST_F(ThrownThingsTest, ARocketTurnsTowardWhereItWasAimed) {
  game.bulletManager->CreateRocketEnemy({-5, 4}).SetFire(0, {0, 0.5f}, 20, -90);
  EXPECT_TRUE(PlayOut<RocketEnemy>(5));
  EXPECT_EQ(player.HP, 80);
}

TEST_F(ThrownThingsTest, ARopeThatNobodyUsesIsDrawnUpAgain) {
  const DayDu& rope = enemies.CreateDayDu({2, 5});
  Play(2);
  // After two seconds the rope hangs near 1, and four more must be enough for it to vanish.
  EXPECT_NEAR(rope.object().position().y, 1, 0.2f);
  EXPECT_TRUE(PlayOut<DayDu>(4));
}

}  // namespace
}  // namespace game
