/*
 * Reads a list of gifts from a JSON file under "tables/".
 */
#include "core/data/GiftArray.h"

#include "core/data/ReadAsset.h"

namespace game {

Asset<GiftArray> GiftArray::Load(World& world, const std::string& path) {
  return ReadAsset<GiftArray>(world, "tables/" + path + ".json");
}

}  // namespace game
