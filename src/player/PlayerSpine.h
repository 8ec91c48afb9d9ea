#pragma once

#include <optional>
#include <string>

#include "core/Game.h"
#include "engine/Ref.h"
#include "engine/skeleton/Bone.h"
#include "weapons/guns/GunPlayer.h"

namespace game {

class KorrinWeapon;
class PlayerMain;

// Plays the soldier's clips, and fires when they say so: on the ground a shot leaves at an event of
// the shoot clip, in the air at once.
class PlayerSpine : public Referable {
 public:
  static constexpr int TRACK_BODY = 0;
  static constexpr int TRACK_ACTION = 1;  // shots, blades, throws
  static constexpr int TRACK_AIM = 2;
  static constexpr int TRACK_HURT = 3;

  // A copy of a remote soldier ignores the events: its shots come over the network.
  PlayerSpine(PlayerMain& player, bool ignoreAnimationEvent);

  std::string targetAnimation;          // what the body should do
  std::string previousTargetAnimation;  // what it does
  float timeShooting = 0;               // level time at which the last shot began

  void OnInit();
  void OnUpdate(float deltaTime);
  bool FlipX() const;  // looks left
  void SetFlipX(bool flip);
  bool HasJustTurned() const;
  Ref<TrackEntry> GetEntry(int track) const;
  Bone FindBone(std::string_view name) const;

  void SetAim();
  void RemoveAim();
  void Attack();  // with the gun, or with the blade if somebody stands in its reach
  void EndShooting();
  void KeepShot(float seconds);  // until the gun is ready
  bool OwesShot() const;         // that he was asked for and that has yet to leave
  void StartAnimKnife();
  void StopAnimKnife();   // also a throw
  void StartThrow();      // after the blow that he is at
  void ForgetPresses();   // that he was still to obey
  void Reskin();          // takes the gun in use into the hands
  void Reskin(int rank);  // whose guns have that rank, whatever those of this game's player have
  void OnIdle(bool isLooping);
  void OnRun(bool isLooping);
  void OnHit();
  void OnDie();
  void OnVictory();
  void Stand();  // as if he had never done anything else
  void SetParachute(Vec2 posJump);
  bool hasParachute() const;
  // Lets the somersault end as his feet touch the ground.
  void LandIn(float seconds);
  void ResetAnimTarget();
  void SetAttachment();

  // Whether the track is still busy with its clip.
  bool IsBusy(int track) const;
  bool IsPlaying(int track, const std::string& clip) const;
  // In either pose: he may sit down meanwhile.
  bool IsPlayingThrow() const;
  bool IsPlayingBlow() const;

 private:
  void OnShooting(float deltaTime);
  void PutBladeAway();
  void HandleStart(TrackEntry& entry);
  void HandleEvent(TrackEntry& entry, const std::string& event);
  void HandleComplete(TrackEntry& entry);
  bool IsActing(const GunPlayer::Pose& pose) const;
  void Throw();
  void PlayStep();
  Skeleton& skeleton() const;
  GunPlayer& slot() const;
  KorrinWeapon& gun() const;

  PlayerMain& player_;
  Ref<TrackEntry> entryShooting_;  // the last shot or blow of a held trigger
  std::optional<int> rankOfGuns_;
  bool isInit_ = false;
  float shotKeptUntil_ = 0;    // level time
  float turnedAt_ = -1;        // level time
  bool isShotDue_ = false;     // in the clip that plays
  bool throwsNext_ = false;    // after a blow
  bool holdsGrenade_ = false;  // and is about to throw it
  size_t step_ = 0;
};

}  // namespace game
