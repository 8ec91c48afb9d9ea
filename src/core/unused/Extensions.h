/*
 * Thin static helpers that hand over to the engine's own rotation, layer masks and component
 * search.
 */
#pragma once

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Layers.h"
#include "engine/SceneObject.h"
#include "engine/ui/UiRect.h"

namespace game {

struct VectorUtils {
  static Vec2 Rotate(Vec2 v, float degrees) { return Rotated(v, degrees); }
};

struct LayerExtensions {
  // Layers beyond the count wrap round to the low ones, which works only while kCount is a power
  // of two.
  static bool Contains(LayerMask mask, int layer) { return mask.Has(layer & (Layers::kCount - 1)); }
};

struct ComponentExtensions {
  // Absent outside the interface.
  static Ref<UiRect> rectTransform(const Component& component) {
    return component.object().Find<UiRect>();
  }
};

}  // namespace game
