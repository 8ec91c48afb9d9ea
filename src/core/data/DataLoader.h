#pragma once

#include <array>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/data/CharacterData.h"
#include "core/data/EnemyCharactor.h"
#include "core/data/GameConfig.h"
#include "core/data/LevelData.h"
#include "level/boss_mode/BossModeData.h"
#include "menus/campaign/StarGift.h"
#include "progression/daily/GachaData.h"
#include "progression/quests/AchievementData.h"
#include "progression/quests/StarMission.h"
#include "progression/rewards/RankInfor.h"
#include "progression/rewards/VipData.h"
#include "progression/shop/PackInforData.h"
#include "progression/shop/PackReward.h"

namespace game {

// The game's tables. Those of weapons and soldiers go into the player's profiles, which must exist;
// all others stay here. A group is loaded once. A table that cannot be read is named in the log,
// the rest is loaded all the same, and the next call tries again.
class DataLoader {
 public:
  static void LoadData();  // at the start of the game
  static inline std::array<AchievementData, 29> achievement;
  static void ReloadProfileAchievement();  // each takes its step from the saved game again
  static inline std::array<RankInfor, 19> rankInfor;
  static inline std::array<CharacterData, 3> characterData;
  static inline VipData vipData;
  static inline StarGift starGift;
  static inline std::map<std::string, PackReward> dataPackInApp;  // by the name of its SKU
  static inline std::vector<GachaData> dataGacha;                 // by kind of crate
  // Parts of that; false when the table cannot be read.
  static bool LoadLocalization();
  static bool LoadCharacterData();
  static bool LoadStarGift();
  static bool LoadPackInApp();
  static bool LoadGacha();

  static void LoadDataCampaign();
  using Missions = std::array<MissionDataRoot, GameConfig::CAMPAIGN_LEVEL_MAX>;
  static inline Missions missionDataRoot_Normal;
  static inline Missions missionDataRoot_Hard;
  static inline Missions missionDataRoot_SuperHard;
  // The special campaign has no levels yet.
  static inline std::vector<MissionDataRoot> missionDataRoot_Normal_S;
  static inline std::vector<MissionDataRoot> missionDataRoot_Hard_S;
  static inline std::vector<MissionDataRoot> missionDataRoot_SuperHard_S;
  static inline EnemyCharactor boss;
  static inline std::array<EnemyCharactor, 3> tanks;
  static inline std::array<EnemyCharactor, 4> maybay;  // aircraft

  static void LoadDataBossMode();
  static inline BossModeData bossModeData;

  static void LoadDataEndlessMode();  // nothing of its table is kept

  static void LoadStarterPack();  // reads them anew each time
  static inline std::array<PackInforData, 3> StarterPackData;

  // The enemies of the level that is about to be played; absent when the description cannot be
  // read. The path is one of `Tables`.
  static void LoadLevelJsonData(const std::string& path);
  static inline std::shared_ptr<LevelData> LevelDataCurrent;

  // Lets every group be loaded again, as new profiles need it.
  static void Forget();

 private:
  static bool LoadJsonData();  // false when a table is missing

  static inline bool isLoaded_ = false;
  static inline bool isLoadDataCampaign_ = false;
  static inline bool isLoadBossModeData_ = false;
  static inline bool isLoadDataEndlessMode_ = false;
};

}  // namespace game
