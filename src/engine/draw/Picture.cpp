#include "engine/draw/Picture.h"

#include <SDL_image.h>

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <fstream>
#include <memory>
#include <stdexcept>

#include "engine/draw/Png.h"

namespace engine {
namespace {

struct FreeSurface {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

// The first bytes alone decide: a guess could find an SVG in what was checked as a JPEG.
SDL_Surface* Read(std::string_view file, SDL_RWops* source) {
  if (file.starts_with("\x89PNG")) return IMG_LoadPNG_RW(source);
  if (file.starts_with("\xff\xd8")) return IMG_LoadJPG_RW(source);
  return IMG_LoadSVG_RW(source);
}

}  // namespace

Picture Picture::Decode(std::string_view file) {
  // SDL keeps its last error for each thread, and frees it only for threads of its own.
  // Aligned like the data that the linker puts after it: a page between them stops the program from
  // starting.
  alignas(void*) thread_local const struct Errors {
    ~Errors() { SDL_TLSCleanup(); }
  } errors;
  const std::unique_ptr<SDL_RWops, decltype(&SDL_RWclose)> source(
      SDL_RWFromConstMem(file.data(), static_cast<int>(file.size())), &SDL_RWclose);
  const Surface read(source ? Read(file, source.get()) : nullptr);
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
  std::ofstream file(path, std::ios::binary);
  file << EncodePng(*this);
  return file.flush().good();
}

// Width and height, then blocks of pixels. A block starts with how many there are; when that is
// negative, all of them are like the one that follows.
void Picture::Unpack(std::string_view packed) {
  const auto take = [&packed](void* into, size_t count) {
    const size_t bytes = count * sizeof(std::int32_t);
    if (bytes > packed.size()) throw std::runtime_error("a picture is cut off");
    std::memcpy(into, packed.data(), bytes);
    packed.remove_prefix(bytes);
  };
  std::int32_t size[2];
  take(size, 2);
  constexpr int kLargest = 1 << 14;
  if (std::min(size[0], size[1]) < 0 || std::max(size[0], size[1]) > kLargest)
    throw std::runtime_error("a picture has a wrong size");
  width = size[0];
  height = size[1];
  pixels.resize(width * height);
  for (size_t done = 0; done < pixels.size();) {
    std::int32_t count = 0;
    take(&count, 1);
    const size_t length = static_cast<size_t>(std::abs(count));
    if (length == 0 || length > pixels.size() - done)
      throw std::runtime_error("a picture is damaged");
    std::uint32_t* block = &pixels[done];
    take(block, count < 0 ? 1 : length);
    if (count < 0) std::fill_n(block, length, *block);
    done += length;
  }
}

std::string Picture::Pack() const {
  std::string packed;
  const auto put = [&packed](const void* from, size_t count) {
    packed.append(static_cast<const char*>(from), count * sizeof(std::int32_t));
  };
  const std::int32_t size[] = {width, height};
  put(size, 2);
  constexpr std::ptrdiff_t kShortestRun = 3;
  const auto end = pixels.end();
  for (auto block = pixels.begin(); block != end;) {
    // Up to the next run of equal pixels the block holds each of them.
    auto run = block;
    auto runEnd = run;
    while (run != end) {
      runEnd = std::find_if(run, end, [run](std::uint32_t pixel) { return pixel != *run; });
      if (runEnd - run >= kShortestRun) break;
      run = runEnd;
    }
    if (const std::int32_t single = static_cast<std::int32_t>(run - block)) {
      put(&single, 1);
      put(&*block, static_cast<size_t>(single));
    }
    if (run != end) {
      const std::int32_t equal = -static_cast<std::int32_t>(runEnd - run);
      put(&equal, 1);
      put(&*run, 1);
    }
    block = runEnd;
  }
  return packed;
}

}  // namespace engine
