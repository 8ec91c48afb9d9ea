/*
 * Swaps one backdrop for the other when the gate starts to open the new map.
 */
#include "level/scripts/Level17.h"

#include "engine/SceneObject.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/gates/GateCampaign.h"
#include "level/scenery/ParallaxLayer.h"

namespace game {

void Level17::AtStart() {
  gate->OnOpenNewMapStarted.Add(this, [this] {
    isInit = true;
    Layer1->object().Switch(false);
    Layer2->object().Switch(true);
    // Outside Endless a layer that starts leaves a taken place alone, so the camera has to be
    // given the new one here.
    LevelCamera().parallaxLayer1 = Layer2;
  });
}

}  // namespace game
