#include "menus/shell/TopBar.h"

#include "core/ThisPlatform.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "core/persistence/UserProfile.h"
#include "engine/ui/TextLayout.h"
#include "fx/AudioClick.h"
#include "menus/campaign/CampaignProfile.h"
#include "menus/settings/PopupSetting.h"
#include "menus/shell/ReadingOrder.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "player/KorrinProfile.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/RankInfor.h"
#include "progression/rewards/RankManager.h"
#include "progression/shop/InAppProfile.h"
#include "progression/shop/SaleManager.h"

namespace game {
namespace {

// Interface units
constexpr float kHeight = 75;
constexpr float kExpWidth = 156;
constexpr float kNotch = 60;

}  // namespace

void TopBar::AtCreation() {
  popupController = world().FindFirst<PopupSetting>(SceneObject::Reach::All);
  const float scale = ThisPlatform::Length01() < 0.9f ? 0.9f : 1;
  leftRect->object().SetLocalScale({scale, scale});
  rightRect->object().SetLocalScale({scale, scale});
  bgRect->size.y = kHeight * scale;
}

void TopBar::Show() {
  ReadingOrder::PlaceAcross(*leftRect, ThisPlatform::IsIphoneX() ? kNotch : 0);
  Guarded("Error", [this] {
    avatarKorrin->sprite = imagesKorrin.at(ProfileManager::settingProfile->IDChar);
  });
  ShowOffer();
}

void TopBar::ShowVariant(bool isMainMenu) {
  obj_FormMainMenu->Switch(isMainMenu);
  obj_Setting->Switch(isMainMenu);
  obj_FormOther->Switch(!isMainMenu);
}

void TopBar::ShowCoin() {
  ReloadCoin();
  txtStar->text = Text(ProfileManager::_CampaignProfile->GetTotalStar());
  txt_ExpRank->text = RankManager::ExpCurrent();
  rect_ExpRankCore->size.x = kExpWidth * RankManager::ExpCurrent01();
  rect_ExpRankCore->object().Switch(rect_ExpRankCore->size.x > 0);
}

void TopBar::ReloadCoin() {
  txtCoin->text = Text(ProfileManager::userProfile->Coin());
  txtMS->text = Text(ProfileManager::userProfile->Ms.Data());
}

void TopBar::ShowOffer() {
  if (objOffer) objOffer->Switch(SaleManager::Instance().ValueSale() > 0);
}

void TopBar::ShowNamePlayer() {
  const std::string userName = ProfileManager::pvpProfile->UserName.Data().value_or("");
  const int soldier = ProfileManager::settingProfile->IDChar;
  txt_NamePlayer->text =
      userName.empty() ? ProfileManager::korrins.at(soldier)->name : WithoutMarkup(userName);
}

void TopBar::OnSetting() { popupController->object().Switch(true); }

void TopBar::OnCloseSetting() {
  AudioClick::Instance()->OnClick();
  CloseOpenSetting();
}

bool TopBar::CloseOpenSetting() {
  if (!popupController || !popupController->object().isActive()) return false;
  return true;
}

}  // namespace game
