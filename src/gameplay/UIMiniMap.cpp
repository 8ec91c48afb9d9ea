#include "gameplay/UIMiniMap.h"

#include "bosses/BossManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kTrackLength = 168;  // interface units
constexpr float kAlmostDone = 0.99f;

// Part of the map that lies behind the player; 0 where the map has no end.
float PartDone() {
  const GameManager& game = *GameManager::Instance();
  const float length = game.hudManager->Map_Length;
  if (length == 0 || !game.player) return 0;
  return HUDManager::WayTo(game.player->GetPosition()) / length;
}

}  // namespace

void UIMiniMap::Begin() {
  const bool hasEnd = GameManager::Instance()->hudManager->Map_Length != 0;
  track->Switch(hasEnd && GameMode::Instance().IsCampaign());
  const Ref<BossManager>& bosses = GameManager::Instance()->bossManager;
  imgIcon->sprite = spriteIcons.at(bosses && bosses->Boss ? 0 : 1);
  isInit = true;
}

void UIMiniMap::EachFrame() {
  if (!isInit && IsGameRunning()) Begin();
  if (!isInit) return;
  const float part = PartDone();
  percent_distance_completed = std::max(percent_distance_completed, std::min(part, kAlmostDone));
  mmPlayer->SetAnchoredPosition({std::min(part, 1.0f) * kTrackLength, 0});
}

}  // namespace game
