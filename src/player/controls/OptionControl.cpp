/*
 * Runs one layout of on-screen controls: how its buttons look, where they stand and what a touch
 * on them does. Handlers look up a living player, pass the action to him and restart the cooldown
 * in ControlManager, which comes back through ShowCooldowns as the fill of the button. That fill
 * is in turn what the handlers test for readiness. ShowSticks changes between touch and keyboard
 * dress, and OnUpdatePosition must follow such changes, because the two place the gauges and the
 * skill differently.
 */
#include "player/controls/OptionControl.h"

#include <algorithm>
#include <utility>

#include "core/persistence/ProfileManager.h"
#include "core/persistence/RangedProfileData.h"
#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/TouchButton.h"
#include "fx/AudioManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "gameplay/tutorial/TutorialGamePlay.h"
#include "level/InLevel.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "player/BoosterProfile.h"
#include "player/ButtonSkill.h"
#include "player/PlayerData.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/SkillManager.h"
#include "player/controls/ControlManager.h"
#include "player/controls/KeyHint.h"
#include "player/controls/MouseField.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/QuestToasts.h"
#include "weapons/profiles/GrenadeProfile.h"

namespace game {
namespace {

constexpr float kSpent = 0.2f;      // alpha of a button without supply
constexpr float kNoMedkit = 0.5f;   // alpha
constexpr float kBadgeFrom = 0.9f;  // alpha of a button from which its count is shown

// From the right, beside the skill; interface units from the bottom right corner.
constexpr OptionControl::Slot kGauges[] = {OptionControl::GRENADE, OptionControl::MEDKIT,
                                           OptionControl::SWITCH_GUN};
// The centres fall at x = -122, -196 and -270. With a size of 58 and a step of 74, a gap of 16 is
// left between neighbours.
constexpr Vec2 kFirstGauge{-122, 36};
constexpr float kGaugeSize = 58;
constexpr float kGaugeStep = 74;
constexpr float kPale = 0.75f;  // alpha of all, where they may hide an enemy

// Returns a reference, so that UseMedkit can lower the count in the HUD itself.
int& MedkitsLeft() { return Game().hudManager->Max_Hp_Booster; }

}  // namespace

Ref<TouchControl> OptionControl::Fire() const {
  return object().Child("Fire")->Find<TouchControl>();
}

void OptionControl::Show() {
  object().Switch(true);
  ChangeColorGrenadeButton();
  ShowMedkits();
  ShowSwitchGun();
}

void OptionControl::ShowSwitchGun() {
  const PlayerData& data = *LocalSoldier()._PlayerData;
  // A negative id means he carries no special gun, so there is nothing to switch to.
  UButtons.at(SWITCH_GUN)->object().Switch(data.IDGUN2 >= 0);
  OnUpdatePosition();  // it takes a place of its own when it first appears
}

void OptionControl::ShowWithTutorial() {
  object().Switch(true);
  grenade.objValue->Switch(false);
  hpPack.objValue->Switch(false);
}

// Returns true only when it has set the visibility of all the buttons itself, that is, with touch
// controls up to the last lesson.
bool OptionControl::ShowTaughtButtons() {
  if (!GameMode::Instance().IsTutorial()) return false;
  // Naming the class calls this very version, without virtual dispatch.
  OptionControl::ShowWithTutorial();
  const int step = TutorialGamePlay::Step;
  if (step > TutorialGamePlay::ALL) return false;
  if (isForKeyboard_) {
    const bool areTaught = step == TutorialGamePlay::ALL;
    for (const Slot slot : kGauges) SetButton(slot, areTaught ? kTaught : 0);
    KeyHint::Show(object(), areTaught);
    return false;
  }
  // The order matters: all buttons are set first, and the jump button is then brought back if its
  // lesson has come.
  SetButtons(step == TutorialGamePlay::ALL ? kTaught : 0);
  if (step >= TutorialGamePlay::JUMP) SetButton(JUMP, kTaught);
  return true;
}

void OptionControl::ChangeColorGrenadeButton() {
  // In the tutorial the lessons decide what is visible, and the supply must not override them.
  if (GameMode::Instance().IsTutorial()) return;
  const int kind = *ProfileManager::grenadeCurrentId;
  SetColorGrenade(ProfileManager::grenadesProfile.at(kind)->TotalBomb > 0 ? 1 : kSpent);
}

void OptionControl::SetColorGrenade(float alpha) {
  SetButton(GRENADE, alpha);
  // The count goes with a button in full colour: alpha 1 shows it, 0.2 for an empty supply hides
  // it.
  grenade.objValue->Switch(alpha >= kBadgeFrom);
}

void OptionControl::ChangeColorSwitchGun(float alpha) {
  imgWeapon->color.a = alpha;
  SetButton(SWITCH_GUN, alpha);
}

void OptionControl::SetButtons(float alpha) {
  for (const Ref<TouchButton>& button : UButtons) button->base->color.a = alpha;
}

void OptionControl::SetButton(Slot slot, float alpha) { UButtons.at(slot)->base->color.a = alpha; }

void OptionControl::OnUpdatePosition() {
  for (const Ref<TouchStick>& stick : joysticks) stick->Place();
  for (const Ref<TouchButton>& button : UButtons) button->Place();
  // Placed after the loop above, so that the keyboard row has the last word on these buttons. The
  // skill comes last, as it may stand beside the Fire control.
  if (isForKeyboard_) LineUpGauges();
  PlaceSkill();
}

void OptionControl::PlaceSkill() {
  const Ref<SkillManager>& skills = Game().skillManager;
  if (!skills) return;
  for (const Ref<ButtonSkill>& button : skills->buttonSkill) {
    if (isForKeyboard_) {
      button->StandInCorner();
    } else {
      button->StandBeside(Fire());
    }
    KeyHint::Show(button->object(), namesKeys_);
  }
}

// Their places take a few frames to settle after the layout appeared.
void OptionControl::OnUpdatePositionWithCoroutines() {
  // Drops a settling still under way, so that two do not overlap.
  StopRoutines();
  StartRoutine(SettlePositions());
}

Routine OptionControl::SettlePositions() {
  // The controls are placed at once, after half a second and after a full second.
  for (int i = 0; i < 3; ++i) {
    if (i > 0) co_await Seconds(0.5f);
    OnUpdatePosition();
  }
}

void OptionControl::ShowCooldowns(float bomb, float hp) {
  // The counters run below zero, and clamping makes a finished one exactly 0. TouchBomb and
  // TouchHP compare with 0 and depend on it.
  grenade.imgFill->fillAmount = Clamp01(bomb);
  hpPack.imgFill->fillAmount = Clamp01(hp);
  // The tutorial hides what it has not taught yet.
  grenade.imgFill->Switch(UButtons[GRENADE]->base->color.a > 0);
  hpPack.imgFill->Switch(UButtons[MEDKIT]->base->color.a > 0);
}

void OptionControl::ShowSticks(bool isShown, bool areKeysInUse) {
  // Nothing is redone while both the kind of control and the use of keys stay the same, so
  // repeated calls cost little.
  if (isForKeyboard_ == !isShown && namesKeys_ == areKeysInUse) return;
  isForKeyboard_ = !isShown;
  namesKeys_ = areKeysInUse;
  const float alpha = isShown ? 1 : 0;
  for (const Ref<TouchStick>& stick : joysticks) stick->knob->color.a = alpha;
  for (int i = 0; i < object().childCount(); ++i) {
    const Ref<TouchControl> control = object().Child(i)->Find<TouchControl>();
    const auto isIt = [&](Slot slot) { return control == UButtons[slot].get(); };
    // The gauges stay visible for keyboard players, who still need to see supplies and cooldowns.
    // Children without a touch control are passed over.
    if (!control || std::ranges::any_of(kGauges, isIt)) continue;
    control->base->color.a = alpha;
    // An invisible control would otherwise still catch touches.
    control->base->acceptsTouches = isShown;
  }
  object().Find<CanvasGroup>()->alpha = isShown ? 1 : kPale;
  ControlManager::Instance()->mouse->object().Switch(!isShown);
  KeyHint::Show(object(), areKeysInUse);
  // The loop above has given controls their full alpha again, so the tutorial must hide what is
  // not taught yet.
  if (GameMode::Instance().IsTutorial()) ShowWithTutorial();
  OnUpdatePosition();
  world().Get<Fingers>().TouchAgain();  // thumbs know where their controls are, and a mouse fires
}

void OptionControl::LineUpGauges() {
  Vec2 middle = kFirstGauge;
  for (const Slot slot : kGauges) {
    UiRect& rect = UButtons[slot]->rect();
    rect.anchors = Anchors::At(Spot::BottomRight);
    rect.size = {kGaugeSize, kGaugeSize};
    // Subtracting the centre of its own area puts the middle of the button on the spot, wherever
    // its pivot is. The size has to be set before, since the area follows from it.
    rect.SetAnchoredPosition(middle - rect.Area().Center());
    middle.x -= kGaugeStep;
  }
}

// Gives null for a missing or dead player, and the touch handlers then do nothing.
Ref<PlayerMain> OptionControl::LivingPlayer() {
  const Ref<PlayerMain>& player = Game().player;
  return player && !player->IsDead() ? player : nullptr;
}

void OptionControl::TouchBomb(bool down) {
  const Ref<PlayerMain> player = LivingPlayer();
  if (!player) return;
  // A release is passed on as well, with false. The cooldown restarts only if the player's input
  // reports a throw, so a refused one costs no waiting.
  const bool throws = down && grenade.imgFill->fillAmount == 0;
  if (player->_PlayerInput->OnThrowGrenades(throws))
    ControlManager::Instance()->timeCooldownBomb = 1;
}

void OptionControl::TouchHP(bool down) {
  const Ref<PlayerMain> player = LivingPlayer();
  if (!player) return;
  const bool isReady = hpPack.imgFill->fillAmount == 0 && MedkitsLeft() > 0;
  // A medkit is spent only while the game runs and he is hurt; at full health the touch leaves the
  // supply alone.
  if (down && isReady && IsGameRunning() && player->HP < player->_PlayerData->HPMax())
    UseMedkit(*player);
  ShowMedkits();
}

void OptionControl::UseMedkit(PlayerMain& player) {
  // Adds the full maximum, whatever he has left.
  player.AddHealthPoint(player._PlayerData->HPMax(), EWeapon::NONE);
  // The stock in the profile and the count in the HUD are separate, so each is lowered by one.
  PopupManager::SaveReward(Item::Medkit, -1);
  DailyQuestManager::Instance().MisionBooster(static_cast<int>(EBooster::MEDKIT), ToastQuest);
  --MedkitsLeft();
  ControlManager::Instance()->timeCooldownHP = 1;
  ++Game().numberHpPack;
}

void OptionControl::ShowMedkits() {
  const int left = MedkitsLeft();
  hpPack.txtValue->text = Text(left);
  hpPack.objValue->Switch(left > 0);
  // An empty medkit button stays half visible, while its count disappears.
  SetButton(MEDKIT, left > 0 ? 1 : kNoMedkit);
}

void OptionControl::TouchJump(bool down) {
  if (const Ref<PlayerMain> player = LivingPlayer()) player->_PlayerInput->OnJump(down);
}

void OptionControl::TouchSwitchGun() {
  const Ref<PlayerMain> player = LivingPlayer();
  if (!player) return;
  Game().audioManager->Click();
  // The switch comes before the message below, which reads the gun from the player and so must
  // find the new state.
  player->_PlayerInput->SwitchGun(!player->isGunDefault);
  if (const Ref<SyncKorrinState> others = player->Sender())
    others->SendRpc_SwitchGun(player->isGunDefault, player->_PlayerData->IDGUN2);
}

}  // namespace game
