/*
 * Decides in every frame whether the gun works or rests, by trigger, ammunition and hands, and
 * lets a blow with the knife go before firing.
 */
#include "weapons/guns/ContinuousGun.h"

#include "engine/World.h"
#include "level/camera/CameraController.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/guns/GunPlayer.h"

namespace game {

void ContinuousGun::OnUpdate(float /*deltaTime*/) {
  if (!player->_PlayerInput->IsShooting() || cacheGunProfile->TotalBullet <= 0 || AreHandsBusy())
    return Rest();
  if (!player->CheckKnife()) return Work();
  // The stream stops before the blow starts, so the two do not overlap.
  Rest();
  player->_PlayerSpine->StartAnimKnife();
}

bool ContinuousGun::AreHandsBusy() const {
  const PlayerSpine& spine = *player->_PlayerSpine;
  return spine.IsBusy(PlayerSpine::TRACK_ACTION) &&
         (spine.IsPlayingThrow() || spine.IsPlayingBlow());
}

bool ContinuousGun::Tick() {
  constexpr float kRounding = 0.001f;  // s
  // The millisecond forgives rounding in the level time; without it a tick that is due could slip
  // to the next frame.
  if (LevelTime() - timeShooting < cacheGunProfile->Time_Reload - kRounding) return false;
  timeShooting = LevelTime();
  LevelCamera().Shake(CameraController::BulletPlayer);
  return true;
}

}  // namespace game
