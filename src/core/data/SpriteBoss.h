#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/ui/Image.h"

namespace game {

// A boss on his card, and the clips that he plays there while he is unlocked and while he is not.
struct UISpriteBoss {
  Ref<Skeleton> skeleton_Boss;
  std::string str_nameAni_On;
  std::string str_nameAni_Off;
};
BOOST_DESCRIBE_STRUCT(UISpriteBoss, (), (skeleton_Boss, str_nameAni_On, str_nameAni_Off))

class SpriteBoss : public Component {
 public:
  std::vector<struct UISpriteBoss> UISpriteBoss;
  Ref<Image> img_BossBase;

  BOOST_DESCRIBE_CLASS(SpriteBoss, (), (UISpriteBoss, img_BossBase), (), ())
};

}  // namespace game
