/*
 * Builds the table of layers from rows of JSON and gives it to the world only when all of it could
 * be read. A missing file is logged and leaves the world's layers as they were; a damaged one
 * aborts the world.
 */
#include "engine/physics/LayerSettings.h"

#include <string>
#include <vector>

#include "engine/World.h"
#include "engine/data/Fields.h"

namespace engine {
namespace {

constexpr const char* kPath = "settings/layers.json";

struct LayerRow {
  int number = 0;
  std::string name;
  bool isHidden = false;             // from every query
  std::vector<std::string> touches;  // a pair stands in the row of one of the two
};
BOOST_DESCRIBE_STRUCT(LayerRow, (), (number, name, isHidden, touches))

}  // namespace

void LoadLayers(World& world) {
  const auto text = world.services.content->Read(kPath);
  if (!text) return Log::Error("there is no ", kPath);
  const bool isRead = Guarded(kPath, [&] {
    Layers layers;
    // Pairs touch only where a row says so, and that includes a layer with itself.
    for (int a = 0; a < Layers::kCount; ++a)
      for (int b = a; b < Layers::kCount; ++b) layers.SetTouch(a, b, false);
    const auto rows = ReadRecord<std::vector<LayerRow>>(*text, kPath);
    for (const LayerRow& row : rows) {
      layers.SetName(row.number, row.name);
      if (row.isHidden) layers.Hide(row.number);
    }
    // A second round, because a row may name a layer that stands further down.
    for (const LayerRow& row : rows) {
      for (const std::string& name : row.touches) {
        const int other = layers.Find(name);
        if (other < 0) throw DataError(Text(row.name, " touches an unknown layer, ", name));
        layers.SetTouch(row.number, other, true);
      }
    }
    world.layers = layers;
  });
  if (!isRead) world.Abort(Text(kPath, " is damaged"));
}

}  // namespace engine
