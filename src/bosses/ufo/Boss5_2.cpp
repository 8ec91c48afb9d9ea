/*
 * Runs the UFO as a ring of timed states: after the approach come volleys, small ships, a rest and
 * the beam, over and over until it falls. Entering a state or a clip event starts a routine or a
 * timer, and that calls Advance at its end. Hits on the unit boxes come back through OnHitDamge to
 * HurtUnit, which keeps the health by unit and passes the loss on to the ship. Marks and bolts
 * read the same health array, so a wreck drops out of the salvos.
 */
#include "bosses/ufo/Boss5_2.h"

#include "bosses/BossManager.h"
#include "bosses/frame/Omen.h"
#include "bosses/parts/Flight.h"
#include "bosses/ufo/MiniBoss5_2.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/motion/Tween.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameState.h"
#include "player/BaseCharactor.h"

namespace game {
namespace {

using enum BossState::Role;
using enum BossState::Playing;

// The rows stand in the order of EState, as the state number is cast straight to it: Set plays
// Attack02, Mini plays Attack01.
constexpr BossState kStates[] = {
    {"Arrive", kMove, kLoops},
    {"Attack02", kAttack, kLoops},
    {"Attack01", kAttack, kOnce, {"Attack01"}},
    {"Idle", kMove, kLoops},
    {"Attack03", kAttack, kOnce, {"Attack03"}},
    {"Death_body", kAside},
};

constexpr BossSettings kSettings{.states = kStates,
                                 .inPvp = {.damage = 5},
                                 .quest = BossQuest{4, 1},
                                 .brings = {"GameObject/Enemies/MiniBoss5_2"}};

// The cockpit's Hit plays on kFire, which leaves the looping rage clip on kOver running.
enum Track { kBase, kFire, kOver };

constexpr float kArrivalSpeed = 1;      // units/s
constexpr float kSway = 0.75f;          // units to each side
constexpr float kSwayPace = 0.35f;      // crossings a second
constexpr float kReturnHaste = 0.035f;  // a second: each frame takes a larger share of the way

// Units 5 and 7 are in neither salvo; they fire in the sweep that follows.
constexpr int kSalvos[][3] = {{0, 2, 4}, {1, 3, 6}};
constexpr float kFirstMarks = 0.3f;    // s before the first salvo
constexpr float kBoltWarning = 0.28f;  // s
constexpr float kBoltTime = 0.21f;
constexpr float kAfterVolleys = 1.1f;
constexpr float kBeforeShips = 0.2f;
constexpr float kAfterShips = 2.467f;
constexpr float kRestTime = 1.34f;
constexpr float kSuctionTime = 2.1f;
constexpr float kAfterSuction = kFirstMarks;
constexpr float kHangarHeight = 3;  // units

constexpr int kRageAtLosses = 3;
constexpr int kRageShips = 4;
constexpr float kRageHaste = 0.3f;  // s less between volleys
constexpr float kRageGrip = 0.25f;

constexpr int kBlast = 5;
constexpr float kBetweenBlasts = 0.3f;  // s
constexpr float kCrashDepth = 3.4f;     // units below where it hovers
constexpr float kCrashTime = 1.8f;      // s, before the result covers it

}  // namespace

Boss5_2::Boss5_2() : BossFrame(kSettings) {}

void Boss5_2::InitBoss() {
  // Whole health per unit makes the ship's total exactly eight shares: 1003 gives 125 a unit and
  // 1000 in all. The minimum of 1 keeps a unit from starting dead, so 5 becomes 8.
  hpPerOneUnit_ = std::max(std::floor(HP / kUnits), 1.0f);
  HP = cacheEnemy->HP = hpPerOneUnit_ * kUnits;
  listHpUnitBoss_.fill(hpPerOneUnit_);
  for (int unit = 0; unit < kUnits; ++unit) {
    BoxUnit& box = *listBoxUnit[unit];
    // The hit callback returns this number, so it must be the unit's place in the arrays.
    box.Id = unit;
    box.InitEnemy(HP);
    box.isInCamera = true;
    box.OnHitDamage = [this](int id, float damage) { OnHitDamge(id, damage); };
    battlefield::SetListed(box, true);
    listSet[unit]->OnSkillSet = [this](IHealth& victim) {
      victim.AddHealthPoint(-GetDamage(Skill::Set), EWeapon::NONE);
    };
  }
  EnterNow(EState::Arrive);
}

// Takes Set or Hut: the ratios end there, and at() throws for Mini, whose ships carry their own
// damage.
float Boss5_2::GetDamage(Skill skill) const {
  return Whole(ratioDamages.at(static_cast<size_t>(skill)) * cacheEnemy->Damage);
}

// Hut wraps to Set, which leaves out Arrive and keeps the round from running on into Die; Fall
// enters that one.
int Boss5_2::NextState() {
  return state() == EState::Hut ? static_cast<int>(EState::Set) : stateNumber() + 1;
}

void Boss5_2::OnStartState() {
  BossFrame::OnStartState();
  stateTime_ = 0;
  if (state() == EState::Set) StartRoutine(Volleys());
  if (state() == EState::Idle) After(kRestTime, [this] { Advance(); });
  if (state() != EState::Mini && state() != EState::Hut) return;
  // Wrecks are passed over, so they keep looping their Idle_Death clip.
  cockpit->Play(kFire, stateNow().clip);
  for (int unit = 0; unit < kUnits; ++unit)
    if (listHpUnitBoss_[unit] > 0) skeletonAnimations[unit]->Play(kFire, stateNow().clip);
}

void Boss5_2::OnUpdateState(float deltaTime) {
  stateTime_ += deltaTime;
  if (state() == EState::Arrive) {
    flight::MoveToward(object(), posBegin, kArrivalSpeed * deltaTime);
    const float secondsLeft = Distance(GetPosition(), posBegin) / kArrivalSpeed;
    // This runs in each of the last frames, but Mark passes over a unit whose mark is still
    // counting.
    if (secondsLeft < kFirstMarks) MarkFirstSalvo(secondsLeft);
    if (GetPosition() == posBegin) Advance();
  } else if (state() == EState::Set) {
    // The half starts the sway in the middle, so the hull does not jump. It is 0.75 units off
    // after 0.5 / 0.35 = 1.43 s, then turns back.
    const float across = PingPong(0.5f + kSwayPace * stateTime_, 1);
    object().SetPosition(posBegin + Vec2{Lerp(-kSway, kSway, across), 0});
  } else if (state() == EState::Mini) {
    // At 50 frames a second the share is 0.02 in the first frame and about 0.09 after 2 s, so the
    // ship eases back from wherever the sway left it.
    const float share = deltaTime + kReturnHaste * (stateTime_ - deltaTime);
    object().SetPosition(Lerp(GetPosition(), posBegin, share));
  }
}

void Boss5_2::OnClipEvent(const std::string& name) {
  if (name == "Attack01") StartRoutine(LaunchShips());
  if (name == "Attack03") StartRoutine(Suck());
}

// The mark is timed to match Bolt. With 0.8 s to the shot the lead is 1.08 s and the life 1.29 s:
// the bolt switches on at 0.8 + 0.28 and off 0.21 s later.
void Boss5_2::Mark(int unit, float secondsToShot) {
  Omen& omen = *skeletonAnimations[unit]->object().Child("Omen")->Find<Omen>();
  const bool isMarked = omen.object().isActive() && omen.SecondsToStrike() > 0;
  if (listHpUnitBoss_[unit] <= 0 || isMarked) return;
  omen.object().Switch(false);  // that of its last bolt
  omen.lead = secondsToShot + kBoltWarning;
  omen.life = omen.lead + kBoltTime;
  omen.object().Switch(true);
}

void Boss5_2::MarkFirstSalvo(float secondsToShot) {
  for (const int unit : kSalvos[0]) Mark(unit, secondsToShot);
}

// With no living unit from here on it gives the last one, dead or not; Mark ignores a dead one.
int Boss5_2::WholeUnitFrom(int unit) const {
  while (unit < kUnits - 1 && listHpUnitBoss_[unit] <= 0) ++unit;
  return unit;
}

// With all units alive and no rage, the salvos fire at 0 and 0.8 s, the sweep starts at 1.6 s with
// 0.4 s a step, unit 7 fires at 4.4 s and the state ends at 5.5 s. Each group is marked one
// interval ahead; the first was marked before this state began. A dead unit costs the sweep no
// time.
Routine Boss5_2::Volleys() {
  for (const int unit : kSalvos[0]) PlayAnimationSet(unit);
  for (const int unit : kSalvos[1]) Mark(unit, timeSetOne_);
  co_await Seconds(timeSetOne_);
  for (const int unit : kSalvos[1]) PlayAnimationSet(unit);
  Mark(WholeUnitFrom(0), timeSetOne_);
  co_await Seconds(timeSetOne_);
  for (int unit = 0; unit < kUnits - 1; ++unit) {
    if (!PlayAnimationSet(unit)) continue;
    Mark(WholeUnitFrom(unit + 1), timeSetOne_ / 2);
    co_await Seconds(timeSetOne_ / 2);
  }
  PlayAnimationSet(kUnits - 1);
  co_await Seconds(kAfterVolleys);
  Advance();
}

bool Boss5_2::PlayAnimationSet(int unit) {
  if (listHpUnitBoss_[unit] <= 0) return false;
  // A unit marked earlier still has 0.28 s to run, so this leaves it alone. One that was not
  // announced gets that much warning here.
  Mark(unit, 0);
  skeletonAnimations[unit]->Play(kFire, "Attack02");
  StartRoutine(Bolt(unit));
  return true;
}

Routine Boss5_2::Bolt(int unit) {
  co_await Seconds(kBoltWarning);
  // The health is asked again because the unit may have been shot down during the warning.
  listSet[unit]->object().Switch(listHpUnitBoss_[unit] > 0);
  co_await Seconds(kBoltTime);
  listSet[unit]->object().Switch(false);
}

Routine Boss5_2::LaunchShips() {
  co_await Seconds(kBeforeShips);
  for (int ship = 0; ship < numberMiniBossPerOne; ++ship) CreateMiniBoss();
  co_await Seconds(kAfterShips);
  Advance();
}

void Boss5_2::CreateMiniBoss() {
  const Vec2 hangar = GetPosition() + Vec2{0, kHangarHeight};
  MiniBoss5_2& ship = parts_.Take<MiniBoss5_2>(MiniBoss5_2::kTemplate, hangar);
  // InitEnemy reads both the target and the record, so they must be set before it.
  ship.targetMove = GetPosition() + Vec2{RandomReal(-2, 2), RandomReal(0, 1)};
  ship.cacheEnemyData = std::make_shared<EnemyDataInfo>(
      EnemyDataInfo{.level = static_cast<int>(ship.data->datas.size()) - 1,
                    .pos_x = hangar.x,
                    .pos_y = hangar.y});
  ship.InitEnemy(/*isMiniBoss=*/true);
}

Routine Boss5_2::Suck() {
  hutCollider->object().Switch(true);
  co_await Seconds(kSuctionTime);
  hutCollider->object().Switch(false);
  // The marks go up as the beam goes off. The wait equals their lead, so whoever is released has
  // 0.3 + 0.28 = 0.58 s to step aside.
  MarkFirstSalvo(kAfterSuction);
  for (const Ref<BaseCharactor>& korrin : Game().ListKorrin)
    if (korrin) korrin->UnFreeze();
  co_await Seconds(kAfterSuction);
  Advance();
}

// A refilled box cannot run out of health by itself. During Arrive the hit goes no further.
void Boss5_2::OnHitDamge(int unit, float damage) {
  listBoxUnit[unit]->HP = MaxHP();  // only the ship's account counts
  if (state() != EState::Arrive) HurtUnit(unit, damage, listBoxUnit[unit]->lastWeapon);
}

// Losses are negative, and a gain does nothing. With 125 a unit, -300 takes 125, 125 and 50 from
// the first three; a dead unit's share is zero.
void Boss5_2::AddHealthPoint(float hp, EWeapon weapon) {
  for (int unit = 0; unit < kUnits && hp < 0; ++unit) {
    const float share = std::max(hp, -listHpUnitBoss_[unit]);
    HurtUnit(unit, share, weapon);
    hp -= share;
  }
}

// The bar shows the unit that was hit last.
void Boss5_2::HurtUnit(int unit, float damage, EWeapon weapon) {
  float& health = listHpUnitBoss_[unit];
  if (!isInit || IsDead() || !IsGameRunning() || health <= 0) return;
  // A unit cannot lose more than it has, or the ship would lose health that belongs to the others.
  damage = std::max(damage, -health);
  health += damage;
  if (health <= 0) {
    Wreck(unit);
  } else {
    skeletonAnimations[unit]->Play(kOver, "Hit");
  }
  // Wreck has already counted the loss. The last unit takes all that the ship has left, so no
  // rounding remainder keeps it alive.
  TakeHit(countUnitDie_ == kUnits ? -HP : damage, weapon);
  if (!IsDead()) Game().bossManager->ShowLineBloodBoss(health, hpPerOneUnit_);
}

void Boss5_2::Wreck(int unit) {
  // The equality lets this happen once, at the third loss.
  if (++countUnitDie_ == kRageAtLosses) Enrage();
  const Vec2 place = listBoxUnit[unit]->GetPosition();
  listBoxUnit[unit]->object().Switch(false);
  Skeleton& skeleton = *skeletonAnimations[unit];
  skeleton.object().Child("Omen")->Switch(false);
  skeleton.ClearAll();
  skeleton.Play(kBase, Text("Death0", unit + 1));
  skeleton.Queue(kBase, Text("Idle_Death0", unit + 1), /*isLooping=*/true);
  cockpit->Play(kFire, "Hit");
  ShowExplosion(kBlast, place);
  // The place is copied because this runs 0.2 s later.
  After(0.2f, [place] {
    ShowExplosion(kBlast, place + Vec2{0.8f, 1.2f});
    ShowExplosion(kBlast, place + Vec2{-1, 0.6f});
  });
}

void Boss5_2::Enrage() {
  numberMiniBossPerOne = kRageShips;
  // Volleys reads this anew at each wait, so rage takes hold in the middle of a round: 0.8 s
  // becomes 0.5, and a sweep step 0.25.
  timeSetOne_ -= kRageHaste;
  minusSpeedAffterHut += kRageGrip;
  for (const Ref<Skeleton>& part : {skeletonAnimation, cockpit})
    part->Play(kOver, "rage", /*isLooping=*/true);
}

void Boss5_2::Disarm() {
  hutCollider->object().Switch(false);
  for (int unit = 0; unit < kUnits; ++unit) {
    listSet[unit]->object().Switch(false);
    listBoxUnit[unit]->object().Switch(false);
  }
  BossFrame::Disarm();
}

void Boss5_2::Fall() {
  cockpit->ClearAll();
  cockpit->Play(kBase, "Death");
  EnterNow(EState::Die);
  // The depth counts from the hover height, so the ship ends at the same level wherever it was
  // hit.
  Tween::MoveLocalY(object(), posBegin.y - kCrashDepth, kCrashTime).With(Ease::CubicIn);
  EndLevel();
}

// It has no end of its own. The position is read for each pair of blasts, so they follow the hull
// down.
Routine Boss5_2::DeathSequence() {
  for (;;) {
    for (int blast = 0; blast < 2; ++blast)
      ShowExplosion(kBlast, GetPosition() + Vec2{RandomReal(-3, 3), RandomReal(1.5f, 3.3f)});
    co_await Seconds(kBetweenBlasts);
  }
}

}  // namespace game
