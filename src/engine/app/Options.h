#pragma once

#include <cstdint>
#include <filesystem>
#include <functional>
#include <optional>
#include <span>
#include <string>
#include <string_view>

namespace engine {

// One option of the command line, as "--help" tells of it.
struct Option {
  std::string_view name;
  std::string_view value;  // the name of what must follow it; empty: nothing
  std::string_view meaning;
  std::function<void(std::string_view value)> take;  // throws `invalid_argument` if it cannot be
  bool isForHeadless = false;                        // has no meaning without "--headless"
};

// What the command line asks for.
struct Options {
  bool wantsHelp = false;
  bool isHeadless = false;
  std::string scene;  // empty: the first one
  std::optional<std::uint64_t> seed;
  std::filesystem::path saves;  // empty: the usual folder, or none when headless
  float seconds = 10;
  std::filesystem::path input;
  std::filesystem::path shot;

  // `more` are the game's own options. Throws if one is unknown or lacks its value.
  static Options Parse(std::span<const char* const> arguments, std::span<const Option> more = {});
  static std::string Usage(std::span<const Option> more = {});
};

}  // namespace engine
