#include "enemies/LevelGrowth.h"

#include "core/data/AtLevel.h"
#include "core/data/DataEVL.h"
#include "core/data/DataLoader.h"
#include "engine/World.h"
#include "gameplay/Difficulty.h"
#include "gameplay/GameMode.h"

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
  if (!level) return 0;
  const GameMode& mode = GameMode::Instance();
  const bool isCampaign = mode.IsSingle() && mode.modePlay == GameMode::Campaign;
  return isCampaign ? CampaignRow(mode.MODE, level->level) : level->level;
}

float GrownHealth(float inFirstLevel) { return inFirstLevel * Growth().hp / kWhole; }
float GrownDamage(float inFirstLevel) { return inFirstLevel * Growth().damage / kWhole; }

}  // namespace game
