/*
 * Rewrites the text of plain labels into its fixed Persian form and sets a monitor on each label
 * it has treated. After a scene load ProcessScene makes two passes through ProcessAllTexts, then
 * stays in MonitorTexts, which picks up labels that have no monitor yet. From then on
 * ImprovedTextMonitor follows the changes of its own label. Both ways end in FixPersianText; rich
 * and world labels are only noted in the log.
 */
#include "rtl_text/superseded/ImprovedPersianRTL_DISABLED.h"

#include <set>
#include <utility>

#include "rtl_text/OldSystems.h"
#include "rtl_text/PersianFixer.h"
#include "rtl_text/UltimatePersianRTL.h"

namespace game {
namespace {

constexpr std::string_view kTag = "[ImprovedPersianRTL] ";
constexpr float kSecondPassDelay = 0.1f;  // s
constexpr float kMonitorInterval = 0.3f;  // s

// Logs once per distinct text, not per object: the set is static and keeps each text it has seen,
// so a second label with the same text is silent.
void NoteRightToLeft(const SceneObject& object, const std::string& text) {
  static std::set<std::string> processedTexts;
  if (!text.empty() && processedTexts.insert(text).second)
    Log::Info(kTag, object.name, " - RTL enabled");
}

}  // namespace

void ImprovedPersianRTL_DISABLED::Initialize() {
  if (instance) return;
  SceneObject& home = World::Current().Create("ImprovedPersianRTL");
  home.OutliveScenes();
  home.Add<ImprovedPersianRTL_DISABLED>();
  Log::Info(kTag, "System initialized");
}

void ImprovedPersianRTL_DISABLED::DisableOldSystems() {
  constexpr auto kActive = SceneObject::Reach::Active;
  const OldSystems::Names names =
      OldSystems::With({"SinglePersianRTLSystem", "SimplePersianMonitor"},
                       OldSystems::With(OldSystems::Managers(), OldSystems::Monitors()));
  for (const Ref<Component>& old :
       OldSystems::Components(names, OldSystems::Match::Whole, kActive)) {
    if (!old) continue;
    Log::Info(kTag, "Disabled and destroyed ", old->type().name);
    old->object().Destroy();
  }
  // This search goes by object name, for old systems that the one by component class did not find.
  for (const Ref<SceneObject>& old : OldSystems::Objects(names, kActive)) {
    if (!old) continue;
    Log::Info(kTag, "Destroyed GameObject: ", old->name);
    old->Destroy();
  }
}

void ImprovedPersianRTL_DISABLED::RemoveOldComponentsFromText(Label& label) {
  for (const Ref<Component>& old : label.object().FindAll<Component>()) {
    const std::string& name = old->type().name;
    // ImprovedTextMonitor stays on the label, since its name has no "RTL" in it.
    if (name.find("RTL") == name.npos || name == "ImprovedPersianRTL") continue;
    Log::Info(kTag, "Removed old component ", name, " from ", label.object().name);
    old->Destroy();
  }
}

void ImprovedPersianRTL_DISABLED::OnSceneLoaded(const std::string& scene) {
  if (!superseded::IsPersian()) return;
  Log::Info(kTag, "Processing scene: ", scene);
  StartRoutine(ProcessScene());
}

Routine ImprovedPersianRTL_DISABLED::ProcessScene() {
  // The first pass waits for the end of the next frame and the second for 0.1 s more, which
  // catches texts written in between. MonitorTexts never returns, so it has to stand last.
  co_await NextFrame();
  co_await EndOfFrame();
  ProcessAllTexts();
  co_await Seconds(kSecondPassDelay);
  ProcessAllTexts();
  co_await MonitorTexts();
}

Routine ImprovedPersianRTL_DISABLED::MonitorTexts() {
  while (true) {
    co_await Seconds(kMonitorInterval);
    if (!superseded::IsPersian()) continue;
    for (const Ref<Label>& label : superseded::PlainLabels())
      if (!label->object().Find<ImprovedTextMonitor>()) ProcessSingleText(*label);
  }
}

void ImprovedPersianRTL_DISABLED::ProcessAllTexts() {
  int processed = 0;
  int skipped = 0;
  // Empty labels count neither as processed nor as skipped, and a rich label counts as processed
  // though its text is left as it is.
  const auto pass = [&](const auto& labels, auto process) {
    for (const auto& label : labels) {
      if (NeedsPersianProcessing(label->text)) {
        process(*label);
        ++processed;
      } else if (!label->text.empty()) {
        ++skipped;
      }
    }
  };
  pass(superseded::PlainLabels(), ProcessSingleText);
  pass(superseded::RichLabels(), ProcessTMPText);
  pass(superseded::WorldLabels(), ProcessTMP3DText);
  Log::Info(kTag, "Processed: ", processed, ", Skipped: ", skipped);
}

void ImprovedPersianRTL_DISABLED::ProcessTMPText(const Label& label) {
  NoteRightToLeft(label.object(), label.text);
}

void ImprovedPersianRTL_DISABLED::ProcessTMP3DText(const WorldLabel& label) {
  NoteRightToLeft(label.object(), label.text);
}

void ImprovedPersianRTL_DISABLED::ProcessSingleText(Label& label) {
  if (!ContainsAnyPersianChar(label.text)) return;
  const std::string original = std::exchange(label.text, FixPersianText(label.text));
  Log::Info(kTag, "Fixed: ", label.object().name, " - Original: '", original, "' -> Processed: '",
            label.text, "'");
  superseded::Watch<ImprovedTextMonitor>(label);
}

std::string ImprovedPersianRTL_DISABLED::FixPersianText(const std::string& text) {
  return superseded::FixOnce(text, PersianFixer::Fix);
}

bool ImprovedPersianRTL_DISABLED::ContainsAnyPersianChar(std::string_view text) {
  return UltimatePersianRTL::ContainsPersianChars(text);
}

void ImprovedTextMonitor::ProcessImmediate() {
  // With another language lastText_ is left alone, so the text still counts as new once the
  // language is Persian.
  if (!label_ || label_->text == lastText_ || !superseded::IsPersian()) return;
  // The font is given for each new text, before the test for Persian letters.
  superseded::GivePersianFont(*label_);
  if (ImprovedPersianRTL_DISABLED::ContainsPersianText(label_->text))
    label_->text = ImprovedPersianRTL_DISABLED::FixPersianText(label_->text);
  // Stores the text after the fix, so that this write is not taken for a change in the next call.
  lastText_ = label_->text;
}

}  // namespace game
