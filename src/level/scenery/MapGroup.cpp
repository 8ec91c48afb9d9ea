#include "level/scenery/MapGroup.h"

#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"

namespace game {

void MapGroup::AtCreation() {
  if (maps.empty()) maps = object().FindAllInChildren<MapElement>();
}

void MapGroup::AfterUpdates() {
  if (!CameraController::Instance() || !CameraController::Instance()->isInit) return;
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
