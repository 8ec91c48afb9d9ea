#pragma once

#include <array>
#include <memory>

namespace game {

class DataEncryption;
class GrenadeProfile;
class KorrinProfile;
class MeleProfile;
class WeaponProfile;
struct CipherSettings;
struct EyeBotProfile;

// Owns everything that the game saves. Nothing but the cipher exists before `init`.
class ProfileManager {
 public:
  // Once; later calls change nothing.
  static void init(const CipherSettings& settings);
  // Forgets everything, as the end of the program does.
  static void shutdown();
  static inline bool isInit = false;

  static const DataEncryption& dataEncryption();

  static std::array<std::unique_ptr<KorrinProfile>, 3> korrins;
  static std::array<std::unique_ptr<WeaponProfile>, 6> weaponsRifle;    // main guns
  static std::array<std::unique_ptr<WeaponProfile>, 6> weaponsSpecial;  // special guns
  static std::array<std::unique_ptr<GrenadeProfile>, 4> grenadesProfile;
  static std::array<std::unique_ptr<MeleProfile>, 3> melesProfile;
  static std::unique_ptr<EyeBotProfile> eyeBotProfile;

 private:
  static std::unique_ptr<DataEncryption> dataEncryption_;
};

}  // namespace game
