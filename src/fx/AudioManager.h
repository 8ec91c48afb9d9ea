#pragma once

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// The music and the common sounds of a play scene.
class AudioManager : public Component {
 public:
  void Init();
  void DestroyObject();

  void Background();
  void Boss_Background();
  void BG_Completed();
  void BG_Failed();
  void StopAll();
  void StopJingles();

  void Click();
  void Combo(int index);
  void PlayBoom();
  void PlayEnemyDie();
  void PlayPickCoin();
  void PlayThrownGrenade();
};

}  // namespace game
