#pragma once

#include <optional>

#include "tools/Session.h"

namespace game {

enum class EndMission;

// A player far enough into the campaign to be let into the lobby, and equipped for what waits
// there.
class Contestant : public Session {
 public:
  static constexpr int kStake = 500;  // gold

  static void Prepare();  // his saved game
  // From the main menu to the press of the stake or of the co-op button.
  static void AskForMatch(Session& session, bool isCoOp);

  explicit Contestant(const Setup& setup);

  static bool IsMatchOn();
  static std::optional<EndMission> Outcome();  // once the result is open
  // Since he began
  int GoldGained() const;
  int CratesGained() const;

 private:
  int gold_ = 0;
  int crates_ = 0;
};

}  // namespace game
