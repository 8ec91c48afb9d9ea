/*
 * Holds the data of one skill card as plain fields, with no logic of its own.
 */
#pragma once

#include <boost/describe/class.hpp>

#include "menus/shell/CardBase.h"

namespace game {

// A soldier's skill.
class CardSkill final : public CardBase {
 public:
  int level = 0;
  int levelCharUpgrade = 0;
  int costUpgrade = 0;
  bool isActive = false;
  std::string nameSkill, infoSkill;
  std::vector<std::string> nameParameters;
  std::vector<float> valueParameters, valueParametersNext;
  Asset<Sprite> sprite_Lock, sprite_Unlock;

  // The level, the cost, isActive and both lists of values are left out, so code that walks the
  // description does not see them.
  BOOST_DESCRIBE_CLASS(CardSkill, (CardBase),
                       (levelCharUpgrade, nameSkill, infoSkill, nameParameters, sprite_Lock,
                        sprite_Unlock),
                       (), ())
};

}  // namespace game
