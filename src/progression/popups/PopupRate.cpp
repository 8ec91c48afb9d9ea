/*
 * Collects a star rating and passes on one answer, whether the popup is submitted or just closed.
 */
#include "progression/popups/PopupRate.h"

namespace game {

void PopupRate::ClickToStar(int index) {
  starRate = index;
  for (int i = 0; i < std::ssize(listStarOn); ++i) listStarOn[i]->Switch(i <= index);
}

void PopupRate::Submit() {
  constexpr int kFifthStar = 4;
  Answer(starRate >= kFifthStar);
}

void PopupRate::Answer(bool isYes) {
  // Taken out first, so that closing again finds no callback and nothing is answered twice.
  const auto answered = std::exchange(isOk, nullptr);
  PopupBase::OnClose();
  if (answered) answered(isYes);
}

}  // namespace game
