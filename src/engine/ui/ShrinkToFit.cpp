/*
 * Scales its object by the parent's width over its own, at most 1: 900 over 1200 gives 0.75.
 */
#include "engine/ui/ShrinkToFit.h"

#include <algorithm>

namespace engine {

void ShrinkToFit::Arrange() {
  const float scale = std::min(UiRect::Of(*object().parent()).Width() / rect().Width(), 1.0f);
  object().SetLocalScale({scale, scale});
}

}  // namespace engine
