#pragma once

#include <boost/describe/class.hpp>
#include <string_view>
#include <vector>

#include "bosses/BaseBoss.h"

namespace game {

// Starts the boss of a play scene, and draws the bar of whoever is large enough to have one.
class BossManager : public Component {
 public:
  Ref<BaseBoss> Boss;                            // absent in a level without one
  Ref<BaseEnemy> Boss32;                         // fights from the start
  std::vector<Ref<SceneObject>> Points_Boss3_2;  // where that one stops

  void Init() {}
  // A level of the campaign that has none is won.
  void CreateBoss();
  void PlaceBoss() const;      // where he enters
  void Start(BaseBoss& boss);  // where he stands; if he cannot, the fight is called off
  bool IsFighting() const;
  // Whom the soldier fights now: also an escort of the level, while it is in view.
  Ref<BaseEnemy> Opponent() const;
  void ShowLineBloodBoss(float hpCurrent, float HP);
  // A fight that cannot begin ends with a message and the menu, never with a win.
  void CallOff(std::string_view reason);

  BOOST_DESCRIBE_CLASS(BossManager, (), (Boss, Boss32, Points_Boss3_2, CreateBoss), (), ())
};

}  // namespace game
