#pragma once

#include "enemies/roster/structures/Structure.h"

namespace game {

// A parked plane: only a target. Its wreck stays.
class MaybayMap final : public Structure {
 public:
  Ref<SceneObject> objMaybay1;  // whole
  Ref<SceneObject> objMaybay2;  // wrecked
  Ref<Collider> polygon;

  MaybayMap() : Structure(ETypeEnemy::MAY_BAY_DECORATE, 200) {}

  BOOST_DESCRIBE_CLASS(MaybayMap, (Structure), (objMaybay1, objMaybay2, polygon), (), ())

 private:
  Routine StartEffect() override;
};

}  // namespace game
