/*
 * Writes a saved game fit for the lobby, takes a session from the menu to the request for a match,
 * and reads how that match begins and ends. The constructor marks the tutorials as done and
 * prepares the save before it starts the menu. Then it notes gold and crates, so both gains are
 * differences from that moment.
 */
#include "tools/match/Contestant.h"

#include <limits>

#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameStateManager.h"
#include "gameplay/result/PopupWinLost.h"
#include "multiplayer/match/MatchManager.h"
#include "player/KorrinProfile.h"
#include "progression/popups/PopupManager.h"
#include "tools/BossFight.h"
#include "tools/Saves.h"

namespace game {
namespace {

constexpr int kLevelsWon = 30;
constexpr int kSoldierLevel = 29;

// Adds up kinds 0 and 1, so a gain in crates does not tell of which kind they are.
int Crates() {
  const UserProfile& user = *ProfileManager::userProfile;
  return user.GetTotalGacha(0) + user.GetTotalGacha(1);
}

}  // namespace

void Contestant::Prepare() {
  MakeRich();
  WinLevels(kLevelsWon);
  ReachPower(std::numeric_limits<int>::max());
  ProfileManager::korrins[0]->LevelUpgrade.setValue(kSoldierLevel);
}

void Contestant::AskForMatch(Session& session, bool isCoOp) {
  session.Click("Online/Pvp");
  session.WaitForScene("UIPvp");
  session.Click(isCoOp ? "Stakes/CoOp" : "Solo/Gold1");
}

Contestant::Contestant(const Setup& setup) : Session(setup) {
  SetTutorialsDone(world(), true);
  Prepare();
  Start("Menu");
  gold_ = PopupManager::Owned(Item::Gold);
  crates_ = Crates();
}

// Looks the match up anew at each call: false while there is none, and also while it is there but
// not yet initialised.
bool Contestant::IsMatchOn() {
  const Ref<MatchManager> match = World::Current().FindFirst<MatchManager>();
  return match && match->isInit;
}

// Empty both without a level and while the result is closed, so it can be polled from the lobby
// onward.
std::optional<EndMission> Contestant::Outcome() {
  if (!GameManager::Instance()) return std::nullopt;
  const PopupWinLost& result = *Game().StateManager->popupEndMission;
  return result.isActive() ? std::optional(result.state) : std::nullopt;
}

int Contestant::GoldGained() const { return PopupManager::Owned(Item::Gold) - gold_; }

int Contestant::CratesGained() const { return Crates() - crates_; }

}  // namespace game
