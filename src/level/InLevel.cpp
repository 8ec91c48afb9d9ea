/*
 * Finds floors, tells who was touched or has passed a line, and carries out blows, arrival puffs
 * and the handover of the controls around a cut-scene. The functions keep no state of their own:
 * they read the game, the physics and the level camera at the time of the call. The soldier must
 * therefore exist before LocalSoldier, or whatever builds on it, is called.
 */
#include "level/InLevel.h"

#include "core/data/LayerInt.h"
#include "core/data/TagString.h"
#include "enemies/BaseEnemy.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/sound/SoundSource.h"
#include "fx/FxManager.h"
#include "fx/SoundSettings.h"
#include "gameplay/EGamePlay.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "gameplay/GameStateManager.h"
#include "gameplay/HUDManager.h"
#include "level/camera/CameraController.h"
#include "level/scenery/Terrain.h"
#include "player/BaseCharactor.h"
#include "player/PlayerMain.h"
#include "weapons/EWeapon.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {

PlayerMain& LocalSoldier() { return *Game().player; }

std::optional<float> FloorAt(float x) {
  constexpr float kSky = 200;
  const std::optional<float> ground = GroundAt(x);
  // A bank wins even where a platform stands above it. Without one, a ray goes down from y 200 by
  // up to 400 units, so a platform is found down to y -200.
  if (ground) return ground;
  const std::optional<Vec2> floor = GroundBelow({x, kSky});
  return floor ? std::optional(floor->y) : std::nullopt;
}

std::optional<Vec2> GroundBelow(Vec2 from, float depth, LayerMask ground) {
  const auto hit = World::Current().Get<Physics>().CastRay(from, {0, -1}, depth, ground);
  return hit ? std::optional(hit->point) : std::nullopt;
}

std::optional<Vec2> GroundBelow(Vec2 from) {
  constexpr float kDeepest = 400;
  return GroundBelow(from, kDeepest, LayerMask::Of(LayerInt::GROUND, LayerInt::OBSTACLE));
}

bool IsKorrin(const Collider& collider) { return collider.object().tag == TagString::KORRIN; }

void Hurt(const Collider& collider, float damage, EWeapon weapon) {
  // Health is added, so damage goes in negated: 30 arrives as -30. A collider without an owner
  // that has health is passed over.
  if (const Ref<IHealth> health = FindOwner<IHealth>(collider))
    health->AddHealthPoint(-damage, weapon);
}

void KillOutright(IHealth& victim) {
  constexpr float kBlow = 10000;
  const auto* enemy = dynamic_cast<BaseEnemy*>(&victim);
  const auto* korrin = dynamic_cast<BaseCharactor*>(&victim);
  // The victim's own health is put on top of the blow, so that a large HP does not outlast it: an
  // enemy with 25000 gets -35000. A victim of neither type gets -10000.
  const float health = enemy ? enemy->HP : korrin ? korrin->HP : 0;
  victim.AddHealthPoint(-(kBlow + health), EWeapon::EXCEPTION);
}

void CoverArrival(Vec2 place) {
  constexpr Vec2 kMiddle{0, 0.5f};  // of an enemy
  constexpr float kScale = 2;
  // A view shrunk to a single point, so that the test between two views can serve for a place.
  const ViewPos point{place.x, place.y, place.x, place.y};
  if (IsGameRunning() && LevelCamera().viewPos.Meets(point))
    Game().fxManager->CreateFxCreateEnemy(0, place + kMiddle, kScale);
}

void PlayIfHeard(const Ref<SoundSource>& sound) {
  if (sound && !sound->IsPlaying() && IsSoundOn()) sound->Play();
}

bool IsBeyond(const SceneObject& line) {
  constexpr float kBelow = 1;  // units; a shaft that leads down passes under the line at its foot
  constexpr float kAbove = 14;
  // Points from the line to the soldier. With the line at (10, 0), he is beyond it at (12, 5), but
  // not at (12, -3), where he is in a shaft below.
  const Vec2 way = LocalSoldier().GetPosition() - line.position();
  return LocalSoldier().HP > 0 && way.x >= 0 && way.y >= -kBelow && way.y <= kAbove;
}

void TakeControls() {
  Game().hudManager->HideControl();
  LocalSoldier().GunCurrent->WeaponCurrent().OnRelease();
  LocalSoldier().Steer(BaseCharactor::Release);
}

void GoOnRunning() {
  GameManager& game = Game();
  // A game that is already over stays over: neither its state nor the controls come back.
  if (game.StateManager->IsOver()) return;
  game.StateManager->GoOn();
  game.hudManager->ShowControl();
}

}  // namespace game
