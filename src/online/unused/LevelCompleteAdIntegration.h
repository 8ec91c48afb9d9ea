#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Puts a delay and two switches before the advert at the end of a level.
class LevelCompleteAdIntegration : public Component {
 public:
  bool showAdOnWin = true;
  bool showAdOnLose = true;
  float adDelaySeconds = 1;

  void OnLevelCompleted(bool playerWon, std::function<void()> onComplete);
  bool IsAdSystemReady() const;
  void DisableAdsTemporarily();
  void EnableAds();
  void ExampleUsage();

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(LevelCompleteAdIntegration, (),
                       (showAdOnWin, showAdOnLose, adDelaySeconds, DisableAdsTemporarily, EnableAds,
                        ExampleUsage),
                       (), ())
};

}  // namespace game
