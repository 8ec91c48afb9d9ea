#include "engine/app/Options.h"

#include <charconv>
#include <cmath>
#include <stdexcept>
#include <string_view>

#include "engine/Text.h"

namespace engine {
namespace {

template <class Number>
Number ParseNumber(std::string_view option, std::string_view text) {
  Number number{};
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size() || number < 0 ||
      !std::isfinite(static_cast<double>(number)))
    throw std::invalid_argument(Text(option, " needs a number, not \"", text, "\""));
  return number;
}

}  // namespace

Options Options::Parse(std::span<const char* const> arguments) {
  Options options;
  std::string_view onlyHeadless;
  for (size_t i = 0; i < arguments.size(); ++i) {
    const std::string_view option = arguments[i];
    if (option == "--help" || option == "-h") return {.wantsHelp = true};
    if (option == "--headless") {
      options.isHeadless = true;
      continue;
    }
    const auto value = [&]() -> std::string_view {
      if (i + 1 == arguments.size()) throw std::invalid_argument(Text(option, " needs a value"));
      return arguments[++i];
    };
    if (option == "--seconds" || option == "--input" || option == "--shot") onlyHeadless = option;
    if (option == "--scene")
      options.scene = value();
    else if (option == "--seed")
      options.seed = ParseNumber<std::uint64_t>(option, value());
    else if (option == "--save")
      options.saves = value();
    else if (option == "--seconds")
      options.seconds = ParseNumber<float>(option, value());
    else if (option == "--input")
      options.input = value();
    else if (option == "--shot")
      options.shot = value();
    else
      throw std::invalid_argument(Text("unknown option ", option));
  }
  if (!onlyHeadless.empty() && !options.isHeadless)
    throw std::invalid_argument(Text(onlyHeadless, " works only with --headless"));
  return options;
}

}  // namespace engine
