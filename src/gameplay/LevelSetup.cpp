/*
 * Builds a play scene in steps, with short waits between them, while a counter shows the progress.
 * Run starts Build and watches over it; it stays on during the game to report files that fail to
 * load later. Build keeps a fixed order: the level's figures, the player, mission and match, the
 * managers, then enemies and sounds, and at last Begin, which starts the state manager and marks
 * the game as ready. LoadWhatMenusLoad belongs before Run, which refuses a campaign level without
 * a description.
 */
#include "gameplay/LevelSetup.h"

#include "bosses/BossManager.h"
#include "bosses/frame/BossFrame.h"
#include "core/Bootstrap.h"
#include "core/SceneFailure.h"
#include "core/data/DataLoader.h"
#include "core/data/ELevel.h"
#include "core/data/ReadTable.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/EnemyManager.h"
#include "engine/data/SceneFiles.h"
#include "engine/draw/Painter.h"
#include "fx/AudioManager.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameStateManager.h"
#include "gameplay/HUDManager.h"
#include "level/camera/CameraController.h"
#include "level/pickups/CoinManager.h"
#include "level/pickups/GiftsManager.h"
#include "level/scripts/PreGameOver.h"
#include "level/traps/TrapManager.h"
#include "multiplayer/match/CoOpManager.h"
#include "multiplayer/match/PVPManager.h"
#include "online/adverts/AdiveryManager.h"
#include "online/adverts/AdmobManager.h"
#include "online/promotion/CrossAdsManager.h"
#include "progression/quests/Mission.h"
#include "progression/rewards/PowerManager.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/projectiles/BombManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kPause = 0.2f;  // s between two steps

// From atlases that only notices and popups over the fight need. It must not wait for their pages.
constexpr std::string_view kArtOfPopups[] = {"Achievements/Gold", "Cards/frame"};

}  // namespace

void LevelSetup::LoadWhatMenusLoad() {
  Bootstrap::CatchUp();
  DataLoader::LoadDataCampaign();
  const GameMode& mode = GameMode::Instance();
  if (mode.modePlay != GameMode::Campaign || mode.IsTutorial()) return;
  // The scene's name decides the level; if it names none, the current level stays.
  if (const auto level = LevelOfScene(game_.world().sceneName()))
    ProfileManager::eLevelCurrent = *level;
  // A description that has already been loaded is kept.
  if (!DataLoader::LevelDataCurrent)
    DataLoader::LoadLevelJsonData(Tables::Path(SPaths::PathMapCampaign, "Level",
                                               static_cast<int>(ProfileManager::eLevelCurrent)));
}

Routine LevelSetup::Run() {
  World& world = game_.world();
  if (!HasDescription()) {
    SceneFailure::Report(world, Text(world.sceneName(), " has no readable description"));
    co_return;
  }
  RoutineHandle building = game_.StartRoutine(Build());
  // Held by reference, so that the loop below sees files that fail later on.
  const std::vector<std::string>& damaged = world.resources.failures();
  // Some of it, such as a boss's limbs, is first needed in the middle of the fight.
  while ((building.IsRunning() || game_.isInit) && damaged.empty()) co_await NextFrame();
  // Reached after a damaged file, or when the build has ended and the game is not marked as ready.
  // The first case may come in the middle of the build, which must then not go on.
  building.Stop();
  // With no damaged file to name, only the scene itself can be reported.
  if (damaged.empty()) {
    SceneFailure::Report(world, Text(world.sceneName(), " cannot be set up"));
  } else if (!game_.StateManager->IsOver()) {
    // Once the game is won or lost, a damaged file is no longer reported.
    SceneFailure::ReportFile(world, damaged.front());
  }
}

Routine LevelSetup::Build() {
  ShowTimeLabel(false);
  game_.FakeLoading->Switch(true);
  // The percentages are fixed marks for the steps, not measurements.
  ShowProgress(91);
  // The soldier's gun and its damage depend on the level.
  ChooseLevel();
  CreateFromTemplate("Popup/UltimateCanvas");
  if (GameMode::Instance().modePlay != GameMode::CoOpMode) game_.CreateKorrin();
  co_await Seconds(kPause);

  ShowProgress(92);
  Guarded("request ads failed", [] {
    CrossAdsManager::Instance().HideFloatAds();
    AdmobManager::Instance().RequestInterstitial();
  });
  CreateMission();
  if (!GameMode::Instance().IsSingle()) co_await BuildMatch();
  ShowProgress(95);
  co_await Seconds(kPause);

  ShowProgress(97);
  InitManagers();
  co_await Seconds(kPause);

  ShowProgress(99);
  FillLevel();
  co_await Seconds(kPause);
  // The game must not begin before the enemy manager is ready; until then the counter stays at
  // 99%. In PvpMode FillLevel does not call its OnInit, so there the flag has to be set elsewhere.
  co_await Until([] { return EnemyManager::Instance() && EnemyManager::Instance()->IsInit; });

  Begin();
  ShowProgress(100);
  co_await NextFrame();  // in which the view takes its place
  game_.FakeLoading->Switch(false);
  ShowAdverts();
}

void LevelSetup::ShowAdverts() {
  const Ref<AdiveryManager>& adverts = AdiveryManager::Instance();
  if (!adverts) return;
  adverts->ShowInterstitialEnterLevel([] { Log::Info("Interstitial ad closed, game continues"); });
  // In a single-player game the scene stands still while the advert's object is active. No Release
  // is needed, since IsHeld passes over inactive holders.
  if (adverts->advert()) game_.StateManager->Hold(*adverts->advert());
  adverts->ShowGameplayBanners();
  Log::Info("Showing gameplay banners (top and bottom)");
}

// The enemies stand in it. Without them the level would be won at once.
bool LevelSetup::HasDescription() const {
  const GameMode& mode = GameMode::Instance();
  // Only a single-player campaign level outside the tutorial depends on the description;
  // everything else passes.
  if (!mode.IsSingle() || !mode.IsCampaign() || mode.IsTutorial()) return true;
  return DataLoader::LevelDataCurrent && DataLoader::LevelDataCurrent->isReaded;
}

void LevelSetup::ChooseLevel() {
  const GameMode& mode = GameMode::Instance();
  const int level = static_cast<int>(ProfileManager::eLevelCurrent);
  if (!mode.IsSingle()) {
    // Counts the revive offer as used, so LoseOrRevive goes on to the defeat without one.
    game_.isRescue = true;
  } else if (mode.IsCampaign()) {
    game_.Level = level;
    // A level without mission data keeps the coin limit that was set before.
    if (const MissionDataLevel* missions = StarMission::CurrentLevel())
      game_.MAX_COIN_DROP = missions->Coin_Earn;
    game_.RatePower =
        PowerManager::RatePower(PowerManager::TotalPowerRequireCampaign(mode.MODE, level));
    ProfileManager::CountGamePlay->setValue(*ProfileManager::CountGamePlay + 1);
  } else if (mode.modePlay == GameMode::Boss_Mode) {
    game_.RatePower = PowerManager::RatePower(
        PowerManager::TotalPowerRequireBossMode(mode.modeBossMode, ProfileManager::bossCurrent));
  }
}

void LevelSetup::CreateMission() {
  // Matches get a mission too, but not the setup of the level's end and of the bosses below.
  game_.mMission = std::make_unique<StarMission::Mission>(game_);
  const GameMode& mode = GameMode::Instance();
  if (!mode.IsSingle()) return;
  if (mode.IsCampaign() && PreGameOver::Instance()) PreGameOver::Instance()->OnInit();
  if (game_.bossManager) game_.bossManager->Init();
}

Routine LevelSetup::BuildMatch() {
  const GameMode::ModePlay mode = GameMode::Instance().modePlay;
  if (mode == GameMode::PvpMode) co_await PVPManager::Instance()->InstantiatePvpMap(0);
  if (mode == GameMode::CoOpMode) co_await CoOpManager::Instance()->InstantiateCoOpMap();
}

// The HUD registers its event listeners here, so they are in place before FillLevel and Begin run.
// The state manager follows it and hides the controls until play starts.
void LevelSetup::InitManagers() {
  game_.bombManager->InitObject();
  game_.hudManager->InitObject();
  game_.StateManager->InitObject();
  game_.bulletManager->InitObject();
  game_.fxManager->OnInit();
}

void LevelSetup::FillLevel() {
  if (GameMode::Instance().modePlay != GameMode::PvpMode) EnemyManager::Instance()->OnInit();
  // Bosses are made ready behind the loading counter, not when they first appear.
  for (const Ref<BossFrame>& boss : game_.world().FindAll<BossFrame>(SceneObject::Reach::All))
    boss->MakeReady();
  game_.audioManager->Init();
  game_.giftManager->Init();
  // The returned sprites are not kept; the call is there so that they are loaded before the fight.
  for (const std::string_view art : kArtOfPopups) game_.world().resources.Load<Sprite>(art);
  game_.audioManager->Background();
  // Not every level has traps; trap mode is on only where there is a manager for them.
  if (const Ref<TrapManager>& traps = TrapManager::Instance()) {
    traps->OnInit();
    game_.isTrapMode = true;
  }
}

void LevelSetup::Begin() {
  game_.numberGrenades =
      ProfileManager::grenadesProfile.at(*ProfileManager::grenadeCurrentId)->TotalBomb;
  // Build hid the label at its start; in boss mode it stays hidden.
  if (GameMode::Instance().modePlay != GameMode::Boss_Mode) ShowTimeLabel(true);
  game_.coinManager->OnInit();
  game_.StateManager->SetBegin();
  LevelCamera().BeginCamera();
  // Comes last because Run takes it as the sign of success: a build that ends without it is
  // reported as a scene that cannot be set up.
  game_.isInit = true;
}

void LevelSetup::ShowProgress(int percent) { game_.textFakeLoading->text = Text(percent, '%'); }

void LevelSetup::ShowTimeLabel(bool isShown) {
  // Switches the label's parent, so whatever else stands under it comes and goes with the time.
  game_.hudManager->textTime->object().parent()->Switch(isShown);
}

}  // namespace game
