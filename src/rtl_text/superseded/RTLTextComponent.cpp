/*
 * Rewrites a label's text in place and remembers both the source and the result. While it is
 * switched on, a text that differs from the last result counts as a new source after the updates,
 * and its own output is left alone.
 */
#include "rtl_text/superseded/RTLTextComponent.h"

#include "rtl_text/superseded/RTLTMPro.h"
#include "rtl_text/superseded/ScenePass.h"

namespace game {

void RTLTextComponent::FixTextImmediate() {
  if (!label_ || label_->text.empty()) return;
  // Outside Persian the component removes itself; it doesn't wait for the language to change.
  if (!superseded::IsPersian()) return Destroy();
  if (lastOriginalText_.empty()) lastOriginalText_ = label_->text;
  if (label_->text != lastFixedText_ && label_->text == lastOriginalText_)
    label_->text = lastFixedText_ = RTLTMPro::FixText(lastOriginalText_);
}

Routine RTLTextComponent::FixTextAfterDelay() {
  co_await EndOfFrame();
  FixTextImmediate();
}

void RTLTextComponent::WhenSwitchedOn() {
  if (superseded::IsPersian()) FixTextImmediate();
}

void RTLTextComponent::AfterUpdates() {
  if (!label_ || label_->text.empty() || label_->text == lastFixedText_ || !superseded::IsPersian())
    return;
  lastOriginalText_ = label_->text;
  lastFixedText_.clear();
  FixTextImmediate();
}

void RTLTextComponent::WhenSwitchedOff() {
  lastOriginalText_.clear();
  lastFixedText_.clear();
}

}  // namespace game
