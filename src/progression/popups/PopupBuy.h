#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/TextInput.h"
#include "progression/popups/PopupBase.h"
#include "progression/rewards/Item.h"

namespace game {

// Sells as many of something as the player chooses.
class PopupBuy : public PopupBase {
 public:
  enum class ItemType { Bullet, Bomb, Booster, Gacha };

  Ref<Label> txt_Title, txt_AmountCurrent, txt_Cost;
  Ref<TextInput> input_AmountBuy;
  Ref<Image> img_Money, img_Item;
  Ref<SceneObject> btn_Buy, obj_Bullet;
  std::vector<Ref<SceneObject>> aniGacha;  // by kind of crate
  int amountBuy = 1;

  using PopupBase::Show;
  // `index` counts within the kind. A `quantityMax` of 0 or less sets no limit to what he may own.
  void Show(ItemType type, int index, Item itemMain, const std::string& title,
            Asset<Sprite> imageItem, int pricePerOne, int quantityCurrent, int quantityMax = -1,
            bool isDiamond = false, std::function<void()> OnEventBuy = {});
  void IncreaseAmount();
  void DecreaseAmount() { CheckValueBuy(amountBuy - 1); }
  void ChangeValue();
  void CheckValueBuy(int amountNew);
  void BuyItem();

  BOOST_DESCRIBE_CLASS(PopupBuy, (PopupBase),
                       (txt_Title, txt_AmountCurrent, txt_Cost, input_AmountBuy, img_Money,
                        img_Item, btn_Buy, obj_Bullet, aniGacha, IncreaseAmount, DecreaseAmount,
                        ChangeValue, BuyItem),
                       (), ())

 private:
  int Cost() const;
  void ShowAmount();
  bool Pay();

  ItemType itemType_{};
  Item item_{};
  Item money_ = Item::Gold;
  int costPerOne_ = 0;
  int limit_ = 0;  // of one purchase
  std::function<void()> OnBuy_;
};

}  // namespace game
