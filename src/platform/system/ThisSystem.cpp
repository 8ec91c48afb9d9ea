/*
 * Answers from uname and, for applications, from whether a desktop entry of that name lies in the
 * shared folder.
 */
#include "platform/system/ThisSystem.h"

#include <sys/utsname.h>

#include <filesystem>

namespace platform {
namespace {

utsname Names() {
  // Zeroed, so the texts are empty if uname fails.
  utsname names{};
  uname(&names);
  return names;
}

}  // namespace

std::string ThisSystem::Model() { return Names().machine; }

std::string ThisSystem::Description() {
  return std::string(Names().sysname) + ' ' + Names().release;
}

bool ThisSystem::HasApplication(const std::string& package) {
  std::error_code ignored;
  return std::filesystem::exists("/usr/share/applications/" + package + ".desktop", ignored);
}

}  // namespace platform
