/*
 * Plays through touches what a player source expresses as keys. In each Poll the source's keys go
 * into keys_, then Walk and Act choose a goal for the left and the right thumb, and only then does
 * Thumb::Touch move each thumb and report it to the Input. Walk steers by stick where the controls
 * have one, otherwise by arrow and jump buttons. Act works through a queue of taps and returns to
 * the fire button when it is empty.
 */
#include "tools/Thumbs.h"

#include <algorithm>
#include <utility>

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/CharacterController.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/TouchButton.h"
#include "engine/ui/TouchStick.h"
#include "engine/ui/UiRect.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "player/ButtonSkill.h"
#include "player/PlayerMain.h"
#include "player/SkillManager.h"
#include "player/controls/ControlManager.h"
#include "player/controls/OptionControl.h"

namespace game {
namespace {

constexpr int kWay = 5;            // frames from one control to the next
constexpr int kTap = 4;            // frames
constexpr int kFlyAndSteer = 50;   // frames
constexpr int kSteer = 15;         // of them
// With a stick 200 canvas units wide, on a screen as high as the canvas, a full push lands 0.35 *
// 200 = 70 pixels from the middle.
constexpr float kRim = 0.35f;      // of a stick's width, from its middle
constexpr float kUnsteady = 0.1f;  // of the way to the rim

// The thumb that steers flies, too.
bool IsFlight() { return Game().isJetpackMode; }

Ref<TouchControl> SkillButton() {
  for (const Ref<ButtonSkill>& button : Game().skillManager->buttonSkill)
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
    // Forgotten, so that no old tap is carried out once the controls return. Without a goal both
    // thumbs lift at once, even before kTap frames are over.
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
  // In the air he goes on in his direction by himself.
  const bool isUnderWay = IsFlight() && !LocalSoldier()._controller->isGrounded() &&
                          LocalSoldier()._controller->velocity().x * static_cast<float>(way) > 1;
  // What stopped him takes flying and steering in turn.
  const bool steers =
      way != 0 && !isUnderWay && World::Current().frameNumber() % kFlyAndSteer < kSteer;
  if ((flies && !steers) || isUnderWay)
    return left_.GoTo(controls.UButtons[OptionControl::JUMP], flies);
  const char* arrow = sits ? "Sit" : way < 0 ? "Left" : "Right";
  left_.GoTo(controls.object().Child(arrow)->Find<TouchControl>(), sits || way != 0);
}

void Thumbs::Act(const OptionControl& controls) {
  NoteErrands(controls);
  // A tap is done once its button was down for kTap frames. This must come before the next goal is
  // chosen, as a new goal makes this thumb lift.
  if (!errands_.empty() && right_.goal == errands_.front() && right_.isDown &&
      right_.framesSoFar >= kTap)
    errands_.erase(errands_.begin());
  if (!errands_.empty()) {
    right_.GoTo(errands_.front());
  } else {
    right_.GoTo(controls.Fire(), keys_.IsHeld(Key::X));
  }
}

void Thumbs::NoteErrands(const OptionControl& controls) {
  const auto note = [this](Key key, const Ref<TouchControl>& button) {
    // WentDown notes a press once, however long the key is held. A button that already waits in
    // the queue is not added again.
    if (keys_.WentDown(key) && button && !std::ranges::count(errands_, button))
      errands_.push_back(button);
  };
  // In flight Space belongs to Walk, which holds the button with the other thumb.
  if (!IsFlight()) note(Key::Space, controls.UButtons[OptionControl::JUMP]);
  note(Key::C, controls.UButtons[OptionControl::GRENADE]);
  note(Key::Q, controls.UButtons[OptionControl::MEDKIT]);
  note(Key::E, controls.UButtons[OptionControl::SWITCH_GUN]);
  note(Key::F, SkillButton());
}

void Thumbs::Push(Vec2 wish) {
  // The error is drawn anew only when the wish changes, so the thumb rests in one place. A wish of
  // (1, 0) may become (1.07, -0.04) and stays so.
  if (wish == std::exchange(wish_, wish)) return;
  left_.push =
      wish + Vec2{random_.Real(-kUnsteady, kUnsteady), random_.Real(-kUnsteady, kUnsteady)};
}

void Thumbs::Thumb::GoTo(const Ref<TouchControl>& control, bool isPressed) {
  presses = isPressed;
  // The way starts again only for a new goal; calling this every frame with the same one lets the
  // count run down.
  if (control != goal) framesAway = kWay;
  goal = control;
}

void Thumbs::Thumb::Touch(Input& input) {
  if (goal && !goal->isActive()) goal = nullptr;
  const bool isThere = framesAway == 0 || --framesAway == 0;
  // On its goal a thumb stays down or up for at least kTap frames. Losing the goal or leaving for
  // another one overrides that.
  const bool mayChange = !goal || !isThere || framesSoFar >= kTap;
  const bool wasDown = isDown;
  if (mayChange) isDown = goal && presses && (isThere || (slides && isDown));
  framesSoFar = isDown == wasDown ? framesSoFar + 1 : 1;
  if (isDown) {
    const Vec2 screen = World::Current().services.device->ScreenSize();
    const float rim = kRim * goal->rect().Width() * screen.y / Canvas::kHeight;
    const Vec2 place = Fingers::PixelsOf(goal->object()) + push * rim;
    // Shares of 1/5, 1/4, 1/3, 1/2 and 1 of the remaining distance make five equal steps to a
    // resting goal. A thumb that does not slide comes down with framesAway at 0, and so right on
    // the spot.
    pixels += (place - pixels) * (1 / static_cast<float>(framesAway + 1));
  }
  input.SetTouch(finger, pixels, isDown);
}

}  // namespace game
