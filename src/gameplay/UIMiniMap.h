#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/ui/Image.h"

namespace game {

// Shows how far the player has come.
class UIMiniMap : public Component {
 public:
  bool isInit = false;
  float percent_distance_completed = 0;  // the furthest so far, 0 to 0.99
  Ref<SceneObject> track;
  Ref<UiRect> mmPlayer;
  std::vector<Asset<Sprite>> spriteIcons;  // a boss at the end, and none
  Ref<Image> imgIcon;

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(UIMiniMap, (), (track, mmPlayer, spriteIcons, imgIcon), (), ())

 private:
  void Begin();
  // Of the map that lies behind the player, or of the fight; 0 where neither has an end.
  float PartDone();

  float climbed_ = 0;  // units, up or down
};

}  // namespace game
