/*
 * Builds the links to the game's store pages and opens them. Every link and check asks for the
 * same record of settings; when it is absent an empty one takes its place, so that no caller has
 * to test for it.
 */
#include "core/data/GameConfig.h"

#include <array>
#include <boost/describe/class.hpp>

#include "core/data/ReadAsset.h"
#include "online/device/OpenPage.h"

namespace game {
namespace {

struct StorePages {
  std::string package;
  std::array<std::string, 3> schemes;  // of links, by market
  std::string iosPage;
  std::array<std::string, 2> persianStores;  // their short names
  std::string installer;  // whoever packs the game for a store writes its package here

  static Asset<StorePages> Load(World& world, const std::string& path) {
    return ReadAsset<StorePages>(world, path + ".json");
  }
};
BOOST_DESCRIBE_STRUCT(StorePages, (), (package, schemes, iosPage, persianStores, installer))

StorePages Pages() {
  const Asset<StorePages> pages = World::Current().resources.Load<StorePages>("settings/store");
  return pages ? *pages : StorePages{};
}

// Market 2 with the page "comment" gives the third scheme, then "://comment?id=" and the package.
// The market is used as an index unchecked, so it must be 0 to 2.
std::string Link(int market, std::string_view page) {
  const StorePages pages = Pages();
  return Text(pages.schemes[market], "://", page, "?id=", pages.package);
}

// Stores count from 0 without the general one, so store 0 here is market 1 in `Link`. The short
// name may stand anywhere in the installer's package.
bool IsInstalledFrom(int store) {
  const StorePages pages = Pages();
  return !pages.installer.empty() &&
         pages.installer.find(pages.persianStores[store]) != std::string::npos;
}

}  // namespace

std::string GameConfig::URL_RATE_ANDROID() { return Link(0, "details"); }
std::string GameConfig::URL_RATE_STORE1() { return Link(1, "details"); }
std::string GameConfig::URL_RATE_STORE2() { return Link(2, "comment"); }
std::string GameConfig::URL_UPDATE_STORE2() { return Link(2, "details"); }
std::string GameConfig::URL_RATE_IOS() { return Pages().iosPage; }
bool GameConfig::IsInstalledFromStore1() { return IsInstalledFrom(0); }
bool GameConfig::IsInstalledFromStore2() { return IsInstalledFrom(1); }
void GameConfig::OpenRateURL() { OpenPage(GetRateURL()); }
void GameConfig::OpenUpdateURL() { OpenPage(GetUpdateURL()); }

}  // namespace game
