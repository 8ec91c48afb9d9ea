/*
 * Drives a drone that follows its soldier, shoots and ages. OnBegin must come first: it loads the
 * values for the skill's level, and updates do nothing until then. Each update moves the drone,
 * then aims and perhaps fires, then takes off some life. Death goes in two stages: SetDie takes it
 * off the list and starts the death clip, and the end of that clip brings the explosion and
 * destroys the object.
 */
#include "player/support/EyeBotSupporter.h"

#include <algorithm>

#include "core/data/AtLevel.h"
#include "core/data/DataLoader.h"
#include "core/data/LayerInt.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/BaseEnemy.h"
#include "engine/World.h"
#include "engine/motion/Smoothing.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "level/camera/CameraController.h"
#include "player/KorrinProfile.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "player/SkillManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kLife = 15;             // s
constexpr float kFlySmoothness = 0.5f;  // s
constexpr float kArrived = 0.2f;        // units
constexpr Vec2 kFollowFrom{-2, 1};      // units around its soldier
constexpr Vec2 kFollowTo{2, 2};
constexpr float kSteepestAim = 75;      // degrees above or below the horizon
constexpr float kAimSmoothness = 0.1f;  // s
constexpr int kExplosion = 6;
constexpr int kFeetLayer = 22;

enum Track { kBody, kAim = 3, kAttack = 5 };

}  // namespace

void EyeBotSupporter::OnBegin(PlayerMain& player) {
  player_ = player;
  skeletonAnimation->clipCompleted.Add(this, &EyeBotSupporter::HandleComplete);
  // Kept so that Attack can bring the guns back to this pose when there is nobody to aim at.
  restingAim_ = boneTarget->localPosition();
  const bool isHorizontal = LevelCamera().orientaltion == CameraController::HORIZONTAL;
  // Changes the world's own layer table, so it holds for everything on these two layers and not
  // just for this drone.
  world().layers.SetTouch(kFeetLayer, LayerInt::OBSTACLE, !isHorizontal);

  const Skill& row = DataLoader::characterData[SkillManager::EYE_BOT].skills[0];
  const int level = ProfileManager::korrins[SkillManager::EYE_BOT]->LevelUpgrade;
  TIME_DELAY_ = AtLevel(row.TimeReload, level);
  Log::Info("TIME_DELAY: ", TIME_DELAY_);
  // A remote partner's drone fires the same bullets, but they carry no damage here.
  DAMAGE_ = player.IsRemotePlayer ? 0 : AtLevel(row.Damage, level);
  SPEED_BULLET_ = AtLevel(row.ShellPerShot, level);
  HP = MAXHPCurrent_ = AtLevel(row.HP, level);
  targetPos_ = object().position();
  Game().bulletManager->LoadAndCreateBulletEyeBot();
  isInit_ = true;
}

void EyeBotSupporter::OnUpdate(float deltaTime) {
  if (!isInit_ || IsHelpless()) return;
  if (!player_) return SetDie();
  // Leaving here also skips Age, so its life does not run down while he lies there.
  if (player_->IsDead() && GameMode::Instance().IsSingle()) return;  // he may be revived
  BaseKorrin::OnUpdate(deltaTime);
  Follow();
  Attack();
  Age(deltaTime);
}

void EyeBotSupporter::Follow() {
  ChooseFollowPoint(player_->Origin());
  const Vec2 place = object().position();
  SetMoving(Distance(place, targetPos_) > kArrived);
  object().SetPosition(Smoothed(place, targetPos_, velo_, kFlySmoothness));
}

// It stays where it is until its soldier has gone too far.
void EyeBotSupporter::ChooseFollowPoint(Vec2 owner) {
  // With the soldier at (10, 0) this spans x 8 to 12 and y 1 to 2. The old point is kept while it
  // lies inside, so small steps of his do not move the drone.
  const Rect around{owner + kFollowFrom, owner + kFollowTo};
  if (around.Contains(targetPos_)) return;
  const CameraController& camera = LevelCamera();
  const float middle = camera.Position().x;
  const float half = camera.Size().sizeX;
  targetPos_ = {std::clamp(RandomReal(around.min.x, around.max.x), middle - half, middle + half),
                RandomReal(around.min.y, around.max.y)};
}

void EyeBotSupporter::SetMoving(bool isMoving) {
  const int movement = isMoving ? Right : Release;
  // Without this the clip would start over in every frame, as Follow calls in each update.
  if (GetState() == movement) return;
  Steer(movement);
  skeletonAnimation->Play(kBody, isMoving ? walkAnim1 : walkAnim3);
}

// It stays with whom it has chosen, and waits while he is too far above or below its guns.
void EyeBotSupporter::Attack() {
  // A new enemy is sought only once the old one is dead, inactive or out of view, even if another
  // has come nearer.
  if (!IsTarget(enemy_)) {
    enemy_ = FindTarget();
    if (!enemy_ || !CanAimAt(enemy_->GetTarget())) {
      skeletonAnimation->flipX = player_->_PlayerSpine->FlipX();
      boneTarget->SetLocalPosition(restingAim_);
      return;
    }
    skeletonAnimation->Play(kAim, aimAnim);
  }
  const Vec2 target = enemy_->GetTarget();
  if (!CanAimAt(target)) return;
  // The side is taken from the gun and not from the drone's middle, as in CanAimAt and Shoot.
  skeletonAnimation->flipX = target.x < headGun1->position().x;
  boneTarget->SetPosition(Smoothed(boneTarget->position(), target, aimSpeed_, kAimSmoothness));
  if (LevelTime() - lastShot_ >= TIME_DELAY_) Shoot(target);
}

void EyeBotSupporter::ResetTargetShoot() {
  constexpr float kFurthestAside = 75;  // degrees
  const Vec2 ahead{skeletonAnimation->flipX ? -1.0f : 1.0f, 0};
  // Measured from the way it faces. Facing right, guns at 60 degrees stay as they are, while guns
  // at 120 are set to a point one unit ahead.
  const float aside = DeltaAngle(AngleOf(ahead), AngleOf(boneTarget->position() - Origin()));
  if (std::abs(aside) > kFurthestAside) boneTarget->SetPosition(object().position() + ahead);
}

bool EyeBotSupporter::IsTarget(const Ref<BaseEnemy>& enemy) {
  return enemy && enemy->HP > 0 && enemy->isInCamera && enemy->object().isActive();
}

bool EyeBotSupporter::CanAimAt(Vec2 target) const {
  const Vec2 way = target - headGun1->position();
  // Compares slopes, which works alike on both sides: tan 75 is about 3.73, so a target 2 units
  // aside may be up to about 7.4 above or below. One straight overhead has no width and fails.
  return std::abs(way.y) < std::abs(way.x) * std::tan(kSteepestAim * kDegrees);
}

Ref<BaseEnemy> EyeBotSupporter::FindTarget() const {
  Ref<BaseEnemy> nearest;
  const auto distance = [this](const Ref<BaseEnemy>& enemy) {
    return Distance(enemy->Origin(), object().position());
  };
  // Goes through the whole list. Of two at the same distance the earlier one stays, and the result
  // is null if nobody qualifies.
  for (const Ref<BaseEnemy>& enemy : Game().ListEnemy)
    if (IsTarget(enemy) && (!nearest || distance(enemy) < distance(nearest))) nearest = enemy;
  return nearest;
}

void EyeBotSupporter::Shoot(Vec2 target) {
  lastShot_ = LevelTime();
  skeletonAnimation->Play(kAttack, attackAnim);
  // Taken from the first gun and used for both, so the two bullets fly parallel.
  const Vec2 direction = (target - headGun1->position()).Normalized();
  for (const Ref<SceneObject>& muzzle : {headGun1, headGun2})
    Game().bulletManager->CreateEyeBotBullet(*player_, muzzle->position(), direction, DAMAGE_,
                                             SPEED_BULLET_);
}

void EyeBotSupporter::Age(float deltaTime) {
  // The loss is a share of the full life, so it lasts 15 s at any level: 300 points lose 20 a
  // second. Refill therefore starts the 15 s anew.
  HP -= MAXHPCurrent_ / kLife * deltaTime;
  line->SetLocalScale({Clamp01(HP / MAXHPCurrent_), line->localScale().y});
  if (HP <= 0) SetDie();
}

void EyeBotSupporter::SetDie() {
  if (IsDead()) return;
  SetDead();
  // IsAlive reads HP, so from here on a new call for support creates another drone, even while
  // this one's death clip still plays.
  HP = 0;
  std::erase(Game().ListKorrin, this);
  // Clears the aim and attack tracks too, which would otherwise play on over the death clip.
  skeletonAnimation->ClearAll();
  skeletonAnimation->Play(kBody, deathAnim);
}

void EyeBotSupporter::HandleComplete(TrackEntry& entry) {
  // Setting off leads on into flying, and stopping into idling, so SetMoving needs to start just
  // the first clip of each pair.
  if (entry.name() == walkAnim1) skeletonAnimation->Play(kBody, walkAnim2, true);
  if (entry.name() == walkAnim3) skeletonAnimation->Play(kBody, idleAnim, true);
  if (entry.name() != deathAnim) return;
  ShowExplosion(kExplosion, object().position());
  object().Destroy();
}

}  // namespace game
