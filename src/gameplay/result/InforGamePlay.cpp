/*
 * Freezes play, shows what is being played, and leads back into the game or out of the scene. Show
 * stops the managers one by one, then fills the panel from the game mode and the mission data.
 * OnContinue starts a count down, and only at its end does OnResumeGame let play go on. OnMenu and
 * OnWorldMap leave through the HUD manager's scene loading instead, the former by way of an
 * advert. Mode decides which parts of the panel appear: the boss, the missions or just a title.
 */
#include "gameplay/result/InforGamePlay.h"

#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/EnemyManager.h"
#include "engine/Utf8.h"
#include "engine/World.h"
#include "fx/AudioManager.h"
#include "gameplay/CardInforResult.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "gameplay/result/MatchTitle.h"
#include "level/traps/JetpackManager.h"
#include "online/adverts/AdiveryManager.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/SkillManager.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/Mission.h"
#include "progression/quests/StarMission.h"
#include "rtl_text/Localization.h"
#include "tools/autocheck/AutoCheckLevel.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/projectiles/BombManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

// Ends held input before the pause, so that a shot, jump or throw that was pressed does not carry
// over into the resumed game.
void LetGoOfEverything(PlayerMain& player) {
  player.GunCurrent->WeaponCurrent().OnRelease();
  player._PlayerInput->SetShooting(false);
  player._PlayerInput->isPressJump = false;
  player._PlayerInput->isPressThrowGrenade = false;
  player.Steer(BaseCharactor::Release);  // he may come back with other controls
}

void StopScene() {
  GameManager& game = Game();
  LetGoOfEverything(*game.player);
  game.bombManager->SetPause();
  game.bulletManager->Pause();
  game.hudManager->HideControl();
  // The enemy and skill managers may be absent in a scene, so they are tested; the jetpack manager
  // is used only in jetpack mode.
  if (EnemyManager::Instance()) EnemyManager::Instance()->OnPause();
  game.audioManager->StopAll();
  if (game.skillManager) game.skillManager->OnPause();
  if (game.isJetpackMode) JetpackManager::Instance()->OnPause();
}

}  // namespace

void InforGamePlay::WhenSwitchedOn() {
  // In an automatic check that ends by pausing, the panel moves on by itself after a second,
  // through OnWorldMap.
  if (AutoCheckLevel::EndsBy(AutoCheckLevel::TypeCheck::Pause))
    After(1, [this] { StartAutoNextLevel(); });
}

void InforGamePlay::AtCreation() {
  for (const TextLocalization& text : listTextLocalization) text.Show();
}

void InforGamePlay::Init() {
  const GameMode& mode = GameMode::Instance();
  if (!mode.IsSingle()) return;
  txtWorldMap->text =
      GetText(mode.IsCampaign() ? Localization0::Campaign : Localization0::Boss_Mode);
}

void InforGamePlay::Show() {
  // StopScene uses the player without a test, so this check has to stay ahead of it.
  if (!Game().player || !Game().player->isActive()) return;
  objPause->Switch(true);
  txtTime->text.clear();
  StopScene();
  // As an unsigned number a negative level becomes huge, so one comparison covers both ends of
  // Levels.
  if (const size_t level = Game().Level; level < Levels.size()) Levels[level]->Switch(true);
  if (GameMode::Instance().IsSingle()) ShowWhatIsPlayed();
}

void InforGamePlay::ShowWhatIsPlayed() {
  const GameMode& mode = GameMode::Instance();
  txt_ModePlay->text = mode.IsTutorial() ? UpperCase(MatchTitle()) : MatchTitle();
  obj_BossMode->Switch(mode.modePlay == GameMode::Boss_Mode);
  // Has to follow the title above, because ShowBoss replaces it with the name of the mode.
  if (mode.modePlay == GameMode::Boss_Mode) ShowBoss();
  // Null when there is no mission data; the campaign part is then hidden and its cards are left
  // alone.
  const MissionDataLevel* level = StarMission::CurrentLevel();
  obj_Campaign->Switch(level);
  if (mode.IsCampaign()) Game().CountEnemyDie = 0;
  if (!level) return;
  for (size_t i = 0; i < campaignResult.size(); ++i)
    campaignResult[i]->ShowMission(level->missionData.at(i),
                                   level->missionData.at(i).IsCompleted());
}

void InforGamePlay::ShowBoss() {
  txt_ModePlay->text = GetText(Localization0::Boss_Mode);
  nameBoss->text = NameOf(ProfileManager::bossCurrent);
  const auto& portraits = PopupManager::Instance()->spriteAvatarBoss;
  const size_t boss = static_cast<size_t>(ProfileManager::bossCurrent);
  // A boss beyond the end of the portrait list gets no sprite, and its image is switched off.
  img_Boss->sprite = boss < portraits.size() ? portraits[boss] : nullptr;
  obj_ImgBoss->Switch(bool(img_Boss->sprite));
}

void InforGamePlay::Hide() {
  Game().audioManager->Click();
  object().Switch(false);
}

void InforGamePlay::OnContinue() {
  // A second press starts the count again at 3 instead of running two counts that would each
  // resume the game.
  resuming_.Stop();
  resuming_ = StartRoutine(IEWaitGameRunning());
}

Routine InforGamePlay::IEWaitGameRunning() {
  // The panel's own object stays on, since txtTime still has to show the count.
  objPause->Switch(false);
  for (int left = 3; left > 0; --left) {
    txtTime->text = Text(left);
    // Controls return with the 1, a second before play does, so the player can take hold of them.
    if (left == 1) Game().hudManager->ShowControl();
    co_await Seconds(1);
  }
  txtTime->text.clear();
  Game().hudManager->OnResumeGame();
}

void InforGamePlay::OnMenu() {
  Game().audioManager->Click();
  // The menu is loaded from the callback, not here.
  AdiveryManager::ShowInterstitial(&AdiveryManager::ShowInterstitialExitToMenu,
                                   [self = Ref(*this)] { self->ContinueToMenu(); });
}

void InforGamePlay::ContinueToMenu() { Game().hudManager->OnLoadScene(SceneString::MENU); }

void InforGamePlay::OnWorldMap() {
  Game().audioManager->Click();
  const GameMode& mode = GameMode::Instance();
  // The counters go up before the scene changes. In other modes the button only clicks.
  if (mode.modePlay == GameMode::Boss_Mode) ++AutoCheckLevel::LevelBossMode;
  if (mode.modePlay == GameMode::Campaign) ++AutoCheckLevel::LevelCampaign;
  if (mode.modePlay == GameMode::Boss_Mode) Game().hudManager->OnLoadScene(SceneString::UIBOSSMODE);
  if (mode.modePlay == GameMode::Campaign) Game().hudManager->OnLoadScene(SceneString::UICAMPAIGN);
}

void InforGamePlay::ShowSettingController() {
  Game().audioManager->Click();
  // The callback brings the pause content back when the settings are done with it.
  control->Show([this] { objPause->Switch(true); });
  objPause->Switch(false);
}

}  // namespace game
