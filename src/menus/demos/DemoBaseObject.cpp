/*
 * Gives demonstration actors a start and an end that can be repeated: Init notes the place, OnHide
 * switches off and restores it.
 */
#include "menus/demos/DemoBaseObject.h"

#include "engine/World.h"

namespace game {

void DemoBaseObject::Init() {
  hide = false;
  startPos = object().localPosition();
}

void DemoBaseObject::OnHide() {
  // A second call does nothing. As hide begins true, neither does one before the first Init, when
  // startPos is not yet known.
  if (hide) return;
  hide = true;
  object().Switch(false);
  object().SetLocalPosition(startPos);
}

void DemoBaseObject::MoveAhead(float speed) {
  // At speed 2 a frame of 0.02 s moves 0.04 units; a negative speed goes left.
  object().SetLocalPosition(object().localPosition() + Vec2{speed * FrameTime(), 0});
}

}  // namespace game
