/*
 * Callers give a bare path; the folder and ending are added here.
 */
#include "core/data/DataArray.h"

#include "core/data/ReadAsset.h"

namespace game {

Asset<DataArray> DataArray::Load(World& world, const std::string& path) {
  return ReadAsset<DataArray>(world, "tables/" + path + ".json");
}

}  // namespace game
