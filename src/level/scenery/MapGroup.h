#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/InScene.h"
#include "engine/Component.h"
#include "level/scenery/MapElement.h"

namespace game {

// All scenery of a level, piece by piece.
class MapGroup : public Component, public InScene<MapGroup> {
 public:
  static constexpr int kOrder = order::kCulling;

  std::vector<Ref<MapElement>> maps;  // if the scene names none, those below
  Vec2 offsetSize{2, 2};              // by how much the pieces reach out further, on each side

  void OnUpdate();
  void Adopt(SceneObject& scenery);  // into the piece for its place, which is made if need be
  void AtCreation() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(MapGroup, (), (maps, offsetSize), (), ())
};

}  // namespace game
