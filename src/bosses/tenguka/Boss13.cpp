/*
 * Runs the fight as a chain of states. The boss walks in from the right, and from then on Advance
 * ends a state, NextState picks another and OnStartState prepares it. Standing attacks are timed
 * by clip events, which switch the wave and the poison on and off or strike and fire at once, and
 * they end with their clip. Walks and leaps end in OnUpdateState, by distance, time or flight. The
 * entrance and the leap share velocity_.
 */
#include "bosses/tenguka/Boss13.h"

#include <cmath>

#include "bosses/frame/Omen.h"
#include "bosses/parts/HandBoss1_6.h"
#include "bosses/tenguka/RocketBoss13.h"
#include "bosses/tenguka/SkillPhunDocBoss13.h"
#include "core/persistence/ProfileManager.h"
#include "engine/Random.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameMode.h"
#include "level/camera/Arena.h"

namespace game {
namespace {

// The rows follow the order of E_StateBoss13, because state numbers are cast straight to and from
// it. The names in the inner braces are those that OnClipEvent compares with.
constexpr BossState kStates[] = {
    {"Song_Am", BossState::kAttack, BossState::kOnce, {"attack01", "attack01_end"}},
    {"Phun", BossState::kAttack, BossState::kOnce, {"attack02", "attack02_end"}},
    {"Nen", BossState::kAttack, BossState::kOnce, {"attack03"}},
    {"Rocket_Fire", BossState::kAttack, BossState::kOnce, {"attack04"}},
    {"Death", BossState::kAside},
    {"Down", BossState::kAttack},
    {"Hit", BossState::kAside},
    {"Idle"},
    {"Jump"},
    {"Tien", BossState::kMove, BossState::kLoops, {"walk"}},
    {"Lui", BossState::kMove, BossState::kLoops, {"walk"}},
};

constexpr BossSettings kSettings{
    .states = kStates, .flinch = "Hit", .inPvp = {.damage = 5}, .quest = BossQuest{3, 0}};

constexpr std::string_view kRocket = "GameObject/Bosses/RocketBoss13";
constexpr float kMostHaste = 2;    // by difficulty
constexpr float kFromEdge = 2;     // units that it walks in
constexpr float kReach = 2;        // units, of its hand and its landing
constexpr float kWalksBeyond = 3;  // units from its target
constexpr float kLongestWalk = 4;  // s
constexpr float kLeapTime = 1.3f;  // s
constexpr float kDustTime = 0.4f;  // s
constexpr float kFirstRocketDelay = 0.3f;
constexpr float kNextRocketDelay = 0.2f;

}  // namespace

Boss13::Boss13() : BossOnFoot(kSettings) {}

float Boss13::GetDamage(E_SkillBoss skill) const {
  return Whole(cacheEnemy->Damage * ratioDamageOfSkills[skill]);
}

void Boss13::InitBoss() {
  const bool isMatch = !GameMode::Instance().IsSingle();
  // A match gets the full factor of 2, whereas a single game goes by its difficulty, up to that
  // same 2.
  cacheEnemy->Speed *= isMatch ? kMostHaste : std::min(GameMode::GetMode(), kMostHaste);
  // A ratio of 1 changes neither speed nor damage, but the call is needed to give the poison and
  // the wave their damage.
  InitParameter(1);
  Flip(false);
  EnterNow(E_StateBoss13::Tien);
}

// The ratio multiplies the present values, so calls add up: 1.5 given twice makes 2.25. The poison
// and the wave hold a damage of their own and must be set again after each change, while the other
// attacks work theirs out when they strike.
void Boss13::InitParameter(float ratio) {
  cacheEnemy->Speed *= ratio;
  cacheEnemy->Damage *= ratio;
  phunDoc->damage = GetDamage(Phun);
  songAm->SetDamage(GetDamage(SongAm));
}

void Boss13::Test() {
  const bool stands = state() != E_StateBoss13::Jump && state() != E_StateBoss13::Down;
  if (!ProfileManager::unlockAll || !isBegin_ || IsDead() || !stands) return;
  if (!world().input.WentDown(Key::Space)) return;
  // The leap breaks off an attack before its closing clip event, so its wave and poison have to be
  // switched off by hand.
  songAm->col->Switch(false);
  phunDoc->Off();
  Enter(E_StateBoss13::Jump);
}

int Boss13::NextState() {
  // The first call marks the entrance as done and always opens with the wave; later calls choose
  // freely.
  if (std::exchange(isBegin_, true)) return static_cast<int>(ChooseState());
  return static_cast<int>(E_StateBoss13::Song_Am);
}

// The order of the tests matters: a jump must be followed by its fall, and a boss out of view
// leaps back before anything else. A calm boss rests after half of its attacks. If the target is
// more than 3 units away, it walks in one case of two, or of three in its rage. What remains is an
// attack.
Boss13::E_StateBoss13 Boss13::ChooseState() const {
  using enum E_StateBoss13;
  if (state() == Jump) return Down;
  if (!isInCamera) return Jump;
  if (!isEnraged() && stateNow().role == BossState::kAttack && RandomBelow(0, 2) == 1) return Idle;
  if (DistanceToTarget() > kWalksBeyond && RandomBelow(0, isEnraged() ? 3 : 2) == 0)
    return (TargetPosition().x > X()) == (Facing() > 0) ? Tien : Lui;
  constexpr E_StateBoss13 kAttacks[] = {Jump, Phun, Nen, Song_Am, Rocket_Fire, Rocket_Fire};
  // A calm boss draws from the first four entries and so fires no rockets; in its rage all six
  // count, and the doubled entry gives rockets two chances in six.
  return kAttacks[RandomBelow(0, isEnraged() ? 6 : 4)];
}

void Boss13::OnStartState() {
  if (state() == E_StateBoss13::Lui) {
    // It must not turn here: Lui moves against the facing, so after turning to its target it would
    // walk away from it.
    timeMoveBack_ = LevelTime();
  } else if (isBegin_ && !IsDead()) {
    FaceTarget();
  }
  if (state() == E_StateBoss13::Jump) Leap();
  BossOnFoot::OnStartState();
}

void Boss13::OnUpdateState(float deltaTime) {
  using enum E_StateBoss13;
  if (!isBegin_) return WalkIn(deltaTime);
  if (state() == Jump || state() == Down) return FlyOn(deltaTime);
  if (state() == Tien || state() == Lui) BossMove(deltaTime);
}

void Boss13::WalkIn(float deltaTime) {
  velocity_.x = -cacheEnemy->Speed;
  const bool stands = Fly(velocity_, gravityScale, deltaTime);
  // Without this reset the fall speed would keep growing while it walks on the ground.
  if (stands) velocity_.y = 0;
  // The entrance ends only when it stands and is at least 2 units inside the right edge.
  if (!stands || X() > Arena::Bounds().max.x - kFromEdge) return;
  Expose(true);
  Advance();
}

void Boss13::BossMove(float deltaTime) {
  const float way = state() == E_StateBoss13::Tien ? Facing() : -Facing();
  WalkBy(way * cacheEnemy->Speed * deltaTime);
  if (DistanceToTarget() > kReach && LevelTime() - timeMoveBack_ <= kLongestWalk) return;
  timeMoveBack_ = LevelTime();
  Advance();
}

void Boss13::Leap() {
  const float x = TargetPosition().x;
  landingPlace_ = {x, FootingAt(x)};
  // It covers the distance in 1.3 s: a target 2.6 units to the right gives 2 units/s. The upward
  // speed is what gravity takes away in half that time, so the top comes after 0.65 s and the
  // starting height is reached again at 1.3 s.
  velocity_ = {(x - X()) / kLeapTime, -Physics::kGravity * gravityScale * kLeapTime / 2};
  MarkLanding(*landing, kLeapTime);
  landing->object().SetPosition(landingPlace_);
}

void Boss13::FlyOn(float deltaTime) {
  const bool hasLanded = Fly(velocity_, gravityScale, deltaTime);
  // Set again each frame, so that the mark stays on the chosen spot while the boss flies.
  landing->object().SetPosition(landingPlace_);
  if (state() == E_StateBoss13::Jump) {
    // The jump is over at the top of the arc, where the upward speed is used up; Down keeps the
    // same velocity and lasts until the landing.
    if (velocity_.y <= 0) Advance();
  } else if (hasLanded) {
    Stamp(2);
    Pound(GetPosition(), kReach, GetDamage(Dam));
    Advance();
  }
}

void Boss13::Stamp(float dust) {
  ShakeCamera();
  // Dust lives between half and all of its time: 0.2 to 0.4 s for a step, 0.4 to 0.8 s for a
  // landing with a value of 2.
  legParticle->lifetime = {dust * kDustTime / 2, dust * kDustTime};
  legParticle->Play();
}

void Boss13::OnClipEvent(const std::string& name) {
  if (name == "attack01") songAm->col->Switch(true);
  if (name == "attack01_end") songAm->col->Switch(false);
  if (name == "attack02") phunDoc->Active();
  if (name == "attack02_end") phunDoc->Off();
  if (name == "attack03") Press();
  if (name == "attack04") CreatRocket();
  if (name == "walk") Stamp(1);
}

void Boss13::OnClipEnd() {
  using enum E_StateBoss13;
  // Leaps and walks outlast their clips and are ended by FlyOn and BossMove; advancing here would
  // cut them short.
  if (state() != Jump && state() != Down && state() != Tien && state() != Lui) Advance();
}

// Its reach counts from the hand, which stays a little above the ground.
void Boss13::Press() {
  ShakeCamera();
  const Vec2 hand = handLTrans->position();
  // The reach is a circle around the hand, cut at the height of the boss's feet: a hand 1.2 units
  // up leaves sqrt(4 - 1.44) = 1.6 units. The cap at kReach keeps the root from going negative, so
  // a hand 2 units up or higher leaves no width.
  const float height = std::min(hand.y - GetPosition().y, kReach);
  Pound(hand, std::sqrt(kReach * kReach - height * height), GetDamage(Nen));
}

void Boss13::CreatRocket() {
  for (int i = 0; i < numberRocketFire; ++i) {
    // Rocket i uses points 2i and 2i + 1, so the list needs two entries for each rocket; at()
    // throws if it is too short. The delays grow as 0.3, 0.5, 0.7, so the rockets begin their hunt
    // one after another.
    const Vec2 muzzle = tranformRocketPoints.at(2 * i)->position();
    const Vec2 rear = tranformRocketPoints.at(2 * i + 1)->position();
    parts_.Take<RocketBoss13>(kRocket, muzzle)
        .InitObject(_korrinTransform, GetDamage(Rocket), ratioSkillSpeed * cacheEnemy->Speed,
                    kFirstRocketDelay + kNextRocketDelay * static_cast<float>(i), muzzle - rear);
  }
}

void Boss13::OnHit() {
  BossOnFoot::OnHit();
  if (HP <= MaxHP() / 2) Enrage();
}

void Boss13::Disarm() {
  // An attack that is cut off does not reach its closing clip event, so the wave and the poison
  // would otherwise stay on.
  songAm->col->Switch(false);
  phunDoc->Off();
  BossOnFoot::Disarm();
}

void Boss13::Fall() {
  EnterNow(E_StateBoss13::Death);
  EndLevel();
}

Routine Boss13::DeathSequence() {
  static constexpr Vec2 kBlasts[] = {{0, 2},      {0, 0},     {1.5f, 1},
                                     {-1.2f, -1}, {-0.5f, 1}, {0.8f, -1.9f}};
  for (size_t i = 0; i < std::size(kBlasts); ++i) {
    Blast(Origin() + kBlasts[i]);
    // Six blasts come a quarter of a second apart, and the first, third and fifth shake the view.
    if (i % 2 == 0) ShakeCamera();
    co_await Seconds(0.25f);
  }
}

}  // namespace game
