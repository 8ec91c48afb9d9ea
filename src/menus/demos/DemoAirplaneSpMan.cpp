/*
 * Flies the plane in two stretches with a stop between. The routine Fly sets canMove, and
 * EachFrame moves the plane while it is set.
 */
#include "menus/demos/DemoAirplaneSpMan.h"

namespace game {
namespace {

constexpr float kStop = 0.3f;  // s

}  // namespace

void DemoAirplaneSpMan::Init() {
  DemoBaseObject::Init();
  StartRoutine(Fly());
}

void DemoAirplaneSpMan::OnHide() {
  DemoBaseObject::OnHide();
  // The man is an object of his own and has to be put away along with the plane.
  manSP->OnHide();
}

Routine DemoAirplaneSpMan::Fly() {
  canMove = true;
  co_await Seconds(timeMove);
  canMove = false;
  // Switching him on is what starts him, through WhenSwitchedOn.
  manSP->object().Switch(true);
  co_await Seconds(kStop);
  canMove = true;
  co_await Seconds(timeMove);
  canMove = false;
}

void DemoAirplaneSpMan::EachFrame() {
  if (canMove) MoveAhead(speed);
}

}  // namespace game
