/*
 * Flies one pass from right to left along the top of the view, dropping bombs at even spacing,
 * then switches itself off. UpdateObject drives it: it waits until the plane is in camera, calls
 * StartRun once, then on each step moves, ends the pass or drops. Init must come first, since the
 * run reads speed, spacing and bomb count from row_.
 */
#include "enemies/roster/aircraft/Bomber.h"

#include "core/data/AtLevel.h"
#include "core/data/DataLoader.h"
#include "enemies/MapSkin.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/skeleton/Skeleton.h"
#include "fx/AudioManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "weapons/projectiles/BombManager.h"

namespace game {
namespace {

using namespace battlefield;

constexpr float kBelowTop = 1.5f;  // units
constexpr float kGone = 2;         // units beyond the left edge

}  // namespace

void Bomber::Init(int level) {
  row_ = AtLevel(DataLoader::maybay[1].enemy, level);
  WearMapSkin(*skeletonAnimation);
  skeletonAnimation->Play(0, runAnim, /*isLooping=*/true);
}

void Bomber::StartRun() {
  isInit = true;
  bombsLeft_ = row_.Number_Bomb;
  // Bombs fall as the plane passes marks counted from the right edge: with the edge at 10 and
  // Distance_Bomb 4, the marks are 6, 2 and -2.
  nextTargetX_ = ArenaCenter().x + HalfArena().x - row_.Distance_Bomb;
  Game().audioManager->Maybay2();
}

void Bomber::UpdateObject() {
  if (!IsGameRunning() || (!isInit && !isInCamera)) return;
  if (!isInit) StartRun();
  const Vec2 place{GetPosition().x - row_.Speed * FrameTime(),
                   ArenaCenter().y + HalfArena().y - kBelowTop};
  if (place.x < ArenaCenter().x - HalfArena().x - kGone) return object().Switch(false);
  object().SetPosition(place);
  if (bombsLeft_ == 0 || place.x > nextTargetX_) return;
  --bombsLeft_;
  nextTargetX_ -= row_.Distance_Bomb;
  Game().bombManager->CreateBombAirplane(place, row_.Radius_Damage,
                                         row_.Damage * GameMode::GetMode(), /*isAirBomb=*/true);
}

void Bomber::WhenSwitchedOff() {
  if (!world().isClosing()) {
    GameManager& game = Game();
    if (const Ref<SoundSource>& engines = game.audioManager->maybay2) engines->Stop();
    ++game.CountEnemyDie;
  }
  BaseEnemy::WhenSwitchedOff();
}

}  // namespace game
