#include "gameplay/Combo.h"

#include "enemies/KillCredit.h"
#include "fx/AudioManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "progression/quests/Mission.h"
#include "progression/quests/QuestToasts.h"

namespace game {
namespace {

constexpr float kChainTime = 3 + kFrameTime / 2;  // s: a kill after exactly 3 still counts
constexpr int kLastSpoken = 6;                    // combos beyond it are silent
constexpr int kLastVoice = 99;                    // there are fewer, so the last one speaks

void Speak(int combo) {
  if (combo <= kLastSpoken) Game().audioManager->Combo(combo == 1 ? kLastVoice : combo - 2);
}

}  // namespace

void Combo::ShowCombo(EWeapon lastWeapon) {
  if (!IsGameRunning() || lastWeapon == EWeapon::NONE || lastWeapon == EWeapon::EXCEPTION) return;
  obj->Switch(true);
  animBlood->Restart();
  animTexture->Restart();
  sinceLastKill_ = 0;
  txtCombo->text = Text("x ", ++combo);
  Speak(combo);

  StarMission::Mission& mission = *Game().mMission;
  mission.CountCombo = std::max(mission.CountCombo, combo);
  if (GameMode::Instance().EMode() == GameMode::TUTORIAL) return;
  const auto [group, type] = ForQuests(lastWeapon);  // what has no group counts as the first gun
  DailyQuestManager::Instance().Combo(combo, std::max(group, 0), std::max(type, 0), ToastQuest);
  mission.AddComboToGun();
  mission.StartCheck();
}

// A pause ends it, too.
void Combo::EachFrame() {
  if (combo == 0) return;
  sinceLastKill_ += FrameTime();
  if (sinceLastKill_ <= kChainTime) return;
  combo = 0;
  txtCombo->text.clear();
  obj->Switch(false);
}

}  // namespace game
