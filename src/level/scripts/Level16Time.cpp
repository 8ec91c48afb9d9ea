#include "level/scripts/Level16Time.h"

#include <algorithm>

#include "bosses/BossManager.h"
#include "bosses/frame/BossFrame.h"
#include "core/EventDispatcher.h"
#include "core/EventID.h"
#include "engine/World.h"
#include "engine/motion/Tween.h"
#include "gameplay/ClockText.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "gameplay/GameStateManager.h"
#include "gameplay/result/PopupRescue.h"
#include "level/InLevel.h"
#include "level/scripts/PreGameOver.h"
#include "player/PlayerMain.h"
#include "player/story/PlayerManagerStory.h"

namespace game {
namespace {

constexpr float kGetaway = 2;   // s
constexpr float kTooLate = 10;  // s left: nobody is offered a revive any more

// A beaten boss takes a while to fall.
bool IsDecided() {
  const Ref<BaseBoss>& boss = Game().bossManager->Boss;
  return Game().StateManager->IsOver() || PlayerManagerStory::Instance()->isPreGameOver ||
         (boss && boss->GetState() == BaseEnemy::DIE);
}

}  // namespace

void Level16Time::AtStart() { PreGameOver::Instance()->OnEnded.Add(this, &Level16Time::Begin); }

void Level16Time::Begin() {
  objTime->Switch(true);
  isInit = true;
  timeCountdown = TimeEnd;
}

void Level16Time::EachFrame() {
  // It runs on in a pause, but not while he may still pay for a revive.
  const bool isReviveOffered = Game().StateManager->popupRescue->object().isActive();
  if (!isInit || GameOver || isReviveOffered) return;
  if (IsDecided()) return objTime->Switch(false);
  timeCountdown = std::max(timeCountdown - FrameTime(), 0.0f);
  txtTime->text = ClockText(timeCountdown);
  if (timeCountdown < kTooLate) Game().isRescue = true;
  if (timeCountdown <= 0 && IsGameRunning()) RunOut();
}

void Level16Time::RunOut() {
  GameStateManager& state = *Game().StateManager;
  GameOver = true;
  // Nobody pays for a revive that comes too late.
  if (LocalSoldier().HP <= 0) return state.GameOverNow();
  TakeControls();
  state.SetPreview();
  if (const Ref<BossFrame> boss = Game().bossManager->Boss.As<BossFrame>()) boss->CeaseFire();
  if (objBoss) Tween::MoveX(*objBoss, tfLastPos->position().x, kGetaway).With(Ease::CubicIn);
  After(kGetaway, [] { EventDispatcher::PostEvent(EventID::LOST_GAME); });
}

}  // namespace game
