#include "core/data/GameConfig.h"

#include <array>
#include <boost/describe/class.hpp>

#include "core/data/ReadAsset.h"
#include "online/device/OpenPage.h"

namespace game {
namespace {

struct StorePages {
  std::string rate;
  std::string update;
  std::array<std::string, 2> persianStores;  // their short names
  std::string installer;  // whoever packs the game for a store writes its package here

  static Asset<StorePages> Load(World& world, const std::string& path) {
    return ReadAsset<StorePages>(world, path + ".json");
  }
};
BOOST_DESCRIBE_STRUCT(StorePages, (), (rate, update, persianStores, installer))

StorePages Pages() {
  const Asset<StorePages> pages = World::Current().resources.Load<StorePages>("settings/store");
  return pages ? *pages : StorePages{};
}

bool IsInstalledFrom(int store) {
  const StorePages pages = Pages();
  return !pages.installer.empty() &&
         pages.installer.find(pages.persianStores[store]) != std::string::npos;
}

}  // namespace

std::string GameConfig::GetRateURL() { return Pages().rate; }
std::string GameConfig::GetUpdateURL() { return Pages().update; }
bool GameConfig::IsInstalledFromStore1() { return IsInstalledFrom(0); }
bool GameConfig::IsInstalledFromStore2() { return IsInstalledFrom(1); }
void GameConfig::OpenRateURL() { OpenPage(GetRateURL()); }
void GameConfig::OpenUpdateURL() { OpenPage(GetUpdateURL()); }

}  // namespace game
