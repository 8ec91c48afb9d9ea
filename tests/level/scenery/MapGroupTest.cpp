/*
 * Checks which pieces of scenery a MapGroup keeps active as the camera moves, by adding bare
 * pieces to its list and reading their active flags after GoTo.
 */
#include "level/scenery/MapGroup.h"

#include "tests/level/LevelTest.h"

namespace game {
namespace {

class MapGroupTest : public LevelTest {
 protected:
  MapElement& AddPiece(float x, bool isPreview) {
    SceneObject& object = world.Create("Piece");
    object.SetPosition({x, 0});
    MapElement& piece = object.Add<MapElement>();
    piece.isPreview = isPreview;
    group.maps.push_back(piece);
    return piece;
  }
  MapGroup& group = world.Create("Map").Add<MapGroup>();
};

TEST_F(MapGroupTest, SceneryIsThereWhileTheCameraIsNear) {
  // Seen from 40, the pieces at 0 and 80 are equally far, yet only a preview piece that lies ahead
  // stays active.
  const SceneObject& behind = AddPiece(0, true).object();
  const SceneObject& here = AddPiece(40, false).object();
  const SceneObject& ahead = AddPiece(80, false).object();
  const SceneObject& preview = AddPiece(80, true).object();
  GoTo(40);
  EXPECT_FALSE(behind.isActive());
  EXPECT_TRUE(here.isActive());
  EXPECT_FALSE(ahead.isActive());
  EXPECT_TRUE(preview.isActive());
  GoTo(75);
  EXPECT_TRUE(ahead.isActive());

  // In this state the piece at 80 stays active even from 20, which is 60 away.
  state.EState = EGamePlay::PREVIEW;
  GoTo(20);
  EXPECT_TRUE(ahead.isActive());
}

TEST_F(MapGroupTest, ASmallWindowSeesAsFarAsALargeOne) {
  struct SmallWindow : Device {
    Vec2 ScreenSize() const override { return {320, 180}; }
  };
  world.services.device = std::make_shared<SmallWindow>();
  // Thirteen units ahead must be in reach however few pixels the window has.
  const SceneObject& piece = AddPiece(53, false).object();
  GoTo(40);
  EXPECT_TRUE(piece.isActive());
}

}  // namespace
}  // namespace game
