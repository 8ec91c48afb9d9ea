#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <map>
#include <mutex>
#include <string>
#include <vector>

#include "core/InScene.h"
#include "engine/Component.h"
#include "engine/Event.h"

namespace game {

// Brings calls from outside, perhaps from another thread, into the next frame of the game.
class EventManager : public Component, public InScene<EventManager> {
 public:
  void AddEventNextFrame(std::function<void()> listener);
  // Events by name. A listener is known by its owner, and goes with him.
  static void StartListening(const std::string& eventName, Component& owner,
                             std::function<void()> listener);
  static void StopListening(const std::string& eventName, const Component& owner);
  static void TriggerEvent(const std::string& eventName);

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(EventManager, (), (), (), ())

 private:
  std::function<void()> TakeFirst();

  std::map<std::string, Event<>> eventDictionary_;
  std::mutex mutex_;  // held while the queue changes, never during a call
  std::vector<std::function<void()>> eventStack_;
};

}  // namespace game
