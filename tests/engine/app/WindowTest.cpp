/*
 * Pushes SDL events into the queue, lets the window read them and then runs a world frame, after
 * which Input shows the result.
 */
#include "engine/app/Window.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include <cstdlib>

#include "engine/World.h"

namespace engine {
namespace {

class WindowTest : public testing::Test {
 protected:
  void PushKey(SDL_Scancode code, Uint32 type) {
    SDL_Event event{.type = type};
    event.key.keysym.scancode = code;
    SDL_PushEvent(&event);
  }
  void PushFinger(SDL_FingerID finger, float x, float y, Uint32 type) {
    SDL_Event event{.type = type};
    event.tfinger.fingerId = finger;
    event.tfinger.x = x;
    event.tfinger.y = y;
    SDL_PushEvent(&event);
  }
  void Frame() {
    window->ReadEvents();
    world.Frame();
  }

  // Must come before window: members are initialised in this order, and SDL picks its video driver
  // from this variable.
  const int noDisplay = setenv("SDL_VIDEODRIVER", "dummy", 1);
  std::shared_ptr<Window> window = std::make_shared<Window>("Test");
  World world{Services{.input = window}};
  const Input& input = world.input;
};

TEST_F(WindowTest, ATapShorterThanAFrameIsStillSeen) {
  PushKey(SDL_SCANCODE_W, SDL_KEYDOWN);
  PushKey(SDL_SCANCODE_W, SDL_KEYUP);
  PushFinger(900, 0.5f, 0.25f, SDL_FINGERDOWN);
  PushFinger(900, 0.5f, 0.25f, SDL_FINGERUP);
  // Both ends of a tap arrive together but are spread over frames: the key goes down in the first
  // and up in the second, where the finger begins; that one ends in the third and is gone in the
  // fourth.
  Frame();
  EXPECT_TRUE(input.WentDown(Key::W));
  Frame();
  EXPECT_TRUE(input.WentUp(Key::W));
  ASSERT_EQ(input.touches().size(), 1u);
  EXPECT_EQ(input.touches()[0].phase, Touch::Phase::Began);
  // 0.5 * 1280 = 640, and (1 - 0.25) * 720 = 540, since SDL counts from the top.
  EXPECT_EQ(input.touches()[0].position, (Vec2{640, 540}));  // from the bottom left
  Frame();
  EXPECT_EQ(input.touches().at(0).phase, Touch::Phase::Ended);
  Frame();
  EXPECT_TRUE(input.touches().empty());
}

TEST_F(WindowTest, FingersKeepTheirNumbers) {
  PushFinger(900, 0, 0, SDL_FINGERDOWN);
  PushFinger(901, 1, 1, SDL_FINGERDOWN);
  Frame();
  PushFinger(900, 0, 0, SDL_FINGERUP);
  PushFinger(901, 0.5f, 1, SDL_FINGERMOTION);
  Frame();
  PushFinger(902, 0, 0, SDL_FINGERDOWN);
  Frame();
  ASSERT_EQ(input.touches().size(), 2u);
  // 900 was finger 1 and 901 finger 2; once 900 is lifted, 902 gets the free 1 and stands last.
  EXPECT_EQ(input.touches()[0].finger, 2);
  EXPECT_EQ(input.touches()[0].position, (Vec2{640, 0}));
  EXPECT_EQ(input.touches()[1].finger, 1) << "0 is the mouse";
}

TEST_F(WindowTest, AnotherWindowTakesTheFingersAway) {
  PushFinger(900, 0, 0, SDL_FINGERDOWN);
  Frame();
  SDL_Event left{.type = SDL_WINDOWEVENT};
  left.window.event = SDL_WINDOWEVENT_FOCUS_LOST;
  SDL_PushEvent(&left);
  Frame();
  EXPECT_EQ(input.touches().at(0).phase, Touch::Phase::Ended);
  // Losing the focus ended this touch, so a mere motion has to begin a new one.
  PushFinger(900, 0.5f, 0, SDL_FINGERMOTION);  // it was there all the time
  Frame();
  ASSERT_EQ(input.touches().size(), 1u);
  EXPECT_EQ(input.touches()[0].phase, Touch::Phase::Began);
}

}  // namespace
}  // namespace engine
