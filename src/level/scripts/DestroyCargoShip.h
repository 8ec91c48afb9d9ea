#pragma once

#include <array>
#include <boost/describe.hpp>
#include <vector>

#include "core/Game.h"
#include "enemies/waves/AutoSpawnEnemies.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/camera/NumericBoundaries.h"
#include "engine/physics/Collider.h"
#include "level/layout/Carrier.h"

namespace game {

// After the fight on a ship a second one takes the player on. On the harder difficulties it comes
// late, while the first one burns and sinks. The ships' places count from their parent.
class DestroyCargoShip : public Component, public Carrier {
 public:
  std::vector<Ref<SceneObject>> tfExplosion;
  Ref<SceneObject> tfCargoShip, tfCargoShip2;
  Vec2 posCargoShip2;
  std::vector<Ref<Collider>> arrCollider2D;  // the deck that sinks
  Ref<SpawnEnemy::AutoSpawnEnemies> autoSpawnEnemies;
  std::array<Ref<SceneObject>, 3> revivals;  // before, during and after the change of ships
  bool isInit = false;                       // it burns
  bool isRemoveCargoShip1 = false;           // it sinks

  Way WayOfRide() const override;

  void AtStart() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(DestroyCargoShip, (),
                       (tfExplosion, tfCargoShip, tfCargoShip2, posCargoShip2, arrCollider2D,
                        autoSpawnEnemies, revivals),
                       (), ())

 private:
  void ChangeShips();
  Routine Burn();
  void Sink();
  void ReviveAt(size_t place);

  ViewHold hold_;                // a pier behind the sunk ship would lead nowhere
  float timeDelayExplosion = 0;  // level time of the last one
};

}  // namespace game
