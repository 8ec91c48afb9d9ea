#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/CachingComponent.h"

namespace game {

// A special gun that lies in the level. Whoever takes it has it for the rest of the fight.
class ItemGun : public CachingComponent {
 public:
  std::vector<Ref<SceneObject>> objGunItem;  // by gun
  int ID = -1;                               // of the gun
  bool ShowOnStart = false;                  // it is part of the scene
  bool ShowRandom = false;                   // then it is any gun

  void Show(int id);
  void OnUpdate(float deltaTime);

  void AtCreation() override;
  void TriggerEntered(Collider& other) override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(ItemGun, (), (objGunItem, ID, ShowOnStart, ShowRandom), (), ())

 private:
  bool isInit_ = false;  // shown
  float timeClear_ = 0;  // s since then
};

}  // namespace game
