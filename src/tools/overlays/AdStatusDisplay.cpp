/*
 * Writes the readiness of three adverts into a label, with a colour for the whole. A routine
 * repeats this while the display is on; others may also ask for an update at once. The label is
 * found at the start, and without it no routine is started there.
 */
#include "tools/overlays/AdStatusDisplay.h"

#include "engine/Log.h"
#include "online/adverts/AdiveryManager.h"

namespace game {
namespace {

constexpr Color kRed{1, 0, 0};
constexpr Color kYellow{1, 0.92156863f, 0.015686275f};
constexpr Color kGreen{0, 1, 0};

const char* Mark(bool isReady) { return isReady ? "✓" : "✗"; }

}  // namespace

void AdStatusDisplay::AtStart() {
  statusText_ = object().Find<Label>();
  if (!statusText_) {
    Log::Error("AdStatusDisplay needs to be attached to a GameObject with Text component!");
    return Switch(false);
  }
  if (showAdStatus) refreshing_ = StartRoutine(KeepRefreshing());
}

Routine AdStatusDisplay::KeepRefreshing() {
  while (true) {
    UpdateStatusNow();
    co_await Seconds(updateInterval);
  }
}

void AdStatusDisplay::UpdateStatusNow() {
  if (!statusText_) return;
  const Ref<AdiveryManager>& adverts = AdiveryManager::Instance();
  // Asked for at each update, so a manager that appears later is picked up.
  if (!adverts) {
    statusText_->text = "AdiveryManager: غیرفعال";
    statusText_->color = kRed;
    return;
  }
  const bool enter = adverts->IsEnterLevelInterstitialReady();
  const bool complete = adverts->IsLevelCompleteInterstitialReady();
  const bool exit = adverts->IsExitToMenuInterstitialReady();
  statusText_->text = Text("وضعیت تبلیغات:", "\nورود مرحله: ", Mark(enter),
                           "\nاتمام مرحله: ", Mark(complete), "\nخروج به منو: ", Mark(exit));
  // The advert at completion decides first: without it the label is red. With it, green needs both
  // others, so a missing exit advert alone gives yellow.
  statusText_->color = !complete ? kRed : enter && exit ? kGreen : kYellow;
}

void AdStatusDisplay::ToggleDisplay() {
  showAdStatus = !showAdStatus;
  // The old routine ends before another may start, so two never write at once.
  refreshing_.Stop();
  if (statusText_) statusText_->text.clear();
  if (showAdStatus) refreshing_ = StartRoutine(KeepRefreshing());
}

}  // namespace game
