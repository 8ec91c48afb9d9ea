/*
 * Equips the machine-gunner and carries out his single actions: taking damage, walking to the end,
 * aiming the flash, finding a target and jumping free. OnBegin comes first, as it fetches the
 * muzzle bones that the flash and the wall check rely on. The three stuck checks judge by
 * different signs but end in the same JumpFree.
 */
#include "player/unused/CharManSupporter.h"

#include "core/data/LayerInt.h"
#include "core/data/TagString.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/BaseEnemy.h"
#include "enemies/Owner.h"
#include "engine/physics/Body.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/CharManSupporterProfile.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr int kHelpersFeet = 22;  // layer
constexpr float kParachuteGravity = 0.5f;
constexpr float kWalkSpeed = 3;      // units/s
constexpr float kFeelLength = 0.2f;  // units ahead of the muzzle
constexpr float kTimeAtWall = 1;     // s
constexpr float kTimeOnSpot = 3;     // s
constexpr Vec2 kSpot{0.2f, 0.2f};    // units
constexpr float kFarBelow = 1;       // units
constexpr Vec2 kJump{0, 1500};       // impulse

bool IsLevelHorizontal() { return LevelCamera().orientaltion == CameraController::HORIZONTAL; }

}  // namespace

void CharManSupporter::OnBegin() {
  GunTip = skeletonAnimation->FindBone("GunTip_MachineGun");
  GunTip2 = skeletonAnimation->FindBone("GunTip_MachineGun02");
  skeletonAnimation->Play(0, "parachute", /*isLooping=*/true);
  // isInit is set at the end of this method, so only the first run adds the handler.
  if (!isInit) skeletonAnimation->clipCompleted.Add(this, &CharManSupporter::HandleComplete);
  rigidbody2D()->gravityScale = kParachuteGravity;
  // His feet meet obstacles only where the level is not horizontal; the setting belongs to the
  // world's layers, not to him alone.
  world().layers.SetTouch(kHelpersFeet, LayerInt::OBSTACLE, !IsLevelHorizontal());
  isCompleteGame = isAuto = false;
  LastTimeStuck = LevelTime();
  animShoot->Switch(false);
  NormalSpeed();

  const CharManSupporterProfile& profile = *ProfileManager::charManSupporterProfile;
  TIME_ATTACK = profile.Time_Attack();
  DAMAGE = profile.Damage();
  SPEED_BULLET = profile.Speed_Bullet();
  HP = profile.HP();
  isInit = true;
}

void CharManSupporter::AddHealthPoint(float hp, EWeapon /*weapon*/) {
  // Damage comes in as a negative number. Health is capped only at the top: with a maximum of 300,
  // 290 and 20 give 300, while 10 and -25 leave -15, which the bar shows as empty.
  HP = std::min<float>(HP + hp, MAXHP);
  line->SetLocalScale({Clamp01(HP / MAXHP), 1});
}

void CharManSupporter::HandleComplete(TrackEntry& entry) {
  if (entry.name() == deathAnim) return object().Destroy();
  // A finished clip on a higher track is removed so that it no longer covers track 0, whose
  // looping clip is left alone.
  if (entry.track() > 0) skeletonAnimation->Clear(entry.track());
}

void CharManSupporter::OnCompleted() {
  isCompleteGame = true;
  skeletonAnimation->ClearAll();
  skeletonAnimation->Play(0, victoryAnim, /*isLooping=*/true);
}

void CharManSupporter::MoveEndMap(Vec2 end) {
  // Later calls must not start the victory clip over again.
  if (isCompleteGame) return;
  isAuto = true;
  const bool isThere = end.x <= GetPosition().x;
  // Only the horizontal speed is set, so a fall goes on undisturbed.
  rigidbody2D()->velocity.x = isThere ? 0 : kWalkSpeed;
  if (isThere) return OnCompleted();
  skeletonAnimation->flipX = false;
}

void CharManSupporter::AutoAttack(float /*deltaTime*/) {
  if (!animShoot->isSwitchedOn()) return;
  animShoot->SetPosition(GunTip.position());
  animShoot->SetRotation(AngleOf(GunTip.position() - GunTip2.position()));
}

Ref<BaseEnemy> CharManSupporter::GetTarget() const {
  const auto distanceTo = [this](const Ref<BaseEnemy>& enemy) {
    return Distance(enemy->GetPosition(), GetPosition());
  };
  Ref<BaseEnemy> nearest;
  // Empty entries are skipped. With no enemy in view the result is null, and of two at the same
  // distance the earlier in the list wins.
  for (const Ref<BaseEnemy>& enemy : Game().ListEnemy)
    if (enemy && enemy->isInCamera && (!nearest || distanceTo(enemy) < distanceTo(nearest)))
      nearest = enemy;
  return nearest;
}

void CharManSupporter::CheckStuck(float deltaTime) {
  const Vec2 ahead{skeletonAnimation->flipX ? -1.0f : 1.0f, 0};
  const auto hit = world().Get<Physics>().CastRay(GunTip.position(), ahead, kFeelLength, layermask);
  const bool isAtWall =
      hit && (TagOf(*hit->collider) == TagString::WALL || TagOf(*hit->collider) == TagString::TANK);
  // One frame away from the wall starts the count afresh: 0.9 s at it are then lost.
  timeStuck = isAtWall ? timeStuck + deltaTime : 0;
  if (timeStuck < kTimeAtWall) return;
  timeStuck = 0;
  JumpFree();
}

void CharManSupporter::CheckStuck2() {
  if (LevelTime() - LastTimeStuck < kTimeOnSpot) return;
  LastTimeStuck = LevelTime();
  // The box was laid around him at the last look, three seconds or more ago, so being inside it
  // means that he has hardly moved. It must be renewed after the test, or he would be inside every
  // time.
  if (StuckBound.Contains(GetPosition())) JumpFree();
  StuckBound = Rect::Around(GetPosition(), kSpot);
}

void CharManSupporter::CheckStuck3() {
  if (IsLevelHorizontal() || !IsGround) return;
  if (LocalSoldier().Origin().y - Origin().y > kFarBelow) JumpFree();
}

void CharManSupporter::JumpFree() {
  // This keeps CheckStuck3 from jumping again until he is back on the ground.
  IsGround = false;
  // From rest, the impulse gives the same jump whether he was falling or rising.
  rigidbody2D()->velocity = {};
  rigidbody2D()->ApplyImpulse(kJump);
}

}  // namespace game
