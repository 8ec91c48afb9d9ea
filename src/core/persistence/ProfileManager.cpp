/*
 * Creates the shared records of the saved game and takes them down again. init builds the cipher
 * first, because a saved value enciphers its key while it is constructed, then looks for a game
 * under another cipher, and then creates the records. Each creation also registers a function that
 * resets the record's pointer; shutdown runs these, after which init can start afresh. InitSetting
 * creates the settings record separately.
 */
#include "core/persistence/ProfileManager.h"

#include <algorithm>
#include <functional>
#include <stdexcept>

#include "core/data/DataLoader.h"
#include "core/data/ELevel.h"
#include "core/persistence/DataEncryption.h"
#include "core/persistence/InforCharactor.h"
#include "core/persistence/SettingProfile.h"
#include "core/persistence/UpgradeCardProfile.h"
#include "core/persistence/UserProfile.h"
#include "engine/World.h"
#include "engine/data/Preferences.h"
#include "level/boss_mode/BossModeProfile.h"
#include "menus/campaign/CampaignProfile.h"
#include "menus/campaign/WorldMapProfile.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "player/AirplaneSkillProfile.h"
#include "player/BombAirplaneSkillProfile.h"
#include "player/BoosterProfile.h"
#include "player/CharManSupporterProfile.h"
#include "player/ControlProfile.h"
#include "player/EyeBotProfile.h"
#include "player/KorrinProfile.h"
#include "player/KorrinTrackProfile.h"
#include "progression/daily/DailyGiftProfile.h"
#include "progression/daily/SpinProfile.h"
#include "progression/shop/DailySaleProfile.h"
#include "progression/shop/InAppProfile.h"
#include "progression/shop/StarterPackProfile.h"
#include "weapons/profiles/GrenadeValue.h"
#include "weapons/profiles/PartOfGunProtile.h"
#include "weapons/profiles/WeaponProfiles.h"

namespace game {
namespace {

std::vector<std::function<void()>> forgetters;  // one for each record that was created

// Kind may be a class derived from T. The registered function refers to the pointer itself, not to
// a copy, so record must still exist at shutdown, as a static member does; a local pointer would
// not.
template <class Kind, class T, class... Arguments>
void CreateAs(std::shared_ptr<T>& record, const Arguments&... arguments) {
  record = std::make_shared<Kind>(arguments...);
  forgetters.push_back([&record] { record = {}; });
}

template <class T, class... Arguments>
void Create(std::shared_ptr<T>& record, const Arguments&... arguments) {
  CreateAs<T>(record, arguments...);
}

// One record of each kind.
template <class... Kinds, class T>
void CreateAll(std::array<std::shared_ptr<T>, sizeof...(Kinds)>& records) {
  // The fold runs from left to right, so a kind's place in the list is its index in the array. The
  // array's length must equal the number of kinds, or the call does not compile.
  auto record = records.begin();
  (CreateAs<Kinds>(*record++), ...);
}

void CreateWeapons() {
  using P = ProfileManager;
  CreateAll<M4a1GunProfile, MachineGunProfile, IceGunProfile, ShotgunProfile, Mgl140GunProfile,
            Ct9GunProfile>(P::weaponsRifle);
  CreateAll<FlameGunProfile, SniperGunProfile, LaserGunProfile, Fc10GunProfile, CannonGunProfile,
            ThunderShotGunProfile>(P::weaponsSpecial);
  // The demo lists are not parallel to the real ones: the sniper gun is entry 1 of weaponsSpecial
  // but entry 3 of weaponsRifleDemo, and the shotgun moves from entry 3 of weaponsRifle to entry 0
  // of weaponsSpecialDemo. An index does not carry over between them.
  CreateAs<M4a1GunProfile>(P::weaponsRifleDemo[0]);
  CreateAs<MachineGunProfile>(P::weaponsRifleDemo[1], "demo.machinegun");
  CreateAs<IceGunProfile>(P::weaponsRifleDemo[2], "demo.icegun");
  CreateAs<SniperGunProfile>(P::weaponsRifleDemo[3], "demo.sniper");
  CreateAs<Mgl140GunProfile>(P::weaponsRifleDemo[4], "demo.mgl140");
  CreateAs<Ct9GunProfile>(P::weaponsRifleDemo[5], "demo.ct9");
  CreateAs<ShotgunProfile>(P::weaponsSpecialDemo[0], "demo.shotgun");
  CreateAs<FlameGunProfile>(P::weaponsSpecialDemo[1], "demo.flame");
  CreateAs<ThunderShotGunProfile>(P::weaponsSpecialDemo[2], "demo.thunder");
  CreateAs<LaserGunProfile>(P::weaponsSpecialDemo[3], "demo.laser");
  CreateAs<CannonGunProfile>(P::weaponsSpecialDemo[4], "demo.canon");
  CreateAs<Fc10GunProfile>(P::weaponsSpecialDemo[5], "demo.fc10");
  CreateAll<GrenadeBasicProfile, GrenadeIceProfile, GrenadeFireProfile, GrenadeSmokeProfile>(
      P::grenadesProfile);
  CreateAll<BuaGoProfile, RiuProfile, KiemProfile>(P::melesProfile);
}

constexpr std::string_view kVersionKey = "com.mirodane.kelvastor2.versionprofile";

// A saved game is not found with another cipher than its own.
void WarnOfForeignGame(const DataEncryption& cipher) {
  const auto& values = World::Current().preferences.values();
  // A version record under this cipher's key shows that the game was written with it.
  if (values.contains(*cipher.encrypt(kVersionKey))) return;
  const auto isEnciphered = [](const auto& value) {  // Base64, then a digest
    constexpr size_t kDigestLength = 32;
    const std::string& key = value.first;
    // The length check keeps the index from wrapping below 0. A key of 57 characters has its
    // semicolon at 57 - 32 - 1 = 24. The 32 fits MD5 digests, which the cipher's default mode
    // writes; another mode would need another length.
    return key.size() > kDigestLength && key[key.size() - kDigestLength - 1] == ';';
  };
  if (const auto count = std::ranges::count_if(values, isEnciphered); count > 0)
    Log::Warning("The saved game has other cipher settings. Its ", count,
                 " values are left alone, and a new game begins.");
}

}  // namespace

void ProfileManager::init(const CipherSettings& settings) {
  // A second call does nothing, even with other settings, until shutdown has run.
  if (isInit) return;
  Create(dataEncryption_, settings);
  // Has to come before versionProfile, which writes its default when it is new: the key looked for
  // would then exist, and no warning could follow.
  WarnOfForeignGame(*dataEncryption_);
  Create(versionProfile, kVersionKey, 0);
  Create(userProfile);
  Create(CountGamePlay, "com.mirodane.kelvastor2.CountGamePlay", 0);
  Create(_CampaignProfile);
  for (int map = 0; map < GameConfig::CAMPAIGN_MAP_MAX; ++map) Create(worldMapProfile[map], map);
  Create(LevelRankClaimedProfile, "com.mirodane.kelvastor2.rank.level", 0);
  Create(ExpRankProfile, "com.mirodane.kelvastor2.rank.exp", 0);

  CreateAll<KorrinBoyProfile, KorrinGirlProfile, KorrinManProfile>(korrins);
  CreateWeapons();
  Create(boosterProfile);
  Create(inAppProfile);
  Create(grenadeValue);
  // The closing 5, 3 and 2 equal the last indices of weaponsRifle, grenadesProfile and
  // melesProfile, which have 6, 4 and 3 entries.
  Create(rifleGunCurrentId, "korrin.weapon.rigleid", 0, 0, 5);
  Create(grenadeCurrentId, "korrin.weapon.grenadeid", 0, 0, 3);
  Create(meleCurrentId, "korrin.weapon.meleid", 0, 0, 2);
  Create(partOfGunProfile);
  Create(bonus, "korrin.play.bonus", 1);
  Create(grenades, "3D");

  Create(airplaneSkillProfile);
  Create(bombAirplaneSkillProfile);
  Create(charManSupporterProfile);
  Create(eyeBotProfile);
  Create(korrinTrack);
  Create(dailyGiftProfile);
  Create(spinProfile);
  // The free spin's flag has the same key: write this one, and the flag is lost.
  Create(countSpinByMS, "com.korrin.zandor.quillet.freespin", 0);
  Create(upgradeCardProfile);
  // The first soldier is unlocked by default and has no hint. The names go into the saved keys, so
  // renaming a soldier loses his saved state.
  Create(InforChars[0], "John D.", true, "U.S.A", "M4A1", "");
  Create(InforChars[1], "Yoo-na", false, "Korea", "M4A1 Pink", "Complete Level 3 To Unlock");
  Create(InforChars[2], "Dvornikov", false, "IRAQ", "Gatling Gun", "Complete Level 8 To Unlock");
  Create(starterPackProfile);
  Create(dailySaleProfile);
  Create(bossModeProfile);
  Create(controlProfile);
  Create(pvpProfile);
  // Set at the end, so an exception on the way leaves init free to run again.
  isInit = true;
}

void ProfileManager::InitSetting() {
  // Does not look at isInit, and a repeated call keeps the existing record. shutdown drops this
  // one too, since Create registers it.
  if (!settingProfile) Create(settingProfile);
}

void ProfileManager::shutdown() {
  isInit = false;
  DataLoader::Forget();
  // Not created through Create here, so no forgetter covers these.
  MapSpecialProfiles.clear();
  // The list is emptied before its functions run, so a later init starts with none of the old
  // entries. The cipher's pointer is reset as well, and dataEncryption() throws from then on.
  for (const auto& forget : std::exchange(forgetters, {})) forget();
  MapCurrent = LevelCurrent = 0;
  bossCurrent = {};
  eLevelCurrent = {};
}

void ProfileManager::saveAll() { World::Current().preferences.Save(); }

// The records in memory are not touched and keep their values. As setValue skips a value equal to
// the one in memory, it would not store that one again; save would.
void ProfileManager::deleteAll() { World::Current().preferences.DeleteAll(); }

// The reference is good until shutdown, so fetch it anew for each use instead of keeping it.
const DataEncryption& ProfileManager::dataEncryption() {
  if (!dataEncryption_) throw std::logic_error("saved values are used before ProfileManager::init");
  return *dataEncryption_;
}

}  // namespace game
