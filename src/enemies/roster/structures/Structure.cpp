/*
 * Carries a structure from scenery to target to ruin. Entering the zone runs Init, which gives it
 * health and lists it; AfterUpdates then flashes it and calls Stand, and a fatal Hit unlists it
 * and starts the subclass's StartEffect.
 */
#include "enemies/roster/structures/Structure.h"

#include "enemies/LevelGrowth.h"
#include "enemies/MapSkin.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/camera/CameraZone.h"
#include "engine/physics/Body.h"
#include "engine/skeleton/Skeleton.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameState.h"

namespace game {
namespace {

constexpr int kBlast = 4;
constexpr float kBlastTime = 0.5f;  // s after each

}  // namespace

void Structure::AtCreation() {
  WearMapSkin(*sprite);
  triggerZone->entered.Add(this, [this] { Init(); });
}

void Structure::Init() {
  // The zone can be entered repeatedly; this keeps a damaged structure from being healed and a
  // dead one from returning.
  if (isInit || State == DIE) return;
  InitPlaced(GrownHealth(HP_Current, healthInFirstLevel_));
  if (rigidbody2D()) rigidbody2D()->type = Body::Type::Kinematic;
  WearMapSkin(*sprite);
  ID = static_cast<int>(kind_);
  State = IDLE;
  isInit = true;
  battlefield::SetListed(*this, true);
  OnStarted();
}

void Structure::AfterUpdates() {
  if (!isInit || !IsGameRunning()) return;
  sprite->color = PingPongColor();
  Stand(FrameTime());
}

void Structure::Hit(float) {
  timePingPongColor = 0;
  if (!JustDied()) return;
  SetDie();
  battlefield::SetListed(*this, false);
  CheckMission();
  StartRoutine(StartEffect());
}

Routine Structure::Blasts(int count, float scale) {
  for (; count > 0; --count) {
    // Places are drawn independently, so one may repeat.
    const Vec2 place = tfTarget.size() > 1
                           ? tfTarget[RandomBelow(0, std::ssize(tfTarget))]->position()
                           : GetPosition();
    ShowExplosion(kBlast, place, scale);
    // The wait also follows the last blast, so a caller resumes after count × 0.5 s.
    co_await Seconds(kBlastTime);
  }
}

}  // namespace game
