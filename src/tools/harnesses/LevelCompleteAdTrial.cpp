/*
 * Asks AdiveryManager for the advert after a won or lost level and reports each stage on a label
 * and in the log. The manager is looked up anew at each call, and if there is none the report says
 * so and nothing is asked for.
 */
#include "tools/harnesses/LevelCompleteAdTrial.h"

#include "engine/Log.h"
#include "online/adverts/AdiveryManager.h"

namespace game {
namespace {

constexpr const char* kNoManager = "خطا: AdiveryManager یافت نشد!";

}  // namespace

void LevelCompleteAdTrial::UpdateStatus(const std::string& message) {
  // Without a label the message still reaches the log.
  if (const Ref<Label> label = StatusLabel()) label->text = message;
  Log::Info("[", type().name, "] ", message);
}

void LevelCompleteAdTrial::TestLevelComplete(bool isWin) {
  const char* const outcome = isWin ? "برد" : "باخت";
  UpdateStatus(Text("تست ", outcome, wording_.begins));
  if (!AdiveryManager::Instance()) {
    UpdateStatus(kNoManager);
    return Log::Error("AdiveryManager instance not found!");
  }
  // The advert may close after this component is gone, hence the Ref that is tested first. outcome
  // points to a literal, so it stays valid that long.
  AdiveryManager::Instance()->ShowLevelCompleteInterstitialAuto(
      isWin, [self = Ref(this), outcome, isWin] {
        if (!self) return;
        self->UpdateStatus(Text("تبلیغ ", outcome, self->wording_.closed));
        Log::Info(self->wording_.finished, " - Win: ", isWin ? "True" : "False");
      });
}

void LevelCompleteAdTrial::CheckAdStatus() {
  if (!AdiveryManager::Instance()) return UpdateStatus(kNoManager);
  const bool isReady = AdiveryManager::Instance()->IsLevelCompleteInterstitialReady();
  UpdateStatus(Text(wording_.status, isReady ? "آماده" : "در حال بارگذاری"));
  Log::Info("Level Complete Interstitial Ready: ", isReady ? "True" : "False");
}

}  // namespace game
