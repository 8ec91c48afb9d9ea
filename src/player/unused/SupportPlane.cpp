/*
 * Gives the support planes their common frame: AppearAt places and starts one, EachFrame hands the
 * time to its Fly, and Leave stops it.
 */
#include "player/unused/SupportPlane.h"

#include "engine/sound/SoundSource.h"
#include "fx/SoundSettings.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"

namespace game {

void SupportPlane::EachFrame() {
  if (isStart && IsGameRunning()) Fly(FrameTime());
}

void SupportPlane::AppearAt(Vec2 fromMiddleOfView) {
  object().SetPosition(LevelCamera().Position() + fromMiddleOfView);
  object().Switch(true);
  isStart = true;
  if (mAudio && IsSoundOn()) mAudio->Play();
}

void SupportPlane::Leave() {
  isStart = false;
  object().Switch(false);
}

Vec2 SupportPlane::FromMiddleOfView() const {
  // The result changes with the camera even while the plane stands still.
  return object().position() - LevelCamera().Position();
}

}  // namespace game
