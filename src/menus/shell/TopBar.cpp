/*
 * Fills the strip above the forms from the player's profiles and opens the shop, VIP, profile and
 * settings popups. AtCreation finds the two popups that ShowProfile and OnSetting use, and ties
 * ReloadCoin to changes of money. The other parts, such as stars, rank and name, are copied to
 * their widgets only when their method is called. The shop hides the current form, and a callback
 * brings it back.
 */
#include "menus/shell/TopBar.h"

#include "core/ThisPlatform.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "core/persistence/UserProfile.h"
#include "engine/ui/TextLayout.h"
#include "fx/AudioClick.h"
#include "menus/campaign/CampaignProfile.h"
#include "menus/profile/PopupProfile.h"
#include "menus/settings/PopupSetting.h"
#include "menus/shell/FormBase.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/ReadingOrder.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "online/backend/FBAndPlayfabMgr.h"
#include "online/leaderboard/LeaderboardRank.h"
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
  profile = world().FindFirst<PopupProfile>(SceneObject::Reach::All);
  PopupManager::moneyChanged.Add(this, &TopBar::ReloadCoin);
  FitScreen();
}

void TopBar::FitScreen() {
  // Both sides are scaled with all they hold, while the background only changes its height: 75 *
  // 0.9 = 67.5 units at the smaller scale.
  const float scale = ThisPlatform::Length01() < 0.9f ? 0.9f : 1;
  leftRect->object().SetLocalScale({scale, scale});
  rightRect->object().SetLocalScale({scale, scale});
  bgRect->size.y = kHeight * scale;
  ReadingOrder::PlaceAcross(*leftRect, ThisPlatform::IsIphoneX() ? kNotch : 0);
}

void TopBar::Show() {
  // The soldier's picture is set first and stands until the callback below brings the profile
  // picture, which then replaces it.
  Guarded("Error", [this] {
    avatarKorrin->sprite = imagesKorrin.at(ProfileManager::settingProfile->IDChar);
  });
  ShowOffer();
  StartRoutine(QOX::FBAndPlayfabMgr::GetProfilePic(
      ProfileManager::pvpProfile->AvatarUrl.Data().value_or(""),
      [this](Asset<Sprite> picture) { avatarKorrin->sprite = std::move(picture); }));
}

void TopBar::ShowVariant(bool isMainMenu) {
  obj_FormMainMenu->Switch(isMainMenu);
  obj_Setting->Switch(isMainMenu);
  obj_FormOther->Switch(!isMainMenu);
}

void TopBar::ShowCoin() {
  ReloadCoin();
  txtStar->text = Text(ProfileManager::_CampaignProfile->GetTotalStar());
  const PopupManager& tables = *PopupManager::Instance();
  // The table is read at level + 1, so level 0 takes entry 1; at() throws if the table is too
  // short.
  imgVip->sprite = tables.spriteVip.at(ProfileManager::inAppProfile->vipProfile.level() + 1);
  const RankInfor& rank = RankManager::GetRankCurrentByExp(*ProfileManager::ExpRankProfile);
  imgRank->sprite = tables.sprite_RankAccount.at(rank.Level);
  txt_ExpRank->text = RankManager::ExpCurrent();
  // A share of 0.5 gives 156 * 0.5 = 78 units. At 0 the bar is switched off altogether.
  rect_ExpRankCore->size.x = kExpWidth * RankManager::ExpCurrent01();
  rect_ExpRankCore->object().Switch(rect_ExpRankCore->size.x > 0);
}

// Letting go reloads at once, so changes that came in meanwhile show up then. On taking hold,
// ReloadCoin returns early and the old numbers stay.
void TopBar::HoldPurse(bool isHeld) {
  isPurseHeld_ = isHeld;
  ReloadCoin();
}

void TopBar::ReloadCoin() {
  // ShowCoin comes through here too, so stars, VIP level and rank are still refreshed while the
  // purse is held.
  if (isPurseHeld_) return;
  txtCoin->text = Text(ProfileManager::userProfile->Coin());
  txtMS->text = Text(ProfileManager::userProfile->Ms.Data());
}

void TopBar::ShowOffer() {
  if (objOffer) objOffer->Switch(SaleManager::Instance().ValueSale() > 0);
}

void TopBar::ShowShopButtons(bool areShown) {
  for (const Ref<SceneObject>& button : shopButtons) button->Switch(areShown);
}

void TopBar::ShowNamePlayer() { txt_NamePlayer->text = WithoutMarkup(UserLB::NameOfPlayer()); }

// The shop takes the place of the form.
void TopBar::ShowInapp(INAPP_TYPE type) {
  MenuManager& menu = *MenuManager::Instance();
  // Noted before the soldiers are switched off, so that the callback brings them back only if they
  // were there.
  const bool showsSoldier = menu.obj_Characters->isSwitchedOn();
  menu.formCurrent->object().Switch(false);
  menu.obj_Characters->Switch(false);
  // The callback reads formCurrent when it runs, so it switches on the form that is current by
  // then. What it costs to buy shows at once, as ShowCoin comes first.
  PopupManager::Instance()->ShowInapp(type, [this, &menu, showsSoldier](bool hasBought) {
    if (hasBought) ShowCoin();
    menu.formCurrent->object().Switch(true);
    if (showsSoldier) menu.ShowSoldier();
  });
}

void TopBar::OnShowVip() {
  PopupManager::Instance()->ShowVipPopup([this](bool) { ShowCoin(); }, false);
}

void TopBar::ShowProfile() {
  UserLB& player = *PlayfabManager::Instance()->GetLeaderBoard(/*isPvp=*/false).MyProfile;
  player.CoppyDataProfile();
  // The popup's default is the picture shown here at this moment, be it the soldier's or the one
  // that was loaded.
  profile->imgAvatarDefault = avatarKorrin->sprite;
  profile->OnShow(&player);
}

void TopBar::OnSetting() {
  popupController->object().Switch(true);
  popupController->Show();
}

void TopBar::OnCloseSetting() {
  AudioClick::Instance()->OnClick();
  CloseOpenSetting();
}

bool TopBar::CloseOpenSetting() {
  if (!popupController || !popupController->object().isActive()) return false;
  popupController->OnClose();
  return true;
}

}  // namespace game
