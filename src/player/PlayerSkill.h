#pragma once

#include "core/Game.h"
#include "engine/Routine.h"

namespace game {

class PlayerMain;

// The skills that work on the soldier himself: invisibility, and a barrage around him.
class PlayerSkill {
 public:
  explicit PlayerSkill(PlayerMain& player);

  void OnUpdate(float deltaTime);
  void OnInvisible(float duration);  // s
  void OnVisible();
  void OnSkillActiveRocket();
  int OnPassiveDamage(int /*type*/, int /*id*/) const { return 0; }
  int OnPassiveCrit(int /*type*/, int /*id*/) const { return 0; }

 private:
  Routine Barrage();
  Routine BombRow();

  PlayerMain& player_;
  float time_ = 0;  // s of invisibility left
};

}  // namespace game
