#include "tools/levels/FoesInView.h"

#include <algorithm>
#include <numeric>
#include <utility>

#include "enemies/BaseEnemy.h"
#include "enemies/ETypeEnemy.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

bool IsAlive(const Ref<BaseEnemy>& enemy) {
  return enemy && enemy->HP > 0 && std::ranges::count(Game().ListEnemy, enemy);
}

bool IsInView(const BaseEnemy& enemy) {
  if (!enemy.bodyCollider2D) return enemy.isInCamera;
  const auto [minX, minY, maxX, maxY] = LevelCamera().viewPos;
  return enemy.bodyCollider2D->bounds().Overlaps({{minX, minY}, {maxX, maxY}});
}

}  // namespace

bool IsFighting() {
  return IsGameRunning() && !World::Current().isPlayHeld && !LocalSoldier().isAutoRun;
}

void FoesInView::Count() {
  for (Sighting& sighting : sightings_) sighting.isOver |= !IsAlive(sighting.enemy);
  if (!IsFighting()) return;
  bool isAnyInView = false;
  for (const Ref<BaseEnemy>& enemy : Game().ListEnemy) {
    if (!enemy || enemy->HP <= 0 || !IsInView(*enemy) ||
        enemy->ID == static_cast<int>(ETypeEnemy::THUNGXANG_DECORATE))
      continue;
    isAnyInView = true;
    const auto known = std::ranges::find_if(sightings_, [&enemy](const Sighting& sighting) {
      return !sighting.isOver && sighting.enemy == enemy;
    });
    ++(known != sightings_.end() ? *known : sightings_.emplace_back(enemy)).frames;
  }
  ++frames_;
  emptyFrames_ += !isAnyInView;
  if (!std::exchange(isInGap_, !isAnyInView) && isInGap_)
    gaps_.push_back({LocalSoldier().GetPosition()});
  if (isInGap_) gaps_.back().seconds += kFrameTime;
}

FoesInView::Figures FoesInView::Sum() const {
  if (sightings_.empty()) return {.empty = 1};
  std::vector<int> seen;
  for (const Sighting& sighting : sightings_) seen.push_back(sighting.frames);
  const auto middle = seen.begin() + std::ssize(seen) / 2;
  std::ranges::nth_element(seen, middle);
  const auto total = static_cast<float>(frames_);
  return {.empty = static_cast<float>(emptyFrames_) / total,
          .mean = static_cast<float>(std::accumulate(seen.begin(), seen.end(), 0)) / total,
          .lifetime = static_cast<float>(*middle) * kFrameTime};
}

}  // namespace game
