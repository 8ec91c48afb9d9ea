#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <string>

#include "bosses/frame/BossFrame.h"
#include "bosses/ufo/SkillHut_Boss5_2.h"
#include "bosses/ufo/SkillSet_Boss5_2.h"
#include "enemies/boxes/BoxUnit.h"

namespace game {

// The UFO falls when its eight units are shot down; its health is the sum of theirs. It goes round:
// bolts from the units, a wave of small ships, a rest, the tractor beam. Its object is the point
// below the hull to which the beam draws.
class Boss5_2 final : public BossFrame {
 public:
  static constexpr int kUnits = 8;
  enum class EState { Arrive, Set, Mini, Idle, Hut, Die };
  enum class Skill { Set, Hut, Mini };

  Vec2 posBegin;  // where it hovers
  std::array<Ref<Skeleton>, kUnits> skeletonAnimations;
  std::array<Ref<BoxUnit>, kUnits> listBoxUnit;
  std::array<Ref<SkillSet_Boss5_2>, kUnits> listSet;
  Ref<Skeleton> cockpit;
  Ref<SkillHut_Boss5_2> hutCollider;
  std::array<float, 2> ratioDamages{1, 1};  // by skill
  int numberMiniBossPerOne = 2;
  float timeSlowWhenHut = 1;  // s
  float minusSpeedAffterHut = 0.25f;

  Boss5_2();
  EState state() const { return EState{stateNumber()}; }
  float GetDamage(Skill skill) const;
  void OnHitDamge(int unit, float damage);
  // No bullet gets here. Whatever else does goes through the units, one after the other.
  void AddHealthPoint(float hp, EWeapon weapon) override;
  void CreateMiniBoss();

  BOOST_DESCRIBE_CLASS(Boss5_2, (BossFrame),
                       (posBegin, skeletonAnimations, listBoxUnit, listSet, cockpit, hutCollider,
                        ratioDamages, numberMiniBossPerOne, timeSlowWhenHut, minusSpeedAffterHut),
                       (), ())

 private:
  void InitBoss() override;
  int NextState() override;
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override {}  // its routines end its states
  void OnHit() override {}
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;

  // Shows where a bolt will strike, to whoever must still step aside.
  void Mark(int unit, float secondsToShot);
  void MarkFirstSalvo(float secondsToShot);
  int WholeUnitFrom(int unit) const;  // or the last one
  Routine Volleys();
  bool PlayAnimationSet(int unit);  // false if it is no more
  Routine Bolt(int unit);
  Routine LaunchShips();
  Routine Suck();
  void HurtUnit(int unit, float damage, EWeapon weapon);
  void Wreck(int unit);
  void Enrage();

  std::array<float, kUnits> listHpUnitBoss_{};
  float hpPerOneUnit_ = 0;
  int countUnitDie_ = 0;
  float timeSetOne_ = 0.8f;  // s between two volleys
  float stateTime_ = 0;      // s
};

}  // namespace game
