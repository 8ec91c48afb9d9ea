#pragma once

#include <boost/describe/class.hpp>
#include <memory>
#include <string>
#include <utility>

#include "core/FindOrCreate.h"
#include "engine/Log.h"
#include "platform/backend/Attribution.h"
#include "platform/backend/Backend.h"
#include "platform/system/Notifications.h"
#include "platform/system/ShareSheet.h"

namespace game {

// "settings/online.json". Where an address is empty, nobody is asked.
struct OnlineSettings {
  std::string titleId, databaseURL;
  std::string attributionKey, attributionAppId;
  std::string promotionAndroid, promotionIos;  // addresses of a `CrossAdsConfig`
  std::string reachability;                    // a page that is always there
  std::string flags;                           // what stands before "/IR/shiny/64.png"
};
BOOST_DESCRIBE_STRUCT(OnlineSettings, (),
                      (titleId, databaseURL, attributionKey, attributionAppId, promotionAndroid,
                       promotionIos, reachability, flags))

// The one place where hosted services and those of a phone are plugged in.
class OnlineServices : public Component {
 public:
  static constexpr float kPatience = 20;  // s

  static OnlineServices& Instance();

  OnlineSettings settings;
  std::shared_ptr<platform::Backend> backend = std::make_shared<platform::Backend>();
  std::shared_ptr<platform::Attribution> attribution = std::make_shared<platform::Attribution>();
  std::shared_ptr<platform::Notifications> notifications =
      std::make_shared<platform::Notifications>();
  std::shared_ptr<platform::ShareSheet> shareSheet = std::make_shared<platform::ShareSheet>();

  // Wraps what waits for the server: it runs once, with an error if the server takes too long, and
  // not at all when the game has ended.
  template <class T>
  static platform::Answer<T> Expect(platform::Answer<T> answer);

  void AtCreation() override;
  void AtStart() override;

  BOOST_DESCRIBE_CLASS(OnlineServices, (), (), (), ())
};

inline platform::Backend& Server() { return *OnlineServices::Instance().backend; }

template <class T>
platform::Answer<T> OnlineServices::Expect(platform::Answer<T> answer) {
  const auto waiting = std::make_shared<platform::Answer<T>>(std::move(answer));
  const auto once = [waiting, services = Ref(Instance())](platform::Reply<T> reply) {
    if (const auto answer = std::exchange(*waiting, nullptr); answer && services)
      Guarded("An answer of the server", [&] { answer(std::move(reply)); });
  };
  Instance().After(kPatience, [once] { once({.error = "the server does not answer"}); });
  return once;
}

}  // namespace game
