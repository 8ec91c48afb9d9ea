#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/draw/SpriteRenderer.h"
#include "level/camera/CameraController.h"

namespace game {

// A piece of a level's scenery, which is there only while the camera is near.
class MapElement : public Component {
 public:
  bool isPreview = false;                // stays while it lies ahead of the camera
  bool canControlSpriteVisible = false;  // its sprites are switched one by one
  bool canMove = false;                  // they move while the level runs
  std::vector<Ref<SpriteRenderer>> listSprite;
  std::vector<ViewPos> listViewPos;  // where each of them is

  void CaculatorViewPos(int spriteId);
  void CheckMapView();
  void OnUpdate(Vec2 SizeOffset);

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(MapElement, (), (isPreview, canControlSpriteVisible, canMove), (), ())

 private:
  bool IsNear(Vec2 SizeOffset) const;
  bool IsAhead() const;
};

}  // namespace game
