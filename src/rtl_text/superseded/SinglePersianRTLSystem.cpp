/*
 * Looks twice a second for plain labels that it hasn't seen, fixes those with Persian letters and
 * puts a monitor on them. `monitoredTexts_` makes the system visit a label once; later changes are
 * left to the monitor, which acts when it is switched on. Both go through `FixOnce`, so neither
 * turns the other's result.
 */
#include "rtl_text/superseded/SinglePersianRTLSystem.h"

#include <algorithm>

#include "rtl_text/OldSystems.h"
#include "rtl_text/superseded/RTLTMPro.h"

namespace game {
namespace {

constexpr std::string_view kTag = "[SinglePersianRTL] ";
constexpr float kMonitorInterval = 0.5f;  // s

}  // namespace

void SinglePersianRTLSystem::OnSceneLoaded(const std::string& scene) {
  if (!superseded::IsPersian()) return;
  Log::Info(kTag, "Processing scene: ", scene);
  StartRoutine(ProcessSceneOnce());
}

Routine SinglePersianRTLSystem::ProcessSceneOnce() {
  // Gives the scene's components a frame to fill in their labels before the first pass.
  co_await NextFrame();
  co_await EndOfFrame();
  Log::Info(kTag, "Processed ", ProcessAllTextsOnce(), " texts");
  co_await MonitorNewTexts();
}

Routine SinglePersianRTLSystem::MonitorNewTexts() {
  while (true) {
    co_await Seconds(kMonitorInterval);
    if (superseded::IsPersian()) ProcessAllTextsOnce();
  }
}

int SinglePersianRTLSystem::ProcessAllTextsOnce() {
  std::erase(monitoredTexts_, nullptr);
  int fixed = 0;
  for (const Ref<Label>& label : superseded::PlainLabels()) fixed += ProcessTextOnce(*label);
  return fixed;
}

bool SinglePersianRTLSystem::ProcessTextOnce(Label& label) {
  if (std::ranges::any_of(monitoredTexts_, [&](const Ref<Label>& seen) { return seen == &label; }))
    return false;
  // Noted before the text is looked at, so a label without letters isn't visited again either.
  monitoredTexts_.push_back(label);
  const bool needsFix = NeedsProcessing(label.text);
  if (needsFix) {
    Log::Info(kTag, "Processing text: ", label.object().name, " - Content: ", label.text);
    label.text = superseded::FixOnce(label.text, RTLTMPro::FixText);
  }
  // An empty label may be filled later, so it gets a monitor too; one whose text has no such
  // letters gets none.
  if (needsFix || label.text.empty()) superseded::Watch<SimplePersianMonitor>(label);
  return needsFix;
}

void SinglePersianRTLSystem::DisableAllOldRTLSystems() {
  const OldSystems::Names names = OldSystems::With(
      OldSystems::Managers(),
      {"TabRTLAutoApplier", "TabTitleRTLFixer", "LocalizationPersianHelper", "CleanupOldRTL"});
  for (const Ref<Component>& old : OldSystems::Components(names)) {
    // These are switched off and stay on their objects; the monitors below are destroyed.
    old->Switch(false);
    Log::Info(kTag, "Disabled: ", old->type().name);
  }
  for (const Ref<Component>& old : OldSystems::Components(OldSystems::Monitors())) old->Destroy();
}

void SimplePersianMonitor::ProcessOnce() {
  const Ref<Label> label = object().Find<Label>();
  if (!label || label->text.empty() || label->text == lastProcessedText_ ||
      !superseded::IsPersian())
    return;
  superseded::GivePersianFont(*label);
  if (SinglePersianRTLSystem::NeedsProcessing(label->text))
    label->text = superseded::FixOnce(label->text, RTLTMPro::FixText);
  // Remembers the result, so switching the label on again without a new text does nothing.
  lastProcessedText_ = label->text;
}

}  // namespace game
