#include "core/data/GameConfig.h"

#include <boost/describe/class.hpp>

#include "core/data/ReadAsset.h"

namespace game {
namespace {

struct StorePages {
  std::string rate;
  std::string update;

  static Asset<StorePages> Load(World& world, const std::string& path) {
    return ReadAsset<StorePages>(world, path + ".json");
  }
};
BOOST_DESCRIBE_STRUCT(StorePages, (), (rate, update))

void Open(std::string StorePages::*page) {
  World& world = World::Current();
  const Asset<StorePages> pages = world.resources.Load<StorePages>("settings/store");
  if (pages && !world.services.device->OpenLink((*pages).*page))
    Log::Error("Failed to open market URL: ", (*pages).*page);
}

}  // namespace

void GameConfig::OpenRateURL() { Open(&StorePages::rate); }
void GameConfig::OpenUpdateURL() { Open(&StorePages::update); }

}  // namespace game
