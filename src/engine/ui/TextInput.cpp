/*
 * Edits a line of text with what was typed in each frame. Choose starts typing and opens the
 * keyboard; EachFrame then takes the letters, ends typing at a line break or a touch elsewhere,
 * and updates label and hint.
 */
#include "engine/ui/TextInput.h"

#include "engine/Utf8.h"
#include "engine/World.h"
#include "engine/ui/Canvas.h"

namespace engine {
namespace {

constexpr int kBlinkFrames = 30;
constexpr char kCaret = '_';  // the text layer keeps it at the end of a Persian line

// Persian and Arabic keyboards type digits of their own.
char32_t PlainDigit(char32_t letter) {
  // 0x06f5 lies 5 above the first digit of its block, so it becomes '5'.
  if (letter >= 0x06f0 && letter <= 0x06f9) return letter - 0x06f0 + '0';
  if (letter >= 0x0660 && letter <= 0x0669) return letter - 0x0660 + '0';
  return letter;
}

}  // namespace

void TextInput::Choose() {
  isTyping_ = true;
  world().services.device->ShowKeyboard(true);
}

void TextInput::Finish() {
  // Switching off comes here too, and must not fire `finished` when nobody was typing.
  if (!isTyping_) return;
  isTyping_ = false;
  world().services.device->ShowKeyboard(false);
  finished(text);
}

void TextInput::EachFrame() {
  Pressable::EachFrame();
  if (isTyping_) ReadTyped();
  // After ReadTyped, so letters that arrive in the same frame as the touch still count.
  if (isTyping_ && IsTouchedElsewhere()) Finish();
  ShowText();
}

void TextInput::ReadTyped() {
  const std::string& typed = world().input.typed();
  if (typed.empty()) return;
  const std::string before = text;
  bool isFinished = false;
  for (const char32_t letter : CodePoints(typed)) {
    // Whatever follows a line break in the same frame is dropped.
    isFinished |= letter == '\n';
    if (!isFinished) Take(letter);
  }
  // A letter and its backspace within one frame cancel out and fire nothing.
  if (text != before) changed(text);
  if (isFinished) Finish();
}

void TextInput::Take(char32_t letter) {
  // In code points, so that a backspace never leaves half a UTF-8 sequence and `maxLength` does
  // not count bytes.
  std::u32string letters = CodePoints(text);
  if (kind == Kind::Number) letter = PlainDigit(letter);
  if (letter == '\b') {
    if (!letters.empty()) letters.pop_back();
  } else if (static_cast<int>(letters.size()) < maxLength &&
             (kind == Kind::Text || (letter >= '0' && letter <= '9'))) {
    letters += letter;
  }
  text = Utf8(letters);
}

bool TextInput::IsTouchedElsewhere() const {
  const Ref<Canvas> canvas = object().FindInParents<Canvas>();
  for (const Touch& touch : world().input.touches())
    if (touch.phase == Touch::Phase::Began && !rect().Contains(canvas->PointAt(touch.position)))
      return true;
  return false;
}

void TextInput::ShowText() {
  if (hint) hint->Switch(text.empty() && !isTyping_);
  // On for frames 0 to 29, off for 30 to 59, and so on.
  const bool hasCaret = isTyping_ && world().frameNumber() / kBlinkFrames % 2 == 0;
  if (hasCaret == hadCaret_ && text == shown_) return;
  hadCaret_ = hasCaret;
  shown_ = text;
  if (label) label->text = hasCaret ? text + kCaret : text;
}

void TextInput::WhenSwitchedOff() {
  Pressable::WhenSwitchedOff();
  Finish();
}

}  // namespace engine
