/*
 * Runs a race in which each player fights through the same series of maps on his own machine and
 * tells the others his wave, his time in it and his health. Start-up takes the stake and reports
 * readiness; the plane's events then lead from one map to the next behind a faded camera. Property
 * changes from the room drive the decision: falling too many waves behind, being overtaken after
 * death or being the last one left ends the match. The winner writes everyone's flags before he
 * raises the event that makes them quit.
 */
#include "multiplayer/match/PVPManager.h"

#include <algorithm>

#include "enemies/EnemyManager.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"
#include "multiplayer/PreloadBoss.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "multiplayer/lobby/PvP_RoomProperty.h"
#include "multiplayer/match/NetworkCountdownTimer.h"
#include "multiplayer/match/PvpPlayerStatusCard.h"
#include "multiplayer/race/PVPMap.h"
#include "multiplayer/race/TurnPvp.h"
#include "online/backend/FBAndPlayfabMgr.h"
#include "player/story/PlayerManagerStory.h"
#include "player/story/PlayerSetupGameOver.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

// Whether it holds for one of the others who have told their wave.
template <class Holds>
bool AnyOpponent(const Holds& holds) {
  return std::ranges::any_of(Room().players(), [&](const RoomPlayer& player) {
    const PlayerFacts other(player);
    // The local player and those who have not told a wave yet are passed over, so they cannot
    // count as being ahead.
    return !other.IsLocal() && other.EnemyTurn.Find() && holds(other);
  });
}

}  // namespace

void PVPManager::AtCreation() {
  GameMode::Instance().PlayMatch(GameMode::PvpMode);
  GetRoomPropertyPvpMaps();
}

void PVPManager::GetRoomPropertyPvpMaps() {
  PvpMaps = ValueOf<platform::Numbers>(Room().roomProperties(), PvP_RoomProperty::PVP_MAPS)
                .value_or(platform::Numbers());
  // The list comes from the room and may have any length: missing entries become variant 0,
  // surplus ones are dropped, and the clamp keeps each within the known variants.
  PvpMaps.resize(numPvpMap);
  for (int& variant : PvpMaps) variant = std::clamp(variant, 0, PvP_RoomProperty::TotalType - 1);
}

Routine PVPManager::StartUp() {
  // Paid before the match begins; should it never begin, the winner gets it back through
  // ShowNotStartGame.
  LostBettingAmount();
  PlayerManagerStory& story = *PlayerManagerStory::Instance();
  story.playerGameOver->OnEnded.Add(this, &PVPManager::OnAirPlainGameOverEnd);
  story.OnAirPlainStartGameEnded.Add(this, &PVPManager::OnAirPlainStartGameEnd);
  ShowArena(LevelCamera().Size().sizeY);
  LevelTheSky();
  co_await Until(IsGameRunning);
  FitCameraToScreen();
  // Must be told before the player reports as loaded, since opponents without a wave are ignored
  // in the comparisons.
  Local().EnemyTurn = 0;
  ReportLoaded();
  // Comes after ReportLoaded, which fills the list of actor numbers that the cards are drawn from.
  ShowAllPlayersStatus();
}

// Soldiers and bombs fall from its top, which must take as long on every screen. So a narrow one
// shows more of the ground instead.
void PVPManager::LevelTheSky() {
  CameraController& camera = LevelCamera();
  const float top = Arena::Bounds().max.y;
  // The height of the view is kept and hung from the arena's top: a camera from -5 to 5 under a
  // top of 4 gets a bottom of -6.
  camera.SetBoundaries({.top = top, .bottom = top - (camera.TopCamera() - camera.BottomCamera())});
}

void PVPManager::LostBettingAmount() {
  const PvP_RoomProperty& room = PvP_RoomProperty::Instance();
  PopupManager::SaveReward(room.Currency(), -room.BettingAmount,
                           Text("PVP_LostBetting_1vs", room.Opponents()));
}

std::string PVPManager::RefundLabel() const {
  return Text("PVP_RefundBetting_1vs", PvP_RoomProperty::Instance().Opponents());
}

std::string PVPManager::GetMapPath(int mapIdx) const {
  // Map 1 with variant 2 gives the prefix followed by 1_2. An index outside the list throws.
  return Text(PVP_Map_Prefix, mapIdx, '_', PvpMaps.at(mapIdx));
}

Routine PVPManager::InstantiatePvpMap(int mapIdx) {
  currentPvpMap = CreateFromTemplate(GetMapPath(mapIdx))->Find<PVPMap>();
  PreloadBoss(currentPvpMap->boss);
  currentPvpMap->OnNextTurn.Add(this, &PVPManager::OnNextTurn);
  EnemyManager& enemies = *EnemyManager::Instance();
  // The enemy manager outlasts a single map, so it is initialised just once.
  if (!enemies.IsInit) enemies.OnInit();
  // Goes through the types of all waves, including those of later ones, so that they are prepared
  // before the map runs.
  for (const Ref<TurnPvp>& wave :
       currentPvpMap->object().FindAllInChildren<TurnPvp>(SceneObject::Reach::All))
    for (const ETypeEnemy type : wave->Types) enemies.MakeReady(type);
  if (currentPvpMap->tfEffectAir)
    PlayerManagerStory::Instance()->SetPosEffectAir(currentPvpMap->tfEffectAir->position());
  co_await NextFrame();
}

void PVPManager::RunNextMap() { currentPvpMap->Init(0); }

void PVPManager::Step(float deltaTime) {
  if (currentPvpMap && currentPvpMap->isInit) currentPvpMap->OnUpdate(deltaTime);
}

void PVPManager::OnNextTurn() {
  Game().ResetTime();
  // The wave is counted from 0 and goes on across maps, so the label adds one: a value of 2 is
  // shown as wave 3.
  Local().EnemyTurn = Local().EnemyTurn + 1;
  if (Room().InRoom()) ShowStatus(Text(GetText(Localization0::Wave), ' ', Local().EnemyTurn + 1));
}

bool PVPManager::OnCompleteMap() {
  // With three maps, indices 0 and 1 return false and the race goes on; completing index 2 wins
  // it.
  if (currentMapIdx < numPvpMap - 1) return false;
  EndOfGame(true);
  return true;
}

void PVPManager::OnAirPlainGameOverEnd() {
  if (Local().IsEndGame || !Local().Alive) return;
  CameraController& camera = LevelCamera();
  // Both stay false until the picture is back; WaitForLoadingNextmap waits for the second.
  camera.isInit = completedFadeCameraFx = false;
  const auto inTheDark = [this, &camera] {
    // The match can end while the picture fades, and then no further map may be built.
    if (Local().IsEndGame) return;
    camera.ResetCamera();
    camera.SetBoundaries({.left = -camera.RightCamera()});  // as on the first map
    Game().hudManager->HideControl();
    DestroyCurrentMap();
    StartRoutine(WaitForLoadingNextmap());
  };
  camera.FadeCameraFx(inTheDark, [this, &camera] {
    if (!Local().IsEndGame) Game().hudManager->ShowControl();
    camera.isInit = completedFadeCameraFx = true;
  });
}

void PVPManager::DestroyCurrentMap() {
  // Step looks at this flag, so clearing it first keeps the map from being updated while it is
  // taken apart.
  currentPvpMap->isInit = false;
  Game().StateManager->LeadSoldier();
  EnemyManager::Instance()->OnClearEnemy();
  currentPvpMap->object().Destroy();
}

Routine PVPManager::WaitForLoadingNextmap() {
  // The index moves on before the map is built, so that the path and OnCompleteMap both refer to
  // the new one.
  co_await InstantiatePvpMap(++currentMapIdx);
  OnNextTurn();
  if (Local().IsEndGame) co_return;
  Game().StateManager->GoOn();
  // Loading and fading run side by side, and the plane may start only when both are done.
  co_await Until([this] { return completedFadeCameraFx; });
  PlayerManagerStory::Instance()->StartAirPlain();
}

// The first map begins with the countdown instead.
void PVPManager::OnAirPlainStartGameEnd() {
  // The exchange gives true on the first call, which is skipped, and false on later ones, which
  // start the waiting map.
  if (!std::exchange(isFirstPlay, false)) RunNextMap();
}

void PVPManager::OnPlayerPropertiesUpdate(const RoomPlayer& player, const Properties& changes) {
  ShowAllPlayersStatus();
  const PlayerFacts facts(player);
  const bool isNewWave = facts.EnemyTurn.IsAmong(changes);
  // Runs for anybody's new wave, the local player's included, because either one changes the
  // distance between them.
  if (isNewWave && isWorstPlayer()) EndOfGame(false);
  // An opponent's progress matters here to a player who is already dead and waits to see whether
  // his lead holds.
  if ((isNewWave || facts.EnemyTurnTime.IsAmong(changes)) && !facts.IsLocal())
    CheckLocalPlayerIsBestPlayerAfterDie();
  CheckLocalPlayerHP(facts, changes);
  if (facts.LoadedScene.IsAmong(changes) || facts.IsInit.IsAmong(changes)) CheckStartGame();
}

void PVPManager::OnPlayerLeftRoom(const RoomPlayer&) {
  // The one who left may have been the only one not ready, or the last opponent.
  CheckStartGame();
  ShowAllPlayersStatus();
  CheckEndOfGame();
}

bool PVPManager::isWorstPlayer() {
  return AnyOpponent([](const PlayerFacts& other) {
    // Widened to 64 bits so that an extreme wave number from another player cannot overflow the
    // subtraction. With a limit of 2, an opponent on wave 5 beats one on wave 3.
    return std::int64_t{other.EnemyTurn} - Local().EnemyTurn >= lessTurnsToLose;
  });
}

// On the same wave, the one who has held out longer in it is ahead.
bool PVPManager::isBestPlayer() {
  return !AnyOpponent([](const PlayerFacts& other) {
    if (other.EnemyTurn != *Local().EnemyTurn) return other.EnemyTurn > *Local().EnemyTurn;
    // An equal time counts as ahead of the local player. An opponent who has told no time compares
    // as less than any time and so does not.
    return other.EnemyTurnTime.Find() >= *Local().EnemyTurnTime;
  });
}

void PVPManager::CheckLocalPlayerIsBestPlayerAfterDie() {
  if (Local().IsEndGame || Local().Alive || isBestPlayer()) return;
  // Stops the wait that began at his death, whose callback is no longer needed.
  NetworkCountdownTimer::Instance()->CancelNetworkTimer();
  EndOfGame(false);
}

void PVPManager::CheckLocalPlayerHP(const PlayerFacts& player, const Properties& changes) {
  // Only the player's own health can end his run; others judge theirs on their own machines.
  if (player.IsLocal() && player.HP.IsAmong(changes) && (isInit || CheckAllPlayerLoadedLevel()))
    CheckEndOfGame();
}

void PVPManager::CheckEndOfGame() {
  if (Local().IsEndGame) return;
  // Before the start his soldier may have no health yet.
  if (isInit && Local().Alive && Local().HP <= 0) {
    // Set before the comparison, and it also keeps this branch from being taken twice for one
    // death.
    Local().Alive = false;
    if (!isBestPlayer()) return EndOfGame(false);
    Game().hudManager->HideLineBoss();
    Game().hudManager->HideControl();
    KeepStatus(Localization0::Waiting_For_Other_Player);
    // Whoever dies publishes this countdown himself, master or not. If no one has overtaken him by
    // its end, he can still win.
    NetworkCountdownTimer::Instance()->StartNetworkTimer(
        waitTimeAfterDie, [this] { OnCheckEndGameCountdownTimerIsExpired(); },
        /*onlyMaster=*/false);
  } else if (GetPlayingPlayerCount() <= 1) {
    // A dead player who is the last one left wins at once instead of waiting out the countdown.
    if (!Local().Alive) NetworkCountdownTimer::Instance()->CancelNetworkTimer();
    EndOfGame(true);
  }
}

// With no opponents listed isBestPlayer holds, so a player outside the room must be ruled out
// separately.
void PVPManager::CheckEndGameAfterDie() { EndOfGame(Room().InRoom() && isBestPlayer()); }

void PVPManager::Finish(bool isWinner) {
  // A loser leaves alone and the others play on; a winner with nobody left has no one to tell.
  if (!isWinner || GetPlayingPlayerCount() <= 1) return QuitRoom(isWinner);
  for (const RoomPlayer& player : Room().players())
    SetPlayerIsEndGame(player, player == Local().player);
  // Sent after the flags, because OnEndGameEvent acts only where IsEndGame is set. It goes to the
  // sender too, who quits on the same word.
  RaiseEvent(END_GAME, {}, platform::Receivers::All);
}

// Of two who finish at the same moment, the one whose word the service passes on first has won.
void PVPManager::OnEndGameEvent(int sender) {
  if (Local().IsEndGame) QuitRoom(sender == Local().player->actor);
}

void PVPManager::ShowResult(bool isWinner) {
  OpenResult(isWinner ? EndMission::PvPWin : EndMission::PvPLost);
}

void PVPManager::ShowAllPlayersStatus() {
  for (size_t i = 0; i < std::min(actorNumbers.size(), playerCards.size()); ++i) {
    const RoomPlayer player = GetPlayerByActorNumber(actorNumbers[i]);
    // The card of one who has left keeps its last state.
    if (!player) continue;
    playerCards[i]->UpdatePlayerStatus(PlayerFacts(player));
    if (!avatarShowed) UpdateAvatar(PlayerFacts(player), *playerCards[i]);
  }
  // Pictures are fetched on the first pass that has a list of players; later passes refresh just
  // the status.
  avatarShowed |= !actorNumbers.empty();
}

void PVPManager::UpdateAvatar(const PlayerFacts& player, const PvpPlayerStatusCard& card) {
  // The picture arrives later, so the callback holds its own reference to the avatar instead of
  // the card.
  StartRoutine(QOX::FBAndPlayfabMgr::GetProfilePic(
      player.AvatarUrl,
      [avatar = card.Avatar](Asset<Sprite> picture) { avatar->sprite = std::move(picture); }));
}

}  // namespace game
