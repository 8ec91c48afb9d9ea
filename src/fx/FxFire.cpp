/*
 * Burns for a limited time, hurting the enemies that touch it at intervals. OnInit takes time and
 * damage from the grenade's profile and lays the fire on the ground, so the object must already be
 * in place; OnPreview only shows it. Each update first follows the ground, then counts time,
 * hurts, and finally switches the object off.
 */
#include "fx/FxFire.h"

#include <algorithm>

#include "core/data/TagString.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/BaseEnemy.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "weapons/profiles/GrenadeProfile.h"

namespace game {
namespace {

constexpr float kInterval = 0.5f;       // s between two hurts
constexpr float kPreviewLife = 1.5f;    // s
constexpr float kShareOfDamage = 0.1f;  // of the grenade's, each time
constexpr float kGroundReach = 100;     // units down
constexpr float kSunk = 0.5f;           // units that a grenade may have sunk into a slope
constexpr float kStep = 0.1f;           // units between the two places that give the slope

}  // namespace

void FxFire::OnInit(bool hasDamage) {
  const GrenadeProfile& grenade =
      *ProfileManager::grenadesProfile.at(static_cast<size_t>(grenade_));
  Begin(grenade.GetOption(EGrenadeOption::Effect_Time));
  // A grenade with 200 damage takes 20 at each hurt. Without damage, enemies still catch flame but
  // lose nothing.
  DAMAGED = hasDamage ? grenade.GetOption(EGrenadeOption::Damage) * kShareOfDamage : 0;
  isPreview = false;
  LieOnGround();
}

void FxFire::OnPreview() {
  Begin(kPreviewLife);
  isPreview = true;
  // Forgets the ground of an earlier use, so a preview stays where it is put.
  floor_ = nullptr;
}

void FxFire::Begin(float life) {
  TIME_LIFE = life;
  timelife = time_life_attack = 0;
}

void FxFire::LieOnGround() {
  object().SetLocalRotation(0);
  const auto groundAt = [this](float x) {
    const Vec2 from = object().position() + Vec2{x, kSunk};
    return world().Get<Physics>().CastRay(from, {0, -1}, kGroundReach, layerMask);
  };
  const auto here = groundAt(0);
  const auto beside = groundAt(kStep);
  floor_ = here ? &here->collider->object() : nullptr;
  if (floor_) floorPlace_ = floor_->position();
  // If either ray misses, the fire stays level and in place, though it still rides on ground found
  // below it.
  if (!here || !beside) return;
  object().SetPosition(here->point);
  // Ground that is 0.1 higher at the second place tilts the fire by 45 degrees.
  object().SetLocalRotation(AngleOf(beside->point - here->point));
}

void FxFire::RideAlong() {
  if (!floor_) return;
  // Only the ground's movement since the last update is added: from x 3 to 3.2 it shifts the fire
  // by 0.2.
  const Vec2 way = floor_->position() - std::exchange(floorPlace_, floor_->position());
  object().SetPosition(object().position() + way);
}

void FxFire::OnUpdate(float deltaTime) {
  RideAlong();
  timelife += deltaTime;
  time_life_attack += deltaTime;
  if (time_life_attack >= kInterval && !isPreview) {
    // Begins from 0 again, so a long frame brings one hurt, not several.
    time_life_attack = 0;
    HurtEnemies();
  }
  if (timelife >= TIME_LIFE) object().Switch(false);
}

void FxFire::HurtEnemies() {
  const GameManager& game = Game();
  Found<Ref<BaseEnemy>> burning;  // those who die leave the game's list meanwhile
  const LayerMask bodies = world().layers.TouchedBy(world().layers.Find("GrenadesPlayer"));
  for (const Ref<Collider>& touched : world().Get<Physics>().FindTouching(*box2D, bodies)) {
    const Ref<BaseEnemy> enemy = FindOwner<BaseEnemy>(*touched);
    // An enemy touched with several colliders burns once, and one that is not in the game's list
    // does not burn.
    if (enemy && std::ranges::count(game.ListEnemy, enemy) && !std::ranges::count(burning, enemy))
      burning.Add(enemy);
  }
  for (const Ref<BaseEnemy>& enemy : burning)
    if (enemy) Burn(enemy);
}

void FxFire::Burn(const Ref<BaseEnemy>& enemy) {
  // The flame comes first because the hurt may kill the enemy that it is attached to.
  Ignite(*enemy);
  Hurt(*enemy);
}

void FxFire::Ignite(BaseEnemy& enemy) const {
  const bool isTank = enemy.object().tag == TagString::TANK;
  Game().fxManager->CreateFxFlame01(flame_, enemy.object(), isTank ? 2 : 1);
}

void FxFire::Hurt(BaseEnemy& enemy) const { enemy.AddHealthPoint(-DAMAGED, EWeapon::BOMB); }

}  // namespace game
