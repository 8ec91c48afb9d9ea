#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/World.h"

namespace game {

// A light that runs round a row of borders, ever slower, until it rests on one.
class FreeSpin : public Component {
 public:
  std::vector<Ref<SceneObject>> imgBoders;
  int lockSpinId = 0;  // where it shall rest
  int spinId = 0;
  float deltaTime = 0;  // s that a step takes now
  bool isSpin = false;

  void Spin();
  void SpinDone(int /*itemId*/) {}
  void ShowBoder(int index);

  void WhenSwitchedOn() override { ShowBoder(-1); }
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(FreeSpin, (), (imgBoders, lockSpinId, deltaTime, Spin), (), ())

 private:
  float sinceStep_ = 0;  // s
};

}  // namespace game
