#pragma once

#include <array>
#include <boost/describe/class.hpp>

#include "bosses/frame/BossOnFoot.h"

namespace game {

class SkillBoss5_1;

// The Heavy Mech, a brawler: a laser to duck under and a blade; in its rage also a thrown fist and
// a stomp. What comes next is drawn by `HeavyMechOdds`.
class Boss5_1 final : public BossOnFoot {
 public:
  enum Skill { Laser, Cut, Boxing, Tramp };
  // The first seven can be drawn; they are what co-op sends.
  enum class EState { ATTACK, ATTACK_2, ATTACK_3, JUMP, IDLE, RUN, RUN_BACK, Begin, Down, DIE };

  Ref<SkillBoss5_1> lazerBoss, cutBoss, boxingBoss, trampBoss;
  Ref<Omen> landing;
  Ref<SceneObject> effJumpAnimator;  // dust, as it leaps and lands
  Ref<SceneObject> effWalkBack;
  int maxAttack = 3;  // in a row
  std::array<float, 4> ratioDamages{1, 1, 1, 1};
  std::array<float, 4> ratioSpeeds{1, 1, 1, 1};
  Asset<SoundClip> audioBanTrung, audioChemTrung;  // any weapon hits, the blade does
  Asset<SoundClip> audioBiBan;                     // it is hit
  Asset<SoundClip> audioTayDam;                    // the fist leaves

  Boss5_1();
  EState state() const { return EState{stateNumber()}; }
  void ChangeState();
  void ChangeState(int drawn);
  float GetDamage(Skill skill) const;
  float GetSpeed(Skill skill) const;

  BOOST_DESCRIBE_CLASS(Boss5_1, (BossOnFoot),
                       (lazerBoss, cutBoss, boxingBoss, trampBoss, landing, effJumpAnimator,
                        effWalkBack, maxAttack, ratioDamages, ratioSpeeds, audioBanTrung,
                        audioChemTrung, audioBiBan, audioTayDam),
                       (), ())

 private:
  // Overtaken: another device has sent the next state before it reached this one's soldier.
  enum class Fist { kHeld, kTossed, kFlying, kOvertaken };

  void InitBoss() override;
  int NextState() override;
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEnd() override {}
  void OnHit() override;
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;
  void OnClipEndWhenDead(const TrackEntry& entry) override;

  void WalkIn(float deltaTime);
  void Strike(SkillBoss5_1& weapon);
  void OnBoxing(float deltaTime);
  void FlyFist(float deltaTime);
  void TakeFistBack();
  void EndThrow();
  void Leap();
  void OnTramp(float deltaTime);
  void Approach(float deltaTime);
  void Retreat(float deltaTime);
  void Move(float x, float step);
  void OnAttack(Skill skill, IHealth& health);
  void PutWeaponsAway();
  void RaiseDust() const;

  bool isGround_ = false;
  bool isWaiting_ = false;  // its state is over, and the next is drawn on another device
  int attackCount_ = 0;     // in a row
  float timer_ = 0;         // s in this state
  Vec2 velocity_;           // of its fall at the start, then of its fist
  Fist fist_ = Fist::kHeld;
  Vec2 fistPlace_;
  float fistTime_ = 0;    // s since it ignited
  float fistFacing_ = 1;  // where the mech looked then
  Vec2 boxingLocalPos_;
  Vec2 targetMove_;          // of the fist, or the top of the leap
  Vec2 targetDown_;          // where it lands
  float timeStartDown_ = 0;  // s into the leap
};

}  // namespace game
