#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

// The light around Sun Ray. It times the vanishing and the return: the boss reads its flags.
class Boss_Sunray_FX final : public Component {
 public:
  enum class Boss_Sunray_FX_State { ATTACK_MINI, BIEN_MAT, XUAT_HIEN, ATTACK_XOAY };  // its clips

  Ref<Skeleton> skeletonAnimation;
  bool eventBIEN_MAT = false, doneBIEN_MAT = false;
  bool eventXUAT_HIEN = false, doneXUAT_HIEN = false;

  void PlayAnim(Boss_Sunray_FX_State state);
  void ClearAllFlag();
  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(Boss_Sunray_FX, (), (skeletonAnimation), (), ())
};

}  // namespace game
