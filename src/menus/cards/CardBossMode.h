#pragma once

#include <boost/describe/class.hpp>

#include "bosses/EBoss.h"
#include "menus/shell/CardBase.h"

namespace game {

class SpriteBoss;

// A boss, with the level that opens him and the power that each difficulty asks for.
class CardBossMode final : public CardBase {
 public:
  EBoss boss{};
  std::string nameDisplay;
  int unlockMap = 0;
  int unlockLevel = 0;
  int power_0 = 0;
  int power_1 = 0;
  int power_2 = 0;
  Ref<SpriteBoss> sprite_Boss;

  BOOST_DESCRIBE_CLASS(CardBossMode, (CardBase),
                       (boss, nameDisplay, unlockMap, unlockLevel, power_0, power_1, power_2), (),
                       ())
};

}  // namespace game
