/*
 * Disguises a text as a list of numbers and turns it back if its digest still fits. Each UTF-16
 * unit is XORed with the key; the smallest result is stored as it is and the others as their
 * distance from it. The digest covers the text, the password and the key, so decrypting with
 * different ones is refused.
 */
#include "core/persistence/SimpleEncryption.h"

#include <algorithm>
#include <vector>

#include "core/Game.h"
#include "core/ParseText.h"
#include "core/persistence/HashHelper.h"
#include "engine/Text.h"
#include "engine/Utf8.h"

namespace game {
namespace {

constexpr std::string_view kSeparator = ";,";
constexpr size_t kNumbersStart = 2;  // behind the digest and the place of the smallest number

// A run of separator characters counts as one, so neither ";," nor the one at the end makes an
// empty piece. The pieces point into `text`.
std::vector<std::string_view> Pieces(std::string_view text) {
  std::vector<std::string_view> pieces;
  for (size_t start = 0; (start = text.find_first_not_of(kSeparator, start)) != text.npos;) {
    const size_t end = std::min(text.find_first_of(kSeparator, start), text.size());
    pieces.push_back(text.substr(start, end - start));
    start = end;
  }
  return pieces;
}

}  // namespace

std::string SimpleEncryption::Digest(std::string_view plain) const {
  return HashHelper::md5(Text(plain, password_, xorKey_));
}

std::string SimpleEncryption::encrypt(std::string_view plain) const {
  std::vector<std::int64_t> numbers;
  for (const char16_t unit : Utf16(plain)) numbers.push_back(unit ^ xorKey_);
  const auto smallest = std::min_element(numbers.begin(), numbers.end());
  // The smallest must stay whole, as the later subtractions and decrypt need it. With a key of 3,
  // "ab" becomes 98 and 97, and is written as "digest;,3;,1;,97;,".
  for (auto number = numbers.begin(); number != numbers.end(); ++number)
    if (number != smallest) *number -= *smallest;

  std::string out = Text(Digest(plain), kSeparator, smallest - numbers.begin() + kNumbersStart);
  for (const std::int64_t number : numbers) out += Text(kSeparator, number);
  return out.append(kSeparator);
}

std::optional<std::string> SimpleEncryption::decrypt(std::string_view encrypted) const {
  const std::vector<std::string_view> pieces = Pieces(encrypted);
  const size_t smallestAt =
      pieces.size() > kNumbersStart ? ParseNumber<std::int64_t>(pieces[1]).value_or(0) : 0;
  // Place 0 also stands for an unreadable place or too few pieces. A negative one turns huge as a
  // size_t and fails the upper bound.
  if (smallestAt < kNumbersStart || smallestAt >= pieces.size()) return std::nullopt;

  const std::int64_t smallest = ParseNumber<std::int64_t>(pieces[smallestAt]).value_or(0);
  std::u16string units;
  for (size_t i = kNumbersStart; i < pieces.size(); ++i) {
    const std::int64_t number =
        ParseNumber<std::int64_t>(pieces[i]).value_or(0) + (i == smallestAt ? 0 : smallest);
    units += static_cast<char16_t>(number ^ xorKey_);
  }
  const std::string plain = Utf8(units);
  return Digest(plain) == pieces[0] ? std::optional(plain) : std::nullopt;
}

}  // namespace game
