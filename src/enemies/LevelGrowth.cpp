/*
 * Scales first-level health and damage by the percentages in the current level's row of a table,
 * unless the scene names a value.
 */
#include "enemies/LevelGrowth.h"

#include "core/data/AtLevel.h"
#include "core/data/DataEVL.h"
#include "core/data/DataLoader.h"
#include "engine/World.h"

namespace game {
namespace {

constexpr float kWhole = 100;  // the table counts in hundredths

EVL Growth() {
  const auto table = World::Current().resources.Load<DataEVL>("Charactor/Enemies/Placed");
  return AtLevel(table->datas, StrengthRow());
}

}  // namespace

int StrengthRow(int named) {
  if (named != kAsTheLevel) return named;
  const std::shared_ptr<LevelData>& level = DataLoader::LevelDataCurrent;
  return level ? level->level : 0;
}

float GrownHealth(float named, float inFirstLevel) {
  // With 40 in the first level and an hp of 150 in the row, this gives 60. A named value skips the
  // table altogether.
  return named != kAsTheLevel ? named : inFirstLevel * Growth().hp / kWhole;
}

float GrownDamage(float named, float inFirstLevel) {
  return named != kAsTheLevel ? named : inFirstLevel * Growth().damage / kWhole;
}

}  // namespace game
