/*
 * Runs a ground boss that first trails the view and later fights in an arena. Before the fight one
 * routine alternates between idling, catching up and striking with the tail; InitBoss stops it and
 * hands over to the states that ChooseState picks. Apart from the hatching, an attack has a
 * lead-in, a loop and a lead-out, and each loop has its own end: the tail's callback, a count of
 * volleys or a count of clip loops. OnStartState sets up the targets and counters that the updates
 * then use.
 */
#include "bosses/super_spider/Boss_SuperSpider.h"

#include "bosses/frame/Stagecraft.h"
#include "bosses/parts/BongDinh.h"
#include "bosses/parts/HurtKorrin.h"
#include "bosses/super_spider/SkillDuoiBoss15.h"
#include "bosses/super_spider/SkillLuaBoss15.h"
#include "core/data/ReadTable.h"
#include "enemies/EnemyManager.h"
#include "enemies/roster/creatures/NhenNho.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "fx/LaserHandMade.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

using enum BossState::Role;
using enum BossState::Playing;

// Show reads a row by its state's number. The three parts of an attack must stay neighbours, since
// ChooseState goes from one to the next by adding 1.
constexpr BossState kStates[] = {
    {"tail-1"},
    {"tail-2", kAttack, kLoops},
    {"tail-3"},
    {"hatch", kAttack, kOnce, {"hatch"}},
    {"fire-1"},
    {"fire-2", kAttack, kLoops, {"spit"}},
    {"fire-3"},
    {"guns-1"},
    {"guns-2", kAttack, kLoops},
    {"guns-3"},
    {"die", kAside},
    {"hit", kAside},
    {"idle"},
    {"climb", kAttack},
    {"run", kMove, kLoops},
    {"run2", kMove, kLoops},
    {"descend"},
};

constexpr BossSettings kSettings{.states = kStates,
                                 .flinch = "hit",
                                 .quest = BossQuest{0, 3},
                                 .brings = {"GameObject/Enemies/NhenNho"}};

constexpr std::string_view kTail = "GameObject/Bosses/SkillDuoiBoss15";
constexpr std::string_view kFire = "GameObject/Bosses/SkillLuaBoss15";

// Units.
constexpr float kLag = 4;  // behind the middle of the view, at which it catches up
constexpr float kFar = 6;
constexpr float kRunRoom = 3;  // from the middle of the arena
constexpr float kUponTarget = 1;
constexpr float kHatchRoom = 5;  // from the middle of the arena
constexpr float kRayReach = 10;

constexpr float kRageBelow = 0.6f;  // of its health
constexpr float kTimeAway = 2;      // s
constexpr int kVolleys = 7;
constexpr float kBetweenVolleys = 0.2f;  // s
constexpr float kBeamTime = 0.1f;        // s
constexpr int kMuzzleFlash = 3;
constexpr float kSpidersInHealth = 20;
constexpr float kBallsInHealth = 50;

}  // namespace

Boss_SuperSpider::Boss_SuperSpider() : BossFrame(kSettings) {}

void Boss_SuperSpider::AtStart() {
  // In a fight already begun, this loop would play its clips over those of the states.
  if (!fighting()) StartRoutine(UpdateBeforeFighting());
}

Routine Boss_SuperSpider::UpdateBeforeFighting() {
  skeletonAnimation->timeScale = skeletonTimeScale;
  skeletonAnimation->Play(0, "idle", /*isLooping=*/true);
  co_await Until(IsGameRunning);
  const Enemy row = ReadTable<EnemyCharactor>({Data_Encrypt, Data_Decrypt}).enemy.at(0);
  float strikeAt = LevelTime() + timeReloadAttackWhenFollowKorrin;
  const auto lags = [this] { return Arena::Middle() - GetPosition().x > kLag; };
  while (true) {
    // Catching up comes first: a strike that falls due during the run follows it, as strikeAt
    // moves on only after a strike. With the middle at 20 it sets out from below 16 and then runs
    // all the way to 20.
    co_await Until([&] { return IsGameRunning() && (lags() || LevelTime() >= strikeAt); });
    if (lags()) {
      co_await CatchUp(2 * row.Speed);
    } else {
      co_await StrikeInPassing(Whole(pDamDuoi * row.Damage * damageFactor * GameMode::GetMode()));
      strikeAt = LevelTime() + timeReloadAttackWhenFollowKorrin;
    }
    skeletonAnimation->Play(0, "idle", /*isLooping=*/true);
  }
}

Routine Boss_SuperSpider::CatchUp(float speed) {
  Show(EState::Run);
  while (GetPosition().x < Arena::Middle()) {
    if (IsGameRunning()) object().SetPosition(GetPosition() + Vec2{speed * FrameTime(), 0});
    co_await NextFrame();
  }
}

Routine Boss_SuperSpider::StrikeInPassing(float damage) {
  Ref<TrackEntry> clip = Show(EState::Attack_Duoi_1);
  co_await Until([&] { return clip->isComplete(); });
  Show(EState::Attack_Duoi_2);
  StrikeWithTail(LocalSoldier().GetPosition(), damage, [this] { Show(EState::Attack_Duoi_3); });
  // The looping tail-2 completes as well, so the wait also asks for a clip that does not loop:
  // tail-3, shown by the callback.
  co_await Until([this] {
    const Ref<TrackEntry> now = skeletonAnimation->Entry(0);
    return !now->isLooping() && now->isComplete();
  });
}

Ref<TrackEntry> Boss_SuperSpider::Show(EState state) {
  const BossState& shown = kStates[static_cast<int>(state)];
  return skeletonAnimation->Play(0, shown.clip, shown.playing == kLoops);
}

void Boss_SuperSpider::InitBoss() {
  // A strike in passing may be half done; neither its routine nor its parts may reach into the
  // fight.
  StopRoutines();
  parts_.Clear();
  const GameMode& mode = GameMode::Instance();
  _level = mode.modePlay == GameMode::Boss_Mode ? mode.modeBossMode : mode.MODE;
  skeletonAnimation->timeScale = skeletonTimeScale;
  Expose(true);
  EnterNow(EState::XuatHien1);
}

Boss_SuperSpider::EState Boss_SuperSpider::ChooseState() {
  using enum EState;
  // Kept once set, so that regained health would not calm it.
  isCrazy_ |= HP < kRageBelow * MaxHP();
  if (isCrazy_) stagecraft::ShowRage(*skeletonAnimation);
  const auto anyAttack = [] {
    return std::array{Attack_Duoi_1, Attack_Nhen, Attack1_1, Attack4_1}[RandomBelow(0, 4)];
  };
  // A calm boss idles or runs and then uses nextAttack_, which goes round tail, fire, hatch and
  // guns. A raging one skips the pause: near its target it draws an attack at once, and far from
  // it it climbs away to come down in the middle.
  const auto afterAttack = [&](EState next) {
    nextAttack_ = next;
    const EState pause = ChangeStateToIdleOrRun();
    if (!isCrazy_) return pause;
    return pause == Idle ? anyAttack() : XuatHien1;
  };
  switch (state()) {
    case Attack_Duoi_3:
      return afterAttack(Attack1_1);
    case Attack1_3:
      return afterAttack(Attack_Nhen);
    case Attack_Nhen:
      return afterAttack(Attack4_1);
    case Attack4_3:
      return afterAttack(Attack_Duoi_1);
    case XuatHien1:
      return XuatHien2;
    case XuatHien2:
      return anyAttack();
    case Idle:
    case Run:
    case Run2:
      return nextAttack_;
    default:
      return EState{stateNumber() + 1};
  }
}

// With the boss at 2, a target at 7 gives Idle, one at 10 gives Run and one at -5 gives Run2.
Boss_SuperSpider::EState Boss_SuperSpider::ChangeStateToIdleOrRun() {
  const float way = TargetPosition().x - GetPosition().x;
  if (std::abs(way) < kFar) return EState::Idle;
  return way >= 0 ? EState::Run : EState::Run2;
}

void Boss_SuperSpider::OnStartState() {
  const float middle = Arena::Middle();
  // Done at each start of a state, as the last volley of the guns leaves its beams lit.
  HideBeams();
  switch (state()) {
    case EState::Attack_Duoi_2:
      StrikeWithTail(TargetPosition(), GetDamage(pDamDuoi), [this] { Advance(); });
      break;
    case EState::Attack4_2:
      volleys_ = 0;
      // Due at once, so that the first volley comes with the first update.
      timeToVolley_ = 0;
      break;
    case EState::Run:
      // With the middle at 0, a target at 7 is followed no further than 3.
      targetMove_ = std::min(TargetPosition().x, middle + kRunRoom);
      break;
    case EState::Run2:
      targetMove_ = std::max(TargetPosition().x, middle - kRunRoom);
      break;
    case EState::XuatHien2:
      object().SetPosition({middle, GetPosition().y});
      break;
    default:
      break;
  }
  BossFrame::OnStartState();
}

void Boss_SuperSpider::OnUpdateState(float deltaTime) {
  if (state() == EState::Run || state() == EState::Run2) RunOn(deltaTime);
  if (state() == EState::Attack4_2) Rake(deltaTime);
}

// targetMove_ was fixed at the start of the run, but the target's place is read anew, so the run
// also ends once he is within a unit.
void Boss_SuperSpider::RunOn(float deltaTime) {
  const bool isThere = stagecraft::StepToward(object(), targetMove_, cacheEnemy->Speed * deltaTime);
  if (isThere || std::abs(TargetPosition().x - GetPosition().x) < kUponTarget) Advance();
}

void Boss_SuperSpider::OnClipEvent(const std::string& /*name*/) {
  if (state() == EState::Attack_Nhen) CreateNhen();
  if (state() != EState::Attack1_2) return;
  CreateLua(GetSpeed(pSpeedLua));
  CreateLua(-GetSpeed(pSpeedLua));
}

// XuatHien1 is tested first, since its end drops the balls and starts a wait in place of the next
// state. Attack1_2 ends after _level + 2 loops; the other looping states are ended by RunOn, Rake
// or the tail's callback.
void Boss_SuperSpider::OnClipEnd() {
  if (state() == EState::XuatHien1) {
    CreateBongDinh();
    After(kTimeAway, [this] { Advance(); });
  } else if (state() == EState::Attack1_2 ? loops() >= _level + 2 : stateNow().playing == kOnce) {
    Advance();
  }
}

void Boss_SuperSpider::StrikeWithTail(Vec2 target, float damage, std::function<void()> done) {
  // Cast from a unit higher, so that the ray does not start in the ground on which the target
  // stands. With no ground in reach, the tail strikes at the target's own place.
  const auto ground = GroundBelow(target + Vec2{0, 1}, kRayReach, groundMask);
  parts_.Take<SkillDuoiBoss15>(kTail, ground.value_or(target)).Attack(damage, std::move(done));
}

// The beams go out once less than 0.1 s of the 0.2 s is left. Seven volleys span about 6 * 0.2 =
// 1.2 s, a little more in play, as the timer starts afresh and does not carry over what a frame
// overran.
void Boss_SuperSpider::Rake(float deltaTime) {
  timeToVolley_ -= deltaTime;
  if (timeToVolley_ < kBetweenVolleys - kBeamTime) HideBeams();
  if (timeToVolley_ > 0) return;
  timeToVolley_ = kBetweenVolleys;
  Shoot(*transGunL, *beamL, -1);
  Shoot(*transGunR, *beamR, 1);
  if (++volleys_ == kVolleys) Advance();
}

// Each volley lands a unit further from its feet.
void Boss_SuperSpider::Shoot(const SceneObject& gun, LaserHandMade& beam, float side) {
  Physics& physics = world().Get<Physics>();
  const Vec2 muzzle = gun.position();
  // The line from the gun to the feet gives the first point on the ground, which is then shifted
  // sideways. volleys_ runs from 0 to 6 here, so the last volley is aimed 6 units out.
  const auto ground = physics.CastRay(muzzle, GetPosition() - muzzle, kRayReach, groundMask);
  Vec2 impact = ground ? ground->point : GetPosition();
  impact.x += side * static_cast<float>(volleys_);
  const auto hit = physics.CastRay(muzzle, impact - muzzle, kRayReach, korrinMask);
  // The beam is cut short at him only when HurtKorrin answers true.
  if (hit && HurtKorrin(*hit->collider, GetDamage(pDamGun))) impact = hit->point;
  beam.OnShow(0, muzzle, impact);
  ShowExplosion(kMuzzleFlash, muzzle);
  Game().fxManager->ShowExplosion1(impact);
}

void Boss_SuperSpider::HideBeams() {
  beamL->Off();
  beamR->Off();
}

void Boss_SuperSpider::CreateLua(float speed) {
  parts_.Take<SkillLuaBoss15>(kFire, luaTransform->position()).Run(GetDamage(pDamLua), speed);
}

void Boss_SuperSpider::CreateNhen() {
  for (int spider = 0; spider < _level + 2; ++spider) {
    const Vec2 above = Arena::Bounds().Center() + Vec2{RandomReal(-kHatchRoom, kHatchRoom), 0};
    // With no ground below the place drawn, that spider is left out.
    if (const auto ground = GroundBelow(above, kRayReach, groundMask))
      EnemyManager::Instance()->CreateMiniSpider(GetDamage(pDamNhenNho),
                                                 Whole(MaxHP() / kSpidersInHealth),
                                                 GetSpeed(pSpeedNhenNho), *ground);
  }
}

void Boss_SuperSpider::CreateBongDinh() {
  const Rect arena = Arena::Bounds();
  const int balls = 2 * _level + 4;
  for (int ball = 0; ball < balls; ++ball) {
    // The middle of each ball's equal share of the width: 4 balls over 16 units start at 2, 6, 10
    // and 14.
    const float across = (static_cast<float>(ball) + 0.5f) / static_cast<float>(balls);
    const Vec2 start{Lerp(arena.min.x, arena.max.x, across), LevelCamera().viewPos.maxY + 1};
    parts_.Take<BongDinh>(BongDinh::kTemplate, start)
        .InitObject(Whole(MaxHP() / kBallsInHealth), cacheEnemy->Damage, 2 * cacheEnemy->Speed,
                    start);
  }
}

void Boss_SuperSpider::Disarm() {
  HideBeams();
  // The spiders come from the EnemyManager and not from parts_, so they are sought in the world.
  for (const Ref<NhenNho>& spider : world().FindAll<NhenNho>()) BossParts::Burst(*spider);
  BossFrame::Disarm();
}

void Boss_SuperSpider::Fall() {
  // Undoes skeletonTimeScale, so that the clip of its death runs at its own pace.
  skeletonAnimation->timeScale = 1;
  EnterNow(EState::Die);
}

Routine Boss_SuperSpider::DeathSequence() {
  constexpr auto kShake = CameraController::GrenadePlayer;
  const std::vector<stagecraft::DeathBlast> blasts = {
      {luaTransform, {0, 1}, 0.15f, 1, kShake}, {transGunL, {}, 0.15f, 1, kShake},
      {transGunR, {}, 0.15f, 1, kShake},        {luaTransform, {}, 0.2f, 1, kShake},
      {luaTransform, {2, 0}, 0.25f, 1, kShake}, {luaTransform, {-2, 0}, 0.3f, 1, kShake},
      {luaTransform, {0, -1}, 0, 1, kShake}};
  // The level ends when the blasts are over, not with the clip.
  co_await stagecraft::ShowBlasts(blasts);
  EndLevel();
}

}  // namespace game
