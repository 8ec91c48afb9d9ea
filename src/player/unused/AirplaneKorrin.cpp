/*
 * Waits until the level has begun with an initialised player, then flies the plane in to
 * tfKorrinStart, hands its position to the soldier's parachute, hovers briefly and speeds off to
 * the right. The routine started in AtStart sets isInit_, and AfterUpdates moves nothing before
 * that.
 */
#include "player/unused/AirplaneKorrin.h"

#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/World.h"
#include "engine/motion/Smoothing.h"
#include "engine/sound/SoundSource.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"

namespace game {
namespace {

constexpr float kArrivingSpeed = 2;  // units/s
constexpr float kLeavingSpeed = 10;
constexpr float kThere = 0.1f;  // units
constexpr float kHover = 0.5f;  // s after the jump

}  // namespace

void AirplaneKorrin::AtStart() { StartRoutine(WaitForPlayer()); }

Routine AirplaneKorrin::WaitForPlayer() {
  co_await Until([] {
    const Ref<GameManager>& game = GameManager::Instance();
    // The player is tested before it is asked for IsInit, since it may not be there yet.
    return GameState() == EGamePlay::BEGIN && game->player && game->player->IsInit();
  });
  isInit_ = true;
  if (ProfileManager::settingProfile->IsMusic) mAudio->Play();
}

void AirplaneKorrin::AfterUpdates() {
  if (!isInit_ || object().IsHeld()) return;
  Vec2 place = object().position();
  const CameraController& camera = LevelCamera();
  if (place.x > camera.RightCamera()) return object().Switch(false);
  if (!hasDropped_) {
    const float goal = tfKorrinStart->position().x;
    place.x = MovedToward(place.x, goal, kArrivingSpeed * FrameTime());
    // If the camera is not completed yet, the plane stands at its goal and tries again each frame.
    if (std::abs(place.x - goal) < kThere && camera.isCompleted) Drop();
  } else if (LevelTime() - dropTime_ > kHover) {
    place.x += kLeavingSpeed * FrameTime();
  }
  object().SetPosition(place);
}

void AirplaneKorrin::Drop() {
  hasDropped_ = true;
  dropTime_ = LevelTime();
  LocalSoldier()._PlayerSpine->SetParachute(object().position());
}

void AirplaneKorrin::BecameInvisible() {
  // Before the drop it may be out of view and must stay switched on to fly in.
  if (hasDropped_) object().Switch(false);
}

}  // namespace game
