#pragma once

#include <map>
#include <string>
#include <string_view>

#include "core/EventID.h"
#include "core/Game.h"
#include "core/MyMessage.h"
#include "engine/Event.h"

namespace game {

// The event bus of a play scene. Listeners run inside the post, in the order they registered, and
// each is told once, however often it registers. An event with a message and one without are two
// different events, even under the same id.
class EventDispatcher {
 public:
  template <class T, class... Message>
  static void RegisterListener(std::string_view eventID, T* target,
                               void (T::*method)(const Message&...)) {
    auto event = Events<Message...>().try_emplace(std::string(eventID)).first;
    if (!event->second.IsHeardBy(target)) event->second.Add(target, method);
  }
  template <class T, class... Message>
  static void RemoveListener(std::string_view eventID, T* target,
                             void (T::* /*method*/)(const Message&...)) {
    const auto event = Events<Message...>().find(eventID);
    if (event != Events<Message...>().end()) event->second.Remove(target);
  }
  template <class... Message>
  static void PostEvent(std::string_view eventID, const Message&... message) {
    const auto event = Events<Message...>().find(eventID);
    if (event != Events<Message...>().end()) event->second(message...);
  }

 private:
  template <class... Message>
  static auto& Events() {
    static std::map<std::string, Event<const Message&...>, std::less<>> events;
    return events;
  }
};

}  // namespace game
