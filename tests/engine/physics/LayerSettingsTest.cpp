/*
 * Loads the game's own layer settings and checks which layers meet, so a change to that data can
 * fail here with no change to the code. Layers are looked up by name in pairs: shots against
 * zones, enemies against each other and the ground, and the player's layer against both.
 */
#include "engine/physics/LayerSettings.h"

#include <gtest/gtest.h>

#include "engine/World.h"

namespace engine {
namespace {

TEST(LayerSettingsTest, TheGamesLayersMeetAsThePlayNeeds) {
  // The path is relative, so the test has to run from the folder that holds assets.
  World world{Services{.content = std::make_shared<DiskFiles>("assets")}};
  LoadLayers(world);
  const auto touch = [&](const char* a, const char* b) {
    return world.layers.Touch(world.layers.Find(a), world.layers.Find(b));
  };
  EXPECT_EQ(world.layers.Find("Korrin"), 9);
  EXPECT_EQ(world.layers.Find("StopKorrin"), 31);
  // Even a mask of all layers does not see this one.
  EXPECT_FALSE(world.layers.Sees(LayerMask::All(), world.layers.Find("Ignore_Raycast")));

  // Zones and markers swallow no shot.
  for (const char* shot : {"BulletKorrin", "BulletEnemy", "RocketPlayer", "RocketEnemy", "Bomb",
                           "GrenadesPlayer", "BulletAirplaneSupport"})
    for (const char* zone :
         {"Default", "Ignore_Raycast", "chanenemy", "StopKorrin", "Gift", "Trap"})
      EXPECT_FALSE(touch(shot, zone)) << shot << " meets " << zone;

  // Enemies pass through each other and the player, yet are stopped by the ground and their own
  // markers.
  for (const char* enemy : {"Enemy", "enemydung", "Tank", "Boss"}) {
    SCOPED_TRACE(enemy);
    EXPECT_TRUE(touch(enemy, "Ground"));
    EXPECT_TRUE(touch(enemy, "BulletKorrin"));
    EXPECT_TRUE(touch(enemy, "chanenemy"));
    for (const char* other : {"Enemy", "enemydung", "Tank", "Boss", "Korrin", "BulletEnemy"})
      EXPECT_FALSE(touch(enemy, other)) << other;
  }
  EXPECT_TRUE(touch("Korrin", "Default"));
  EXPECT_TRUE(touch("Korrin", "BulletEnemy"));
  EXPECT_TRUE(touch("Korrin", "StopKorrin"));
  EXPECT_FALSE(touch("Korrin", "BulletKorrin"));
  EXPECT_FALSE(touch("Korrin", "chanenemy"));
}

}  // namespace
}  // namespace engine
