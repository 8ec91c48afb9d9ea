/*
 * Declares the component that plans the reminders, together with the heading and texts they draw
 * on.
 */
#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <chrono>
#include <string>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Reminds a player who stays away.
class NotificationManager : public Component {
 public:
  static constexpr const char* messageBestSale = "Big Sale. Up to 50%. Today only!";
  static constexpr const char* title = "Zandor Quillet!";
  // The length is deduced from the list, and PushNotification draws by message.size(), so a text
  // added here joins the draw without further change.
  static constexpr std::array message{
      messageBestSale,
      "Daily Gift is ready!",
      "There are so many levels to beat ! Come and play Zandor Quillet!",
      "It's time to play Zandor Quillet!",
      "Hey! You are missing out lots of new stuff on Zandor Quillet. Come and play now! ",
      "We need you today. Let's get back and destroy new enemies !!!",
      "We haven't heard you for a while.Comeback and fight now? We miss you."};

  void PushNotification();
  // Schedules one reminder under the given id, with the delay counted from the call.
  void Repeating(int id, std::chrono::milliseconds timeDelay, std::string heading,
                 std::string text);

  BOOST_DESCRIBE_CLASS(NotificationManager, (), (PushNotification), (), ())
};

}  // namespace game
