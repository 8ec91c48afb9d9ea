#pragma once

#include <filesystem>

#include "core/Game.h"
#include "engine/World.h"

namespace game {

class Arguments;

// Draws the world as it stands into a PNG file, at the size of its screen. Makes the folder.
void Shoot(World& world, const std::filesystem::path& file);

// ./test pictures
bool TakePictures(Arguments& arguments);

}  // namespace game
