#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace game {

// One of the balls of a CT-9 shell.
class PreviewBulletCtUnit final : public Component {
 public:
  using Attack = std::function<void(Vec2 point, bool isMain)>;

  bool isInit = false;  // it has not hit yet

  void Init(Attack attackCallback, bool isMain);

  void TriggerEntered(Collider& other) override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(PreviewBulletCtUnit, (), (), (), ())

 private:
  Attack attackAction;
  bool isMain = false;
};

}  // namespace game
