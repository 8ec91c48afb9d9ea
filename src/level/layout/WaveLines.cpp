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
constexpr float kBetweenWaves = 0.8f;

void AddMarker(SpawnEnemy::Turn& turn, const std::string& line, int level, float delay) {
  const auto [record, drops] = ReadEnemyLine(line, level);
  if (record.gift) Log::Error('"', line, "\": those of a wave carry no gifts");
  SceneObject& place = turn.world().Create(line, turn.object());
  place.SetLocalPosition({record.pos_x, std::isnan(record.pos_y) ? 0 : record.pos_y});
  SpawnEnemy::Enemy& marker = place.Add<SpawnEnemy::Enemy>();
  marker.Type = ETypeEnemy{record.type};
  marker.Level = record.level;
  marker.TimeDelay = delay;
  marker.isParachute = drops;
  marker.isMove = record.ismove;
  turn.enemies.push_back(marker);
}

}  // namespace

void BuildWaves(SpawnEnemy::WaveZone& zone, SceneObject& origin, const WaveLines& waves,
                int level) {
  for (const std::vector<std::string>& lines : waves) {
    SpawnEnemy::Turn& turn = origin.world().Create("Wave", origin).Add<SpawnEnemy::Turn>();
    turn.Time_Delay = kBetweenWaves;
    const float delay =
        std::min(kBetweenEnemies, kLongestArrival / static_cast<float>(lines.size()));
    for (const std::string& line : lines) AddMarker(turn, line, level, delay);
    zone.turns.push_back(turn);
  }
}

}  // namespace game
