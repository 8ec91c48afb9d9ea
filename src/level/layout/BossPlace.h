#pragma once

#include <boost/describe.hpp>
#include <string>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/camera/NumericBoundaries.h"

namespace game {

class BossFrame;

// The arena in which a level ends, around its object. It makes the boss, unless he stands below it
// already, and closes the view on him.
class BossPlace : public Component {
 public:
  std::string boss;       // as `./test boss` knows him
  Vec2 stands{5.2f, 0};   // where he begins
  float showsFrom = 0;    // units before the arena; if 0, he is not seen until his fight
  float width = 15.8f;    // units
  float viewSize = 4.4f;  // half of the view's height

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(BossPlace, (), (boss, stands, showsFrom, width, viewSize), (), ())

 private:
  Ref<BossFrame> FindOrMakeBoss() const;
  Routine ShowOnApproach(Ref<BossFrame> made) const;
  void CloseView();
  void KeepBossOutOfView() const;

  ViewHold hold_;
};

}  // namespace game
