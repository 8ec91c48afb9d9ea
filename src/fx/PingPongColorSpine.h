#pragma once

#include <boost/describe/class.hpp>

#include "core/SingletonGame.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

// Lets a skeleton flash between two colours for a moment, and leaves it white.
class PingPongColorSpine : public SingletonGame<PingPongColorSpine> {
 public:
  Color color0{1, 0.25f, 0, 1};
  Color color1{1, 0.75f, 0, 1};

  void PingPongColor(const Ref<Skeleton>& skeleton, float time);
  void PingPongColor(const Ref<Skeleton>& skeleton, float time, Color colorStart, Color colorEnd);

  BOOST_DESCRIBE_CLASS(PingPongColorSpine, (), (color0, color1), (), ())

 private:
  static Routine StartPingPongColor(Ref<Skeleton> skeleton, float time, Color colorStart,
                                    Color colorEnd);
};

}  // namespace game
