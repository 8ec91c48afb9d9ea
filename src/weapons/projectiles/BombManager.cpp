/*
 * Creates, moves and ends all thrown and dropped bombs, keeping one set of copies for each kind.
 * Throw and Create methods go through Take, which places a copy, and then start it with values of
 * its own type. InitObject must come first, since UpdateObject does nothing while isInit is false.
 */
#include "weapons/projectiles/BombManager.h"

#include "bosses/sunray/BombBoss4_1.h"
#include "core/data/SPaths.h"
#include "enemies/roster/projectiles/Bomb.h"
#include "enemies/roster/projectiles/BombAirplane.h"
#include "enemies/roster/projectiles/BombCicle1.h"
#include "enemies/roster/projectiles/BombV2.h"
#include "level/camera/CameraController.h"
#include "weapons/projectiles/BaseGrenade.h"

namespace game {
namespace {

// Indexed by Kind, so the order must match that enum entry for entry.
constexpr std::string_view kTemplates[] = {
    SPaths::GRENADE[0],
    SPaths::GRENADE[1],
    SPaths::GRENADE[2],
    SPaths::GRENADE[3],
    "GameObject/Enemies/BombV2",
    "GameObject/Enemies/Bomb",
    "GameObject/Enemies/BombAirplane",
    "GameObject/Enemies/BombCicle1",
    "GameObject/Bosses/BombBoss4_1",
};

constexpr float kBelowView = 2;  // units at which a bomb has fallen into a pit

// Without its blast.
void PutOut(Projectile& bomb) {
  // Must be cleared before the switch: BaseGrenade::WhenSwitchedOff reads it and skips the blast
  // when it is false.
  bomb.isInit = false;
  bomb.object().Switch(false);
}

}  // namespace

template <class T>
T& BombManager::Take(Kind kind, Vec2 pos) {
  // The cast is unchecked. T has to be the type that the template of this kind carries; a wrong
  // pair would still compile.
  return static_cast<T&>(copies_[kind].Take(kTemplates[kind], object(), pos));
}

void BombManager::InitObject() {
  isInit = true;
  LoadAndCreateGrenade();
}

void BombManager::LoadAndCreateGrenade() {
  // Only the four grenades are prepared; enemy and boss bombs get no copy ahead of their first
  // use.
  for (const Kind kind : {kBasic, kIce, kFire, kSmoke})
    copies_[kind].Prepare(1, kTemplates[kind], object());
}

void BombManager::UpdateObject(float deltaTime) {
  if (!isInit) return;
  // With the bottom of the view at -5, a bomb is put out below -7. The limit moves with the
  // camera, so it is taken anew on each update.
  const float lowest = LevelCamera().viewPos.minY - kBelowView;
  for (Copies<Projectile>& kind : copies_)
    kind.ForEachInUse([=](Projectile& bomb) {
      bomb.OnUpdate(deltaTime);
      if (bomb.object().position().y < lowest) PutOut(bomb);
    });
}

void BombManager::SetPause() {
  for (Copies<Projectile>& kind : copies_)
    kind.ForEachInUse([](Projectile& bomb) { bomb.OnPause(); });
}

void BombManager::SetResume() {
  for (Copies<Projectile>& kind : copies_)
    kind.ForEachInUse([](Projectile& bomb) { bomb.OnResume(); });
}

void BombManager::DestroyObject() {
  // Reads and clears the flag in one step, so a second call does nothing and updates stop.
  if (!std::exchange(isInit, false)) return;
  // Unlike PutOut, this leaves each bomb's own isInit alone, so a flying grenade skips its blast
  // here only if the world is closing.
  for (Copies<Projectile>& kind : copies_)
    kind.ForEachInUse([](Projectile& bomb) { bomb.object().Switch(false); });
}

void BombManager::Throw(Kind kind, PlayerMain& player, Vec2 pos, bool FlipX, bool hasDamage) {
  Take<BaseGrenade>(kind, pos).OnInit(player, FlipX, hasDamage);
}

void BombManager::ThrowGrendeBasic(PlayerMain& player, Vec2 pos, bool FlipX, bool hasDamage) {
  Throw(kBasic, player, pos, FlipX, hasDamage);
}

void BombManager::ThrowGrendeIce(PlayerMain& player, Vec2 pos, bool FlipX, bool hasDamage) {
  Throw(kIce, player, pos, FlipX, hasDamage);
}

void BombManager::ThrowGrendeFire(PlayerMain& player, Vec2 pos, bool FlipX, bool hasDamage) {
  Throw(kFire, player, pos, FlipX, hasDamage);
}

void BombManager::ThrowGrendeSmoke(PlayerMain& player, Vec2 pos, bool FlipX, bool hasDamage) {
  Throw(kSmoke, player, pos, FlipX, hasDamage);
}

void BombManager::CreateBomb(Vec2 pos, int type, bool isFlip, float damage, float force,
                             float radius_damage) {
  // Throw takes force before damage, the reverse of this method's parameters. Both are floats, so
  // a swap would go unnoticed by the compiler.
  Take<Bomb>(kBomb, pos).Throw(isFlip, type, force, damage, radius_damage);
}

void BombManager::CreateBombAirplane(Vec2 pos, float radius, float damage, bool isAirBomb) {
  Take<BombAirplane>(kAirplane, pos).Init(radius, damage, isAirBomb);
}

void BombManager::CreateBombCicle1(float damage, float delay, Vec2 pos, float size) {
  // The position goes in twice: Take places the copy there, and Init receives it as well.
  Take<BombCicle1>(kCicle1, pos).Init(damage, delay, pos, size);
}

void BombManager::CreateBombBoss4_1(Vec2 pos) { Take<BombBoss4_1>(kBoss4_1, pos).OnInit(); }

void BombManager::CreateBombV2(Vec2 pos, float damage) {
  Take<BombV2>(kBombV2, pos).OnInit(damage);
}

}  // namespace game
