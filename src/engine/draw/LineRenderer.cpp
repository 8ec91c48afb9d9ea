/*
 * Turns points into a ribbon, laid afresh for each drawing and each question about bounds.
 */
#include "engine/draw/LineRenderer.h"

#include "engine/SceneObject.h"

namespace engine {

void LineRenderer::Lay() const {
  ribbon_.Clear();
  const Affine pose = isLocal ? object().pose() : Affine();
  // At least 1, so that a single point gives 0 / 1 and not 0 / 0.
  const float last = points.size() > 1 ? static_cast<float>(points.size() - 1) : 1;
  for (size_t i = 0; i < points.size(); ++i)
    ribbon_.Add(pose.Point(points[i]), width,
                Lerp(startColor, endColor, static_cast<float>(i) / last));
}

Rect LineRenderer::Bounds() const {
  Lay();
  return ribbon_.Bounds();
}

void LineRenderer::Draw(Painter& painter) {
  Lay();
  ribbon_.Draw(painter, materials);
}

}  // namespace engine
