/*
 * Keeps collected gun parts in saved counters and turns them into levels. Both setters add to the
 * count and do not replace it, and both go through AddParts, which looks at whether the gun is
 * bought.
 */
#include "weapons/profiles/PartOfGunProtile.h"

#include "core/MakeArray.h"
#include "core/persistence/ProfileManager.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

template <size_t Count>
auto LoadParts(std::string_view key) {
  return MakeArray<Count>([key](int id) { return IntProfileData(Text(key, id), 0); });
}

void AddParts(IntProfileData& parts, int added, WeaponProfile& gun) {
  // With 3 parts saved and 2 added, a bought gun gains 5 levels and keeps 0 parts; otherwise 5
  // stay saved.
  const int total = parts + added;
  if (gun.GetGunBuy()) gun.SetLevelUpgrade(gun.GetLevelUpgrade() + total);
  parts.setValue(gun.GetGunBuy() ? 0 : total);
}

}  // namespace

PartOfGunProtile::PartOfGunProtile()
    : partOfPrimarys_(LoadParts<5>("com.zandor.quillet.part.primary.gun")),
      partOfSpecials_(LoadParts<5>("com.zandor.quillet.part.special.gun")),
      partOfKnifes_(LoadParts<2>("com.zandor.quillet.part.knife")) {}

void PartOfGunProtile::SetPartOfPrimary(int id, int part) {
  AddParts(partOfPrimarys_.at(id), part, *ProfileManager::weaponsRifle.at(id));
}

void PartOfGunProtile::SetPartOfSpecial(int id, int part) {
  AddParts(partOfSpecials_.at(id), part, *ProfileManager::weaponsSpecial.at(id));
}

}  // namespace game
