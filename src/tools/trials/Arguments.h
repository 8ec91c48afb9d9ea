#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Game.h"
#include "engine/Math.h"
#include "gameplay/GameMode.h"

namespace game {

struct Conditions;
struct Limits;

// The words of a command line. Each is taken once, options before plain words; what is missing,
// unreadable or left over throws std::invalid_argument.
class Arguments {
 public:
  explicit Arguments(std::vector<std::string> words) : words_(std::move(words)) {}

  bool Flag(std::string_view option);
  std::string Value(std::string_view option, std::string otherwise = "");
  std::int32_t Number(std::string_view option, std::int32_t otherwise);
  std::string Word(std::optional<std::string> otherwise = {});
  void Finish() const;

  // Options that several trials have.
  GameMode::Mode Mode();   // "--mode hard"
  Vec2 Screen();           // pixels: "--screen wide"
  const Limits* Person();  // "--as beginner"; without it the scripted player himself
  Conditions OfFight();    // these two, "--deaths" and "--gun MGL140"

 private:
  std::vector<std::string> words_;
};

}  // namespace game
