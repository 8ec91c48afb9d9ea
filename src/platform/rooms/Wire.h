#pragma once

#include <span>
#include <stdexcept>

#include "platform/rooms/Properties.h"

// Values as bytes: whole numbers in groups of seven bits, the lowest first; others as they lie in
// memory, little end first.
namespace platform {

class BadMessage : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

class WireWriter {
 public:
  void Byte(std::uint8_t value) { bytes.push_back(value); }
  void Packed(std::uint64_t value);
  void Real(float value);
  void Real(double value);
  void Run(std::span<const std::uint8_t> run);  // with its length
  void Text(std::string_view text);

  Bytes bytes;
};

// Throws BadMessage at the end of the bytes, and at a number that is too large or not finite.
class WireReader {
 public:
  explicit WireReader(std::span<const std::uint8_t> bytes) : rest_(bytes) {}

  std::uint8_t Byte() { return Take(1)[0]; }
  std::uint64_t Packed(std::uint64_t largest = UINT64_MAX);
  float Float();
  double Double();
  std::span<const std::uint8_t> Run() { return Take(Count()); }
  std::string Text();
  size_t Count() { return Packed(rest_.size()); }  // of things that follow, a byte each at least
  std::span<const std::uint8_t> rest() const { return rest_; }

 private:
  std::span<const std::uint8_t> Take(size_t count);
  template <class T>
  T Finite();

  std::span<const std::uint8_t> rest_;
};

}  // namespace platform
