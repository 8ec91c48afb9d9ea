/*
 * Holds the view and starts the wolves when the trigger is entered, then waits for their
 * callbacks. Each callback makes the zone look at all of its wolves again, and the hold is dropped
 * when none is in play.
 */
#include "enemies/roster/creatures/ZoneChoSoi.h"

#include "enemies/roster/creatures/ChoSoi.h"
#include "engine/camera/CameraZone.h"
#include "level/camera/CameraController.h"

namespace game {

void ZoneChoSoi::AtStart() { triggerBoundary->entered.Add(this, &ZoneChoSoi::Release); }

// A wolf that has started by itself is the zone's from now on, too.
void ZoneChoSoi::Release() {
  // Switching the trigger off keeps a second entry from releasing the wolves again.
  triggerBoundary->Switch(false);
  CameraController& camera = LevelCamera();
  hold_ = camera.HoldView(
      {.left = camera.LeftCamera(), .right = object().position().x + triggerBoundary->size.x / 2});
  // The zone may be gone before a wolf calls back, so the callback holds a Ref and tests it.
  const auto check = [zone = Ref<ZoneChoSoi>(this)] {
    if (zone) zone->OpenIfAllAreDead();
  };
  for (const Ref<ChoSoi>& wolf : choSois) {
    if (!wolf) continue;
    if (wolf->isInit) {
      wolf->hideCallback = check;
    } else if (wolf->State != BaseEnemy::DIE) {
      wolf->Init(levelChoSoi, check);
    }
  }
  // With no wolf left to call back, this is what opens the way.
  OpenIfAllAreDead();
}

void ZoneChoSoi::OpenIfAllAreDead() {
  const auto fights = [](const Ref<ChoSoi>& wolf) { return wolf && wolf->isInit; };
  if (std::ranges::any_of(choSois, fights)) return;
  hold_.reset();
  ChoSoi::OpenTheWay();
}

}  // namespace game
