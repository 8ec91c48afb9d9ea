/*
 * Turns Persian label text into joined letters in reversed order. A scene load fixes plain labels
 * at once through ProcessAllTextsNow; between loads QuickCheck, ten times a second, strips rival
 * components and gives labels that need it a monitor, which does the fixing. Both write through
 * FixOnce, with FixPersianText as the fix.
 */
#include "rtl_text/superseded/InstantPersianFix_DISABLED.h"

#include <algorithm>
#include <vector>

#include "engine/Utf8.h"
#include "rtl_text/OldSystems.h"
#include "rtl_text/PersianFixer.h"
#include "rtl_text/PersianTextPreloader.h"

namespace game {

std::string InstantPersianFix_DISABLED::FixPersianText(std::string_view text) {
  std::u32string shaped = PersianFixer::Shape(CodePoints(FixZWNJ(std::string(text))));
  std::ranges::replace(shaped, U'\0', U'|');  // the only break mark left, and here it stays
  // Turned only after shaping, because a letter's joined form depends on its neighbours in typing
  // order. Each code point moves: "ab 12" comes out as "21 ba".
  std::ranges::reverse(shaped);
  return Utf8(shaped);
}

std::string InstantPersianFix_DISABLED::FixZWNJ(std::string text) {
  // A space rather than nothing, so that the letters on both sides of a mark still do not join.
  for (const char* mark : {"\u200C", "\u200D", "\u200E", "\u200F"}) ReplaceAll(text, mark, " ");
  return text;
}

bool InstantPersianFix_DISABLED::NeedsPersianFix(std::string_view text) {
  return PersianTextPreloader::NeedsPersianFix(text);
}

void InstantPersianFix_DISABLED::ProcessAllTextsNow() {
  const std::vector<Ref<Label>> labels = superseded::PlainLabels();
  for (const Ref<Label>& label : labels) ProcessTextImmediate(*label);
  // Rich and world labels are counted for the log but not changed.
  const size_t rich = superseded::RichLabels().size() + superseded::WorldLabels().size();
  Log::Info("[InstantPersianFix] Processed ", labels.size() + rich, " texts");
}

void InstantPersianFix_DISABLED::ProcessTextImmediate(Label& label) {
  if (!NeedsPersianFix(label.text)) return;
  label.text = superseded::FixOnce(label.text, FixPersianText);
  superseded::Watch<InstantTextMonitor>(label);
}

Routine InstantPersianFix_DISABLED::KeepChecking() {
  constexpr float kInterval = 0.1f;  // s
  while (true) {
    co_await Seconds(kInterval);
    QuickCheck();
  }
}

void InstantPersianFix_DISABLED::QuickCheck() {
  for (const Ref<Label>& label : World::Current().FindAll<Label>()) {
    if (superseded::IsRich(*label)) continue;
    RemoveOldRTLComponents(label->object());
    if (NeedsPersianFix(label->text)) superseded::Watch<InstantTextMonitor>(*label);
  }
}

// Takes one component per name; another of the same name is left for the next round of QuickCheck.
void InstantPersianFix_DISABLED::RemoveOldRTLComponents(SceneObject& object) {
  for (const char* name :
       {"ImprovedTextMonitor", "SimplePersianMonitor", "PersianTextMonitor", "RTLTextComponent",
        "EnhancedRTLComponent", "UltraFastRTLComponent", "TMPPersianMonitor"})
    if (const Ref<Component> old = object.Find(name)) old->Destroy();
}

void InstantPersianFix_DISABLED::DisableAllOtherRTLSystems() {
  const OldSystems::Names names =
      OldSystems::With({"ImprovedPersianRTL", "PersianRTLManager", "SinglePersianRTLSystem"},
                       OldSystems::Managers());
  for (const Ref<Component>& old : OldSystems::Components(names)) {
    Log::Info("[InstantPersianFix] Disabled ", old->type().name);
    old->Destroy();
  }
}

void InstantTextMonitor::ProcessNow() {
  if (!label_ || label_->text == lastText_) return;
  // Text with presentation forms has been joined and turned already; a second fix would turn it
  // back around.
  if (InstantPersianFix_DISABLED::NeedsPersianFix(label_->text) &&
      !PersianTextPreloader::HasPresentationForms(label_->text)) {
    label_->text = superseded::FixOnce(label_->text, InstantPersianFix_DISABLED::FixPersianText);
    superseded::GivePersianFont(*label_);
  }
  lastText_ = label_->text;
}

}  // namespace game
