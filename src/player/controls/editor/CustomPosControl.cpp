/*
 * Lets a finger drag a control and keeps the result as a spacing in percent, which Save stores in
 * the profile. The drag itself works in pixels: Pressed notes the gap between finger and corner,
 * and Held turns the new corner back into a spacing. Each change of spacing ends in UpdateSpacing,
 * so the followers move along.
 */
#include "player/controls/editor/CustomPosControl.h"

#include <algorithm>

#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "engine/ui/Canvas.h"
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
  // Without this gap the corner would jump to the finger at the first touch.
  offset_ = CornerAt(spacing) - finger.pixels;
  Highlight(true);
}

void CustomPosControl::Held(const Finger& finger) {
  const Vec2 wanted = SpacingAt(WithFollowersOnScreen(finger.pixels + offset_));
  spacing = {std::clamp(wanted.x, 0.f, kFarthest.x), std::clamp(wanted.y, 0.f, kFarthest.y)};
  UpdateSpacing();
}

Vec2 CustomPosControl::WithFollowersOnScreen(Vec2 corner) const {
  const Vec2 screen = world().services.device->ScreenSize();
  const float pixelsPerUnit = screen.y / Canvas::kHeight;
  const float height = (corner.y + size / 20 * screen.y) / pixelsPerUnit;  // of its middle
  // Each follower limits the corner in turn, so the last one wins where they disagree.
  for (const Ref<TouchControl>& button : listsButtonFollow) {
    const float length = button->size / 10 * screen.y;
    // On a screen 1000 pixels high, sizes 2 and 1 give sides of 200 and 100, so an inset of 50
    // centres the follower.
    const float inset = (size / 10 * screen.y - length) / 2;
    const Vec2 way = button->OffsetAt(height) * pixelsPerUnit + Vec2{inset, inset};
    corner = {std::clamp(corner.x, -way.x, screen.x - length - way.x),
              std::clamp(corner.y, -way.y, screen.y - length - way.y)};
  }
  return corner;
}

void CustomPosControl::Highlight(bool isOn) const {
  for (const Ref<SceneObject>& light : objHighLights) light->Switch(isOn);
}

}  // namespace game::CustomControl
