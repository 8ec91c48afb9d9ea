/*
 * Flies a bullet or rocket over the stage and shows its impact. OnShoot prepares one flight,
 * SetTarget may then make it home in on a dummy, and OnUpdate drives it until TriggerEntered calls
 * End. End switches it off and has PreviewWeapon show the effect that suits the gun.
 */
#include "menus/preview/PreviewBullet.h"

#include "core/data/TagString.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "menus/preview/PreviewEnemy.h"
#include "menus/preview/PreviewWeapon.h"
#include "weapons/profiles/EWeaponProfile.h"

namespace game {
namespace {

constexpr float kSpeed = 10;       // units a second
constexpr float kRocketSpeed = 5;  // units a second
constexpr float kRocketScale = 0.8f;
constexpr float kFirstTurn = 2.5f;
constexpr float kTurnGrowth = 50;
constexpr float kIceInterval = 0.3f;  // s between two bursts of ice

}  // namespace

void PreviewBullet::OnShoot(ETypeWeapon type, int rank, int id, Vec2 direction,
                            float offsetRotationZ) {
  EWeapon = type;
  IDWeapon = id;
  CountEnemy = 0;
  // Drops the target of an earlier shot, so SetTarget has to come after OnShoot.
  target = nullptr;
  object().SetLocalScale(Vec2{1, 1} * (IsSpecial(EWeaponProfile::ROCKET) ? kRocketScale : 1));
  object().SetRotation(AngleOf(direction) + offsetRotationZ);
  const auto& sprites = type == ETypeWeapon::PRIMARY ? spriteBulletPrimary : spriteBulletSpecial;
  spriteCurrent->sprite = sprites.at(id).spriteBullet.at(rank);
  objParticleSmoke->Switch(IsShell());
}

bool PreviewBullet::IsShell() const {
  return IsMain(EWeaponProfile::MGL140) || IsSpecial(EWeaponProfile::ROCKET);
}

void PreviewBullet::SetTarget(SceneObject& dummy) {
  target = dummy;
  turn = kFirstTurn;
  last_turn = 0;
}

void PreviewBullet::OnUpdate(float deltaTime) {
  if (target) Steer(deltaTime);
  rigidbody2D()->velocity = object().right() * (target ? kRocketSpeed : kSpeed);
}

void PreviewBullet::Steer(float deltaTime) {
  const float heading = object().rotation();
  const float wanted = AngleOf(target->position() - object().position());
  // Turns by a share of the angle still missing: 2.5 with a step of 0.02 s gives 5 %. Clamp01
  // stops a large turn from overshooting.
  object().SetRotation(heading + DeltaAngle(heading, wanted) * Clamp01(turn * deltaTime));
  // The increase itself increases: with steps of 0.02 s, turn climbs from 2.5 to about 28 in one
  // second, which keeps a rocket from circling its dummy for long.
  last_turn += kTurnGrowth * deltaTime * deltaTime;
  turn += last_turn;
}

void PreviewBullet::TriggerEntered(Collider& other) {
  // A rocket with a target flies on through the ground.
  if (other.object().tag == TagString::GROUND && !target) return End();
  if (other.object().tag != TagString::ENEMY) return;
  // A sniper bullet pierces the first dummy and ends at the second.
  if (++CountEnemy > 1 || !IsSpecial(EWeaponProfile::SNIPER)) End();
  const Ref<PreviewEnemy> dummy = other.object().Find<PreviewEnemy>();
  if (dummy && IsMain(EWeaponProfile::ICE)) dummy->ShowIce();
}

void PreviewBullet::End() {
  object().Switch(false);
  PreviewWeapon& stage = *PreviewWeapon::Instance();
  const Vec2 place = object().position();
  if (IsShell()) {
    stage.CreateEffect(place, "bomno5");
  } else if (!IsMain(EWeaponProfile::ICE)) {
    stage.CreateFxBullet(place);
  } else if (LevelTime() - stage.timeCounter > kIceInterval) {
    // The time is kept on the stage, so the interval holds across all ice bullets; one that ends
    // too soon shows no effect.
    stage.timeCounter = LevelTime();
    stage.CreateEffect(place, "ice");
  }
}

}  // namespace game
