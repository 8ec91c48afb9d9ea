#pragma once

#include <optional>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Layers.h"
#include "level/camera/CameraController.h"

namespace engine {
class Skeleton;
}

// Small things that many bosses do.
namespace game::stagecraft {

// One explosion of a boss's death.
struct DeathBlast {
  Ref<SceneObject> at;
  Vec2 offset;
  float wait = 0;  // s until the next
  float scale = 1;
  std::optional<CameraController::ShakeType> shake;
};
Routine ShowBlasts(std::vector<DeathBlast> blasts);

// Lays the clip "rage" over all others, from now on.
void ShowRage(Skeleton& skeleton);

// Turns a boss that is drawn looking right, and with it everything below its child "Front".
void Face(Skeleton& skeleton, bool looksRight);

// Moves it to the side by at most `step`. True once it is there.
bool StepToward(SceneObject& object, float x, float step);

// Keeps a mark level on the ground, however that which carries it flies and turns.
void Pin(SceneObject& mark, Vec2 place);

}  // namespace game::stagecraft
