/*
 * Takes values one by one from a buffer that a NetworkWriter has filled. Nothing in the bytes is
 * checked against the type asked for, so calls must follow the order and types of the writing
 * side. Half floats and vectors are built from the simpler reads.
 */
#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "core/Game.h"
#include "engine/Math.h"
#include "platform/rooms/Wire.h"

namespace game {

// Reads what a NetworkWriter has written. Whatever is missing or not finite throws BadMessage.
class NetworkReader {
 public:
  explicit NetworkReader(std::span<const std::uint8_t> buffer) : in_(buffer) {}
  // The argument of a call, which must outlive the reader.
  static NetworkReader Of(const platform::Value& argument);

  std::uint8_t ReadByte() { return in_.Byte(); }
  bool ReadBoolean() { return in_.Byte() != 0; }
  // A negative number travels as its unsigned 32-bit pattern: -1 is sent as 4294967295 and cast
  // back here.
  std::int32_t ReadInt32() { return static_cast<std::int32_t>(ReadPackedUInt32()); }
  std::uint16_t ReadUInt16() { return static_cast<std::uint16_t>(in_.Packed(UINT16_MAX)); }
  std::uint32_t ReadPackedUInt32() { return static_cast<std::uint32_t>(in_.Packed(UINT32_MAX)); }
  std::uint64_t ReadPackedUInt64() { return in_.Packed(); }
  float ReadSingle() { return in_.Float(); }
  double ReadDouble() { return in_.Double(); }
  std::string ReadString() { return in_.Text(); }
  // The braces matter: they guarantee reading from left to right, which the arguments of a
  // function call would not.
  std::array<float, 3> ReadVector3() { return {ReadSingle(), ReadSingle(), ReadSingle()}; }
  std::array<float, 4> ReadQuaternion() {
    return {ReadSingle(), ReadSingle(), ReadSingle(), ReadSingle()};
  }

  // The 16 bits arrive as a packed number, just as WriteHalf sends them.
  float ReadHalf();
  Vec2 DecompressVector2() { return {ReadHalf(), ReadHalf()}; }
  std::array<float, 3> DecompressVector3() { return {ReadHalf(), ReadHalf(), ReadHalf()}; }

 private:
  platform::WireReader in_;
};

}  // namespace game
