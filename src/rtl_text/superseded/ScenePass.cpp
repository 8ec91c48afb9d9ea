/*
 * Answers the questions that the label passes share: whether the language is Persian, which texts
 * hold letters to shape and which labels to work on. The one thing kept here is the set of results
 * in `FixOnce`, which its callers share whatever fixer they pass.
 */
#include "rtl_text/superseded/ScenePass.h"

#include <algorithm>
#include <set>

#include "engine/Utf8.h"
#include "rtl_text/Localization.h"
#include "rtl_text/PersianFixer.h"
#include "rtl_text/UltimatePersianRTL.h"

namespace game {

namespace superseded {

std::string LanguageName() { return World::Current().preferences.GetText("Language", kPersian); }

bool IsPersian() {
  return Localization::language == Language::Persian || LanguageName() == kPersian;
}

// With `last` at 0x06FF the range from 'ژ' also takes in the Persian digits, 0x06F0 to 0x06F9.
bool IsLetter(char32_t c, char32_t last) {
  return (c >= U'ء' && c <= U'ي') || c == U'پ' || c == U'چ' || (c >= U'ژ' && c <= last) ||
         c == U'ک' || c == U'گ' || c == U'ی';
}

bool HasLetter(std::string_view text, char32_t last) {
  return std::ranges::any_of(CodePoints(text), [last](char32_t c) { return IsLetter(c, last); });
}

std::string FixOnce(const std::string& text, Fixer fix) {
  static std::set<std::string> results;
  if (results.contains(text) || PersianFixer::IsFixed(text)) return text;
  // Stores the result, not the source: a label that is met again holds the result. The set isn't
  // emptied, so it grows with new texts.
  return *results.insert(fix(text)).first;
}

bool IsRich(const Label& label) { return label.text.find("<color=") != std::string::npos; }

std::vector<Ref<Label>> PlainLabels() {
  std::vector<Ref<Label>> labels = World::Current().FindAll<Label>(SceneObject::Reach::All);
  std::erase_if(labels, [](const Ref<Label>& label) { return IsRich(*label); });
  return labels;
}

std::vector<Ref<Label>> RichLabels() {
  std::vector<Ref<Label>> labels = World::Current().FindAll<Label>(SceneObject::Reach::All);
  std::erase_if(labels, [](const Ref<Label>& label) { return !IsRich(*label); });
  return labels;
}

std::vector<Ref<WorldLabel>> WorldLabels() {
  return World::Current().FindAll<WorldLabel>(SceneObject::Reach::All);
}

void GivePersianFont(Label& label) {
  // Without a preloaded font the label keeps its own.
  if (const Asset<Font> font = UltimatePersianRTL::PreloadFont()) label.font = font;
}

}  // namespace superseded

}  // namespace game
