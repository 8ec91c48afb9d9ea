/*
 * Measures and draws a text through one path: Layout() passes the current text, style and room to
 * layout_ on each call, so sizes and picture agree.
 */
#include "engine/ui/Label.h"

#include <limits>

#include "engine/World.h"
#include "engine/ui/Canvas.h"

namespace engine {

const TextLayout& Label::Layout() const {
  const UiRect& area = rect();
  constexpr float kEndless = std::numeric_limits<float>::infinity();
  TextLayout::Room room{{kEndless, kEndless}, false, grows, smallestSize};
  // A side neither stretched nor given a size stays endless, so the text does not wrap there.
  if (area.StretchesAcross() || area.size.x > 0) {
    room.size.x = area.Width();
    room.wraps = wraps;
  }
  if (area.StretchesUp() || area.size.y > 0) room.size.y = area.Height();
  layout_.Update(world(), text, *this, room);
  return layout_;
}

float Label::PreferredWidth() const { return Layout().naturalWidth(); }

float Label::PreferredHeight() const { return Layout().height(); }

void Label::Draw(Painter& painter) {
  const float pixelsPerUnit = world().services.device->ScreenSize().y / Canvas::kHeight;
  Layout().Draw(painter, object().pose(), rect().Area(), pixelsPerUnit);
}

}  // namespace engine
