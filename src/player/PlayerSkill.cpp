/*
 * Makes a soldier invisible for a time and drops rows of bombs across the view. OnInvisible sets a
 * countdown that OnUpdate runs down, telling the other players before OnVisible ends it. The
 * barrage consists of routines on the player: one starts the rows, and each row drops its bombs at
 * its own pace.
 */
#include "player/PlayerSkill.h"

#include "core/data/AtLevel.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "player/KorrinProfile.h"
#include "player/PlayerMain.h"
#include "player/SkillManager.h"

namespace game {
namespace {

constexpr float kInvisibleAlpha = 0.3f;
constexpr int kBombsInRow = 7;
constexpr int kExtraWaves = 2;  // on top of those of the table
constexpr int kTutorialWaves = 3;
constexpr float kWavePause = 1.5f;  // s
constexpr float kBombPause = 0.2f;  // s
constexpr float kAboveView = 1;     // units

int CountWaves() {
  if (GameMode::Instance().IsTutorial()) return kTutorialWaves;
  const std::vector<std::int32_t>& rounds =
      DataLoader::characterData[SkillManager::RAIN_BOMB].skills[0].ShootingRound;
  const int level = ProfileManager::korrins[SkillManager::RAIN_BOMB]->LevelUpgrade;
  // A table value of 2 makes 4 waves, and an empty table still leaves 2.
  return kExtraWaves + (rounds.empty() ? 0 : AtLevel(rounds, level));
}

}  // namespace

PlayerSkill::PlayerSkill(PlayerMain& player) : player_(player) { player_.isInVisible = false; }

void PlayerSkill::OnUpdate(float deltaTime) {
  // The countdown runs only while he is invisible, as the first test skips the subtraction.
  if (!player_.isInVisible || (time_ -= deltaTime) > 0) return;
  if (const Ref<SyncKorrinState> others = player_.Sender()) others->SendRpc_OnVisible();
  OnVisible();
}

void PlayerSkill::OnInvisible(float duration) {
  time_ = duration;
  player_.isInVisible = true;
  player_.skeletonAnimation->color.a = kInvisibleAlpha;
}

void PlayerSkill::OnVisible() {
  time_ = 0;
  player_.isInVisible = false;
  player_.skeletonAnimation->color.a = 1;
}

void PlayerSkill::OnSkillActiveRocket() { player_.StartRoutine(Barrage()); }

Routine PlayerSkill::Barrage() {
  for (int left = CountWaves(); left > 0; --left) {
    // Not awaited. Seven pauses of 0.2 s take 1.4 s, so a row is over before the next starts,
    // unless it had to wait for the game.
    player_.StartRoutine(BombRow());
    co_await Seconds(kWavePause);
  }
}

// From the left edge of the view to the right one. While the game does not run, the next bomb
// waits.
Routine PlayerSkill::BombRow() {
  const CameraController& camera = LevelCamera();
  const CameraController::Extent view = camera.Size();
  // Fixed as the row starts, so a camera that moves on does not bend it.
  const Vec2 first = camera.Position() + Vec2{-view.sizeX, view.sizeY + kAboveView};
  // Seven bombs have six gaps. With a sizeX of 9 they fall 3 units apart, from -9 to 9.
  const float spacing = 2 * view.sizeX / (kBombsInRow - 1);
  for (int i = 0; i < kBombsInRow; ++i) {
    if (!IsGameRunning()) co_await Until(IsGameRunning);
    const Vec2 place = first + Vec2{spacing * i, 0};
    if (const Ref<SyncKorrinState> others = player_.Sender()) others->SendRpc_CreateRainBomb(place);
    Game().skillManager->CreateRainBomb(place, true);
    co_await Seconds(kBombPause);
  }
}

}  // namespace game
