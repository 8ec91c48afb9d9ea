/*
 * Plays written input into a world frame by frame, and checks that a bad script is refused with
 * the number of its line.
 */
#include "engine/app/InputScript.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/World.h"

namespace engine {
namespace {

TEST(InputScriptTest, KeysAndFingersFollowTheFile) {
  World world;
  world.services.input = std::make_shared<InputScript>(
      "# runs, and touches twice\n"
      "0 Right down\n\n"
      "0.1 Right up\n"
      "0.1 touch 640,360.5\n"
      "0.1 touch2 10,20\n"
      "0.2 touch 650,360\n"
      "0.3 touch up\n");
  const Input& input = world.input;
  world.Frame();
  EXPECT_TRUE(input.WentDown(Key::Right));
  // 0.1 s is six frames, so the entries for it are seen in the sixth frame after frame 0.
  for (int frame = 1; frame <= 6; ++frame) world.Frame();
  EXPECT_TRUE(input.WentUp(Key::Right));
  ASSERT_EQ(input.touches().size(), 2u);
  EXPECT_EQ(input.touches()[0].position, (Vec2{640, 360.5f}));
  world.RunFor(0.1f);
  EXPECT_EQ(input.touches()[0].phase, Touch::Phase::Moved);
  world.RunFor(0.1f);
  EXPECT_EQ(input.touches()[0].phase, Touch::Phase::Ended);
  // "touch up" names no place, so the last one stays.
  EXPECT_EQ(input.touches()[0].position, (Vec2{650, 360}));
  world.Frame();
  EXPECT_EQ(input.touches().at(0).finger, 1);
}

TEST(InputScriptTest, AMistakeIsNamedWithItsLine) {
  for (const char* line : {"1 Rihgt down", "1 Right", "1 Right left", "x Right up", "1 touch 5",
                           "1 touchy 1,2", "1 A up now", "0.1 A up"}) {
    try {
      InputScript script(std::string("0.5 A down\n") + line);
      ADD_FAILURE() << line;
    } catch (const std::exception& failure) {
      EXPECT_THAT(failure.what(), testing::StartsWith("input line 2: ")) << line;
    }
  }
}

}  // namespace
}  // namespace engine
