#pragma once

#include "core/data/DataEVL.h"
#include "core/data/EnemyCharactor.h"

namespace game {

// Makes the table that `InitEnemy` reads, at level 0, from one level of a kind's strength.
void FillOneRowTable(EnemyCharactor& table, const DataEVL& data, int level);

}  // namespace game
