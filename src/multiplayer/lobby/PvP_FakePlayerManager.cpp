/*
 * Seats bots in an offline room and removes them by injecting join and leave events into the room
 * client. A single death goes through KillFakePlayer, which reports the leaving; clearing them all
 * reports nothing.
 */
#include "multiplayer/lobby/PvP_FakePlayerManager.h"

#include "multiplayer/lobby/PvP_FakePlayer.h"

namespace game {

using platform::RoomClient;

Properties PvP_FakePlayerManager::Newcomer() {
  // Made without a player, as only the keys are read; reading a value through it would dereference
  // null.
  const PlayerFacts bot(nullptr);
  return {{bot.IsFakePlayer.key, true}, {bot.HP.key, 100.0f},      {bot.IsReady.key, true},
          {bot.LoadedScene.key, true},  {bot.IsInit.key, true},    {bot.Alive.key, true},
          {bot.IsWinner.key, false},    {bot.IsEndGame.key, false}};
}

Routine PvP_FakePlayerManager::StartCreateFakePlayer(int playerCnt) {
  const auto delay = static_cast<float>(RandomUpTo(1, 2));
  for (int i = 0; i < playerCnt; ++i) {
    co_await Seconds(delay);
    CreateFakePlayer();
  }
}

void PvP_FakePlayerManager::CreateFakePlayer() {
  // Checked for each bot, since the room may have changed during the wait before it.
  if (!Room().isOffline()) return;
  Log::Info("++++++++++++ Create fake player");
  Room().Inject(RoomClient::kJoinEvent, Newcomer());
}

void PvP_FakePlayerManager::AddFakePlayer(PvP_FakePlayer& bot) { fakePlayerList.push_back(bot); }

void PvP_FakePlayerManager::KillFakePlayer(PvP_FakePlayer& bot) {
  Log::Info("++++++++++++ Kill fake player: ", *bot.ConstActorNumber);
  std::erase(fakePlayerList, &bot);
  Room().Inject(RoomClient::kLeaveEvent, bot.player->properties, bot.ConstActorNumber);
}

void PvP_FakePlayerManager::RemoveAllFakePlayer() {
  // The list is emptied first, so nothing that happens during destruction can disturb the loop.
  for (const Ref<PvP_FakePlayer>& bot : std::exchange(fakePlayerList, {})) {
    if (!bot) continue;
    // Set directly, bypassing Enter, so a frame that still runs does not call Die.
    bot->fakePlayerState = PvP_FakePlayer::DIE;
    bot->object().Destroy();
  }
}

}  // namespace game
