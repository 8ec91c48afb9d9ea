#include "engine/draw/Png.h"

#include <SDL_image.h>

#include <memory>
#include <stdexcept>

namespace engine {

std::string EncodePng(const Picture& picture) {
  const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
      SDL_CreateRGBSurfaceWithFormatFrom(const_cast<std::uint32_t*>(picture.pixels.data()),
                                         picture.width, picture.height, 32, picture.width * 4,
                                         SDL_PIXELFORMAT_RGBA32),
      &SDL_FreeSurface);
  std::string file;
  SDL_RWops stream{};
  stream.hidden.unknown.data1 = &file;
  stream.seek = [](SDL_RWops*, Sint64, int) -> Sint64 { return 0; };
  stream.write = [](SDL_RWops* to, const void* bytes, size_t size, size_t count) {
    static_cast<std::string*>(to->hidden.unknown.data1)
        ->append(static_cast<const char*>(bytes), size * count);
    return count;
  };
  if (!surface || IMG_SavePNG_RW(surface.get(), &stream, 0) != 0)
    throw std::runtime_error(std::string("cannot encode a picture: ") + SDL_GetError());
  return file;
}

}  // namespace engine
