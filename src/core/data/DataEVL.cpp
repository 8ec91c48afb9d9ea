/*
 * Finds an enemy's table from a bare path, without folder or ending.
 */
#include "core/data/DataEVL.h"

#include "core/data/ReadAsset.h"

namespace game {

Asset<DataEVL> DataEVL::Load(World& world, const std::string& path) {
  return ReadAsset<DataEVL>(world, "tables/" + path + ".json");
}

}  // namespace game
