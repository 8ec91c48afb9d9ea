#pragma once

#include <array>
#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace engine {
class SpriteRenderer;
}

namespace game {

// The small bar over an enemy. A hit shows it, and it fades away again.
class LineBloodEnemy : public Component {
 public:
  std::array<Ref<SpriteRenderer>, 2> lineSprite;  // the frame, and what is left of the health
  Ref<SpriteRenderer> lineFx;                     // the health before the hit, running dry

  void Show(float hpCurrent, float HP, bool isAutoHide);
  void Reset();
  void Hide();

  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(LineBloodEnemy, (), (lineSprite, lineFx), (), ())

 private:
  void SetAlpha(float bar, float strip);

  float countdown_ = 0;  // s until it has faded
  bool isAutoHide_ = false;
};

}  // namespace game
