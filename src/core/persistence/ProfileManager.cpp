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
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/GrenadeValue.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/PartOfGunProtile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr WeaponProfile::Kind kM4a1{"M4a1GunProfile", 9999, true};
constexpr WeaponProfile::Kind kMachineGun{"Machine", 9999};
constexpr WeaponProfile::Kind kIceGun{"IceGunProfile", 9999};
constexpr WeaponProfile::Kind kShotgun{"Shotgun", 32};
constexpr WeaponProfile::Kind kMgl140{"Mgl140GunProfile", 9999};
constexpr WeaponProfile::Kind kCt9{"Ct9GunProfile", 9999};
constexpr WeaponProfile::Kind kFlameGun{"FlameGun", 30};
constexpr WeaponProfile::Kind kSniper{"SniperGunProfile", 9999};
constexpr WeaponProfile::Kind kLaserGun{"LaserGun", 25};
constexpr WeaponProfile::Kind kFc10{"Fc10GunProfile", 30};
constexpr WeaponProfile::Kind kCannon{"Canon", 15};
constexpr WeaponProfile::Kind kThunderShot{"ThunderShotGunProfile", 30};

std::vector<std::function<void()>> forgetters;  // one for each record that was created

template <class Kind, class T, class... Arguments>
void CreateAs(std::shared_ptr<T>& record, const Arguments&... arguments) {
  record = std::make_shared<Kind>(arguments...);
  forgetters.push_back([&record] { record = {}; });
}

template <class T, class... Arguments>
void Create(std::shared_ptr<T>& record, const Arguments&... arguments) {
  CreateAs<T>(record, arguments...);
}

// One record for each argument.
template <class T, size_t Count, class... Arguments>
void CreateEach(std::array<std::shared_ptr<T>, Count>& records, const Arguments&... arguments) {
  static_assert(sizeof...(arguments) == Count);
  records = {std::make_shared<T>(arguments)...};
  forgetters.push_back([&records] { records = {}; });
}

WeaponProfile::Kind Trial(WeaponProfile::Kind kind, std::string_view keySuffix) {
  kind.keySuffix = keySuffix;
  return kind;
}

constexpr std::string_view kVersionKey = "com.mirodane.kelvastor2.versionprofile";

// A saved game is not found with another cipher than its own.
void WarnOfForeignGame(const DataEncryption& cipher) {
  const auto& values = World::Current().preferences.values();
  if (values.contains(*cipher.encrypt(kVersionKey))) return;
  const auto isEnciphered = [](const auto& value) {  // Base64, then a digest
    constexpr size_t kDigestLength = 32;
    const std::string& key = value.first;
    return key.size() > kDigestLength && key[key.size() - kDigestLength - 1] == ';';
  };
  if (const auto count = std::ranges::count_if(values, isEnciphered); count > 0)
    Log::Warning("The saved game has other cipher settings. Its ", count,
                 " values are left alone, and a new game begins.");
}

}  // namespace

void ProfileManager::init(const CipherSettings& settings) {
  if (isInit) return;
  Create(dataEncryption_, settings);
  WarnOfForeignGame(*dataEncryption_);
  Create(versionProfile, kVersionKey, 0);
  Create(userProfile);
  Create(CountGamePlay, "com.mirodane.kelvastor2.CountGamePlay", 0);
  Create(_CampaignProfile);
  CreateEach(worldMapProfile, 0, 1, 2, 3, 4);
  Create(LevelRankClaimedProfile, "com.mirodane.kelvastor2.rank.level", 0);
  Create(ExpRankProfile, "com.mirodane.kelvastor2.rank.exp", 0);

  CreateAs<KorrinBoyProfile>(korrins[0]);
  CreateAs<KorrinGirlProfile>(korrins[1]);
  CreateAs<KorrinManProfile>(korrins[2]);
  CreateEach(weaponsRifle, kM4a1, kMachineGun, kIceGun, kShotgun, kMgl140, kCt9);
  CreateEach(weaponsSpecial, kFlameGun, kSniper, kLaserGun, kFc10, kCannon, kThunderShot);
  CreateEach(weaponsRifleDemo, kM4a1, Trial(kMachineGun, "demo.machinegun"),
             Trial(kIceGun, "demo.icegun"), Trial(kSniper, "demo.sniper"),
             Trial(kMgl140, "demo.mgl140"), Trial(kCt9, "demo.ct9"));
  CreateEach(weaponsSpecialDemo, Trial(kShotgun, "demo.shotgun"), Trial(kFlameGun, "demo.flame"),
             Trial(kThunderShot, "demo.thunder"), Trial(kLaserGun, "demo.laser"),
             Trial(kCannon, "demo.canon"), Trial(kFc10, "demo.fc10"));
  CreateEach(grenadesProfile, "M61 Grenades", "ICE Grenades", "Molotov Cocktail", "Chemical Bombs");
  CreateEach(melesProfile, MeleProfile::Kind{"Hammer", 80, 40, true},
             MeleProfile::Kind{"Silver Axe", 90, 50}, MeleProfile::Kind{"Sword", 100, 55});
  Create(boosterProfile);
  Create(inAppProfile);
  Create(grenadeValue);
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
  Create(InforChars[0], "John D.", true, "U.S.A", "M4A1", "");
  Create(InforChars[1], "Yoo-na", false, "Korea", "M4A1 Pink", "Complete Level 3 To Unlock");
  Create(InforChars[2], "Dvornikov", false, "IRAQ", "Gatling Gun", "Complete Level 8 To Unlock");
  Create(starterPackProfile);
  Create(dailySaleProfile);
  Create(bossModeProfile);
  Create(controlProfile);
  Create(pvpProfile);
  isInit = true;
}

void ProfileManager::InitSetting() {
  if (!settingProfile) Create(settingProfile);
}

void ProfileManager::shutdown() {
  isInit = false;
  DataLoader::Forget();
  MapSpecialProfiles.clear();
  for (const auto& forget : std::exchange(forgetters, {})) forget();
}

void ProfileManager::saveAll() { World::Current().preferences.Save(); }

void ProfileManager::deleteAll() { World::Current().preferences.DeleteAll(); }

const DataEncryption& ProfileManager::dataEncryption() {
  if (!dataEncryption_) throw std::logic_error("saved values are used before ProfileManager::init");
  return *dataEncryption_;
}

}  // namespace game
