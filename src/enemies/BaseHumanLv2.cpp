/*
 * Runs a walking or standing soldier as a state machine. OnInit must come first; then each
 * OnUpdateAI checks whether he lives and may act, picks a target, raises his level and hands over
 * to OnStatic or OnDynamic. EAIType keeps what he is about between frames: the methods for the
 * single states change it, and so do the trigger callbacks for pits and walls. State decides which
 * body clip Show plays. Attacks go through ChooseTypeAttack, which leaves the weapon itself to
 * virtual methods.
 */
#include "enemies/BaseHumanLv2.h"

#include <algorithm>
#include <cstdio>

#include "core/data/TagString.h"
#include "enemies/LineBloodEnemy.h"
#include "engine/World.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

using enum EEnemyAIType;

constexpr float kClose = 1.5f;       // units: he sees and stabs whoever is nearer
constexpr float kCone = 25;          // degrees to both sides that he sees,
constexpr float kWideCone = 45;      // and with an arm that turns
constexpr float kLeash = 6;          // units from the centre of the view
constexpr float kBeyondLevel = 3;    // units past the open part of the level at which he waits
constexpr float kForgottenTime = 5;  // s out of view
constexpr float kTargetTime = 3;     // s between two choices
constexpr float kThinkTime = 1;      // s
constexpr float kArrived = 0.5f;     // units
constexpr float kWallTime = 3;       // s against a wall until he gives up
constexpr float kJumpForce = 600;    // for each unit of mass
constexpr int kFierceLevel = 49;     // where he grows stronger sooner
constexpr Vec2 STUCK_BOUND{0.5f, 0.5f};
constexpr float CHECK_STUCK_DELTA = 2;  // s

bool IsPlayerUnseen() {
  const Ref<PlayerMain>& player = Game().player;
  return player && player->isInVisible;
}

bool IsTutorialLevel() { return GameMode::Instance().MODE == GameMode::TUTORIAL; }

}  // namespace

void BaseHumanLv2::OnInit(const EnemyCharactor& DataEnemy, int Level, Vec2 pos) {
  InitEnemy(DataEnemy, Level);
  SetIdle();
  object().SetPosition(pos);
  posBegin_ = pos;
  IceAnim = FindAnimation(hit_ice);
  PowerAnim = FindAnimation(powerAnim);
  // Follows the clip lookup, because a change of level runs ChangeLevel, which by default plays
  // PowerAnim.
  SetTypeLevel(ELevel::NORMAL);
  SPEED_SCALE = DAMAGE_SCALE = FIRE_RATE_SCALE = DEF_SCALE = 1;
  if (bodyCollider2D) bodyCollider2D->Switch(true);
  EAIType = CLEAR;
  isHitIcle = false;
  timeCounterUpgrade_ = timeRested_ = timeAtWall_ = 0;
  timePingPongColor = 1;
  SetUpgradeTimes();
}

void BaseHumanLv2::SetUpgradeTimes() {
  const int difficulty = GameMode::Instance().EMode();
  if (difficulty > GameMode::SUPER_HARD) return;
  const bool isFierce = difficulty == GameMode::NORMAL && Game().Level == kFierceLevel;
  const float usual = isFierce ? 5 : 15;
  // Seconds to HARD and then to SUPER_HARD: NORMAL gives 15 and 15, or 5 and 5 on level 49; HARD
  // gives 1 and 15; SUPER_HARD gives 1 and 1.
  TIME_UPGRADE_TO_HARD = difficulty >= GameMode::HARD ? 1 : usual;
  TIME_UPGRADE_TO_SUPER_HARD = difficulty == GameMode::SUPER_HARD ? 1 : usual;
}

void BaseHumanLv2::OnUpdateAI() {
  if (State == DIE) return;
  CheckWithCamera();
  // In the opening both tests are skipped, so he can already walk. Afterwards DiesForgotten goes
  // first, so even one who is not yet active is dropped when the view has passed him.
  if (HasPlayBegun() && (DiesForgotten() || !isInit)) return;
  const float end = LevelCamera().RightCamera() + kBeyondLevel;
  // With the right edge at 40 he does nothing past 43 until the view reaches him.
  if (IsGameRunning() && !isInCamera && GetPosition().x > end) return;
  if (HP <= 0) return SetDie(true);
  skeletonAnimation->color = PingPongColor();
  // Stops before Show, which would replace the ice clip by the idle one.
  if (isHitIcle) return;
  if (!TargetCurrent || LevelTime() - timeGetTarget_ >= kTargetTime) TargetCurrent = GetTarget();
  if (!TargetCurrent) return;
  GainLevel();
  if (cacheEnemyData->ismove) {
    OnDynamic(*TargetCurrent);
  } else {
    OnStatic(*TargetCurrent);
  }
  Show();
}

// Left behind, or out of view for too long: nobody is paid for him.
bool BaseHumanLv2::DiesForgotten() {
  const bool isLost = isInit && hasShow && !isInCamera && !IsTutorialLevel();
  // Counts one unbroken stretch: coming back into view sets it to 0.
  TimeAutoDie = isLost ? TimeAutoDie + FrameTime() : 0;
  const bool isBehind = !cacheEnemyData->ismove && GetPosition().x < LevelCamera().LeftCamera();
  if (isBehind || TimeAutoDie >= kForgottenTime) SetDie(false);
  return State == DIE;
}

void BaseHumanLv2::GainLevel() {
  if (!isInCamera || IsTutorialLevel() || eLevel == ELevel::SUPER_HARD) return;
  const bool isNormal = eLevel == ELevel::NORMAL;
  timeCounterUpgrade_ += FrameTime();
  if (timeCounterUpgrade_ < (isNormal ? TIME_UPGRADE_TO_HARD : TIME_UPGRADE_TO_SUPER_HARD)) return;
  // The second step starts from 0, so times of 15 and 15 make SUPER_HARD after 30 s in view.
  timeCounterUpgrade_ = 0;
  SetTypeLevel(isNormal ? ELevel::HARD : ELevel::SUPER_HARD);
}

void BaseHumanLv2::Show() {
  if (lineBloodEnemy) lineBloodEnemy->object().SetPosition(GunTipBlood.position());
  const Clip* clip = State == RUN ? WalkAnim : IdleAnim;
  if (clip && !skeletonAnimation->IsPlaying(kBody, clip->name))
    Play(kBody, clip, /*isLooping=*/true);
}

Ref<SceneObject> BaseHumanLv2::GetTarget() {
  timeGetTarget_ = LevelTime();
  const std::vector<Ref<BaseCharactor>>& korrins = Game().ListKorrin;
  if (korrins.empty()) return nullptr;
  const auto gap = [this](const BaseCharactor& korrin) {
    return korrin.GetPosition().x - GetPosition().x;
  };
  const auto isBetter = [&](const BaseCharactor& korrin, const BaseCharactor& best) {
    if (TypeTargetAttack == ETypeTargetAttack::HP) return korrin.HP < best.HP;
    // For NPC each later candidate wins, so the last one inside the cone is taken; NORMAL and
    // MAIN_CHARACTER take the nearest along x.
    return TypeTargetAttack == ETypeTargetAttack::NPC ||
           std::abs(gap(korrin)) < std::abs(gap(best));
  };
  Ref<BaseCharactor> best;
  // Measured as if he had turned toward each one, so those behind him count too; walls are not
  // tested here.
  for (const Ref<BaseCharactor>& korrin : korrins)
    if (korrin && IsInCone(korrin->GetPosition(), {gap(*korrin), 0}) &&
        (!best || isBetter(*korrin, *best)))
      best = korrin;
  if (!best) best = korrins[RandomBelow(0, static_cast<int>(korrins.size()))];
  return best ? Ref<SceneObject>(best->object()) : nullptr;
}

bool BaseHumanLv2::IsInCone(Vec2 point, Vec2 dir) const {
  const Vec2 way = point - Origin();
  const float cone = TypeHandControl == ETypeHandControl::ROTATE ? kWideCone : kCone;
  // Within 1.5 units the angle is ignored. Farther off, a target 10 ahead and 4 up lies at 22
  // degrees and is seen; at 6 up it is 31 degrees, which needs the turning arm.
  return way.Length() <= kClose || std::abs(DeltaAngle(AngleOf(dir), AngleOf(way))) <= cone;
}

bool BaseHumanLv2::TargetInView(const SceneObject& target, Vec2 dir) const {
  const Vec2 way = target.position() - Origin();
  const auto hit = world().Get<Physics>().CastRay(GunTipBone ? GunTipBone.position() : Origin(),
                                                  way, way.Length(), layerWall);
  // Only a hit tagged WALL blocks, and only for a NORMAL arm; with ROTATE a wall makes no
  // difference.
  const bool isBlocked = hit && hit->collider->object().tag == TagString::WALL;
  if (isBlocked && TypeHandControl == ETypeHandControl::NORMAL) return false;
  return IsInCone(target.position(), dir);
}

bool BaseHumanLv2::Sees(const SceneObject& target) const {
  return TargetInView(target, {target.position().x - GetPosition().x, 0});
}

float BaseHumanLv2::DistanceToTarget() const {
  return TargetCurrent ? Distance(GetPosition(), TargetCurrent->position()) : 0;
}

void BaseHumanLv2::OnStatic(const SceneObject& target) {
  Face(target.position().x);
  RotateHandControl();
  ChooseTypeAttack(target);
}

void BaseHumanLv2::OnDynamic(const SceneObject& target) {
  // After a jump he makes no decisions until Collided clears the flag.
  if (isJump) return;
  DetectedCamera();
  switch (EAIType) {
    case CLEAR:
      return ResetAI(DistanceToTarget());
    case MOVE_TO_TARGET:
    case WITHOUT_CAMERA:
      return Approach(target);
    case FINDING:
      return LookAround(target);
    case NOT_FOUND_WALK:
    case NOT_FOUND_IDLE:
      return Find(target);
    case HAS_FOUND:
      OnStatic(target);
      ResetAI(DistanceToTarget());
      // Comes after ResetAI, which can set HAS_FOUND again for a target in range even behind a
      // wall.
      if (!Sees(target)) EAIType = MOVE_TO_TARGET;
      return;
    case HAS_GULF:
      return WaitAtGulf(target);
    case HAS_WALL:
      return WaitAtWall(target);
  }
}

void BaseHumanLv2::Approach(const SceneObject& target) {
  Face(target.position().x);
  Move();
  if (EAIType == WITHOUT_CAMERA) {
    if (isInCamera) EAIType = MOVE_TO_TARGET;
  } else if (DistanceToTarget() <= cacheEnemy->CacheVision) {
    EAIType = FINDING;
    SetIdle();
    timeFinding_ = LevelTime();
  }
}

void BaseHumanLv2::LookAround(const SceneObject& target) {
  if (LevelTime() - timeFinding_ < kThinkTime) return;
  const float dts = DistanceToTarget();
  // The 1 is slack for a target that moved while he looked: with a vision of 8 it still counts at
  // 9.
  if (!IsPlayerUnseen() && Sees(target) && dts - 1 <= cacheEnemy->CacheVision) return SetFound();
  anchorX_ = GetPosition().x;
  isMovedTarget_ = false;
  EAIType = dts < kClose ? NOT_FOUND_IDLE : NOT_FOUND_WALK;
  if (dts < kClose) {
    SetIdle();
  } else {
    SetRun();
  }
}

void BaseHumanLv2::Find(const SceneObject& target) {
  // Read first, because ResetAI can change EAIType; the patrol step is still made in this frame.
  const bool walks = EAIType == NOT_FOUND_WALK;
  ResetAI(DistanceToTarget());
  if (walks) Patrol(target.position().x);
  if (!IsPlayerUnseen() && Sees(target) && DistanceToTarget() <= cacheEnemy->CacheVision)
    SetFound();
}

// To and fro between his anchor and the other end, with a rest at each.
void BaseHumanLv2::Patrol(float otherEnd) {
  // Runs on while he walks and returns to 0 on arrival, so each end costs a rest of 1 s.
  if ((timeRested_ += FrameTime()) < kThinkTime) return;
  const float goal = isMovedTarget_ ? anchorX_ : otherEnd;
  SetRun();
  Face(goal);
  Move();
  if (std::abs(GetPosition().x - goal) > kArrived) return;
  timeRested_ = 0;
  isMovedTarget_ = !isMovedTarget_;
  SetIdle();
}

void BaseHumanLv2::WaitAtGulf(const SceneObject& target) {
  SetIdle();
  ChooseTypeAttack(target);
  // He leaves when the target is on the side away from the pit: with the pit on his left at x 10,
  // a target at 14 gives true == true and he goes, while one at 6 keeps him waiting.
  if (isGulfLeft_ == (target.position().x > gulfX_)) EAIType = MOVE_TO_TARGET;
}

void BaseHumanLv2::WaitAtWall(const SceneObject& target) {
  Patrol(posBegin_.x);
  const bool isOnHisSide = (GetPosition().x < anchorX_) == (target.position().x < anchorX_);
  if (isOnHisSide && !IsPlayerUnseen() && TargetInView(target, Ahead())) SetFound();
}

void BaseHumanLv2::ChooseTypeAttack(const SceneObject& target) {
  if (IsPlayerUnseen()) {
    SetIdle();
    return ResetAIEnemy(false);
  }
  // A FIRE_RATE_SCALE of 2 turns a reload of 3 s into 1.5 s; it must not be 0.
  const float reloadTime = cacheEnemy->Time_Reload_AttackLv2 / FIRE_RATE_SCALE;
  if (!IsGameRunning() || LevelTime() - Time_Reload_Attack < reloadTime) return;
  // Set before the choice, so an attempt that ends without an attack also costs a full reload.
  Time_Reload_Attack = LevelTime();
  const bool hasKnife = TypeWeapon != ETypeWeapon::GUN && TypeWeapon != ETypeWeapon::GRENADE;
  if (hasKnife && world().Get<Physics>().CastRay(Origin(), Ahead(), kClose, layerMaskKnife))
    return OnKnife();
  if (TypeWeapon == ETypeWeapon::KNIFE) return SetIdle();
  if (TypeWeapon == ETypeWeapon::GRENADE || TypeWeapon == ETypeWeapon::GRENADE_AND_KNIFE)
    return OnGrenade();
  if (TargetInView(target, Ahead())) OnShoot();
}

void BaseHumanLv2::ResetAI(float dts) {
  if (dts > cacheEnemy->CacheVision) {
    EAIType = MOVE_TO_TARGET;
    SetRun();
  } else if (!IsPlayerUnseen()) {
    SetFound();
  }
}

void BaseHumanLv2::SetFound() {
  SetIdle();
  EAIType = HAS_FOUND;
}

void BaseHumanLv2::ResetAIEnemy(bool isResetPosition) {
  EAIType = CLEAR;
  if (isResetPosition) object().SetPosition(posBegin_);
}

void BaseHumanLv2::Move() {
  State = RUN;
  Body& body = *rigidbody2D();
  const float speed = cacheEnemy->Speed * SPEED_SCALE;
  // Each call adds 1 toward where he looks: with a speed of 3 he goes 1, 2, 3 from rest and then
  // stays at 3.
  body.velocity.x = std::clamp(body.velocity.x + Ahead().x, -speed, speed);
  if (LevelTime() - lastTimeStuck_ < CHECK_STUCK_DELTA) return;
  lastTimeStuck_ = LevelTime();
  // Lays a new box and tests the one from the last check: still being inside it means he is stuck,
  // and he hops.
  if (!std::exchange(stuckBound_, Rect::Around(GetPosition(), STUCK_BOUND)).Contains(GetPosition()))
    return;
  timeAtWall_ = 0;
  body.ApplyForce({0, kJumpForce * body.mass});
  ResetAI(DistanceToTarget());
}

// The marker's name says how strongly, ahead and upward: "0.4/1".
void BaseHumanLv2::Jump(const std::string& marker) {
  Vec2 force;
  if (std::sscanf(marker.c_str(), "%f/%f", &force.x, &force.y) != 2)
    return Log::Warning("the name of the jump marker \"", marker, "\" is not like \"0.4/1\"");
  ResetAI(DistanceToTarget());
  // Facing left with a mass of 2, "0.4/1" becomes a force of -480 and 1200.
  force.x *= Ahead().x;
  rigidbody2D()->ApplyForce(force * (kJumpForce * rigidbody2D()->mass));
  isJump = true;
}

void BaseHumanLv2::TriggerEntered(Collider& other) {
  BaseHuman::TriggerEntered(other);
  const std::string& tag = other.object().tag;
  if (State == DIE || !tag.starts_with("Found_")) return;
  timeAtWall_ = 0;
  if (tag == TagString::FOUND_JUMP) {
    if (cacheEnemyData->ismove) Jump(other.object().name);
  } else if (tag == TagString::FOUND_GULF && GameState() != EGamePlay::BEGIN) {
    DetectedGulf();
  } else {
    // Other tags with the prefix end here, as does FOUND_GULF during BEGIN.
    DetectedWall();
  }
}

void BaseHumanLv2::TriggerHeld(Collider& other) {
  if (other.object().tag != TagString::FOUND_WALL || EAIType != HAS_WALL) return;
  // Adds up physics steps. After 3 s the wall is treated as a pit if he is running; at rest
  // DetectedGulf does nothing and the count begins anew.
  if ((timeAtWall_ += kPhysicsStep) < kWallTime) return;
  timeAtWall_ = 0;
  DetectedGulf();
}

void BaseHumanLv2::DetectedCamera() {
  // A pit or wall outranks the distance to the view, otherwise he would walk on into it.
  if (EAIType == HAS_GULF || EAIType == HAS_WALL || EAIType == WITHOUT_CAMERA) return;
  if (std::abs(GetPosition().x - LevelCamera().Position().x) <= kLeash) return;
  SetRun();
  EAIType = WITHOUT_CAMERA;
}

void BaseHumanLv2::DetectedGulf() {
  if (State != RUN || EAIType == HAS_GULF) return;
  SetIdle();
  EAIType = HAS_GULF;
  gulfX_ = GetPosition().x;
  isGulfLeft_ = Flip();
}

void BaseHumanLv2::DetectedWall() {
  if (EAIType == HAS_WALL) return;
  SetIdle();
  EAIType = HAS_WALL;
  anchorX_ = GetPosition().x;
  isMovedTarget_ = false;
}

void BaseHumanLv2::SetIdle() {
  // Stops the body only on the change, so it can be called each frame. It replaces DIE too, so
  // test for that first.
  if (std::exchange(State, IDLE) != IDLE) rigidbody2D()->velocity = {};
}

void BaseHumanLv2::SetRun() {
  if (State == RUN || State == DIE) return;
  State = RUN;
  lastTimeStuck_ = LevelTime();
}

void BaseHumanLv2::SetAttack1() {
  if (State != DIE) Play(kAttack, AttackAnim);
}

void BaseHumanLv2::SetAttack2() {
  if (State != DIE) Play(kAttack, AttackAnim2);
}

void BaseHumanLv2::SetTypeLevel(ELevel level) {
  if (std::exchange(eLevel, level) != level) ChangeLevel(level);
}

void BaseHumanLv2::SetTypeWeapon(ETypeWeapon type) {
  TypeWeapon = type;
  if (type == ETypeWeapon::GRENADE) TypeHandControl = ETypeHandControl::ROTATE;
}

void BaseHumanLv2::Hit(float) {
  timePingPongColor = 0;
  // HP must already be lowered, as the amount passed in is not used.
  if (HP <= 0) SetDie(true);
}

void BaseHumanLv2::Hit(float damaged, EWeapon weapon) {
  AddHealthPoint(damaged, weapon);
  // Without an ice clip he is not frozen, because it is the end of that clip that frees him.
  if (isHitIcle || State == DIE || !IceAnim) return;
  SetIdle();
  skeletonAnimation->Clear(kAttack);
  Play(kBody, IceAnim);
  isHitIcle = true;
}

void BaseHumanLv2::HitToxic(float fraction) {
  // Scales his values in place: 0.25 turns a speed of 4 into 3 and a reload of 2 s into 2.5 s.
  cacheEnemy->Speed *= 1 - fraction;
  cacheEnemy->Speed_BulletLv2 *= 1 - fraction;
  cacheEnemy->Time_Reload_AttackLv2 *= 1 + fraction;
}

void BaseHumanLv2::ReleaseToxic(float fraction) {
  // Undoes HitToxic only with the same fraction, which must be below 1: 3 / 0.75 is 4 again.
  cacheEnemy->Speed /= 1 - fraction;
  cacheEnemy->Speed_BulletLv2 /= 1 - fraction;
  cacheEnemy->Time_Reload_AttackLv2 /= 1 + fraction;
}

}  // namespace game
