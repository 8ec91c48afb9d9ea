#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/InScene.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"

namespace engine {
class Canvas;
}

namespace game {

class MouseField;
class OptionControl;

// The controls on the screen: one of three layouts, as the player has chosen.
class ControlManager : public Component, public InScene<ControlManager> {
 public:
  std::vector<Ref<OptionControl>> Controls;  // by EControl
  std::vector<Asset<Sprite>> spriteWeapon1;  // by main gun
  std::vector<Asset<Sprite>> spriteWeapon2;  // by special gun
  Ref<Canvas> canvas;
  Ref<MouseField> mouse;

  // From 1, just used, down to 0, ready.
  float timeCooldownBomb = 1;
  float timeCooldownHP = 1;

  OptionControl& Current() const;
  bool isShown() const;  // or about to be
  void OnShowControl(float time, bool isSkipCanvas);
  void OnShowControlStartGame();
  void OnShowControlWithTutorial(bool isSkipCanvas);
  void OnHideControl();
  void BombValueChange();
  void ChangeImageWeaponIcon(bool isGunDefault);

  void AtCreation() override { object().RunWhileHeld(true); }
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(ControlManager, (), (Controls, spriteWeapon1, spriteWeapon2, canvas, mouse),
                       (), ())

 private:
  void Prepare();
  void Hide();
  Routine ShowAfter(float seconds);
  Routine ShowWhenRunning();
  void Appear();
};

}  // namespace game
