#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>

#include "core/Game.h"
#include "engine/skeleton/Skeleton.h"

namespace engine {
class SoundSource;
}

namespace game {

// Flies by once, as its clip says, and calls on the way for the soldier to jump.
class StoryPlane : public Component {
 public:
  Ref<Skeleton> skeleton;
  Ref<Skeleton> effect;  // dust, or wind at the door
  std::string clip = "animation";
  Ref<SoundSource> sound;

  // `onJump` gets the place of the door.
  void Fly(std::function<void(Vec2)> onJump, std::function<void()> onGone);

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(StoryPlane, (), (skeleton, effect, sound, clip), (), ())

 private:
  void HandleEvent(TrackEntry& entry, const std::string& event);
  void HandleComplete(TrackEntry& entry);

  std::function<void(Vec2)> onJump_;
  std::function<void()> onGone_;
};

}  // namespace game
