#include "core/persistence/ProfileManager.h"

#include <stdexcept>

#include "core/persistence/DataEncryption.h"
#include "player/EyeBotProfile.h"
#include "player/KorrinProfile.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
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

// One after the other, since each writes its defaults into a fresh store.
template <class Profile, size_t Count, class... Arguments>
void Create(std::array<std::unique_ptr<Profile>, Count>& profiles, const Arguments&... arguments) {
  static_assert(sizeof...(arguments) == Count);
  profiles = {std::make_unique<Profile>(arguments)...};
}

}  // namespace

std::unique_ptr<DataEncryption> ProfileManager::dataEncryption_;
std::array<std::unique_ptr<KorrinProfile>, 3> ProfileManager::korrins;
std::array<std::unique_ptr<WeaponProfile>, 6> ProfileManager::weaponsRifle;
std::array<std::unique_ptr<WeaponProfile>, 6> ProfileManager::weaponsSpecial;
std::array<std::unique_ptr<GrenadeProfile>, 4> ProfileManager::grenadesProfile;
std::array<std::unique_ptr<MeleProfile>, 3> ProfileManager::melesProfile;
std::unique_ptr<EyeBotProfile> ProfileManager::eyeBotProfile;

void ProfileManager::init(const CipherSettings& settings) {
  if (isInit) return;
  dataEncryption_ = std::make_unique<DataEncryption>(settings);
  korrins = {std::make_unique<KorrinProfile>("John D", 200),
             std::make_unique<KorrinProfile>("Yoo-na", 200),
             std::make_unique<KorrinProfile>("Dvornikov3", 180)};
  Create(weaponsRifle, kM4a1, kMachineGun, kIceGun, kShotgun, kMgl140, kCt9);
  Create(weaponsSpecial, kFlameGun, kSniper, kLaserGun, kFc10, kCannon, kThunderShot);
  Create(grenadesProfile, "M61 Grenades", "ICE Grenades", "Molotov Cocktail", "Chemical Bombs");
  Create(melesProfile, MeleProfile::Kind{"Hammer", 80, 40, true},
         MeleProfile::Kind{"Silver Axe", 90, 50}, MeleProfile::Kind{"Sword", 100, 55});
  eyeBotProfile = std::make_unique<EyeBotProfile>();
  isInit = true;
}

void ProfileManager::shutdown() {
  isInit = false;
  korrins = {};
  weaponsRifle = {};
  weaponsSpecial = {};
  grenadesProfile = {};
  melesProfile = {};
  eyeBotProfile = {};
  dataEncryption_ = {};
}

const DataEncryption& ProfileManager::dataEncryption() {
  if (!dataEncryption_) throw std::logic_error("saved values are used before ProfileManager::init");
  return *dataEncryption_;
}

}  // namespace game
