/*
 * Takes a mine from throw to blast: OnInit gives it a random speed and lights the fuse, and a
 * touch of the player or a burnt fuse calls Explode.
 */
#include "bosses/sunray/BombBoss4_1.h"

#include "bosses/parts/HurtKorrin.h"
#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "engine/World.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collision.h"
#include "engine/physics/Physics.h"
#include "fx/AudioController.h"
#include "fx/ShowExplosion.h"

namespace game {
namespace {

constexpr float kFuse = 5;   // s
constexpr float kReach = 2;  // units
constexpr int kBlast = 6;
constexpr float kVolume = 0.3f;

}  // namespace

void BombBoss4_1::OnInit() {
  rigidbody2D()->velocity = {RandomReal(toss.x, toss.y), 0};
  fuse_ = kFuse;
  isInit = true;
}

void BombBoss4_1::OnUpdate(float deltaTime) {
  if (isInit && (fuse_ -= deltaTime) <= 0) Explode();
}

void BombBoss4_1::Collided(const Collision& collision) {
  const Collider& other = collision.other;
  if (!isInit) return;
  if (TagOf(other) == TagString::KORRIN) return Explode();
  if (TagOf(other) != TagString::GROUND) return;
  // Each landing restarts the fuse: a mine that last hits the ground at 1.5 s goes off at 6.5 s.
  fuse_ = kFuse;
  AudioController::Instance().PlaySound(audioGround, kVolume);
}

void BombBoss4_1::Explode() {
  const Vec2 place = object().position();
  object().Switch(false);
  ShowExplosion(kBlast, place);
  const auto found = world().Get<Physics>().FindInCircle(place, kReach, layerMask);
  // Only the first find is used, so a blast deals its damage once, however many colliders are
  // within reach.
  if (found.begin() != found.end()) HurtKorrin(**found.begin(), Damage);
}

}  // namespace game
