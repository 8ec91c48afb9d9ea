#pragma once

#include <string>
#include <vector>

#include "menus/tutorial/CardTutorial.h"

namespace game {

// One tutorial of the menus. Its cards are its children, in their order.
class TutorialUI : public Component {
 public:
  std::string keyPlayerPrefs;  // 1 is saved under it when the tutorial is done
  std::vector<Ref<CardTutorial>> cardsTutorial;

  void AtCreation() override { cardsTutorial = object().FindAllInChildren<CardTutorial>(); }

  BOOST_DESCRIBE_CLASS(TutorialUI, (), (keyPlayerPrefs), (), ())
};

}  // namespace game
