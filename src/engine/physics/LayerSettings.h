#pragma once

namespace engine {

class World;

// Reads the names of the layers, and which of them touch, from "settings/layers.json".
void LoadLayers(World& world);

}  // namespace engine
