#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Copies.h"
#include "gameplay/UIMiniMap.h"
#include "level/pickups/Gift.h"
#include "level/pickups/ItemGun.h"

namespace game {

// What enemies and props leave behind besides coins.
class GiftsManager : public Component {
 public:
  bool IsInit = false;
  std::vector<int> listIDGunSpecial;  // special guns that the player owns

  void Init();
  void OnUpdate(float deltaTime);
  void Create(float x, float y, int kind);  // a gift box, by Gift::ETYPE
  void CreateItemWeapon(float x, float y);  // a special gun, by chance
  void DestroyObject();

  BOOST_DESCRIBE_CLASS(GiftsManager, (), (), (), ())

 private:
  bool IsHalfDone() const;

  Copies<Gift> gifts_;
  Copies<ItemGun> guns_;
  Ref<UIMiniMap> miniMap_;
  bool isDropGun_ = false;  // one has been dropped in this level
};

}  // namespace game
