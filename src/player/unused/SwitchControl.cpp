/*
 * Shows the kinds of control as a row of cards and slides the chosen one to the middle.
 * ChangeControl picks a neighbour, stores it through Ok and starts SlideTo, which sets the cards
 * beside the chosen one and then moves the whole row. chosen_ is both the stored setting and the
 * index into rectControls.
 */
#include "player/unused/SwitchControl.h"

#include <algorithm>
#include <cmath>

#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/SceneObject.h"
#include "engine/motion/Smoothing.h"
#include "engine/ui/Image.h"
#include "engine/ui/UiRect.h"
#include "menus/settings/PopupSetting.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr float kSmoothTime = 0.3f;  // s
constexpr float kThere = 1;          // interface units
constexpr Color kGrey{0.5f, 0.5f, 0.5f, 1};

}  // namespace

void SwitchControl::WhenSwitchedOn() {
  chosen_ = ProfileManager::settingProfile->TypeControl;
  spacing_ = rectControls.front()->Width();
  sliding_ = StartRoutine(SlideTo(chosen_));
}

void SwitchControl::ChangeControl(bool next) {
  const int count = static_cast<int>(rectControls.size());
  // Adding count - 1 steps back without going negative: of three cards, 0 becomes 2.
  chosen_ = (chosen_ + (next ? 1 : count - 1)) % count;
  Ok();
  // Two slides at once would pull the row towards different goals.
  sliding_.Stop();
  sliding_ = StartRoutine(SlideTo(chosen_));
}

void SwitchControl::OnCustom(int idControl) {
  PopupManager::Instance()->ShowPopupCustomControl(idControl, nullptr);
}

void SwitchControl::Ok() {
  ProfileManager::settingProfile->TypeControl.setValue(chosen_);
  if (popupSetting) popupSetting->SetControl();
}

Routine SwitchControl::SlideTo(int card) {
  PutNeighboursBeside(card);
  // The row moves against the card's own place: a card at 400 is in the middle when the row is at
  // -400.
  const float goal = -rectControls[card]->anchoredPosition().x;
  float speed = 0;
  for (float x = rect->anchoredPosition().x; x != goal; co_await NextFrame()) {
    x = Smoothed(x, goal, speed, kSmoothTime);
    // The loop ends only when x equals the goal exactly, so the last bit is skipped.
    if (std::abs(x - goal) < kThere) x = goal;
    rect->SetAnchoredPosition({x, rect->anchoredPosition().y});
    ScaleCards();
  }
  // If the row is at its goal from the start, the loop never runs and the cards still need their
  // scale.
  ScaleCards();
}

// The cards stand in a ring: whichever is chosen has one on either side.
void SwitchControl::PutNeighboursBeside(int card) {
  const int count = static_cast<int>(rectControls.size());
  const float x = rectControls[card]->anchoredPosition().x;
  const auto place = [&](int neighbour, float itsX) {
    UiRect& other = *rectControls[neighbour % count];
    other.SetAnchoredPosition({itsX, other.anchoredPosition().y});
  };
  place(card + 1, x + spacing_);
  // With three cards and card 0 chosen, card 1 goes to the right and card 2 to the left.
  place(card + count - 1, x - spacing_);
  for (const Ref<UiRect>& other : rectControls)
    other->object().Find<Image>()->color = other == rectControls[card] ? Color() : kGrey;
  rectControls[card]->object().PutLast();
}

void SwitchControl::ScaleCards() {
  for (const Ref<UiRect>& card : rectControls) {
    const float distance = std::abs(card->anchoredPosition().x + rect->anchoredPosition().x);
    // A card in the middle has topSize. It shrinks evenly with the distance, by half of deltaSize
    // at half of distanceChangeSize, and no further beyond the full distance.
    const float scale = topSize - std::min(deltaSize * distance / distanceChangeSize, deltaSize);
    card->object().SetLocalScale({scale, scale});
  }
}

}  // namespace game
