#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "enemies/BaseEnemySpine.h"

namespace game {

// A soldier whose clips are known by name: how he dies depends on the weapon and where he looks.
// Only `Enemy33` is one; the other soldiers are `Infantry`.
class BaseHuman : public BaseEnemySpine {
 public:
  std::string attackAnim2;
  std::string deadAnim2;
  std::string deadAnim3;  // facing the player
  std::string deadAnim4;  // from behind
  std::string deadAnim5;  // by lightning or laser
  std::string deadAnimFire;
  bool isAutoRun = false;
  bool isEnemyTrack = false;
  std::vector<Vec2> arrPosHand;
  bool isTrucker = false;  // came in a truck

  void InitEnemy(const EnemyCharactor& DataEnemy, int Level) override;
  using BaseEnemySpine::SetDie;
  void SetDie(bool isByKorrin);
  const Clip* GetAnimDeath() const;
  void HideTexture();  // while he is far from the view

  void Collided(const Collision& collision) override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BaseHuman, (BaseEnemySpine),
                       (attackAnim2, deadAnim2, deadAnim3, deadAnim4, deadAnim5, deadAnimFire,
                        isAutoRun, isEnemyTrack, arrPosHand),
                       (), ())

 protected:
  enum Track { kBody, kAttack, kPower };

  bool Flip() const { return skeletonAnimation->flipX; }  // looks left
  static bool HasPlayBegun();

  const Clip* AttackAnim2 = nullptr;
  float Time_Reload_Attack = 0;  // level time of the last attack
  float TimeAutoDie = 0;         // s out of view after he was seen
  bool isJump = false;           // a marker has made him jump

 private:
  const Clip* DeathAnim2 = nullptr;
  const Clip* DeathAnim3 = nullptr;
  const Clip* DeathAnim4 = nullptr;
  const Clip* DeathAnim5 = nullptr;
  const Clip* DeathFire = nullptr;
};

}  // namespace game
