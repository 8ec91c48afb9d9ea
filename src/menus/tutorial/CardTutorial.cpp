#include "menus/tutorial/CardTutorial.h"

#include "menus/shell/MenuManager.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

constexpr float kSpeechAway = 190;  // interface units above or below the middle
// Lower down the hand comes from above, where it covers no caption.
constexpr float kHandFromBelow = 200;  // interface units above the middle

}  // namespace

void CardTutorial::BtnContinue() {
  if (isRaycaster) return;
  MenuManager::Instance()->tutorial->NextTutorial(TutorialUIManager::indexStepTutorial + 1);
}

void CardTutorial::BtnSkip() { MenuManager::Instance()->tutorial->CloseTutorial(); }

void CardTutorial::WhenSwitchedOn() {
  txt_Infor->text = GetText(message);
  for (const TextLocalization& text : textLocalization) text.Show();
  obj_TapToContinue->Switch(!isRaycaster);
}

void CardTutorial::AfterUpdates() {
  transform_TipInfor->Switch(isRaycaster && obj_Target && obj_Target->isActive());
  if (!obj_Target) return;
  const Rect area = UiRect::Of(*obj_Target).Area();
  const Vec2 middle = obj_Target->pose().Point((area.min + area.max) * 0.5f);
  const bool isHigh = middle.y > object().position().y;
  transform_TipInfor->SetPosition(middle);
  const bool isAtTop = transform_TipInfor->localPosition().y > kHandFromBelow;
  transform_TipInfor->SetLocalScale({1, isAtTop ? 1.0f : -1.0f});
  rect_Speech->SetAnchoredPosition({0, isHigh ? -kSpeechAway : kSpeechAway});
}

}  // namespace game
