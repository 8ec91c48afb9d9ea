/*
 * Moves the bomber along and lets a bomb go at intervals until it has passed endX, where both
 * stop.
 */
#include "menus/demos/DemoAirplaneSpBomb.h"

#include "menus/demos/DemoSpecialSkillManager.h"

namespace game {
namespace {

constexpr float kInterval = 1;  // s

}  // namespace

void DemoAirplaneSpBomb::Init() {
  DemoBaseObject::Init();
  // A new run thus drops its first bomb a full interval after the start.
  bombTimer = 0;
}

void DemoAirplaneSpBomb::EachFrame() {
  if (object().localPosition().x > endX) return;
  MoveAhead(speed);
  bombTimer += FrameTime();
  if (bombTimer < kInterval) return;
  // The excess is dropped, so the gap is a whole number of frames: at 0.3 s a frame, bombs fall
  // every 1.2 s.
  bombTimer = 0;
  DemoSpecialSkillManager::Instance()->CreateBomb(object().position());
}

}  // namespace game
