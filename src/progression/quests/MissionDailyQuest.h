#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <cstdint>
#include <optional>

namespace game {

// What a daily quest or a step of an achievement counts. The kind of the quest says which part
// applies; the others are absent. In a filter, -1 lets everything pass.
struct MissionDailyQuest {
  struct Count {
    std::int32_t Total = 0;
    BOOST_DESCRIBE_CLASS(Count, (), (Total), (), ())
  };
  struct EnemyKills {
    std::int32_t ID = 0;  // of the enemy's kind
    std::int32_t Total = 0;
    BOOST_DESCRIBE_CLASS(EnemyKills, (), (ID, Total), (), ())
  };
  struct WeaponFilter {
    enum { MAIN_GUN, SPECIAL_GUN, GRENADE, MELEE };
    std::int32_t ID = 0;    // one of these groups
    std::int32_t Type = 0;  // a weapon of the group
    BOOST_DESCRIBE_CLASS(WeaponFilter, (), (ID, Type), (), ())
  };
  struct BoosterUses {
    std::int32_t ID = 0;  // an EBooster
    std::int32_t Total = 0;
    BOOST_DESCRIBE_CLASS(BoosterUses, (), (ID, Total), (), ())
  };
  struct Bosses {
    struct OfMap {
      std::int32_t ID = 0;
      bool FlagAny = false;           // every boss counts, every time
      std::array<bool, 4> IDLevel{};  // or these of its bosses, once a day
      BOOST_DESCRIBE_CLASS(OfMap, (), (ID, FlagAny, IDLevel), (), ())
    };
    std::int32_t Total = 0;
    std::optional<OfMap> Map;
    BOOST_DESCRIBE_CLASS(Bosses, (), (Total, Map), (), ())
  };
  struct Levels {
    struct OfMap {
      std::int32_t ID = 0;
      std::int32_t TotalLevel = 0;
      std::int32_t TotalStar = 0;  // -1, or the stars that a new level must be won with
      bool NewLevel = false;       // only levels that are won for the first time
      bool UnlockMap = false;      // a new map is all that it takes
      BOOST_DESCRIBE_CLASS(OfMap, (), (ID, TotalLevel, TotalStar, NewLevel, UnlockMap), (), ())
    };
    struct WithoutRevival {
      bool Revive = false;  // true: the level must be won without reviving
      BOOST_DESCRIBE_CLASS(WithoutRevival, (), (Revive), (), ())
    };
    std::optional<OfMap> Map;
    std::optional<WithoutRevival> Revive;
    BOOST_DESCRIBE_CLASS(Levels, (), (Map, Revive), (), ())
  };
  struct WeaponShop {
    std::optional<Count> UnLock;   // an achievement: guns owned
    std::optional<Count> Upgrade;  // a daily quest: upgrades
    BOOST_DESCRIBE_CLASS(WeaponShop, (), (UnLock, Upgrade), (), ())
  };
  struct Combo {
    std::int32_t TypeGun = 0;  // as a weapon filter's ID
    std::int32_t IDGun = 0;    // one of them
    std::int32_t Total = 0;
    BOOST_DESCRIBE_CLASS(Combo, (), (TypeGun, IDGun, Total), (), ())
  };
  struct Coins {
    std::int32_t TotalCoin = 0;
    BOOST_DESCRIBE_CLASS(Coins, (), (TotalCoin), (), ())
  };

  std::optional<EnemyKills> Enemy;
  std::optional<WeaponFilter> Weapon;
  std::optional<BoosterUses> MissionBooster;
  std::optional<Bosses> MissionBoss;
  std::optional<Levels> MissionLevel;
  std::optional<WeaponShop> MissionUpgradeWeapon;
  std::optional<Combo> MissionCombo;
  std::optional<Count> MissionTransfer;  // gold bought with gems
  std::optional<Coins> earnCoin;
  std::optional<Count> earnStar;
  std::optional<Count> bossModeWin;
  std::optional<Count> characterShop;  // soldiers upgraded or unlocked
  std::int32_t Mode = 0;               // the only difficulty that counts, or -1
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
                        MissionUpgradeWeapon, MissionCombo, MissionTransfer, earnCoin, earnStar,
                        bossModeWin, characterShop, Mode, TotalRequireLuckySpin, TotalRequireGacha,
                        TotalRequirePvPFinish, TotalRequirePvPWin, TotalRequireBossModeFinish,
                        TotalRequireBossModeWin),
                       (), ())
};

}  // namespace game
