/*
 * Drops one bomb under physics and turns its end into an explosion. Init sets the damage and frees
 * the body; a strike in TriggerEntered or a fall below the view in UpdateObject then switches the
 * object off, and WhenSwitchedOff does the harm. SetPause and SetResume use the body type as the
 * paused flag and keep the velocity in between.
 */
#include "player/RainBombSkill.h"

#include "core/data/CharacterData.h"
#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "engine/World.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "level/camera/CameraController.h"
#include "player/SkillManager.h"
#include "weapons/projectiles/Blast.h"

namespace game {
namespace {

constexpr float kTutorialDamage = 300;

float DamageOfTable() {
  if (GameMode::Instance().IsTutorial()) return kTutorialDamage;
  return SkillManager::Value(SkillManager::RAIN_BOMB, &Skill::Damage);
}

}  // namespace

void RainBombSkill::Init(bool hasDamage) {
  // With zero damage the bomb still falls, shakes the view and shows its blast.
  damage_ = hasDamage ? DamageOfTable() : 0;
  Body& body = *rigidbody2D();
  body.type = Body::Type::Dynamic;
  body.velocity = {};
}

void RainBombSkill::SetPause() {
  Body& body = *rigidbody2D();
  // A second pause would otherwise overwrite the kept speed with zero, and the bomb would hang
  // still after resuming.
  if (body.type == Body::Type::Kinematic) return;
  body.type = Body::Type::Kinematic;
  speed_ = std::exchange(body.velocity, {});
}

void RainBombSkill::SetResume() {
  Body& body = *rigidbody2D();
  if (body.type == Body::Type::Dynamic) return;
  body.type = Body::Type::Dynamic;
  body.velocity = speed_;
}

void RainBombSkill::UpdateObject() {
  if (rigidbody2D()->type == Body::Type::Kinematic) return;
  if (object().position().y <= LevelCamera().BottomCamera()) object().Switch(false);
}

void RainBombSkill::TriggerEntered(Collider& other) {
  if (!Strikes(TagOf(other))) return;
  LevelCamera().Shake(CameraController::BulletPlayer);
  object().Switch(false);
}

// Half of the bombs fall past what only stands in their way.
bool RainBombSkill::Strikes(std::string_view tag) {
  // The draw is made once for each entry into an obstacle, not for each frame spent inside it.
  if (tag == TagString::OBSTACLE) return RandomReal(0, 1) > 0.5f;
  return tag == TagString::ENEMY || tag == TagString::TANK || tag == TagString::BOSS ||
         tag == TagString::GROUND;
}

// However it ends, it explodes.
void RainBombSkill::WhenSwitchedOff() {
  // No effects or damage are started while the world is being torn down.
  if (world().isClosing()) return;
  const GameManager& game = Game();
  game.fxManager->ShowFxNo01(object().position(), 1);
  ForEachInBlast(object().position(), radius, layerMask, [this](SceneObject& reached) {
    if (const Ref<IHealth> victim = FindTargetInView(reached))
      victim->AddHealthPoint(-damage_, EWeapon::NONE);
  });
}

}  // namespace game
