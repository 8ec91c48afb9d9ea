#include "player/controls/editor/CustomPosControl.h"

#include <algorithm>

#include "core/persistence/ProfileManager.h"
#include "player/ControlProfile.h"

namespace game::CustomControl {
namespace {

constexpr Vec2 kFarthest{50, 100};  // percent

}  // namespace

void CustomPosControl::Save() const {
  ProfileManager::controlProfile->SetOption(control, option, spacing);
}

void CustomPosControl::ResetControl() {
  ProfileManager::controlProfile->Reset(control);
  LoadValue();
}

void CustomPosControl::LoadValue() {
  spacing = ProfileManager::controlProfile->GetPosOption(control, option);
  UpdateSpacing();
}

void CustomPosControl::UpdateSpacing() {
  Place();
  for (const Ref<TouchControl>& button : listsButtonFollow) button->Place();
}

void CustomPosControl::Pressed(const Finger& finger) {
  offset_ = CornerAt(spacing) - finger.pixels;
  Highlight(true);
}

void CustomPosControl::Held(const Finger& finger) {
  const Vec2 wanted = SpacingAt(finger.pixels + offset_);
  spacing = {std::clamp(wanted.x, 0.f, kFarthest.x), std::clamp(wanted.y, 0.f, kFarthest.y)};
  UpdateSpacing();
}

void CustomPosControl::Highlight(bool isOn) const {
  for (const Ref<SceneObject>& light : objHighLights) light->Switch(isOn);
}

}  // namespace game::CustomControl
