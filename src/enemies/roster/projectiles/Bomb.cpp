/*
 * Throws a grenade in an arc and bursts it on landing. Throw dresses it by type and launches it;
 * contacts then decide its end. A contact uses up its readiness, which OnUpdate gives back while
 * it falls, so a bomb that brushes something harmless on its way up can burst again only after it
 * has turned down. Explode hurts, shows and sounds the blast, then switches the object off.
 */
#include "enemies/roster/projectiles/Bomb.h"

#include <algorithm>

#include "core/data/TagString.h"
#include "enemies/HurtKorrins.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "fx/AudioController.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"

namespace game {
namespace {

constexpr Vec2 kThrow{0.7f, 0.8f};  // where the arm's force goes
constexpr float kSpin = 300;        // degrees a second
constexpr float kBlastScale = 2;
constexpr float kVolume = 0.2f;

// Campaign levels without earth: shafts, floes and a crater of ice.
constexpr int kLevelsWithoutDust[] = {20, 26, 27, 29};

bool BurstsClean(const GameManager& game) {
  // Either the jetpack mode or a listed level is enough to pick the blast without dust.
  return game.isJetpackMode || std::ranges::count(kLevelsWithoutDust, game.Level) > 0;
}

}  // namespace

void Bomb::Throw(bool isLeft, int type, float force, float damage, float radius_damage) {
  object().tag = TagString::BOMB_ENEMY;
  // A type outside the list leaves all the colliders off, and the at() below throws.
  for (size_t i = 0; i < ArrCollider.size(); ++i)
    ArrCollider[i]->Switch(static_cast<int>(i) == type);
  mSprite->sprite = ArrSprite.at(type);
  damage_ = damage;
  radius_ = radius_damage;
  engine::Body& body = *rigidbody2D();
  // Speed left from an earlier throw would add to this one. The mass factor below gives light and
  // heavy bombs the same arc.
  body.velocity = {};
  body.ApplyForce(Vec2{isLeft ? -kThrow.x : kThrow.x, kThrow.y} * (body.mass * force));
  isReady_ = isInit = true;
}

void Bomb::OnUpdate(float deltaTime) {
  if (!isInit) return;
  isReady_ = isReady_ || IsFalling();
  spinningBody->SetLocalRotation(spinningBody->localRotation() + kSpin * deltaTime);
}

void Bomb::TriggerEntered(Collider& other) {
  if (!isReady_ || !isInit) return;
  if (TagOf(other) == TagString::EXPLOSIVE)
    if (const Ref<IHealth> barrel = FindOwner<IHealth>(other))
      barrel->AddHealthPoint(-damage_, EWeapon::BOMB);
  isReady_ = false;
  if (BurstsOn(other)) Explode();
}

bool Bomb::IsFalling() { return rigidbody2D()->velocity.y < 0; }

bool Bomb::BurstsOn(const Collider& other) {
  const std::string& tag = TagOf(other);
  const bool isVertical = LevelCamera().orientaltion == CameraController::VERTICAL;
  // Obstacles count only in vertical levels and on the way down, so the bomb can rise past them.
  return tag == TagString::GROUND || (tag == TagString::OBSTACLE && isVertical && IsFalling());
}

void Bomb::Explode() {
  const Vec2 place = object().position();
  HurtKorrins(place, radius_, damage_, EWeapon::GRENADE_M61);
  const GameManager& game = Game();
  if (BurstsClean(game)) {
    game.fxManager->ShowExplosionSpine(place, /*isSecond=*/true);
  } else {
    game.fxManager->CreateGrenadeBasic(place)->SetLocalScale({kBlastScale, kBlastScale});
  }
  AudioController::Instance().PlaySound(audioClip, kVolume, PanOf(place));
  LevelCamera().Shake(CameraController::ShakeEnemy);
  object().Switch(false);
}

}  // namespace game
