#include "core/EventManager.h"

#include <utility>

#include "engine/Log.h"

namespace game {

void EventManager::AddEventNextFrame(std::function<void()> listener) {
  const std::lock_guard lock(mutex_);
  eventStack_.push_back(std::move(listener));
}

void EventManager::StartListening(const std::string& eventName, Component& owner,
                                  std::function<void()> listener) {
  Instance()->eventDictionary_[eventName].Add(owner, std::move(listener));
}

void EventManager::StopListening(const std::string& eventName, const Component& owner) {
  if (Instance()) Instance()->eventDictionary_[eventName].Remove(&owner);
}

void EventManager::TriggerEvent(const std::string& eventName) {
  if (Instance()) Instance()->eventDictionary_[eventName]();
}

// Each call leaves the queue before it runs, so that one that fails does not run again and again,
// with whatever it grants.
void EventManager::EachFrame() {
  while (const std::function<void()> listener = TakeFirst()) Guarded("next frame", listener);
}

std::function<void()> EventManager::TakeFirst() {
  const std::lock_guard lock(mutex_);
  if (eventStack_.empty()) return nullptr;
  std::function<void()> first = std::move(eventStack_.front());
  eventStack_.erase(eventStack_.begin());
  return first;
}

}  // namespace game
