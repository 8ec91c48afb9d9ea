#pragma once

#include <vector>

#include "enemies/waves/Enemy.h"
#include "engine/Random.h"

namespace game {

// An enemy whose kind is left to chance.
class EnemyPvp : public Component {
 public:
  std::vector<ETypeEnemy> Types;
  bool isParachute = false;
  bool isMove = true;

  ETypeEnemy Type() const { return Types.at(RandomBelow(0, static_cast<int>(Types.size()))); }

  BOOST_DESCRIBE_CLASS(EnemyPvp, (), (Types, isParachute, isMove), (), ())
};

}  // namespace game
