/*
 * Shows health, bullets, arrows, target marks and loading progress over the play, and connects the
 * scene's events with the methods that act on them. InitObject registers the listeners and
 * DestroyObject removes them, both from the one list in ForEachListener. Health and bullets are
 * redrawn when their events arrive, not each frame. The pause and resume methods do not change the
 * state themselves: they post events, which reach the GameStateManager through that same list.
 */
#include "gameplay/HUDManager.h"

#include "core/EventDispatcher.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "fx/AudioManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/GoGoController.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/camera/SwitchDirectionCamera.h"
#include "level/pickups/CoinManager.h"
#include "level/scripts/PreGameOver.h"
#include "level/traps/JetpackManager.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/controls/ControlManager.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {
namespace {

constexpr float kControlDelay = 1.1f;  // s
constexpr float kLowHP = 0.15f;        // part of all health
constexpr int kUnlimited = 9999;       // bullets
constexpr int kTutorialAvatar = 2;

// One vertical turn anywhere in the level is enough to make it not flat, even if the camera is not
// vertical now.
bool IsLevelFlat() {
  return LevelCamera().orientaltion != CameraController::VERTICAL &&
         std::ranges::none_of(World::Current().FindAll<SwitchDirectionCamera>(),
                              [](const Ref<SwitchDirectionCamera>& turn) {
                                return turn->oriental == CameraController::VERTICAL;
                              });
}

// The way to the end of the map; 0 if it has none.
float MapLength() {
  const Ref<PreGameOver>& end = PreGameOver::Instance();
  if (!end) return 0;
  const Vec2 way = end->object().Child(1)->position() - HUDManager::kStart;
  // The two ways are added, not measured diagonally. From the start at (0, -1.9) to an end at
  // (100, 18.1) a flat level gives 100, one with vertical parts 100 + 20 = 120.
  return std::abs(way.x) + (IsLevelFlat() ? 0 : std::abs(way.y));
}

}  // namespace

template <class Visit>
void HUDManager::ForEachListener(const Visit& visit) {
  // The targets are looked up anew at each call, so the state manager and the coin manager must be
  // the same ones at removal as at registration.
  GameStateManager* state = Game().StateManager.get();
  visit(EventID::PAUSE_GAME, state, &GameStateManager::SetGamePause);
  visit(EventID::RESUME_GAME, state, &GameStateManager::SetGameRuning);
  visit(EventID::LOST_GAME, state, &GameStateManager::GameOver);
  visit(EventID::COMPLETED_GAME, state, &GameStateManager::SetGameWin);
  visit(EventID::HP_VALUE_CHANGE, this, &HUDManager::HpValueChange);
  visit(EventID::BULLET_VALUE_CHANGE, this, &HUDManager::BulletValueChange);
  visit(EventID::GO_GO, this, &HUDManager::ShowAnimGogo);
  visit(EventID::COIN_COLLECTED, Game().coinManager.get(), &CoinManager::CoinCollected);
}

void HUDManager::InitObject() {
  isInit = true;
  Map_Length = MapLength();
  for (const TextLocalization& text : listTextLocalization) text.Show();
  const bool isTutorial = GameMode::Instance().IsTutorial();
  const int soldier = isTutorial ? kTutorialAvatar : ProfileManager::settingProfile->IDChar.Data();
  // Leaves one avatar on; an index outside the list would switch all of them off.
  for (int i = 0; i < static_cast<int>(avatar.size()); ++i) avatar[i]->Switch(i == soldier);
  ForEachListener([](auto id, auto* target, auto method) {
    EventDispatcher::RegisterListener(id, target, method);
  });
}

void HUDManager::DestroyObject() {
  // Tests and clears the flag in one step, so a second call, or one before InitObject, removes
  // nothing.
  if (!std::exchange(isInit, false)) return;
  ForEachListener([](auto id, auto* target, auto method) {
    EventDispatcher::RemoveListener(id, target, method);
  });
}

void HUDManager::HpValueChange(const MyMessage&) {
  slideHp->value = LocalSoldier().PercentHP();
  // A value of 0.14 shows the warning, 0.15 itself does not.
  BGWarningHP->Switch(slideHp->value < kLowHP);
}

void HUDManager::BulletValueChange() {
  // Outside RUNNING the event is dropped and the display keeps its last content.
  if (!IsGameRunning()) return;
  const CacheGunProfile& gun = *LocalSoldier().GunCurrent->WeaponCurrent().cacheGunProfile;
  const int count = static_cast<int>(bullets.size());
  int shown = count;
  txtTotalBullet->text.clear();
  // An unlimited gun shows all icons and no number.
  if (gun.TotalBullet != kUnlimited) {
    txtTotalBullet->text = Text(gun.TotalBullet);
    const float part = gun.CAPACITY > 0 ? static_cast<float>(gun.TotalBullet) / gun.CAPACITY : 0;
    // With ten icons and a capacity of 30, 14 bullets give 4.67, cut to 4 icons. One bullet gives
    // 0.33 and is raised to 1, and so is an empty gun: the last icon stays and the number tells
    // the rest. The list needs at least one icon, since clamp's upper bound must not lie below its
    // lower one.
    shown = std::clamp(static_cast<int>(part * count), 1, count);
  }
  for (int i = 0; i < count; ++i) bullets[i]->Switch(i < shown);
}

void HUDManager::ShowAnimGogo(const MyMessage& message) {
  const GameMode& mode = GameMode::Instance();
  if (mode.IsCampaign() || mode.modePlay == GameMode::Endless)
    gogoController->Show(message.IntValue);
}

void HUDManager::ShowTop(bool isShown) {
  UITop_Left->Switch(isShown);
  UITop_Right->Switch(isShown);
  const Ref<JetpackManager>& flight = JetpackManager::Instance();
  // The jetpack's power lines have no reference here, so their common parent is reached through
  // the first of them.
  if (flight && !flight->ListLinePower.empty())
    flight->ListLinePower.front()->parent()->Switch(isShown);
}

// This and the next two methods differ only in what they ask of the ControlManager. Each sets up
// the player's input again, which HideControl has removed.
void HUDManager::ShowControl() {
  ShowTop(true);
  LocalSoldier()._PlayerInput->OnInit();
  ControlManager::Instance()->OnShowControl(kControlDelay, false);
}

void HUDManager::ShowControlStartGame() {
  ShowTop(true);
  LocalSoldier()._PlayerInput->OnInit();
  ControlManager::Instance()->OnShowControlStartGame();
}

void HUDManager::ShowControlWithTutorial() {
  ShowTop(true);
  LocalSoldier()._PlayerInput->OnInit();
  ControlManager::Instance()->OnShowControlWithTutorial(false);
}

void HUDManager::HideControl() {
  ControlManager::Instance()->OnHideControl();
  ShowTop(false);
  // The state manager hides the controls during setup too, so a missing player is allowed for.
  if (Game().player) Game().player->_PlayerInput->OnRemoveInput(false);
}

// Takes the positions by value because the routine outlives the call. Three positions with 0.5 s
// appear at 0, 0.5 and 1 s; positions beyond the number of marks are dropped.
Routine HUDManager::ShowEffectTarget(std::vector<Vec2> positions, float mTime) {
  const size_t count = std::min(positions.size(), arrTargetEffect.size());
  for (size_t i = 0; i < count; ++i) {
    if (i > 0) co_await Seconds(mTime);
    arrTargetEffect[i]->SetPosition(positions[i]);
    arrTargetEffect[i]->Switch(true);
  }
}

void HUDManager::ClearEffectTarget() {
  for (const Ref<SceneObject>& mark : arrTargetEffect) mark->Switch(false);
}

void HUDManager::HideLineBoss() {
  LineBlood->Switch(false);
  for (const Ref<Image>& bar : arrLineBloodBoss) bar->fillAmount = 0;
}

void HUDManager::ShowSkipPreviewBoss(std::function<void()> action) {
  if (!btnSkipPreviewBoss) return;
  // Without this, the actions of earlier previews would run again with the new one.
  btnSkipPreviewBoss->clicked.calls.clear();
  btnSkipPreviewBoss->clicked.Add(std::move(action));
  btnSkipPreviewBoss->clicked.Add([this] { HideSkipPreviewBoss(); });
  btnSkipPreviewBoss->object().Switch(true);
}

void HUDManager::HideSkipPreviewBoss() {
  if (btnSkipPreviewBoss) btnSkipPreviewBoss->object().Switch(false);
}

void HUDManager::OnLoadScene(std::string_view nameScene) {
  // The first request wins: once a scene is loading, further calls change nothing.
  if (async_) return;
  Game().audioManager->StopJingles();
  objLoading->Switch(true);
  if (GameMode::Instance().IsTutorial()) nameScene = SceneString::UICAMPAIGN;
  async_ = world().LoadSceneInBackground(nameScene);
}

void HUDManager::EachFrame() {
  // Cut, not rounded: a progress of 0.456 shows as 45%.
  if (async_) textLoading->text = Text(static_cast<int>(async_->progress() * 100), '%');
}

void HUDManager::OnResumeGame() {
  Game().audioManager->Click();
  // Goes by way of the event, so SetGameRuning decides between resuming and a step back within the
  // pause panel.
  EventDispatcher::PostEvent(EventID::RESUME_GAME);
  Game().audioManager->Background();
  ControlManager::Instance()->BombValueChange();
}

void HUDManager::OnPause() {
  Game().audioManager->Click();
  EventDispatcher::PostEvent(EventID::PAUSE_GAME);
}

}  // namespace game
