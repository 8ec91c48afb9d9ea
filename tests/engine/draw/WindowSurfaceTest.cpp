/*
 * Draws into an SDL window that needs no display and checks the pixels that come back. The first
 * fixture draws a whole world with an interface at several levels of detail, where the world gets
 * fewer pixels but the interface keeps all of them. The second hands corners and textures straight
 * to a WindowSurface and checks that each pixel is painted once, with no gaps between neighbours.
 * Both set the video driver before they make the window, and rely on the order of their members
 * for that.
 */
#include "engine/draw/WindowSurface.h"

#include <SDL.h>
#include <gmock/gmock.h>

#include <algorithm>
#include <array>
#include <cstdlib>
#include <limits>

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
    // One unit is 100 pixels here, so the wire is a single pixel wide, from -3 to -2.99. The post
    // covers 590 to 690.
    Upright({1, 1, 0, 1}, -2.995f, 0.01f);
    SceneObject& canvas = world.Create("Canvas");
    canvas.Add<Canvas>();
    Image& line = world.Create("Line", canvas).Add<Image>();
    UiRect::Of(line.object()).size = {3000, 1};
    // The middle of a line one unit high is set at a half, so that it fills one row of pixels and
    // does not straddle two.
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

  // A member only so that it runs before the window below is made, as members are built in the
  // order of their declaration. The screen in turn needs the window's handle.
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
    // Six pixels inside the post's left edge at 590, and 584 is six outside. That leaves room for
    // the coarser pixels, which are 2 wide at a detail of 0.5.
    EXPECT_EQ(at(596, 600), kRed) << detail;
    EXPECT_EQ(at(584, 600), kBlue) << detail;
    // One full row at any detail, as the interface is not drawn with the world's coarse pixels.
    EXPECT_EQ(std::ranges::count(shot.pixels, kGreen), 1280) << detail;
    // The wire has its pure color at full detail only. This shows that the world really is drawn
    // with fewer pixels.
    EXPECT_EQ(std::ranges::count(shot.pixels, kYellow) > 0, detail == 1) << detail;
  }
}

TEST_F(WindowSurfaceTest, AWorldWithFewerPixelsReachesTheEdgesOfAnyWindow) {
  // Three quarters of these sizes are not whole, such as 837 * 0.75 = 627.75. Rounding must not
  // leave the last column or row bare.
  for (const auto& [width, height] : {std::pair(1366, 768), std::pair(837, 523)}) {
    SDL_SetWindowSize(&window->handle(), width, height);
    const Picture shot = Shoot(0.75f);
    ASSERT_EQ(shot.width, width);
    EXPECT_EQ(shot.pixels.back(), kBlue) << width;
  }
}

// SDL's renderer for machines without a graphics chip.
class SoftwareTest : public testing::Test {
 protected:
  static constexpr std::uint32_t kWhite = 0xffffffff;
  // A picture given by one corner and its two edges. Edges that point left or up mirror it, and
  // slanted ones turn it.
  struct Quad {
    Vec2 corner, right, down;  // pixels
    Rect uv{{0, 0}, {1, 1}};
  };

  Picture Shoot(const Texture& texture, std::span<const Quad> quads, float detail = 1) {
    surface.Show();
    // Full detail skips the coarse stage, but EndCoarse is called in either case.
    if (detail < 1) surface.BeginCoarse(detail);
    for (const auto& [corner, right, down, uv] : quads) {
      // The corners go round the picture, which is the order that kQuadIndices expects.
      const Surface::Corner corners[] = {{corner, uv.min, kWhite},
                                         {corner + right, {uv.max.x, uv.min.y}, kWhite},
                                         {corner + right + down, uv.max, kWhite},
                                         {corner + down, {uv.min.x, uv.max.y}, kWhite}};
      surface.Draw(&texture, corners, kQuadIndices, Blend::Normal);
    }
    surface.EndCoarse();
    return surface.Shot();
  }

  const int noDisplay = setenv("SDL_VIDEODRIVER", "dummy", 1);
  Window window{"Test"};
  WindowSurface surface{window.handle()};
};

// SDL cannot count the pixels of these triangles.
TEST_F(SoftwareTest, DrawsLargeSlantedPicturesOnce) {
  Picture green(2048, 1907);
  // Half clear, so that a pixel painted twice would be brighter than kHalfGreen and missing from
  // the count.
  std::ranges::fill(green.pixels, 0x8000ff00);
  const Texture texture(std::move(green));
  constexpr std::uint32_t kHalfGreen = 0xff008000;
  constexpr float kEndless = std::numeric_limits<float>::infinity();
  // The area painted is the cross product of the edges: 1200 * 500 + 30 * 30 = 600900, whichever
  // part of the texture is shown. The picture far beyond the view fills all 1280 * 720 = 921600
  // pixels, and an endless one is left out.
  struct Case {
    const char* name;
    Quad quad;
    long painted;
  };
  for (const Case& test :
       {Case{"most of its page",
             {{40, 90}, {1200, 30}, {-30, 500}, {{0.1f, 0.1f}, {1, 1}}},
             600'900},
        Case{"little of it", {{40, 90}, {1200, 30}, {-30, 500}, {{0.98f, 0.98f}, {1, 1}}}, 600'900},
        Case{"far beyond the view", {{-1e6, -2e6}, {4e6, 1e5}, {-1e5, 4e6}}, 921'600},
        Case{"endless", {{0, 0}, {kEndless, 10}, {0, 500}}, 0}}) {
    const Picture shot = Shoot(texture, {{test.quad}});
    const long once = std::ranges::count(shot.pixels, kHalfGreen);
    // The tolerance is for pixels along the slanted edges.
    EXPECT_NEAR(once, test.painted, 2'000) << test.name;
    // Pixels that are not painted once must be black, so none was painted twice.
    EXPECT_EQ(once + std::ranges::count(shot.pixels, 0xff000000), std::ssize(shot.pixels))
        << test.name;
  }
}

// It takes any rectangle for an upright picture, and cuts places and lengths down to whole pixels.
TEST_F(SoftwareTest, TurnsAndMirrorsPicturesAndJoinsNeighbours) {
  Picture squares(32, 32);
  // i / 512 is 0 in the upper half and 1 in the lower, i / 16 % 2 is the same for left and right.
  // Pixel 528, at 16, 16, gives 1 * 2 + 1 = 3, yellow.
  for (int i = 0; i < 32 * 32; ++i)
    squares.pixels[i] = std::array{kRed, kGreen, kBlue, kYellow}[i / 512 * 2 + i / 16 % 2];
  const Texture texture(std::move(squares));
  struct Case {
    const char* name;
    Quad quad;
    std::array<std::uint32_t, 4> colors;  // top left, top right, bottom left, bottom right
  };
  // In the turned case the picture's upper edge runs down the right side of the square, so the top
  // left of the screen shows its lower left, blue.
  for (const Case& test :
       {Case{"upright", {{0, 0}, {400, 0}, {0, 400}}, {kRed, kGreen, kBlue, kYellow}},
        Case{"mirrored", {{400, 0}, {-400, 0}, {0, 400}}, {kGreen, kRed, kYellow, kBlue}},
        Case{"turned", {{400, 0}, {0, 400}, {-400, 0}}, {kBlue, kRed, kYellow, kGreen}},
        Case{"upside down", {{400, 400}, {-400, 0}, {0, -400}}, {kYellow, kBlue, kGreen, kRed}}}) {
    const Picture shot = Shoot(texture, {{test.quad}});
    const auto at = [&](int x, int y) { return shot.pixels[y * shot.width + x]; };
    EXPECT_THAT((std::array{at(20, 20), at(380, 20), at(20, 380), at(380, 380)}),
                testing::ElementsAreArray(test.colors))
        << test.name;
  }
  std::vector<Quad> row;
  // Neither places nor widths are whole. The picture from 1.7 to 12.4, cut down to place 1 and
  // width 10, would end at 11 while the next begins at 12, leaving column 11 dark.
  for (float x = -30.4f; x < 1280; x += 10.7f) row.push_back({{x, 0}, {10.7f, 0}, {0, 720}});
  // Red, green and blue together are at least 255 in the texture's colors and 0 in the black
  // behind them.
  const auto isGap = [](std::uint32_t pixel) {
    return (pixel & 255) + (pixel >> 8 & 255) + (pixel >> 16 & 255) < 250;
  };
  for (const float detail : {1.0f, 0.75f, 0.5f})
    EXPECT_EQ(std::ranges::count_if(Shoot(texture, row, detail).pixels, isGap), 0) << detail;
}

TEST_F(SoftwareTest, AddsTheLightOfPlainRectangles) {
  // Red at half alpha adds 0x80 of red and leaves the full green as it is. Blending in the normal
  // way would halve the green.
  constexpr std::uint32_t kGlow = 0x800000ff;
  const Surface::Corner corners[] = {
      {{0, 0}, {}, kGlow}, {{90, 0}, {}, kGlow}, {{90, 90}, {}, kGlow}, {{0, 90}, {}, kGlow}};
  surface.Fill({0, 1, 0, 1});
  surface.Draw(nullptr, corners, kQuadIndices, Blend::Add);
  EXPECT_EQ(surface.Shot().pixels.front(), 0xff00ff80);
}

}  // namespace
}  // namespace engine
