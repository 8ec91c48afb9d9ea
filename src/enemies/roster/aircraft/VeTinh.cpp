/*
 * Drives a hanging enemy that patrols between two points, sweeps a beam below it and attacks
 * whoever the beam finds. EachFrame wakes it once the player is near enough, then OnUpdate begins
 * a state on its first frame and runs it on later ones. Shine serves both the scan and the burn:
 * it draws the beam and returns whom it touches. Finding the player starts the attack; from there
 * the ends of clips lead through the three attack states and back to patrol.
 */
#include "enemies/roster/aircraft/VeTinh.h"

#include "core/data/AtLevel.h"
#include "core/data/TagString.h"
#include "enemies/LevelGrowth.h"
#include "enemies/Owner.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Physics.h"
#include "fx/LaserHandMade.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameState.h"

namespace game {
namespace {

using namespace battlefield;

enum Track { kBody, kHit };
enum Beam { kScanning, kBurning };
constexpr float kBeamLength = 10;  // units
constexpr int kBurns = 5;          // plays of its clip in an attack
constexpr int kNoKind = -1;
constexpr int kBlast = 5;

}  // namespace

void VeTinh::EachFrame() {
  Pause(!IsGameRunning());
  if (!IsGameRunning() || State == DIE) return;
  if (!isInit && std::abs(GetPosition().x - PlayerPosition().x) <=
                     AtLevel(data->datas, StrengthRow(level)).maxVision)
    Init();
  OnUpdate(FrameTime());
}

void VeTinh::Init() {
  BeginLife(level);
  ID = kNoKind;
  startPos_ = GetPosition();
  targetX_ = startPos_.x + protectRange;
  time_ = timeReload_ = 0;
  state_ = EState::Run;
  changeState_ = false;
  laser->DisableEff();
}

void VeTinh::OnUpdate(float deltaTime) {
  if (!isInit) return;
  SetListed(*this, isInCamera);
  if (!std::exchange(changeState_, true)) return StartState();
  if (state_ == EState::Attack2) {
    // The damage is per second here: 10 over a frame of 0.02 s takes 0.2.
    if (const Ref<IHealth> burnt = Shine(deltaTime))
      burnt->AddHealthPoint(-cacheEnemy->Damage * deltaTime, EWeapon::NONE);
  } else if (state_ == EState::Run) {
    Patrol(deltaTime);
    // Shine comes first in the test because it also draws the beam, which must show while the
    // reload still runs.
    if (Shine(deltaTime) && timeReload_ <= 0) ChangeState();
  }
  timeReload_ -= deltaTime;
}

void VeTinh::StartState() {
  const bool shines = state_ == EState::Run || state_ == EState::Attack2;
  laser->Off();
  laser->SetMainMaterials(state_ == EState::Run ? kScanning : kBurning);
  if (state_ == EState::Attack2) {
    laser->ActiveEff();
  } else {
    laser->DisableEff();
  }
  attackCount_ = 0;
  // The reload is set as the last attack state begins, so that state's own length counts towards
  // it.
  if (state_ == EState::Attack3) timeReload_ = cacheEnemy->Time_Reload_Attack;
  PlayAnim(static_cast<int>(state_), kBody, /*loop=*/shines);
}

void VeTinh::Patrol(float deltaTime) {
  time_ += deltaTime;
  const float x = MovedToward(GetPosition().x, targetX_, cacheEnemy->Speed * deltaTime);
  // time_ advances only on patrol, so after an attack the bobbing resumes where it stopped.
  // moveType must be a valid index into curves.
  object().SetPosition({x, startPos_.y + curves.at(moveType).At(time_)});
  if (x == targetX_) ResetTargetX();
}

void VeTinh::ResetTargetX() {
  // With a start at 10 and a range of 3 the target alternates between 13 and 10. The comparison
  // can be exact because both ends are always computed from the same values.
  targetX_ = targetX_ == startPos_.x ? startPos_.x + protectRange : startPos_.x;
}

Ref<IHealth> VeTinh::Shine(float deltaTime) {
  const auto hit = world().Get<Physics>().CastRay(GetPosition(), {0, -1}, kBeamLength, checkMask);
  laser->OnShow(deltaTime, laserPointTrans->position(),
                hit ? hit->point : GetPosition() - Vec2{0, kBeamLength});
  // Anything else in checkMask still cuts the beam short, but yields null and so shields the
  // player.
  return hit && TagOf(*hit->collider) == TagString::KORRIN ? FindOwner<IHealth>(*hit->collider)
                                                           : nullptr;
}

void VeTinh::ChangeState() {
  using enum EState;
  state_ = state_ == Run       ? Attack1
           : state_ == Attack1 ? Attack2
           : state_ == Attack2 ? Attack3
                               : Run;
  changeState_ = false;
}

void VeTinh::OnComplete(int state) {
  if (EState{state} != state_ || state_ == EState::Run) return;
  // The count goes up only in Attack2, whose clip loops; the other attack states end after one
  // play.
  if (state_ != EState::Attack2 || ++attackCount_ == kBurns) ChangeState();
}

void VeTinh::Hit(float) {
  if (JustDied()) {
    Die(/*isKorrin=*/true);
  } else {
    PlayAnim(static_cast<int>(EState::Hit), kHit);
  }
}

void VeTinh::Die(bool isKorrin) {
  state_ = EState::Die;
  SetDie();
  CalculatorToDie(isKorrin, /*isTrucker=*/false);
  object().Switch(false);
  ShowExplosion(kBlast, GetPosition());
}

}  // namespace game
