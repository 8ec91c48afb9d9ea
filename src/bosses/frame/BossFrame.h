#pragma once

#include <boost/describe/class.hpp>
#include <map>
#include <string>
#include <vector>

#include "bosses/BaseBoss.h"
#include "bosses/frame/BossParts.h"
#include "bosses/frame/BossSettings.h"
#include "engine/Event.h"
#include "engine/skeleton/Bone.h"

namespace engine {
class SoundClip;
}

namespace game {

class BoxBoss1_3;
class SyncBossState;

inline Event<const BossQuest&> bossBeaten;

// What all bosses do alike: stats, pausing, the cycle of states, being hit, rewards and the way out
// of the level. A boss steps itself, and fills in the protected operations; `Boss_Ultron` shows
// how.
//
//   Init -> InitBoss -> OnStartState -> OnUpdateState ... -> Advance -> NextState -> OnStartState
//   ... the last hit -> Die -> Disarm, Fall, DeathSequence -> EndLevel
class BossFrame : public BaseBoss {
 public:
  Ref<Skeleton> skeletonAnimation;
  std::map<std::string, Asset<SoundClip>> clips;  // by a state's clip: heard when it begins
  // What the player's side shoots at: colliders of its own, or boxes that stand in for it.
  std::vector<Ref<Collider>> hitColliders;
  std::vector<Ref<BoxBoss1_3>> boxBoss;

  // On what his table gives him: his template's, times those of the campaign level that he ends.
  float healthFactor = 1;
  float damageFactor = 1;

  bool IsRemoteBoss = false;     // the copy on another player's device draws the states
  Ref<SyncBossState> syncState;  // absent outside co-op

  explicit BossFrame(const BossSettings& settings) : settings_(settings) {}
  const BossSettings& settings() const { return settings_; }
  int stateNumber() const { return state_; }
  const BossState& stateNow() const { return settings_.states[state_]; }
  float MaxHP() const { return cacheEnemy->HP; }
  bool IsDead() const { return State == DIE; }

  // Makes what it brings once, so that the fight does not wait for it.
  void MakeReady() const;
  // Throws if its stats or its clips are missing.
  void Init() final;
  void AddHealthPoint(float hp, EWeapon weapon) override;
  void Hit(float damage) override;
  void Die();        // only the first call counts
  void CeaseFire();  // for good, alive or dead
  void Pause(bool pause) final { OnPause(pause); }
  void PauseGame() { Pause(true); }
  void ResumeGame() { Pause(false); }

  void ChangeBossTarget(int actorNumber);
  int GetRandomKorrinActorNumber() const;  // without any soldier, that of the target
  // Takes over what another device has drawn. A state that does not exist is ignored.
  void FollowState(int state, int actorNumber);
  void FollowHit(float hp);  // that landed on another device
  void TakeOver();           // from a device that has left

  void EachFrame() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(BossFrame, (BaseBoss),
                       (skeletonAnimation, clips, hitColliders, boxBoss, healthFactor,
                        damageFactor),
                       (), ())

 protected:
  // The stats are loaded. Finds bones and enters the first state.
  virtual void InitBoss() = 0;
  // The only place where the next state is drawn.
  virtual int NextState() = 0;
  // One frame of the fight: the state's step, then that of the parts.
  virtual void UpdateBoss(float deltaTime);
  // Plays the state's clip and sound. What overrides it ends with this one.
  void OnStartState() override;
  // Of the clip on track 0, while it lives. Unless told otherwise, a clip's end ends its state.
  virtual void OnClipEvent(const std::string& /*name*/) {}
  virtual void OnClipEnd();
  // After a hit that it survives.
  void OnHit() override;
  void OnPause(bool pause) override;
  virtual bool EndsLevel() const { return true; }  // with its death
  // Ends whatever could still hurt: parts, attack boxes, bullets, and holds on the player's side.
  virtual void Disarm();
  // It is dead: shows it.
  virtual void Fall() = 0;
  virtual float FallsAt() const { return GetPosition().x; }
  // Blasts at its aim points, faster and faster, and then `EndLevel`.
  virtual Routine DeathSequence();
  virtual void OnClipEndWhenDead(const TrackEntry& /*entry*/) {}

  // The state begins in the next frame.
  template <class EState>
  void Enter(EState state) {
    state_ = static_cast<int>(state);
    loops_ = 0;
    OnChangeState();
  }
  // The same, with its clip playing at once: for the entrance and the death.
  template <class EState>
  void EnterNow(EState state) {
    Enter(state);
    OnStartState();
  }
  // Goes on to `NextState`, with a new target, and tells the other devices.
  void Advance();
  int loops() const { return loops_; }  // how often the state's clip has ended
  void PlayStateSound() const;
  // Whether the player's side can aim at it and hit it; at first it cannot.
  void Expose(bool isExposed);
  void TakeHit(float hp, EWeapon weapon);  // wherever it landed
  void ShowHealth() const;
  void EndLevel();  // only the first call counts

  Vec2 TargetPosition() const;
  Vec2 TargetOrigin() const;  // where shots should go
  // One who has just been set up from a table of his own hits as much harder as the boss does.
  // `health` and `damage` are what he shall have of his own.
  void Enlist(BaseEnemy& helper, float health = 1, float damage = 1) const;
  static float Whole(float value);  // the nearest; halves go to the even one

  int _level = 0;                     // the difficulty
  Ref<SceneObject> _korrinTransform;  // whom it is after
  BossParts parts_;

 private:
  struct Paused {
    Ref<Skeleton> skeleton;
    float timeScale = 1;
  };

  void TakeStrengthOfLevel();
  void LoadBossData();
  void CheckClips() const;
  void Listen();
  void InitBoxBoss();
  bool Acts() const;
  void CountHitForDrop();
  static void SecureWin();
  Routine ShowWhole();
  void Reward();
  Routine AnnounceUnlock(EBoss slot) const;

  const BossSettings& settings_;
  int state_ = 0;
  int loops_ = 0;
  int hits_ = 0;  // since the last drop
  int targetActor_ = 0;
  bool isSetUp_ = false;
  bool isExposed_ = false;
  bool waitsForState_ = false;  // from the device that draws them
  bool hasEndedLevel_ = false;
  std::vector<Paused> skeletons_;
};

}  // namespace game
