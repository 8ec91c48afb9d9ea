/*
 * Takes a command line apart by removing each word as it is asked for, so that words_ holds just
 * what nobody has claimed yet. Callers therefore ask for their options first, then for plain
 * words, and call Finish() last to reject the rest. The options that trials share are built on
 * Value() and Flag().
 */
#include "tools/trials/Arguments.h"

#include <algorithm>
#include <stdexcept>

#include "core/ParseText.h"
#include "engine/Text.h"
#include "tools/ArmedGround.h"
#include "tools/Person.h"
#include "tools/Screens.h"
#include "tools/levels/LevelTrial.h"

namespace game {

// Removes every copy, so a repeated flag does no harm.
bool Arguments::Flag(std::string_view option) { return std::erase(words_, option) > 0; }

std::string Arguments::Value(std::string_view option, std::string otherwise) {
  const auto found = std::find(words_.begin(), words_.end(), option);
  if (found == words_.end()) return otherwise;
  // Whatever follows the option is its value, even with a dash in front, so "--seed -3" can be
  // read.
  if (found + 1 == words_.end()) throw std::invalid_argument(Text(option, " lacks its value"));
  // Copied before the erase, which would leave the iterator invalid.
  std::string value = found[1];
  words_.erase(found, found + 2);
  return value;
}

std::int32_t Arguments::Number(std::string_view option, std::int32_t otherwise) {
  // The default goes through the same parsing as text, so a missing option simply gives it back.
  const auto number = ParseNumber<std::int32_t>(Value(option, Text(otherwise)));
  if (!number) throw std::invalid_argument(Text(option, " takes a whole number"));
  return *number;
}

std::string Arguments::Word(std::optional<std::string> otherwise) {
  // A word with a dash is no plain word. With a default it stays in place for Finish(): a mistyped
  // "--sed" ends as "unknown: --sed".
  if (words_.empty() || words_.front().starts_with("-")) {
    if (!otherwise) throw std::invalid_argument("a word is missing");
    return *otherwise;
  }
  std::string word = words_.front();
  words_.erase(words_.begin());
  return word;
}

void Arguments::Finish() const {
  if (!words_.empty()) throw std::invalid_argument(Text("unknown: ", words_.front()));
}

GameMode::Mode Arguments::Mode() {
  const std::string word = Value("--mode", "normal");
  if (word == "normal") return GameMode::NORMAL;
  if (word == "hard") return GameMode::HARD;
  if (word == "super") return GameMode::SUPER_HARD;
  throw std::invalid_argument(Text("there is no mode ", word));
}

Vec2 Arguments::Screen() {
  const std::string word = Value("--screen", "usual");
  if (word == "usual") return kScreens[0];
  if (word == "wide") return kScreens[1];
  if (word == "narrow") return kScreens[2];
  throw std::invalid_argument(Text("there is no screen ", word));
}

const Limits* Arguments::Person() {
  const std::string name = Value("--as");
  return name.empty() ? nullptr : &LimitsOf(name);
}

Conditions Arguments::OfFight() {
  Conditions conditions{.mode = Mode(), .screen = Screen(), .hasMishaps = Flag("--deaths")};
  const std::string gun = Value("--gun");
  if (gun.empty()) return conditions;
  const auto kind = std::ranges::find(GunKinds(), gun, &GunKind::name);
  if (kind == GunKinds().end()) throw std::invalid_argument(Text("there is no gun ", gun));
  // Points to the entry in the list of guns; the conditions keep no copy.
  conditions.gun = &*kind;
  return conditions;
}

}  // namespace game
