/*
 * Flies a plane across the view for a set number of passes. Each begins at kEntry and ends past
 * kExit, both measured from the middle of the view: 19 units, or about 3.2 s while the view stands
 * still.
 */
#include "player/unused/AirplaneBombSupport.h"

#include "core/persistence/ProfileManager.h"
#include "engine/SceneObject.h"
#include "gameplay/GameMode.h"
#include "player/BombAirplaneSkillProfile.h"

namespace game {
namespace {

constexpr Vec2 kEntry{-9, 2};  // units from the middle of the view
constexpr float kExit = 10;
constexpr float kSpeed = 6;         // units/s
constexpr float kBombGap = 0.604f;  // s
constexpr int kTutorialPasses = 3;

}  // namespace

void AirplaneBombSupport::CallSupport() {
  count = GameMode::Instance().IsTutorial()
              ? kTutorialPasses
              : ProfileManager::bombAirplaneSkillProfile->NumberTurn();
  BeginPass();
}

void AirplaneBombSupport::BeginPass() {
  timeCreateBomb = 0;
  countNodeBomb = 0;
  AppearAt(kEntry);
}

void AirplaneBombSupport::Fly(float deltaTime) {
  // The second term undoes any drift in height: at 1.5 above the middle it adds 0.5.
  object().SetPosition(object().position() +
                       Vec2{kSpeed * deltaTime, kEntry.y - FromMiddleOfView().y});
  timeCreateBomb += deltaTime;
  if (timeCreateBomb >= kBombGap) {
    timeCreateBomb = 0;
    ++countNodeBomb;
  }
  if (FromMiddleOfView().x <= kExit) return;
  // The pass just flown is counted here, so 3 gives three passes.
  if (--count > 0) {
    BeginPass();
  } else {
    Leave();
  }
}

}  // namespace game
