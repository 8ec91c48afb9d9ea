#pragma once

#include <array>
#include <cstdint>
#include <string_view>

#include "core/Game.h"
#include "engine/Math.h"
#include "platform/rooms/Wire.h"

namespace game {

// Builds what a call or a stream carries. NetworkReader takes it apart in the same order.
class NetworkWriter {
 public:
  void Write(std::uint8_t value) { out_.Byte(value); }
  void Write(bool value) { out_.Byte(value); }
  void Write(std::int32_t value) { out_.Packed(static_cast<std::uint32_t>(value)); }
  void Write(float value) { out_.Real(value); }
  void Write(double value) { out_.Real(value); }
  void Write(std::string_view value) { out_.Text(value); }
  void Write(const char* value) { out_.Text(value); }
  template <size_t N>  // a vector in space, or a quaternion
  void Write(const std::array<float, N>& value) {
    for (float part : value) Write(part);
  }
  void WritePackedUInt32(std::uint32_t value) { out_.Packed(value); }
  void WritePackedUInt64(std::uint64_t value) { out_.Packed(value); }

  // In 16 bits, cut off toward zero; what is too large becomes infinite.
  void WriteHalf(float value);
  void CompressVector2(Vec2 vector);
  void CompressVector3(const std::array<float, 3>& vector);

  platform::Bytes AsArray() const { return out_.bytes; }

 private:
  platform::WireWriter out_;
};

}  // namespace game
