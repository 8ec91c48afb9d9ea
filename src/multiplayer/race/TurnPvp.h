#pragma once

#include "enemies/waves/Turn.h"

namespace game {

class SpawnArea;

// A group of enemies of a race, drawn anew each time.
class TurnPvp : public SpawnEnemy::Turn {
 public:
  enum class TypeEnemyStart { NO_PARACHUTE, NO_PARACHUTE_GROUND, PARACHUTE, MAYBAY };
  using Areas = std::vector<Ref<SpawnArea>>;

  std::vector<ETypeEnemy> Types;
  int enemyCount = 0;
  // Where it names none, those of its map count: "Areas/Sides", "Ground", "Sky" and "Air".
  Areas noParachuteSpawnAreas, noParachuteGroundSpawnAreas, parachuteSpawnAreas, MaybaySpawnAreas;

  void Init();

  BOOST_DESCRIBE_CLASS(TurnPvp, (Turn),
                       (Types, enemyCount, noParachuteSpawnAreas, noParachuteGroundSpawnAreas,
                        parachuteSpawnAreas, MaybaySpawnAreas),
                       (), ())

 private:
  const Areas& AreasFor(TypeEnemyStart start);
};

}  // namespace game
