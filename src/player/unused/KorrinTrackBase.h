#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/Game.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

// The clips of a support vehicle with one of the three soldiers in it.
class KorrinTrackBase : public Component {
 public:
  std::string attack_Anim = "Attack";
  std::string death_Anim = "Death";
  std::string hit_Anim = "Hit";
  std::string open_Anim = "Open";
  std::string run_Anim = "Run";
  std::string idleAnim = "Idle";
  // Absent where the skeleton has none of that name.
  const Clip* AttackAnim = nullptr;
  const Clip* DeathAnim = nullptr;
  const Clip* HitAnim = nullptr;
  const Clip* OpenAnim = nullptr;
  const Clip* RunAnim = nullptr;
  const Clip* IdleAnim = nullptr;

  void Init(const Skeleton& skeletonAnimation);

  BOOST_DESCRIBE_CLASS(KorrinTrackBase, (),
                       (attack_Anim, death_Anim, hit_Anim, open_Anim, run_Anim, idleAnim), (), ())
};

class KorrinTrackBoy final : public KorrinTrackBase {
  BOOST_DESCRIBE_CLASS(KorrinTrackBoy, (KorrinTrackBase), (), (), ())
};

class KorrinTrackBoy2 final : public KorrinTrackBase {
  BOOST_DESCRIBE_CLASS(KorrinTrackBoy2, (KorrinTrackBase), (), (), ())
};

class KorrinTrackGirl final : public KorrinTrackBase {
  BOOST_DESCRIBE_CLASS(KorrinTrackGirl, (KorrinTrackBase), (), (), ())
};

}  // namespace game
