/*
 * Turns one movement order per frame into speed, position and a body clip for a soldier. Move
 * reads the ground state that the last step left, lets the order set direction, speed and target
 * clip, and lets a jump override them before the clip starts and the body moves. Clips are
 * requested through the spine's targetAnimation, and PlayBody starts one when it differs from
 * previousTargetAnimation. Fall and PlaceAt pass by the orders and the clips.
 */
#include "player/PlayerMovement.h"

#include <algorithm>
#include <utility>

#include "engine/World.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/AudioController.h"
#include "fx/FxManager.h"
#include "gameplay/GameState.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"
#include "player/PlayerAim.h"
#include "player/PlayerBooster.h"
#include "player/PlayerData.h"
#include "player/PlayerInput.h"
#include "player/PlayerJetpack.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/guns/GunPlayer.h"

namespace game {
namespace {

constexpr float kJumpVolume = 0.4f;
constexpr float kSittingHeight = 0.75f;
constexpr int kGrace = 6;          // frames after an edge in which he can still jump,
constexpr int kRunsOn = 5;         // and in which his legs go on,
constexpr int kTakesWing = 2;      // also with a jetpack
constexpr int kGivesUp = 3;        // against a wall
constexpr float kSlowest = 1;      // units/s of one who walks
constexpr float kRollsOn = 4;      // times as fast as others lands one who runs on
constexpr float kLooksDown = 8;    // units
constexpr float kBelowView = 4;    // units below the level at which every fall is one into a pit
constexpr float kHeadroom = 1.6f;  // units that a climb shows above the highest place to stand on

enum { kTakeOff, kInTheAir, kLanding };  // jump clips

}  // namespace

// The box must have its standing size by now, since each later height is worked out from these two
// values.
PlayerMovement::PlayerMovement(PlayerMain& player)
    : player_(player),
      standingOffset_(player.boxMain->offset),
      standingSize_(player.boxMain->size) {}

void PlayerMovement::Move(int movement) {
  FeelGround();
  SetHeight(movement == BaseCharactor::Sit ? kSittingHeight : 1);
  // Full speed is where each frame starts from. Sit and a backwards run under fire lower it, and a
  // jump without a jetpack raises it again.
  speed_ = player_._PlayerData->runSpeedNormal;
  switch (movement) {
    case BaseCharactor::Left:
      Run(-1);
      break;
    case BaseCharactor::Right:
      Run(1);
      break;
    case BaseCharactor::Sit:
      Sit();
      break;
    case BaseCharactor::FREEZE:
      Freeze();
      break;
    default:
      Rest();
      break;
  }
  Jump();
  PlayBody();
  Advance();
  Tumble();
  if (IsGameRunning()) KeepInView();
  // Counted after the step, so it judges the speed that was left to him and not the one he asked
  // for.
  framesHeldBack_ = std::abs(velocity_.x) < kSlowest ? framesHeldBack_ + 1 : 0;
}

void PlayerMovement::Fall(float gravityScale) {
  const PlayerData& data = *player_._PlayerData;
  velocity_.x = Lerp(velocity_.x, 0, Clamp01(data.groundDamping * FrameTime()));
  velocity_.y += data.gravity * gravityScale * FrameTime();
  Step();
}

// The direction goes too, because Rest keeps it in the air and it would carry him away from the
// new place.
void PlayerMovement::PlaceAt(Vec2 place) {
  velocity_ = {};
  direction_ = 0;
  player_._controller->PlaceAt(place);
}

void PlayerMovement::FeelGround() {
  if (!player_._controller->isGrounded()) return void(++framesInAir_);
  // Without this the gravity that Advance adds in each frame could pile up while he stands.
  velocity_.y = 0;
  framesInAir_ = 0;
  leftOnPurpose_ = false;
}

// A wish to jump already counts as leaving the ground, so no order sets a ground clip that Jump
// would replace in the same frame.
bool PlayerMovement::IsOnFeet() const {
  return player_._controller->isGrounded() && !player_._PlayerInput->WantsJump();
}

bool PlayerMovement::CanJump() const {
  if (player_._controller->isGrounded()) return true;
  // The sixth frame in the air still allows a jump, the seventh does not. The flag rules out a
  // second jump in mid-air after a first one, or after a drop through a platform.
  return framesInAir_ <= kGrace && !leftOnPurpose_ && !Game().isJetpackMode;
}

// Whoever fires keeps facing what he aims at, even while he walks away from it.
bool PlayerMovement::MayTurn(bool isNewWay) const {
  const PlayerAim& aim = *player_._PlayerAim;
  if (aim.isAiming() && (aim.hasTarget() || player_.isLockDirection)) return false;
  // A new direction turns him at once. Holding the old one has to wait, or walking and aiming
  // could flip him to and fro.
  return isNewWay || !player_._PlayerSpine->HasJustTurned();
}

// Scales the stored standing values, so calls in every frame do not add up. Offset and size shrink
// alike, which keeps an edge at height 0 where it is.
void PlayerMovement::SetHeight(float scale) {
  player_.boxMain->offset = Scaled(standingOffset_, {1, scale});
  player_.boxMain->size = Scaled(standingSize_, {1, scale});
}

void PlayerMovement::Sit() {
  direction_ = 0;
  speed_ = player_._PlayerData->runSpeedSlow;
  if (!IsOnFeet()) return;
  player_._controller->IgnoreOneWayPlatforms();
  // If there is no platform to drop through, FeelGround clears this in the next frame on the
  // ground.
  leftOnPurpose_ = true;
  player_._PlayerSpine->targetAnimation = player_.GunCurrent->GetAnimIdle();
}

void PlayerMovement::Freeze() {
  direction_ = 0;
  PlayerSpine& spine = *player_._PlayerSpine;
  const std::string& clip = player_.GunCurrent->GetAnimFreeze();
  // The input is dropped when the freeze clip becomes the target, not again in each frame that
  // finds it there.
  if (spine.targetAnimation != clip) player_._PlayerInput->OnRemoveInput(false);
  spine.targetAnimation = clip;
}

// Who lets go of the trigger flees at full speed, also while his last shot is on its way.
void PlayerMovement::Run(float direction) {
  PlayerSpine& spine = *player_._PlayerSpine;
  const bool isNewWay = std::exchange(direction_, direction) != direction;
  if (MayTurn(isNewWay)) spine.SetFlipX(direction < 0);
  if (!IsOnFeet()) return;
  if (isNewWay) framesHeldBack_ = 0;
  // FlipX means that he looks left. Looking left (true) while running right (false) differs, so he
  // runs backwards.
  const bool isBackwards = spine.FlipX() != (direction < 0);
  // Up to three slow frames he still runs on the spot, from the fourth on he stands idle.
  spine.targetAnimation = framesHeldBack_ > kGivesUp ? player_.GunCurrent->GetAnimIdle()
                                                     : player_.GunCurrent->GetAnimRun(isBackwards);
  if (isBackwards && player_._PlayerInput->IsShooting()) speed_ = player_._PlayerData->runSpeedSlow;
}

// In the air he flies on, but not into a pit while he must watch a scene.
void PlayerMovement::Rest() {
  // A pending jump counts as being in the air, so one that comes as the stick is let go keeps its
  // direction.
  if (!IsOnFeet() && IsGameRunning()) return;
  direction_ = 0;
  if (!IsOnFeet()) return;
  player_._PlayerSpine->targetAnimation = player_.GunCurrent->GetAnimIdle();
}

void PlayerMovement::Jump() {
  const bool isFlying = Game().isJetpackMode;
  hasJumped_ = CanJump() && player_._PlayerInput->WantsJump();
  if (!hasJumped_) {
    // Small gaps in the ground do not disturb the legs: the clip changes in the sixth frame in the
    // air, with a jetpack in the third.
    if (framesInAir_ > (isFlying ? kTakesWing : kRunsOn) && !player_.IsHelpless())
      player_._PlayerSpine->targetAnimation = player_.GunCurrent->GetAnimJump(kInTheAir);
    return;
  }
  leftOnPurpose_ = true;
  AudioController::Instance().PlaySound_P(player_._audioJump, kJumpVolume);
  PlayerSpine& spine = *player_._PlayerSpine;
  spine.RemoveAim();
  // SetParachute leaves the same clip name here that the jump asks for, so PlayBody would see no
  // change.
  if (spine.hasParachute()) spine.previousTargetAnimation.clear();  // else it stays open
  spine.targetAnimation = player_.GunCurrent->GetAnimJump(kInTheAir);
  if (isFlying) return;
  const PlayerData& data = *player_._PlayerData;
  // The speed that gravity uses up exactly at jumpHeight. Height 3 and gravity -24 give the root
  // of 144, 12 units/s. Gravity has to be negative.
  velocity_.y = std::sqrt(2 * data.jumpHeight * -data.gravity);
  speed_ = data.runSpeedNormal;
}

void PlayerMovement::PlayBody() {
  PlayerSpine& spine = *player_._PlayerSpine;
  if (spine.targetAnimation == spine.previousTargetAnimation) return;
  const GunPlayer& clips = *player_.GunCurrent;
  // Must be read before the last line overwrites what was played.
  const bool wasInTheAir = spine.previousTargetAnimation == clips.GetAnimJump(kInTheAir);
  Skeleton& skeleton = *player_.skeletonAnimation;
  const auto playFirst = [&](int jumpClip, float speed) {
    skeleton.Play(PlayerSpine::TRACK_BODY, clips.GetAnimJump(jumpClip))->timeScale = speed;
    skeleton.Queue(PlayerSpine::TRACK_BODY, spine.targetAnimation, true);
  };
  if (Game().isJetpackMode) {
    skeleton.Play(PlayerSpine::TRACK_BODY, spine.targetAnimation, true);
  } else if (hasJumped_) {
    playFirst(kTakeOff, 1);
  } else if (wasInTheAir) {
    Game().fxManager->OnShowFxJump(player_.object().position());
    playFirst(kLanding, direction_ == 0 ? 1 : kRollsOn);
  } else {
    skeleton.Play(PlayerSpine::TRACK_BODY, spine.targetAnimation, true);
  }
  spine.previousTargetAnimation = spine.targetAnimation;
}

// He lands on his feet, however deep the ground lies.
void PlayerMovement::Tumble() const {
  if (framesInAir_ == 0 || velocity_.y >= 0 || Game().isJetpackMode) return;
  const auto ground = player_.world().Get<Physics>().CastRay(
      player_.object().position(), {0, -1}, kLooksDown, player_._controller->solidLayers);
  if (!ground) return;
  const float gravity = -player_._PlayerData->gravity;
  const float speed = -velocity_.y;
  // Speed on impact, from which the time left follows. Falling at 6 with gravity 20 and ground 1.6
  // below gives the root of 100, 10, and (10 - 6) / 20 = 0.2 s. The lower limit of one frame keeps
  // LandIn from dividing by zero.
  const float end = std::sqrt(speed * speed + 2 * gravity * ground->distance);
  player_._PlayerSpine->LandIn(std::max((end - speed) / gravity, kFrameTime));
}

void PlayerMovement::Advance() {
  const PlayerData& data = *player_._PlayerData;
  const float booster = player_._PlayerBooster->speedBooster;
  // The share of the gap to the wanted speed that closes in this frame. Above 1 a long frame would
  // overshoot.
  const float nearer = Clamp01(data.groundDamping * FrameTime());
  velocity_.x = player_.ScaleSpeed * Lerp(velocity_.x, speed_ * booster * direction_, nearer);
  if (player_._PlayerInput->isPressJump && player_._PlayerJetpack->isReadyFly()) {
    velocity_.y = Lerp(velocity_.y, speed_ * booster, nearer) * player_.ScaleSpeed * booster;
  } else {
    velocity_.y += data.gravity * FrameTime();
  }
  Step();
}

void PlayerMovement::Step() {
  player_._controller->Move(velocity_ * FrameTime());
  // Read back because the controller may have stopped him. The count of frames held back relies on
  // it.
  velocity_ = player_._controller->velocity();
  if (player_._controller->becameGrounded()) player_.TouchGround();
}

void PlayerMovement::KeepInView() {
  const CameraController& camera = LevelCamera();
  const Vec2 place = player_.object().position();
  // Comes before the limits below, which hold him at the sides and the top but never lift him out
  // of a pit.
  if (place.y < camera.BottomCamera() - kBelowView) return player_.CollisionWithGulft();
  // A jump may end above the view, but nobody hovers or stands there.
  const float hidden = Game().isJetpackMode ? standingSize_.y : camera.IsClimb() ? kHeadroom : 0;
  const auto [left, right] = Arena::Sides();
  const Vec2 inside{std::clamp(place.x, left, right),
                    std::min(place.y, camera.TopCamera() - hidden)};
  // With no speed left he counts as held back, so his run ends in the idle clip as at a wall.
  if (inside.x != place.x) velocity_.x = 0;
  // Takes away a rise but keeps a fall, so he drops from the upper limit without delay.
  if (inside.y != place.y) velocity_.y = std::min(velocity_.y, 0.0f);
  if (inside != place) player_.object().SetPosition(inside);
}

}  // namespace game
