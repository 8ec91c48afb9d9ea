#include "player/ButtonSkill.h"

#include <algorithm>

#include "engine/SceneObject.h"
#include "engine/ui/Slider.h"
#include "engine/ui/UiRect.h"
#include "gameplay/GameManager.h"
#include "player/PlayerBooster.h"
#include "player/PlayerMain.h"

namespace game {

void ButtonSkill::OnInit(float cooldown) {
  object().Switch(true);
  cooldown_ = cooldown * (1 - GameManager::Instance()->player->_PlayerBooster->skillBooster);
  isInit_ = true;
  Discharge();
}

void ButtonSkill::OnUpdate(float deltaTime) {
  if (!isInit_ || isActive_) return;
  time_ = std::max(0.0f, time_ - deltaTime);
  isActive_ = time_ == 0;
  anim->Switch(isActive_);
  slider->value = isActive_ ? 1 : 1 - time_ / cooldown_;
}

void ButtonSkill::Reset() {
  callback();
  Discharge();
}

void ButtonSkill::StandInCorner(bool isInCorner) {
  constexpr Vec2 kCorner{-24, 20};
  UiRect& rect = UiRect::Of(object());
  if (!home_) home_ = rect.anchoredPosition();
  rect.SetAnchoredPosition(isInCorner ? kCorner : *home_);
}

void ButtonSkill::Discharge() {
  time_ = cooldown_;
  slider->value = 0;
  isActive_ = false;
  anim->Switch(false);
}

}  // namespace game
