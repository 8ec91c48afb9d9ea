#include "player/controls/OptionControl2.h"

#include "engine/ui/TouchButton.h"
#include "player/PlayerMain.h"

namespace game {

void OptionControl2::MoveKorrin(int direction) {
  if (const Ref<PlayerMain> player = LivingPlayer()) player->Steer(direction);
}

// Another thumb may still hold one.
void OptionControl2::TouchUpMove() {
  int direction = BaseCharactor::Release;
  for (size_t i = 0; i < arrows.size(); ++i)
    if (arrows[i]->isHeld()) direction = static_cast<int>(i);
  MoveKorrin(direction);
}

void OptionControl2::HoldOn() {
  const Ref<PlayerMain> player = LivingPlayer();
  if (player && player->GetState() == BaseCharactor::Release) TouchUpMove();
}

// The right thumb fires, so the left one flies: above its arrows.
void OptionControl2::PrepareFlight() {
  constexpr Vec2 kAboveArrows{83, 132};
  TouchButton& jump = *UButtons[JUMP];
  jump.follows = arrows[BaseCharactor::Left];
  jump.offset = kAboveArrows;
  jump.Place();
}

}  // namespace game
