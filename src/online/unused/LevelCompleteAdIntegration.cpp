/*
 * Decides at the end of a level whether an interstitial comes before the game goes on.
 * `OnLevelCompleted` either calls the continuation at once or waits `adDelaySeconds` and hands it
 * to `AdiveryManager`, which calls it through a wrapper. The two switches are read before the
 * wait, so turning them off during it does not stop an advert that is already due.
 */
#include "online/unused/LevelCompleteAdIntegration.h"

#include "engine/Log.h"
#include "online/adverts/AdiveryManager.h"

namespace game {

void LevelCompleteAdIntegration::AtStart() {
  if (!AdiveryManager::Instance())
    return Log::Warning("AdiveryManager not found! Level complete ads will not work.");
  Log::Info("Level complete ad integration ready");
}

void LevelCompleteAdIntegration::OnLevelCompleted(bool playerWon,
                                                  std::function<void()> onComplete) {
  Log::Info("Level completed - Player won: ", playerWon ? "True" : "False");
  // Calling an empty `std::function` throws, and both ways out below call it without asking.
  if (!onComplete) onComplete = [] {};
  if (!(playerWon ? showAdOnWin : showAdOnLose) || !AdiveryManager::Instance()) {
    Log::Info("Skipping interstitial ad for this level completion");
    return onComplete();
  }
  After(adDelaySeconds, [playerWon, onComplete] {
    Log::Info("Showing level complete interstitial ad...");
    AdiveryManager::Instance()->ShowLevelCompleteInterstitialAuto(playerWon, [onComplete] {
      Log::Info("Level complete ad finished, continuing game flow");
      onComplete();
    });
  });
}

bool LevelCompleteAdIntegration::IsAdSystemReady() const {
  return AdiveryManager::Instance() &&
         AdiveryManager::Instance()->IsLevelCompleteInterstitialReady();
}

void LevelCompleteAdIntegration::DisableAdsTemporarily() {
  showAdOnWin = showAdOnLose = false;
  Log::Info("Level complete ads disabled temporarily");
}

void LevelCompleteAdIntegration::EnableAds() {
  // Sets both switches, so a setting with adverts after wins only is not restored by disabling and
  // enabling.
  showAdOnWin = showAdOnLose = true;
  Log::Info("Level complete ads enabled");
}

void LevelCompleteAdIntegration::ExampleUsage() {
  OnLevelCompleted(true, [] { Log::Info("Player won and ad finished - show victory screen"); });
  OnLevelCompleted(false, [] { Log::Info("Player lost and ad finished - show game over screen"); });
}

}  // namespace game
