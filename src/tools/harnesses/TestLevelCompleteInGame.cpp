#include "tools/harnesses/TestLevelCompleteInGame.h"

#include "engine/data/SceneFiles.h"
#include "online/adverts/AdiveryManager.h"

namespace game {

TestLevelCompleteInGame::TestLevelCompleteInGame()
    : LevelCompleteAdTrial({.begins = " - نمایش تبلیغ بینابینی...",
                            .closed = " بسته شد - تست تمام شد",
                            .finished = "Test level complete ad finished",
                            .status = "وضعیت تبلیغ بینابینی: "}) {}

void TestLevelCompleteInGame::AtStart() {
  const char* const win = NameOfKey(testWinKey);
  const char* const lose = NameOfKey(testLoseKey);
  const char* const status = NameOfKey(checkAdStatusKey);
  UpdateStatus(
      Text("تست تبلیغ بینابینی آماده - ", win, ": برد، ", lose, ": باخت، ", status, ": وضعیت"));
  CreateFromTemplate("Test/Keys", object())->FindInChildren<Label>()->text =
      Text("تست تبلیغ بینابینی:\n", win, " = تست برد\n", lose, " = تست باخت\n", status, " = وضعیت");
}

void TestLevelCompleteInGame::EachFrame() {
  if (world().input.WentDown(testWinKey)) TestLevelComplete(true);
  if (world().input.WentDown(testLoseKey)) TestLevelComplete(false);
  if (world().input.WentDown(checkAdStatusKey)) CheckAdStatus();
}

void TestLevelCompleteInGame::SimulateLevelComplete(bool playerWon) {
  if (!AdiveryManager::Instance()) return;
  Log::Info("Simulating level complete - Player won: ", playerWon ? "True" : "False");
  AdiveryManager::Instance()->ShowLevelCompleteInterstitialAuto(
      playerWon, [] { Log::Info("Simulated level complete ad finished"); });
}

}  // namespace game
