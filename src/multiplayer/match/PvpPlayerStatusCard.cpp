/*
 * Shows one player's progress on his card. UpdatePlayerStatus switches the card on and first asks
 * whether the game is over for him; if so, a loser's picture is dimmed and the background, time
 * and wave stay as last shown. Otherwise the four other steps each refresh their own part from the
 * same facts.
 */
#include "multiplayer/match/PvpPlayerStatusCard.h"

#include "gameplay/ClockText.h"
#include "multiplayer/lobby/PvP_PlayerProperty.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

constexpr Color kDimmed{80 / 255.0f, 80 / 255.0f, 80 / 255.0f, 1};
constexpr int kLongestTime = 99 * 60 + 59;  // s
constexpr int kLastWave = 998;

}  // namespace

void PvpPlayerStatusCard::UpdatePlayerStatus(const PlayerFacts& player) {
  object().Switch(true);
  if (UpdateEndGame(player)) return;
  UpdateBackground(player);
  UpdateConnectionStatus(player);
  UpdateTimeTurn(player);
  UpdateTurn(player);
}

bool PvpPlayerStatusCard::UpdateEndGame(const PlayerFacts& player) {
  // The end counts only once a result can be found too; until then the card goes on updating.
  if (!player.IsEndGame || !player.IsWinner.Find()) return false;
  if (!player.IsWinner) ShowLoseGameCard();
  return true;
}

void PvpPlayerStatusCard::UpdateBackground(const PlayerFacts& player) {
  GreenBg->Switch(player.IsLocal());
  RedBg->Switch(!player.IsLocal());
  You->text = GetText(Localization0::You);
}

void PvpPlayerStatusCard::UpdateConnectionStatus(const PlayerFacts& player) {
  Connected->Switch(!player.player->isInactive);
  Disconnected->Switch(player.player->isInactive);
}

void PvpPlayerStatusCard::UpdateTimeTurn(const PlayerFacts& player) {
  // A time of 6000 s shows as that of 5999 s, and a negative one as 0.
  Time->text = ClockText(static_cast<float>(std::clamp(*player.EnemyTurnTime, 0, kLongestTime)));
}

void PvpPlayerStatusCard::UpdateTurn(const PlayerFacts& player) {
  // Waves count from zero but show from one: 0 gives 1, and 998 or more gives 999.
  Wave->text = Text(std::clamp(*player.EnemyTurn, 0, kLastWave) + 1);
}

void PvpPlayerStatusCard::ShowLoseGameCard() {
  Avatar->color = kDimmed;
  Connected->Switch(false);
  Disconnected->Switch(false);
}

}  // namespace game
