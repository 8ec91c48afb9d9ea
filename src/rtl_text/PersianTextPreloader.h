#pragma once

#include <string>
#include <string_view>

#include "core/Game.h"
#include "engine/ui/TextLayout.h"

namespace game {

// Stands between every label and its drawing, in every language: whoever fills a label gives it the
// text in typing order. Digits stay as they were written, and a text that is fixed is left alone.
struct PersianTextPreloader {
  static void PreloadPersianProcessing() { TextLayout::toVisual = PreProcessTexts; }
  // Fixes each line that has Persian letters for itself, so that the first one stays on top.
  static VisualText PreProcessTexts(const std::string& text);

  static bool NeedsPersianFix(std::string_view text);
  static bool HasPresentationForms(std::string_view text);
};

}  // namespace game
