#include "pipeline/content/TableFiles.h"

namespace game {
namespace {

constexpr size_t kLongestLine = 100;  // letters

// `start` and `end` stand inside the brackets, `separator` between two entries.
template <class PrintEntry>
std::string Join(const Json& json, const std::string& start, const std::string& separator,
                 const std::string& end, const PrintEntry& print) {
  std::string text;
  for (const auto& [key, entry] : json.items()) {
    text += text.empty() ? start : separator;
    if (json.is_object()) text += "\"" + key + "\": ";
    text += print(entry);
  }
  text += end;
  return json.is_object() ? "{" + text + "}" : "[" + text + "]";
}

std::string PrintInLine(const Json& json) {
  return json.is_structured() ? Join(json, "", ", ", "", PrintInLine) : json.dump();
}

std::string Print(const Json& json, const std::string& lineStart = "\n") {
  const std::string line = PrintInLine(json);
  const bool isRow = std::ranges::none_of(json, &Json::is_structured);
  if (line.size() < kLongestLine || (json.is_array() && isRow)) return line;
  const std::string inner = lineStart + "  ";
  return Join(json, inner, "," + inner, lineStart,
              [&inner](const Json& entry) { return Print(entry, inner); });
}

}  // namespace

std::string TableFiles::Layout(const Json& json) { return Print(json) + "\n"; }

}  // namespace game
