#pragma once

#include <string_view>

#include "engine/ui/Label.h"
#include "menus/shell/FormBase.h"
#include "progression/rewards/Item.h"

namespace game {

class PopupBase;

// The hub: from here the player goes into every mode, to his arms, and to gifts and offers.
class FormMainMenu : public FormBase {
 public:
  Ref<UiRect> rect_Left, rect_Right, rect_Weapon;
  Ref<SceneObject> objLockBossMode;
  Ref<SceneObject> objLockEndless;  // stands on the races, which the same stage opens
  Ref<SceneObject> objTipSelectChar, objTipWeapon;
  Ref<SceneObject> objAlertGift, objAlertLucky, objAlertGacha, objAlertQuest;
  Ref<SceneObject> objStarterPack, objDailySale;
  Ref<Label> txtTimeSaleOff;

  bool isFirtOpen = false;               // the very first tutorial runs
  bool isShowDailyGift = false;          // it opened by itself
  bool isPopupClosed = false;            // nothing more will open by itself
  static inline int timesVisitMenu = 0;  // since the last offer

  void Show() override;
  void FitScreen() override;

  void OnCampaign();
  void OnBossMode();
  void OnEndless() {}  // there is no such mode
  void OnShowShop();
  void OnShowCharacter();
  void OnShowGacha();
  void OnShowLeaderboard();
  void OnShowGift();
  void OnShowLuckySpin();
  void OnShowDailyGift();
  void OnShowQuest();
  void OnShowSalePack(std::function<void()> OnClose = {});

  void BtnCampaign();
  void BtnBossMode();
  void BtnPVP();
  void BtnCoOp();
  void BtnWeapon();
  void BtnCharacter();
  void BtnGacha();
  void BtnShopItem();
  void BtnLeaderboard();
  void BtnGift();
  void BtnLucky();
  void BtnDailyGift();
  void BtnQuest();
  void BtnStarterPack();
  void BtnDailySale();

  void OnShowButtonSale();
  void ShowBadges();
  void CheckAlertGacha();
  static bool CheckTipGift();
  void ReturnFromShop() override { ShowBadges(); }
  static void ConvertFrag(std::string_view idFragOld, Item idFragNew);
  static void OnRequireUpdateGame();

  void AtStart() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(FormMainMenu, (FormBase),
                       (rect_Left, rect_Right, rect_Weapon, objLockBossMode, objTipSelectChar,
                        objTipWeapon, objAlertGift, objAlertLucky, objAlertGacha, objAlertQuest,
                        objLockEndless, objStarterPack, objDailySale, txtTimeSaleOff, BtnCampaign,
                        BtnBossMode, BtnPVP, BtnCoOp, BtnWeapon, BtnCharacter, BtnGacha,
                        BtnShopItem, BtnLeaderboard, BtnGift, BtnLucky, BtnDailyGift, BtnQuest,
                        BtnStarterPack, BtnDailySale, OnEndless),
                       (), ())

 private:
  void CountLoginDay();
  void ConvertOldSave();
  void ShowLocks();
  void OpenPopupsOfTheDay();
  bool OfferRestore();  // if one is asked for
  void AfterDailyGift();
  void ShowStarterPack(std::function<void()> closed);
  void ShowSaleOfTheDay(bool isFromServer, std::function<void()> closed);
  void Open(PopupBase& popup);
  Routine StartUpgradeTutorial();
};

}  // namespace game
