/*
 * Draws a beam through the points given and makes its texture flow. OnShow switches the line on,
 * copies the points, moves the glows to the first and last of them if useFx is set, and gives all
 * layers the same offset.
 */
#include "fx/LaserHandMade.h"

#include <array>

#include "engine/Log.h"
#include "engine/SceneObject.h"

namespace game {

// Owners set a beam up before it was ever switched on.
LineRenderer& LaserHandMade::line() {
  if (!lineRenderer) lineRenderer = object().Find<LineRenderer>();
  return *lineRenderer;
}

void LaserHandMade::OnShow(float deltaTime, Vec2 startPos, Vec2 endPos) {
  OnShow(deltaTime, std::array{startPos, endPos});
}

void LaserHandMade::OnShow(float deltaTime, std::span<const Vec2> listPos) {
  line().Switch(true);
  line().points.assign(listPos.begin(), listPos.end());
  if (useFx && !listPos.empty()) {
    if (startTransEff) startTransEff->SetPosition(listPos.front());
    if (endTransEff) endTransEff->SetPosition(listPos.back());
  }
  // Counts on from the first layer, so there must be one: at speed 1 and 0.02 s, x goes from 0 to
  // -0.02.
  offset = material().offset - Vec2{speedChangeOffset * deltaTime, 0};
  for (Material& layer : line().materials) layer.offset = offset;
}

void LaserHandMade::SwitchEffects(bool on) {
  ActiveEffStart(on);
  ActiveEffEnd(on);
  useFx = on;
}

void LaserHandMade::ActiveEffStart(bool on) {
  if (startTransEff) startTransEff->Switch(on);
}

void LaserHandMade::ActiveEffEnd(bool on) {
  if (endTransEff) endTransEff->Switch(on);
}

void LaserHandMade::SetMainMaterials(int id) {
  if (id < 0 || id >= std::ssize(materials))
    return Log::Warning(object().Path(), " has no material ", id);
  material() = materials[id];
}

}  // namespace game
