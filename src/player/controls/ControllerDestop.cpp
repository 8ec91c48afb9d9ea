/*
 * Turns the keyboard into the same actions as the screen controls. Steer runs once per update:
 * PressButtons forwards key presses to the button handlers, then Move and Fire act on the player
 * directly. The last two remember whether they were active, so that letting go is reported once
 * and idle keys leave the player to the other controls.
 */
#include "player/controls/ControllerDestop.h"

#include <algorithm>

#include "engine/World.h"
#include "gameplay/GameManager.h"
#include "gameplay/tutorial/TutorialGamePlay.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/SkillManager.h"
#include "player/controls/GameKeys.h"
#include "player/controls/OptionControl.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {
namespace {

const Input& Keyboard() { return World::Current().input; }

// Several keys may serve one action, and holding any one of them is enough.
bool IsHeld(GameKey action) {
  return std::ranges::any_of(KeysFor(action), [](Key key) { return Keyboard().IsHeld(key); });
}
bool WentDown(GameKey action) {
  return std::ranges::any_of(KeysFor(action), [](Key key) { return Keyboard().WentDown(key); });
}
bool WentUp(GameKey action) {
  return std::ranges::any_of(KeysFor(action), [](Key key) { return Keyboard().WentUp(key); });
}

}  // namespace

void ControllerDestop::Steer(PlayerMain& player, OptionControl& buttons) {
  PressButtons(buttons);
  Move(player);
  Fire(player);
}

void ControllerDestop::PressButtons(OptionControl& buttons) const {
  // In the tutorial a key wakes with its lesson.
  if (!TutorialGamePlay::HasTaught(TutorialGamePlay::JUMP)) return;
  // Press and release are sent separately because the jump handler takes both. If both fall in one
  // frame, the press still comes first.
  if (WentDown(GameKey::Jump)) buttons.TouchJump(true);
  if (WentUp(GameKey::Jump)) buttons.TouchJump(false);
  if (!TutorialGamePlay::HasTaught(TutorialGamePlay::ALL)) return;
  if (WentDown(GameKey::Grenade)) buttons.TouchBomb(true);
  if (WentUp(GameKey::Grenade)) buttons.TouchBomb(false);
  if (WentDown(GameKey::Medkit)) buttons.TouchHP(true);
  if (WentDown(GameKey::SwitchGun)) buttons.TouchSwitchGun();
  const Ref<SkillManager>& skills = Game().skillManager;
  if (WentDown(GameKey::Skill) && skills) skills->OnClickedSkill();
}

void ControllerDestop::Move(PlayerMain& player) {
  // The key pressed last wins while both are held: with Right down and Left added he turns left,
  // and on releasing Left he goes right again. If both go down in the same frame, Left wins, being
  // checked second.
  if (WentDown(GameKey::Right)) isRightNewer_ = true;
  if (WentDown(GameKey::Left)) isRightNewer_ = false;
  const int right = IsHeld(GameKey::Right), left = IsHeld(GameKey::Left);
  const int way = right && left ? (isRightNewer_ ? 1 : -1) : right - left;
  // Sitting takes precedence over walking, whichever way is held.
  const int movement = IsHeld(GameKey::Sit) ? BaseCharactor::Sit
                       : way > 0            ? BaseCharactor::Right
                       : way < 0            ? BaseCharactor::Left
                                            : BaseCharactor::Release;
  // The old state is needed to send a single Release in the frame the keys are let go. After that
  // nothing is sent, or the keyboard would keep stopping a player steered by the stick.
  const bool wasMoving = std::exchange(isMoving_, movement != BaseCharactor::Release);
  if (isMoving_ || wasMoving) player.Steer(movement);
}

// A jump lets go of the trigger; whoever still holds the key goes on firing.
void ControllerDestop::Fire(PlayerMain& player) {
  if (!TutorialGamePlay::HasTaught(TutorialGamePlay::FIRE)) return;
  const bool wasFiring = std::exchange(isFiring_, IsHeld(GameKey::Fire));
  // Asking the player's input, not just the key, starts the fire again whenever something else has
  // ended it.
  if (isFiring_ && !player._PlayerInput->IsShooting()) player._PlayerInput->OnShootDown();
  // Past this line the key has just been let go, so the release below happens once per burst.
  if (isFiring_ || !wasFiring) return;
  player._PlayerInput->OnShootUp();
  player.GunCurrent->WeaponCurrent().OnRelease();
}

}  // namespace game
