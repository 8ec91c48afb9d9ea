// Draws the SVG files of one art folder into atlas pages, so that the game need not.
//   pack_art FOLDER OUTPUT LIST DENSITY
// DENSITY is the atlas pixels for a pixel of art; what says <svg data-far="" ...> gets no more
// than 1. LIST names the files, one a line, relative to FOLDER. OUTPUT.0.pixels and so on are the
// pages, and OUTPUT.json says where each picture is: {"soldier/head": {"page": 0, "uv": [left, top,
// right, bottom], "size": [world units], "pivot": [0 to 1, from the bottom left corner], "borders":
// [world units: left, bottom, right, top]}}.
#include <algorithm>
#include <cmath>
#include <fstream>
#include <iostream>
#include <iterator>
#include <nlohmann/json.hpp>
#include <pugixml.hpp>
#include <regex>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/draw/Picture.h"

namespace {

using engine::Margins;
using engine::Picture;
using engine::Vec2;

constexpr float kPixelsAUnit = 100;   // of art, in the world
constexpr float kFarDensity = 1;      // is enough for what is flat, pale and far away
constexpr int kPageSize = 2048;       // atlas pixels; every graphics chip takes this much
constexpr int kSharedHeight = 1024;   // or a scene would hold much art for a single picture
constexpr int kLarge = 1 << 18;       // atlas pixels: 1 MB
constexpr int kBorder = 1;            // the edge is repeated outwards, so that tiles join
constexpr std::uint32_t kFaint = 16;  // of 255: too little alpha to tell a pixel's own color

struct Drawn {
  std::string name;
  Vec2 size;   // pixels of art
  Vec2 pivot;  // 0 to 1, from the bottom left corner
  Margins borders;
  Picture picture;
  int page = 0, x = 0, y = 0;
};

std::string Read(const std::string& path) {
  std::ifstream file(path, std::ios::binary);
  if (!file) throw std::runtime_error("cannot be read");
  return std::string(std::istreambuf_iterator<char>(file), {});
}

void Write(const std::string& path, const std::string& content) {
  if (!(std::ofstream(path, std::ios::binary) << content))
    throw std::runtime_error("cannot write " + path);
}

float NumberIn(const std::string& element, const std::string& attribute) {
  std::smatch match;
  if (!std::regex_search(element, match, std::regex("\\s" + attribute + "=\"([-0-9.]+)(px)?\"")))
    throw std::runtime_error("needs a number for " + attribute + " in " + element);
  return std::stof(match[1]);
}

// The corner that the picture's coordinates start from; most start from 0 0.
Vec2 OriginOf(const std::string& root) {
  std::smatch match;
  const std::regex viewBox("\\sviewBox=\"([-0-9.]+)[ ,]+([-0-9.]+)");
  if (!std::regex_search(root, match, viewBox)) return {0, 0};
  return {std::stof(match[1]), std::stof(match[2])};
}

// The mean color of a pixel and those around it, each as much as it is seen. Clear if none is.
std::uint32_t ColorAround(const Picture& picture, int x, int y) {
  std::uint32_t sums[3] = {}, seen = 0;
  for (int row = std::max(y - 1, 0); row <= std::min(y + 1, picture.height - 1); ++row)
    for (int column = std::max(x - 1, 0); column <= std::min(x + 1, picture.width - 1); ++column) {
      const std::uint32_t pixel = picture.pixels[row * picture.width + column];
      seen += pixel >> 24;
      for (int part = 0; part < 3; ++part) sums[part] += (pixel >> 8 * part & 0xff) * (pixel >> 24);
    }
  if (seen == 0) return 0;
  return sums[0] / seen | sums[1] / seen << 8 | sums[2] / seen << 16;
}

// A screen mixes neighbouring pixels. What lies just outside an edge is black to begin with, and
// would leave dark specks on it.
void SpreadEdges(Picture& picture) {
  const Picture before = picture;
  for (int y = 0; y < picture.height; ++y)
    for (int x = 0; x < picture.width; ++x) {
      std::uint32_t& pixel = picture.pixels[y * picture.width + x];
      if (pixel >> 24 < kFaint) pixel = (pixel & 0xff000000) | ColorAround(before, x, y);
    }
}

Drawn Draw(const std::string& folder, const std::string& file, float density) {
  std::string text = Read(folder + "/" + file);
  // The painter would draw what comes before a mistake, and say nothing.
  if (const auto parsed = pugi::xml_document().load_string(text.c_str()); !parsed)
    throw std::runtime_error(parsed.description() + (" at byte " + std::to_string(parsed.offset)));
  std::smatch match;
  if (!std::regex_search(text, match, std::regex("<svg[^>]*>")))
    throw std::runtime_error("is no SVG");
  const std::string root = match.str();
  const Vec2 origin = OriginOf(root);
  if (root.find("data-far=") != std::string::npos) density = std::min(density, kFarDensity);
  Drawn drawn{file.substr(0, file.rfind('.')),
              {NumberIn(root, "width"), NumberIn(root, "height")},
              {0.5f, 0.5f}};

  const int width = static_cast<int>(std::lround(drawn.size.x * density));
  const int height = static_cast<int>(std::lround(drawn.size.y * density));
  if (std::max(width, height) + 2 * kBorder > kPageSize)
    throw std::runtime_error("is too large for a page");
  std::ostringstream enlarged;
  enlarged << "<svg xmlns=\"http://www.w3.org/2000/svg\" preserveAspectRatio=\"none\" width=\""
           << width << "\" height=\"" << height << "\" viewBox=\"" << origin.x << " " << origin.y
           << " " << drawn.size.x << " " << drawn.size.y << "\">";
  text.replace(match.position(), match.length(), enlarged.str());

  if (std::regex_search(text, match, std::regex("<circle[^>]*id=\"pivot\"[^>]*/>"))) {
    const Vec2 place = Vec2{NumberIn(match.str(), "cx"), NumberIn(match.str(), "cy")} - origin;
    drawn.pivot = {place.x / drawn.size.x, 1 - place.y / drawn.size.y};
    text.erase(match.position(), match.length());
  }
  if (std::regex_search(text, match, std::regex("<rect[^>]*id=\"middle\"[^>]*/>"))) {
    const std::string middle = match.str();
    const Vec2 topLeft = Vec2{NumberIn(middle, "x"), NumberIn(middle, "y")} - origin;
    const Vec2 rest =
        drawn.size - topLeft - Vec2{NumberIn(middle, "width"), NumberIn(middle, "height")};
    drawn.borders = {topLeft.x, rest.y, rest.x, topLeft.y};
    text.erase(match.position(), match.length());
  }
  drawn.picture = Picture::Decode(text);
  SpreadEdges(drawn.picture);
  return drawn;
}

std::uint32_t Mixed(std::uint32_t pixel, std::uint32_t with, float share) {
  std::uint32_t mixed = pixel & 0xff000000;  // as opaque as before
  for (const int shift : {0, 8, 16}) {
    const float from = static_cast<float>(pixel >> shift & 0xff);
    const float to = static_cast<float>(with >> shift & 0xff);
    mixed |= static_cast<std::uint32_t>(std::lround(std::lerp(from, to, share))) << shift;
  }
  return mixed;
}

// Between pure scenery and the actors lies air, as thick as the folder's air.json says:
// {"color": "#b4e2d4", "share": 0.2, "pictures": ["hut"]}.
void AddAir(std::vector<Drawn>& art, const std::string& path) {
  std::ifstream file(path);
  if (!file) return;
  const nlohmann::json air = nlohmann::json::parse(file);
  const std::string color = air.at("color");
  const auto part = [&color](int at) { return std::stoul(color.substr(at, 2), nullptr, 16); };
  const std::uint32_t mist = static_cast<std::uint32_t>(part(1) | part(3) << 8 | part(5) << 16);
  for (const std::string name : air.at("pictures")) {
    const auto drawn = std::ranges::find(art, name, &Drawn::name);
    if (drawn == art.end()) throw std::runtime_error("air.json: there is no picture " + name);
    for (std::uint32_t& pixel : drawn->picture.pixels) pixel = Mixed(pixel, mist, air.at("share"));
  }
}

struct PageSize {
  int width, height;
};

// A large picture has a page to itself, so that a scene holds only those that it shows. The others
// share pages with shelves, the highest first.
std::vector<PageSize> Place(std::vector<Drawn>& art) {
  std::stable_sort(art.begin(), art.end(), [](const Drawn& a, const Drawn& b) {
    return a.picture.height > b.picture.height;
  });
  std::vector<PageSize> pages;
  int shared = -1, x = 0, shelf = kSharedHeight;
  for (Drawn& drawn : art) {
    const int width = drawn.picture.width + 2 * kBorder;
    const int height = drawn.picture.height + 2 * kBorder;
    if (width * height >= kLarge || height > kSharedHeight) {
      drawn.page = static_cast<int>(pages.size());
      drawn.x = drawn.y = kBorder;
      pages.push_back({width, height});
      continue;
    }
    if (x + width > kPageSize) {
      x = 0;
      shelf = pages[shared].height;
    }
    if (shelf + height > kSharedHeight) {
      shared = static_cast<int>(pages.size());
      pages.push_back({0, 0});
      x = shelf = 0;
    }
    drawn.page = shared;
    drawn.x = x + kBorder;
    drawn.y = shelf + kBorder;
    x += width;
    pages[shared].width = std::max(pages[shared].width, x);
    pages[shared].height = std::max(pages[shared].height, shelf + height);
  }
  return pages;
}

void CopyWithBorder(const Picture& from, Picture& page, int left, int top) {
  for (int y = -kBorder; y < from.height + kBorder; ++y)
    for (int x = -kBorder; x < from.width + kBorder; ++x)
      page.pixels[(top + y) * page.width + left + x] =
          from.pixels[std::clamp(y, 0, from.height - 1) * from.width +
                      std::clamp(x, 0, from.width - 1)];
}

void Save(const std::vector<Drawn>& art, const std::vector<PageSize>& sizes,
          const std::string& output) {
  std::vector<Picture> pages;
  for (const PageSize& size : sizes) pages.emplace_back(size.width, size.height);
  nlohmann::json index = nlohmann::json::object();
  for (const Drawn& drawn : art) {
    Picture& page = pages[drawn.page];
    CopyWithBorder(drawn.picture, page, drawn.x, drawn.y);
    const float width = static_cast<float>(page.width);
    const float height = static_cast<float>(page.height);
    const Vec2 size = drawn.size / kPixelsAUnit;
    const Margins& borders = drawn.borders;
    index[drawn.name] = {
        {"page", drawn.page},
        {"uv",
         {drawn.x / width, drawn.y / height, (drawn.x + drawn.picture.width) / width,
          (drawn.y + drawn.picture.height) / height}},
        {"size", {size.x, size.y}},
        {"pivot", {drawn.pivot.x, drawn.pivot.y}},
        {"borders",
         {borders.left / kPixelsAUnit, borders.bottom / kPixelsAUnit, borders.right / kPixelsAUnit,
          borders.top / kPixelsAUnit}}};
  }
  for (size_t i = 0; i < pages.size(); ++i)
    Write(output + "." + std::to_string(i) + ".pixels", pages[i].Pack());
  Write(output + ".json", index.dump(1) + "\n");
}

}  // namespace

int main(int argumentCount, char** arguments) {
  if (argumentCount != 5) {
    std::cerr << "pack_art FOLDER OUTPUT LIST DENSITY\n";
    return 2;
  }
  const std::string folder = arguments[1];
  std::ifstream list(arguments[3]);
  std::vector<Drawn> art;
  bool isGood = true;
  for (std::string file; std::getline(list, file);) {
    if (file.empty()) continue;
    try {
      art.push_back(Draw(folder, file, std::stof(arguments[4])));
    } catch (const std::exception& failure) {
      std::cerr << folder << "/" << file << ": " << failure.what() << '\n';
      isGood = false;
    }
  }
  if (!isGood) return 1;
  try {
    AddAir(art, folder + "/air.json");
    Save(art, Place(art), arguments[2]);
  } catch (const std::exception& failure) {
    std::cerr << arguments[2] << ": " << failure.what() << '\n';
    return 1;
  }
  return 0;
}
