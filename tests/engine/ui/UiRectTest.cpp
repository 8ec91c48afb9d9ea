/*
 * Checks where elements end up on the canvas: by their anchors, after their parent changes, and
 * inside rows, columns and grids. A test loads a tree through UiTest, changes something, usually
 * lets a frame pass and compares areas by path. Areas are measured from the canvas's middle in
 * canvas units, with y upwards, so neither the camera's place nor its size enters the expected
 * numbers.
 */
#include "engine/ui/UiRect.h"

#include "tests/engine/ui/UiTest.h"

namespace engine {
namespace {

struct UiRectTest : UiTest {
  // Where an element lies on the canvas, from its middle.
  Rect AreaOf(const std::string& path) {
    SceneObject& object = *Get(path);
    // The element's pose is taken back through the canvas's pose, which removes the camera's shift
    // and zoom along with it.
    const Affine toCanvas = world.Find("Canvas")->pose().Inverse() * object.pose();
    return BoundsOf(object.Find<UiRect>()->Area(), toCanvas);
  }
  void ExpectArea(const std::string& path, const Rect& expected) {
    const Rect area = AreaOf(path);
    EXPECT_NEAR(area.min.x, expected.min.x, 0.01f) << path;
    EXPECT_NEAR(area.min.y, expected.min.y, 0.01f) << path;
    EXPECT_NEAR(area.max.x, expected.max.x, 0.01f) << path;
    EXPECT_NEAR(area.max.y, expected.max.y, 0.01f) << path;
  }
};

TEST_F(UiRectTest, ElementsHangOnTheirAnchorsOnAnyScreenAndCamera) {
  phone->size = {2340, 1080};  // 1560 x 720 units
  Load(R"({"name": "Middle", "at": [10, 20], "UiRect": {"size": [100, 50]}},
          {"name": "Corner", "at": [-10, -20], "UiRect": {"anchors": "TopRight", "size": [100, 50]}},
          {"name": "Bar", "UiRect": {"anchors": "TopEdge", "size": [-40, 60]}, "children": [
            {"name": "Half", "UiRect": {"anchors": [0, 0, 0.5, 1], "size": [0, -10]}}]})");
  const Ref<Camera> camera = world.FindFirst<Camera>();
  camera->orthographicSize = 9;
  camera->object().SetPosition({500, -3});
  world.Frame();
  // The canvas reaches 780 units to either side and 360 up and down. The corner element hangs by
  // its own top right corner: 780 - 10 = 770 and 360 - 20 = 340. Along a stretched axis the size
  // is added to the span of the anchors, so the bar is 1560 - 40 = 1520 wide.
  ExpectArea("Middle", {{-40, -5}, {60, 45}});
  ExpectArea("Corner", {{670, 290}, {770, 340}});
  ExpectArea("Bar", {{-760, 300}, {760, 360}});
  ExpectArea("Bar/Half", {{-760, 305}, {0, 355}});
}

TEST_F(UiRectTest, ParentsThatChangeTakeTheirChildrenAlong) {
  Load(R"({"name": "Panel", "UiRect": {"size": [200, 200]}, "children": [
            {"name": "Close", "at": [5, 0], "UiRect": {"anchors": "TopRight", "size": [20, 20]}}]},
          {"name": "Other", "at": [0, -300], "UiRect": {"size": [400, 10]}})");
  const Ref<UiRect> close = Get("Panel/Close")->Find<UiRect>();
  Get("Panel")->Find<UiRect>()->size = {300, 200};
  // Asked before the frame that moves the child. Measured from its old place to the wider panel's
  // corner it would be 105 - 150 = -45, but the anchored position must stay what was set.
  EXPECT_EQ(close->anchoredPosition(), (Vec2{5, 0}));
  world.Frame();
  // The panel's right edge is now at 150, so the child's is at 155.
  ExpectArea("Panel/Close", {{135, 80}, {155, 100}});

  close->MoveTo({15, 0}, 0.1f);
  world.RunFor(0.2f);
  EXPECT_EQ(close->anchoredPosition(), (Vec2{15, 0}));

  const Vec2 before = close->object().position();
  close->object().SetParent(Get("Other"));
  world.Frame();
  // A new parent leaves the element where it is seen; its anchors pull it to the new corner only
  // when a position is set, which then shows without another frame.
  EXPECT_NEAR(Distance(close->object().position(), before), 0, 1e-4f);
  close->SetAnchoredPosition({0, 0});
  ExpectArea("Other/Close", {{180, -315}, {200, -295}});
}

TEST_F(UiRectTest, LayoutsPlaceWhatIsSwitchedOnAndFitAround) {
  // The text also closes the element that holds the children, so it has to come last in each of
  // the three.
  const std::string elements = R"("children": [{"name": "A", "UiRect": {"size": [40, 20]}},
      {"name": "Off", "off": true, "UiRect": {"size": [500, 500]}},
      {"name": "B", "UiRect": {"size": [60, 40]}}, {"name": "C", "UiRect": {"size": [40, 20]}}]})";
  Load(R"({"name": "Row", "Row": {"spacing": 10, "padding": [5, 0, 5, 0], "align": "Bottom"}, )" +
       elements + R"(, {"name": "Column", "UiRect": {"size": [100, 200]},
                        "Column": {"spacing": 10, "align": "TopLeft"}, )" +
       elements +
       R"(, {"name": "Grid", "Grid": {"cell": [60, 40], "spacing": [10, 10], "columns": 2}, )" +
       elements);
  // The row fits itself around its children: 40 + 60 + 40, two gaps of 10 and 5 of padding at each
  // end make 170, and the tallest child makes it 40 high. The large one that is off takes no room.
  ExpectArea("Row", {{-85, -20}, {85, 20}});
  ExpectArea("Row/A", {{-80, -20}, {-40, 0}});
  ExpectArea("Row/B", {{-30, -20}, {30, 20}});
  ExpectArea("Column/A", {{-50, 80}, {-10, 100}});
  // The column keeps its given height, so its top is at 100; 20 + 10 + 40 + 10 above C put its top
  // at 20.
  ExpectArea("Column/C", {{-50, 0}, {-10, 20}});
  ExpectArea("Grid", {{-65, -45}, {65, 45}});
  // An element smaller than its cell stands in the cell's middle. The first cell spans -65 to -5,
  // so A, 40 wide, begins at -55.
  ExpectArea("Grid/A", {{-55, 15}, {-15, 35}});
  ExpectArea("Grid/C", {{-55, -35}, {-15, -15}});
}

}  // namespace
}  // namespace engine
