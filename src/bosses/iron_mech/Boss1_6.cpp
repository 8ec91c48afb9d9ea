/*
 * Drives a boss that rises from the ground and then goes from attack to attack, each chosen by the
 * one before it and by the health left. `ChooseState` names the next state, `OnStartState` readies
 * it, clip events set off its blows, beam, bullets and balls, and `OnClipEnd` moves on. Damage and
 * speed are looked up by the current state at the moment something is launched. `isBegin_` holds
 * the round back until the rise is over, and `isCrazy_` removes the pause after some of the
 * attacks.
 */
#include "bosses/iron_mech/Boss1_6.h"

#include "bosses/frame/Stagecraft.h"
#include "bosses/iron_mech/BulletBoss1_6.h"
#include "bosses/iron_mech/LaserBoss1_6.h"
#include "bosses/parts/BongDinh.h"
#include "bosses/parts/HandBoss1_6.h"
#include "enemies/boxes/BoxBoss1_3.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "fx/AudioController.h"
#include "gameplay/GameMode.h"
#include "level/InLevel.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"
#include "multiplayer/match/CoOpManager.h"

namespace game {
namespace {

using enum BossState::Role;
using enum BossState::Playing;

// The rows stand in the order of `E_State`, as does `kSkills` further down; a new state needs a
// place in all three. The names in braces are the clip events that `OnClipEvent` answers.
constexpr BossState kStates[] = {
    {"attack1", kAttack, kOnce, {"attack1", "of"}},
    {"attack3", kAttack, kOnce, {"attack3", "da3", "of"}},
    {"attack4", kAttack, kOnce, {"attack4", "da4", "of"}},
    {"attack2-1", kAttack, kOnce, {"attack2"}},
    {"attack2-2", kAttack, kOnce, {"attack2"}},
    {"attack5-1"},
    {"attack5-2", kAttack, kLoops, {"attack5"}},
    {"attack5-3"},
    {"attack6-1"},
    {"attack6-2", kAttack, kOnce, {"attack6"}},
    {"attack6-3"},
    {"die", kAside},
    {"hit", kAside},
    {"idle", kMove, kLoops},
};

constexpr BossSettings kSettings{
    .states = kStates, .flinch = "hit", .inCoOp = {.damage = 3}, .quest = BossQuest{0, 2}};

// At 2 units/s this height takes about 5.6 s.
constexpr float kRiseHeight = 11.15f;  // units
constexpr float kRiseSpeed = 2;        // units/s
constexpr float kIdleHaste = 1.5f;
constexpr float kRageBelow = 0.5f;  // of its health

constexpr float kViewSize = 8;
constexpr float kViewDeeper = 1.5f;  // units: lifts the ground out from under the buttons
constexpr float kZoomDelay = 1;      // s
constexpr float kZoomTime = 3;       // s
constexpr float kViewOffset = -0.5f;

constexpr float kSweepTime = 3;  // s
constexpr float kLaserShare = 0.5f;

constexpr std::string_view kBullet = "GameObject/Bosses/BulletBoss1_6";
constexpr int kFanBullets = 7;
// Seven bullets 22.5 apart span 135 degrees, from 202.5 to 337.5, with the fourth at 270.
constexpr float kFanStart = 202.5f;  // degrees
constexpr float kFanGap = 22.5f;     // degrees
constexpr float kFanTurn = 2.5f;     // degrees from volley to volley, for each step of difficulty

constexpr float kBallSpan = 12;     // units
constexpr float kBallStray = 0.3f;  // units
constexpr float kBallRise = 3.5f;   // units
constexpr float kBallsInHealth = 70;

}  // namespace

Boss1_6::Boss1_6() : BossFrame(kSettings) {}

// The object starts `kRiseHeight` below the place where it fights. Idle serves as the state during
// the rise; the first attack waits for `Rise` to finish.
void Boss1_6::InitBoss() {
  posBegin_ = GetPosition() + Vec2{0, kRiseHeight};
  EnterNow(E_State::Idle);
  object().Child("Rumble")->SetPosition(posBegin_);
  object().Child("Rumble")->Switch(true);
  LevelCamera().Shake(CameraController::GrenadePlayer);
  const GameMode::ModePlay mode = GameMode::Instance().modePlay;
  if (mode != GameMode::Boss_Mode && mode != GameMode::PvpMode)
    After(kZoomDelay, [this] { FixCamera(); });
}

void Boss1_6::StopSound() { AudioController::Instance().StopSound(); }

void Boss1_6::FixCamera() {
  // Only the first call gets past this; later ones leave the camera alone.
  if (std::exchange(isFixCamera_, true)) return;
  Arena::Show({Arena::Middle(), Arena::Bounds().min.y - kViewDeeper}, kViewSize, kZoomTime);
  LevelCamera().rig->followOffset.y = kViewOffset;
}

void Boss1_6::UpdateBoss(float deltaTime) {
  if (!isBegin_) Rise(deltaTime);
  BossFrame::UpdateBoss(deltaTime);
  // The laser has no `OnUpdate` of its own, so its sweep moves only through this call.
  laserBoss->UpdateObject(deltaTime);
}

void Boss1_6::Rise(float deltaTime) {
  LevelCamera().Shake(CameraController::BulletPlayer);
  object().SetPosition(MovedToward(GetPosition(), posBegin_, kRiseSpeed * deltaTime));
  // Put back in each frame of the rise, so that it stays at the spot while the body moves.
  object().Child("Rumble")->SetPosition(posBegin_);
  // The exact comparison relies on `MovedToward` ending on the target itself and not stepping past
  // it.
  if (GetPosition() != posBegin_) return;
  isBegin_ = true;
  skeletonAnimation->sortingLayer = "Gameplay";
  skeletonAnimation->sortingOrder = 0;
  Expose(true);
  // Leaves Idle for the first attack. `attack_` still has its initial value, `BongDuoi_1`, so that
  // is a slam.
  Advance();
}

// Above 5/7 of health the round is slam, volleys, laser. Down to 3/7 it is slam, volleys, sweep,
// clasp, laser. Below that it is slam, volleys, sweep, laser, clasp, balls.
Boss1_6::E_State Boss1_6::Successor(E_State attack, float health) {
  using enum E_State;
  const auto byHealth = [health](E_State high, E_State middle, E_State low) {
    // Both limits are strict: health of exactly 5/7 already counts as middle, and exactly 3/7 as
    // low.
    return health > 5.0f / 7 ? high : health > 3.0f / 7 ? middle : low;
  };
  switch (attack) {
    case Dam:
      return Fire_1;
    case Dam_quet:
      return byHealth(Dam, Om, Laser1);
    case Om:
      return byHealth(Dam, Laser1, BongDuoi_1);
    case Laser1:
    case Laser2:
      return byHealth(Dam, Dam, Om);
    case Fire_1:
      return byHealth(Laser1, Dam_quet, Dam_quet);
    default:
      return Dam;
  }
}

// `Successor` names only `Laser1`. A target to the left turns it into `Laser2`, so that the beam
// starts on the target's side.
Boss1_6::E_State Boss1_6::NextAttack() const {
  const E_State next = Successor(attack_, HP / MaxHP());
  return next == E_State::Laser1 && TargetPosition().x < GetPosition().x ? E_State::Laser2 : next;
}

Boss1_6::E_State Boss1_6::ChooseState() const {
  using enum E_State;
  switch (state()) {
    case Fire_1:
    case Fire_2:
    case BongDuoi_1:
    case BongDuoi_2:
      // Volleys and balls run through three states in a row, so their enum values must stay next
      // to each other.
      return E_State{stateNumber() + 1};
    case Dam:
    case Dam_quet:
    case Om:
    case BongDuoi_3:
      // Once enraged it goes straight to the next attack here. After a laser or `Fire_3` the
      // default case still gives it an idle pause.
      return isCrazy_ ? NextAttack() : Idle;
    case Idle:
      return NextAttack();
    default:
      return Idle;
  }
}

void Boss1_6::OnStartState() {
  using enum E_State;
  // Only the first state of an attack is noted. Idle, a flinch or the later parts of an attack
  // leave `attack_` as it was, so the round carries on from there. The comparison needs `Fire_1`
  // to stay behind the other single-state attacks in the enum.
  if (state() <= Fire_1 || state() == BongDuoi_1) attack_ = state();
  if (state() == Fire_1) ChangeFireType();
  // A state cut short may not have reached its "of" event, which would leave the fists able to
  // hurt.
  LowerHands();
  skeFxDa->flipX = state() == Laser2;
  skeletonAnimation->timeScale = state() == Idle ? kIdleHaste : 1;
  ShowWarnings(state() == Dam);  // they keep that pace
  BossFrame::OnStartState();
}

void Boss1_6::OnClipEvent(const std::string& name) {
  if (name == "attack1" || name == "attack4") Strike(2);
  // The sweep uses `handsBoss[0]` alone, the slam and the clasp both hands.
  if (name == "attack3") Strike(1);
  if (name == "of") LowerHands();
  if (name == "da3") skeFxDa->Play(0, "sweep");
  if (name == "da4") skeFxDa->Play(0, "clasp");
  if (name == "attack2") Sweep();
  if (name == "attack5") Fire();
  if (name == "attack6") FireBong();
}

void Boss1_6::OnClipEnd() {
  // `Fire_2` loops, so it is left only after enough volleys: at `_level` 1, two fans or four aimed
  // shots. Before the fight has begun, the end of a clip changes nothing.
  const int volleys = (_level + 1) * (isAiming_ ? 2 : 1);
  if (isBegin_ && (state() != E_State::Fire_2 || fireCount_ >= volleys)) Advance();
}

void Boss1_6::Strike(size_t hands) {
  for (size_t i = 0; i < hands; ++i) {
    // The damage is set before the collider goes on, so that the first touch already deals that of
    // this attack. `hands` may be 2 at most.
    handsBoss[i]->SetDamage(GetDamage());
    handsBoss[i]->col->Switch(true);
  }
  LevelCamera().Shake(CameraController::GrenadePlayer);
}

void Boss1_6::LowerHands() {
  for (const Ref<HandBoss1_6>& hand : handsBoss) hand->col->Switch(false);
}

void Boss1_6::ShowWarnings(bool areShown) {
  for (const Ref<SceneObject>& warning : objWarning) warning->Switch(areShown);
}

void Boss1_6::Sweep() {
  // With `laserStartX` at 6, `Laser1` sweeps from 6 to -6 and `Laser2` the other way, 12 units in
  // 3 s.
  const float from = state() == E_State::Laser1 ? laserStartX : -laserStartX;
  laserBoss->damage = GetDamage() * kLaserShare;
  laserBoss->ActiveLaser(kSweepTime, from, -from);
  skeFxDa->Play(0, "laser");
}

void Boss1_6::ChangeFireType() {
  // Called once for each `Fire_1`, so aimed shots and fans take turns. The flag starts as true,
  // which makes the first round a fan.
  isAiming_ = !isAiming_;
  fireCount_ = 0;
}

void Boss1_6::Fire() {
  if (isAiming_) {
    FireTargetKorrin();
  } else {
    // The count is 0 at the first volley, so the fans turn around the middle one: at `_level` 2
    // they start at 197.5, 202.5 and 207.5 degrees. At `_level` 0 they don't turn.
    const float first = kFanStart + kFanTurn * static_cast<float>(_level * (fireCount_ - 1));
    for (int i = 0; i < kFanBullets; ++i)
      CreateBullet(DirectionOf(first + kFanGap * static_cast<float>(i)));
  }
  ++fireCount_;
}

void Boss1_6::FireTargetKorrin() { CreateBullet(TargetOrigin() - firePoint->position()); }

void Boss1_6::CreateBullet(Vec2 direction) {
  BulletBoss1_6& bullet = parts_.Take<BulletBoss1_6>(kBullet, firePoint->position());
  bullet.InitObject();
  // Aimed bullets fly twice as fast as those of a fan.
  bullet.SetValue(firePoint->position(), direction, GetDamage(), GetSpeed() * (isAiming_ ? 2 : 1));
}

void Boss1_6::FireBong() {
  const Vec2 start = fireBongPoint->position();
  // One stray shifts the whole row, so the gaps stay equal. Five balls aim at 6 and 3 units left
  // of the middle, the middle, and 3 and 6 units right of it.
  Vec2 target{Arena::Middle() - kBallSpan / 2 + RandomReal(-kBallStray, kBallStray),
              start.y + kBallRise};
  for (int ball = 0; ball < numberBong; ++ball) {
    parts_.Take<BongDinh>(BongDinh::kTemplate, start)
        .InitObject(Whole(MaxHP() / kBallsInHealth), GetDamage(), GetSpeed(), target);
    // The `max` keeps a single ball from dividing by zero.
    target.x += kBallSpan / static_cast<float>(std::max(numberBong - 1, 1));
  }
}

int Boss1_6::GetSkillIdOfState(E_State state) {
  // Indexed by `E_State`; both lasers share skill 1. The zeros for Die, Hit and Idle keep the
  // lookup in range.
  constexpr int kSkills[] = {0, 2, 3, 1, 1, 4, 4, 4, 5, 5, 5, 0, 0, 0};
  return kSkills[static_cast<int>(state)];
}

float Boss1_6::GetDamage() const {
  return Whole(ratioDamages[GetSkillIdOfState(state())] * cacheEnemy->Damage);
}

float Boss1_6::GetSpeed() const {
  return Whole(ratioSpeed[GetSkillIdOfState(state())] * cacheEnemy->Speed);
}

void Boss1_6::OnHit() {
  // The flag is only ever added to, so the rage stays even if health should rise again.
  isCrazy_ |= HP < kRageBelow * MaxHP();
  if (isCrazy_) stagecraft::ShowRage(*skeletonAnimation);
  BossFrame::OnHit();
}

void Boss1_6::Disarm() {
  // The beam runs on its own flag and not on the state, so leaving the attack would not end it.
  laserBoss->InActive();
  LowerHands();
  BossFrame::Disarm();
}

// It sinks behind the ground, out of which it came.
void Boss1_6::Fall() {
  constexpr int kBehindGround = -11;
  // The tracks are emptied before Die is entered; the other way round, the death clip would be
  // cleared too.
  skeFxDa->ClearAll();
  skeletonAnimation->ClearAll();
  skeletonAnimation->sortingLayer = "Forceground";
  skeletonAnimation->sortingOrder = kBehindGround;
  EnterNow(E_State::Die);
}

// Each set of blasts is awaited before the next: hands, trunk, core. The lists live in the routine
// itself and so last through its waits. The level ends after the core, and the trunk bursts once
// more after that.
Routine Boss1_6::DeathSequence() {
  constexpr auto kShake = CameraController::GrenadePlayer;
  const Ref<SceneObject> box = boxBoss.at(0)->object();
  const std::vector<stagecraft::DeathBlast> hands = {{handsBoss[0]->object(), {}, 0.15f, 2, kShake},
                                                     {handsBoss[1]->object(), {}, 0.25f, 2}};
  const std::vector<stagecraft::DeathBlast> trunk = {{box, {0, -2}, 0.25f, 2, kShake},
                                                     {box, {-2, 0}, 0.15f, 2, kShake},
                                                     {box, {2, 0}, 0.25f, 2},
                                                     {firePoint, {}, 0.5f, 2, kShake},
                                                     {firePoint, {}, 0.25f, 2, kShake}};
  const std::vector<stagecraft::DeathBlast> core = {{firePoint, {0, -2}, 0.5f, 2, kShake},
                                                    {box, {}, 0, 3, kShake}};
  co_await stagecraft::ShowBlasts(hands);
  co_await stagecraft::ShowBlasts(trunk);
  co_await stagecraft::ShowBlasts(core);
  EndLevel();
  co_await Seconds(0.25f);
  co_await stagecraft::ShowBlasts(trunk);
}

void Boss1_6::OnClipEndWhenDead(const TrackEntry& /*entry*/) {
  if (GameMode::Instance().modePlay == GameMode::CoOpMode) CoOpManager::Instance()->EndOfGame(true);
}

}  // namespace game
