#pragma once

#include "rtl_text/Localization0.h"
#include "tools/Person.h"

namespace game {

// A person who has read what the level's stars ask for. He spends grenades and his skill where they
// count, spares them where that does, and lets soldiers come close where the blade counts.
class StarHunter : public Person {
 public:
  using Person::Person;
  void Poll(Input& input) override;

 private:
  Dodger::Move Wish(const PlayerMain& player, const Ref<BaseEnemy>& boss) override;
  void Press(Input& input, Key key, bool isDown) override;
  float toQuarry_ = 0;  // units on to a soldier for the blade, or 0
};

}  // namespace game
