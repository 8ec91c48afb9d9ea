#include "level/pickups/ItemGun.h"

#include "engine/physics/Body.h"
#include "tests/level/LevelTest.h"

namespace game {
namespace {

TEST_F(LevelTest, AGunOfTheSceneLiesThereForTenSecondsInWhichItIsNear) {
  SceneObject& place = world.Create("Place");
  Ref<ItemGun> gun;
  world.Build([&] {
    SceneObject& object = world.Create("Gun", place);
    object.Add<Body>();
    gun = object.Add<ItemGun>();
    gun->ShowOnStart = true;
    gun->ID = 1;
  });
  const auto wait = [&](int seconds) {
    for (int i = 0; i < seconds; ++i) gun->OnUpdate(1);
  };
  wait(6);
  place.Switch(false);  // out of the camera's reach
  place.Switch(true);
  wait(3);
  EXPECT_TRUE(gun->object().isActive());
  wait(1);
  EXPECT_FALSE(gun->object().isActive());
}

}  // namespace
}  // namespace game
