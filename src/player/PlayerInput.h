#pragma once

#include "core/Game.h"
#include "engine/Math.h"
#include "engine/Routine.h"
#include "player/controls/ControllerDestop.h"

namespace engine {
class TouchStick;
}

namespace game {

class OptionControl;
class PlayerMain;

// Turns sticks, buttons and keys into what the soldier does.
class PlayerInput {
 public:
  explicit PlayerInput(PlayerMain& player) : player_(player) {}

  bool isPressJump = false;
  bool WantsJump() const;  // also shortly after a tap
  bool isPressThrowGrenade = false;
  bool IsShooting() const { return isShooting_; }
  void SetShooting(bool isShooting);

  void OnInit();  // whenever the controls appear
  void OnUpdate(float deltaTime);

  void OnMove(float axis_x, float axis_y);
  void OnMoveEnd();
  void OnJump(bool isJump);
  void OnShootDown();
  void OnShootUp();
  bool OnThrowGrenades(bool isDown);  // whether he throws one
  void SwitchGun(bool isGunDefault);
  // Lets go of everything that is held. Unless only that is wanted, the soldier also forgets what
  // his body was to do, and his gun falls silent.
  void OnRemoveInput(bool onlyRemoveInput);
  void ReCheckObjectEffect();

 private:
  void ShowSticksToFingers(OptionControl& controls);
  void JoystickMovement(const TouchStick& stick);
  void FlyByStick(const TouchStick& stick);
  bool IsLeaping();
  void JoystickShooting(const TouchStick& stick, float deltaTime);
  void FireAt(Vec2 pixels, float deltaTime);  // where the mouse is held
  void HoldTrigger(bool isHeld, Vec2 way, float deltaTime);
  Routine ReskinOnTheGround();

  PlayerMain& player_;
  ControllerDestop keyboard_;
  bool isInit_ = false;
  bool isShooting_ = false;
  bool isStickFiring_ = false;
  bool isStickFlying_ = false;
  float timeClearStuckControl_ = 0;  // level time of the last change of fire
  float jumpKeptUntil_ = 0;          // level time
  bool isLeaping_ = false;
  float leap_ = 0;           // the way that the mouse last pushed the stick
  float leapKeptUntil_ = 0;  // level time
  RoutineHandle reskinning_;
};

}  // namespace game
