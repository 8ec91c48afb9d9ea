#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <mutex>
#include <vector>

#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

// Brings calls from outside, perhaps from another thread, into the next frame of the game.
class EventManager : public Component, public InScene<EventManager> {
 public:
  void AddEventNextFrame(std::function<void()> listener);
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(EventManager, (), (), (), ())

 private:
  std::function<void()> TakeFirst();

  std::mutex mutex_;  // held while the queue changes, never during a call
  std::vector<std::function<void()>> eventStack_;
};

}  // namespace game
