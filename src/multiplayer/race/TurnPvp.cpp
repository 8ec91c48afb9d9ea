/*
 * Draws the enemies of one turn. Each gets a type from the list, a way to arrive that suits the
 * type, and a random point in an area meant for that arrival, all written to a marker from the
 * shared pool. Area lists left empty are filled from the map when first needed.
 */
#include "multiplayer/race/TurnPvp.h"

#include "multiplayer/race/EnemyPoolPvp.h"
#include "multiplayer/race/PVPMap.h"
#include "multiplayer/race/SpawnArea.h"

namespace game {
namespace {

using Start = TurnPvp::TypeEnemyStart;

constexpr float kLongestDelay = 2;  // s between two enemies

template <class T>
const T& DrawFrom(const std::vector<T>& list) {
  // An empty list gives index 0, at which at() throws, instead of a division by zero. A draw of 50
  // from three entries takes index 2. Entries past the hundredth are never drawn.
  return list.at(RandomUpTo(0, 99) % std::max<size_t>(list.size(), 1));
}

// The result decides both the area and whether the marker has a parachute, so a new type needs a
// case here unless it should come from the sides.
Start DrawStart(ETypeEnemy type) {
  using enum ETypeEnemy;
  switch (type) {
    case SNIPER:
    case TANKER:
    case GRENADES:
    case FIRE:
    case ROCKET:
    case PISTOL:
    case KNIFE:
      return RandomReal(0, 1) <= 0.5f ? Start::PARACHUTE : Start::NO_PARACHUTE;
    case BUG_BOMB:
    case NHEN_NHAY:
      return RandomUpTo(0, 1) == 0 ? Start::NO_PARACHUTE_GROUND : Start::NO_PARACHUTE;
    case ROCKET_MOUSE:
    case SAU:
    case MINI_SPIDER:
    case TANK_1:
    case TANK_2:
    case TANK_3:
      return Start::NO_PARACHUTE_GROUND;
    case HELICOPTER:
    case AIRPLANE_BOMB:
      return Start::MAYBAY;
    default:
      return Start::NO_PARACHUTE;
  }
}

}  // namespace

void TurnPvp::Init() {
  // Only forgets the former markers; the pool frees them when the wave completes.
  enemies.clear();
  for (int i = 0; i < enemyCount; ++i) {
    SpawnEnemy::Enemy& marker = EnemyPoolPvp::Instance().CreateEnemy();
    marker.Type = DrawFrom(Types);
    const Start start = DrawStart(marker.Type);
    marker.object().SetPosition(DrawFrom(AreasFor(start))->RandomPoint());
    marker.isMove = true;
    marker.isParachute = start == Start::PARACHUTE;
    marker.TimeDelay = RandomReal(0, kLongestDelay);
    enemies.push_back(marker);
  }
}

const TurnPvp::Areas& TurnPvp::AreasFor(Start start) {
  // The rows must stand in the order of TypeEnemyStart, whose value is the index: PARACHUTE is 2
  // and so takes "Areas/Sky".
  const std::pair<Areas&, const char*> byStart[] = {{noParachuteSpawnAreas, "Areas/Sides"},
                                                    {noParachuteGroundSpawnAreas, "Areas/Ground"},
                                                    {parachuteSpawnAreas, "Areas/Sky"},
                                                    {MaybaySpawnAreas, "Areas/Air"}};
  const auto& [areas, ofMap] = byStart[static_cast<int>(start)];
  // The pair refers to the member list itself, so what is found here is kept for later draws.
  if (areas.empty())
    areas = object().FindInParents<PVPMap>()->object().Child(ofMap)->FindAll<SpawnArea>();
  return areas;
}

}  // namespace game
