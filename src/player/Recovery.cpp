/*
 * Picks the place where a soldier returns, trying the level's revival points first and his last
 * ground second. AfterDeath takes the nearest point in view by straight distance, while AfterFall
 * measures along the axis in which the camera travels. Both end in LastGround when no point
 * qualifies, so a caller gets a position in every case.
 */
#include "player/Recovery.h"

#include <optional>

#include "core/data/DataLoader.h"
#include "core/data/Floors.h"
#include "engine/Layers.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kNearView = 3;    // units above or below the middle of the view
constexpr float kStance = 0.35f;  // units to each side of him in which an edge still carries him

// One pass over the revival list, skipping null entries. The comparison is strict, so of two
// equally near points the earlier one wins, and the result is null when nothing is accepted.
template <class Accept, class Measure>
Ref<SceneObject> Nearest(const Accept& accept, const Measure& distance) {
  Ref<SceneObject> nearest;
  for (const Ref<SceneObject>& point : Game().listRevival)
    if (point && accept(point) && (!nearest || distance(point) < distance(nearest)))
      nearest = point;
  return nearest;
}

bool IsInView(const Ref<SceneObject>& point) { return LevelCamera().IsInView(point); }

bool IsWithinBoundaries(const Ref<SceneObject>& point) {
  const float x = point->position().x;
  return point->isActive() && x >= LevelCamera().LeftCamera() && x <= LevelCamera().RightCamera();
}

// Levels with checkpoints do not take a soldier back behind the current one.
bool IsBeyondCheckpoint(float x) {
  const GameMode& mode = GameMode::Instance();
  // These modes do without checkpoints here, so the answer is no wherever the point lies.
  if (mode.modePlay == GameMode::Boss_Mode || mode.modePlay == GameMode::CoOpMode ||
      mode.IsTutorial())
    return false;
  const std::shared_ptr<LevelData>& level = DataLoader::LevelDataCurrent;
  const int checkPoint = Game().CheckPoint;
  // The index must be checked before it is used: it may be negative or past the end, and there may
  // be no level data at all.
  if (!level || checkPoint < 0 || checkPoint >= static_cast<int>(level->points.size()))
    return false;
  return x >= level->points[checkPoint].checkpoint_pos_x;
}

Ref<SceneObject> PointAfterFall(Vec2 soldier) {
  if (LevelCamera().orientaltion == CameraController::VERTICAL) {
    // In a vertical level only height counts. With the camera at y = 20, points from 17 to 23 are
    // considered, and the one closest in height to the soldier is taken.
    return Nearest(
        [](const auto& point) {
          return std::abs(point->position().y - LevelCamera().Position().y) <= kNearView;
        },
        [&](const auto& point) { return std::abs(point->position().y - soldier.y); });
  }
  const auto distance = [&](const auto& point) {
    return std::abs(point->position().x - soldier.x);
  };
  const Ref<SceneObject> seen = Nearest(IsInView, distance);
  if (!seen || !IsBeyondCheckpoint(seen->position().x)) return seen;
  return Nearest(IsWithinBoundaries, distance);
}

// The view may have left it behind, and a plank may have fallen. Who stood on an edge comes back
// a little further in.
std::optional<Vec2> FirmGroundAt(Vec2 ground) {
  // The exact spot is tried first, then its left, then its right: for x = 10 that is 10, 9.65 and
  // 10.35. The probe starts half a unit above the spot, so that ground level with his feet is not
  // missed.
  for (const float side : {0.0f, -kStance, kStance}) {
    const Vec2 place = ground + Vec2{side, 0};
    if (place.x >= LevelCamera().LeftCamera() && GroundBelow(place + Vec2{0, 0.5f}, 1, kFloors))
      return place;
  }
  return std::nullopt;
}

Vec2 LastGround(const PlayerMain& player) {
  const Vec2 ground = player.LastPosIsGrounded;
  // Ground that has sunk below the view is no use to him, so he returns in the middle of the view.
  if (ground.y < LevelCamera().BottomCamera()) return LevelCamera().Position();
  if (const std::optional<Vec2> firm = FirmGroundAt(ground)) return *firm;
  const Ref<SceneObject> point = Nearest(
      IsWithinBoundaries, [&](const auto& other) { return Distance(other->position(), ground); });
  // With no firm ground and no active point between the sides of the view, the remembered position
  // has to do.
  return point ? point->position() : ground;
}

}  // namespace

Vec2 Recovery::AfterDeath(const PlayerMain& player) {
  const Ref<SceneObject> point = Nearest(IsInView, [&](const auto& candidate) {
    return Distance(candidate->position(), player.object().position());
  });
  return point ? point->position() : LastGround(player);
}

Vec2 Recovery::AfterFall(const PlayerMain& player) {
  const Ref<SceneObject> point = PointAfterFall(player.object().position());
  return point ? point->position() : LastGround(player);
}

}  // namespace game
