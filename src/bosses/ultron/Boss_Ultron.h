#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "bosses/frame/BossFrame.h"
#include "bosses/parts/Blow.h"
#include "engine/Layers.h"

namespace game {

class AttackBox;

// A giant robot that stands in one place and goes through its attacks in a fixed order: lightning,
// a flying fist, rockets, stones from the sky, a slam, and a blast that sweeps the stones away.
class Boss_Ultron final : public BossFrame {
 public:
  enum class EState {
    Attack_1,  // the blast
    Attack_2,  // the slam
    Attack_3,
    Attack_4,    // lightning
    Attack_5,    // the flying fist
    Attack_3_1,  // rockets
    Attack_3_2,
    Attack_3_3,
    Attack_Pow,  // stones
    Die,
    Die_1,
    Hit,
    Idle,
    Start,
    Weakly_1,  // it staggers, and comes back enraged
    Weakly_2,
    Weakly_3,
  };

  std::string boneHead, boneBody, boneHand;
  std::string boneBulletAttack1, boneBulletAttack5;
  std::string boneGun0, boneGun1;             // muzzle and rear
  std::array<std::string, 4> listBoneRocket;  // two muzzles, then their rears
  Ref<BoxCollider> headerBox;
  Ref<AttackBox> attackBoxBullet1, attackBoxBullet5, attackBoxHand;
  LayerMask maskGround;
  float coolDownReloadAttack4 = 0.5f;  // s between two bolts
  std::function<void()> OnDead;        // in the tutorial, which ends the level itself

  Boss_Ultron();
  EState state() const { return EState{stateNumber()}; }
  void CreateRemoteSkyStone(float x, float y);

  BOOST_DESCRIBE_CLASS(Boss_Ultron, (BossFrame),
                       (boneHead, boneBody, boneHand, boneBulletAttack1, boneBulletAttack5,
                        boneGun0, boneGun1, listBoneRocket, headerBox, attackBoxBullet1,
                        attackBoxBullet5, attackBoxHand, maskGround, coolDownReloadAttack4),
                       (), ())

 private:
  void InitBoss() override;
  int NextState() override { return static_cast<int>(ChooseState()); }
  void UpdateBoss(float deltaTime) override;
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;
  void OnClipEndWhenDead(const TrackEntry& entry) override;

  EState ChooseState() const;
  void Enrage();
  void FollowHead();
  void SummonShips(float deltaTime);
  void Slam();
  void DrawInFront(bool isInFront);
  void ShootLightning(float deltaTime);
  void FireRocket();
  void MarkStones();
  void DropMarkedStones(float deltaTime);
  std::optional<Vec2> WarnOnGround(Vec2 from, float depth) const;
  void DropStone(Vec2 place);
  void ShatterStones();
  Bone BoneOf(const std::string& name) const { return skeletonAnimation->FindBone(name); }

  EState nextAttack_ = EState::Attack_4;
  bool isEnraged_ = false;
  Bone head_;
  std::pair<std::string, int> sortingAtRest_;
  Blow blow_;
  bool isGunFiring_ = false;
  float timeToBolt_ = 0;  // s
  int nextRocket_ = 0;    // muzzle
  int entranceSounds_ = 0;
  Vec2 slamStone_;  // where it will fall
  bool hasMarkedStones_ = false;
  std::vector<Vec2> markedStones_;
  float timeToStones_ = 0;             // s
  float timeToShip_ = 0;               // s
  std::vector<Ref<BaseEnemy>> ships_;  // alive
};

}  // namespace game
