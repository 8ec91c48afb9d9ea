#include "platform/web/WebPicture.h"

#include <zlib.h>

#include <algorithm>
#include <cstdint>
#include <iterator>
#include <stdexcept>
#include <string>
#include <vector>

namespace platform {
namespace {

// With its high byte first; 0 beyond the end.
std::uint32_t NumberAt(std::string_view file, size_t place, size_t length) {
  if (place + length > file.size()) return 0;
  std::uint32_t number = 0;
  for (const unsigned char byte : file.substr(place, length)) number = number << 8 | byte;
  return number;
}

bool Fits(std::uint32_t side) { return side > 0 && side <= kLargestWebPicture; }

bool IsSmallPng(std::string_view file) {
  return IsPng(file) && Fits(NumberAt(file, 16, 4)) && Fits(NumberAt(file, 20, 4));
}

// The decoder would unfold all of them, however few the picture has.
bool AreTooManyPixels(std::string_view packed) {
  constexpr size_t kPixel = 8, kRowHeads = 16;  // bytes at most; the latter for each row
  std::vector<Bytef> pixels(kLargestWebPicture * (kLargestWebPicture * kPixel + kRowHeads));
  uLongf size = pixels.size();
  return uncompress(pixels.data(), &size, reinterpret_cast<const Bytef*>(packed.data()),
                    packed.size()) == Z_BUF_ERROR;
}

// A PNG is a row of chunks. Those that hold no pixels, such as texts, can unfold as well. In one
// that is cut off, the decoder would wait for the rest for ever.
std::string WithPixelsOnly(std::string_view png) {
  constexpr size_t kSignature = 8, kAroundData = 12;  // bytes
  constexpr std::string_view kKept[] = {"IHDR", "PLTE", "tRNS", "IDAT", "IEND"};
  std::string kept(png.substr(0, kSignature)), pixels;
  std::string_view kind;
  for (size_t at = kSignature; kind != "IEND";) {
    const size_t size = kAroundData + NumberAt(png, at, 4);
    const std::string_view chunk = png.substr(at, size);
    if (chunk.size() < size) throw std::runtime_error("a picture is cut off");
    kind = chunk.substr(4, 4);
    if (std::ranges::find(kKept, kind) != std::end(kKept)) kept += chunk;
    if (kind == "IDAT") pixels += chunk.substr(8, size - kAroundData);
    at += size;
  }
  if (AreTooManyPixels(pixels)) throw std::runtime_error("a picture has too many pixels");
  return kept;
}

// Each scan walks over all pixels once more.
bool HasFewScans(std::string_view jpeg) {
  constexpr int kMost = 64;
  int count = 0;
  for (size_t at = 0; (at = jpeg.find("\xff\xda", at)) != jpeg.npos; ++at) ++count;
  return count <= kMost;
}

// A JPEG is a row of segments, each a marker and a length. The first "frame" tells the size.
bool IsSmallJpeg(std::string_view file) {
  if (!file.starts_with("\xff\xd8") || !HasFewScans(file)) return false;
  for (size_t at = 2; NumberAt(file, at, 1) == 0xff; at += 2 + NumberAt(file, at + 2, 2)) {
    const std::uint32_t marker = NumberAt(file, at + 1, 1);
    if (marker >= 0xc0 && marker <= 0xc2)
      return Fits(NumberAt(file, at + 5, 2)) && Fits(NumberAt(file, at + 7, 2));
    const bool isTable = marker == 0xc4 || marker == 0xdb || marker == 0xdd;
    const bool isRemark = (marker >= 0xe0 && marker <= 0xef) || marker == 0xfe;
    if (!isTable && !isRemark) break;
  }
  return false;
}

}  // namespace

bool IsPng(std::string_view file) {
  constexpr char kStart[] = "\x89PNG\r\n\x1a\n\0\0\0\rIHDR";
  return file.starts_with(std::string_view(kStart, sizeof kStart - 1));
}

// The size is read first: a few bytes can unfold into gigabytes.
std::optional<engine::Picture> DecodeWebPicture(std::string_view file) try {
  std::optional<engine::Picture> picture;
  if (IsSmallPng(file)) picture = engine::Picture::Decode(WithPixelsOnly(file));
  if (IsSmallJpeg(file)) picture = engine::Picture::Decode(file);
  if (picture && !(Fits(picture->width) && Fits(picture->height))) picture.reset();
  return picture;
} catch (const std::runtime_error&) {
  return std::nullopt;
}

}  // namespace platform
