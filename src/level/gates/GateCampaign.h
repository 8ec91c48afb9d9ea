#pragma once

#include <boost/describe.hpp>
#include <string>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Event.h"
#include "engine/SceneObject.h"

namespace game {

class MapGroup;

// The player runs through it by himself, the view goes dark, and he stands in the next part of the
// level.
class GateCampaign : public Component {
 public:
  Event<> OnOpenNewMapStarted;  // in the dark
  Event<> OnOpenNewMapEnded;    // whoever listens must let play go on
  Ref<SceneObject> RestartPos;
  bool isStartRun = false;
  float posMaxCamera = 0;
  Ref<MapGroup> mapGroup;                  // else the level's
  Ref<SceneObject> tfParentPath2;          // the next part is built beside it
  std::string pathMap = "Map/Map1/Path2";  // its template; empty if it stands in the scene
  bool isSkipCheckpoint = false;

  void StartRun();  // the controls go, and he runs to the right
  void ShowNewStart();

  void AtStart() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(GateCampaign, (),
                       (RestartPos, posMaxCamera, mapGroup, tfParentPath2, pathMap,
                        isSkipCheckpoint, ShowNewStart),
                       (), ())

 private:
  void ChangePlace();
  void BuildNextPart();
};

}  // namespace game
