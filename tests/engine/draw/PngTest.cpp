/*
 * Encodes a small opaque picture whose pixels all differ and decodes it again, so swapped rows,
 * columns or color channels would show.
 */
#include "engine/draw/Png.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

TEST(PngTest, APictureIsReadAsItWasWritten) {
  Picture picture(7, 5);
  for (std::uint32_t i = 0; i < picture.pixels.size(); ++i)
    picture.pixels[i] = 0xff000000 | i * 0x0b1735;
  const Picture read = Picture::Decode(EncodePng(picture));
  EXPECT_EQ(read.width, 7);
  EXPECT_EQ(read.height, 5);
  EXPECT_EQ(read.pixels, picture.pixels);
}

}  // namespace
}  // namespace engine
