/*
 * Runs the culling of all scenery pieces and sorts loose scenery into a grid of them. Sprites are
 * checked whenever the camera is ready, whole pieces only while a campaign or endless game runs.
 */
#include "level/scenery/MapGroup.h"

#include "engine/World.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"

namespace game {

void MapGroup::AtCreation() {
  if (maps.empty()) maps = object().FindAllInChildren<MapElement>();
}

void MapGroup::Adopt(SceneObject& scenery) {
  constexpr Vec2 kPiece{12, 4};
  constexpr float kRaised = 1.5f;  // scenery stands on its place
  const Vec2 place = scenery.position();
  // Scenery at (17, 5) goes to the piece at (12, 5.5): the nearest grid point is (12, 4), raised
  // by 1.5.
  const Vec2 middle{std::round(place.x / kPiece.x) * kPiece.x,
                    std::round(place.y / kPiece.y) * kPiece.y + kRaised};
  const auto isThere = [middle](const Ref<MapElement>& piece) {
    return piece && piece->object().position() == middle;
  };
  if (std::ranges::none_of(maps, isThere)) {
    SceneObject& piece = world().Create("Piece", object());
    piece.SetPosition(middle);
    maps.emplace_back(piece.Add<MapElement>())->isPreview = true;  // cut-scenes look ahead
  }
  // As a child of the piece, it is switched on and off with it.
  scenery.SetParent((*std::ranges::find_if(maps, isThere))->object());
}

void MapGroup::AfterUpdates() {
  if (!CameraController::Instance() || !LevelCamera().isInit) return;
  for (const Ref<MapElement>& element : maps)
    if (element) element->CheckMapView();
  const GameMode& mode = GameMode::Instance();
  if (IsGameRunning() && (mode.IsCampaign() || mode.modePlay == GameMode::Endless)) OnUpdate();
}

void MapGroup::OnUpdate() {
  for (const Ref<MapElement>& element : maps)
    if (element) element->OnUpdate(offsetSize);
}

}  // namespace game
