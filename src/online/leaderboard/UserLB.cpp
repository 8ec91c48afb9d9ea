/*
 * Keeps what is known of one ranked player as texts by key, and reads them back as numbers or
 * lists. The values come from the server through CoppyDataPlayFab or, for the player himself, from
 * the saved game through CoppyDataProfile; both replace the whole map. Lists are packed with '|'
 * on one side and split by ListOf on the other. UpdateData asks for the values and then has
 * LoadSprite fetch the pictures; its callback waits for the flag but not for the avatar.
 */
#include "online/leaderboard/UserLB.h"

#include <algorithm>
#include <charconv>
#include <sstream>

#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/Utf8.h"
#include "menus/campaign/CampaignProfile.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "online/OnlineServices.h"
#include "online/backend/Countries.h"
#include "online/backend/FBAndPlayfabMgr.h"
#include "player/KorrinProfile.h"
#include "progression/rewards/PowerManager.h"
#include "progression/shop/InAppProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

std::string NameOf(UserLB::EKey key) {
  return PlayfabManager::ListKey.at(static_cast<size_t>(key));
}

// Ranks 2, -1 and 0 become "2|-1|0", and a count of 0 gives an empty text.
template <class ValueAt>
std::string Pack(int count, const ValueAt& valueAt) {
  std::string packed;
  for (int i = 0; i < count; ++i) packed += Text(i > 0 ? "|" : "", valueAt(i));
  return packed;
}

std::string PackRanks(const std::array<std::shared_ptr<WeaponProfile>, 6>& guns) {
  return Pack(std::ssize(guns),
              [&](int i) { return guns[i]->GetGunBuy() ? guns[i]->GetRankUpped() : -1; });
}

int RankOfSoldier(int id) {
  if (!ProfileManager::InforChars[id]->IsUnLocked) return -1;
  return ProfileManager::korrins[id]->RankUpped;
}

}  // namespace

// The whole text has to be a number that fits an int: "12" gives 12, while "12a", "" and
// "99999999999" give `otherwise`.
int UserLB::Number(std::string_view text, int otherwise) {
  int number = 0;
  const auto [end, failure] = std::from_chars(text.data(), text.data() + text.size(), number);
  return failure == std::errc() && end == text.data() + text.size() ? number : otherwise;
}

// Cuts by code points and not by bytes, so a letter of several bytes is not split. Control
// characters below the space, such as a line break, become spaces, which keeps the name on one
// line.
std::string UserLB::ShortLine(std::string_view text) {
  constexpr size_t kMostLetters = 25;
  std::u32string letters = CodePoints(text).substr(0, kMostLetters);
  std::ranges::replace_if(
      letters, [](char32_t letter) { return letter < U' '; }, U' ');
  return Utf8(letters);
}

std::string UserLB::GetValue(EKey key) const {
  if (static_cast<size_t>(key) >= PlayfabManager::ListKey.size()) return "0";
  const auto found = Data.find(NameOf(key));
  return found == Data.end() ? "0" : found->second;
}

int UserLB::TotalExpRank() const {
  return isPlayer ? ProfileManager::ExpRankProfile->Data() : Number(GetValue(EKey::Rank), 0);
}

UserLB::List UserLB::ListOf(EKey key) const {
  List list;
  // Without this check an absent key would come back from GetValue as "0" and make a list of one
  // entry. An empty value makes an empty list, since getline finds nothing to read.
  if (!Data.contains(NameOf(key))) return list;
  std::istringstream packed(GetValue(key));
  for (std::string entry; std::getline(packed, entry, '|');) list.push_back(entry);
  return list;
}

void UserLB::CoppyDataProfile() {
  const auto starsOf = [](int map) {
    return ProfileManager::_CampaignProfile->GetTotalStarInMap(map);
  };
  Data = {{NameOf(EKey::Power), Text(PowerManager::TotalPower())},
          {NameOf(EKey::Vip), Text(ProfileManager::inAppProfile->vipProfile.Point())},
          {NameOf(EKey::Character), Pack(ProfileManager::CHARACTER_MAX, RankOfSoldier)},
          {NameOf(EKey::Weapon1), PackRanks(ProfileManager::weaponsRifle)},
          {NameOf(EKey::Weapon2), PackRanks(ProfileManager::weaponsSpecial)},
          {NameOf(EKey::WorldMap), Pack(GameConfig::CAMPAIGN_MAP_MAX, starsOf)},
          {NameOf(EKey::LevelRank), Text(ProfileManager::LevelRankClaimedProfile->Data())},
          {NameOf(EKey::Rank), Text(ProfileManager::ExpRankProfile->Data())}};
}

void UserLB::CoppyDataPlayFab(const platform::Backend::PlayerData& data) {
  Data.clear();
  // A key the server did not send is stored as an empty text, so GetValue then returns "" for it
  // and not "0".
  for (const char* key : PlayfabManager::ListKey)
    Data[key] = data.contains(key) ? data.at(key) : "";
}

std::string UserLB::NameOfPlayer() {
  const std::string name = ProfileManager::pvpProfile->UserName.Data().value_or("");
  return name.empty() ? ProfileManager::korrins.at(ProfileManager::settingProfile->IDChar)->name
                      : name;
}

std::string UserLB::UserName() const {
  if (entry.displayName.empty()) return isPlayer ? NameOfPlayer() : "";
  return ShortLine(entry.displayName);
}

int UserLB::TotalStar() const {
  if (!isPlayer) return entry.statValue;
  // The server's count may lag behind the saved game: with 40 there and 45 here he gets 45.
  return std::max(entry.statValue, ProfileManager::_CampaignProfile->GetTotalStar());
}

void UserLB::UpdateData(Component& runner, std::function<void()> callbackDone) {
  if (!PlayfabManager::Instance()->isLoggedIn) return;
  // The shared pointer keeps the row alive until the reply, even if its list has been filled anew
  // meanwhile.
  const auto answered = [row = shared_from_this(), runner = Ref(runner),
                         callbackDone](const auto& reply) {
    if (reply.value) {
      row->CoppyDataPlayFab(*reply.value);
      return row->LoadSprite(*runner, callbackDone);
    }
    if (row->isPlayer) {
      row->CoppyDataProfile();
    } else {
      row->Data.clear();
    }
    callbackDone();
  };
  Server().GetPlayerData(ID(), OnlineServices::Expect<platform::Backend::PlayerData>(answered));
}

void UserLB::LoadSprite(Component& runner, std::function<void()> callbackDone) {
  runner.StartRoutine(LoadFlag(shared_from_this(), std::move(callbackDone)));
  // The same address is not downloaded again once its picture is there; without a picture another
  // call tries again.
  if (spriteAvatar && cachingAvatar == entry.avatarUrl) return;
  cachingAvatar = entry.avatarUrl;
  const auto arrived = [row = shared_from_this()](Asset<Sprite> picture) {
    row->spriteAvatar = std::move(picture);
  };
  runner.StartRoutine(QOX::FBAndPlayfabMgr::GetProfilePic(cachingAvatar, arrived));
}

Routine UserLB::LoadFlag(std::shared_ptr<UserLB> row, std::function<void()> callbackDone) {
  const int country = CountryNumber(row->entry.country);
  // A change of country drops the old flag, which the test below would otherwise keep for the new
  // country.
  if (std::exchange(row->cachingFlag, country) != country) row->spriteFlag = nullptr;
  const auto arrived = [&row](Asset<Sprite> picture) {
    row->spriteFlag = QOX::FBAndPlayfabMgr::FlagIn(*picture);
  };
  if (!row->spriteFlag) co_await QOX::FBAndPlayfabMgr::GetProfilePic(FlagAddress(country), arrived);
  callbackDone();
}

}  // namespace game
