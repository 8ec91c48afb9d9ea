/*
 * Runs a play scene: `AtStart` starts the routine that builds it, and each frame then chooses by
 * `StateManager->EState` which managers receive time. Until `isInit` is set and the player is
 * ready, a frame only refreshes `world().isPlayHeld`, which the physics step reads as well. The
 * back key goes through one method while play runs and another while it is paused, and both let
 * open popups use up the press first, except while the level is ending. On destruction the
 * managers are cleaned up one by one and the level data is dropped.
 */
#include "gameplay/GameManager.h"

#include "core/EventDispatcher.h"
#include "core/SplashScreen.h"
#include "core/data/DataLoader.h"
#include "core/data/SPaths.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "enemies/EnemyManager.h"
#include "engine/data/SceneFiles.h"
#include "engine/ui/Canvas.h"
#include "fx/AudioManager.h"
#include "fx/FxManager.h"
#include "gameplay/ClockText.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameStateManager.h"
#include "gameplay/HUDManager.h"
#include "gameplay/result/InforGamePlay.h"
#include "gameplay/result/PopupRescue.h"
#include "gameplay/tutorial/TutorialGamePlay.h"
#include "level/pickups/CoinManager.h"
#include "level/pickups/GiftsManager.h"
#include "level/traps/JetpackManager.h"
#include "level/traps/TrapManager.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "online/adverts/AdiveryManager.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/SkillManager.h"
#include "player/story/PlayerManagerStory.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/Mission.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/projectiles/BombManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr Vec2 kFarAway{999, 999};  // where the aim's mark waits while nobody shoots

bool BackKeyWentDown() { return World::Current().input.WentDown(Key::Back); }

// The level is won, but its closing scene still plays.
bool IsLevelEnding() {
  const Ref<PlayerManagerStory>& story = PlayerManagerStory::Instance();
  return story && story->isPreGameOver;
}

}  // namespace

// Both are defined here because `mMission` is a `unique_ptr` to a class that the header only
// declares; deleting it needs the full type from `Mission.h`.
GameManager::GameManager() = default;
GameManager::~GameManager() = default;

void GameManager::AtCreation() { setup_.LoadWhatMenusLoad(); }

void GameManager::AtStart() {
  isPlay = true;
  // It is static and outlives a scene, so a block left by the previous one would still hold here.
  PopupManager::isblockInput = false;
  PopupManager::Instance()->SetCanvas(mCanvas->object());
  StartRoutine(setup_.Run());
}

// In the tutorial its own manager creates the character, and `player` is not set here. Elsewhere
// `IDChar` picks the template, so the settings must be loaded and the id must be a valid index of
// `SPaths::KORRIN`.
void GameManager::CreateKorrin() {
  if (GameMode::Instance().IsTutorial()) {
    if (TutorialManager) TutorialManager->CreateCharacter();
    return;
  }
  const int character = ProfileManager::settingProfile->IDChar;
  player = CreateFromTemplate(SPaths::KORRIN[character])->Find<PlayerMain>();
  player->OnInit(character, 0, 0, 0);
}

void GameManager::EachFrame() {
  // Comes before every early return, because `EachPhysicsStep` relies on the flag even while the
  // level is being built.
  world().isPlayHeld = StateManager->IsHeld();
  if (!isInit || !player || !player->IsInit()) return;
  if (StateManager->inforGamePlayPause->object().isActive()) return ResumeWithBackKey();
  // While play is held only PAUSE goes on, so that the back key can still end it.
  if (world().isPlayHeld && StateManager->EState != EGamePlay::PAUSE) return;
  const float deltaTime = FrameTime();
  if (GameMode::Instance().modePlay == GameMode::Endless && player->isAutoRun)
    player->OnMovement(BaseCharactor::Right);
  if (!player->_PlayerInput->IsShooting()) tfAutoTarget->SetPosition(kFarAway);
  switch (StateManager->EState) {
    case EGamePlay::NONE:
    case EGamePlay::PAUSE:
      ResumeWithBackKey();
      break;
    case EGamePlay::BEGIN:
      if (BackKeyWentDown()) PopupManager::Instance()->CloseAll();
      bombManager->UpdateObject(deltaTime);
      fxManager->OnUpdate(deltaTime);
      break;
    case EGamePlay::RUNNING:
      UpdateRunning(deltaTime);
      CloseWithBackKey();
      break;
    case EGamePlay::WAITING_BOSS:
      // Shots and effects carry on, but the clock, the characters and the enemies get no time from
      // here until the state is RUNNING again.
      bulletManager->UpdateObject(deltaTime);
      fxManager->OnUpdate(deltaTime);
      break;
    case EGamePlay::LOST:
    case EGamePlay::WIN:
    case EGamePlay::PREVIEW:
      bulletManager->UpdateObject(deltaTime);
      break;
  }
}

void GameManager::UpdateRunning(float deltaTime) {
  const GameMode& mode = GameMode::Instance();
  giftManager->OnUpdate(deltaTime);
  if (isTrapMode) TrapManager::Instance()->OnUpdate(deltaTime);
  if (skillManager) skillManager->UpdateSkill(deltaTime);
  if (mode.IsSingle()) UpdateTime(deltaTime);
  UpdateKorrins(deltaTime);
  coinManager->OnUpdate(deltaTime);
  bulletManager->UpdateObject(deltaTime);
  bombManager->UpdateObject(deltaTime);
  fxManager->OnUpdate(deltaTime);
  if (isJetpackMode) JetpackManager::Instance()->OnUpdate(deltaTime);
  if (mode.modePlay != GameMode::Endless && mode.modePlay != GameMode::CoOpMode)
    EnemyManager::Instance()->OnUpdate(deltaTime);
}

// Some of them call others to their side, who then take part at once.
void GameManager::UpdateKorrins(float deltaTime) {
  // `OnUpdate` may append to the list, so the loop goes by index and reads the size anew: if the
  // first of two calls a third, `i` still reaches 2. The `Ref` is copied because growth may move
  // the elements while one of them is being updated.
  for (size_t i = 0; i < ListKorrin.size(); ++i)
    if (const Ref<BaseCharactor> korrin = ListKorrin[i]) korrin->OnUpdate(deltaTime);
}

void GameManager::EachPhysicsStep() {
  if (world().isPlayHeld) return;
  const EGamePlay state = StateManager->EState;
  if (state == EGamePlay::NONE || state == EGamePlay::BEGIN) {
    // The first enemies stand there before play begins.
    if (GameMode::Instance().IsCampaign() && EnemyManager::Instance())
      EnemyManager::Instance()->OnUpdate(kPhysicsStep);
  } else if (state == EGamePlay::RUNNING || state == EGamePlay::WAITING_BOSS) {
    // Bullets are driven twice: by this fixed step, and by `UpdateObject` with the time of the
    // frame.
    bulletManager->FixedUpdateObject(kPhysicsStep);
  }
}

// One press does one thing, and the order decides which: popups close first, then the revive offer
// is cancelled, and only then is the game paused. Pausing needs a living, active player in a
// single-player game, and the tutorial is left before either of the last two.
void GameManager::CloseWithBackKey() {
  if (!BackKeyWentDown() || IsLevelEnding() || PopupManager::isblockInput) return;
  if (PopupManager::Instance()->CloseAll()) return;
  const GameMode& mode = GameMode::Instance();
  if (mode.IsTutorial()) return;
  if (StateManager->popupRescue->object().isActive()) return StateManager->popupRescue->Cancel();
  if (player->HP <= 0 || !player->object().isActive() || !mode.IsSingle()) return;
  if (SplashScreen::_isBuildMarketing) {
    Log::Info("Show skill");
    return skillManager->OnClickedSkill();
  }
  EventDispatcher::PostEvent(EventID::PAUSE_GAME);
}

void GameManager::ResumeWithBackKey() {
  // While the level is ending, `CloseAll` is not called, and the press goes straight on to the
  // checks below.
  if (!BackKeyWentDown() || (!IsLevelEnding() && PopupManager::Instance()->CloseAll())) return;
  if (StateManager->popupRescue->object().isActive() || !player->object().isActive()) return;
  InforGamePlay& panel = *StateManager->inforGamePlayPause;
  // A page opened from the pause panel is left first; the next press then finds the panel itself
  // and continues the game.
  if (panel.control->object().isActive()) {
    panel.control->Back();
  } else if (panel.object().isActive()) {
    panel.OnContinue();
  } else if (StateManager->EState != EGamePlay::PAUSE) {  // a gate ends its own pause
    hudManager->OnResumeGame();
  }
}

// A match cannot wait for one who goes away while it is built.
void GameManager::HandlePauseForOnlineMode(bool paused) {
  if (!paused || isInit || GameMode::Instance().IsSingle() || !Room().InRoom()) return;
  Log::Info("The game was put aside while a match was built: disconnecting");
  Room().Disconnect();
  world().LoadScene(SceneString::MENU);
}

void GameManager::ApplicationPaused(bool paused) {
  HandlePauseForOnlineMode(paused);
  if (const auto& adverts = AdiveryManager::Instance(); adverts && player) {
    if (paused) {
      adverts->HideGameplayBanners();
      Log::Info("Game paused - hiding gameplay banners");
    } else {
      adverts->ShowGameplayBanners();
      Log::Info("Game resumed - showing gameplay banners");
    }
  }
  // Coming back to the app brings the banners back but does not resume play; a game paused here
  // waits for the player to continue.
  if (!paused || !player || player->HP <= 0 || !player->object().isActive()) return;
  const GameMode& mode = GameMode::Instance();
  if (StateManager->EState == EGamePlay::RUNNING && mode.IsSingle() && !mode.IsTutorial())
    EventDispatcher::PostEvent(EventID::PAUSE_GAME);
}

void GameManager::UpdateTime(float deltaTime) {
  if (!mMission) return;
  mMission->TimeGamePlay += deltaTime;
  hudManager->textTime->text = ClockText(mMission->TimeGamePlay);
  if (GameMode::Instance().modePlay != GameMode::PvpMode) return;
  auto& published = PvP_LocalPlayer::Instance().EnemyTurnTime;
  const auto seconds = static_cast<int>(mMission->TimeGamePlay);
  // Written only when the whole second changes: 12.98 and 12.99 both give 12, and 13.01 causes the
  // next write. Otherwise each frame would publish the same number again.
  if (published.Find() != seconds) published = seconds;
}

void GameManager::ResetTime() {
  if (!mMission) return;
  mMission->TimeGamePlay = 0;
  // Adding 0 leaves the time alone but redraws the label as "00:00", and in PvP publishes the 0.
  UpdateTime(0);
}

// Compares the stock at the start with the present one of the selected grenade: 10 then and 7 now
// give 3.
int GameManager::NumberGrenades() const {
  return numberGrenades -
         ProfileManager::grenadesProfile.at(*ProfileManager::grenadeCurrentId)->TotalBomb;
}

void GameManager::MoveKorrin(int direction) { player->Steer(direction); }

void GameManager::TouchUpMove() { MoveKorrin(BaseCharactor::Release); }

void GameManager::WhenSwitchedOff() { isPlay = false; }

// A manager that fails to clean up must not keep the others from it.
void GameManager::WhenDestroyed() {
  if (const auto& adverts = AdiveryManager::Instance()) {
    adverts->HideGameplayBanners();
    Log::Info("Hiding gameplay banners on game exit");
  }
  const auto step = [](auto cleanUp) { Guarded("message", cleanUp); };
  step([&] { bombManager->DestroyObject(); });
  step([&] { hudManager->DestroyObject(); });
  step([&] { bulletManager->DestroyObject(); });
  step([&] { audioManager->DestroyObject(); });
  step([&] { giftManager->DestroyObject(); });
  step([&] { fxManager->DestroyAll(); });
  ListEnemy.clear();
  // Enemies used it up; the next start of the level reads it anew.
  DataLoader::LevelDataCurrent = nullptr;
}

}  // namespace game
