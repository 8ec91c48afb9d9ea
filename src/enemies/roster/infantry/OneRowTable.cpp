/*
 * Turns one level of strength data into a table of a single enemy row, with fixed values for what
 * it does not take from the data.
 */
#include "enemies/roster/infantry/OneRowTable.h"

#include "core/data/AtLevel.h"

namespace game {

void FillOneRowTable(EnemyCharactor& table, const DataEVL& data, int level) {
  const EVL& row = AtLevel(data.datas, level);
  // Earlier rows are dropped: level 7 leaves one row, at index 0 with Level 7.
  table.enemy.assign(1, {.Level = level,
                         .HP = row.hp,
                         .Speed = row.speed,
                         .Vision_Min = 5,
                         .Vision_Max = row.maxVision,
                         .Radius_Damage = 0.5f,
                         .DamageLv2 = row.damage,
                         .Speed_BulletLv2 = 8,
                         .Time_Reload_AttackLv2 = row.timeReload});
}

}  // namespace game
