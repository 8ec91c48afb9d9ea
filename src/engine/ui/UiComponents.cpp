/*
 * Lets scene files spell anchors as four numbers, as the name of an edge or "Fill", or as a spot,
 * and enters the interface components in the catalogue with one call. The forms are tried in that
 * order, and whichever fits fills both corners of the anchors.
 */
#include "engine/ui/UiComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Column.h"
#include "engine/ui/Grid.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/RecycledList.h"
#include "engine/ui/Row.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShrinkToFit.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextInput.h"
#include "engine/ui/ToggleGroup.h"
#include "engine/ui/TouchButton.h"
#include "engine/ui/TouchStick.h"
#include "engine/ui/WorldLabel.h"

namespace engine {

void ReadJson(const Json& json, Anchors& value, FieldContext& context) {
  static const std::map<std::string, Anchors> stretched = {{"Fill", {{0, 0}, {1, 1}}},
                                                           {"TopEdge", {{0, 1}, {1, 1}}},
                                                           {"BottomEdge", {{0, 0}, {1, 0}}},
                                                           {"LeftEdge", {{0, 0}, {0, 1}}},
                                                           {"RightEdge", {{1, 0}, {1, 1}}}};
  // The four numbers become the two corners: [0, 0.5, 1, 0.5] gives min {0, 0.5} and max {1, 0.5},
  // which stretches across at half height.
  if (json.is_array()) {
    Rect area;
    ReadJson(json, area, context);
    value = {area.min, area.max};
    return;
  }
  const auto found = stretched.find(json.get<std::string>());
  if (found != stretched.end()) {
    value = found->second;
    return;
  }
  // A spot puts both corners on one point, so neither side stretches: "TopLeft" gives {0, 1}
  // twice.
  Spot spot{};
  ReadValue(json, spot, context);
  value = Anchors::At(spot);
}

void AddUiComponents() {
  Catalogue::Add<Button, Canvas, CanvasGroup, CanvasLayer, Column, Grid, Image, Label, Mask,
                 RawImage, RecycledList, Row, ScrollView, ShrinkToFit, Slider, TextInput, Toggle,
                 ToggleGroup, TouchButton, TouchStick, UiRect, WorldLabel>();
}

}  // namespace engine
