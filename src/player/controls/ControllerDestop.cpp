#include "player/controls/ControllerDestop.h"

#include <algorithm>
#include <initializer_list>

#include "engine/World.h"
#include "gameplay/GameManager.h"
#include "gameplay/tutorial/TutorialGamePlay.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/SkillManager.h"
#include "player/controls/OptionControl.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {
namespace {

// Either hand may walk: the left one on A and D with the right one on H, J and K, or the right one
// on the arrows with the left one on X, C and the space bar.
using Keys = std::initializer_list<Key>;
constexpr Keys kLeft{Key::A, Key::Left};
constexpr Keys kRight{Key::D, Key::Right};
constexpr Keys kSit{Key::S, Key::Down};
constexpr Keys kJump{Key::J, Key::Space, Key::W, Key::Up};
constexpr Keys kFire{Key::H, Key::X};
constexpr Keys kGrenade{Key::K, Key::C};
constexpr Keys kSwitchGun{Key::E};
constexpr Keys kMedkit{Key::Q};
constexpr Keys kSkill{Key::L, Key::F};

const Input& Keyboard() { return World::Current().input; }

bool IsHeld(Keys keys) {
  return std::any_of(keys.begin(), keys.end(), [](Key key) { return Keyboard().IsHeld(key); });
}
bool WentDown(Keys keys) {
  return std::any_of(keys.begin(), keys.end(), [](Key key) { return Keyboard().WentDown(key); });
}
bool WentUp(Keys keys) {
  return std::any_of(keys.begin(), keys.end(), [](Key key) { return Keyboard().WentUp(key); });
}

}  // namespace

bool ControllerDestop::Steer(PlayerMain& player, OptionControl& buttons) {
  PressButtons(buttons);
  Move(player);
  Fire(player);
  return isMoving_ || isFiring_;
}

void ControllerDestop::PressButtons(OptionControl& buttons) const {
  // In the tutorial a key wakes with its lesson.
  if (!TutorialGamePlay::HasTaught(TutorialGamePlay::JUMP)) return;
  if (WentDown(kJump)) buttons.TouchJump(true);
  if (WentUp(kJump)) buttons.TouchJump(false);
  if (!TutorialGamePlay::HasTaught(TutorialGamePlay::ALL)) return;
  if (WentDown(kGrenade)) buttons.TouchBomb(true);
  if (WentUp(kGrenade)) buttons.TouchBomb(false);
  if (WentDown(kMedkit)) buttons.TouchHP(true);
  if (WentDown(kSwitchGun)) buttons.TouchSwitchGun();
  const Ref<SkillManager>& skills = GameManager::Instance()->skillManager;
  if (WentDown(kSkill) && skills) skills->OnClickedSkill();
}

void ControllerDestop::Move(PlayerMain& player) {
  const int way = IsHeld(kRight) - IsHeld(kLeft);
  const int movement = IsHeld(kSit) ? BaseCharactor::Sit
                       : way > 0    ? BaseCharactor::Right
                       : way < 0    ? BaseCharactor::Left
                                    : BaseCharactor::Release;
  const bool wasMoving = std::exchange(isMoving_, movement != BaseCharactor::Release);
  if (isMoving_ || wasMoving) player.EMovement = movement;
}

// A jump lets go of the trigger; whoever still holds the key goes on firing.
void ControllerDestop::Fire(PlayerMain& player) {
  if (!TutorialGamePlay::HasTaught(TutorialGamePlay::FIRE)) return;
  const bool wasFiring = std::exchange(isFiring_, IsHeld(kFire));
  if (isFiring_ && !player._PlayerInput->IsShooting()) player._PlayerInput->OnShootDown();
  if (isFiring_ || !wasFiring) return;
  player._PlayerInput->OnShootUp();
  player.GunCurrent->WeaponCurrent().OnRelease();
}

}  // namespace game
