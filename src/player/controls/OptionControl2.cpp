#include "player/controls/OptionControl2.h"

#include "player/PlayerMain.h"

namespace game {

void OptionControl2::MoveKorrin(int direction) {
  if (const Ref<PlayerMain> player = LivingPlayer()) player->Steer(direction);
}

void OptionControl2::TouchUpMove() { MoveKorrin(BaseCharactor::Release); }

}  // namespace game
