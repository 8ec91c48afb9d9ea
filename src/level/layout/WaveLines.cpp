/*
 * Turns lists of text lines into Turn objects below an origin, each with an Enemy marker for every
 * record read from its lines. The turns join the zone in the order of the lists, after those it
 * already has.
 */
#include "level/layout/WaveLines.h"

#include <algorithm>
#include <cmath>
#include <string>
#include <vector>

#include "core/data/LevelZone.h"
#include "enemies/ETypeEnemy.h"
#include "enemies/waves/Enemy.h"
#include "enemies/waves/Turn.h"
#include "enemies/waves/WaveZone.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/World.h"

namespace game {
namespace {

constexpr float kBetweenEnemies = 0.5f;  // s
constexpr float kLongestArrival = 2;     // s: a large wave comes faster
constexpr float kBetweenWaves = 0.3f;

void AddMarkers(SpawnEnemy::Turn& turn, const std::string& line, int level) {
  for (const EnemyDataInfo& record : ReadEnemyLine(line, level)) {
    // Both complaints are only logged; the marker is still made.
    if (record.gift) Log::Error('"', line, "\": those of a wave carry no gifts");
    if (record.pos_y == kFromBehind)
      Log::Error('"', line, "\": those of a wave come from behind at x = -8");
    SceneObject& place = turn.world().Create(line, turn.object());
    // A height that is not finite is a mark rather than a place, so the marker stands at 0.
    place.SetLocalPosition({record.pos_x, std::isfinite(record.pos_y) ? record.pos_y : 0});
    SpawnEnemy::Enemy& marker = place.Add<SpawnEnemy::Enemy>();
    marker.Type = ETypeEnemy{record.type};
    marker.Level = record.level;
    marker.isParachute = record.pos_y == kFromAbove;
    marker.isMove = record.ismove;
    turn.enemies.push_back(marker);
  }
}

}  // namespace

void BuildWaves(SpawnEnemy::WaveZone& zone, SceneObject& origin, const WaveLines& waves,
                int level) {
  for (const std::vector<std::string>& lines : waves) {
    SpawnEnemy::Turn& turn = origin.world().Create("Wave", origin).Add<SpawnEnemy::Turn>();
    turn.Time_Delay = kBetweenWaves;
    for (const std::string& line : lines) AddMarkers(turn, line, level);
    // Four enemies come 0.5 s apart, ten come 0.2 s apart. An empty wave divides by zero as a
    // float, which leaves 0.5 and nobody to use it.
    const float delay =
        std::min(kBetweenEnemies, kLongestArrival / static_cast<float>(turn.enemies.size()));
    // The first enemy keeps its own TimeDelay, since the gaps lie between enemies.
    for (size_t i = 1; i < turn.enemies.size(); ++i) turn.enemies[i]->TimeDelay = delay;
    zone.turns.push_back(turn);
  }
}

}  // namespace game
