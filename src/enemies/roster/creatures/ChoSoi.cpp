/*
 * Runs a small boss that waits until the player comes within its vision, roars, and then
 * alternates attacks with running or resting. StartState begins a state, and ChangeState picks the
 * next once OnUpdate sees a goal reached or OnComplete sees a clip end. Events in the clips time
 * the shots, the flame and the pounce. Below half health it roars once more and stays enraged.
 * Death takes it out of the fight at once and leaves the rest to the Collapse routine.
 */
#include "enemies/roster/creatures/ChoSoi.h"

#include "bosses/BossManager.h"
#include "core/data/AtLevel.h"
#include "enemies/LevelGrowth.h"
#include "enemies/boxes/AttackBox.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "engine/skeleton/Bone.h"
#include "fx/FxManager.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/BulletEnemy.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

enum Track { kBody, kShot, kAim, kFlinch };

constexpr float kSelfStartTime = 1;  // s
constexpr int kSelfStartLevel = 12;
constexpr float kOpeningSpeed = 15;  // units/s of the camera
constexpr float kAimTime = 0.2f;     // s
constexpr float kOnTarget = 0.05f;   // units
constexpr float kFlameDistance = 4;  // units
constexpr float kChaseDistance = 5;  // from nearer it runs to the other side of the view
constexpr float kNearestGoal = 2;    // units beyond the middle of the view
constexpr float kFarthestGoal = 5;
constexpr float kBulletSpeed = 1.2f;  // times its own
constexpr float kCloseDamage = 1.2f;  // times that of a bullet
constexpr int kBullet = 7;
constexpr int kRageBullet = 8;
constexpr float kRageGrowth = 1.2f;
constexpr Color kRageColor{1, 0.75f, 0.75f, 1};
constexpr float kBlastGap = 0.2f;   // s between the blasts of its death
constexpr float kLongestDeath = 5;  // s

}  // namespace

void ChoSoi::OpenTheWay() {
  if (const Ref<CameraController>& camera = CameraController::Instance())
    camera->NewCheckpoint(/*isTween=*/true, kOpeningSpeed);
}

void ChoSoi::EachFrame() {
  const bool acts = isInit && IsGameRunning();
  // Until Init has run, its animation stands still as well.
  Pause(!acts);
  if (acts) OnUpdate(FrameTime());
  if (!isInit && State != DIE && IsGameRunning()) WaitInView(FrameTime());
}

void ChoSoi::WaitInView(float deltaTime) {
  // Time in view adds up and is not reset when it leaves the view.
  if (isInCamera) _autoActive += deltaTime;
  if (_autoActive >= kSelfStartTime) Init(kSelfStartLevel, OpenTheWay);
}

void ChoSoi::Init(int level, std::function<void()> dieCallback) {
  // StrengthAt has to come before the vision is read, as it loads the table when data is unset.
  // BeginLife sets the HP that maxHP_ is taken from.
  BeginLife(StrengthAt(level), GetPosition());
  hideCallback = std::move(dieCallback);
  maxHP_ = HP;
  vision_ = AtLevel(data->datas, StrengthRow(level)).maxVision;
  _isBegin = _isCcrazy = false;
  Enlist();
  Disarm();
  StartState(Idle);
}

void ChoSoi::OnUpdate(float deltaTime) {
  const float step = cacheEnemy->Speed * deltaTime;
  switch (_state) {
    case Aim_Sung:
      targetGun->SetPosition(
          Smoothed(targetGun->position(), _targetGunPoint, _veloMoveTargetGun, kAimTime));
      if (Distance(targetGun->position(), _targetGunPoint) <= kOnTarget) ChangeState();
      return;
    case Attack_Vo:
      // It moves only while the box is armed, so the events of the clip also mark where the leap
      // starts and ends.
      if (attackBoxVo->isAttack) WalkTo(GetPosition().x + Ahead() * step);
      return;
    case Idle:
      // Once it has begun, Idle ends with its clip and not here.
      if (_isBegin || DistanceToPlayer() > vision_) return;
      _isBegin = true;
      return StartState(Attack_KhongLo);
    case Run:
      const float x = MovedToward(GetPosition().x, _targetMove, step);
      WalkTo(x);
      if (x == _targetMove) ChangeState();
  }
}

void ChoSoi::ChangeState() {
  // Checked only between states, so an attack under way is finished first. Of 100 HP, 50 is not
  // yet enough and 49 is. The flag keeps it from happening twice.
  const bool rages = !_isCcrazy && HP < maxHP_ / 2;
  _isCcrazy |= rages;
  StartState(rages ? Attack_KhongLo : NextState());
}

ChoSoi::EState ChoSoi::NextState() const {
  if (_state == Aim_Sung) return Attack_Sung;
  // Each roar is followed by aiming and then by the gun; the other attacks lead to a run or a
  // rest.
  if (_state == Attack_KhongLo) return Aim_Sung;
  return _state == Idle || _state == Run ? ChangeAttack() : RunOrIdle();
}

ChoSoi::EState ChoSoi::RunOrIdle() { return RandomUpTo(0, 1) == 0 ? Run : Idle; }

ChoSoi::EState ChoSoi::ChangeAttack() const {
  if (RandomUpTo(0, 2) == 0) return Aim_Sung;
  return DistanceToPlayer() <= kFlameDistance ? Attack_Lua : Attack_Vo;
}

void ChoSoi::StartState(EState state) {
  _state = state;
  // The shot goes on top of the aim, so this returns before the aim track is cleared or the facing
  // changes.
  if (state == Attack_Sung) return PlayAnim(kShot, false);
  skeletonAnimation->Clear(kShot);
  skeletonAnimation->Clear(kAim, kAimTime);
  Face(PlayerX());
  if (state == Run) ChooseRun();
  // Idle loops only while it waits for the player. Later it plays once, and its end brings the
  // next attack.
  PlayAnim(kBody, state == Run || (state == Idle && !_isBegin));
  // The flame is heard when its event fires, not when the clip starts.
  if (state != Attack_Lua) PlaySound();
  if (state != Aim_Sung) return;
  _targetGunPoint = LocalSoldier().Origin();
  _veloMoveTargetGun = {};
  // The aim starts 4 units ahead and sweeps to where the player stood when it began. Ahead is
  // right only after Face above.
  targetGun->SetPosition(Origin() + Vec2{Ahead() * kFlameDistance, 1});
  PlayAnim(kAim, false);
}

void ChoSoi::ChooseRun() {
  const float middle = LevelCamera().Position().x;
  const float beyond =
      std::copysign(RandomReal(kNearestGoal, kFarthestGoal), middle - GetPosition().x);
  // From nearby it crosses the middle of the view: with the middle at 10 and itself at 13, a draw
  // of 3 gets the sign of 10 - 13 and the goal is 7.
  _targetMove = DistanceToPlayer() > kChaseDistance ? PlayerX() : middle + beyond;
  Face(_targetMove);
}

void ChoSoi::OnEvent(const std::string& name) {
  switch (_state) {
    case Attack_Sung:
      return Fire();
    case Attack_Lua:
      attackBoxLua->Active(GetDamage(), /*oneHit=*/true);
      particleAttackLua->Play();
      return PlaySound();
    case Attack_KhongLo:
      // The opening roar changes nothing. In the enraged one each event multiplies the size by
      // 1.2, so the clip should raise just one.
      if (!_isCcrazy) return;
      object().SetLocalScale(object().localScale() * kRageGrowth);
      skeletonAnimation->color = kRageColor;
      return;
    case Attack_Vo:
      // Any event of the pounce other than this one disarms it.
      name == "nhay1" ? attackBoxVo->Active(GetDamage(), /*oneHit=*/true) : Disarm();
  }
}

void ChoSoi::Fire() {
  PlaySound();
  const Vec2 muzzle = skeletonAnimation->FindBone(gunBone1).position();
  // The line from the second bone to the first gives the direction of the shot.
  const Vec2 barrel = muzzle - skeletonAnimation->FindBone(gunBone2).position();
  const Ref<BulletEnemy> bullet = Game().bulletManager->CreateBulletEnemy(
      _isCcrazy ? kRageBullet : kBullet, barrel.Normalized(), muzzle, GetDamage(),
      cacheEnemy->Speed * kBulletSpeed, 0);
  bullet->useByBoss = true;
}

float ChoSoi::GetDamage() const {
  // Close attacks are rounded to whole points: 12 becomes 14.4 and then 14.
  return _state == Attack_Sung ? cacheEnemy->Damage : std::rint(cacheEnemy->Damage * kCloseDamage);
}

void ChoSoi::OnComplete() {
  if (_state == Die) return object().Switch(false);
  // Aiming and running end in OnUpdate when they reach their goal, and the first wait ends on
  // sight of the player.
  if (_state == Aim_Sung || _state == Run || !_isBegin) return;
  Disarm();
  ChangeState();
}

void ChoSoi::Disarm() {
  attackBoxLua->Deactive();
  attackBoxVo->Deactive();
  particleAttackLua->Stop();
}

void ChoSoi::Hit(float /*damage*/) {
  ShowHealth();
  if (HP > 0) {
    // Since this is not the clip of the current state, its end does not advance the state.
    skeletonAnimation->Play(kFlinch, skeletonAnimation->data->clips.at(Hurt));
    return;
  }
  SetDie();
  Disarm();
  // Undoes Enlist, so the list keeps no pointer to it.
  std::erase(Game().ListEnemy, this);
  boxCollider->Switch(false);
  bodyCollider2D->Switch(false);
  skeletonAnimation->ClearAll(kAimTime);
  Enter(Die);
  StartRoutine(Collapse());
}

void ChoSoi::ShowHealth() const {
  if (const Ref<BossManager>& bosses = Game().bossManager)
    bosses->ShowLineBloodBoss(std::max(HP, 0.0f), maxHP_);
}

Routine ChoSoi::Collapse() {
  const GameManager& game = Game();
  game.fxManager->ShowFxNoSpine01(0, skeletonAnimation->FindBone(gunBone2).position(), {1, 1});
  co_await Seconds(kBlastGap);
  game.fxManager->ShowFxNoSpine01(0, Origin(), {1, 1});
  co_await Seconds(kBlastGap);
  game.fxManager->ShowFxNoSpine01(0, boxCollider->object().position(), {1, 1});
  LevelCamera().Shake(CameraController::Explosion);
  game.hudManager->HideLineBoss();
  // Two gaps of 0.2 s have passed, so 4.6 s remain of the 5.
  co_await Seconds(kLongestDeath - 2 * kBlastGap);
  object().Switch(false);
}

}  // namespace game
