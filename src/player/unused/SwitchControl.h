#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"

namespace engine {
class UiRect;
}

namespace game {

class PopupSetting;

// Lets the player choose a layout from cards that slide by.
class SwitchControl : public Component {
 public:
  Ref<UiRect> rect;                       // the strip of cards
  std::vector<Ref<UiRect>> rectControls;  // the cards, by layout
  float topSize = 1;                      // scale of the chosen card
  float deltaSize = 0.3f;                 // how much smaller the others are
  float distanceChangeSize = 300;         // interface units on which a card shrinks
  Ref<PopupSetting> popupSetting;         // names the choice, where there is one

  void ChangeControl(bool next);
  void OnCustom(int idControl);

  void WhenSwitchedOn() override;

  BOOST_DESCRIBE_CLASS(SwitchControl, (),
                       (rect, rectControls, topSize, deltaSize, distanceChangeSize, popupSetting,
                        ChangeControl, OnCustom),
                       (), ())

 private:
  void Ok();
  Routine SlideTo(int card);
  void PutNeighboursBeside(int card);
  void ScaleCards();

  int chosen_ = 0;
  float spacing_ = 0;  // from card to card
  RoutineHandle sliding_;
};

}  // namespace game
