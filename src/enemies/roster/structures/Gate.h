#pragma once

#include "enemies/roster/structures/Structure.h"

namespace game {

class GateCampaign;

// It bars the way, and calls soldiers in behind the player, until it is blown up.
class Gate final : public Structure {
 public:
  bool avaliablePass = false;  // the checkpoint can be cleared while it stands
  bool isAutoCreateEnemy = false;
  Ref<GateCampaign> gate;  // that the player runs through afterwards; else the view opens

  Gate() : Structure(ETypeEnemy::GATE, 900) {}
  void AutoCreateEnemy();
  void CreateEnemyKnife() { Release(ETypeEnemy::KNIFE); }
  void CreateEnemyGrenade() { Release(ETypeEnemy::GRENADES); }

  BOOST_DESCRIBE_CLASS(Gate, (Structure), (avaliablePass, isAutoCreateEnemy, gate), (), ())

 private:
  void OnStarted() override;
  void Stand(float deltaTime) override;
  Routine StartEffect() override;
  static void Release(ETypeEnemy kind);

  float timeCreateEnemy_ = 0;  // s since the last soldier
};

}  // namespace game
