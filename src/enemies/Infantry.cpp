#include "enemies/Infantry.h"

#include "core/data/TagString.h"
#include "enemies/EnemyManager.h"
#include "enemies/roster/infantry/DayDu.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using enum ESoldier;

constexpr float kNearView = 3;      // units beyond the view from which it walks in
constexpr float kFarWalk = 3;       // units: it hurries when it has farther to go
constexpr float kRopeReach = 0.2f;  // units from the soldier to his rope
constexpr float kBulletSpeed = 4;   // times the soldier's own
constexpr float kSteepest = 0.5f;   // a normal's height on the steepest floor
constexpr float kStanding = 0.01f;  // units/s: who moves less stands

bool Chance(int one, int of) { return RandomBelow(0, of) < one; }

}  // namespace

void Infantry::AtCreation() {
  BaseEnemy2::AtCreation();
  if (!sitCollider) sitCollider = object().Child("Seat")->Find<Collider>();
  muzzle_ = skeletonAnimation->FindBone(strBoneGuntip1);
  barrel_ = skeletonAnimation->FindBone(strBoneGuntip2);
}

// One that may move decides at once where to go; one that holds its place takes up a pose.
void Infantry::Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) {
  BaseEnemy2::Init(std::move(enemyDataInfo));
  dayDu_ = nullptr;
  Sit(false);
  Enter(cacheEnemyData->ismove ? Idle : Walk1);
  ChangeState();
}

void Infantry::SetParachuter(float gravity) {
  SetGravity(gravity);
  isParachuter = true;
  if (Chance(1, 4)) {
    Enter(Parachute);
  } else {
    Enter(Day1);
    const Vec2 reach{Flip() ? -kRopeReach : kRopeReach, 0};
    dayDu_ = EnemyManager::Instance()->CreateDayDu(GetPosition() + reach);
  }
  isChangeState = true;
  Play(state(), 0, /*loop=*/true);
}

void Infantry::StartState() {
  BaseEnemy2::StartState();
  bool isLooping = false;
  switch (state()) {
    case Idle:
      FacePlayer();
      break;
    case Idle_Walk:
      Sit(true);
      FacePlayer();
      break;
    case Jump1: {
      const float pull = Gravity() * std::abs(Physics::kGravity);
      rigidbody2D()->velocity = {0, std::sqrt(2 * jumpDistance * pull)};
      break;
    }
    case Walk1:
    case Walk2:
      isMove = isLooping = true;
      SetFlip(pos.x > targetX_);
      break;
    default:
      break;
  }
  PlayAnim(state_, 0, isLooping);
}

void Infantry::UpdateState(float deltaTime) {
  // Steps are made by position, so speed to the side means that he slides down a slope.
  if (std::abs(rigidbody2D()->velocity.x) > kStanding) rigidbody2D()->velocity = {};
  const float rise = rigidbody2D()->velocity.y;
  if (state() == Jump2 && rise <= kStanding) ChangeState();
  if (state() == Jump3 && std::abs(rise) < kStanding) Land();
  if (!isMove) return;
  pos.x += (Flip() ? -Speed() : Speed()) * deltaTime;
  const bool isThere = Flip() ? pos.x < targetX_ : pos.x > targetX_;
  if (isThere && (state() == Walk1 || state() == Walk2)) ChangeState();
}

float Infantry::Speed() const {
  switch (state()) {
    case Jump1:
    case Jump2:
    case Jump3:
    case Walk1:
      return 2 * cacheEnemy->Speed;
    case Walk2:
      return cacheEnemy->Speed;
    default:
      return 0;
  }
}

void Infantry::ChangeState() {
  if (isDie) return;
  switch (state()) {
    case Hit_Ice:
    case Idle:
    case Idle_Walk:
    case Day2:
      Sit(false);
      LeaveRest();
      break;
    case Jump1:
      Enter(Jump2);
      break;
    case Jump2:
      Enter(Jump3);
      break;
    case Jump3:
    case Walk1:
    case Walk2:
      isMove = false;
      Rest();
      break;
    case Parachute:
      if (Chance(1, 2)) {
        Enter(Idle);
      } else {
        StepToCentre(1, 3);
        Enter(Walk1);
      }
      break;
    case Day1:
      Enter(Day2);
      break;
    default:
      break;
  }
  BaseEnemy2::ChangeState();
}

void Infantry::LeaveRest() {
  if (!cacheEnemyData->ismove) {
    Enter(state() == Idle ? Idle_Walk : Idle);
  } else if (canAttack) {
    StepToCentre(2, 5);
    Enter(std::abs(targetX_ - GetPosition().x) > kFarWalk ? Walk1 : Walk2);
  } else if (IsNearView()) {
    WalkBesideCentre(2, 4);
    Enter(Walk1);
  } else {
    StepBack(1, 2);
    Enter(Walk2);
  }
}

void Infantry::Rest() { Enter(Chance(1, 2) ? Idle : Idle_Walk); }

void Infantry::OnComplete(TrackEntry& entry) {
  const int clip = NumberOf(entry);
  switch (states_[clip]) {
    case Idle:
    case Idle_Walk:
    case Day2:
    case Jump1:
    case Hit_Ice:
      if (clip == state_ && isChangeState) ChangeState();  // else it has another plan already
      break;
    case Death:
    case Death_Elec:
    case Death_Fire:
    case Death_Bomb:
    case Death_Bomb2:
    case Death_Ice:
      object().Switch(false);
      break;
    default:
      break;
  }
}

void Infantry::OnStuckMove() {
  if (state() != Walk1 && state() != Walk2) return;
  Enter(Jump1);
  isChangeState = false;
}

void Infantry::OnPowerUp() { Play(PowerUp, 3); }

void Infantry::Hit() {
  BaseEnemy2::Hit();
  if (IsFrozen()) return;
  if (lastWeapon == EWeapon::ICE || lastWeapon == EWeapon::GRENADE_ICE) return Freeze();
  Play(lastWeapon == EWeapon::THUNDER ? Hit_Elec : ESoldier::Hit, 4);
}

void Infantry::Freeze() {
  isMove = false;
  LetGo();
  if (state() == Walk1 || state() == Walk2) SetEmptyAnim(0, 0);
  Enter(Hit_Ice);
  isChangeState = true;
  Play(Hit_Ice, 4);
}

void Infantry::Die(bool isKorrin) {
  BaseEnemy2::Die(isKorrin);
  LetGo();
  Sit(false);
  SetEmptyAnims(0);
  Play(DeathBy(lastWeapon), 0);
}

ESoldier Infantry::DeathBy(EWeapon weapon) const {
  switch (weapon) {
    case EWeapon::GRENADE_M61:
    case EWeapon::GRENADE_CHEMICAL:
    case EWeapon::ROCKET:
    case EWeapon::MGL140:
      return Chance(1, 2) ? Death_Bomb : Death_Bomb2;
    case EWeapon::GRENADE_ICE:
    case EWeapon::ICE:
      return Death_Ice;
    case EWeapon::GRENADE_MOLOYOV:
    case EWeapon::FLAME:
      return Death_Fire;
    case EWeapon::THUNDER:
      return Death_Elec;
    default:
      return Death;
  }
}

void Infantry::TriggerEntered(Collider& other) {
  const std::string& tag = other.object().tag;
  if (tag == TagString::GULF) return object().Switch(false);  // nobody comes back from there
  if ((tag == TagString::FOUND_GULF || tag == TagString::FOUND_WALL) && isMove) Turn(1, 3);
  if (tag == TagString::FOUND_JUMP) {
    if (state() == Parachute || state() == Day1) LetGo();
    Enter(Jump1);
    isChangeState = false;
    isMove = true;
  }
}

void Infantry::Collided(const Collision& collision) {
  switch (state()) {
    case Jump3:
    case Parachute:
    case Day1:
      Land();
      break;
    case Walk1:
    case Walk2:
      if (collision.normal.y < kSteepest) Turn(2, 4);
      break;
    default:
      break;
  }
}

void Infantry::Land() {
  rigidbody2D()->velocity = {};
  LetGo();
  ChangeState();
}

// Goes back the way it came.
void Infantry::Turn(float least, float most) {
  SetFlip(!Flip());
  const float way = RandomReal(least, most);
  targetX_ = GetPosition().x + (Flip() ? -way : way);
}

void Infantry::LetGo() {
  if (dayDu_) dayDu_->Off();
  dayDu_ = nullptr;
  isParachuter = false;
  SetGravity(gravityDefault);
}

void Infantry::Sit(bool sits) {
  sitCollider->object().Switch(sits);
  bodyCollider2D->Switch(!sits);
}

void Infantry::StepToCentre(float least, float most) {
  const float x = GetPosition().x;
  const float way = RandomReal(least, most);
  targetX_ = x < CameraController::Instance()->Position().x ? x + way : x - way;
}

void Infantry::WalkBesideCentre(float least, float most) {
  const float centre = CameraController::Instance()->Position().x;
  const float way = RandomReal(least, most);
  targetX_ = GetPosition().x < centre ? centre - way : centre + way;
}

void Infantry::StepBack(float least, float most) {
  const float way = RandomReal(least, most);
  targetX_ = GetPosition().x + (Flip() ? way : -way);
}

bool Infantry::IsNearView() const {
  const CameraController& camera = *CameraController::Instance();
  const Vec2 way = GetPosition() - camera.Position();
  switch (camera.orientaltion) {
    case CameraController::HORIZONTAL:
      return way.x <= camera.Size().sizeX + kNearView;
    case CameraController::VERTICAL:
      return camera.isVerticalDown ? way.y > -camera.Size().sizeY : way.y < camera.Size().sizeY;
    case CameraController::NONE:
      break;
  }
  return false;
}

void Infantry::FacePlayer() {
  const Ref<PlayerMain>& player = GameManager::Instance()->player;
  if (player) SetFlip(GetPosition().x > player->GetPosition().x);
}

bool Infantry::FacesPlayer() const {
  const Ref<PlayerMain>& player = GameManager::Instance()->player;
  return player && Flip() == (GetPosition().x >= player->GetPosition().x);
}

Vec2 Infantry::AimGoal() const {
  Vec2 way = GameManager::Instance()->player->Origin() - GetPosition();
  if (Flip()) way.x = -way.x;
  return {std::max(way.x, 1 - 0.5f * modeLv), way.y};
}

void Infantry::ShootBullet(int type) {
  const Vec2 muzzle = muzzle_.position();
  GameManager::Instance()->bulletManager->CreateBulletEnemy(
      type, muzzle - barrel_.position(), muzzle, cacheEnemy->Damage,
      kBulletSpeed * cacheEnemy->Speed, /*angle=*/0);
}

void Infantry::Play(ESoldier state, int track, bool loop) { PlayAnim(IndexOf(state), track, loop); }

int Infantry::IndexOf(ESoldier state) const {
  return static_cast<int>(std::find(states_.begin(), states_.end(), state) - states_.begin());
}

}  // namespace game
