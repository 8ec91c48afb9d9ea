/*
 * Turns progress into a marker on a track, in each frame once the game runs. Begin runs once and
 * picks the track's visibility and the icon; PartDone then measures either the companion boss's
 * lost health or the player's way from the start.
 */
#include "gameplay/UIMiniMap.h"

#include "bosses/BossManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kTrackLength = 168;  // interface units
constexpr float kAlmostDone = 0.99f;

// Who comes along through the whole level, and ends it wherever he falls.
Ref<BaseEnemy> Companion() {
  const Ref<BossManager>& bosses = Game().bossManager;
  return bosses ? bosses->Boss32 : nullptr;
}

}  // namespace

// Height counts while the level leads up or down: elsewhere he only jumps.
float UIMiniMap::PartDone() {
  const GameManager& game = Game();
  // A boss with 25 of 100 HP left gives 0.75. HP below 0 counts as 0, so the part never passes 1
  // here.
  if (const Ref<BaseEnemy> boss = Companion())
    return boss->cacheEnemy ? 1 - std::max(boss->HP, 0.0f) / boss->cacheEnemy->HP : 0;
  const float length = game.hudManager->Map_Length;
  if (length == 0 || !game.player) return 0;
  const Vec2 way = game.player->GetPosition() - HUDManager::kStart;
  // Outside vertical stretches climbed_ keeps its last value, so height won earlier still counts.
  if (LevelCamera().orientaltion == CameraController::VERTICAL) climbed_ = std::abs(way.y);
  return (std::abs(way.x) + climbed_) / length;
}

void UIMiniMap::Begin() {
  const bool hasEnd = Companion() || Game().hudManager->Map_Length != 0;
  track->Switch(hasEnd && GameMode::Instance().IsCampaign());
  const Ref<BossManager>& bosses = Game().bossManager;
  imgIcon->sprite = spriteIcons.at(Companion() || (bosses && bosses->Boss) ? 0 : 1);
  isInit = true;
}

void UIMiniMap::EachFrame() {
  if (!isInit && IsGameRunning()) Begin();
  if (!isInit) return;
  const float part = PartDone();
  // This maximum never falls, while the marker below follows the current part and can move back.
  percent_distance_completed = std::max(percent_distance_completed, std::min(part, kAlmostDone));
  mmPlayer->SetAnchoredPosition({std::min(part, 1.0f) * kTrackLength, 0});
}

}  // namespace game
