/*
 * Shows an item's picture, backdrop and amount in one line, taking the sprites from the shared
 * PopupManager.
 */
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "progression/popups/PopupManager.h"

namespace game {

// One reward of a rank, as a plain line.
class RankRewardItem : public Component {
 public:
  Ref<Image> imgItem, imgBG;
  Ref<Label> txtValue;

  void Show(int value, Item item) {
    const PopupManager& popups = *PopupManager::Instance();
    object().Switch(true);
    // The item's own number picks its picture, while the backdrop goes by what GetRankItem makes
    // of the item.
    imgItem->sprite = popups.sprite_Item.at(static_cast<size_t>(item));
    imgBG->sprite = popups.sprite_BGRankItem.at(PopupManager::GetRankItem(item));
    txtValue->text = Text(value);
  }
  void Off() { object().Switch(false); }

  BOOST_DESCRIBE_CLASS(RankRewardItem, (), (imgItem, imgBG, txtValue), (), ())
};

}  // namespace game
