/*
 * Scrolls the texture of each named layer in proportion to the object's own position.
 */
#include "tools/RangeBackdrop.h"

#include "engine/SceneObject.h"
#include "engine/draw/MeshRenderer.h"

namespace game {

void RangeBackdrop::AfterUpdates() {
  for (const auto& [name, speed] : speeds) {
    const Ref<SceneObject> layer = object().Child(name);
    Material& material = layer->Find<MeshRenderer>()->material;
    // A layer 20 wide with a tiling of 4 shows pictures 5 wide, so at position 10 and speed 0.5
    // the offset is 1.
    const float pictureWidth = layer->scale().x / material.tiling.x;
    material.offset.x = speed * object().position().x / pictureWidth;
  }
}

}  // namespace game
