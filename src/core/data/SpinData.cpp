/*
 * Completes a bare table name, so "x" is read from "tables/x.json".
 */
#include "core/data/SpinData.h"

#include "core/data/ReadAsset.h"

namespace game {

Asset<SpinData> SpinData::Load(World& world, const std::string& path) {
  return ReadAsset<SpinData>(world, "tables/" + path + ".json");
}

}  // namespace game
