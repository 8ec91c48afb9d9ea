/*
 * Runs a heavy gun that follows the player with a delay and fires in bursts. `OnUpdate` aims and
 * starts the "Fire" clip at each reload, and the clip calls `OnFire` for the bullets. Out of view,
 * `WaitBehind` takes over. Both ways to its end pass through `Die`, but only `Hit` shows the
 * blast.
 */
#include "enemies/roster/turrets/USungMay.h"

#include <algorithm>
#include <cmath>

#include "enemies/LevelGrowth.h"
#include "enemies/MapSkin.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "engine/skeleton/Skeleton.h"
#include "fx/AudioController.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kHealth = 400, kDamage = 12;  // in the first level
constexpr float kAimTime = 0.5f;              // s
constexpr float kBarrel = 2.6f;               // units
constexpr float kSteepest = 0.35f;            // down, so that the barrel stays above its ground
constexpr int kBullet = 12;
constexpr float kBlastTime = 1.35f;  // s

Vec2 PlayerPosition() { return LocalSoldier().Origin(); }

}  // namespace

void USungMay::AtCreation() { WearMapSkin(*transformSung->FindInChildren<Skeleton>()); }

void USungMay::OnInitSung() {
  TakeHealth(GrownHealth(totalHP, kHealth));
  damage = GrownDamage(damage, kDamage) * GameMode::GetMode();
  _reloadTime = reloadTime;
  Aim();
}

void USungMay::OnUpdate(float deltaTime) {
  if (!isInCamera) return WaitBehind(deltaTime);
  battlefield::SetListed(*this, true);
  Aim();
  _reloadTime -= deltaTime;
  if (_reloadTime > 0) return;
  // The time is counted from the start of a burst, so the length of the clip is part of it.
  _reloadTime = reloadTime;
  animatorSung->Play("Fire");
}

void USungMay::Aim() {
  Vec2 way = PlayerPosition() - transformSung->position();
  // The limit grows with the distance across: for a player 4 units to the side and 3 below, y is
  // raised from -3 to -1.4.
  way.y = std::max(way.y, -kSteepest * std::abs(way.x));
  _flipSung = way.x < 0;
  transformSung->Child(0)->SetLocalScale({_flipSung ? -1.0f : 1.0f, 1});
  // To the left the mirrored child does the half turn, so the angle is that of the opposite way. A
  // player straight to the left gives 0 degrees, not 180, and the gun is not upside down.
  const float wanted = AngleOf(_flipSung ? -way : way);
  transformSung->SetRotation(SmoothedAngle(transformSung->rotation(), wanted, _velocity, kAimTime));
}

void USungMay::WaitBehind(float deltaTime) {
  // Time counts only while the player is to the right of the gun, and coming back into view does
  // not refill it.
  if (PlayerPosition().x > GetPosition().x) _coolDownHide -= deltaTime;
  if (_coolDownHide > 0) return;
  Die();
  object().Switch(false);
}

void USungMay::OnFire() {
  if (!IsGameRunning()) return;
  AudioController::Instance().PlaySound(audioFire, 1);
  const Vec2 ahead = _flipSung ? -transformSung->right() : transformSung->right();
  Game().bulletManager->CreateBulletEnemy(
      kBullet, ahead, transformSung->position() + ahead * kBarrel, damage, speedBullet, 0);
}

void USungMay::Hit(float /*damage*/) {
  if (HP > 0) return;
  Die();
  StartRoutine(SungDie());
}

void USungMay::Die() {
  isInit = false;
  SetDie();
  battlefield::SetListed(*this, false);
  bodyCollider2D->Switch(false);
  // The object itself stays on here, for `SungDie` still has to show the blast.
  transformSung->Switch(false);
}

Routine USungMay::SungDie() {
  objEff->Switch(true);
  co_await Seconds(kBlastTime);
  objEff->Switch(false);
}

}  // namespace game
