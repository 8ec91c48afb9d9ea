/*
 * Builds the content of a PNG file as a string. Rows turns the pixels into filtered rows, Deflate
 * compresses them, and Chunk wraps each piece with its length and checksum, which EncodePng joins
 * behind the signature.
 */
#include "engine/draw/Png.h"

#include <zlib.h>

#include <stdexcept>
#include <string_view>

namespace engine {
namespace {

std::string BigEndian(std::uint32_t number) {
  std::string bytes;
  for (const int shift : {24, 16, 8, 0}) bytes += static_cast<char>(number >> shift);
  return bytes;
}

std::string Chunk(std::string_view type, std::string_view data) {
  std::string chunk(type);
  chunk += data;
  // The checksum covers the type and the data, while the length in front counts the data alone.
  const auto sum = crc32(0, reinterpret_cast<const Bytef*>(chunk.data()), chunk.size());
  return BigEndian(data.size()) + chunk + BigEndian(sum);
}

// Each row as its difference from the one above, which is short for flat art.
std::string Rows(const Picture& picture) {
  constexpr char kUp = 2;
  const size_t stride = picture.width * sizeof(std::uint32_t);
  const char* row = reinterpret_cast<const char*>(picture.pixels.data());
  const std::string nothing(stride, 0);
  const char* above = nothing.data();
  // Each row has one byte more than its pixels, which names its filter. Filling the string with
  // `kUp` sets them all, and the loop steps over them.
  std::string rows(picture.height * (stride + 1), kUp);
  for (char* out = rows.data(); out != rows.data() + rows.size(); out += stride) {
    ++out;
    // Differences wrap around in a byte: 3 - 5 is stored as 254, and a reader adds 5 back to get
    // 3.
    for (size_t i = 0; i < stride; ++i) out[i] = static_cast<char>(row[i] - above[i]);
    above = row;
    row += stride;
  }
  return rows;
}

// Quickly: albums have thousands of pictures.
std::string Deflate(const std::string& data) {
  // The size is first the room available; compress2 replaces it with the length used.
  uLongf size = compressBound(data.size());
  std::string packed(size, 0);
  if (compress2(reinterpret_cast<Bytef*>(packed.data()), &size,
                reinterpret_cast<const Bytef*>(data.data()), data.size(), Z_BEST_SPEED) != Z_OK)
    throw std::runtime_error("a picture cannot be packed");
  packed.resize(size);
  return packed;
}

}  // namespace

std::string EncodePng(const Picture& picture) {
  if (picture.pixels.empty()) throw std::invalid_argument("a picture without pixels");
  // The length is given because the text contains zeros, where it would otherwise end.
  constexpr std::string_view kEightBitsOfEachColor{"\x08\x06\0\0\0", 5};
  return "\x89PNG\r\n\x1a\n" +
         Chunk("IHDR", BigEndian(picture.width) + BigEndian(picture.height) +
                           std::string(kEightBitsOfEachColor)) +
         Chunk("IDAT", Deflate(Rows(picture))) + Chunk("IEND", "");
}

}  // namespace engine
