#include "engine/draw/WindowSurface.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>

#include "engine/World.h"
#include "engine/app/Window.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Screen.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

namespace engine {
namespace {

constexpr std::uint32_t kRed = 0xff0000ff;
constexpr std::uint32_t kGreen = 0xff00ff00;
constexpr std::uint32_t kBlue = 0xffff0000;

constexpr std::uint32_t kYellow = 0xff00ffff;

// A blue world with a red post and a yellow wire, and a green line of the interface across all.
class WindowSurfaceTest : public testing::Test {
 protected:
  WindowSurfaceTest() {
    Camera& camera = world.Create("Camera").Add<Camera>();
    camera.background = {0, 0, 1, 1};
    Upright({1, 0, 0, 1}, 0, 1);
    Upright({1, 1, 0, 1}, -2.995f, 0.01f);
    SceneObject& canvas = world.Create("Canvas");
    canvas.Add<Canvas>();
    Image& line = world.Create("Line", canvas).Add<Image>();
    UiRect::Of(line.object()).size = {3000, 1};
    line.object().SetLocalPosition({0, 100.5f});
    line.color = {0, 1, 0, 1};
    world.Frame();
  }

  void Upright(const Color& color, float x, float width) {
    SpriteRenderer& upright = world.Create("Upright").Add<SpriteRenderer>();
    upright.sprite = std::make_shared<Sprite>(Sprite{.size = {width, 20}});
    upright.color = color;
    upright.object().SetPosition({x, 0});
  }
  Picture Shoot(float detail) {
    screen.detail = detail;
    for (int picture = 0; picture < 2;
         ++picture) {  // the second one finds all as the first left it
      screen.Show();
      world.Get<Drawing>().DrawOn(screen);
    }
    return screen.Shot();
  }

  const int noDisplay = setenv("SDL_VIDEODRIVER", "dummy", 1);
  std::shared_ptr<Window> window = std::make_shared<Window>("Test");
  Screen screen{window->handle()};
  World world{Services{.input = window}};
};

TEST_F(WindowSurfaceTest, TheInterfaceStaysSharpAboveAWorldWithFewerPixels) {
  for (const float detail : {1.0f, 0.75f, 0.5f}) {
    const Picture shot = Shoot(detail);
    ASSERT_EQ(shot.width, 1280);
    const auto at = [&](int x, int y) { return shot.pixels[y * shot.width + x]; };
    EXPECT_EQ(at(20, 20), kBlue) << detail;
    EXPECT_EQ(at(1260, 700), kBlue) << detail;
    EXPECT_EQ(at(640, 300), kRed) << detail;
    EXPECT_EQ(at(596, 600), kRed) << detail;
    EXPECT_EQ(at(584, 600), kBlue) << detail;
    EXPECT_EQ(std::ranges::count(shot.pixels, kGreen), 1280) << detail;
    EXPECT_EQ(std::ranges::count(shot.pixels, kYellow) > 0, detail == 1) << detail;
  }
}

// SDL's renderer for machines without a graphics chip cannot count the pixels of this one.
TEST(LargeTrianglesTest, AreDrawnWithoutAGraphicsChip) {
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  const Window window("Test");
  WindowSurface surface(window.handle());
  Picture green(2048, 1907);
  std::ranges::fill(green.pixels, kGreen);
  const Texture texture(std::move(green));
  constexpr std::uint32_t kWhite = 0xffffffff;
  const Surface::Corner corners[] = {{{-640, 510}, {0.3096f, 0.7577f}, kWhite},
                                     {{640, 90}, {0.9346f, 0.5375f}, kWhite},
                                     {{-640, 90}, {0.3096f, 0.5375f}, kWhite}};
  const int indices[] = {0, 1, 2};
  surface.Draw(&texture, corners, indices, Blend::Normal);
  const Picture shot = surface.Shot();
  EXPECT_NEAR(std::ranges::count(shot.pixels, kGreen), 640 * 210 / 2, 700);
}

}  // namespace
}  // namespace engine
