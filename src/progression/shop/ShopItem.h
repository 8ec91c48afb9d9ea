#pragma once

#include <cstdint>
#include <functional>
#include <vector>

#include "engine/ui/Label.h"
#include "progression/popups/WidePopup.h"
#include "progression/rewards/Item.h"

namespace game {

class CardBase;
class PackTile;
struct ItemInfo;

// The shop for boosters, grenades and fragments. Its ten slots are drawn anew every four hours,
// and each sells once.
class ShopItem : public WidePopup {
 public:
  enum ETypeItem { Video_Ads, Gold, Booster, Grenade, Fragment };
  enum ETypeShow { Items, ShopBundle };

  std::vector<Ref<CardBase>> items;
  Ref<Label> txtCoolDownTime;
  std::vector<Ref<SceneObject>> highLightBtns, objContents;  // by tab
  std::vector<Ref<PackTile>> packSales;
  int typeShow = Items;

  using WidePopup::Show;
  void Show(std::function<void()> hideCallback);
  void Close() { OnClose(); }
  void OnBtnClick(int tab);
  void OnBuy(int card);

  static void ResetItem();  // draws all slots

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(ShopItem, (WidePopup),
                       (items, txtCoolDownTime, highLightBtns, objContents, packSales, OnBtnClick,
                        OnBuy),
                       (), ())

 private:
  void ShowItems();
  void ShowItem(int card);
  void WatchVideo();
  void WarnOfLack(Item money, int price);
};

}  // namespace game
