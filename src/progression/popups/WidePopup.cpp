#include "progression/popups/WidePopup.h"

#include "engine/World.h"

namespace game {

void WidePopup::Show() {
  constexpr float kNarrow = 1.7f;  // width by height
  const Vec2 screen = world().services.device->ScreenSize();
  const float scale = screen.x < kNarrow * screen.y ? 0.75f : 1;
  tableObj->SetLocalScale({scale, scale});
  object().SetLocalScale({1, 1});
  object().PutLast();
  PopupBase::Show();
}

void WidePopup::OnClose() {
  if (isActive) PopupBase::OnClose();
}

}  // namespace game
