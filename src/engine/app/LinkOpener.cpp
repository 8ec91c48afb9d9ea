/*
 * Checks an address against a short list of beginnings and, if one fits, starts `xdg-open` with it
 * as a process of its own. The caller learns whether that start worked, not whether a page
 * appeared.
 */
#include "engine/app/LinkOpener.h"

#include <spawn.h>
#include <unistd.h>

#include <algorithm>
#include <string_view>

#include "engine/Log.h"

namespace engine {
namespace {

bool MayOpen(std::string_view address) {
  constexpr std::string_view kKinds[] = {"https://", "http://", "mailto:", "market://"};
  return std::any_of(std::begin(kKinds), std::end(kKinds),
                     [&](std::string_view kind) { return address.starts_with(kind); });
}

}  // namespace

bool OpenLinkOutside(const std::string& address) {
  if (!MayOpen(address)) {
    Log::Error("refused to open ", address);
    return false;
  }
  // No shell reads the address. It goes over as one argument, so spaces and quotes in it stay as
  // they are.
  const char* const arguments[] = {"xdg-open", address.c_str(), nullptr};
  pid_t opener = 0;
  if (posix_spawnp(&opener, arguments[0], nullptr, nullptr, const_cast<char**>(arguments),
                   environ) != 0) {
    Log::Error("there is no xdg-open to open ", address);
    return false;
  }
  return true;
}

}  // namespace engine
