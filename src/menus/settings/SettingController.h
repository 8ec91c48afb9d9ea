#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// A small panel for music and sound alone.
class SettingController : public Component {
 public:
  Ref<SceneObject> MusicOff, SoundOff;

  // What any switch of the menus does.
  static void SwitchMusic();
  static void SwitchSound();

  void OnClickMusic();
  void OnClickSound();

  void WhenSwitchedOn() override;

  BOOST_DESCRIBE_CLASS(SettingController, (), (MusicOff, SoundOff, OnClickMusic, OnClickSound), (),
                       ())

 private:
  void ShowMarks();
};

}  // namespace game
