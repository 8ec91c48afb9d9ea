/*
 * Gives the shared managers, the level data and the camera what they need to know of this scene.
 * AtCreation puts the scene's own zones in place as the current level data, and SetBoundaries
 * reads them from there in AtStart, so the two steps cannot change places. The rest of AtStart
 * settles how and where the soldier enters.
 */
#include "level/layout/Stage.h"

#include <algorithm>
#include <memory>

#include "core/data/DataLoader.h"
#include "core/data/LevelData.h"
#include "core/data/LevelZone.h"
#include "enemies/EnemyManager.h"
#include "enemies/roster/aircraft/EnemyHelicopter.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/layout/Indoors.h"
#include "level/scenery/Terrain.h"
#include "player/story/PlayerManagerStory.h"
#include "player/story/PlayerSetupGameOver.h"

namespace game {
namespace {

constexpr float kBelowGround = 1.7f;  // units that the view may show
constexpr float kAboveGround = 11;
constexpr float kAboveFeet = 0.4f;

}  // namespace

void Stage::AtCreation() {
  // Without zones of its own the scene keeps the level data that is already current.
  if (!zones.empty())
    DataLoader::LevelDataCurrent = std::make_shared<LevelData>(DescriptionOf(zones, 0));
}

void Stage::AtStart() {
  SetBoundaries();
  constexpr auto kAll = SceneObject::Reach::All;
  EnemyManager::Instance()->enemy_helicopter = world().FindFirst<EnemyHelicopter>(kAll);

  PlayerManagerStory& story = *PlayerManagerStory::Instance();
  // No plane flies under a roof.
  if (runsIn || IsIndoors(story.posPlayerStart))
    story.typeBegin = PlayerManagerStory::TypeBegin::RUN;
  // Ground at 2 puts his start at 2.4; where there is none, the height that was set stays.
  if (const auto ground = GroundAt(story.posPlayerStart.x))
    story.posPlayerStart.y = *ground + kAboveFeet;
  story.playerGameOver = world().FindFirst<PlayerSetupGameOver>(kAll);
  story.typeGameEnd = story.playerGameOver ? 1 : 0;
}

void Stage::SetBoundaries() const {
  CameraController& camera = LevelCamera();
  // The camera's own limits are only ever widened: ground between -1 and 4 makes the view reach at
  // least from -2.7 to 15.
  float bottom = camera.BottomCamera(), top = camera.TopCamera();
  for (const Ref<Terrain>& bank : world().FindAll<Terrain>()) {
    for (const Vec2 point : bank->path) {
      const float y = bank->object().position().y + point.y;
      bottom = std::min(bottom, y - kBelowGround);
      top = std::max(top, y + kAboveGround);
    }
  }
  camera.SetBoundaries({.top = top, .bottom = bottom});
  const std::shared_ptr<LevelData>& level = DataLoader::LevelDataCurrent;
  if (!level || level->points.empty()) return;
  const Points& first = level->points.front();
  // The view ends at the first checkpoint for now. Without level data or points the right boundary
  // stays as it was.
  camera.SetBoundaries({.right = first.checkpoint_pos_x});
  // In a vertical level the checkpoint also limits the climb, so this must come after the top
  // taken from the ground, which it replaces.
  if (camera.orientaltion == CameraController::VERTICAL)
    camera.SetBoundaries({.top = first.checkpoint_pos_y});
}

}  // namespace game
