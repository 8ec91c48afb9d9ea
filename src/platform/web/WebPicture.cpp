#include "platform/web/WebPicture.h"

#include <cstdint>
#include <stdexcept>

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

// A JPEG is a row of segments, each a marker and a length. The first "frame" tells the size.
bool IsSmallJpeg(std::string_view file) {
  if (!file.starts_with("\xff\xd8")) return false;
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
std::optional<engine::Picture> DecodeWebPicture(std::string_view file) {
  if (!IsSmallPng(file) && !IsSmallJpeg(file)) return std::nullopt;
  try {
    return engine::Picture::Decode(file);
  } catch (const std::runtime_error&) {
    return std::nullopt;
  }
}

}  // namespace platform
