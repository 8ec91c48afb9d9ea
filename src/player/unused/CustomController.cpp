/*
 * Lets the player rearrange the controls on the screen. A touch chooses an item, and the arrows
 * and sliders then act on that one, while Default and Save go through them all. dataChanged
 * decides whether Exit asks before it closes. Show hooks up the touches, so the editor has to be
 * opened through it.
 */
#include "player/unused/CustomController.h"

#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"

namespace game::CustomControl {

void CustomController::Show(std::function<void()> hide) {
  HideAction_ = std::move(hide);
  dataChanged = false;
  for (const Ref<UIPosition>& item : uiPositions)
    item->OnTouch = [this](UIPosition& touched) { OnTouch(touched); };
  // The tools stay disabled until a touch has chosen an item for them.
  ActiveChangeTool(false);
  object().Switch(true);
}

void CustomController::OnTouch(UIPosition& item) {
  // Choosing an item already counts as a change, so Exit will ask.
  dataChanged = true;
  if (lastTouch && lastTouch != &item) lastTouch->Default();
  lastTouch = item;
  ActiveChangeTool(true);
  // The item is stored before this, so a change that a slider reports goes to it and not to the
  // one before.
  sliderAlpha->value = item.color.a;
  sliderSize->value = item.scale;
}

void CustomController::ChangePosition(int type) {
  constexpr Vec2 kSteps[] = {{0, 2}, {0, -2}, {-2, 0}, {2, 0}};  // interface units
  // A type of 2 moves the item two units left; one outside 0 to 3, or a press with nothing chosen,
  // does nothing.
  if (lastTouch && type >= 0 && type < std::ssize(kSteps))
    lastTouch->SetPosition(lastTouch->anchoredPos + kSteps[type]);
}

void CustomController::ChangeSize(float size) {
  if (lastTouch) lastTouch->SetSize(size);
}

void CustomController::ChangeAlpha(float alpha) {
  if (lastTouch) lastTouch->SetAlpha(alpha);
}

void CustomController::ActiveChangeTool(bool enable) {
  sliderSize->interactable = sliderAlpha->interactable = enable;
  for (const Ref<Button>& arrow : {up, down, left, right}) arrow->interactable = enable;
}

void CustomController::Default() {
  for (const Ref<UIPosition>& item : uiPositions) item->Default();
  ActiveChangeTool(false);
}

void CustomController::Save() {
  for (const Ref<UIPosition>& item : uiPositions) item->Save();
  dataChanged = false;
}

void CustomController::Exit() {
  if (!dataChanged) return Back();
  PopupManager::Instance()->ShowDialog(
      [self = Ref(*this)](bool ok) { self->DialogExitCallBack(ok); }, Dialog2::kQuestion,
      GetText(Localization0::Do_you_want_save_your_changed), GetText(Localization0::Warning));
}

void CustomController::DialogExitCallBack(bool ok) {
  // Either answer closes the editor, but only a yes saves first.
  if (ok) Save();
  Back();
}

void CustomController::Back() {
  if (lastTouch) lastTouch->Default();
  lastTouch = nullptr;
  object().Switch(false);
  if (HideAction_) HideAction_();
}

}  // namespace game::CustomControl
