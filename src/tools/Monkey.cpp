/*
 * A random player presses, taps, drags and goes back through the real menus until time is up or a
 * fault is found. Play drives it: after each action it restarts a game that has quit, ends a fight
 * that drags on and looks for negative balances, and every so often it demands a way back to the
 * main menu. Each action leaves a step in trail_, and Note adds those steps to the fault. The
 * random numbers and the screen both come from the seed.
 */
#include "tools/Monkey.h"

#include <algorithm>

#include "core/EventDispatcher.h"
#include "core/EventID.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/boss_mode/BossModeProfile.h"
#include "player/BoosterProfile.h"
#include "progression/daily/SpinProfile.h"
#include "progression/popups/UnaskedPopups.h"
#include "tools/Saves.h"
#include "tools/Screens.h"
#include "weapons/profiles/GrenadeProfile.h"

namespace game {
namespace {

constexpr float kTimeBetweenReturns = 150;  // s
constexpr float kTimeToReturn = 90;         // s
constexpr float kLongestFight = 12;         // s
constexpr float kPatience = 3.5f;           // s: each back key starts the countdown of a pause anew
constexpr size_t kTrailLength = 6;

// What a player who wants to leave would press, before he tries the back key.
constexpr std::string_view kWaysOut[] = {"Buttons/Menu", "Front/Skip", "Other/Home"};
// And in a lobby, where that key does nothing.
constexpr std::string_view kWaysOutOfPopups[] = {"Close", "Continue", "Skip",
                                                 "Ok",    "Claim",    "Cancel"};

void OpenBeatenBosses() {
  auto& bosses = ProfileManager::bossModeProfile->bossProfiles;
  for (int boss = 0; boss < std::ssize(bosses); ++boss)
    bosses[boss].SetUnlock(GameMode::NORMAL, BossProfile::CheckUnlockBoss(boss));
}

// ClickSomething favours these buttons, as they are the way from the menu into a level.
bool LeadsToAFight(const Ref<SceneObject>& button) {
  return button->name == "Campaign" || button->name == "Level1-1" || button->name == "Start";
}

}  // namespace

Monkey::Monkey(std::uint64_t seed, bool isRich)
    : random_(seed), session_({.seed = seed, .screen = kScreens[seed % std::size(kScreens)]}) {
  UnaskedPopups::mayOpen = true;
  // Riches, won levels and opened bosses have to be in place before the menu starts below. The
  // bosses come after the levels.
  if (isRich) {
    MakeRich();
    WinLevels(random_.UpTo(2, 30));
    OpenBeatenBosses();
  }
  session_.Start(SceneString::MENU);
}

float Monkey::Seconds() {
  return std::chrono::duration<float>(session_.clock().Local() - start_).count();
}

// The steps follow the fault with the oldest first, so the last line is what was done just before
// it.
void Monkey::Note(std::string_view fault) {
  std::string line(fault);
  for (const std::string& step : trail_) line += "\n    after " + step;
  faults_.push_back(line);
}

void Monkey::Play(float seconds) {
  while (Seconds() < seconds && faults_.empty()) {
    // The round ends after 150 s or with the whole time, whichever comes first, so even a short
    // play finishes with a return to the main menu.
    const float end = std::min(Seconds() + kTimeBetweenReturns, seconds);
    while (Seconds() < end && faults_.empty()) {
      DoSomething();
      // One action in four is followed by the next without a pause.
      session_.Wait(random_.Below(0, 4) == 0 ? 0 : random_.Real(0, 0.7f));
      // Comes before the checks below, which need a running game.
      if (session_.world().hasQuit()) session_.Restart();
      EndLongFight();
      CheckBalances();
    }
    if (faults_.empty() && !ReachMainMenu())
      Note(Text("no way to the main menu from ", session_.world().sceneName()));
  }
}

Vec2 Monkey::AnyPixel() { return {random_.Real(0, screen_.x), random_.Real(0, screen_.y)}; }

void Monkey::DoSomething() {
  // Makes room before a step is added, so the trail never holds more than kTrailLength.
  if (trail_.size() >= kTrailLength) trail_.erase(trail_.begin());
  // Of a hundred actions about 76 are clicks on buttons, 6 the back key, 8 taps, 7 drags and 3
  // turns of the wheel.
  const int percent = random_.Below(0, 100);
  if (percent < 76) return ClickSomething();
  const Vec2 pixel = AnyPixel();
  if (percent < 82) {
    trail_.push_back("the back key");
    session_.Press(Key::Back);
  } else if (percent < 90) {
    trail_.push_back(Text("a tap at ", pixel.x, ", ", pixel.y));
    session_.Tap(pixel);
  } else if (percent < 97) {
    trail_.push_back("a drag");
    session_.Drag(pixel, AnyPixel());
  } else {
    trail_.push_back("the wheel");
    session_.Act([&](Input& input) { input.TurnWheel(pixel, random_.Real(-5, 5)); });
  }
}

void Monkey::ClickSomething() {
  std::vector<Ref<SceneObject>> buttons = session_.Pressables();
  // With nothing to press, a frame has to pass all the same, or time would stand still here.
  if (buttons.empty()) return session_.Frame();
  // Among so many buttons, it would seldom get as far as a level.
  const auto start = std::find_if(buttons.rbegin(), buttons.rend(), LeadsToAFight);
  // Where such a button is there, a quarter of the clicks go straight to it, to the last one in
  // the list; the others may still hit it by chance.
  const bool goesOn = start != buttons.rend() && random_.Below(0, 4) == 0;
  const SceneObject& button = goesOn ? **start : *buttons[random_.Below(0, std::ssize(buttons))];
  // Path and scene are noted before the click, since it may lead to another scene.
  trail_.push_back(button.Path());
  ++clicksByScene_[session_.world().sceneName()];
  session_.Click(button);
}

void Monkey::EndLongFight() {
  // Outside a level there may be no GameManager, so that is asked before the state and time of the
  // game.
  if (!GameManager::Instance() || !IsGameRunning() || LevelTime() < kLongestFight) return;
  // A tutorial is always won, any other fight two times out of three.
  const bool wins = GameMode::Instance().IsTutorial() || random_.Below(0, 3) > 0;
  EventDispatcher::PostEvent(wins ? EventID::COMPLETED_GAME : EventID::LOST_GAME);
}

// A price above the gold, gems or fragments that there are is logged where it is paid.
void Monkey::CheckBalances() {
  if (ProfileManager::spinProfile->TotalSpin < 0) Note("he owes tickets");
  for (const auto& grenade : ProfileManager::grenadesProfile)
    if (grenade->TotalBomb < 0)
      Note(Text("he owes grenades: ", std::string(grenade->NAME_GRENADE)));
  // Goes through the boosters by number, from 0 up to and including DOUBLE_COIN; one added after
  // it would not be checked.
  for (int booster = 0; booster <= static_cast<int>(EBooster::DOUBLE_COIN); ++booster)
    if (ProfileManager::boosterProfile->GetItem(EBooster{booster}) < 0)
      Note(Text("he owes booster ", booster));
}

// The order of the paths is their rank: only the first one found is clicked, and false means that
// none was there.
bool Monkey::ClickFirstOf(std::span<const std::string_view> buttons) {
  for (const std::string_view path : buttons) {
    const Ref<SceneObject> button = session_.Find(path);
    if (!button) continue;
    session_.Click(*button);
    return true;
  }
  return false;
}

bool Monkey::ReachMainMenu() {
  // The wait comes after each try, so 90 s leave room for about 26 of them, and a menu that is
  // already open is noticed without any.
  for (const float end = Seconds() + kTimeToReturn; Seconds() < end; session_.Wait(kPatience)) {
    if (session_.Find("Modes/Campaign")) return true;
    const bool isOnline = !GameMode::Instance().IsSingle();
    // A button that leads out is tried first, then, unless the mode is single, one that closes a
    // popup, and the back key only when neither was found.
    if (!ClickFirstOf(kWaysOut) && !(isOnline && ClickFirstOf(kWaysOutOfPopups)))
      session_.Press(Key::Back);
    // A fight that is still running would otherwise go on for as long as the way out is sought.
    EndLongFight();
  }
  return false;
}

}  // namespace game
