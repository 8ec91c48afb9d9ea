#pragma once

#include <span>

#include "tools/ProvingGround.h"
#include "weapons/EWeapon.h"

namespace game {

class CacheGunProfile;

struct GunKind {
  std::string_view name;
  bool isSpecial;
  int id;  // in its slot
  EWeapon weapon;
};
std::span<const GunKind> GunKinds();

// A special gun falls on the soldier, who picks it up.
SceneObject& DropGun(const GunKind& kind);

// The proving ground, for trying out guns.
class ArmedGround : public ProvingGround {
 public:
  // A main gun comes from the saved game; a special one is picked up from a gift.
  void Arm(const GunKind& kind, int rank);
  static CacheGunProfile& gun();  // in his hands
  BaseEnemy& SpawnRifleman(float x);
  void Hold(Key key, bool isDown);
};

}  // namespace game
