/*
 * Turns values into message bytes and back. The writer only appends to its buffer, while the
 * reader takes bytes off the front of a view it doesn't own. Each read goes through Take, so one
 * bounds check covers them all. No types are stored, so values must be read in the order in which
 * they were written.
 */
#include "platform/rooms/Wire.h"

#include <array>
#include <bit>
#include <cmath>
#include <cstring>

namespace platform {
namespace {

// Append and Finite copy memory as it lies, so the byte order of the messages holds only on such a
// machine.
static_assert(std::endian::native == std::endian::little);

constexpr std::uint8_t kMore = 0x80;  // another group follows

template <class T>
void Append(Bytes& bytes, T value) {
  const auto raw = std::bit_cast<std::array<std::uint8_t, sizeof(T)>>(value);
  bytes.insert(bytes.end(), raw.begin(), raw.end());
}

}  // namespace

void WireWriter::Packed(std::uint64_t value) {
  // 300 becomes 0xac, 0x02: the cast keeps the low eight bits, of which the top one is the mark.
  for (; value >= kMore; value >>= 7) Byte(static_cast<std::uint8_t>(value | kMore));
  Byte(static_cast<std::uint8_t>(value));
}

void WireWriter::Real(float value) { Append(bytes, value); }

void WireWriter::Real(double value) { Append(bytes, value); }

void WireWriter::Run(std::span<const std::uint8_t> run) {
  Packed(run.size());
  bytes.insert(bytes.end(), run.begin(), run.end());
}

void WireWriter::Text(std::string_view text) {
  Run({reinterpret_cast<const std::uint8_t*>(text.data()), text.size()});
}

std::span<const std::uint8_t> WireReader::Take(size_t count) {
  if (count > rest_.size()) throw BadMessage("the message is cut off");
  const auto taken = rest_.first(count);
  rest_ = rest_.subspan(count);
  return taken;
}

std::uint64_t WireReader::Packed(std::uint64_t largest) {
  std::uint64_t value = 0;
  for (int shift = 0; shift < 64; shift += 7) {
    const std::uint8_t group = Byte();
    value |= static_cast<std::uint64_t>(group & ~kMore) << shift;
    // Checked after each group, so an oversized number ends early and can't grow further.
    if (value > largest) break;
    if (!(group & kMore)) return value;
  }
  throw BadMessage("a number is too large");
}

template <class T>
T WireReader::Finite() {
  T value;
  std::memcpy(&value, Take(sizeof value).data(), sizeof value);
  if (!std::isfinite(value)) throw BadMessage("a number is not finite");
  return value;
}

float WireReader::Float() { return Finite<float>(); }

double WireReader::Double() { return Finite<double>(); }

std::string WireReader::Text() {
  const auto run = Run();
  return {run.begin(), run.end()};
}

}  // namespace platform
