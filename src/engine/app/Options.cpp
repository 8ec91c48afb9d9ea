/*
 * Turns the words of the command line into an `Options`, by way of one table of options that also
 * yields the usage text. Each row holds a function that writes into the `Options` the table was
 * built for, so that object must outlive the table. Parsing looks up each word, hands the next one
 * to its function if it takes a value, and reports mistakes as `std::invalid_argument`.
 */
#include "engine/app/Options.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <stdexcept>
#include <vector>

#include "engine/Text.h"

namespace engine {
namespace {

template <class Number>
Number ParseNumber(std::string_view option, std::string_view text) {
  Number number{};
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  // The whole text must be a number: with "10s" `from_chars` stops before the end, so it is
  // refused, as are "-1" and "inf".
  if (error != std::errc() || end != text.data() + text.size() || number < 0 ||
      !std::isfinite(static_cast<double>(number)))
    throw std::invalid_argument(Text(option, " needs a number, not \"", text, "\""));
  return number;
}

std::vector<Option> AllOptions(Options& into, std::span<const Option> more) {
  std::vector<Option> all{
      {"--help", "", "tells of the options", [&](auto) { into.wantsHelp = true; }},
      {"--scene", "NAME", "begins there, as in \"Level 3\"", [&](auto name) { into.scene = name; }},
      {"--seed", "N", "lets chance fall the same way each time",
       [&](auto text) { into.seed = ParseNumber<std::uint64_t>("--seed", text); }},
      {"--save", "FOLDER", "keeps the save there", [&](auto folder) { into.saves = folder; }},
      {"--headless", "", "plays without a window, as fast as it can",
       [&](auto) { into.isHeadless = true; }},
      {"--seconds", "S", "plays so long; 10 without it",
       [&](auto text) { into.seconds = ParseNumber<float>("--seconds", text); }, true},
      {"--input", "FILE", "plays its keys and touches", [&](auto file) { into.input = file; },
       true},
      {"--shot", "FILE.png", "draws the last frame", [&](auto file) { into.shot = file; }, true},
  };
  // The game's options go in after the fourth row, `--save`, so the usage shows them before
  // `--headless` and those that need it.
  all.insert(all.begin() + 4, more.begin(), more.end());
  return all;
}

}  // namespace

Options Options::Parse(std::span<const char* const> arguments, std::span<const Option> more) {
  Options options;
  const std::vector<Option> known = AllOptions(options, more);
  std::string_view onlyHeadless;
  for (size_t i = 0; i < arguments.size(); ++i) {
    const std::string_view word = arguments[i];
    const auto option = std::ranges::find(known, word == "-h" ? "--help" : word, &Option::name);
    if (option == known.end()) throw std::invalid_argument(Text("unknown option ", word));
    if (option->isForHeadless) onlyHeadless = word;
    const bool hasValue = !option->value.empty();
    if (hasValue && i + 1 == arguments.size())
      throw std::invalid_argument(Text(word, " needs a value"));
    option->take(hasValue ? arguments[++i] : "");
    // Help ends the parsing at once, so words after it are not checked: `--help --nonsense` is no
    // mistake.
    if (options.wantsHelp) return options;
  }
  // This waits until all words are read, as `--headless` may stand after the option that needs it.
  if (!onlyHeadless.empty() && !options.isHeadless)
    throw std::invalid_argument(Text(onlyHeadless, " works only with --headless"));
  return options;
}

std::string Options::Usage(std::span<const Option> more) {
  constexpr size_t kColumn = 22;
  Options unused;
  std::string text = "./run [OPTION...]\n";
  for (const Option& option : AllOptions(unused, more)) {
    std::string line = Text(option.isForHeadless ? "    " : "  ", option.name, ' ', option.value);
    // Pads to the column of the meanings, or by one space if the line is too long: "  --seed N"
    // has 10 characters and grows to 22, while one of 25 becomes 26.
    line.resize(std::max(kColumn, line.size() + 1), ' ');
    text += Text(line, option.meaning, '\n');
  }
  return text;
}

}  // namespace engine
