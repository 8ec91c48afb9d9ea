#include "tools/Thumbs.h"

#include <algorithm>
#include <utility>

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/TouchButton.h"
#include "engine/ui/TouchStick.h"
#include "engine/ui/UiRect.h"
#include "gameplay/GameManager.h"
#include "player/ButtonSkill.h"
#include "player/SkillManager.h"
#include "player/controls/ControlManager.h"
#include "player/controls/OptionControl.h"

namespace game {
namespace {

constexpr int kWay = 5;            // frames from one control to the next
constexpr int kTap = 4;            // frames
constexpr float kRim = 0.35f;      // of a stick's width, from its middle
constexpr float kUnsteady = 0.1f;  // of the way to the rim

// The thumb that steers flies, too.
bool IsFlight() { return GameManager::Instance()->isJetpackMode; }

Ref<TouchControl> SkillButton() {
  for (const Ref<ButtonSkill>& button : GameManager::Instance()->skillManager->buttonSkill)
    if (button->isActive()) return button->object().Find<TouchControl>();
  return nullptr;
}

}  // namespace

Thumbs::Thumbs(std::shared_ptr<InputSource> player, std::uint64_t seed)
    : player_(std::move(player)), random_(seed) {}

void Thumbs::Poll(Input& input) {
  keys_.BeginFrame(player_.get());
  const Ref<ControlManager>& controls = ControlManager::Instance();
  if (controls && controls->isShown()) {
    Walk(controls->Current());
    Act(controls->Current());
  } else {
    errands_.clear();
    left_.GoTo(nullptr);
    right_.GoTo(nullptr);
  }
  left_.Touch(input);
  right_.Touch(input);
}

void Thumbs::Walk(const OptionControl& controls) {
  const int way = keys_.IsHeld(Key::Right) - keys_.IsHeld(Key::Left);
  const bool sits = keys_.IsHeld(Key::Down);
  const bool flies = IsFlight() && keys_.IsHeld(Key::Space);
  if (const Ref<TouchStick> stick = controls.MoveStick()) {
    Push(sits ? Vec2{0, -1} : Vec2{static_cast<float>(way), flies ? 1.0f : 0.0f});
    return left_.GoTo(stick);
  }
  if (flies) return left_.GoTo(controls.UButtons[OptionControl::JUMP]);
  const char* arrow = sits ? "Sit" : way < 0 ? "Left" : way > 0 ? "Right" : nullptr;
  left_.GoTo(arrow ? controls.object().Child(arrow)->Find<TouchControl>() : nullptr);
}

void Thumbs::Act(const OptionControl& controls) {
  NoteErrands(controls);
  if (!errands_.empty() && right_.goal == errands_.front() && right_.framesDown >= kTap)
    errands_.erase(errands_.begin());
  const Ref<TouchControl> jump = controls.UButtons[OptionControl::JUMP];
  right_.GoTo(!IsFlight() && keys_.IsHeld(Key::Space) ? jump
              : !errands_.empty()                     ? errands_.front()
              : keys_.IsHeld(Key::X)                  ? controls.Fire()
                                                      : nullptr);
}

void Thumbs::NoteErrands(const OptionControl& controls) {
  const auto note = [this](Key key, const Ref<TouchControl>& button) {
    if (keys_.WentDown(key) && button && !std::ranges::count(errands_, button))
      errands_.push_back(button);
  };
  if (!IsFlight()) note(Key::Space, controls.UButtons[OptionControl::JUMP]);
  note(Key::C, controls.UButtons[OptionControl::GRENADE]);
  note(Key::Q, controls.UButtons[OptionControl::MEDKIT]);
  note(Key::E, controls.UButtons[OptionControl::SWITCH_GUN]);
  note(Key::F, SkillButton());
}

void Thumbs::Push(Vec2 wish) {
  if (wish == std::exchange(wish_, wish)) return;
  left_.push =
      wish + Vec2{random_.Real(-kUnsteady, kUnsteady), random_.Real(-kUnsteady, kUnsteady)};
}

void Thumbs::Thumb::GoTo(const Ref<TouchControl>& control) {
  if (control == goal) return;
  goal = control;
  framesAway = kWay;
}

void Thumbs::Thumb::Touch(Input& input) {
  if (goal && !goal->isActive()) goal = nullptr;
  if (framesAway > 0) --framesAway;
  const bool isDown = goal && framesAway == 0;
  framesDown = isDown ? framesDown + 1 : 0;
  if (!isDown) return input.SetTouch(finger, pixels, false);
  const Vec2 screen = World::Current().services.device->ScreenSize();
  const float rim = kRim * goal->rect().Width() * screen.y / Canvas::kHeight;
  pixels = Fingers::PixelsOf(goal->object()) + push * rim;
  input.SetTouch(finger, pixels, true);
}

}  // namespace game
