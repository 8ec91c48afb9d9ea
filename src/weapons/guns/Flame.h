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

// Lets a flame or a beam be heard for as long as it is on.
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
