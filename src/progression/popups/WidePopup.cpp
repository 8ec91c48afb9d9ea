/*
 * Opens a popup in front at full scale, and fits its table to the screen on opening and again
 * whenever the screen size changes.
 */
#include "progression/popups/WidePopup.h"

#include <utility>

#include "engine/SceneObject.h"
#include "engine/World.h"

namespace game {

void WidePopup::Show() {
  FitScreen();
  object().SetLocalScale({1, 1});
  object().PutLast();
  PopupBase::Show();
}

void WidePopup::FitScreen() {
  constexpr float kNarrow = 1.7f;  // width by height
  const Vec2 screen = world().services.device->ScreenSize();
  if (std::exchange(screen_, screen) == screen) return;
  // At 1280 by 800 the limit is 1360, so the table shrinks to 0.75; at 1920 by 1080 it is 1836,
  // and the table keeps its full size.
  const float scale = screen.x < kNarrow * screen.y ? 0.75f : 1;
  tableObj->SetLocalScale({scale, scale});
}

void WidePopup::OnClose() {
  if (isActive) PopupBase::OnClose();
}

}  // namespace game
