#include "level/layout/WaveFight.h"

#include <utility>

#include "enemies/EnemyManager.h"
#include "enemies/waves/AutoSpawnEnemies.h"
#include "engine/Log.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/camera/NumericBoundaries.h"
#include "level/InLevel.h"

namespace game {
namespace {

constexpr float kDropZone = 7.5f;  // units above the fight from which parachutes come

}  // namespace

void WaveFight::AtStart() {
  auto& zone = *object().Find<SpawnEnemy::AutoSpawnEnemies>();
  BuildWaves(zone, object(), waves, level);
  if (waves.empty()) Log::Error(object().Path(), " has no waves");
  if (!zone.basetrigger) return;
  EnemyManager::Instance()->Spawns.push_back(zone);
  zone.OnStarted = [this] { Begin(); };
  zone.eventCompleted2.Add([this] {
    Boundaries().TopBoundary = topBefore_;
    FreeView();
  });
}

void WaveFight::Begin() {
  const Vec2 middle = object().position();
  HoldView(middle.x - width / 2, middle.x + width / 2);
  topBefore_ = std::exchange(Boundaries().TopBoundary, middle.y + kDropZone);
}

}  // namespace game
