#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/Game.h"
#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

class BayCau;

// Drives the platforms of a level, and lets them start with a blast if the level wants one.
class BayCauManager : public Component, public InScene<BayCauManager> {
 public:
  enum E_Eff_Type {
    None = -1,
    Eff_0 = 0,
    Eff_3 = 3,
    Eff_4,
    Eff_5,
    Eff_6,
    Eff_8 = 8,
    Eff_Spine = 10
  };
  BOOST_DESCRIBE_NESTED_ENUM(E_Eff_Type, None, Eff_0, Eff_3, Eff_4, Eff_5, Eff_6, Eff_8, Eff_Spine)

  E_Eff_Type fallingEff = None, movingEff = None, spinningEff = None;
  std::vector<Ref<BayCau>> bayCaus;  // else all of the scene

  void InitBayCau();
  static void AddFallingAction(int type, BayCau& bay);

  void AtStart() override { InitBayCau(); }
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(BayCauManager, (), (fallingEff, movingEff, spinningEff, bayCaus), (), ())
};

}  // namespace game
