/*
 * Plays the turns of a zone one after the other. RunWaves waits until the game runs and the turn's
 * delay is over, then StartRunTurn shows it; its OnClear leads through NextWave back to RunWaves,
 * or to Complete after the last. IDTurn holds the place in this circle.
 */
#include "enemies/waves/WaveZone.h"

#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/GameStateManager.h"
#include "gameplay/result/InforGamePlay.h"

namespace game::SpawnEnemy {
namespace {

constexpr float kCoinChance = 0.3f;
constexpr int kCoinValues[] = {1, 1, 1, 2, 2, 2, 3, 3, 3, 3};
constexpr int kGoldOfCoin = 3;

}  // namespace

void WaveZone::AtCreation() {
  if (turns.empty()) turns = object().FindAllInChildren<Turn>();
  // The loops below call through each entry unchecked, so empty references must go first.
  std::erase_if(turns, [](const Ref<Turn>& turn) { return !turn; });
}

void WaveZone::OnUpdate(float deltaTime) {
  for (const Ref<Turn>& turn : turns) turn->OnUpdate(deltaTime);
}

void WaveZone::SetLevelEnemy(int level) {
  for (const Ref<Turn>& turn : turns)
    for (const Ref<Enemy>& marker : turn->enemies) marker->Level = level;
}

bool WaveZone::IsTutorialLevel() { return GameMode::Instance().EMode() == GameMode::TUTORIAL; }

void WaveZone::Prepare() {
  if (IsTutorialLevel()) return;
  OnSetCoinDrop();
  OnResetTotalEnemies();
}

void WaveZone::OnSetCoinDrop() {
  int& budget = Game().MAX_COIN_DROP;
  for (const Ref<Turn>& turn : turns) {
    for (const Ref<Enemy>& marker : turn->enemies) {
      if (budget <= 0) return;
      if (RandomReal(0, 1) >= kCoinChance || marker->DropCoin) continue;
      marker->DropCoin = true;
      marker->ValueCoin = kCoinValues[RandomBelow(0, std::size(kCoinValues))];
      // The budget is the game's own, so zones share it. The last coin may overdraw it: 10 falls
      // to 1 after a coin of 3, then to -5 after one of 2, and the sharing ends.
      budget -= kGoldOfCoin * marker->ValueCoin;
    }
  }
}

// Adds to the total, so a second call would count the same enemies twice.
void WaveZone::OnResetTotalEnemies() {
  InforGamePlay& pause = *Game().StateManager->inforGamePlayPause;
  for (const Ref<Turn>& turn : turns) pause.TotalEnemy += static_cast<int>(turn->enemies.size());
}

Routine WaveZone::RunWaves() {
  while (!IsGameRunning()) co_await NextFrame();
  if (IDTurn >= turns.size()) co_return;
  co_await Seconds(turns[IDTurn]->Time_Delay);
  StartRunTurn();
}

void WaveZone::StartRunTurn() {
  // Set before OnShow, so that a turn cleared during that call still leads on.
  turns[IDTurn]->OnClear = [this] { NextWave(); };
  turns[IDTurn]->OnShow();
}

void WaveZone::NextWave() {
  if (++IDTurn < turns.size()) {
    StartWaves();
  } else {
    Complete();
  }
}

}  // namespace game::SpawnEnemy
