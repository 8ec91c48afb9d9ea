/*
 * Replays scripted key and touch input. The constructor parses the whole text up front and reports
 * the first bad line by its number; blank lines and those starting with # are skipped but counted.
 * Poll then counts frames and applies the entries that have come due.
 */
#include "engine/app/InputScript.h"

#include <algorithm>
#include <sstream>
#include <stdexcept>

#include "engine/KeyNames.h"
#include "engine/World.h"
#include "engine/data/Fields.h"

namespace engine {

InputScript::InputScript(std::string_view text) {
  std::istringstream lines{std::string(text)};
  int number = 0;
  for (std::string line; std::getline(lines, line);) {
    ++number;
    const size_t start = line.find_first_not_of(" \t\r");
    if (start == line.npos || line[start] == '#') continue;
    try {
      entries_.push_back(Parse(line));
      // Poll stops at the first entry that is not due, so times must not fall. Equal times are
      // allowed.
      if (entries_.size() > 1 && entries_.end()[-2].time > entries_.back().time)
        throw std::invalid_argument("its time is before that of the line above");
    } catch (const std::exception& failure) {
      throw std::invalid_argument(Text("input line ", number, ": ", failure.what()));
    }
  }
}

InputScript::Entry InputScript::Parse(const std::string& line) {
  std::istringstream words(line);
  Entry entry;
  std::string control;
  std::string state;
  std::string rest;
  // A fourth word is refused just like a missing one.
  if (!(words >> entry.time >> control >> state) || words >> rest)
    throw std::invalid_argument("a time, a control and a state are needed");
  InputChange& change = entry.change;
  change.isDown = state != "up";
  if (!control.starts_with("touch")) {
    if (state != "up" && state != "down") throw std::invalid_argument("a key goes down or up");
    FieldContext context("key");
    ReadValue(Json(control), change.key, context);
    return entry;
  }
  // Fingers are counted from 1 in the script and from 0 inside: "touch" and "touch1" are finger 0,
  // "touch2" is finger 1.
  change.finger = control == "touch" ? 0 : std::stoi(control.substr(5)) - 1;
  char comma = 0;
  std::istringstream point(state);
  if (change.isDown && !(point >> change.position.x >> comma >> change.position.y && comma == ','))
    throw std::invalid_argument("a touch is at x,y or goes up");
  return entry;
}

// Time comes from counted calls, not from a clock, so a replay is repeatable: an entry at 0.5 is
// applied when `frame_` is 30. Entries due together are applied in one call, in script order.
void InputScript::Poll(Input& input) {
  const float now = static_cast<float>(frame_++) * kFrameTime;
  for (; next_ < entries_.size() && entries_[next_].time <= now; ++next_)
    entries_[next_].change.ApplyTo(input);
}

}  // namespace engine
