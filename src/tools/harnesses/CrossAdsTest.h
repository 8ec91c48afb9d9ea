#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Shows and hides the promotion of our other games, by buttons and the space key. Where the
// settings name no address for them, `SampleGames` stand in.
class CrossAdsTest : public Component {
 public:
  bool ishiding = false;

  void TestShowFloatAd();
  void TestHideFloatAd();
  void TestShowAdList();
  void TestHideAdList();
  void LoadNextSceneWithoutCanvas();

  void AtStart() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(CrossAdsTest, (),
                       (TestShowFloatAd, TestHideFloatAd, TestShowAdList, TestHideAdList,
                        LoadNextSceneWithoutCanvas),
                       (), ())
};

}  // namespace game
