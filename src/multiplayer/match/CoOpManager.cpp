#include "multiplayer/match/CoOpManager.h"

#include <algorithm>

#include "bosses/BossManager.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/camera/CameraController.h"
#include "multiplayer/PreloadBoss.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "multiplayer/lobby/PvP_RoomProperty.h"
#include "multiplayer/match/CoOpMap.h"
#include "multiplayer/match/CoOpPlayerHUD.h"
#include "multiplayer/sync/SyncRocketPlayer.h"
#include "player/PlayerMain.h"
#include "player/story/PlayerManagerStory.h"
#include "player/story/StoryPlane.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

constexpr std::array kSoldiers{"GameObject/Player/PlayerBoy1_Online",
                               "GameObject/Player/PlayerGirl_Online",
                               "GameObject/Player/PlayerBoy2_Online"};
constexpr Vec2 kEntrance{0, 5};
constexpr float kBetweenLandings = 2.4f;  // units
constexpr float kLongestWait = 20;        // s for a boss that another master owes
constexpr float kLongestPeace = 60;       // s without a hit on the boss, once one has fallen
constexpr float kMasterIsLate = 3;        // s

// A player brings one soldier and his rockets; only the room has a boss, the one of its map.
bool MayCreate(const platform::message::Spawn& spawn, const CoOpMap& map) {
  if (spawn.belongsToRoom) return spawn.path == map.BossPath() && !Game().bossManager->Boss;
  if (spawn.path == SyncRocketPlayer::kTemplate) return true;
  return std::ranges::find(kSoldiers, spawn.path) != kSoldiers.end() &&
         !Rooms::Instance().HasMade(spawn.sender, "GameObject/Player/");
}

}  // namespace

// The partner's soldier and the boss may come at any time from now on, so the map is there at once.
void CoOpManager::AtCreation() {
  GameMode::Instance().PlayMatch(GameMode::CoOpMode);
  const int index =
      ValueOf<int>(Room().roomProperties(), PvP_RoomProperty::COOP_MAP_INDEX).value_or(0);
  currentCoOpMap =
      CreateFromTemplate(GetMapPath(std::clamp(index, 0, PvP_RoomProperty::COOP_MAP_NUM - 1)))
          ->Find<CoOpMap>();
  Rooms::Instance().mayCreate = [map = currentCoOpMap](const platform::message::Spawn& spawn) {
    return map && MayCreate(spawn, *map);
  };
  Room().masterSwitched.Add(this, [this] {
    if (isInit) CheckEndOfGame();
  });
}

Routine CoOpManager::InstantiateCoOpMap() {
  PreloadBoss(currentCoOpMap->boss);
  CreateOnlineKorrin();
  co_await NextFrame();
}

void CoOpManager::CreateOnlineKorrin() {
  const char* path = kSoldiers.at(ProfileManager::settingProfile->IDChar);
  Game().player = Rooms::Instance().Instantiate(path, kEntrance)->Find<PlayerMain>();
  SceneObject& plane = PlayerManagerStory::Instance()->plane->object();
  const float aside = kBetweenLandings / 2;
  plane.SetPosition(plane.position() + Vec2{Room().IsMaster() ? -aside : aside, 0});
}

// The countdown waits until both have landed: before that the boss would find nobody to fight.
Routine CoOpManager::StartUp() {
  ShowArena(currentCoOpMap->cameraStartSize);
  co_await Until(IsGameRunning);
  FitCameraToScreen();
  ReportLoaded();
}

void CoOpManager::StartMatch() { owesBoss_ = true; }

// Whoever is the master sees to the boss, also one who has only just become it.
void CoOpManager::Step(float deltaTime) {
  if (Game().bossManager->Boss) owesBoss_ = false;
  if (Room().IsMaster() && std::exchange(owesBoss_, false)) currentCoOpMap->CreatOnlineBoss();
  if (owesBoss_ && totalPlayTime > kLongestWait) EndOfGame(false);  // there is no other way out
  WatchBoss(deltaTime);
}

// Who has fallen has no way out, and need not wait for one who does not fight. The master ends it
// for both; the other one waits for him a little, and then goes alone.
void CoOpManager::WatchBoss(float deltaTime) {
  const Ref<BaseBoss>& boss = Game().bossManager->Boss;
  if (!boss || !hasOneFallen_) return;
  const bool isHit = boss->HP < std::exchange(bossHealth_, boss->HP);
  timeUnhurt_ = isHit ? 0 : timeUnhurt_ + deltaTime;
  if (timeUnhurt_ > kLongestPeace + (Room().IsMaster() ? 0 : kMasterIsLate)) EndOfGame(false);
}

void CoOpManager::OnPlayerPropertiesUpdate(const RoomPlayer& player, const Properties& changes) {
  const PlayerFacts facts(player);
  if (facts.LoadedScene.IsAmong(changes) || facts.IsInit.IsAmong(changes)) CheckStartGame();
  CheckLocalPlayerHP(facts, changes);
  if (!facts.IsLocal()) {
    InitRemoteHUD(facts);
    return UpdateRemoteHUD(facts);
  }
  if (isInit && facts.HP.IsAmong(changes) && facts.HP <= 0) Game().hudManager->HideControl();
}

void CoOpManager::InitRemoteHUD(const PlayerFacts& partner) const {
  if (!remoteHUD->IsInit && partner.MaxHP.Find() && partner.CharactorID.Find())
    remoteHUD->Init(partner.CharactorID, partner.MaxHP);
}

void CoOpManager::UpdateRemoteHUD(const PlayerFacts& partner) const {
  if (remoteHUD->IsInit && partner.HP.Find()) remoteHUD->ChangeHPSlide(partner.HP);
}

void CoOpManager::OnPlayerLeftRoom(const RoomPlayer& player) {
  RemovePlayerInListKorrin(player->actor);
  remoteHUD->DeActive();
  CheckStartGame();
  if (isInit && CheckAllPlayerLoadedLevel()) CheckEndOfGame();
}

void CoOpManager::RemovePlayerInListKorrin(int actorNumber) {
  std::erase_if(Game().ListKorrin, [actorNumber](const Ref<BaseCharactor>& korrin) {
    const Ref<PlayerMain> soldier = korrin.As<PlayerMain>();
    return !korrin || (soldier && soldier->IsRemotePlayer && soldier->actorNumber == actorNumber);
  });
}

int CoOpManager::GetAlivePlayerNum() {
  return static_cast<int>(std::ranges::count_if(
      Room().players(), [](const RoomPlayer& player) { return PlayerFacts(player).HP > 0; }));
}

void CoOpManager::CheckLocalPlayerHP(const PlayerFacts& player, const Properties& changes) {
  if (player.HP.IsAmong(changes) && (isInit || CheckAllPlayerLoadedLevel())) CheckEndOfGame();
}

// Once the boss is falling, the match is won whoever else falls. Which came first can look
// different on the two devices, so the master alone decides.
void CoOpManager::CheckEndOfGame() {
  const int alive = GetAlivePlayerNum();
  hasOneFallen_ = alive < std::ssize(Room().players());
  if (!Room().IsMaster()) return;
  const Ref<BaseBoss>& boss = Game().bossManager->Boss;
  if (alive == 0 && !(boss && boss->State == BaseEnemy::DIE)) EndOfGame(false);
}

void CoOpManager::Finish(bool isWinner) {
  if (!Room().IsMaster()) return QuitRoom(isWinner);
  for (const RoomPlayer& player : Room().players()) SetPlayerIsEndGame(player, isWinner);
  RaiseEvent(END_GAME, {}, platform::Receivers::All);
}

void CoOpManager::OnEndGameEvent(int) { QuitRoom(Local().IsWinner); }

void CoOpManager::ShowResult(bool isWinner) {
  OpenResult(isWinner ? EndMission::CoOpWin : EndMission::CoOpLost);
  Game().StateManager->popupEndMission->objGroupButton->Switch(true);
}

std::string CoOpManager::RefundLabel() const {
  const bool isGold = PvP_RoomProperty::Instance().BettingType == PvP_RoomProperty::GOLD;
  return isGold ? "Coop_RoomBetting_Type:GOLD" : "Coop_RoomBetting_Type:GEM";
}

void CoOpManager::OnLineLost() { KeepStatus(Localization0::You_Are_Disconnect); }

void CoOpManager::HandlePauseForOnlineMode(bool paused) {
  if (isInit) return MatchManager::HandlePauseForOnlineMode(paused);
  if (paused) Room().Disconnect();
  EndOfGame(false);
}

}  // namespace game
