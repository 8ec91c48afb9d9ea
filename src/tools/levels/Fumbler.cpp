#include "tools/levels/Fumbler.h"

#include <cmath>
#include <cstdint>

#include "engine/World.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameStateManager.h"
#include "gameplay/result/InforGamePlay.h"

namespace game {
namespace {

struct Habit {
  Key key;
  float held, free;  // s, on average
};

// He leans to the right, and so gets somewhere.
constexpr Habit kHabits[] = {
    {Key::Right, 1.6f, 0.5f}, {Key::Left, 0.5f, 2.5f}, {Key::Space, 0.3f, 0.5f},
    {Key::Down, 0.3f, 3},     {Key::X, 2, 0.7f},       {Key::C, 0.1f, 6},
    {Key::E, 0.1f, 8},        {Key::Q, 0.1f, 20},      {Key::F, 0.1f, 15}};
constexpr float kBetweenPauses = 15;  // s, on average
constexpr float kPauseLasts = 4;

long FramesIn(float seconds) { return std::lround(seconds / kFrameTime); }

bool IsPausePanelOpen() {
  const Ref<GameManager>& game = GameManager::Instance();
  return game && game->StateManager->inforGamePlayPause->isActive();
}

}  // namespace

Fumbler::Fumbler(std::uint64_t seed, float fromSecond, float seconds)
    : random_(seed),
      firstFrame_(FramesIn(fromSecond)),
      lastFrame_(FramesIn(fromSecond + seconds)) {}

void Fumbler::Poll(Input& input) {
  if (!World::Current().isPlayHeld) ++frame_;
  input.SetKey(Key::Back, IsPausePanelOpen() && Happens(kPauseLasts));
  if (frame_ >= firstFrame_ && !IsDone()) return Fumble(input);
  for (const Habit& habit : kHabits)
    if (frame_ == lastFrame_) input.SetKey(habit.key, false);
  player_.Poll(input);
}

bool Fumbler::Happens(float every) { return random_.Real(0, every) < kFrameTime; }

void Fumbler::Fumble(Input& input) {
  for (const auto& [key, held, free] : kHabits)
    if (Happens(input.IsHeld(key) ? held : free)) input.SetKey(key, !input.IsHeld(key));
  if (Happens(kBetweenPauses)) input.SetKey(Key::Back, true);
}

}  // namespace game
