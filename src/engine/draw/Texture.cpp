/*
 * Loads textures that decode their file only when they are read, and changes parts of those made
 * from a picture.
 */
#include "engine/draw/Texture.h"

#include <algorithm>
#include <stdexcept>

#include "engine/World.h"

namespace engine {

Asset<Texture> Texture::Load(World& world, const std::string& path) {
  const std::string file = path + ".pixels";
  if (!world.services.content->Exists(file)) return nullptr;
  // A damaged page is clear: each picture would try it again, and wait.
  return std::make_shared<Texture>(path, [content = world.services.content, file](Picture& into) {
    if (!Guarded(file, [&] { into.Unpack(content->Read(file).value()); })) into = Picture(1, 1);
  });
}

// Checks the whole part before it copies any row: 16 pixels at x 48 fit a width of 64, at x 49
// they throw.
void Texture::Change(int x, int y, const Picture& part) {
  if (x < 0 || y < 0 || x + part.width > picture_.width || y + part.height > picture_.height)
    throw std::out_of_range("the part lies outside the texture");
  for (int row = 0; row < part.height; ++row)
    std::copy_n(&part.pixels[row * part.width], part.width,
                &picture_.pixels[(y + row) * picture_.width + x]);
  // TextureCopies compares this count, and makes a new copy once it differs.
  ++changes_;
}

}  // namespace engine
