/*
 * Runs the one skill that Init picks for the session, from the button's cooldown to its effect. A
 * click passes through OnClickedSkill, which checks and restarts the cooldown, to ShowSkill, which
 * acts on the player and tells the other side if there is one. Rain bombs are drawn from a shared
 * set of copies, and updates, pauses and clearing reach those in use through it.
 */
#include "player/SkillManager.h"

#include "core/SplashScreen.h"
#include "core/data/AtLevel.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/World.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "player/ButtonSkill.h"
#include "player/KorrinProfile.h"
#include "player/PlayerMain.h"
#include "player/PlayerSkill.h"
#include "player/RainBombSkill.h"
#include "player/support/CallEyeBotSupport.h"
#include "progression/quests/Mission.h"

namespace game {

// The row is a pointer to a member, so one function reads damage, cooldown or duration alike. The
// level comes from the profile with the same index as the skill.
float SkillManager::Value(int skill, std::vector<float> Skill::*row) {
  return AtLevel(DataLoader::characterData.at(skill).skills[0].*row,
                 ProfileManager::korrins.at(skill)->LevelUpgrade);
}

void SkillManager::Init() {
  const bool isTutorial = GameMode::Instance().IsTutorial();
  skill_ = isTutorial ? RAIN_BOMB : ProfileManager::settingProfile->IDChar;
  // The checked access here covers the plain indexing in UpdateSkill and OnClickedSkill, which do
  // nothing until isInit_ is set.
  buttonSkill.at(skill_)->OnInit(Value(skill_, &Skill::Cooldown));
  isInit_ = true;
}

void SkillManager::UpdateSkill(float deltaTime) {
  if (!isInit_) return;
  buttonSkill[skill_]->OnUpdate(deltaTime);
  bombs_.ForEachInUse([](RainBombSkill& bomb) { bomb.UpdateObject(); });
}

void SkillManager::OnClickedSkill() {
  if (!isInit_) return;
  GameManager& game = Game();
  // A marketing build shows the skill at each click, without cooldown or mission count.
  if (SplashScreen::_isBuildMarketing) return ShowSkill(*game.player, skill_);
  if (!buttonSkill[skill_]->IsActive()) return;
  ++game.mMission->CountUseSkills;
  if (!GameMode::Instance().IsTutorial()) game.mMission->StartCheck();
  ShowSkill(*game.player, skill_);
  buttonSkill[skill_]->Reset();
}

void SkillManager::ShowSkill(PlayerMain& player, int idskill) {
  // Null when there is nobody to inform; the skill then works locally alone.
  const Ref<SyncKorrinState> others = player.Sender();
  switch (idskill) {
    case EYE_BOT:
      if (others) others->SendRpc_CallEyeBotSupport();
      callEyeBotSupport->object().Switch(true);
      callEyeBotSupport->CallSupport(player);
      break;
    case INVISIBLE:
      if (others) others->SendRpc_OnInvisible();
      player._PlayerSkill->OnInvisible(Value(INVISIBLE, &Skill::ActiveDuration));
      break;
    case RAIN_BOMB:
      player._PlayerSkill->OnSkillActiveRocket();
      break;
    default:
      break;
  }
}

void SkillManager::CreateRainBomb(Vec2 position, bool hasDamage) {
  bombs_.Take("GameObject/Player/RainBomb", object(), position).Init(hasDamage);
}

void SkillManager::OnPause() {
  bombs_.ForEachInUse([](RainBombSkill& bomb) { bomb.SetPause(); });
}

void SkillManager::OnResume() {
  bombs_.ForEachInUse([](RainBombSkill& bomb) { bomb.SetResume(); });
}

void SkillManager::DestroyAll() {
  // Switching a bomb off is also what sets it off, so clearing them makes each one explode unless
  // the world is closing.
  bombs_.ForEachInUse([](RainBombSkill& bomb) { bomb.object().Switch(false); });
}

}  // namespace game
