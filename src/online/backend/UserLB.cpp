/*
 * Builds and reads the rows of a leaderboard, in which a player's values are texts stored under
 * the names of the keys. OfPlayer fills a row from the local profiles, packing lists into one text
 * with bars between the entries, and ListOf splits such a text again. Values are not checked when
 * they are split, so numbers should be taken from them through Number, which has a fallback.
 */
#include "online/backend/UserLB.h"

#include <charconv>
#include <sstream>

#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "menus/campaign/CampaignProfile.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "player/KorrinProfile.h"
#include "progression/rewards/PowerManager.h"
#include "progression/shop/InAppProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

// These names are the keys of Data, so renaming an enumerator also changes which entry is looked
// up.
std::string NameOf(UserLB::EKey key) { return boost::describe::enum_to_string(key, ""); }

// Joins count values with bars: 3, -1 and 0 become 3|-1|0. The position in the text is the only
// thing that tells which item a value belongs to, so every item needs an entry, owned or not.
template <class ValueAt>
std::string Pack(int count, const ValueAt& valueAt) {
  std::string packed;
  for (int i = 0; i < count; ++i) packed += Text(i > 0 ? "|" : "", valueAt(i));
  return packed;
}

std::string PackRanks(const std::array<std::shared_ptr<WeaponProfile>, 6>& guns) {
  // The -1 sets a gun that was not bought apart from one that was bought and never ranked up,
  // which gives 0.
  return Pack(std::ssize(guns),
              [&](int i) { return guns[i]->GetGunBuy() ? guns[i]->GetRankUpped() : -1; });
}

int RankOfSoldier(int id) {
  if (!ProfileManager::InforChars[id]->IsUnLocked) return -1;
  return ProfileManager::korrins[id]->RankUpped;
}

}  // namespace

int UserLB::Number(std::string_view text, int otherwise) {
  int number = 0;
  const auto [end, failure] = std::from_chars(text.data(), text.data() + text.size(), number);
  // The whole text must be a number that fits an int. Empty text, 12a and 99999999999 all give the
  // fallback.
  return failure == std::errc() && end == text.data() + text.size() ? number : otherwise;
}

std::string UserLB::GetValue(EKey key) const {
  const auto found = Data.find(NameOf(key));
  return found == Data.end() ? "0" : found->second;
}

int UserLB::TotalExpRank() const {
  // The local player's value is read live from the profile, so it stays right when Data was copied
  // earlier. For others, text that is no number counts as 0.
  return isPlayer ? ProfileManager::ExpRankProfile->Data() : Number(GetValue(EKey::Rank), 0);
}

UserLB::List UserLB::ListOf(EKey key) const {
  List list;
  // Without this check an absent key would give a list with the single entry 0, because GetValue
  // answers with that.
  if (!Data.contains(NameOf(key))) return list;
  std::istringstream packed(GetValue(key));
  for (std::string entry; std::getline(packed, entry, '|');) list.push_back(entry);
  return list;
}

void UserLB::CoppyDataProfile() {
  const auto starsOf = [](int map) {
    return ProfileManager::_CampaignProfile->GetTotalStarInMap(map);
  };
  // Replaces the whole map, so no entry from an earlier copy remains.
  Data = {{NameOf(EKey::Power), Text(PowerManager::TotalPower())},
          {NameOf(EKey::Vip), Text(ProfileManager::inAppProfile->vipProfile.Point())},
          {NameOf(EKey::Character), Pack(ProfileManager::CHARACTER_MAX, RankOfSoldier)},
          {NameOf(EKey::Weapon1), PackRanks(ProfileManager::weaponsRifle)},
          {NameOf(EKey::Weapon2), PackRanks(ProfileManager::weaponsSpecial)},
          {NameOf(EKey::WorldMap), Pack(GameConfig::CAMPAIGN_MAP_MAX, starsOf)},
          {NameOf(EKey::LevelRank), Text(ProfileManager::LevelRankClaimedProfile->Data())},
          {NameOf(EKey::Rank), Text(ProfileManager::ExpRankProfile->Data())}};
}

UserLB UserLB::OfPlayer() {
  UserLB row;
  row.isPlayer = true;
  row.UserName = ProfileManager::pvpProfile->UserName.Data().value_or("");
  // Where no name was chosen, the name of the selected character stands in.
  if (row.UserName.empty())
    row.UserName = ProfileManager::korrins.at(ProfileManager::settingProfile->IDChar)->name;
  row.StatValue = ProfileManager::_CampaignProfile->GetTotalStar();
  row.CoppyDataProfile();
  return row;
}

}  // namespace game
