/*
 * Starts a stone's sound and switches the stone off once it is far below the view or left of it.
 */
#include "level/traps/Dalan.h"

#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"

namespace game {

void Dalan::OnInit() { PlayIfHeard(mAudio); }

void Dalan::EachFrame() {
  constexpr float kLost = 12;  // units below the view, or behind it
  const ViewPos& view = LevelCamera().viewPos;
  const Vec2 place = object().position();
  // Stones above the view or to its right stay on.
  if (place.y < view.minY - kLost || place.x < view.minX - kLost) object().Switch(false);
}

}  // namespace game
