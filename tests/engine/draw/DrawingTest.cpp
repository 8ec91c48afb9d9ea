/*
 * Places sprites and cameras in a world, draws them on a Screen without a window and checks single
 * pixels of the shot. The fixture's camera has a blue background, so a pixel that nothing covers
 * shows as blue. World coordinates and parts of the screen count upwards, while the rows of a shot
 * count from the top. Some tests leave the world out and give sprites, clips and textures to the
 * Screen directly.
 */
#include "engine/draw/Drawing.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/draw/Screen.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/draw/Texture.h"

namespace engine {
namespace {

// The lowest byte is red, then come green, blue and alpha, so this is the color {1, 0, 0, 1}.
constexpr std::uint32_t kRed = 0xff0000ff;
constexpr std::uint32_t kBlue = 0xffff0000;

struct DrawingTest : testing::Test {
  DrawingTest() { camera.background = {0, 0, 1, 1}; }

  SpriteRenderer& Square(const std::string& name, Vec2 position, Color color = {1, 0, 0, 1}) {
    SpriteRenderer& square = world.Create(name).Add<SpriteRenderer>();
    square.object().SetPosition(position);
    // Without a texture the sprite is a plain square of its color, one unit wide.
    square.sprite = std::make_shared<Sprite>(Sprite{.size = {1, 1}});
    square.color = color;
    return square;
  }

  World world{Services{.content = OpenContent()}};
  Camera& camera = world.Create("Camera").Add<Camera>();
};

struct Witness : Component {
  std::vector<std::string> seen;
  void BecameVisible() override { seen.push_back("in"); }
  void BecameInvisible() override { seen.push_back("out"); }
};

TEST_F(DrawingTest, SpritesComeInAndGoOutOfViewThoughNothingIsDrawn) {
  // Its left edge is at 6.8 - 0.5 = 6.3, just inside. With the camera at -1 the view ends at 5.4
  // and the square is out.
  SpriteRenderer& square = Square("Square", {6.8f, 0});  // the view ends at 6.4
  Witness& witness = square.object().Add<Witness>();
  world.Frame();
  EXPECT_TRUE(square.isVisible());
  camera.object().SetPosition({-1, 0});
  world.Frame();
  EXPECT_FALSE(square.isVisible());
  camera.object().SetPosition({0, 0});
  world.Frame();
  square.object().Switch(false);  // as a pooled enemy does, which comes back elsewhere
  world.Frame();
  square.object().SetPosition({50, 0});
  square.object().Switch(true);
  world.Frame();
  EXPECT_FALSE(square.isVisible());
  // Switching off, moving away and switching on again give one "out" between them, and no "in" at
  // the new place.
  EXPECT_THAT(witness.seen, testing::ElementsAre("in", "out", "in", "out"));
}

TEST_F(DrawingTest, LayersThenOrdersThenPlacesInTheSceneDecideWhatIsOnTop) {
  struct {
    const char *firstLayer, *secondLayer;
    int firstOrder, secondOrder;
    // On equal layer and order the object created later wins. The layer counts before the order:
    // Gameplay with 0 beats Background with 5, and Gameplay with -2 beats forceground with 5.
    bool isSecondOnTop;
  } const cases[] = {{"Gameplay", "Gameplay", 0, 0, true},
                     {"Gameplay", "Gameplay", 1, 0, false},
                     {"Gameplay", "Background", 0, 5, false},
                     {"forceground", "Gameplay", 5, -2, true}};
  SpriteRenderer& first = Square("First", {0, 0}, {0, 1, 0, 1});
  SpriteRenderer& second = Square("Second", {0, 0});
  for (const auto& test : cases) {
    first.sortingLayer = test.firstLayer;
    first.sortingOrder = test.firstOrder;
    second.sortingLayer = test.secondLayer;
    second.sortingOrder = test.secondOrder;
    Screen screen(64, 36);
    world.Get<Drawing>().DrawOn(screen);
    // The middle pixel, which both squares cover. Red there means the second is on top, green the
    // first.
    EXPECT_EQ(screen.Shot().pixels[18 * 64 + 32] == kRed, test.isSecondOnTop)
        << test.firstLayer << " " << test.secondLayer;
  }
}

TEST_F(DrawingTest, ASecondCameraDrawsItsLayersIntoItsPartOfTheScreen) {
  constexpr int kDemo = 7;
  Square("Near", {0, 0});
  Square("Demo", {100, 0}).object().SetLayer(kDemo);
  // Without this the main camera would still be allowed to draw layer 7, which belongs to the
  // second one.
  camera.layers.bits &= ~(1u << kDemo);
  Camera& demo = world.Create("DemoCamera").Add<Camera>();
  demo.object().SetPosition({100, 0});
  // The upper right quarter, which is x from 640 and y below 360 in the shot.
  demo.part = {{0.5f, 0.5f}, {1, 1}};
  demo.order = 1;
  demo.background = {0, 1, 0, 1};
  demo.layers = LayerMask::Of(kDemo);
  Screen screen(1280, 720);
  world.Get<Drawing>().DrawOn(screen);
  const Picture shot = screen.Shot();
  const auto at = [&](int x, int y) { return shot.pixels[y * shot.width + x]; };
  // Near covers 590 to 690 by 310 to 410, and this point lies outside the second camera's quarter.
  // The next points are the middle of that quarter, its green background, and the blue just below
  // it.
  EXPECT_EQ(at(610, 390), kRed);
  EXPECT_EQ(at(960, 180), kRed);
  EXPECT_EQ(at(1200, 40), 0xff00ff00);
  EXPECT_EQ(at(1200, 400), kBlue);
}

TEST_F(DrawingTest, PointsOfTheScreenAndTheWorldMeet) {
  camera.object().SetPosition({10, 2});
  camera.orthographicSize = 7.2f;
  // The size is half the height of the view. At 1280 by 720 half the width is 7.2 * 16 / 9 = 12.8,
  // which gives 10 + 12.8 = 22.8, and the lower edge is 2 - 7.2 = -5.2.
  EXPECT_FLOAT_EQ(camera.View().max.x, 22.8f);
  EXPECT_FLOAT_EQ(camera.View().min.y, -5.2f);
  camera.part = {{0.5f, 0}, {1, 0.5f}};
  for (const Vec2 pixels : {Vec2{640, 0}, Vec2{1000, 300}}) {
    const Vec2 back = camera.WorldToScreen(camera.ScreenToWorld(pixels));
    EXPECT_NEAR(back.x, pixels.x, 0.01f);
    EXPECT_NEAR(back.y, pixels.y, 0.01f);
  }
  // The camera's part runs from 640 to 1280, so its middle, 960, shows the camera's own x.
  EXPECT_NEAR(camera.ScreenToWorld({960, 180}).x, 10, 1e-4f);
}

TEST_F(DrawingTest, PicturesKeepTheirSizeAndPivot) {
  const Asset<Sprite> crate = world.resources.Load<Sprite>("Map1/crate");
  ASSERT_TRUE(crate && crate->texture);
  // The pivot is 0.02 above the lower edge of the picture, so the area begins slightly below zero.
  EXPECT_NEAR(crate->Area().min.y, -0.02f, 1e-4f);
  EXPECT_NEAR(crate->size.x, 1.04f, 1e-4f);
}

TEST_F(DrawingTest, AClipInsideAClipShowsOnlyWhatBothHold) {
  Screen screen(100, 100);
  screen.Look({}, {{0, 0}, {1, 1}});
  screen.Fill({0, 0, 1, 1});
  screen.PushClip({{0, 0}, {0.5f, 1}});
  // The left half and the upper half share one quarter, 50 by 50 pixels. If the second clip
  // replaced the first, 100 by 50 would be red.
  screen.PushClip({{0, 0.5f}, {1, 1}});
  screen.DrawSprite(Sprite{.size = {2, 2}}, {}, {1, 0, 0, 1});
  screen.PopClip();
  screen.PopClip();
  const Picture shot = screen.Shot();
  EXPECT_EQ(std::count(shot.pixels.begin(), shot.pixels.end(), kRed), 50 * 50);
  EXPECT_EQ(shot.pixels[0], kRed);
}

TEST_F(DrawingTest, AMirroredPictureIsTheSameTheOtherWayRound) {
  constexpr std::uint32_t kThin = 0x8000ff00, kNone = 0;
  Picture picture(16, 1);
  // Solid, half clear and empty runs of unequal length, so that the row differs from its own
  // mirror image.
  picture.pixels = {kRed,  kRed,  kRed,  kBlue, kBlue, kRed,  kThin, kThin,
                    kThin, kThin, kNone, kNone, kNone, kBlue, kNone, kRed};
  const Sprite sprite{
      .texture = std::make_shared<Texture>(picture), .uv = {{0, 0}, {1, 1}}, .size = {1, 1}};
  const auto draw = [&](float width) {
    Screen screen(64, 1);
    screen.Look({}, {{0, 0}, {1, 1}});
    screen.Fill({1, 1, 1, 1});
    screen.DrawSprite(sprite, {{width, 0}, {0, 1}, {0.5f, 0.5f}}, {});
    return screen.Shot().pixels;
  };
  std::vector<std::uint32_t> shown = draw(1);
  // Each of the 16 columns is 4 pixels wide: pixel 4 is in column 1, 16 in column 4, 32 in column
  // 8 and 46 in column 11. Half clear green over white leaves 127 of red and blue, and the empty
  // column leaves white.
  EXPECT_EQ(shown[4], kRed);
  EXPECT_EQ(shown[16], kBlue);
  EXPECT_EQ(shown[32], 0xff7fff7f);
  EXPECT_EQ(shown[46], 0xffffffff);
  std::ranges::reverse(shown);
  EXPECT_EQ(shown, draw(-1));
}

TEST_F(DrawingTest, AChangedTextureIsDrawnAnew) {
  const auto texture = std::make_shared<Texture>(Picture(4, 4));
  const Sprite sprite{.texture = texture, .uv = {{0, 0}, {1, 1}}, .size = {2, 2}};
  Screen screen(4, 4);
  for (const std::uint32_t color : {kBlue, kRed}) {
    Picture part(4, 4);
    std::fill(part.pixels.begin(), part.pixels.end(), color);
    // The same Screen has drawn this texture in the round before. Had it kept that picture, the
    // second round would still show blue.
    texture->Change(0, 0, part);
    screen.Look({}, {{0, 0}, {1, 1}});
    screen.DrawSprite(sprite, {});
    EXPECT_EQ(screen.Shot().pixels[5], color);
  }
  // Columns 2 to 5 do not fit into a width of 4.
  EXPECT_THROW(texture->Change(2, 0, Picture(4, 4)), std::out_of_range);
}

}  // namespace
}  // namespace engine
