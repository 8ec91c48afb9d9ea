#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <cstdint>
#include <optional>

namespace game {

// What a daily quest or a step of an achievement counts. The kind of the quest says which part
// applies; the others are absent. In a filter, -1 lets everything pass. Keys marked * may stand
// in a table, but no rule asks for them.
struct MissionDailyQuest {
  struct Count {
    std::int32_t Total = 0;
    BOOST_DESCRIBE_CLASS(Count, (), (Total), (), ())
  };
  using BossModeWin = Count;
  using CharacterShop = Count;
  using EarnStar = Count;
  using RescueRazoz = Count;
  struct UnLockDailyQuest {
    std::int32_t Total = 0;
    std::int32_t Type = 0, ID = 0;  // *
    bool All = false;               // *
    BOOST_DESCRIBE_CLASS(UnLockDailyQuest, (), (Total, Type, ID, All), (), ())
  };
  struct UpgradeDailyQuest {
    std::int32_t Total = 0;
    std::int32_t Type = 0, ID = 0;  // *
    BOOST_DESCRIBE_CLASS(UpgradeDailyQuest, (), (Total, Type, ID), (), ())
  };
  struct TransferDailyQuest {
    std::int32_t Total = 0;
    bool MS = false, Coin = false;  // *
    BOOST_DESCRIBE_CLASS(TransferDailyQuest, (), (Total, MS, Coin), (), ())
  };
  struct EnemyDailyQuest {
    std::int32_t ID = 0;  // of the enemy's kind
    std::int32_t Total = 0;
    bool Troop = false;  // *
    BOOST_DESCRIBE_CLASS(EnemyDailyQuest, (), (ID, Total, Troop), (), ())
  };
  struct WeaponDailyQuest {
    enum { MAIN_GUN, SPECIAL_GUN, GRENADE, MELEE };
    std::int32_t ID = 0;    // one of these groups
    std::int32_t Type = 0;  // a weapon of the group
    BOOST_DESCRIBE_CLASS(WeaponDailyQuest, (), (ID, Type), (), ())
  };
  struct BoosterDailyQuest {
    std::int32_t ID = 0;  // an EBooster
    std::int32_t Total = 0;
    BOOST_DESCRIBE_CLASS(BoosterDailyQuest, (), (ID, Total), (), ())
  };
  struct BossDailyQuest {
    struct MapDailyQuest {
      std::int32_t ID = 0;
      bool FlagAny = false;           // every boss counts, every time
      std::array<bool, 4> IDLevel{};  // or these of its bosses, once a day
      BOOST_DESCRIBE_CLASS(MapDailyQuest, (), (ID, FlagAny, IDLevel), (), ())
    };
    std::int32_t Total = 0;
    std::optional<MapDailyQuest> Map;
    BOOST_DESCRIBE_CLASS(BossDailyQuest, (), (Total, Map), (), ())
  };
  struct LevelDailyQuest {
    struct MapDailyQuest {
      std::int32_t ID = 0;
      std::int32_t TotalLevel = 0;
      std::int32_t TotalStar = 0;  // -1, or the stars that a new level must be won with
      bool NewLevel = false;       // only levels that are won for the first time
      bool UnlockMap = false;      // a new map is all that it takes
      BOOST_DESCRIBE_CLASS(MapDailyQuest, (), (ID, TotalLevel, TotalStar, NewLevel, UnlockMap), (),
                           ())
    };
    struct ReviveDailyQuest {
      bool Revive = false;  // true: the level must be won without reviving
      BOOST_DESCRIBE_CLASS(ReviveDailyQuest, (), (Revive), (), ())
    };
    std::optional<MapDailyQuest> Map;
    std::optional<ReviveDailyQuest> Revive;
    BOOST_DESCRIBE_CLASS(LevelDailyQuest, (), (Map, Revive), (), ())
  };
  struct UpgradeWeaponDailyQuest {
    std::optional<UnLockDailyQuest> UnLock;    // an achievement: guns owned
    std::optional<UpgradeDailyQuest> Upgrade;  // a daily quest: upgrades
    BOOST_DESCRIBE_CLASS(UpgradeWeaponDailyQuest, (), (UnLock, Upgrade), (), ())
  };
  struct ComboDailyQuest {
    std::int32_t TypeGun = 0;  // as a weapon filter's ID
    std::int32_t IDGun = 0;    // one of them
    std::int32_t Total = 0;
    BOOST_DESCRIBE_CLASS(ComboDailyQuest, (), (TypeGun, IDGun, Total), (), ())
  };
  struct EarnCoin {
    std::int32_t TotalCoin = 0;
    std::int32_t TotalMS = 0;  // *
    BOOST_DESCRIBE_CLASS(EarnCoin, (), (TotalCoin, TotalMS), (), ())
  };

  std::optional<EnemyDailyQuest> Enemy;
  std::optional<WeaponDailyQuest> Weapon;
  std::optional<BoosterDailyQuest> MissionBooster;
  std::optional<BossDailyQuest> MissionBoss;
  std::optional<LevelDailyQuest> MissionLevel;
  std::optional<UpgradeWeaponDailyQuest> MissionUpgradeWeapon;
  std::optional<ComboDailyQuest> MissionCombo;
  std::optional<TransferDailyQuest> MissionTransfer;  // gold bought with gems
  std::optional<RescueRazoz> rescueRazoz;             // *
  std::optional<EarnCoin> earnCoin;
  std::optional<EarnStar> earnStar;
  std::optional<BossModeWin> bossModeWin;
  std::optional<CharacterShop> characterShop;  // soldiers upgraded or unlocked
  std::int32_t Mode = 0;                       // the only difficulty that counts, or -1
  std::int32_t TotalRequireLuckySpin = 0;
  std::int32_t TotalRequireGacha = 0;
  std::int32_t TotalRequirePvPFinish = 0;
  std::int32_t TotalRequirePvPWin = 0;
  std::int32_t TotalRequireBossModeFinish = 0;
  std::int32_t TotalRequireBossModeWin = 0;

  static bool Passes(int filter, int value) { return filter == -1 || filter == value; }
  bool CountsKill(int idEnemy, int idWeapon, int typeWeapon) const {
    if (!Enemy || !Passes(Enemy->ID, idEnemy)) return false;
    if (!Weapon || Weapon->ID == -1) return true;
    return Weapon->ID == idWeapon && Passes(Weapon->Type, typeWeapon);
  }

  BOOST_DESCRIBE_CLASS(MissionDailyQuest, (),
                       (Enemy, Weapon, MissionBooster, MissionBoss, MissionLevel,
                        MissionUpgradeWeapon, MissionCombo, MissionTransfer, rescueRazoz, earnCoin,
                        earnStar, bossModeWin, characterShop, Mode, TotalRequireLuckySpin,
                        TotalRequireGacha, TotalRequirePvPFinish, TotalRequirePvPWin,
                        TotalRequireBossModeFinish, TotalRequireBossModeWin),
                       (), ())
};

}  // namespace game
