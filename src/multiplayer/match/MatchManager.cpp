/*
 * Carries one online match from loading to its result for the modes built on it. A mode's start-up
 * reports the local player as loaded, polling checks whether all are ready, and a countdown
 * published by the master leads to the running match that EachFrame steps. Ending has two stages:
 * EndOfGame settles the outcome in the player's flags, and QuitRoom leaves the room and shows the
 * result. A lost line can open a short period of rejoin attempts. The local IsEndGame flag is
 * shared by these paths and keeps late timers and callbacks from deciding the match again.
 */
#include "multiplayer/match/MatchManager.h"

#include <algorithm>

#include "core/SplashScreen.h"
#include "core/data/SceneString.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/InLevel.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"
#include "menus/loadout/FormLoadout.h"
#include "multiplayer/lobby/FormPVP.h"
#include "multiplayer/lobby/PvP_FakePlayerManager.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "multiplayer/lobby/PvP_RoomProperty.h"
#include "multiplayer/match/NetworkCountdownTimer.h"
#include "player/PlayerMain.h"
#include "player/controls/ControlManager.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

using platform::DisconnectCause;

constexpr int kStartChecks = 20;
constexpr float kStatusTime = 2;       // s
constexpr float kBackgroundTime = 10;  // s
constexpr float kLongestEnd = 4;       // s that one waits for the word that the match is over

}  // namespace

PvP_LocalPlayer& MatchManager::Local() { return PvP_LocalPlayer::Instance(); }

void MatchManager::RaiseEvent(PvP_Event eventCode, platform::Value content,
                              platform::Receivers group) {
  Room().RaiseEvent(eventCode, std::move(content), group);
}

bool MatchManager::CheckAllPlayerLoadedLevel() {
  return std::ranges::all_of(Room().players(), [](const RoomPlayer& player) {
    // Both flags are needed: a player who has loaded the scene but is not yet IsInit still holds
    // back the start.
    const PlayerFacts facts(player);
    return facts.LoadedScene && facts.IsInit;
  });
}

int MatchManager::GetPlayingPlayerCount() {
  return static_cast<int>(std::ranges::count_if(Room().players(), [](const RoomPlayer& player) {
    // One who has not told the flag yet gives an empty value, which does not equal false, so he is
    // not counted as playing.
    return PlayerFacts(player).IsEndGame.Find() == false;
  }));
}

// The number that a player tells of himself could be anybody's; the service's is his own.
RoomPlayer MatchManager::GetPlayerByActorNumber(int actorNumber) {
  return Room().PlayerOf(actorNumber);
}

void MatchManager::GetAllActorNumberAtStartGame() {
  // Outside a room the old list stays, so the status cards keep their order while the line is
  // down.
  if (!Room().InRoom()) return;
  actorNumbers.clear();
  for (const RoomPlayer& player : LocalPlayerFirst(Room().players()))
    actorNumbers.push_back(player->actor);
}

void MatchManager::AtStart() {
  platform::RoomClient& room = Room();
  // Another player may write just the two result flags, and only while the match runs here and the
  // mode lets that sender end it. The reference is tested because the room can outlive this
  // object.
  room.mayWriteForOthers = [match = Ref(*this)](int sender, std::string_view key) {
    const PlayerFacts any(nullptr);
    return match && match->isInit && match->MayEndMatch(sender) &&
           (key == any.IsEndGame.key || key == any.IsWinner.key);
  };
  room.playerChanged.Add(this, &MatchManager::OnPlayerPropertiesUpdate);
  room.playerLeft.Add(this, &MatchManager::OnPlayerLeftRoom);
  // What a newcomer brings along is handled as if it had just changed. Before the start he also
  // gets a fresh round of checks.
  room.playerEntered.Add(this, [this](const RoomPlayer& player) {
    OnPlayerPropertiesUpdate(player, player->properties);
    if (!isInit) StartRoutine(PoolingCheckStartGame(kStartChecks));
  });
  // Only the master publishes the start countdown, so a new master has to check again in case the
  // old one left before doing so.
  room.masterSwitched.Add(this, [this] { CheckStartGame(); });
  room.eventReceived.Add(this, [this](const platform::message::Event& event) {
    if (event.code == END_GAME && MayEndMatch(event.sender)) OnEndGameEvent(event.sender);
  });
  room.disconnected.Add(this, &MatchManager::OnDisconnected);
  room.joined.Add(this, &MatchManager::OnRejoined);
  room.joinFailed.Add(this, [this](const auto&) { GiveUp(Localization0::Rejoin_Room_Failed); });
  room.left.Add(this, [] { Room().Disconnect(); });

  if (developerButtons) developerButtons->Switch(SplashScreen::_isTesting);
  StartRoutine(StartUp());
}

void MatchManager::ShowArena(float viewSize) {
  Arena::Show({0, LevelCamera().BottomCamera()}, viewSize);
}

void MatchManager::FitCameraToScreen() {
  CameraController& camera = LevelCamera();
  // The wider of the two values is mirrored about x = 0: a right edge of 6 and a size of 8 give -8
  // to 8.
  const float right = std::max(camera.RightCamera(), camera.Size().sizeX);
  camera.SetBoundaries({.left = -right, .right = right});
}

void MatchManager::ReportLoaded() {
  // The order of players is taken here for the waiting screen, and again at the start, when some
  // may have come or gone.
  GetAllActorNumberAtStartGame();
  if (!isLeftRoomBeforeLoadScene) KeepStatus(Localization0::Waiting_For_Other_Player);
  Local().LoadedScene = true;
  StartRoutine(PoolingCheckStartGame(kStartChecks));
}

bool MatchManager::CheckStartGame() {
  // The room is tested before the players, because the check for all of them would hold for an
  // empty list.
  if (isInit || !Room().InRoom() || !CheckAllPlayerLoadedLevel()) return false;
  // Each machine that gets here stores its own callback, but only the master writes the countdown
  // into the room; the others follow his.
  NetworkCountdownTimer::Instance()->StartNetworkTimer(
      waitTimeStartGame, [this] { OnStartGameCountdownTimerIsExpired(); }, /*onlyMaster=*/true);
  return true;
}

// Nobody waits for ever for one who never gets ready.
Routine MatchManager::PoolingCheckStartGame(int count) {
  // Twenty checks one second apart, then, if a countdown is under way, 3 + 1 more seconds for it
  // to finish. Whoever has not started by then ends the match, as winner if he is still in the
  // room.
  while (count-- > 0) {
    co_await Seconds(poolingCheckInternetConnectionTime);
    if (isInit || Local().IsEndGame) co_return;
    // A running countdown is left alone, since starting it again would put the start off for all.
    if (!NetworkCountdownTimer::Instance()->isTimerRunning) CheckStartGame();
  }
  if (NetworkCountdownTimer::Instance()->isTimerRunning)
    co_await Seconds(waitTimeStartGame + poolingCheckInternetConnectionTime);
  if (!isInit) EndOfGame(Room().InRoom());
}

void MatchManager::OnStartGameCountdownTimerIsExpired() {
  // The match may have been decided, or the line lost, while the countdown ran.
  if (isInit || Local().IsEndGame || !Room().InRoom()) return;
  StartMatch();
  Game().ResetTime();
  GetAllActorNumberAtStartGame();
  Rooms::Instance().backgroundTime = kBackgroundTime;
  // From here on EachFrame steps the match, and an ending goes through Finish instead of being
  // treated as one that came before the start.
  isInit = true;
  ControlManager::Instance()->OnShowControlStartGame();
  ShowStatus(GetText(Localization0::Start));
}

void MatchManager::ShowStatus(std::string text) {
  status->text = std::move(text);
  // Without this the timer of an earlier message would wipe the new one too soon.
  clearingStatus_.Stop();
  clearingStatus_ = After(kStatusTime, [this] { status->text.clear(); });
}

void MatchManager::KeepStatus(Localization0 name) {
  // A pending wipe would remove a text that has to stay until another replaces it.
  clearingStatus_.Stop();
  status->text = GetText(name);
}

void MatchManager::EachFrame() {
  // Once the player's flag is set the match stands still here, and the only thing left is to quit.
  if (Local().IsEndGame) return QuitIfEnded();
  if (!isInit || !IsGameRunning() || !Local().Alive || !Room().InRoom()) return;
  const float deltaTime = FrameTime();
  Step(deltaTime);
  Game().UpdateTime(deltaTime);
  totalPlayTime += deltaTime;
}

// The word that ends the match may never come: its sender or the line can fail in between.
void MatchManager::QuitIfEnded() {
  // QuitRoom cannot close a game that is not initialised, so the time does not count until then.
  if (!Local().LoadedScene || !Game().isInit) return;
  timeEnded_ += FrameTime();
  // A match that ended before it began has no word to wait for and is quit at once.
  if (isLeftRoomBeforeLoadScene || timeEnded_ > kLongestEnd) QuitRoom(Local().IsWinner);
}

void MatchManager::SetPlayerIsEndGame(const RoomPlayer& player, bool isWinner) {
  const PlayerFacts facts(player);
  // Both go in one call, because QuitIfEnded relies on IsWinner as soon as it sees IsEndGame.
  Room().SetProperties(player, {{facts.IsWinner.key, isWinner}, {facts.IsEndGame.key, true}});
}

bool MatchManager::CheckLeftRoomBeforeLoadedScene(bool isWinner) {
  // False means that the match did run, and the caller has to end it in the mode's own way.
  // Otherwise only the local player's flags are written, and QuitIfEnded does the rest in a later
  // frame.
  if (isInit && Local().LoadedScene) return false;
  isLeftRoomBeforeLoadScene = true;
  if (!isWinner) status->text = GetText(Localization0::You_Entered_Game_Too_Late);
  SetPlayerIsEndGame(Local().player, isWinner);
  return true;
}

void MatchManager::EndOfGame(bool isWinner) {
  if (Local().IsEndGame) return;
  // Comes before the outcome is written, so that neither the give-up timer nor another attempt to
  // rejoin acts on a finished match.
  StopTryToRejoin();
  if (!CheckLeftRoomBeforeLoadedScene(isWinner)) Finish(isWinner);
}

void MatchManager::QuitRoom(bool isWinner) {
  // This differs from the player's IsEndGame, which can be set, even by another player, some time
  // before the room is quit.
  if (isEndGame) return;
  if (!Game().isInit) return void(CheckLeftRoomBeforeLoadedScene(isWinner));
  isEndGame = true;
  if (!Local().IsEndGame) SetPlayerIsEndGame(Local().player, isWinner);
  // Ends the polling and rejoin routines, which would otherwise go on after the room is left.
  StopRoutines();
  status->text.clear();
  CountdownTimer::Instance()->CancelTimer();
  Game().StateManager->EndMatch();
  // A seat is held only for one whose flags the others still have to read.
  if (!Room().LeaveRoom(/*keepsSeat=*/isInit)) Room().Disconnect();
  // A win without a match gives the stake back instead of showing a victory.
  if (isWinner && !isInit) {
    ShowNotStartGame();
  } else {
    ShowResult(isWinner);
  }
}

void MatchManager::OpenResult(EndMission outcome) {
  PopupWinLost& result = *Game().StateManager->popupEndMission;
  result.state = outcome;
  result.OnShow();
}

void MatchManager::ShowNotStartGame() {
  const PvP_RoomProperty& room = PvP_RoomProperty::Instance();
  // The positive amount undoes the stake that was taken while the level loaded.
  PopupManager::SaveReward(room.Currency(), room.BettingAmount, RefundLabel());
  GameMode::Instance().BackToMenus();
  const auto backToLobby = [](bool) {
    FormLoadout::PrepareFor(FormLoadout::PVP);
    Game().hudManager->OnLoadScene(FormPVP::lobby);
  };
  PopupManager::Instance()->ShowDialog(backToLobby, Dialog2::kMessage,
                                       GetText(Localization0::Your_opponent_has_left_the_room),
                                       GetText(Localization0::Warning));
}

void MatchManager::OnDisconnected(DisconnectCause cause) {
  PvP_FakePlayerManager::Instance().RemoveAllFakePlayer();
  // A disconnect that was asked for is the normal end of QuitRoom and needs no answer.
  if (cause == DisconnectCause::AskedByClient || Local().IsEndGame) return;
  // Coming back is tried only after a timeout, with a soldier still alive and no fake players, who
  // have just been removed.
  const bool mayReturn = cause == DisconnectCause::ClientTimeout && Game().player &&
                         LocalSoldier().HP > 0 && !PvP_RoomProperty::Instance().IsFakePlayerMode;
  if (!mayReturn) {
    EndOfGame(false);
    return OnLineLost();  // what ends the match clears the line
  }
  KeepStatus(Localization0::You_Lost_Internet);
  CountdownTimer::Instance()->StartTimer(waitTimeAfterDisconnect,
                                         [this] { OnTimeoutDisconnect(); });
  // 12 - 2 gives ten attempts, at about seconds 1 to 10. The last one has some two seconds to
  // succeed before the timer gives up.
  rejoining_ =
      StartRoutine(PoolingReconnectAndRejoin(static_cast<int>(waitTimeAfterDisconnect) - 2));
}

Routine MatchManager::PoolingReconnectAndRejoin(int count) {
  while (count-- > 0) {
    co_await Seconds(poolingCheckInternetConnectionTime);
    ReconnectAndRejoin();
  }
}

void MatchManager::ReconnectAndRejoin() {
  status->text = GetText(Localization0::Try_To_Reconnect_And_Rejoin);
  Room().ReconnectAndRejoin();
}

void MatchManager::StopTryToRejoin() {
  // Also drops the callback that would give up, so a successful return is not ended by the old
  // timer.
  CountdownTimer::Instance()->CancelTimer();
  rejoining_.Stop();
}

void MatchManager::OnRejoined() {
  StopTryToRejoin();
  ShowStatus(GetText(Localization0::Rejoin_Room_Success));
  // Told again after the return, so that the others' check for readiness counts him.
  Local().LoadedScene = true;
  Local().IsInit = true;
  // Catches up on what the others did meanwhile.
  for (const RoomPlayer& player : Room().players())
    OnPlayerPropertiesUpdate(player, Properties(player->properties));
}

void MatchManager::OnTimeoutDisconnect() { GiveUp(Localization0::You_Are_Disconnect); }

void MatchManager::GiveUp(Localization0 why) {
  // Ending comes first because it may clear the status or write its own; the reason would be lost
  // the other way round.
  EndOfGame(false);
  ShowStatus(GetText(why));
}

void MatchManager::HandlePauseForOnlineMode(bool paused) {
  // A paused master could not answer the others, so he hands over his role and sends that out at
  // once, before the app is suspended.
  if (!paused || !Room().IsMaster()) return;
  ChangeMasterClientifAvailble();
  Room().Flush();
}

void MatchManager::ChangeMasterClientifAvailble() {
  std::vector<RoomPlayer> others = Room().players();
  std::erase_if(others, [](const RoomPlayer& player) {
    return player->isInactive || player->actor == Room().master();
  });
  if (others.empty()) return;
  // The role goes round in a ring: with players listed as 1, 2, 3, master 2 hands over to 3, and
  // master 3 finds no higher number and hands over to 1.
  const auto next = std::ranges::find_if(
      others, [](const RoomPlayer& player) { return player->actor > Room().master(); });
  Room().SetMaster((next == others.end() ? others.front() : *next)->actor);
}

void MatchManager::XinThua() {
  // Lifted first, as BatTu may have made the soldier invulnerable.
  LocalSoldier().isBatTu = false;
  KillOutright(LocalSoldier());
  developerButtons->Child("XinThua")->Switch(false);
}

void MatchManager::BatTu() {
  bool& isBatTu = LocalSoldier().isBatTu;
  isBatTu = !isBatTu;
  developerButtons->Child("BatTu")->FindInChildren<Label>()->text =
      isBatTu ? "Ko Bat Tu" : "Bat Tu";
}

}  // namespace game
