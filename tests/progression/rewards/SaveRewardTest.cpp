/*
 * Pays out rewards with PopupManager::SaveReward and reads them back from where each kind is kept,
 * such as a counter in a profile, a number in the preferences or an unlock flag. Countable items
 * take the amount with its sign, while things that are owned once only change from locked to
 * unlocked. Both tests walk a table that pairs an item with a small function, which reads the
 * saved state anew at each call.
 */
#include "core/persistence/InforCharactor.h"
#include "core/persistence/UserProfile.h"
#include "player/BoosterProfile.h"
#include "progression/daily/SpinProfile.h"
#include "progression/popups/PopupManager.h"
#include "progression/shop/InAppProfile.h"
#include "tests/core/persistence/SavedGameTest.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

using SaveRewardTest = SavedGameTest;

// Reads the count by its preference key, so a different prefix on the writing side would show up
// here as a count that does not move.
int Fragments(std::string_view item) {
  return World::Current().preferences.GetInt(Text("zandor.quillet.frag.", item));
}

TEST_F(SaveRewardTest, EveryItemIsAddedWhereItIsKept) {
  using P = ProfileManager;
  const struct {
    Item item;
    int (*owned)();
  } cases[] = {
      {Item::Gold, [] { return P::userProfile->Coin(); }},
      {Item::Gold3, [] { return P::userProfile->Coin(); }},
      {Item::Gem, [] { return P::userProfile->Ms.Data(); }},
      {Item::Medkit, [] { return P::boosterProfile->GetItem(EBooster::MEDKIT); }},
      {Item::Booster_Maget, [] { return P::boosterProfile->GetItem(EBooster::MAGNET); }},
      {Item::Molotov, [] { return P::grenadesProfile[2]->TotalBomb.Data(); }},
      {Item::Ticket_Spin, [] { return P::spinProfile->TotalSpin.Data(); }},
      {Item::Exp, [] { return P::ExpRankProfile->Data(); }},
      {Item::Epic_Crate, [] { return P::userProfile->GetTotalGacha(1); }},
      {Item::Ice_Gun_Fragment, [] { return Fragments("Ice_Gun_Fragment"); }},
      {Item::Fc10_Gun_Fragment, [] { return Fragments("Fc10_Gun_Fragment"); }},
  };
  for (const auto& [item, owned] : cases) {
    const int before = owned();
    PopupManager::SaveReward(item, 5);
    // Paying 5 and taking back 2 must leave 3 more than before, which a plain overwrite would not
    // give.
    PopupManager::SaveReward(item, -2);
    EXPECT_EQ(owned(), before + 3) << NameOf(item);
  }
}

TEST_F(SaveRewardTest, WhatIsOwnedOnceIsOwnedForGood) {
  using P = ProfileManager;
  const struct {
    Item item;
    bool (*isOwned)();
  } cases[] = {
      {Item::Sword, [] { return P::melesProfile[2]->Unlock.Data(); }},
      {Item::Spread_Gun, [] { return P::weaponsRifle[3]->GetGunBuy(); }},
      {Item::Ct9_Gun, [] { return P::weaponsRifle[5]->GetGunBuy(); }},
      {Item::Sniper, [] { return P::weaponsSpecial[1]->GetGunBuy(); }},
      {Item::Yoo_na, [] { return P::InforChars[1]->IsUnLocked.Data(); }},
  };
  for (const auto& [item, isOwned] : cases) {
    EXPECT_FALSE(isOwned()) << NameOf(item);
    // An amount of 0 must leave the item locked, while -1 unlocks it.
    PopupManager::SaveReward(item, 0);
    EXPECT_FALSE(isOwned()) << NameOf(item);
    PopupManager::SaveReward(item, -1);
    EXPECT_TRUE(isOwned()) << NameOf(item);
  }
}

}  // namespace
}  // namespace game
