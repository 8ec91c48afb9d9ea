#pragma once

#include <charconv>
#include <concepts>
#include <string>
#include <string_view>
#include <typeinfo>

namespace engine {

template <class Part>
void AppendText(std::string& out, const Part& part) {
  if constexpr (std::same_as<Part, bool>) {
    out += part ? "true" : "false";
  } else if constexpr (std::same_as<Part, char>) {
    out += part;
  } else if constexpr (std::integral<Part> || std::floating_point<Part>) {
    char digits[64];
    out.append(digits, std::to_chars(digits, digits + sizeof digits, part).ptr);
  } else {
    out += std::string_view(part);
  }
}

// Joins texts and numbers. Numbers are written the same way whatever the device's language.
template <class... Parts>
std::string Text(const Parts&... parts) {
  std::string out;
  (AppendText(out, parts), ...);
  return out;
}

void ReplaceAll(std::string& text, std::string_view what, std::string_view with);

// The readable name of a class, without its namespaces.
std::string TypeName(const std::type_info& type);

}  // namespace engine
