#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string_view>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

class PlayerMain;

// clang-format off
enum class PlayerMainOnlineAnimation : std::uint32_t {
  LEFT, LEFT_BACK, RIGHT, RIGHT_BACK, SIT, RELEASE, DIE, FREEZE, JUMP_0, JUMP_1, JUMP_2,  // body
  SHOOT_RANK_0, SHOOT_RANK_1, SHOOT_RANK_2,                                               // action
  KNIFE_0_SIT, KNIFE_0_STAND, KNIFE_1_SIT, KNIFE_1_STAND, KNIFE_2_SIT, KNIFE_2_STAND,
  THROW_GRENADE_SIT, THROW_GRENADE_STAND,
  ARM, NONE
};
// clang-format on

// Tells a soldier's clips as small codes, and plays those of codes on a copy of him.
class CoOpPlayerMainAnimationControl : public Component {
 public:
  using Code = PlayerMainOnlineAnimation;

  Code GetOnlineAnimationTrack0() const;  // the body
  Code GetOnlineAnimationTrack1() const;  // shots, blades, throws
  void SetOnlineAnimationTrack0(Code code) const;
  void SetOnlineAnimationTrack1(Code code) const;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(CoOpPlayerMainAnimationControl, (), (), (), ())

 private:
  std::string_view ClipOf(Code code) const;
  Code CodeOn(int track, Code first, Code last) const;
  void SetAim() const;

  Ref<PlayerMain> targetPlayer;
};

}  // namespace game
