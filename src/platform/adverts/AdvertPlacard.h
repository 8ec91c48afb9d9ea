#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "engine/ui/Label.h"
#include "engine/ui/Slider.h"

namespace platform {

// An advert that covers the screen until its time is over or it is closed.
class AdvertPlacard : public engine::Component {
 public:
  float seconds = 5;
  engine::Ref<engine::Slider> progress;
  engine::Ref<engine::Label> secondsLeft;
  engine::Ref<engine::SceneObject> prize;  // shown if watching earns something

  void Begin(bool isRewarded, std::function<void(bool isWatched)> closed);
  void Close();

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(AdvertPlacard, (), (seconds, progress, secondsLeft, prize, Close), (), ())

 private:
  std::function<void(bool)> closed_;
  float watched_ = 0;  // s
};

}  // namespace platform
