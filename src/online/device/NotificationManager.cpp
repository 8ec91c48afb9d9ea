/*
 * Schedules a series of reminders that reaches up to thirty days ahead. PushNotification picks the
 * times and texts, and Repeating hands each one to the notification service with the same look and
 * sound.
 */
#include "online/device/NotificationManager.h"

#include "core/persistence/ProfileManager.h"
#include "online/OnlineServices.h"

namespace game {
namespace {

constexpr int kDaysAway[] = {1, 3, 5, 7, 10, 14, 18, 18, 22, 26, 30};
// Channels run from 0 to 1, so 68 of 255 is about 0.27.
constexpr Color kBackground{1, 68 / 255.0f, 68 / 255.0f, 1};

}  // namespace

void NotificationManager::PushNotification() {
  using namespace std::chrono;
  // With unlockAll a day shrinks to a minute, and the thirty-day reminder is due after half an
  // hour.
  const minutes day = ProfileManager::unlockAll ? minutes(1) : days(1);  // developers cannot wait
  int id = 0;
  // Numbers start at 1 and follow the table's order. Each text is drawn separately, so one may
  // come up more than once.
  for (const int away : kDaysAway)
    Repeating(++id, away * day, title, message[RandomBelow(0, message.size())]);
}

void NotificationManager::Repeating(int id, std::chrono::milliseconds timeDelay,
                                    std::string heading, std::string text) {
  OnlineServices::Instance().notifications->Schedule({.id = id,
                                                      .delay = timeDelay,
                                                      .title = std::move(heading),
                                                      .message = std::move(text),
                                                      .background = kBackground,
                                                      .hasSound = true,
                                                      .vibrates = true,
                                                      .hasLights = true,
                                                      .largeIcon = "app_icon",
                                                      .channel = "default"});
}

}  // namespace game
