/*
 * Puts Persian text and its font on a WorldLabel, either once through the static call or lastingly
 * through the component. The component keeps the typed text apart from the shown one, so each
 * refresh starts from typing order. Nothing is changed until the setting "Language" exists and
 * Persian is active.
 */
#include "rtl_text/PersianTextMeshHelper.h"

#include <algorithm>

#include "engine/World.h"
#include "rtl_text/PersianFixer.h"
#include "rtl_text/PersianZWNJFixer.h"
#include "rtl_text/UltimatePersianRTL.h"

namespace game {
namespace {

constexpr float kSmallestSize = 14;
constexpr float kCharacterSize = 0.1f;

bool IsLanguageSet() { return World::Current().preferences.Has("Language"); }

// Fixing twice would turn the text back, so a fixed one passes through. The joiner U+200D goes
// last, because Fix leaves it in.
std::string Fixed(std::string_view text) {
  std::string fixed = PersianFixer::IsFixed(text) ? std::string(text) : PersianFixer::Fix(text);
  ReplaceAll(fixed, "\u200D", "");
  return fixed;
}

}  // namespace

bool PersianTextMeshHelper::IsPersianActive() {
  return IsLanguageSet() && PersianZWNJFixer::IsPersianActive();
}

// The font is fetched before anything is touched: without it the label keeps both its text and its
// font.
void PersianTextMeshHelper::ApplyPersianToTextMesh(const Ref<WorldLabel>& mesh) {
  if (!mesh || !IsLanguageSet() || !UltimatePersianRTL::IsPersianActive()) return;
  const Asset<Font> font = UltimatePersianRTL::PreloadFont();
  if (!font) return;
  mesh->font = font;
  mesh->text = Fixed(mesh->text);
}

void PersianTextMeshHelper::AtCreation() {
  textMesh_ = object().Find<WorldLabel>();
  if (!textMesh_) Log::Error("TextMesh component not found!");
}

void PersianTextMeshHelper::SetText(std::string newText) {
  // Set first, so that the label shows the new text even if Persian is not active or the font is
  // absent.
  if (textMesh_) textMesh_->text = newText;
  originalText_ = std::move(newText);
  RefreshPersianText();
}

void PersianTextMeshHelper::RefreshPersianText() {
  if (!IsPersianActive()) return;
  // A font that was not found is looked for again at the next refresh.
  if (!lalezarFont_) InitializePersianFont();
  ApplyPersianText();
}

void PersianTextMeshHelper::InitializePersianFont() {
  lalezarFont_ = UltimatePersianRTL::PreloadFont();
  if (!lalezarFont_) Log::Warning("Lalezar font not found in Resources/Font/");
}

void PersianTextMeshHelper::ApplyPersianText() {
  if (!textMesh_ || !lalezarFont_) return;
  WorldLabel& mesh = *textMesh_;
  // Without a SetText, the label's own text is adopted once as the original.
  if (originalText_.empty()) originalText_ = mesh.text;
  if (originalText_.empty()) return;
  mesh.text = Fixed(originalText_);
  mesh.font = lalezarFont_;
  // Only raises the size: 10 becomes 14, 20 stays.
  mesh.size = std::max(mesh.size, kSmallestSize);
  mesh.characterSize = kCharacterSize;
  mesh.lineSpacing = 1;
  mesh.align = Spot::Center;
  Log::Info("PersianTextMeshHelper applied to ", object().name, ": ", mesh.text);
}

}  // namespace game
