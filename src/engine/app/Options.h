#pragma once

#include <cstdint>
#include <filesystem>
#include <optional>
#include <span>
#include <string>

namespace engine {

// What the command line asks for.
struct Options {
  static constexpr const char* kUsage =
      "./run [--scene NAME] [--seed N] [--save DIR]\n"
      "./run --headless [--scene NAME] [--seed N] [--save DIR]\n"
      "                 [--seconds S] [--input FILE] [--shot FILE.png]\n";

  bool wantsHelp = false;
  bool isHeadless = false;
  std::string scene;  // empty: the first one
  std::optional<std::uint64_t> seed;
  std::filesystem::path saves;  // empty: the usual folder, or none when headless
  float seconds = 10;
  std::filesystem::path input;
  std::filesystem::path shot;

  // Throws if an option is unknown or lacks its value.
  static Options Parse(std::span<const char* const> arguments);
};

}  // namespace engine
