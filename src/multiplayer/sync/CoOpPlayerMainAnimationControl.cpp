/*
 * Translates between the clips of a soldier and the codes that stand for them. The getters take
 * the clip on a track and look for the code whose clip has the same name; the setters go the other
 * way and start a clip unless it is already shown. Both rest on ClipOf, which depends on the gun
 * in hand, so a code plays the clip that belongs to the gun of the copy. The order of the codes in
 * the enum matters throughout, since ranges and indices are computed from it.
 */
#include "multiplayer/sync/CoOpPlayerMainAnimationControl.h"

#include "engine/SceneObject.h"
#include "engine/skeleton/Skeleton.h"
#include "gameplay/GameState.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {
namespace {

using Code = PlayerMainOnlineAnimation;
using enum PlayerMainOnlineAnimation;

bool IsAmong(Code code, Code first, Code last) { return code >= first && code <= last; }

// The code must not come before the first, or the difference wraps around to a huge index.
size_t StepsFrom(Code first, Code code) {
  return static_cast<size_t>(code) - static_cast<size_t>(first);
}

}  // namespace

void CoOpPlayerMainAnimationControl::AtCreation() { targetPlayer = object().Find<PlayerMain>(); }

// Each test relies on those above it having taken the lower codes, so their order must follow the
// enum. ARM and NONE have no clip and must not be passed, nor may the gun be missing.
std::string_view CoOpPlayerMainAnimationControl::ClipOf(Code code) const {
  const GunPlayer& slot = *targetPlayer->GunCurrent;
  const KorrinWeapon& gun = slot.WeaponCurrent();
  // Left and right share a clip: index 0 runs forward and index 1 backward.
  if (code <= RIGHT_BACK) return gun.anim_runs_normal.at(code == LEFT_BACK || code == RIGHT_BACK);
  if (code == SIT) return gun.idle_sit;
  if (code == RELEASE) return gun.idle;
  if (code == DIE) return slot.anim_dead;
  if (code == FREEZE) return slot.anim_jumpFreeze;
  if (code <= JUMP_2) return slot.anim_jumps_normal.at(StepsFrom(JUMP_0, code));
  if (code <= SHOOT_RANK_2) return gun.amim_shoot.at(StepsFrom(SHOOT_RANK_0, code));
  // Sitting and standing alternate: KNIFE_1_STAND is 3 steps on, which gives blade 3 / 2 = 1 and,
  // being odd, the standing pose.
  const size_t step = StepsFrom(KNIFE_0_SIT, code);
  const GunPlayer::Pose& pose =
      code <= KNIFE_2_STAND ? slot.knife.at(step / 2) : slot.thrownGrenade;
  return step % 2 == 0 ? pose.sit : pose.stand;
}

Code CoOpPlayerMainAnimationControl::CodeOn(int track, Code first, Code last) const {
  const Ref<TrackEntry> entry = targetPlayer->skeletonAnimation->Entry(track);
  if (!entry || !targetPlayer->GunCurrent) return NONE;
  // The lowest code with a matching clip wins, so a run is found as LEFT or LEFT_BACK and never as
  // RIGHT or RIGHT_BACK.
  for (Code code = first; code <= last; code = Code{static_cast<std::uint32_t>(code) + 1})
    if (ClipOf(code) == entry->name()) return code;
  return NONE;
}

Code CoOpPlayerMainAnimationControl::GetOnlineAnimationTrack0() const {
  const Code code = CodeOn(PlayerSpine::TRACK_BODY, LEFT, JUMP_2);
  // The side he faces settles the direction: one who faces left and runs backward moves right,
  // hence RIGHT_BACK.
  const bool looksLeft = targetPlayer->skeletonAnimation->flipX;
  if (code == LEFT) return looksLeft ? LEFT : RIGHT;
  if (code == LEFT_BACK) return looksLeft ? RIGHT_BACK : LEFT_BACK;
  // Before the first landing, a body clip without a code is told as JUMP_1, which the setter can
  // turn back into the parachute.
  return code == NONE && targetPlayer->IsInit() && !targetPlayer->isFirtTouchGround ? JUMP_1 : code;
}

Code CoOpPlayerMainAnimationControl::GetOnlineAnimationTrack1() const {
  return CodeOn(PlayerSpine::TRACK_ACTION, SHOOT_RANK_0, THROW_GRENADE_STAND);
}

void CoOpPlayerMainAnimationControl::SetOnlineAnimationTrack0(Code code) const {
  Skeleton& skeleton = *targetPlayer->skeletonAnimation;
  if (code > JUMP_2) return skeleton.Clear(PlayerSpine::TRACK_BODY);
  // The parachute has no code of its own: the first fall is told as a jump.
  const std::string& parachute = targetPlayer->GunCurrent->anim_parachute;
  // Once the parachute is open, JUMP_1 keeps it open even after BEGIN has passed, until another
  // code comes.
  const bool isUnderParachute =
      code == JUMP_1 &&
      (GameState() == EGamePlay::BEGIN || skeleton.IsPlaying(PlayerSpine::TRACK_BODY, parachute));
  const std::string_view clip = isUnderParachute ? parachute : ClipOf(code);
  // The same code may come again and again; starting its clip each time would hold it at its
  // beginning.
  if (skeleton.IsPlaying(PlayerSpine::TRACK_BODY, clip)) return;
  if (IsAmong(code, JUMP_0, JUMP_2)) targetPlayer->_PlayerSpine->RemoveAim();
  // Of the jumps only JUMP_1 repeats, as a fall has no fixed length.
  const bool loops = code != DIE && code != JUMP_0 && code != JUMP_2;
  skeleton.Play(PlayerSpine::TRACK_BODY, clip, loops);
}

void CoOpPlayerMainAnimationControl::SetOnlineAnimationTrack1(Code code) const {
  PlayerSpine& spine = *targetPlayer->_PlayerSpine;
  Skeleton& skeleton = *targetPlayer->skeletonAnimation;
  const bool isShot = IsAmong(code, SHOOT_RANK_0, SHOOT_RANK_2);
  if (isShot) {
    SetAim();
  } else {
    spine.RemoveAim();
  }
  if (!IsAmong(code, SHOOT_RANK_0, THROW_GRENADE_STAND))
    return skeleton.Clear(PlayerSpine::TRACK_ACTION);
  // A held trigger keeps its code from shot to shot.
  const bool isShown = skeleton.IsPlaying(PlayerSpine::TRACK_ACTION, ClipOf(code)) &&
                       (!isShot || spine.IsBusy(PlayerSpine::TRACK_ACTION));
  // A shot counts as shown only while the track is busy, so the same code can fire again. For a
  // blade or a throw it is enough that its clip is on the track.
  if (!isShown) skeleton.Play(PlayerSpine::TRACK_ACTION, ClipOf(code));
}

// An aim that is already playing is left alone, so that it does not start over with every shot.
void CoOpPlayerMainAnimationControl::SetAim() const {
  const std::string& aim = targetPlayer->GunCurrent->WeaponCurrent().anim;
  if (!targetPlayer->_PlayerSpine->IsPlaying(PlayerSpine::TRACK_AIM, aim))
    targetPlayer->skeletonAnimation->Play(PlayerSpine::TRACK_AIM, aim);
}

}  // namespace game
