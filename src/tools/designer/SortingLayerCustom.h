/*
 * Applies a sorting layer and an order to a renderer, both when the component is added and at each
 * later change. The layer's name is looked up in the list that Drawing holds, with the enum value
 * as the index.
 */
#pragma once

#include <algorithm>
#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Painter.h"
#include "tools/designer/Authoring.h"

namespace game {

// Puts a renderer on a sorting layer, chosen by its place in the project's list.
class SortingLayerCustom : public Authoring {
 public:
  // The values serve as indices into the layer list, so their order matters and must follow that
  // list.
  enum class ELayerSorting {
    Default,
    Background,
    Forceground,
    GUI_F,
    Gameplay,
    GUI_P,
    Tutorial,
    Loading
  };
  BOOST_DESCRIBE_NESTED_ENUM(ELayerSorting, Default, Background, Forceground, GUI_F, Gameplay,
                             GUI_P, Tutorial, Loading)

  Ref<Drawable> renderer;  // without one, that of its own object
  ELayerSorting sortingLayer{};
  int sortingOrder = 0;

  void WhenAdded() override { WhenChanged(); }
  void WhenChanged() override {
    if (!renderer) renderer = object().Find<Drawable>();
    const std::vector<std::string>& layers = world().Get<Drawing>().sortingLayers();
    // A value past the end takes the last layer: with five layers, Tutorial (6) becomes index 4.
    // For an empty list, size() - 1 wraps to the largest size_t and at() throws.
    renderer->sortingLayer =
        layers.at(std::min(static_cast<size_t>(sortingLayer), layers.size() - 1));
    renderer->sortingOrder = sortingOrder;
  }
  // Shows the fields of the renderer, not those of this tool, so the layer appears as it was
  // applied.
  Json Inspect() const override { return AllFields(*renderer); }

  BOOST_DESCRIBE_CLASS(SortingLayerCustom, (), (renderer, sortingLayer, sortingOrder), (), ())
};

}  // namespace game
