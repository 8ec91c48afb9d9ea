#include "progression/popups/WidePopup.h"

#include "progression/popups/FitWide.h"

namespace game {

void WidePopup::Show() {
  FitWide(*tableObj);
  object().SetLocalScale({1, 1});
  object().PutLast();
  PopupBase::Show();
}

void WidePopup::OnClose() {
  if (isActive) PopupBase::OnClose();
}

}  // namespace game
