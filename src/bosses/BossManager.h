#pragma once

#include "enemies/BaseEnemy.h"

namespace game {

// The boss at the end of a level.
class BossManager : public Component {
 public:
  Ref<BaseEnemy> Boss;    // absent in a level without one
  Ref<BaseEnemy> Boss32;  // fights from the start

  virtual void Init() = 0;
  virtual void CreateBoss() = 0;
  virtual bool IsFighting() const = 0;
  virtual void ShowLineBloodBoss(float hpCurrent, float HP) = 0;
};

}  // namespace game
