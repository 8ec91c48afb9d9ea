#include "player/unused/CustomController.h"

#include "engine/data/SceneFiles.h"
#include "engine/ui/TouchControl.h"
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

TEST_F(CustomControllerTest, WhatFollowsTheFireStickStaysOnTheScreenAndBelowItsBars) {
  Popups().ShowPopupCustomControl(2, {});
  session.Wait(1);
  const Ref<SceneObject> fire = session.Find("Control3/Fire");
  for (const Vec2 corner :
       {Vec2{1275, 715}, Vec2{1000, 400}, Vec2{1000, 340}, Vec2{1275, 5}, Vec2{645, 5}}) {
    session.Drag(session.PixelsOf(*fire), corner);
    for (const auto& button : fire->parent()->FindAllInChildren<TouchControl>()) {
      const Vec2 middle = session.PixelsOf(button->object());
      const float half = button->size / 20 * 720 - 1;
      const float top = button->offset.y > 0 ? 620 : 720;
      EXPECT_TRUE((Rect{{half, half}, {1280 - half, top - half}}.Contains(middle)))
          << button->object().name;
    }
  }
}

}  // namespace
}  // namespace game
