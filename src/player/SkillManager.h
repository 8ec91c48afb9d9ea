#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <vector>

#include "core/Copies.h"
#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace game {

struct Skill;
class ButtonSkill;
class CallEyeBotSupport;
class PlayerMain;
class RainBombSkill;

// The skill of the chosen soldier: an eye-bot, invisibility or a rain of bombs.
class SkillManager : public Component {
 public:
  enum { EYE_BOT, INVISIBLE, RAIN_BOMB };  // by soldier

  Ref<CallEyeBotSupport> callEyeBotSupport;
  std::vector<Ref<ButtonSkill>> buttonSkill;  // by soldier

  // What a skill is worth at the level of its soldier.
  static float Value(int skill, std::vector<float> Skill::*row);

  void Init();  // when play begins
  void UpdateSkill(float deltaTime);
  void OnClickedSkill();
  void ShowSkill(PlayerMain& player, int idskill);
  void CreateRainBomb(Vec2 position, bool hasDamage);
  void OnPause();
  void OnResume();
  void DestroyAll();

  BOOST_DESCRIBE_CLASS(SkillManager, (), (callEyeBotSupport, buttonSkill, OnClickedSkill), (), ())

 private:
  bool isInit_ = false;
  int skill_ = EYE_BOT;
  Copies<RainBombSkill> bombs_;
};

}  // namespace game
