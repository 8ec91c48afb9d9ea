/*
 * Plays a soldier's clips on separate tracks and turns presses into shots, blows and throws.
 * OnUpdate first starts a throw that waits, then decides on a shot, then puts away a blade that
 * has done its work. On the ground a shot or throw only starts a clip, whose event reaches
 * HandleEvent and lets the bullet or grenade go; in the air they leave at once. A few flags and
 * one time limit remember what was asked for and has yet to happen.
 */
#include "player/PlayerSpine.h"

#include <algorithm>
#include <cmath>

#include "engine/World.h"
#include "engine/physics/CharacterController.h"
#include "fx/AudioController.h"
#include "fx/AudioManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "player/PlayerAim.h"
#include "player/PlayerData.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/Knife.h"
#include "weapons/guns/KnifeSword.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {
namespace {

constexpr float kTutorialReload = 0.2f;  // s
constexpr float kStepVolume = 0.25f;
constexpr int kSword = 2;               // its melee id
constexpr int kBagCarrier = 1;          // the soldier with a bag
// Has to match the value in PlayerMovement.cpp, since both files compare the body's clip with this
// one.
constexpr int kInTheAir = 1;            // of the jump clips
constexpr float kFastestTumble = 2.5f;  // times its own speed
constexpr float kPutsAway = 0.05f;      // s
constexpr float kBetweenTaps = 0.1f;    // s
constexpr float kUpright = 0.05f;       // of a turn
constexpr float kSecondThought = 0.1f;  // s that lie between two turns of his own accord

}  // namespace

PlayerSpine::PlayerSpine(PlayerMain& player, bool ignoreAnimationEvent) : player_(player) {
  if (ignoreAnimationEvent) return;
  skeleton().clipStarted.Add(this, &PlayerSpine::HandleStart);
  skeleton().clipEvent.Add(this, &PlayerSpine::HandleEvent);
  skeleton().clipCompleted.Add(this, &PlayerSpine::HandleComplete);
}

Skeleton& PlayerSpine::skeleton() const { return *player_.skeletonAnimation; }
GunPlayer& PlayerSpine::slot() const { return *player_.GunCurrent; }
KorrinWeapon& PlayerSpine::gun() const { return slot().WeaponCurrent(); }

void PlayerSpine::OnInit() {
  isInit_ = true;
  SetAttachment();
}

bool PlayerSpine::FlipX() const { return skeleton().flipX; }

// What he aims at turns around with him; else he would point behind himself for a moment.
void PlayerSpine::SetFlipX(bool flip) {
  // A call that changes nothing must neither restart the clock of HasJustTurned nor mirror the aim
  // point.
  if (flip == FlipX()) return;
  skeleton().flipX = flip;
  turnedAt_ = LevelTime();
  player_.tfBone->SetLocalPosition(Scaled(player_.tfBone->localPosition(), {-1, 1}));
}

bool PlayerSpine::HasJustTurned() const {
  // Half a frame of slack absorbs rounding. Otherwise a turn 0.1 s ago could come out as 0.0999
  // and cost one more frame.
  return LevelTime() - turnedAt_ < kSecondThought - kFrameTime / 2;
}

Ref<TrackEntry> PlayerSpine::GetEntry(int track) const { return skeleton().Entry(track); }
Bone PlayerSpine::FindBone(std::string_view name) const { return skeleton().FindBone(name); }

bool PlayerSpine::IsPlaying(int track, const std::string& clip) const {
  return skeleton().IsPlaying(track, clip);
}

bool PlayerSpine::IsActing(const GunPlayer::Pose& pose) const {
  return IsPlaying(TRACK_ACTION, pose.stand) || IsPlaying(TRACK_ACTION, pose.sit);
}

bool PlayerSpine::IsPlayingThrow() const { return IsActing(slot().thrownGrenade); }

bool PlayerSpine::IsPlayingBlow() const {
  return IsActing(slot().knife.at(player_._PlayerData->IDKnife));
}

// A finished clip can stay on its track until it is cleared, so IsPlaying may hold while this does
// not.
bool PlayerSpine::IsBusy(int track) const {
  const Ref<TrackEntry> entry = GetEntry(track);
  return entry && !entry->isComplete();
}

void PlayerSpine::OnUpdate(float deltaTime) {
  if (throwsNext_) StartThrow();
  OnShooting(deltaTime);
  PutBladeAway();
}

// From blow to blow it stays in his hands, also from tap to tap.
void PlayerSpine::PutBladeAway() {
  if (!IsPlayingBlow() || IsBusy(TRACK_ACTION)) return;
  const TrackEntry& blow = *GetEntry(TRACK_ACTION);
  // With the trigger held, the blade stays out as long as an enemy is in reach. Otherwise a blow
  // of 0.4 s is put away once its time gets to 0.5 s, which leaves room for the next tap.
  const bool strikesOn = player_._PlayerInput->IsShooting()
                             ? player_.CheckKnife()
                             : blow.time() < blow.clip().seconds + kBetweenTaps;
  if (!strikesOn) skeleton().Clear(TRACK_ACTION, kPutsAway);
}

void PlayerSpine::OnShooting(float deltaTime) {
  const bool isHeld = player_._PlayerInput->IsShooting();
  // Without a held trigger only a press that KeepShot still remembers gets through. It does not
  // wait for the aim to be up, as a held one does.
  if (!isHeld && LevelTime() >= shotKeptUntil_) return;
  if (isHeld && !player_._PlayerAim->isUp()) return;
  if (entryShooting_ && !entryShooting_->isComplete()) return;
  if (IsBusy(TRACK_ACTION) && IsPlayingThrow()) return;
  // Comes before the reload test, so the gun hears of the held trigger also in frames in which it
  // cannot fire yet.
  if (isHeld) gun().OnShootUpdate(deltaTime);
  const bool isTutorial = GameMode::Instance().IsTutorial();
  const float reload = isTutorial ? kTutorialReload : gun().cacheGunProfile->Time_Reload;
  if (LevelTime() - timeShooting < reload - kFrameTime / 2) return;
  if (player_._controller->isGrounded()) return Attack();
  timeShooting = LevelTime();
  KeepShot(0);
  gun().OnShootBullet();
}

// Checks neither aim nor reload, which OnShooting does before it calls. The time is noted for a
// blow as well, so blows keep to the reload time too.
void PlayerSpine::Attack() {
  timeShooting = LevelTime();
  KeepShot(0);
  if (player_.CheckKnife()) return StartAnimKnife();
  SetAim();
  isShotDue_ = true;
  entryShooting_ = skeleton().Play(TRACK_ACTION, gun().GetAnimShoot());
}

// Zero seconds forget the press: the limit becomes the present, and only a time before the limit
// counts. Each shot does so, or one tap could fire twice.
void PlayerSpine::KeepShot(float seconds) { shotKeptUntil_ = LevelTime() + seconds; }

bool PlayerSpine::OwesShot() const {
  // The flag alone is not enough. If another clip cuts the shot off, its event never comes and the
  // flag stays set.
  const bool isFiring = IsBusy(TRACK_ACTION) && IsPlaying(TRACK_ACTION, gun().GetAnimShoot());
  return LevelTime() < shotKeptUntil_ || (isShotDue_ && isFiring);
}

// The aim stays up until the last shot is over.
void PlayerSpine::EndShooting() {
  if (IsPlaying(TRACK_ACTION, gun().GetAnimShoot()) && !IsBusy(TRACK_ACTION)) RemoveAim();
}

void PlayerSpine::SetAim() {
  // Playing the clip again would restart it, so an aim that is already up is left alone.
  if (IsPlaying(TRACK_AIM, gun().anim) || player_._PlayerInput->isPressJump) return;
  if (!player_.CheckKnife()) skeleton().Play(TRACK_AIM, gun().anim);
}

void PlayerSpine::RemoveAim() {
  // Knows the aim by the gun in use. After a change to a gun with another aim clip, the old one
  // would stay up.
  if (IsPlaying(TRACK_AIM, gun().anim)) skeleton().Clear(TRACK_AIM);
}

void PlayerSpine::StartAnimKnife() {
  RemoveAim();
  entryShooting_ = skeleton().Play(TRACK_ACTION, slot().GetAnimKnife());
}

// Who jumps as he throws lets go of the grenade at once. One that a cut-scene held back stays his.
void PlayerSpine::StopAnimKnife() {
  const bool isThrowing = IsPlayingThrow();
  // Throw clears holdsGrenade_, so a clip whose grenade has already left is cut short without a
  // second one.
  if (isThrowing && holdsGrenade_ && IsBusy(TRACK_ACTION) && IsGameRunning()) Throw();
  if (isThrowing || IsPlayingBlow()) skeleton().Clear(TRACK_ACTION);
}

void PlayerSpine::StartThrow() {
  // While a blow is under way the flag stays set and OnUpdate asks again in the next frame. The
  // first call after the blow goes through.
  throwsNext_ = IsBusy(TRACK_ACTION) && IsPlayingBlow();
  if (throwsNext_) return;
  Game().audioManager->PlayThrownGrenade();
  if (!player_._controller->isGrounded()) return player_.OnCreateGrenade();
  RemoveAim();
  skeleton().Play(TRACK_ACTION, slot().GetAnimThrowGrenades());
  holdsGrenade_ = true;
}

// Does not call back a shot or a grenade whose clip already plays.
void PlayerSpine::ForgetPresses() {
  KeepShot(0);
  throwsNext_ = false;
}

void PlayerSpine::Throw() {
  holdsGrenade_ = false;
  player_.OnCreateGrenade();
}

void PlayerSpine::Reskin() {
  // A rank once given goes before that of the profile at each later change of skin as well.
  skeleton().skin =
      gun().GetSkin(rankOfGuns_ ? *rankOfGuns_ : gun().cacheGunProfile->RankUpgrade());
}

void PlayerSpine::Reskin(int rank) {
  rankOfGuns_ = rank;
  Reskin();
}

void PlayerSpine::Stand() {
  // Both names are set alike, so PlayBody sees no change and plays no landing clip first.
  targetAnimation = previousTargetAnimation = slot().GetAnimIdle();
  skeleton().Play(TRACK_BODY, targetAnimation, true);
}

void PlayerSpine::OnIdle(bool isLooping) {
  if (player_.IsHelpless()) return;
  skeleton().Play(TRACK_BODY, slot().GetAnimIdle(), isLooping);
  player_.Steer(BaseCharactor::Release);
}

void PlayerSpine::OnRun(bool isLooping) {
  if (player_.IsHelpless()) return;
  skeleton().Play(TRACK_BODY, slot().GetAnimRun(false), isLooping);
  player_.Steer(BaseCharactor::Right);
}

void PlayerSpine::OnHit() {
  skeleton().Flash();
  skeleton().Play(TRACK_HURT, "Hurt");
}

void PlayerSpine::OnDie() {
  RemoveAim();
  skeleton().Play(TRACK_BODY, slot().anim_dead);
}

void PlayerSpine::OnVictory() {
  AudioController::Instance().PlaySound_P(player_._audioVictory, 1);
  player_.Steer(BaseCharactor::Release);
  RemoveAim();
  skeleton().Play(TRACK_ACTION, gun().Victory1);
  if (!gun().Victory2.empty()) skeleton().Queue(TRACK_ACTION, gun().Victory2, true);
}

void PlayerSpine::SetParachute(Vec2 posJump) {
  // The names say that he is in the air while the parachute clip plays. PlayBody therefore leaves
  // the track alone until another target comes, and a repeated call returns without moving him
  // again.
  targetAnimation = slot().GetAnimJump(kInTheAir);
  if (targetAnimation == previousTargetAnimation) return;
  skeleton().Play(TRACK_BODY, slot().anim_parachute, true);
  player_.object().SetPosition(posJump);
  previousTargetAnimation = targetAnimation;
}

bool PlayerSpine::hasParachute() const { return IsPlaying(TRACK_BODY, slot().anim_parachute); }

void PlayerSpine::LandIn(float seconds) {
  const Ref<TrackEntry> fall = GetEntry(TRACK_BODY);
  // The take-off and the parachute keep their own speed.
  if (!fall || fall->name() != slot().GetAnimJump(kInTheAir)) return;
  const float turn = fall->clip().seconds;
  const float done = fall->time() / turn;
  // Counts in turns and aims at the whole turn nearest to the landing. With a clip of 0.4 s at
  // time 0.5 he has done 1.25 turns; landing in 0.2 s would make it 1.75, so the end is 2 and the
  // speed 0.75 * 0.4 / 0.2 = 1.5.
  const float end = std::max(std::round(done + seconds / turn), std::ceil(done - kUpright));
  // Up to 0.05 of a turn past upright the end may lie behind him. The negative speed becomes 0 and
  // he holds the pose. At the upper limit he may land before the turn is complete.
  fall->timeScale = std::clamp((end - done) * turn / seconds, 0.0f, kFastestTumble);
}

void PlayerSpine::ResetAnimTarget() {
  targetAnimation.clear();
  previousTargetAnimation.clear();
}

void PlayerSpine::SetAttachment() {
  const bool isFlying = Game().isJetpackMode;
  // With a jetpack each slot needs its attachment at the same index, as at() throws if that list
  // is shorter.
  for (size_t i = 0; i < player_.SlotJetpack.size(); ++i)
    skeleton().SetAttachment(player_.SlotJetpack[i],
                             isFlying ? player_.AttachmentJetpack.at(i) : "");
  if (!isFlying && player_.IDChar == kBagCarrier)
    skeleton().SetAttachment(player_.SlotBag, player_.AttachmentBag);
}

void PlayerSpine::HandleStart(TrackEntry& entry) {
  if (!isInit_ || entry.name() != slot().GetAnimKnife()) return;
  // A blade that fails to show is logged, and the exception does not run on into the skeleton that
  // reported the start.
  try {
    if (player_._PlayerData->IDKnife == kSword) {
      player_.objKnifeSword->Show(player_, entry);
    } else {
      player_.objKnife->Show(player_, entry);
    }
  } catch (const std::exception& failure) {
    Log::Error("Exception____", failure.what());
  }
}

void PlayerSpine::HandleEvent(TrackEntry&, const std::string& event) {
  // Comes before the test for a running game. A shot whose event falls into a halt is lost, and
  // OwesShot must not go on waiting for it.
  if (event == "Shoot") isShotDue_ = false;
  if (!isInit_ || !IsGameRunning()) return;
  if (event == "Shoot") gun().OnShootBullet();
  if (event == "Shoot2") gun().OnShootBullet2();
  if (event == "thown") Throw();
  if (event == "Step") PlayStep();
}

void PlayerSpine::PlayStep() {
  // The remainder below would divide by zero on an empty list.
  if (player_._audioSteps.empty()) return;
  step_ = (step_ + 1) % player_._audioSteps.size();
  AudioController::Instance().PlaySound_P(player_._audioSteps[step_], kStepVolume);
}

void PlayerSpine::HandleComplete(TrackEntry& entry) {
  // While the trigger is held, the aim and the finished clip stay for the next shot.
  if (!isInit_ || entry.track() != TRACK_ACTION || player_._PlayerInput->IsShooting()) return;
  if (entry.name() != gun().GetAnimShoot()) return;
  RemoveAim();
  skeleton().Clear(TRACK_ACTION);
}

}  // namespace game
