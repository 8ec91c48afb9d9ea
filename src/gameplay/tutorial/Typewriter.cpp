/*
 * Types a UTF-8 text into a label one whole letter at a time; the label and the sound must outlive
 * the routine.
 */
#include "gameplay/tutorial/Typewriter.h"

#include "engine/sound/SoundSource.h"
#include "engine/ui/Label.h"
#include "fx/SoundSettings.h"

namespace game {
namespace {

// In UTF-8 the bytes after a letter's first have the form 10xxxxxx.
bool ContinuesLetter(char byte) { return (byte & 0xC0) == 0x80; }

}  // namespace

Routine Typewriter(Label& label, std::string text, float secondsALetter, SoundSource& sound) {
  label.text.clear();
  label.grows = true;
  for (size_t length = 1; length <= text.size(); ++length) {
    // Looks at the byte after the prefix, to avoid cutting a letter: for C3 A9, length 1 is
    // skipped. At the full length it reads the closing zero, so the whole text is written.
    if (ContinuesLetter(text[length])) continue;
    label.text.assign(text, 0, length);
    if (IsSoundOn() && !sound.IsPlaying()) sound.Play();
    co_await Seconds(secondsALetter);
  }
  sound.Stop();
}

}  // namespace game
