// Draws the SVG files of one art folder into atlas pages, so that the game need not.
//   pack_art FOLDER OUTPUT LIST
// LIST names the files, one a line, relative to FOLDER. OUTPUT.0.png and so on are the pages, and
// OUTPUT.json says where each picture is: {"soldier/head": {"page": 0, "uv": [left, top, right,
// bottom], "size": [world units], "pivot": [0 to 1, from the bottom left corner]}}.
#include <SDL_image.h>

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <fstream>
#include <iostream>
#include <iterator>
#include <memory>
#include <nlohmann/json.hpp>
#include <regex>
#include <stdexcept>
#include <string>
#include <vector>

namespace {

constexpr float kDensity = 1.5f;        // atlas pixels a pixel of art: a phone shows 1080 lines
constexpr float kPixelsAUnit = 100;     // of art, in the world
constexpr int kPageSize = 2048;         // atlas pixels; every graphics chip takes this much
constexpr int kBorder = 1;              // the edge is repeated outwards, so that tiles join

struct FreeSurface {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

struct Drawn {
  std::string name;
  float width, height;  // pixels of art
  float pivotX, pivotY;  // 0 to 1, from the bottom left corner
  Surface pixels;
  int page = 0, x = 0, y = 0;
};

std::string Read(const std::string& path) {
  std::ifstream file(path, std::ios::binary);
  if (!file) throw std::runtime_error("cannot be read");
  return std::string(std::istreambuf_iterator<char>(file), {});
}

float NumberIn(const std::string& element, const std::string& attribute) {
  std::smatch match;
  if (!std::regex_search(element, match, std::regex("\\s" + attribute + "=\"([-0-9.]+)(px)?\"")))
    throw std::runtime_error("needs a number for " + attribute + " in " + element);
  return std::stof(match[1]);
}

// The corner that the picture's coordinates start from; most start from 0 0.
std::pair<float, float> OriginOf(const std::string& root) {
  std::smatch match;
  const std::regex viewBox("\\sviewBox=\"([-0-9.]+)[ ,]+([-0-9.]+)");
  if (!std::regex_search(root, match, viewBox)) return {0, 0};
  return {std::stof(match[1]), std::stof(match[2])};
}

Drawn Draw(const std::string& folder, const std::string& file) {
  std::string text = Read(folder + "/" + file);
  std::smatch root;
  if (!std::regex_search(text, root, std::regex("<svg[^>]*>"))) throw std::runtime_error("is no SVG");
  Drawn drawn{file.substr(0, file.rfind('.')), NumberIn(root.str(), "width"),
              NumberIn(root.str(), "height"), 0.5f, 0.5f};
  std::smatch pivot;
  if (std::regex_search(text, pivot, std::regex("<circle[^>]*id=\"pivot\"[^>]*/>"))) {
    const auto [left, top] = OriginOf(root.str());
    drawn.pivotX = (NumberIn(pivot.str(), "cx") - left) / drawn.width;
    drawn.pivotY = 1 - (NumberIn(pivot.str(), "cy") - top) / drawn.height;
    text.erase(pivot.position(), pivot.length());
  }
  const int width = static_cast<int>(std::lround(drawn.width * kDensity));
  const int height = static_cast<int>(std::lround(drawn.height * kDensity));
  if (std::max(width, height) + 2 * kBorder > kPageSize)
    throw std::runtime_error("is larger than 1360 pixels");
  const Surface raw(IMG_LoadSizedSVG_RW(
      SDL_RWFromConstMem(text.data(), static_cast<int>(text.size())), width, height));
  if (raw) drawn.pixels.reset(SDL_ConvertSurfaceFormat(raw.get(), SDL_PIXELFORMAT_RGBA32, 0));
  if (!drawn.pixels) throw std::runtime_error(SDL_GetError());
  return drawn;
}

// Fills pages with shelves, the highest pictures first. Returns the height used of each page.
std::vector<int> Place(std::vector<Drawn>& pictures) {
  std::stable_sort(pictures.begin(), pictures.end(), [](const Drawn& a, const Drawn& b) {
    return a.pixels->h > b.pixels->h;
  });
  std::vector<int> heights{0};
  int x = 0, shelf = 0;
  for (Drawn& picture : pictures) {
    const int width = picture.pixels->w + 2 * kBorder;
    const int height = picture.pixels->h + 2 * kBorder;
    if (x + width > kPageSize) {
      x = 0;
      shelf = heights.back();
    }
    if (shelf + height > kPageSize) {
      heights.push_back(0);
      x = shelf = 0;
    }
    picture.page = static_cast<int>(heights.size()) - 1;
    picture.x = x + kBorder;
    picture.y = shelf + kBorder;
    x += width;
    heights.back() = std::max(heights.back(), shelf + height);
  }
  return heights;
}

void CopyWithBorder(const SDL_Surface& from, SDL_Surface& page, int left, int top) {
  const auto row = [](const SDL_Surface& surface, int y) {
    return reinterpret_cast<std::uint32_t*>(static_cast<char*>(surface.pixels) + y * surface.pitch);
  };
  for (int y = -kBorder; y < from.h + kBorder; ++y)
    for (int x = -kBorder; x < from.w + kBorder; ++x)
      row(page, top + y)[left + x] =
          row(from, std::clamp(y, 0, from.h - 1))[std::clamp(x, 0, from.w - 1)];
}

void Save(const std::vector<Drawn>& pictures, const std::vector<int>& heights,
          const std::string& output) {
  nlohmann::json index = nlohmann::json::object();
  for (int page = 0; page < static_cast<int>(heights.size()); ++page) {
    const float height = static_cast<float>(heights[page]);
    const Surface pixels(
        SDL_CreateRGBSurfaceWithFormat(0, kPageSize, heights[page], 32, SDL_PIXELFORMAT_RGBA32));
    if (!pixels) throw std::runtime_error(SDL_GetError());
    for (const Drawn& picture : pictures) {
      if (picture.page != page) continue;
      CopyWithBorder(*picture.pixels, *pixels, picture.x, picture.y);
      index[picture.name] = {
          {"page", page},
          {"uv",
           {picture.x / float{kPageSize}, picture.y / height,
            (picture.x + picture.pixels->w) / float{kPageSize},
            (picture.y + picture.pixels->h) / height}},
          {"size", {picture.width / kPixelsAUnit, picture.height / kPixelsAUnit}},
          {"pivot", {picture.pivotX, picture.pivotY}}};
    }
    if (IMG_SavePNG(pixels.get(), (output + "." + std::to_string(page) + ".png").c_str()) != 0)
      throw std::runtime_error(SDL_GetError());
  }
  if (!(std::ofstream(output + ".json") << index.dump(1) << '\n'))
    throw std::runtime_error("cannot write " + output + ".json");
}

}  // namespace

int main(int argumentCount, char** arguments) {
  if (argumentCount != 4) {
    std::cerr << "pack_art FOLDER OUTPUT LIST\n";
    return 2;
  }
  const std::string folder = arguments[1];
  std::ifstream list(arguments[3]);
  std::vector<Drawn> pictures;
  bool isGood = true;
  for (std::string file; std::getline(list, file);) {
    if (file.empty()) continue;
    try {
      pictures.push_back(Draw(folder, file));
    } catch (const std::exception& failure) {
      std::cerr << folder << "/" << file << ": " << failure.what() << '\n';
      isGood = false;
    }
  }
  if (!isGood) return 1;
  try {
    Save(pictures, Place(pictures), arguments[2]);
  } catch (const std::exception& failure) {
    std::cerr << arguments[2] << ": " << failure.what() << '\n';
    return 1;
  }
  return 0;
}
