/*
 * Throws a ball from each ray of the boss's wheel and flies it straight until it meets the player
 * or its time runs out. Scatter takes the balls from the boss's parts and Shoot sets them going;
 * Meet deals the damage, shows the blast and switches the ball off.
 */
#include "bosses/sunray/BulletBoss4_1.h"

#include "bosses/frame/BossParts.h"
#include "bosses/parts/HurtKorrin.h"
#include "enemies/Owner.h"
#include "engine/skeleton/Bone.h"
#include "fx/ShowExplosion.h"

namespace game {
namespace {

constexpr std::string_view kTemplate = "GameObject/Bosses/BulletBoss4_1";
constexpr std::string_view kHub = "guntip03";
constexpr std::string_view kRays[] = {"guntip02_01", "guntip02_02", "guntip02_03", "guntip02_04",
                                      "guntip02_05", "guntip02_06", "guntip02_07", "guntip02_08"};
constexpr float kLife = 5;  // s
constexpr int kBlast = 4;

}  // namespace

void BulletBoss4_1::Scatter(BossParts& parts, Skeleton& wheel, float damage, float speed) {
  const Vec2 hub = wheel.FindBone(kHub).position();
  for (const std::string_view ray : kRays) {
    const Vec2 tip = wheel.FindBone(ray).position();
    // The way from hub to tip gives the direction alone: Shoot normalizes it, so a longer ray
    // throws no faster ball.
    parts.Take<BulletBoss4_1>(kTemplate, tip).Shoot(tip - hub, damage, speed);
  }
}

void BulletBoss4_1::Shoot(Vec2 direction, float Damage, float Speed_Bullet) {
  damage_ = Damage;
  velocity_ = direction.Normalized() * Speed_Bullet;
  // At a speed of 4 this lets it fly 20 units.
  timeLeft_ = kLife;
  object().SetRotation(AngleOf(direction));
  isInit = true;
}

void BulletBoss4_1::OnUpdate(float deltaTime) {
  Fly(velocity_ * deltaTime);
  if ((timeLeft_ -= deltaTime) <= 0) object().Switch(false);
}

void BulletBoss4_1::Meet(Collider& other) {
  if (!IsSeenKorrin(other)) return;
  if (const Ref<IHealth> health = FindOwner<IHealth>(other))
    health->AddHealthPoint(-damage_, EWeapon::ROCKET);
  ShowExplosion(kBlast, object().position());
  object().Switch(false);
}

}  // namespace game
