/*
 * Writes one part of a pack into its labels and icon, with the amount as x and a number, such as
 * x5.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "progression/shop/PackInforData.h"

namespace game {

// Small displays for the parts of a pack.

class ItemBooster : public Component {
 public:
  std::vector<Asset<Sprite>> sprites;
  Ref<Image> imgIcon;
  Ref<Label> txtValue;

  void Show(const ItemBoosterData& booster) {
    // The sprites must be ordered by booster ID; at() throws for an ID that has none.
    imgIcon->sprite = sprites.at(booster.ID);
    txtValue->text = Text('x', booster.Value);
  }

  BOOST_DESCRIBE_CLASS(ItemBooster, (), (sprites, imgIcon, txtValue), (), ())
};

class ItemCoin : public Component {
 public:
  Ref<Label> txtValue;

  void Show(int value) { txtValue->text = Text('x', value); }

  BOOST_DESCRIBE_CLASS(ItemCoin, (), (txtValue), (), ())
};

}  // namespace game
