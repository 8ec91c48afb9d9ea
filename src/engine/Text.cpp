#include "engine/Text.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>

namespace engine {

void ReplaceAll(std::string& text, std::string_view what, std::string_view with) {
  for (size_t at = 0; (at = text.find(what, at)) != text.npos; at += with.size())
    text.replace(at, what.size(), with);
}

std::string TypeName(const std::type_info& type) {
  const std::unique_ptr<char, decltype(&std::free)> readable(
      abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), &std::free);
  const std::string_view full = readable ? readable.get() : type.name();
  // Keep the argument list of a template whole: only what stands before it is qualified.
  const size_t colon = full.substr(0, full.find('<')).rfind("::");
  return std::string(colon == full.npos ? full : full.substr(colon + 2));
}

}  // namespace engine
