#include "player/controls/editor/CustomController.h"

#include "engine/data/SceneFiles.h"
#include "tests/progression/popups/MenuPopupTest.h"

namespace game {
namespace {

using CustomControllerTest = MenuPopupTest;

TEST_F(CustomControllerTest, ToolsWorkOnWhatWasTouchedAndLeavingAsksFirst) {
  auto& editor = *CreateFromTemplate("Controls/Editor/Free", Popups().mCanvas)
                      ->Find<CustomControl::CustomController>();
  bool isGone = false;
  editor.Show([&] { isGone = true; });
  const CustomControl::UIPosition& fire = *editor.uiPositions.at(1);
  session.Frame();
  session.Drag(session.PixelsOf(fire.object()), {840, 260});
  Click("Tools/Up");
  EXPECT_NEAR(fire.anchoredPos.x, 200, 1);
  EXPECT_NEAR(fire.anchoredPos.y, -98, 1);
  Click("Tools/Alpha");
  EXPECT_NEAR(fire.images.front()->color.a, 0.6f, 0.05f);
  Click("Tools/Exit");
  EXPECT_FALSE(isGone);
  Click("Yes");
  EXPECT_TRUE(isGone);
}

}  // namespace
}  // namespace game
