#pragma once

#include <string>

#include "core/Game.h"
#include "engine/ui/TextLayout.h"

namespace game {

// Lets every label, in the interface and in the scene, show Persian as it is written. Whoever fills
// a label gives it the text in typing order.
struct UltimatePersianRTL {
  static void Initialize();

  // Fixes each line that has Persian letters for itself, so that the first one stays on top.
  static VisualText ToVisual(const std::string& text);
  // Whether Persian texts have Persian digits. It is a setting of its own, apart from the language
  // of the interface.
  static bool IsPersianActive();
};

}  // namespace game
