#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Resources.h"

namespace engine {
class SoundClip;
}

namespace game {

class AudioController;

// The flame thrower's flame roars while it burns.
class Flame final : public Component {
 public:
  Asset<SoundClip> mSound;

  void WhenSwitchedOn() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(Flame, (), (mSound), (), ())

 private:
  Ref<AudioController> audio_;
};

}  // namespace game
