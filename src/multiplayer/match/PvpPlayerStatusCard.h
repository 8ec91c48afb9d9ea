#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace game {

class PlayerFacts;

// How far one player of a race has come.
class PvpPlayerStatusCard : public Component {
 public:
  Ref<Image> Avatar;
  Ref<SceneObject> GreenBg, RedBg;  // the local player's, and the others'
  Ref<Label> You, Wave, Time;
  Ref<SceneObject> Connected, Disconnected;

  void UpdatePlayerStatus(const PlayerFacts& player);

  BOOST_DESCRIBE_CLASS(PvpPlayerStatusCard, (),
                       (Avatar, GreenBg, RedBg, You, Wave, Time, Connected, Disconnected), (), ())

 private:
  bool UpdateEndGame(const PlayerFacts& player);  // true: it is over for him
  void UpdateBackground(const PlayerFacts& player);
  void UpdateConnectionStatus(const PlayerFacts& player);
  void UpdateTimeTurn(const PlayerFacts& player);
  void UpdateTurn(const PlayerFacts& player);
  void ShowLoseGameCard();
};

}  // namespace game
