/*
 * Shows and hides the touch controls around the phases of play and keeps their cooldowns and icons
 * up to date. Each way of showing them first runs Prepare, which activates the canvas unseen with
 * the chosen layout, and a routine may later call Appear. Until then isHidden stays set, although
 * isShown already answers yes. The cooldowns are counted here and handed to the current layout
 * after the updates of each frame.
 */
#include "player/controls/ControlManager.h"

#include "core/SplashScreen.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "multiplayer/match/CoOpManager.h"
#include "multiplayer/match/PVPManager.h"
#include "player/ButtonSkill.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "player/SkillManager.h"
#include "player/controls/OptionControl.h"
#include "weapons/profiles/GrenadeProfile.h"

namespace game {
namespace {

constexpr float kBombPause = 1.75f;     // s
constexpr float kMedkitPause = 2;       // s
constexpr float kTutorialDelay = 1.1f;  // s
constexpr int kMostShown = 999;

bool IsMatchReady() {
  const GameMode::ModePlay mode = GameMode::Instance().modePlay;
  // In a match the manager may not exist yet, so it is tested before its flag. Other modes are
  // ready at once.
  if (mode == GameMode::PvpMode) return PVPManager::Instance() && PVPManager::Instance()->isInit;
  if (mode == GameMode::CoOpMode) return CoOpManager::Instance() && CoOpManager::Instance()->isInit;
  return true;
}

}  // namespace

OptionControl& ControlManager::Current() const {
  return *Controls.at(ProfileManager::settingProfile->TypeControl);
}

bool ControlManager::isShown() const { return canvas->object().isActive(); }

void ControlManager::OnShowControl(float time, bool isSkipCanvas) {
  // This also stops a routine left from an earlier call, which could otherwise reveal the canvas
  // too soon.
  OnHideControl();
  Prepare();
  if (!isSkipCanvas) StartRoutine(ShowAfter(time));
  Current().Show();
  Current().OnUpdatePositionWithCoroutines();
}

// A match calls again when its countdown is over.
void ControlManager::OnShowControlStartGame() {
  // Leaving before OnHideControl keeps whatever is on the screen as it was.
  if (!IsMatchReady()) return;
  OnHideControl();
  Prepare();
  Current().Show();
  StartRoutine(ShowWhenRunning());
}

void ControlManager::OnShowControlWithTutorial(bool isSkipCanvas) {
  Prepare();
  if (!isSkipCanvas) StartRoutine(ShowAfter(kTutorialDelay));
  Current().ShowWithTutorial();
}

void ControlManager::OnHideControl() {
  StopRoutines();
  canvas->object().Switch(false);
  Hide();
}

void ControlManager::Hide() {
  canvas->isHidden = true;
  // The skill buttons are switched one by one, since hiding the canvas is not relied on for them.
  // The manager may be null.
  if (const Ref<SkillManager>& skills = Game().skillManager)
    for (const Ref<ButtonSkill>& button : skills->buttonSkill) button->object().Switch(false);
}

// The canvas is there, but not to be seen yet, with the chosen layout alone.
void ControlManager::Prepare() {
  Hide();
  canvas->object().Switch(true);
  for (const Ref<OptionControl>& layout : Controls) layout->object().Switch(layout == &Current());
}

Routine ControlManager::ShowAfter(float seconds) {
  co_await Seconds(seconds);
  Appear();
}

Routine ControlManager::ShowWhenRunning() {
  co_await Until(IsGameRunning);
  Appear();
}

void ControlManager::Appear() {
  canvas->isHidden = false;
  world().Get<Fingers>().TouchAgain();
}

void ControlManager::BombValueChange() {
  const int kind = LocalSoldier()._PlayerData->IDGrenades;
  // The label has room for a capped count: 1500 grenades read as 999, and none leave the text
  // empty.
  const int count = std::min<int>(ProfileManager::grenadesProfile.at(kind)->TotalBomb, kMostShown);
  Current().grenade.txtValue->text = count > 0 ? Text(count) : "";
  Current().ChangeColorGrenadeButton();
}

void ControlManager::ChangeImageWeaponIcon(bool isGunDefault) {
  const PlayerData& data = *LocalSoldier()._PlayerData;
  // A negative id stands for no gun and would be out of range, so it falls back to the first
  // sprite.
  const int gun = std::max(0, isGunDefault ? data.IDGUN1 : data.IDGUN2);
  // Every layout gets the sprite, not just the current one, so a change of layout finds the right
  // icon.
  for (const Ref<OptionControl>& layout : Controls)
    layout->imgWeapon->sprite = (isGunDefault ? spriteWeapon1 : spriteWeapon2).at(gun);
  Current().ShowSwitchGun();
}

void ControlManager::AfterUpdates() {
  if (IsGameRunning()) {
    // Dividing by the pause makes a full cooldown run from 1 to 0 in that many seconds: after
    // 0.875 s the bomb stands at 0.5. The values go on below zero, and the layout clamps them.
    timeCooldownBomb -= FrameTime() / kBombPause;
    timeCooldownHP -= FrameTime() / kMedkitPause;
    Current().ShowCooldowns(timeCooldownBomb, timeCooldownHP);
    if (SplashScreen::_isBuildMarketing) canvas->isHidden = true;
  } else if (canvas->isHidden) {
    // While the controls wait unseen, their places are kept current, so that they appear where
    // they belong.
    Current().OnUpdatePosition();
  }
}

}  // namespace game
