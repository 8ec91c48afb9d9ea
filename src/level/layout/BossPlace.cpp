/*
 * Readies the boss of a level's last arena, hands him to the boss manager and closes the view when
 * the fight starts. AtStart registers him and hooks CloseView to the PreGameOver on the same
 * object; if he is to be seen earlier, a routine also waits for the soldier. CloseView gets the
 * boss back from the manager, so it relies on AtStart having put him there.
 */
#include "level/layout/BossPlace.h"

#include "bosses/BossKinds.h"
#include "bosses/BossManager.h"
#include "bosses/frame/BossFrame.h"
#include "engine/Log.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/Text.h"
#include "engine/World.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"
#include "level/scripts/PreGameOver.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kBelowArena = 1.8f;  // units
constexpr float kWidening = 0.8f;    // s

}  // namespace

Ref<BossFrame> BossPlace::FindOrMakeBoss() const {
  if (const auto own = object().FindInChildren<BossFrame>(SceneObject::Reach::All)) return own;
  const BossKind* kind = FindBossKind(boss);
  const Ref<SceneObject> made =
      kind ? CreateFromTemplate(Text("GameObject/", kind->name)) : nullptr;
  if (!made) return nullptr;
  made->SetPosition(object().position() + stands);
  return made->Find<BossFrame>();
}

void BossPlace::AtStart() {
  const Ref<BossFrame> made = FindOrMakeBoss();
  if (!made)
    return Log::Error(world().sceneName(), ": ", object().Path(), ": there is no boss ", boss);
  Game().bossManager->Boss = made;
  PreGameOver& end = *object().Find<PreGameOver>();
  end.hasBoss = true;
  end.OnStarted.Add(this, &BossPlace::CloseView);
  if (showsFrom > 0) StartRoutine(ShowOnApproach(made));
}

Routine BossPlace::ShowOnApproach(Ref<BossFrame> made) const {
  // With the arena at 100 and showsFrom at 12, he is switched on once the soldier reaches 88.
  const float x = object().position().x - showsFrom;
  co_await Until([x] { return IsGameRunning() && LocalSoldier().GetPosition().x >= x; });
  made->object().Switch(true);
}

// The view is in its place before the soldier arrives, and so is the arena: the boss takes his
// bearings from it.
void BossPlace::CloseView() {
  const Vec2 middle = object().position();
  hold_ = LevelCamera().HoldView({.left = middle.x - width / 2, .right = middle.x + width / 2});
  Arena::Show(middle - Vec2{0, kBelowArena}, viewSize, kWidening);
  KeepBossOutOfView();
}

// A wide screen shows more than the arena, and would show him appear who is to come from beside it.
void BossPlace::KeepBossOutOfView() const {
  SceneObject& waiting = Game().bossManager->Boss->object();
  const float way = waiting.position().x - object().position().x;
  // Whoever is active already has been seen and stays put. So does one who waits inside the arena:
  // by default he stands 5.2 from its middle, less than 15.8 / 2 = 7.9.
  if (waiting.isActive() || std::abs(way) < width / 2) return;
  const auto [halfWidth, halfHeight] = LevelCamera().Size();
  // What the view shows beyond the arena on each side. A 20:9 screen shows 4.4 * 20 / 9 = 9.8
  // units, so he moves 1.9 further out; at 16:9 it is 7.8 and he stays.
  const float surplus = std::max(viewSize * halfWidth / halfHeight - width / 2, 0.0f);
  waiting.SetPosition(waiting.position() + Vec2{std::copysign(surplus, way), 0});
}

}  // namespace game
