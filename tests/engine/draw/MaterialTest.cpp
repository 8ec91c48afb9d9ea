/*
 * Draws meshes and lines with repeated textures on a small Screen and looks for gaps, overlaps and
 * wrong places along the way. All views show the world from -1 to 1. The last test packs the
 * pixels of a picture and unpacks them again, whole and cut short.
 */
#include "engine/draw/Material.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/World.h"
#include "engine/draw/LineRenderer.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Texture.h"

namespace engine {
namespace {

// Maps -1 to 0 and 1 to 1 on both axes, as x * 0.5 + 0.5.
constexpr Affine kWholeWorldIsTwoUnits{{0.5f, 0}, {0, 0.5f}, {0.5f, 0.5f}};

Asset<Sprite> Striped(std::vector<std::uint32_t> columns) {
  // The size is read before the colors are moved away. Each color becomes one column of a picture
  // one pixel high.
  Picture picture(static_cast<int>(columns.size()), 1);
  picture.pixels = std::move(columns);
  return std::make_shared<Sprite>(Sprite{
      .texture = std::make_shared<Texture>(picture), .uv = {{0, 0}, {1, 1}}, .size = {0.3f, 0.3f}});
}

// Each piece adds half brightness, so a gap would stay dark and an overlap would be white.
TEST(MaterialTest, RepeatsJoinWithoutGapsOrOverlaps) {
  World world;
  SceneObject& object = world.Create("Island");
  object.SetRotation(17);
  MeshRenderer& mesh = object.Add<MeshRenderer>();
  // The outline has a corner bent inwards and reaches beyond the view. With the rotation and the
  // uneven offset, the borders of the repeats cross pixels at odd places.
  mesh.outline = {{-1.5f, -1.5f}, {1.5f, -1.5f}, {1.5f, 1.5f}, {0.1f, -1.2f}, {-1.5f, 1.5f}};
  mesh.material = {.texture = Striped({0xff808080}), .offset = {0.21f, -7.6f}, .blend = Blend::Add};
  // No frame runs in this test, so the mesh is told by hand before it is drawn.
  mesh.WhenSwitchedOn();
  Screen screen(200, 200);
  screen.Look(kWholeWorldIsTwoUnits, {{0, 0}, {1, 1}});
  mesh.Draw(screen);
  const Picture shot = screen.Shot();
  for (int y = 0; y < shot.height; ++y) {
    for (int x = 0; x < shot.width; ++x) {
      const std::uint32_t brightness = shot.pixels[y * shot.width + x] & 255;
      ASSERT_LE(brightness, 0x80u) << x << " " << y;
      // Only the lower left corner of the shot is surely inside the outline. Elsewhere dark may
      // simply be outside, so there the test looks for overlaps alone.
      const bool isWellInside = x < 50 && y > 150;
      ASSERT_TRUE(brightness == 0x80 || !isWellInside) << x << " " << y;
    }
  }
}

TEST(MaterialTest, ALineScrollsItsTextureAndRepeatsItFromEndToEnd) {
  World world;
  LineRenderer& line = world.Create("Beam").Add<LineRenderer>();
  // The middle point is not halfway, so a texture laid out by points instead of by length would
  // show its colors at the wrong columns.
  line.points = {{-1, 0}, {0.3f, 0}, {1, 0}};
  line.width = 1;
  constexpr std::uint32_t kRed = 0xff0000ff;
  constexpr std::uint32_t kBlue = 0xffff0000;
  line.materials[0] = {.texture = Striped({kRed, kRed, kRed, kBlue, kBlue, kBlue}),
                       .tiling = {2, 1}};
  const auto colorsAt = [&](std::initializer_list<int> columns) {
    Screen screen(80, 8);
    screen.Look(kWholeWorldIsTwoUnits, {{0, 0}, {1, 1}});
    line.Draw(screen);
    const Picture shot = screen.Shot();
    std::vector<std::uint32_t> colors;
    for (const int x : columns) colors.push_back(shot.pixels[4 * 80 + x]);
    return colors;
  };
  // Two repeats over 80 pixels take 40 each, 20 red and then 20 blue.
  EXPECT_THAT(colorsAt({10, 30, 50, 70}), testing::ElementsAre(kRed, kBlue, kRed, kBlue));
  // The thousand whole repeats change nothing and the half one swaps the colors. Large offsets
  // must not blur that.
  line.materials[0].offset.x = -1000.5f;  // a beam that has run for a while
  EXPECT_THAT(colorsAt({10, 30, 50, 70}), testing::ElementsAre(kBlue, kRed, kBlue, kRed));
}

TEST(PictureTest, PackedPixelsComeBackAndDamagedOnesAreRefused) {
  Picture picture(5, 3);
  // Holds runs and single pixels, and the three fives go on from the second row into the third.
  picture.pixels = {1, 1, 1, 1, 2, 3, 4, 4, 5, 5, 5, 6, 6, 6, 6};
  const std::string packed = picture.Pack();
  Picture unpacked(7, 7);  // from another picture before
  unpacked.Unpack(packed);
  EXPECT_EQ(unpacked.pixels, picture.pixels);
  // Any shorter beginning of the data, down to none at all, must throw instead of giving half a
  // picture.
  for (size_t length = 0; length < packed.size(); ++length)
    EXPECT_THROW(unpacked.Unpack(packed.substr(0, length)), std::runtime_error);
  EXPECT_THROW(Picture::Decode("no picture"), std::runtime_error);
}

}  // namespace
}  // namespace engine
