/*
 * Fills small panels with the player's rank, VIP level, picture and name. The rank and VIP panels
 * take their values in Show and keep the callback given there for the popups they open later. The
 * account panel instead waits in routines and fills each part when it arrives.
 */
#include "menus/unused/ProfilePanels.h"

#include <algorithm>

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "menus/shell/MenuManager.h"
#include "online/backend/FBAndPlayfabMgr.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/ui/PopupQuest.h"
#include "progression/rewards/RankManager.h"
#include "progression/rewards/VipManager.h"
#include "progression/shop/InAppProfile.h"

namespace game::Profile::UI {

void RankProfile::Show(Ref<SceneObject> root, std::function<void(bool)> callback) {
  this->root = std::move(root);
  this->callback = std::move(callback);
  const RankInfor& rank = RankManager::GetRankCurrentByExp(RankManager::GetTotalExp());
  txtName->text = GetText(rank.IdName);
  txtExp->text = RankManager::ExpCurrent();
  imgIcon->sprite = PopupManager::Instance()->sprite_RankAccount.at(rank.Level);
  slider->value = RankManager::ExpCurrent01();
}

void RankProfile::ShowDailyQuest() {
  MenuManager& menu = *MenuManager::Instance();
  // The quest popup gets the callback kept by Show, so Show has to run first.
  menu.Need(menu.popupQuest).ShowDailyQuest(callback);
}

void VipProfile::Show(Ref<SceneObject> root, std::function<void(bool)> callback) {
  this->root = std::move(root);
  this->callback = std::move(callback);
  const std::vector<VipLevel>& levels = DataLoader::vipData.Levels;
  const int shown = VipManager::LevelCurrent();
  // The entry at the current level's index holds the points to reach. The index stops at the last
  // entry: with 5 entries, level 5 reads entry 4.
  const VipLevel& next = levels.at(std::min<int>(shown, std::ssize(levels) - 1));
  // The icon goes by the level itself, not by the stopped index.
  imgIcon->sprite = PopupManager::Instance()->spriteVip.at(shown);
  txtExp->text = Text(VipManager::Exp(), " / ", next.point);
  slider->value = VipManager::ExpCurrent01(VipManager::Exp(), shown);
  CheckThongBao();
}

void VipProfile::CheckThongBao() {
  imgThongBao->Switch(ProfileManager::inAppProfile->vipProfile.HasAnyGift());
}

void VipProfile::ShowPopup() {
  // A gift may be gone once the popup closes, so the mark is checked again before the owner hears
  // of it.
  const auto closed = [this](bool) {
    CheckThongBao();
    if (callback) callback(true);
  };
  PopupManager::Instance()->ShowVipPopup(closed, false);
}

void UserProfile::OnLoadUserAvatar() {
  StartRoutine(QOX::FBAndPlayfabMgr::WaitForPicture(
      [this](Asset<Sprite> picture) { imgIcon->sprite = std::move(picture); }));
}

void UserProfile::OnLoadUserName() {
  StartRoutine(QOX::FBAndPlayfabMgr::WaitForName(
      [this](const std::string& name) { txtName->text = WithoutMarkup(name); }));
}

}  // namespace game::Profile::UI
