#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/Copies.h"
#include "core/Game.h"
#include "core/InScene.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "level/traps/Dalan.h"

namespace game {

class BayChong;
class BayDap;
class BayPhunLua;
class DalanManager;
class TrapGround;

// Drives those traps of a level that keep time only while the game runs. It finds them by itself.
class TrapManager : public Component, public InScene<TrapManager> {
 public:
  bool isinit = false;
  std::vector<Ref<DalanManager>> dalanManager;
  std::vector<Ref<BayChong>> ListBayChong;
  std::vector<Ref<TrapGround>> ListTrapGround;
  std::vector<Ref<BayDap>> ListBayDap;
  std::vector<Ref<BayPhunLua>> listPhunLua;  // they step themselves

  void OnInit();
  void OnUpdate(float deltaTime);
  void OnDestroyObject() { isinit = false; }
  void CreateDalan(Vec2 place);

  BOOST_DESCRIBE_CLASS(TrapManager, (), (), (), ())

 private:
  Copies<Dalan> ListDaLan;
};

}  // namespace game
