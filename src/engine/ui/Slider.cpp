/*
 * Turns a finger's place into a value, and the value into a fill amount and a handle position.
 */
#include "engine/ui/Slider.h"

namespace engine {

void Slider::Arrange() {
  if (fill) fill->fillAmount = Fraction();
  if (!handle) return;
  const Rect area = rect().Area();
  UiRect& held = UiRect::Of(*handle);
  // The handle's area must be up to date before its middle is measured.
  held.Arrange();
  const Vec2 middle{Lerp(area.min.x, area.max.x, Fraction()), area.Center().y};
  handle->SetLocalPosition(middle - held.Area().Center());
}

void Slider::SetFrom(const Finger& finger) {
  if (!interactable) return;
  const Rect area = rect().Area();
  const Vec2 point = object().pose().Inverse().Point(finger.world);
  float wanted = Lerp(min, max, Clamp01((point.x - area.min.x) / area.Size().x));
  if (wholeNumbers) wanted = std::round(wanted);
  // Moves within one step stay silent: in whole numbers, 4.3 and 4.4 both give 4.
  if (wanted == value) return;
  value = wanted;
  changed(value);
}

}  // namespace engine
