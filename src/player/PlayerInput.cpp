#include "player/PlayerInput.h"

#include <algorithm>

#include "core/EventDispatcher.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "engine/physics/CharacterController.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/TouchStick.h"
#include "gameplay/GameManager.h"
#include "gameplay/tutorial/TutorialGamePlay.h"
#include "level/camera/CameraController.h"
#include "player/PlayerAim.h"
#include "player/PlayerData.h"
#include "player/PlayerJetpack.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "player/controls/ControlManager.h"
#include "player/controls/MouseField.h"
#include "player/controls/OptionControl.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr float kAimStaysUp = 2;     // s without fire
constexpr float kJumpKept = 0.13f;   // s for which a tap before he lands counts
constexpr float kLeapKept = 1.5f;    // s in which a mouse gets from the stick to the jump button
constexpr float kShotKept = 0.2f;    // s for which a tap before the gun is ready counts
constexpr float kAimsByHand = 0.9f;  // from this push of the stick on

// Of the stick's way to its rim, in a flight
constexpr float kFlies = 0.4f;    // upwards
constexpr float kUpright = 0.3f;  // to a side: less is meant to go straight up

// Directions of the stick: 0 is up, 90 right, 180 down.
constexpr float kSitsFromRight = 135;
constexpr float kSitsFromLeft = -135.5f;

bool HasFingers() {
  return std::ranges::any_of(World::Current().input.touches(),
                             [](const Touch& touch) { return touch.finger != Fingers::kMouse; });
}

}  // namespace

void PlayerInput::OnInit() {
  isInit_ = true;
  if (!player_.IsLocal()) return;
  EventDispatcher::PostEvent(EventID::BULLET_VALUE_CHANGE);
  if (const Ref<ControlManager>& controls = ControlManager::Instance()) controls->BombValueChange();
}

void PlayerInput::OnUpdate(float deltaTime) {
  if (!isInit_ || player_.IsHelpless()) return;
  if (!isShooting_ && LevelTime() - timeClearStuckControl_ >= kAimStaysUp) {
    timeClearStuckControl_ = LevelTime();
    player_._PlayerSpine->RemoveAim();
  }
  const Ref<ControlManager>& manager = ControlManager::Instance();
  if (!manager) return;
  OptionControl& controls = manager->Current();
  if (manager->isShown()) keyboard_.Steer(player_, controls);
  ShowSticksToFingers(controls);
  const Ref<TouchStick> moveStick = controls.MoveStick();
  if (moveStick && !keyboard_.isMoving()) JoystickMovement(*moveStick);
  controls.HoldOn();
  if (ProfileManager::unlockAll && !moveStick) return;  // developers fire with keys
  if (manager->mouse->held() && TutorialGamePlay::HasTaught(TutorialGamePlay::FIRE))
    return FireAt(*manager->mouse->held(), deltaTime);
  const Ref<TouchStick> fireStick = controls.FireStick();
  if (keyboard_.isFiring()) {
    if (std::exchange(isStickFiring_, false)) player_.isLockDirection = false;
  } else if (fireStick) {
    JoystickShooting(*fireStick, deltaTime);
  } else {
    HoldTrigger(false, {}, deltaTime);
  }
}

// With the keyboard, one sees more of the level without them, and the mouse needs none.
void PlayerInput::ShowSticksToFingers(OptionControl& controls) {
  const bool hasFingers = HasFingers();
  const bool hasKeys = keyboard_.isMoving() || keyboard_.isFiring();
  if (hasFingers || hasKeys) ControllerDestop::isInUse = hasKeys;
  if (hasFingers || ControllerDestop::isInUse)
    controls.ShowSticks(hasFingers, ControllerDestop::isInUse);
}

void PlayerInput::SetShooting(bool isShooting) {
  isShooting_ = isShooting;
  timeClearStuckControl_ = LevelTime();
}

void PlayerInput::JoystickMovement(const TouchStick& stick) {
  if (Game().isJetpackMode) FlyByStick(stick);
  const bool isUpright = isStickFlying_ && std::abs(stick.axes().x) < kUpright;
  if (stick.distance() > 0 && !isUpright) {
    OnMove(stick.axes().x, stick.axes().y);
    leap_ = HasFingers() || player_.GetState() == BaseCharactor::Sit ? 0 : stick.axes().x;
    leapKeptUntil_ = LevelTime() + kLeapKept;
  } else if (!stick.isTouched() && IsLeaping()) {
    OnMove(leap_, 0);
  } else {
    OnMoveEnd();
  }
}

// A mouse cannot push the stick and jump at once: a jump soon after it let go goes on that way.
bool PlayerInput::IsLeaping() {
  isLeaping_ &= LevelTime() < jumpKeptUntil_ || !player_._controller->isGrounded();
  return isLeaping_;
}

// With an empty tank, he takes off as soon as there is fuel.
void PlayerInput::FlyByStick(const TouchStick& stick) {
  const bool wasFlying = std::exchange(isStickFlying_, stick.axes().y > kFlies);
  if (isStickFlying_ && !isPressJump && player_._PlayerJetpack->isReadyFly()) OnJump(true);
  if (wasFlying && !isStickFlying_) OnJump(false);
}

void PlayerInput::OnMove(float axis_x, float axis_y) {
  const float angle = std::atan2(axis_x, axis_y) / kDegrees;
  if (std::abs(angle) == 180) {
    player_.Steer(BaseCharactor::Release);
  } else if (angle > kSitsFromRight || angle < kSitsFromLeft) {
    player_.Steer(BaseCharactor::Sit);
  } else {
    player_.Steer(axis_x > 0 ? BaseCharactor::Right : BaseCharactor::Left);
  }
}

void PlayerInput::OnMoveEnd() { player_.Steer(BaseCharactor::Release); }

void PlayerInput::JoystickShooting(const TouchStick& stick, float deltaTime) {
  HoldTrigger(stick.isTouched(), stick.axes(), deltaTime);
}

void PlayerInput::FireAt(Vec2 pixels, float deltaTime) {
  constexpr float kAtHand = 0.4f;  // units from the gun: too near to tell a direction
  const Vec2 target = LevelCamera().mCamera->ScreenToWorld(pixels);
  const Vec2 way = target - player_.GunCurrent->WeaponCurrent().GetOriginGun();
  HoldTrigger(true, way.Length() < kAtHand ? Vec2{} : way.Normalized(), deltaTime);
}

// `way` is that of a stick: only a long one aims.
void PlayerInput::HoldTrigger(bool isHeld, Vec2 way, float deltaTime) {
  const bool wasFiring = std::exchange(isStickFiring_, isHeld);
  if (isHeld) {
    if (!isShooting_) OnShootDown();
    player_.isLockDirection = way.Length() >= kAimsByHand;
    if (player_.isLockDirection) player_._PlayerAim->Point(way, deltaTime);
  } else if (wasFiring) {  // else a button holds the trigger
    OnShootUp();
    player_.GunCurrent->WeaponCurrent().OnRelease();
  }
}

void PlayerInput::OnJump(bool isJump) {
  if (player_.IsHelpless()) return;
  const bool canJump = !Game().isJetpackMode || player_._PlayerJetpack->isReadyFly();
  if (isJump && canJump) {
    player_._PlayerSpine->StopAnimKnife();
    if (isShooting_) player_._PlayerSpine->RemoveAim();
  }
  OnShootUp();
  isPressJump = isJump && canJump;
  if (!isPressJump) return;
  jumpKeptUntil_ = LevelTime() + kJumpKept;
  isLeaping_ = leap_ != 0 && LevelTime() < leapKeptUntil_;
}

// A jetpack pushes only while it is held.
bool PlayerInput::WantsJump() const {
  return isPressJump || (LevelTime() < jumpKeptUntil_ && !Game().isJetpackMode);
}

void PlayerInput::OnShootDown() {
  if (player_.IsHelpless()) return;
  player_.isLockDirection = false;
  SetShooting(true);
  PlayerSpine& spine = *player_._PlayerSpine;
  if (player_._controller->isGrounded() && !spine.IsBusy(PlayerSpine::TRACK_ACTION)) {
    spine.Attack();
  } else {
    spine.KeepShot(kShotKept);
  }
}

void PlayerInput::OnShootUp() {
  SetShooting(false);
  player_._PlayerSpine->EndShooting();
}

bool PlayerInput::OnThrowGrenades(bool isDown) {
  const int kind = player_._PlayerData->IDGrenades;
  if (player_.IsHelpless() || ProfileManager::grenadesProfile.at(kind)->TotalBomb <= 0)
    return false;
  isPressThrowGrenade = isDown;
  if (isDown) player_._PlayerSpine->StartThrow();
  return isDown;
}

void PlayerInput::SwitchGun(bool isGunDefault) {
  if (!player_.Guns.at(1)->Has(player_._PlayerData->IDGUN2)) return;
  reskinning_.Stop();
  player_.GunCurrent->WeaponCurrent().OnRelease();
  player_.isGunDefault = isGunDefault;
  player_.GunCurrent = player_.Guns.at(isGunDefault ? 0 : 1);
  player_.GunCurrent->WeaponCurrent().OnResetBullet();
  if (player_.IsLocal()) {
    if (const Ref<ControlManager>& controls = ControlManager::Instance())
      controls->ChangeImageWeaponIcon(isGunDefault);
    EventDispatcher::PostEvent(EventID::BULLET_VALUE_CHANGE);
  }
  ReCheckObjectEffect();
  reskinning_ = player_.StartRoutine(ReskinOnTheGround());
}

Routine PlayerInput::ReskinOnTheGround() {
  const auto isGrounded = [this] { return player_.GunCurrent->WeaponCurrent().IsGrounded(); };
  if (!isGrounded()) co_await Until(isGrounded);
  player_._PlayerSpine->Reskin();
}

void PlayerInput::ReCheckObjectEffect() {
  if (player_.isGunDefault) return;
  const KorrinWeapon& current = player_.GunCurrent->WeaponCurrent();
  for (const Ref<KorrinWeapon>& gun : player_.GunCurrent->ListWeapon)
    if (gun && gun != &current) gun->OnRelease();
}

void PlayerInput::OnRemoveInput(bool onlyRemoveInput) {
  SetShooting(false);
  isPressJump = isLeaping_ = false;
  jumpKeptUntil_ = 0;
  player_._PlayerSpine->ForgetPresses();
  isPressThrowGrenade = false;
  player_.isLockDirection = false;
  if (onlyRemoveInput) return;
  player_._PlayerSpine->ResetAnimTarget();
  player_._PlayerSpine->RemoveAim();
  player_.GunCurrent->WeaponCurrent().OnRelease();
}

}  // namespace game
