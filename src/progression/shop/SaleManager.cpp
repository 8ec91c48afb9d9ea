/*
 * Counts the days on which the game is started and derives from them which starter pack, daily
 * sale or gem sale is on offer. OnInit must run first, because it creates the saved state that the
 * starter pack methods, SetSale and OnShowSalePack use without a test. The first start of a day
 * clears the old sale; CheckSale may then set that day's own.
 */
#include "progression/shop/SaleManager.h"

#include <algorithm>

#include "core/Calendar.h"
#include "core/MakeArray.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "progression/daily/SavedDay.h"
#include "progression/daily/SpinProfile.h"
#include "progression/shop/InAppManager.h"

namespace game {

// Defined here and held by a shared_ptr, which lets the header copy and destroy the manager with
// the type only declared.
struct SaleManager::Saved {
  std::array<ProfileStarterPack, 3> packs =
      MakeArray<3>([](int id) { return ProfileStarterPack(id); });
  SavedDay today{"com.zandor.quillet.SaleManager.saveToday"};
  IntProfileData countDayLogin{"com.zandor.quillet.SaleManager.countDayLogin", 0};
  BoolProfileData hasServerSale{"com.zandor.quillet.SaleManager.saveStateSaleFromServer", false};
  IntProfileData idSale{"com.zandor.quillet.SaleManager.saveIDSaleFromServer", -1};
  FloatProfileData valueSale{"com.zandor.quillet.SaleManager.saveValueSaleFromServer", 0};
};

SaleManager& SaleManager::Instance() {
  static SaleManager instance;
  return instance;
}

// Assigning a fresh manager also resets the counters of the session, such as the calls counted by
// HasSaleServerToday.
void SaleManager::OnInit() {
  *this = SaleManager();
  saved_ = std::make_shared<Saved>();
  if (saved_->today.IsNewDay()) {
    saved_->today.Set();
    saved_->countDayLogin.setValue(saved_->countDayLogin + 1);
    ProfileManager::userProfile->gachaFreeProfile.setValue(true);
    saved_->hasServerSale.setValue(false);
    // Must follow the creation of saved_, and ends a sale left from an earlier day.
    SetSale(-1, 0);
    ProfileManager::spinProfile->OnRandomID();
  }
  OnCalculatorStarterPack();
}

void SaleManager::OnCalculatorStarterPack() {
  constexpr int kMostDisplays = 4;
  auto& packs = saved_->packs;
  const int day = saved_->countDayLogin;
  isStarterPackReady = !std::ranges::all_of(packs, [](auto& pack) -> bool { return pack.isBuy; });
  // From the fourth counted day, or once all starter packs are bought, the daily sale replaces
  // them.
  if (day > 3 || !isStarterPackReady) isStarterPack3Day = true;
  if (!isStarterPackReady) return;

  // On day 2 pack 0 has had its turn and pack 1 is next; by day 4 all three have. A fifth display
  // ends a turn early.
  for (int id = 0; id < static_cast<int>(packs.size()); ++id)  // one has its turn each day
    if (id < day - 1 || packs[id].CountDisplay > kMostDisplays) packs[id].isShowed.setValue(true);
  const auto next = std::ranges::find_if(packs, [](auto& pack) { return !pack.isShowed; });
  isShowAll = next == packs.end();
  IDStarterPack = isShowAll ? RandomUpTo(0, 1) : static_cast<int>(next - packs.begin());
}

void SaleManager::CheckSale() {
  // A sale from the server takes precedence. Otherwise the value 1 on all gem packs doubles them,
  // so 300 gems become 600.
  if (saved_ && !HasSaleServerToday() && HasSaleClientToday()) SetSale(-1, 1);
}

void SaleManager::SetSale(int id, float value) {
  saved_->idSale.setValue(id);
  saved_->valueSale.setValue(value);
}

SaleManager::TYPE_SALE SaleManager::OnShowSalePack() const {
  // The gem sale goes before both kinds of pack, whichever of them is due.
  if (HasSaleClientToday()) return TYPE_SALE::Double_Gem;
  return isStarterPack3Day ? TYPE_SALE::DailySale : TYPE_SALE::StarterPack_1;
}

// On the fourth day, and every sixth from there, where anything is sold.
bool SaleManager::HasSaleClientToday() const {
  // Days 4, 10 and 16 leave 0, while days 1 to 3 leave -3 to -1, so no sale starts early. Only
  // days with a start of the game count.
  return InAppManager::Store() && (saved_->countDayLogin - 4) % 6 == 0;
}

bool SaleManager::HasSaleServerToday() {
  constexpr int kMostCalls = 6;
  if (!saved_) return false;
  // Asking has a side effect: six calls after OnInit leave the sale alone, and the seventh turns
  // it off for good. CheckSale uses up one of them.
  if (countSaleServer_++ >= kMostCalls) TurnOffSaleServer();
  return saved_->hasServerSale;
}

void SaleManager::TurnOffSaleServer() { saved_->hasServerSale.setValue(false); }
// Before OnInit the id is 0 rather than -1, but ValueSale is 0 too, so no tile shows a sale.
int SaleManager::IDSale() const { return saved_ ? saved_->idSale.Data() : 0; }
float SaleManager::ValueSale() const { return saved_ ? saved_->valueSale.Data() : 0; }

std::array<ProfileStarterPack, 3>& SaleManager::profileStarterPacks() const {
  // The caller gets the saved packs themselves, so setting their flags changes the state kept
  // here.
  return saved_->packs;
}

}  // namespace game
