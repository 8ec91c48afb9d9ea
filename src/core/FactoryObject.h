#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

// Keeps copies of one object below itself, as many as were ever needed at once.
class FactoryObject : public Component {
 public:
  Ref<SceneObject> objBase;
  std::vector<Ref<SceneObject>> listObjs;

  // Shows the first `amount` copies, and makes those that are missing.
  void CreateObj(int amount);
  void DestroyAll();

  BOOST_DESCRIBE_CLASS(FactoryObject, (), (objBase, listObjs), (), ())
};

}  // namespace game
