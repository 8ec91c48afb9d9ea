/*
 * Looks up an element's rectangle once and keeps it for later calls.
 */
#include "engine/ui/Element.h"

namespace engine {

UiRect& Element::rect() const {
  if (!rect_) rect_ = UiRect::Of(object());
  return *rect_;
}

}  // namespace engine
