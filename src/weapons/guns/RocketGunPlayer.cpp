/*
 * Launches three rockets at once, led to enemies ahead or, if there are none, to one common point.
 * A shot first collects its targets, then launches the rockets, shows the flash and spends a
 * single bullet. Between shots OnUpdate lowers the launcher.
 */
#include "weapons/guns/RocketGunPlayer.h"

#include <array>

#include "core/data/LayerInt.h"
#include "enemies/BaseEnemy.h"
#include "engine/World.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/projectiles/BulletManager.h"
#include "weapons/projectiles/RocketPlayer.h"

namespace game {
namespace {

constexpr float kAimTime = 1;        // s: he lowers the launcher then, unless he fires
constexpr float kViewAngle = 60;     // degrees to both sides of the barrel
constexpr float kLookLength = 1000;  // units
constexpr float kMostSpeed = 10;     // units/s
constexpr float kFan = 30;           // degrees between rockets fired in the air

}  // namespace

void RocketGunPlayer::OnInit(WeaponProfile& profile, PlayerMain& player) {
  ProjectileGun::OnInit(profile, player);
  boneOriginGun = bone1;
  bone3 = FindTip(3);
  bone4 = FindTip(4);
}

void RocketGunPlayer::OnUpdate(float deltaTime) {
  timeCheckAim += deltaTime;
  // Firing puts off the drop but does not reset the timer: after 3 s of steady fire the aim drops
  // in the first frame without it.
  if (timeCheckAim < kAimTime || player->_PlayerInput->IsShooting()) return;
  timeCheckAim = 0;
  player->_PlayerSpine->RemoveAim();
}

void RocketGunPlayer::OnShootBullet() {
  FindTargets();
  InitRocket(IsGrounded());
  Flash(player->DirectionJoystick.Normalized());
  cacheGunProfile->SpendBullet();
}

void RocketGunPlayer::FindTargets() {
  // The list is rebuilt for every shot, so no enemy from an earlier one is carried over.
  target.clear();
  const Vec2 muzzle = bone4.position();
  const float barrel = AngleOf(muzzle - bone2.position());
  const Ref<CameraController>& camera = CameraController::Instance();
  for (const Ref<BaseEnemy>& enemy : Game().ListEnemy) {
    // The first three that fit are taken in the order of the game's list, not the nearest ones.
    if (target.size() == kRockets) return;
    if (!enemy || !enemy->object().isActive() || enemy->State == BaseEnemy::DIE) continue;
    // DeltaAngle goes the short way round: a barrel at 170 degrees and an enemy at -170 are 20
    // apart, not 340.
    const float angle = DeltaAngle(barrel, AngleOf(enemy->Origin() - muzzle));
    if (std::abs(angle) <= kViewAngle && camera->IsInView(enemy->object())) target.push_back(enemy);
  }
}

void RocketGunPlayer::InitRocket(bool isGround) {
  const Vec2 muzzle = bone4.position();
  const Vec2 back = bone2.position();
  const Vec2 chest = player->Origin();
  // Cast from the chest, because a ray from a muzzle already inside the wall could miss its near
  // face.
  const auto wall = world().Get<Physics>().CastRay(chest, muzzle - chest, Distance(chest, muzzle),
                                                   LayerMask::Of(LayerInt::GROUND));
  const Vec2 start = wall ? wall->point : muzzle;  // who stands at a wall reaches into it
  const Vec2 aim = player->DirectionJoystick;
  // All rockets leave from the same start and differ only in direction. The first way is also the
  // one along which the goal is looked for.
  const std::array<Vec2, kRockets> ways =
      isGround ? std::array{muzzle - back, bone3.position() - back, bone1.position() - back}
               : std::array{aim, Rotated(aim, kFan), Rotated(aim, -kFan)};
  Vec2 goal;
  if (target.empty()) {
    const Vec2 eye = isGround ? muzzle : player->GunCurrent->GetOriginJump();
    const auto hit = world().Get<Physics>().CastRay(eye, ways[0], kLookLength, player->layerTarget);
    goal = hit ? hit->point : eye + ways[0].Normalized() * kLookLength;
  }
  // Rolled once, so the three rockets share their damage and are critical together.
  const auto [damage, isCritical] = cacheGunProfile->GetTrueDamage();
  // A profile speed of 14 is cut to 10; slower rockets keep their own.
  const float speed = std::min(cacheGunProfile->Speed_Bullet, kMostSpeed);
  for (size_t i = 0; i < ways.size(); ++i) {
    RocketPlayer& rocket = bullets().CreateRocketPlayer(*player, start);
    const RocketPlayer::Launch launch{AngleOf(ways[i]), speed, damage, isCritical};
    if (target.empty()) {
      rocket.OnInitRocket2(goal, launch);
    } else {
      // With two targets the rockets go to 0, 1 and 1; with one, all go to it.
      rocket.OnInitRocket1(target[std::min(i, target.size() - 1)], launch);
    }
  }
}

}  // namespace game
