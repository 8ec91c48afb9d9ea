/*
 * Runs a turret that aims at the player and shoots at a steady pace. `OnUpdate` only counts time
 * and starts the attack clip; the bullet is made in `HandleEvent`, when that clip raises "shoot".
 * So the clip decides the moment of the shot, and one without that event would fire nothing.
 */
#include "enemies/roster/turrets/USung.h"

#include "enemies/LevelGrowth.h"
#include "enemies/MapSkin.h"
#include "enemies/machinery/Battlefield.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/pickups/Gift.h"
#include "level/pickups/GiftsManager.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/BulletEnemy.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kHealth = 300, kDamage = 18;  // in the first level
// Indexed by the game mode's `EMode()`, so the order of the rows matters. Index 1 turns a damage
// of 18 into 36, dealt every 0.8 s.
constexpr struct {
  float secondsPerShot, damage;
} kByDifficulty[] = {{1, 1}, {0.8f, 2}, {0.5f, 4}, {1, 1}};  // the last is the tutorial's
constexpr int kBullet = 5;
constexpr float kBulletSpeed = 7;  // units/s
constexpr float kBulletScale = 2;
constexpr int kDeathEffect = 6;

}  // namespace

void USung::TryInit() {
  const auto& [secondsPerShot, damage] = kByDifficulty[GameMode::Instance().EMode()];
  TakeHealth(GrownHealth(HP_Current, kHealth));
  TimeAttack = secondsPerShot;
  DAMAGED = GrownDamage(DAMAGED, kDamage) * damage;
}

void USung::AtCreation() {
  WearMapSkin(*skeletonAnimation);
  skeletonAnimation->clipEvent.Add(this, &USung::HandleEvent);
}

void USung::OnUpdate(float deltaTime) {
  battlefield::SetListed(*this, isInCamera);
  const PlayerMain& player = LocalSoldier();
  if (!LevelCamera().IsInView(player.object()) || player.IsInVisible()) return;
  if (IsRotate) skeletonAnimation->object().SetRotation(AngleOf(player.Origin() - Origin()));
  timeAttack += deltaTime;
  // The clock also runs while the turret itself is out of view, so it can fire at once when it
  // appears.
  if (timeAttack < TimeAttack || !isInCamera) return;
  timeAttack = 0;
  skeletonAnimation->Play(0, attack);
}

void USung::HandleEvent(TrackEntry&, const std::string& name) {
  if (name != "shoot" || !IsGameRunning()) return;
  const GameManager& game = Game();
  // A fixed turret aims at its own muzzle, which gives the direction from its origin out through
  // the barrel.
  const Vec2 goal = IsRotate ? game.player->Origin() : tfBullet->position();
  const Ref<BulletEnemy> bullet = game.bulletManager->CreateBulletEnemy(
      kBullet, (goal - Origin()).Normalized(), tfBullet->position(), DAMAGED, kBulletSpeed, 0);
  bullet->object().SetLocalScale({kBulletScale, kBulletScale});
  bullet->SetSkipGround();
}

void USung::Hit(float /*damage*/) {
  skeletonAnimation->Play(1, hit);
  if (HP > 0) return;
  const GameManager& game = Game();
  CheckMission();
  ShowExplosion(kDeathEffect, Origin());
  // This drops the hit clip started above and any attack still playing, whose "shoot" event could
  // otherwise follow.
  skeletonAnimation->ClearAll();
  skeletonAnimation->Play(0, dead);
  if (isGift) game.giftManager->Create(Origin().x, Origin().y, Gift::HP);
  SetDie();
  object().Switch(false);
}

}  // namespace game
