/*
 * Runs a player's grenade from throw to blast. OnInit reads the profile and launches it, and a
 * contact leads to Explode, which shows the blast and switches the object off. The damage is dealt
 * in WhenSwitchedOff, so it also happens when something else ends the flight while isInit is set.
 */
#include "weapons/projectiles/BaseGrenade.h"

#include "core/data/TagString.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/Owner.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"
#include "fx/AudioController.h"
#include "fx/FxManager.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"
#include "player/KorrinProfile.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/projectiles/Blast.h"

namespace game {
namespace {

// A force of 400 gives (280, 320) times the physics step, a little steeper than 45 degrees.
constexpr Vec2 kThrow{0.7f, 0.8f};  // of the soldier's force, which acts for one physics step
constexpr float kSpin = 250;        // degrees/s
constexpr int kLevelsInTier = 10;

}  // namespace

void BaseGrenade::OnInit(PlayerMain& player, bool FlipX, bool hasDamage) {
  const GrenadeProfile& profile = *ProfileManager::grenadesProfile.at(kind_);
  Radius = profile.GetOption(EGrenadeOption::Damage_Range);
  // RatePower takes a share away: at 0.25, a damage of 80 becomes 60. A copy without damage still
  // flies and blasts, for 0.
  Damaged = hasDamage ? profile.GetOption(EGrenadeOption::Damage) * (1 - Game().RatePower) : 0;
  SetSpine(profile.LevelUpGrade);
  const float force = static_cast<float>(player._PlayerData->korrinProfile.grenades.Force_Bomb);
  const Vec2 way{FlipX ? -kThrow.x : kThrow.x, kThrow.y};
  rigidbody2D()->velocity = way * (force * kPhysicsStep);
  isInit = true;
}

void BaseGrenade::SetSpine(int level) {
  // Levels 0 to 9 take the first picture, 10 to 19 the second. A list too short for the level
  // makes at() throw.
  spriteMain->sprite = spriteGrenades.at(level / kLevelsInTier);
}

void BaseGrenade::OnUpdate(float deltaTime) {
  SceneObject& picture = spriteMain->object();
  picture.SetLocalRotation(picture.localRotation() + kSpin * deltaTime);
}

void BaseGrenade::Collided(const Collision& collision) { Explode(collision.other); }
void BaseGrenade::TriggerEntered(Collider& other) { Explode(other); }

void BaseGrenade::Explode(const Collider& other) {
  const bool explodes = IsEnemy(other) || TagOf(other) == TagString::GROUND;
  // Contacts before OnInit has set isInit are ignored, as are those with anything but enemies and
  // ground.
  if (!isInit || !explodes) return;
  ShowBlast(*Game().fxManager, object().position());
  AudioController::Instance().PlaySound(blastSound, 1);
  object().Switch(false);
}

void BaseGrenade::WhenSwitchedOff() {
  // Read before the base class runs, so that nothing it does to isInit can hide that the grenade
  // was flying.
  const bool wasFlying = isInit;
  Projectile::WhenSwitchedOff();
  if (!wasFlying || world().isClosing()) return;
  const Ref<CameraController>& camera = CameraController::Instance();
  if (camera && IsGameRunning()) camera->Shake(CameraController::GrenadePlayer);
  ForEachInBlast(object().position(), Radius, layerMask,
                 [this](const SceneObject& target) { Hurt(target); });
}

void BaseGrenade::Hurt(const SceneObject& target) {
  // Null for an enemy outside the camera and for objects without health.
  if (const Ref<IHealth> victim = FindTargetInView(target))
    victim->AddHealthPoint(-Damaged, weaponCurrent);
}

}  // namespace game
