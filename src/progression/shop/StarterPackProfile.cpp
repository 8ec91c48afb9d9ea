/*
 * Picks the starter pack when the profile is built and keeps it until the second new day after the
 * draw. Calculator sets the weights, Draw uses them, and ID holds the outcome.
 */
#include "progression/shop/StarterPackProfile.h"

#include <algorithm>

#include "core/Calendar.h"
#include "core/MakeArray.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {

StarterPackProfile::StarterPackProfile()
    : ID("com.mirodane.kelvastor2.StarterPack.UI.StarterPackManager14.SaveStarterPack", 0, -1, 2),
      packsProfile_(MakeArray<3>([](int pack) {
        return PackProfile(Text("com.mirodane.kelvastor2.StarterPack.UI", pack));
      })) {
  DataLoader::LoadStarterPack();
  if (!saveDay_.IsNewDay()) return;
  // The first run draws and sets the count to 1. The next new day makes it 2, and the one after
  // that draws again. saveDay_ must be set only afterwards, since day() is read here.
  if (saveDay_.day() == -1 || dayCurrent_ > 1) {
    Calculator();
    ID.setValue(Draw());
    dayCurrent_.setValue(1);
  } else {
    dayCurrent_.setValue(dayCurrent_ + 1);
  }
  saveDay_.Set();
  Log::Info("Starter Pack: ", ID.Data());
}

void StarterPackProfile::Calculator() {
  for (size_t i = 0; i < packsProfile_.size(); ++i)
    packsProfile_[i].Weight.setValue(DataLoader::StarterPackData[i].Weight);
  if (ProfileManager::weaponsRifle[EWeaponProfile::MACHINE]->GetGunBuy())
    packsProfile_[2].Weight.setValue(0);
  if (ProfileManager::weaponsSpecial[EWeaponProfile::FLAME]->GetGunBuy())
    packsProfile_[1].Weight.setValue(0);
}

// Goes by the stored weights, so Calculator has to run first for a newly bought gun to count.
void StarterPackProfile::Check() {
  if (ID >= 0 && packsProfile_.at(ID).Weight <= 0) ID.setValue(-1);
}

int StarterPackProfile::Draw() {
  // Without this test the loop below would never end when no pack has any weight.
  if (std::ranges::all_of(packsProfile_, [](auto& pack) { return pack.Weight <= 0; })) return -1;
  int pack = -1;
  while (pack < 0) pack = GetID();
  return pack;
}

}  // namespace game
