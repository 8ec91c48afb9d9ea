#pragma once

#include <string>

namespace platform {

// What the operating system tells of itself.
struct ThisSystem {
  static std::string Model();
  static std::string Description();
  static bool HasApplication(const std::string& package);
};

}  // namespace platform
