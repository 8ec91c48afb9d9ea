#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/ui/TouchStick.h"

namespace engine {
class Image;
class Label;
class TouchButton;
}  // namespace engine

namespace game {

class PlayerMain;

// One layout of the controls.
class OptionControl : public Component {
 public:
  // Something that can be used so many times, with a pause after each.
  struct Supply {
    Ref<Label> txtValue;
    Ref<Image> imgFill;         // what is left of the pause
    Ref<SceneObject> objValue;  // the badge with the count

    BOOST_DESCRIBE_CLASS(Supply, (), (txtValue, imgFill, objValue), (), ())
  };
  enum Slot { GRENADE, SWITCH_GUN, JUMP, MEDKIT, FIRE };

  Supply grenade;
  Supply hpPack;
  Ref<Image> imgWeapon;
  std::vector<Ref<TouchButton>> UButtons;  // by Slot; only the first layout has a fire button
  std::vector<Ref<TouchStick>> joysticks;

  // Absent where buttons do the same.
  virtual Ref<TouchStick> MoveStick() const { return nullptr; }
  virtual Ref<TouchStick> FireStick() const { return nullptr; }
  Ref<TouchControl> Fire() const;  // the stick or the button

  // Each frame: what is still held after a jump, a beam or a cut-scene counts again.
  virtual void HoldOn() {}
  virtual void PrepareFlight() {}  // from now on, jump is held for long

  virtual void Show();
  virtual void ShowWithTutorial();
  void ChangeColorGrenadeButton();
  void SetColorGrenade(float alpha);
  void ChangeColorSwitchGun(float alpha);
  void OnUpdatePosition();
  void OnUpdatePositionWithCoroutines();
  void ShowSwitchGun();  // once he has found a special gun
  void ShowCooldowns(float bomb, float hp);
  // For the keyboard, what only fingers need goes, what tells of supplies and the skill lines up in
  // a corner, and the mouse fires wherever it is held beside them.
  void ShowSticks(bool isShown, bool areKeysInUse);  // then the buttons name theirs

  // What the buttons call
  void TouchBomb(bool down);
  void TouchHP(bool down);
  void TouchJump(bool down);
  void TouchSwitchGun();

  BOOST_DESCRIBE_CLASS(OptionControl, (),
                       (grenade, hpPack, imgWeapon, UButtons, joysticks, TouchBomb, TouchHP,
                        TouchJump, TouchSwitchGun),
                       (), ())

 protected:
  // The soldier while he can do something.
  static Ref<PlayerMain> LivingPlayer();
  static constexpr float kTaught = 0.5f;  // alpha of a control that the tutorial has shown
  // The lesson shows one control after another. False once it has shown them all, or outside it.
  bool ShowTaughtButtons();
  void SetButtons(float alpha);
  void SetButton(Slot slot, float alpha);

 private:
  void ShowMedkits();
  void UseMedkit(PlayerMain& player);
  Routine SettlePositions();
  void LineUpGauges();
  void PlaceSkill();

  bool isForKeyboard_ = false;
  bool namesKeys_ = false;
};

}  // namespace game
