/*
 * Drops bombs at random places along the top of the view while the player is in range. Entering
 * the trigger starts it, EachFrame() counts down to the next bomb, and each bomb reports back when
 * it hides, which makes room for another.
 */
#include "level/traps/BayBomb.h"

#include <optional>
#include <utility>

#include "engine/Math.h"
#include "engine/Random.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/traps/BombBay.h"
#include "player/PlayerMain.h"

namespace game {

void BayBomb::AtStart() {
  if (gameMode != kEveryMode && gameMode != GameMode::Instance().EMode())
    return object().Switch(false);
  damage *= GameMode::GetMode();
}

void BayBomb::TriggerEntered(Collider& other) {
  if (IsKorrin(other) && !std::exchange(isRunning, true)) delay = 0;
}

void BayBomb::EachFrame() {
  if (!IsGameRunning()) return;
  // Comes before the check of isRunning, so that bombs already in the air fall on after the rain
  // has ended.
  UpdateRocket(FrameTime());
  if (!isRunning) return;
  // The distance is signed, so only going right ends it: with the trap at x 10 and a range of 20,
  // it stops once he is beyond 30.
  isRunning = LocalSoldier().GetPosition().x - object().position().x <= rangeAttack;
  if (!isRunning && objectCanhBao) objectCanhBao->Switch(false);
  if ((delay -= FrameTime()) <= 0 && isRunning && bombCount < maxAttackInTime) CreatRocket();
}

void BayBomb::CreatRocket() {
  constexpr float kSearched = 20;  // units down, for where it will strike
  ++bombCount;
  delay = RandomReal(minDelay, maxDelay);
  const ViewPos& view = LevelCamera().viewPos;
  const Vec2 place{RandomReal(view.minX, view.maxX), view.maxY};
  const std::optional<Vec2> ground = GroundBelow(place, kSearched, maskGround);
  listBombs.Take("Traps/Parts/SkyBomb", object(), place).Init(damage, 0, ground, [this] {
    --bombCount;
  });
}

void BayBomb::UpdateRocket(float deltaTime) {
  listBombs.ForEachInUse([deltaTime](BombBay& bomb) { bomb.OnUpdate(deltaTime); });
}

}  // namespace game
