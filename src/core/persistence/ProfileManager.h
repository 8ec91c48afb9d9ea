#pragma once

#include <array>
#include <memory>
#include <vector>

#include "core/persistence/RangedProfileData.h"

namespace game {

class AirplaneSkillProfile;
class BombAirplaneSkillProfile;
class BoosterProfile;
class BossModeProfile;
class CampaignProfile;
class CharManSupporterProfile;
class ControlProfile;
class DailyGiftProfile;
class DailySaleProfile;
class DataEncryption;
class GrenadeProfile;
class GrenadesProfile;
class InAppProfile;
class InforCharactor;
class KorrinProfile;
class MapProfile;
class MeleProfile;
class PartOfGunProtile;
class PvpProfile;
class SpinProfile;
class StarterPackProfile;
class UserProfile;
class WeaponProfile;
class WorldMapProfile;
enum class EBoss : std::int32_t;
enum class ELevel : std::int32_t;
struct CipherSettings;
struct EyeBotProfile;
struct GrenadeValue;
struct KorrinTrackProfile;
struct SettingProfile;
struct UpgradeCardProfile;

// Everything that the game saves. Nothing of it exists before `init`.
class ProfileManager {
  // Can be destroyed where its type is not known.
  template <class T>
  using Record = std::shared_ptr<T>;

 public:
  // Once; later calls change nothing.
  static void init(const CipherSettings& settings);
  static void InitSetting();
  static inline bool isInit = false;
  // Forgets everything, as the end of the program does.
  static void shutdown();
  static void saveAll();  // now, and not only at the end of the frame
  static void deleteAll();

  static const DataEncryption& dataEncryption();

  // The player
  static inline Record<SettingProfile> settingProfile;  // later than all others: by InitSetting
  static inline Record<UserProfile> userProfile;
  static inline Record<PvpProfile> pvpProfile;
  static inline Record<ControlProfile> controlProfile;
  static inline Record<IntProfileData> CountGamePlay;
  static inline Record<IntProfileData> versionProfile;  // of the last restored backup
  static inline Record<IntProfileData> LevelRankClaimedProfile;
  static inline Record<IntProfileData> ExpRankProfile;

  // Soldiers and their helpers
  static inline std::array<Record<KorrinProfile>, 3> korrins;
  static inline std::array<Record<InforCharactor>, 3> InforChars;
  static inline Record<BoosterProfile> boosterProfile;
  static inline Record<AirplaneSkillProfile> airplaneSkillProfile;
  static inline Record<BombAirplaneSkillProfile> bombAirplaneSkillProfile;
  static inline Record<CharManSupporterProfile> charManSupporterProfile;
  static inline Record<EyeBotProfile> eyeBotProfile;
  static inline Record<KorrinTrackProfile> korrinTrack;
  static inline Record<UpgradeCardProfile> upgradeCardProfile;

  // Weapons
  static inline std::array<Record<WeaponProfile>, 6> weaponsRifle;    // main guns
  static inline std::array<Record<WeaponProfile>, 6> weaponsSpecial;  // special guns
  static inline std::array<Record<WeaponProfile>, 6> weaponsRifleDemo;
  static inline std::array<Record<WeaponProfile>, 6> weaponsSpecialDemo;
  static inline std::array<Record<GrenadeProfile>, 4> grenadesProfile;
  static inline std::array<Record<MeleProfile>, 3> melesProfile;
  static inline Record<GrenadesProfile> grenades;
  static inline Record<GrenadeValue> grenadeValue;
  static inline Record<PartOfGunProtile> partOfGunProfile;
  static inline Record<RangedProfileData> rifleGunCurrentId;
  static inline Record<RangedProfileData> grenadeCurrentId;
  static inline Record<RangedProfileData> meleCurrentId;

  // Levels
  static inline Record<CampaignProfile> _CampaignProfile;
  static inline std::array<Record<WorldMapProfile>, 5> worldMapProfile;
  static inline std::vector<Record<MapProfile>> MapSpecialProfiles;  // there are none yet
  static inline Record<BossModeProfile> bossModeProfile;

  // Gifts and offers
  static inline Record<DailyGiftProfile> dailyGiftProfile;
  static inline Record<SpinProfile> spinProfile;
  static inline Record<IntProfileData> countSpinByMS;
  static inline Record<InAppProfile> inAppProfile;
  static inline Record<StarterPackProfile> starterPackProfile;
  static inline Record<DailySaleProfile> dailySaleProfile;
  static inline Record<FloatProfileData> bonus;

  // What is chosen to be played, until the program ends
  static inline int MapCurrent = 0;
  static inline int LevelCurrent = 0;
  static inline EBoss bossCurrent{};
  static inline ELevel eLevelCurrent{};
  static inline bool unlockAll = false;  // for developers

  static constexpr int REWARD_MAX_ONLINE_GIFT = 5;
  static constexpr int CHARACTER_MAX = 3;
  static constexpr int CHARACTER_MAX_SKILL = 3;
  static constexpr int UPGRADE_MAX_SKILL = 30;

 private:
  static inline Record<DataEncryption> dataEncryption_;
};

}  // namespace game
