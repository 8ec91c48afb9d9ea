/*
 * Runs the cooldown of a skill button. OnInit sets its length and starts the first charge,
 * OnUpdate counts it down and shows the progress, and Reset runs the callback and charges anew.
 * Updates do nothing before OnInit.
 */
#include "player/ButtonSkill.h"

#include <algorithm>

#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TouchControl.h"
#include "engine/ui/UiRect.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "player/PlayerBooster.h"
#include "player/PlayerMain.h"
#include "player/controls/ControlManager.h"
#include "player/controls/OptionControl.h"

namespace game {
namespace {

constexpr Color kReady{1, 1, 1, 1};
constexpr Color kCharging{0.6f, 0.6f, 0.6f, 0.6f};

}  // namespace

void ButtonSkill::OnInit(float cooldown) {
  // A skillBooster of 0.3 turns 10 s into 7 s. It is read only here, so it must be set before this
  // call.
  cooldown_ = cooldown * (1 - LocalSoldier()._PlayerBooster->skillBooster);
  isInit_ = true;
  Discharge();
}

void ButtonSkill::OnUpdate(float deltaTime) {
  if (!isInit_) return;
  AppearWithControls();
  if (isActive_) return;
  // Held at 0, so that the exact comparison below comes true.
  time_ = std::max(0.0f, time_ - deltaTime);
  SetActive(time_ == 0);
  // With 1.75 s left of 7 the slider shows 0.75. A cooldown of 0 is active at once and so never
  // divides.
  slider->value = isActive_ ? 1 : 1 - time_ / cooldown_;
}

void ButtonSkill::AppearWithControls() {
  const ControlManager& controls = *ControlManager::Instance();
  if (controls.canvas->isHidden || object().isSwitchedOn()) return;
  object().Switch(true);
  controls.Current().OnUpdatePosition();
}

void ButtonSkill::Reset() {
  // Does not ask whether the skill is charged; the caller has IsActive for that.
  callback();
  Discharge();
}

void ButtonSkill::StandBeside(const Ref<TouchControl>& fire) {
  TouchControl& button = *object().Find<TouchControl>();
  button.follows = fire;
  button.Place();
}

void ButtonSkill::StandInCorner() {
  constexpr Vec2 kCorner{-46, 42};  // its middle
  constexpr float kSmall = 68;
  UiRect& rect = UiRect::Of(object());
  rect.anchors = Anchors::At(Spot::BottomRight);
  rect.size = {kSmall, kSmall};
  rect.SetAnchoredPosition(kCorner - rect.Area().Center());
}

void ButtonSkill::Discharge() {
  time_ = cooldown_;
  slider->value = 0;
  SetActive(false);
}

void ButtonSkill::SetActive(bool isActive) {
  isActive_ = isActive;
  anim->Switch(isActive);
  object().Find<Image>()->color = isActive ? kReady : kCharging;
}

}  // namespace game
