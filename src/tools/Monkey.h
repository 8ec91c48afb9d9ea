#pragma once

#include <cstdint>
#include <map>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/LogCapture.h"
#include "tools/Session.h"

namespace game {

// Clicks, drags and presses the back key at random, through whatever forms and popups the game has.
// A level that it starts is soon won or lost for it.
class Monkey {
 public:
  Monkey(std::uint64_t seed, bool isRich);

  // From time to time, and at the end, it must find its way back to the main menu.
  void Play(float seconds);

  // Errors in the log, caught failures, debts and dead ends, each with the clicks before it.
  const std::vector<std::string>& faults() const { return faults_; }
  const std::map<std::string, int>& clicksByScene() const { return clicksByScene_; }
  Session& session() { return session_; }

 private:
  void DoSomething();
  void ClickSomething();
  Vec2 AnyPixel();
  void EndLongFight();
  void CheckBalances();
  bool ClickFirstOf(std::span<const std::string_view> buttons);  // that is within reach
  bool ReachMainMenu();
  void Note(std::string_view fault);
  float Seconds();  // since the start

  Random random_;
  Session session_;
  const Vec2 screen_ = session_.world().services.device->ScreenSize();
  const LocalTime start_ = session_.clock().Local();
  std::vector<std::string> trail_;
  std::vector<std::string> faults_;
  std::map<std::string, int> clicksByScene_;
  const LogCapture log_{[this](Log::Level level, std::string_view line) {
    if (level == Log::Level::Error) Note(line);
  }};
};

}  // namespace game
