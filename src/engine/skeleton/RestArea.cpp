/*
 * Poses the data with no clip applied and unites the boxes of the first skin's pictures in
 * world-free space, slot by slot. Slots that show nothing, or whose picture has no sprite, add
 * nothing.
 */
#include "engine/skeleton/RestArea.h"

#include "engine/draw/Painter.h"
#include "engine/skeleton/SkeletonPose.h"

namespace engine {

Rect RestArea(const Asset<SkeletonData>& data, bool withHidden) {
  SkeletonPose pose(data);
  pose.Finish(0, std::nullopt);
  std::optional<Rect> whole;
  for (int i = 0; i < std::ssize(data->slots); ++i) {
    const SkeletonData::Slot& slot = data->slots[i];
    if (slot.shows == SkeletonData::kNone) continue;
    if (!withHidden && pose.SlotColor(i).a <= 0) continue;
    const SkeletonData::Picture& picture = data->skins[0].pictures[slot.shows];
    if (!picture.sprite) continue;
    const Rect area = BoundsOf(picture.sprite->Area(), pose.Bone(slot.bone) * picture.place);
    // The first box starts the union, so the origin is not drawn in.
    whole = whole ? whole->With(area.min).With(area.max) : area;
  }
  return whole.value_or(Rect());
}

}  // namespace engine
