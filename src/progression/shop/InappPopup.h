#pragma once

#include <vector>

#include "engine/ui/Label.h"
#include "progression/popups/WidePopup.h"
#include "progression/rewards/Item.h"

namespace game {

class CardBase;
class PackTile;
class VipBar;

enum class INAPP_TYPE : int { MS, COINS, PACKS };
BOOST_DESCRIBE_ENUM(INAPP_TYPE, MS, COINS, PACKS)

// The shop for gems, gold and packs.
class InappPopup : public WidePopup {
 public:
  Ref<VipBar> vipBar;
  Ref<Label> txtCoin, txtMS, txtNotf;
  std::vector<Ref<SceneObject>> objInapp, imgBtnInapp;  // by tab: its page, its highlight
  std::vector<Ref<SceneObject>> ListPacks;              // of gems
  std::vector<Ref<CardBase>> goldTiles;
  std::vector<Ref<PackTile>> packSales;

  void OnShow(INAPP_TYPE type, std::function<void(bool)> isClosed);
  void OnClose() override;
  void ShowInApp(INAPP_TYPE type);
  void OfferPackWith(Item item);  // on the packs' tab, until it is opened anew
  void BuyCoin(int tile);
  void ShowCoin();
  void CheckVipLevel();

  BOOST_DESCRIBE_CLASS(InappPopup, (WidePopup),
                       (vipBar, txtCoin, txtMS, txtNotf, objInapp, imgBtnInapp, ListPacks,
                        goldTiles, packSales, ShowInApp, BuyCoin),
                       (), ())

 private:
  std::function<void(bool)> isClosed_;
};

}  // namespace game
