#pragma once

#include "menus/shell/CardBase.h"
#include "progression/popups/PopupBase.h"

namespace game {

// How much of something is needed, how much the player has, and where he gets more.
class PopupInformation : public PopupBase {
 public:
  enum Source { Crates, Packs, LuckySpin, StarChests, ItemShop, Gifts };
  BOOST_DESCRIBE_NESTED_ENUM(Source, Crates, Packs, LuckySpin, StarChests, ItemShop, Gifts)
  static std::vector<Source> SourcesOf(Item item);

  int indexMap_StarGift = 0;  // where the star chests' button leads
  int indexDifficult_StarGift = 0;
  std::vector<Ref<CardBase>> card_ListInfor;  // by source
  Ref<CardBase> card_Solo;
  Ref<Label> txtNote;

  using PopupBase::Show;
  void Show(Item itemTarget, int amountNeed);
  // He cannot pay. Without a note, it says what he lacks.
  void ShowWarning(Item itemTarget, int amountNeed, const std::string& note = {});
  void BtnInfor(int source);

  BOOST_DESCRIBE_CLASS(PopupInformation, (PopupBase),
                       (card_ListInfor, card_Solo, txtNote, BtnInfor), (), ())

 private:
  void OpenStarChests() const;
};

}  // namespace game
