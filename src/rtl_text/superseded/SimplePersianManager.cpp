/*
 * Turns the Persian runs of plain labels around without shaping their letters. The manager puts a
 * SimplePersianTextUI on the active labels; from then on each of those compares its label with the
 * last text it knows, frame by frame, and turns what is new.
 */
#include "rtl_text/superseded/SimplePersianManager.h"

#include <vector>

#include "rtl_text/PersianZWNJFixer.h"
#include "rtl_text/superseded/RTLTMPro.h"

namespace game {

std::string SimplePersianFixer::ReverseText(std::string_view text) {
  // Whatever isn't Persian or Arabic counts as left to right and keeps its inner order.
  return RTLTMPro::TurnRuns(text, [](char32_t c) { return !IsPersianOrArabic(c); });
}

bool SimplePersianFixer::IsPersianOrArabic(char32_t c) {
  const bool isSupplement = c >= 0x0750 && c <= 0x077F;
  return PersianZWNJFixer::IsPersianChar(c) && !isSupplement;
}

bool SimplePersianTextUI::IsPersianLanguage() {
  const std::string name = superseded::LanguageName();
  return name == superseded::kPersian || name == "Persian" || name == "Farsi";
}

void SimplePersianTextUI::CheckLanguageAndFix() {
  isPersianLanguage_ = IsPersianLanguage();
  if (isPersianLanguage_) FixText();
  // Also done in other languages, so a text already shown isn't turned if the language changes to
  // Persian later.
  if (label_) lastText_ = label_->text;
}

void SimplePersianTextUI::FixText() {
  // The result is stored too, or the next frame would take it for new text and turn it back.
  if (label_ && label_->text != lastText_)
    label_->text = lastText_ = SimplePersianFixer::ReverseText(label_->text);
}

void SimplePersianTextUI::SetText(const std::string& text) {
  if (label_)
    label_->text = lastText_ = isPersianLanguage_ ? SimplePersianFixer::ReverseText(text) : text;
}

const Ref<SimplePersianManager>& SimplePersianManager::Instance() {
  if (!instance) World::Current().Create("SimplePersianManager").Add<SimplePersianManager>();
  return instance;
}

void SimplePersianManager::ApplyToAllTextComponents() {
  std::vector<Ref<Label>> labels = superseded::PlainLabels();
  // `PlainLabels` includes inactive objects; theirs wait for a later call.
  std::erase_if(labels, [](const Ref<Label>& label) { return !label->object().isActive(); });
  for (const Ref<Label>& label : labels) superseded::Watch<SimplePersianTextUI>(*label);
  Log::Info("[SimplePersianManager] Applied Persian fixes to ", labels.size(), " text components");
}

}  // namespace game
