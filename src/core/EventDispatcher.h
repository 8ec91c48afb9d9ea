#pragma once

#include <any>
#include <list>
#include <map>
#include <string>
#include <string_view>

#include "core/EventID.h"
#include "core/Game.h"
#include "core/MyMessage.h"
#include "engine/Event.h"

namespace game {

// The event bus of a play scene. A listener is a target and one of its methods. Listeners run
// inside the post, in the order they registered, and each is told once, however often it registers.
// An event with a message and one without are two different events, even under the same id.
class EventDispatcher {
 public:
  template <class T, class... Message>
  static void RegisterListener(std::string_view eventID, T* target,
                               void (T::*method)(const Message&...)) {
    auto& channel = Channels<Message...>()[std::string(eventID)];
    channel.listeners.remove_if([](const Listener& listener) { return !listener.target; });
    for (const Listener& listener : channel.listeners)
      if (listener.Is(target, method)) return;
    const Listener& listener = channel.listeners.emplace_back(target, method);
    channel.event.Add(listener, [target = Ref<T>(target), method](const Message&... message) {
      if (target) (target.get()->*method)(message...);
    });
  }
  template <class T, class... Message>
  static void RemoveListener(std::string_view eventID, T* target,
                             void (T::*method)(const Message&...)) {
    const auto channel = Channels<Message...>().find(eventID);
    if (channel == Channels<Message...>().end()) return;
    channel->second.listeners.remove_if(
        [&](const Listener& listener) { return listener.Is(target, method); });
  }
  template <class... Message>
  static void PostEvent(std::string_view eventID, const Message&... message) {
    const auto channel = Channels<Message...>().find(eventID);
    if (channel != Channels<Message...>().end()) channel->second.event(message...);
  }

 private:
  struct Listener : Referable {
    Listener(const Referable* target, std::any method)
        : target(target), method(std::move(method)) {}
    template <class Method>
    bool Is(const Referable* other, Method otherMethod) const {
      const Method* own = std::any_cast<Method>(&method);
      return target == other && own && *own == otherMethod;
    }
    Ref<const Referable> target;
    std::any method;
  };
  template <class... Message>
  struct Channel {
    Event<const Message&...> event;
    std::list<Listener> listeners;
  };

  template <class... Message>
  static auto& Channels() {
    static std::map<std::string, Channel<Message...>, std::less<>> channels;
    return channels;
  }
};

}  // namespace game
