/*
 * Shows a short text and hides it again after a fixed time, with a longer one for a tooltip placed
 * at a position.
 */
#include "progression/rewards/InforItem.h"

namespace game {
namespace {

constexpr float kTimeAtPlace = 5;  // s
constexpr float kTime = 3;         // s

}  // namespace

void InforItem::Show(float x, float y, std::string text) {
  if (object().isSwitchedOn()) return Hide();
  ShowFor(kTimeAtPlace, std::move(text));
  UiRect::Of(object()).SetAnchoredPosition({x, y});
}

void InforItem::Show(std::string text) { ShowFor(kTime, std::move(text)); }

void InforItem::ShowFor(float seconds, std::string text) {
  // Drops the timer of an earlier text. Without this, a text shown at 0 s and replaced at 2 s
  // would vanish at 3 s instead of 5 s.
  StopRoutines();
  object().Switch(true);
  txtInfor->text = std::move(text);
  After(seconds, [this] { Hide(); });
}

}  // namespace game
