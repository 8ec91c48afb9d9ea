/*
 * Draws the progress between two VIP levels and opens the VIP popup in place of the shop. Shown
 * numbers start at 1, with 0 for no level, so they index the icons directly but the table of
 * levels only after subtracting 1.
 */
#include "progression/rewards/VipBar.h"

#include <algorithm>

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/rewards/VipManager.h"
#include "progression/shop/InAppProfile.h"
#include "progression/shop/InappPopup.h"

namespace game {

void VipBar::Show() {
  const std::vector<VipLevel>& levels = DataLoader::vipData.Levels;
  const int shown = VipManager::LevelCurrent();
  const int next = std::min<int>(shown + 1, std::ssize(levels));
  const PopupManager::Sprites& icons = PopupManager::Instance()->spriteVip;
  // Below the top, next - 1 equals shown and the flag changes nothing. At the top of three levels
  // both are 3, and the flag makes the left icon 2.
  imgCurrentVip->sprite = icons.at(keepsLastStep ? next - 1 : shown);
  imgNextVip->sprite = icons.at(next);

  const int from = shown > 0 ? levels[shown - 1].point : 0;
  // Both numbers count from the start of the current level. With levels at 100 and 300 points, a
  // player with 150 gets 50 of 200.
  const int gained = VipManager::Exp() - from;
  const int span = levels[next - 1].point - from;
  txtValue->text = Text(gained, slash, span);
  imgProgress->fillAmount = PartOf(gained, span);
  CheckHasGift();
}

void VipBar::CheckHasGift() {
  if (imgThongBaoBenefits)
    imgThongBaoBenefits->Switch(ProfileManager::inAppProfile->vipProfile.HasAnyGift());
}

void VipBar::ShowVipPopup() {
  const Ref<InappPopup> inappPopup = object().FindInParents<InappPopup>();
  // The shop is only switched off, not closed, so the callback can bring it back and refresh its
  // coins and this bar.
  inappPopup->object().Switch(false);
  const auto closed = [this, inappPopup](bool) {
    inappPopup->object().Switch(true);
    inappPopup->ShowCoin();
    Show();
  };
  PopupManager::Instance()->ShowVipPopup(closed, true);
}

}  // namespace game
