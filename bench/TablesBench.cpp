// Reading and deciphering every table, as each start of the game does.
#include <benchmark/benchmark.h>

#include "core/data/DataLoader.h"
#include "core/persistence/CipherSettings.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"

namespace game {
namespace {

void LoadTables(benchmark::State& state) {
  World world(Services{.content = OpenContent()});
  ProfileManager::init(CipherSettings::Read(*world.services.content));
  for (auto _ : state) {
    DataLoader::Forget();
    DataLoader::LoadData();
    DataLoader::LoadDataCampaign();
    DataLoader::LoadDataBossMode();
    DataLoader::LoadStarterPack();
  }
  ProfileManager::shutdown();
  if (Log::guardsCaught > 0) state.SkipWithError("a table is missing");
}
BENCHMARK(LoadTables)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace game
