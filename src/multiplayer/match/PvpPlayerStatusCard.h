#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace game {

class PlayerFacts;

// How far one player of a race has come.
class PvpPlayerStatusCard : public Component {
 public:
  Ref<Image> Avatar;
  std::vector<Asset<Sprite>> soldiers;  // the local player wears the face of his
  Ref<SceneObject> GreenBg, RedBg;      // the local player's, and the others'
  Ref<Label> You, Wave, Time;
  Ref<SceneObject> Connected, Disconnected;

  void UpdatePlayerStatus(const PlayerFacts& player);

  BOOST_DESCRIBE_CLASS(PvpPlayerStatusCard, (),
                       (Avatar, soldiers, GreenBg, RedBg, You, Wave, Time, Connected, Disconnected),
                       (), ())

 private:
  bool UpdateEndGame(const PlayerFacts& player);  // true: it is over for him
  void UpdateBackground(const PlayerFacts& player);
  void UpdateConnectionStatus(const PlayerFacts& player);
  void UpdateTimeTurn(const PlayerFacts& player);
  void UpdateTurn(const PlayerFacts& player);
  void ShowLoseGameCard();
};

}  // namespace game
