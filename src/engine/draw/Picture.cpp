#include "engine/draw/Picture.h"

#include <SDL_image.h>

#include <cstring>
#include <memory>
#include <stdexcept>

namespace engine {
namespace {

struct FreeSurface {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

}  // namespace

Picture Picture::Decode(std::string_view file) {
  const Surface read(IMG_Load_RW(SDL_RWFromConstMem(file.data(), static_cast<int>(file.size())), 1));
  const Surface surface(read ? SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBA32, 0)
                             : nullptr);
  if (!surface) throw std::runtime_error(std::string("not a picture: ") + SDL_GetError());
  Picture picture(surface->w, surface->h);
  for (int y = 0; y < picture.height; ++y)
    std::memcpy(&picture.pixels[y * picture.width],
                static_cast<const char*>(surface->pixels) + y * surface->pitch, picture.width * 4);
  return picture;
}

bool Picture::SavePng(const std::string& path) const {
  const Surface surface(SDL_CreateRGBSurfaceWithFormatFrom(
      const_cast<std::uint32_t*>(pixels.data()), width, height, 32, width * 4,
      SDL_PIXELFORMAT_RGBA32));
  return surface && IMG_SavePNG(surface.get(), path.c_str()) == 0;
}

}  // namespace engine
