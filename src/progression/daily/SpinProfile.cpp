/*
 * Keeps what the wheel of fortune needs between spins: the free spin, its wait, and the gifts of
 * its slots. Most slots read their gift from the loaded SpinData, while those in kDailySlots hold
 * an item that OnRandomID draws and the profile saves. GetSpinGift hides that difference from its
 * callers.
 */
#include "progression/daily/SpinProfile.h"

#include <algorithm>

#include "core/MakeArray.h"
#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/VipData.h"
#include "progression/shop/InAppProfile.h"

namespace game {
namespace {

const struct DailySlot {
  int slot;
  const char* key;
  Item first;  // before the first draw
  std::vector<Item> choices;
} kDailySlots[] = {
    {1,
     "random.item1",
     Item::John_D_Fragment,
     {Item::John_D_Fragment, Item::Yoo_na_Fragment, Item::Dvornikov_Fragment}},
    {4,
     "random.item4",
     Item::Medkit,
     {Item::Thunder_Shot_Fragment, Item::Rocket_Fragment, Item::Medkit, Item::MGL_140_Fragment,
      Item::Spread_Gun_Fragment}},
    {7,
     "random.item7",
     Item::Machine_Gun_Fragment,
     {Item::Machine_Gun_Fragment, Item::MGL_140_Fragment, Item::Ice_Gun_Fragment,
      Item::Fc10_Gun_Fragment}},
    {8,
     "random.item8",
     Item::M4A1_Fragment,
     {Item::Sniper_Fragment, Item::Laser_Gun_Fragment, Item::Ct9_Gun_Fragment,
      Item::Flame_Gun_Fragment}},
};

}  // namespace

// dailyItems_ runs parallel to kDailySlots, so its size must match the rows. Items are saved as
// numbers, so renumbering Item would change what is stored.
SpinProfile::SpinProfile()
    : WaitTime("com.korrin.spin.wait.time", GameConfig::DEFAULT_SPIN_WAITTIME),
      dailyItems_(MakeArray<4>([](int i) {
        return RangedProfileData(kDailySlots[i].key, static_cast<int>(kDailySlots[i].first), 0,
                                 kItemCount - 1);
      })),
      spinData_(World::Current().resources.Load<SpinData>("Spin/SpinData")) {
  idGiftPageSpin_.setValue(0);
}

// Granting the free spin also sets the wait for the one after it; using it up leaves WaitTime as
// it is.
void SpinProfile::SetFree(bool isFree) {
  freeSpin_.setValue(isFree);
  if (isFree) ResetWaitTime();
}

void SpinProfile::ResetWaitTime() {
  WaitTime.setValue(GameConfig::DEFAULT_SPIN_WAITTIME);
  if (const VipLevel* vip = ProfileManager::inAppProfile->vipProfile.Current())
    ShortenWait(vip->dailyReward.ReducedTimeSpin);
}

// A cut applies only if it is shorter than what is left: of 600 s, 5 minutes leave 300, while 10
// minutes change nothing.
void SpinProfile::ShortenWait(int minutes) {
  const int seconds = minutes * 60;
  if (seconds < WaitTime) WaitTime.setValue(WaitTime - seconds);
}

void SpinProfile::OnRandomID() {
  for (size_t i = 0; i < dailyItems_.size(); ++i) {
    const std::vector<Item>& choices = kDailySlots[i].choices;
    const int drawn = RandomBelow(0, static_cast<int>(choices.size()));
    dailyItems_[i].setValue(static_cast<int>(choices[drawn]));
  }
}

// Empty for slots without a daily draw. The span points into the constant table, so it stays
// valid.
std::span<const Item> SpinProfile::ChoicesFor(int slot) {
  const auto found = std::ranges::find(kDailySlots, slot, &DailySlot::slot);
  return found == std::end(kDailySlots) ? std::span<const Item>() : found->choices;
}

Item SpinProfile::GetSpinGift(int slot) const {
  for (size_t i = 0; i < dailyItems_.size(); ++i)
    if (kDailySlots[i].slot == slot) return static_cast<Item>(dailyItems_[i].Data());
  return static_cast<Item>(Slot(slot).gift);
}

// Grants the slot's gift, with a negative amount taken as 0.
void SpinProfile::ClampSpinGift(int slot) const {
  PopupManager::SaveReward(GetSpinGift(slot), std::max(GetSpinAmount(slot), 0), "Spin");
}

// Without data the gift is an empty SpinGift, and a slot outside the page gets the page's first
// entry.
SpinGift SpinProfile::Slot(int slot) const {
  if (!spinData_ || spinData_->giftPages.empty()) return {};
  const std::vector<SpinGift>& page = spinData_->giftPages.at(GetIdPageSpin()).datas;
  if (page.empty()) return {};
  return slot >= 0 && slot < static_cast<int>(page.size()) ? page[slot] : page[0];
}

}  // namespace game
