/*
 * Turns a text of terms joined by AND into one range of numbers per term, and tests a room's
 * properties against all of them. Since each relation becomes a least and a most, `Passes` needs
 * no cases. One bad term makes `Parse` return nothing rather than half a filter.
 */
#include "platform/rooms/Filter.h"

#include <algorithm>
#include <charconv>

namespace platform {
namespace {

std::string_view TakeWord(std::string_view& text) {
  // With only spaces left the search gives `npos`, which `min` cuts to the size; the word is then
  // empty.
  text.remove_prefix(std::min(text.find_first_not_of(' '), text.size()));
  const std::string_view word = text.substr(0, text.find(' '));
  text.remove_prefix(word.size());
  return word;
}

bool IsKey(std::string_view word) {
  return word.size() == 2 && word[0] == 'C' && word[1] >= '0' && word[1] <= '9';
}

std::optional<std::int32_t> NumberOf(std::string_view word) {
  std::int32_t number = 0;
  const char* const end = word.data() + word.size();
  const auto read = std::from_chars(word.data(), end, number);
  // The whole word must be used up, so "12x" is refused, as is a number beyond 32 bits.
  return read.ec == std::errc() && read.ptr == end ? std::optional(number) : std::nullopt;
}

}  // namespace

std::optional<Filter> Filter::Parse(std::string_view text) {
  Filter filter;
  while (text.find_first_not_of(' ') != text.npos) {
    // A trailing AND is refused too: the term after it has an empty key.
    if (!filter.terms_.empty() && TakeWord(text) != "AND") return std::nullopt;
    Term term{std::string(TakeWord(text))};
    const std::string_view relation = TakeWord(text);
    const std::optional<std::int32_t> number = NumberOf(TakeWord(text));
    // For "C3 >= -5" only `least` is set and `most` stays at INT32_MAX; "==" sets both to the same
    // number.
    const bool hasLeast = relation == "==" || relation == ">=";
    const bool hasMost = relation == "==" || relation == "<=";
    if (!IsKey(term.key) || !number || !(hasLeast || hasMost)) return std::nullopt;
    if (hasLeast) term.least = *number;
    if (hasMost) term.most = *number;
    filter.terms_.push_back(std::move(term));
  }
  return filter;
}

bool Filter::Passes(const Properties& properties) const {
  return std::all_of(terms_.begin(), terms_.end(), [&](const Term& term) {
    std::optional<std::int32_t> number = ValueOf<std::int32_t>(properties, term.key);
    // The number may also be held as a byte. With neither kind under the key, the room does not
    // pass.
    if (!number) number = ValueOf<std::uint8_t>(properties, term.key);
    return number && *number >= term.least && *number <= term.most;
  });
}

}  // namespace platform
