#include "engine/draw/TriangleCutter.h"

#include <gmock/gmock.h>

namespace engine {
namespace {

// A picture is copied whole, several times as quickly, if its corners are shared.
TEST(TriangleCutterTest, KeepsUprightPicturesWholeHoweverLarge) {
  const Surface::Corner corners[] = {
      {{0, 0}, {0, 0}, 1}, {{9000, 0}, {1, 0}, 1}, {{9000, 700}, {1, 1}, 1}, {{0, 700}, {0, 1}, 1}};
  TriangleCutter cutter;
  cutter.Cut(corners, kQuadIndices, {{0, 0}, {1280, 720}}, 2048);
  EXPECT_THAT(cutter.indices(), testing::ElementsAreArray(kQuadIndices));
}

}  // namespace
}  // namespace engine
