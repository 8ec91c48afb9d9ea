/*
 * Drives a boss that stands at one side and works through a fixed order of attacks, with pauses
 * drawn at random. OnStartState sets which attack comes next, ChooseState decides whether it
 * follows at once, and clip events set off the blows, bolts, rockets and stones. OnUpdateState
 * carries on what outlasts an event, such as a blow's time or the delay before stones. Below 60%
 * health a weak spell comes first and leaves him enraged for good. Stones are decided on one
 * device and sent to the others.
 */
#include "bosses/ultron/Boss_Ultron.h"

#include "bosses/ultron/SkyStone.h"
#include "enemies/ETypeEnemy.h"
#include "enemies/EnemyManager.h"
#include "enemies/boxes/AttackBox.h"
#include "enemies/roster/projectiles/RocketBossType1.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"
#include "multiplayer/match/CoOpManager.h"
#include "multiplayer/sync/SyncBossUltronState.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using enum BossState::Role;
using enum BossState::Playing;

constexpr BossState kStates[] = {
    {"attack-1", kAttack, kOnce, {"attack"}},
    {"attack-2", kAttack, kOnce, {"attack"}},
    {"attack-3", kAside},
    {"attack-4", kAttack, kOnce, {"start", "end"}},
    {"attack-5", kAttack, kOnce, {"attack"}},
    {"attack-3-1"},
    {"attack-3-2", kAttack, kLoops, {"attack", "dung"}},
    {"attack-3-3"},
    {"attack_pow", kAttack, kOnce, {"attack"}},
    {"die", kAside},
    {"die-1", kAside, kLoops},
    {"hit", kAside},
    {"idle"},
    {"start"},
    {"weakly-1"},
    {"weakly-2", kMove, kLoops},
    {"weakly-3"},
};

constexpr std::string_view kStone = "GameObject/Bosses/SkyStone";

constexpr BossSettings kSettings{.states = kStates,
                                 .flinch = "hit",
                                 .inCoOp = {.health = 5, .damage = 2},
                                 .inPreview = BossSettings::kAnimates,
                                 .drop = BossSettings::kAtCamera,
                                 .quest = BossQuest{1, 2},
                                 .brings = {kStone, "GameObject/Enemies/SpaceShip"}};

struct Strike {
  float damage;   // of its row's
  float seconds;  // for which it hurts
};
constexpr Strike kBlast{2, 0.2f};
// The slam's stone drops when the blow ends, so these seconds should equal kWarningTime, or the
// sign and the stone part ways.
constexpr Strike kSlam{1, 1};
constexpr Strike kFist{1.5f, 0.5f};
constexpr float kBoltDamage = 0.5f;  // of its row's
constexpr float kBoltSpeed = 2;
constexpr float kRocketScale = 1.5f;

constexpr float kWarningTime = 1;    // s from a mark to its stone
constexpr float kStoneDepth = 0.7f;  // units below the ground

constexpr float kRageBelow = 0.6f;  // of its health
constexpr float kRageStrength = 1.25f;
constexpr float kRageHaste = 1.5f;
// Apart from track 0, whose end OnClipEndWhenDead waits for.
constexpr int kRageTrack = 2;
constexpr float kTutorialHealth = 0.6f;

constexpr float kBetweenShips = 10;  // s
constexpr int kMostShips = 2;
constexpr int kShipLevel = 8;
// Of what such ships have elsewhere: they are to disturb, his own blows are the fight.
constexpr float kShipHealth = 0.4f;
constexpr float kShipDamage = 0.12f;

constexpr float kBetweenBlasts = 0.25f;  // s
constexpr float kSinkDepth = 20;         // units below the camera
constexpr float kSinkTime = 3;           // s

bool IsTutorial() { return GameMode::Instance().IsTutorial(); }

}  // namespace

Boss_Ultron::Boss_Ultron() : BossFrame(kSettings) {}

void Boss_Ultron::InitBoss() {
  if (IsTutorial()) {
    _level = GameMode::HARD;
    HP = cacheEnemy->HP *= kTutorialHealth;
  }
  head_ = BoneOf(boneHead);
  // This must come before EnterNow: OnStartState calls DrawInFront(false), which puts these values
  // back.
  sortingAtRest_ = {skeletonAnimation->sortingLayer, skeletonAnimation->sortingOrder};
  timeToShip_ = kBetweenShips;
  // In single play he stays unexposed until the Start clip ends.
  Expose(!GameMode::Instance().IsSingle());
  EnterNow(EState::Start);
}

// The order is Attack_2, 1, 4, 5, the three parts of 3, Pow, and round again. The health test
// stands first, so it breaks in after whichever state ends next, and just once, since Weakly_1
// enrages him.
Boss_Ultron::EState Boss_Ultron::ChooseState() const {
  using enum EState;
  if (!isEnraged_ && HP < kRageBelow * MaxHP()) return Weakly_1;
  switch (state()) {
    case Attack_1:
    case Attack_4:
    case Attack_5:
    case Attack_3_3:
      // The draw is 0 to 5: 3 of 6 go straight on, 5 of 6 when enraged. The rest go through Idle,
      // which then leads to the same attack.
      return RandomBelow(0, 6) < (isEnraged_ ? 5 : 3) ? nextAttack_ : Idle;
    case Attack_2:
      return Attack_1;
    case Attack_3_1:
      return Attack_3_2;
    case Attack_3_2:
      return Attack_3_3;
    case Weakly_1:
      return Weakly_2;
    case Weakly_2:
      return Weakly_3;
    case Weakly_3:
      return Attack_Pow;
    default:
      return nextAttack_;
  }
}

void Boss_Ultron::UpdateBoss(float deltaTime) {
  FollowHead();
  BossFrame::UpdateBoss(deltaTime);
  if (!IsTutorial() && GameMode::Instance().modePlay != GameMode::Boss_Mode) SummonShips(deltaTime);
}

void Boss_Ultron::OnStartState() {
  DrawInFront(false);  // also when the state comes from another device, before the slam is over
  switch (state()) {
    case EState::Attack_2:
      nextAttack_ = EState::Attack_4;
      break;
    case EState::Attack_4:
      nextAttack_ = EState::Attack_5;
      // The first bolt leaves as soon as the gun fires; the cooldown counts from there.
      timeToBolt_ = 0;
      break;
    case EState::Attack_5:
      nextAttack_ = EState::Attack_3_1;
      break;
    case EState::Attack_3_1:
      nextAttack_ = EState::Attack_Pow;
      break;
    case EState::Attack_3_2:
      nextRocket_ = 0;
      break;
    case EState::Attack_Pow:
      nextAttack_ = EState::Attack_2;
      // Lets the first event of this clip mark stones again.
      hasMarkedStones_ = false;
      if (isEnraged_ && !IsTutorial()) skeletonAnimation->timeScale = kRageHaste;
      ShatterStones();
      break;
    case EState::Weakly_1:
      Enrage();
      break;
    default:
      break;
  }
  BossFrame::OnStartState();
}

void Boss_Ultron::OnUpdateState(float deltaTime) {
  if (state() == EState::Attack_4) ShootLightning(deltaTime);
  if (state() == EState::Attack_Pow) DropMarkedStones(deltaTime);
  // What follows waits for the blow to end: the blast of Attack_1 clears the standing stones, and
  // the slam of Attack_2 raises a new one.
  if (!blow_.Step(deltaTime)) return;
  if (state() == EState::Attack_1) ShatterStones();
  if (state() == EState::Attack_2) {
    DrawInFront(false);
    DropStone(slamStone_);
  }
}

void Boss_Ultron::OnClipEvent(const std::string& name) {
  const float damage = cacheEnemy->Damage;
  switch (state()) {
    case EState::Attack_1:
      blow_.Begin(*attackBoxBullet1, BoneOf(boneBulletAttack1), kBlast.damage * damage,
                  kBlast.seconds);
      return LevelCamera().Shake(CameraController::Explosion);
    case EState::Attack_2:
      Slam();
      return LevelCamera().Shake(CameraController::Explosion);
    case EState::Attack_4:
      // The clip's other event, "end", stops the bolts.
      isGunFiring_ = name == "start";
      return LevelCamera().Shake(CameraController::ShakeEnemy);
    case EState::Attack_5:
      blow_.Begin(*attackBoxBullet5, BoneOf(boneBulletAttack5), kFist.damage * damage,
                  kFist.seconds);
      return LevelCamera().Shake(CameraController::Explosion);
    case EState::Attack_3_1:
    case EState::Attack_3_2:
      return name == "attack" ? FireRocket() : LevelCamera().Shake(CameraController::BulletPlayer);
    case EState::Attack_Pow:
      // Later events of the same clip shake the camera but mark no more stones.
      if (!std::exchange(hasMarkedStones_, true)) MarkStones();
      return LevelCamera().Shake(CameraController::Explosion);
    case EState::Start:
      if (++entranceSounds_ <= 2) PlayStateSound();
      return LevelCamera().Shake(CameraController::Explosion);
    default:
      return;
  }
}

void Boss_Ultron::OnClipEnd() {
  // The rocket clip goes round while loops() is below the level plus 2, so a higher level fires
  // for longer.
  if (state() == EState::Attack_3_2 && loops() < _level + 2) return PlayStateSound();
  if (state() == EState::Start) Expose(true);
  Advance();
}

// The exchange keeps a second call from raising the values again. They are raised in the boss's
// own record, which the blows, bolts, rockets and stones read: a damage of 10 becomes 12.5, and
// the slam follows it.
void Boss_Ultron::Enrage() {
  if (std::exchange(isEnraged_, true)) return;
  cacheEnemy->Damage *= kRageStrength;
  cacheEnemy->Speed *= kRageStrength;
  coolDownReloadAttack4 /= kRageHaste;
  skeletonAnimation->Play(kRageTrack, "rage", /*isLooping=*/true);
}

void Boss_Ultron::FollowHead() {
  // The hit box and the first target must move with the head, as the animation carries it away
  // from the object.
  headerBox->offset = head_.position() - GetPosition();
  tfTarget.at(0)->SetLocalPosition(headerBox->offset);
}

void Boss_Ultron::SummonShips(float deltaTime) {
  constexpr float kBeyondView = 2;  // units
  timeToShip_ -= deltaTime;
  // The timer runs on below zero while two ships are alive, so a ship lost late is replaced at
  // once.
  if (timeToShip_ > 0 || std::ssize(ships_) >= kMostShips) return;
  // Set before the attempt, so one that yields no ship is repeated after 10 s and not in the next
  // frame.
  timeToShip_ = kBetweenShips;
  const float side = RandomBelow(0, 2) == 1 ? 1 : -1;
  const Ref<BaseEnemy> ship = EnemyManager::Instance()->CreateNewEnemy(
      std::make_shared<EnemyDataInfo>(EnemyDataInfo{
          .type = static_cast<int>(ETypeEnemy::SPACE_SHIP),
          .ismove = true,
          .level = kShipLevel,
          .pos_x = LevelCamera().camPos.x + side * (LevelCamera().Size().sizeX + kBeyondView),
          .pos_y = Arena::Bounds().Center().y}),
      /*isCreateWithJson=*/false);
  if (!ship) return;
  Enlist(*ship, kShipHealth, kShipDamage);
  ships_.push_back(ship);
  ship->OnEnemyDeaded.push_back([this, ship] { std::erase(ships_, ship); });
}

void Boss_Ultron::Slam() {
  const Bone hand = BoneOf(boneHand);
  blow_.Begin(*attackBoxHand, hand, kSlam.damage * cacheEnemy->Damage, kSlam.seconds);
  DrawInFront(true);
  // The place is chosen now but the stone comes when the blow ends. The search for ground starts a
  // unit higher and serves the sign; the stone uses this point itself.
  slamStone_ = hand.position() + Vec2{RandomReal(-6, -2), -1.5f};
  WarnOnGround(slamStone_ + Vec2{0, 1}, 5);
}

// It stands behind the ground, out of which it rises; only its fist comes down on top of it.
void Boss_Ultron::DrawInFront(bool isInFront) {
  constexpr int kBeforeSoldiers = 50;
  skeletonAnimation->sortingLayer = isInFront ? "Gameplay" : sortingAtRest_.first;
  skeletonAnimation->sortingOrder = isInFront ? kBeforeSoldiers : sortingAtRest_.second;
}

void Boss_Ultron::ShootLightning(float deltaTime) {
  // The cooldown counts down while the gun fires and stands still otherwise.
  if (!isGunFiring_ || (timeToBolt_ -= deltaTime) > 0) return;
  timeToBolt_ = coolDownReloadAttack4;
  const Vec2 muzzle = BoneOf(boneGun0).position();
  Game().bulletManager->CreateBulletLightning(kBoltDamage * cacheEnemy->Damage,
                                              kBoltSpeed * cacheEnemy->Speed, muzzle,
                                              muzzle - BoneOf(boneGun1).position());
}

// The list needs four bones: 0 and 1 are muzzles, 2 and 3 the rears behind them. Rear to muzzle
// gives the direction, and the two launchers take turns.
void Boss_Ultron::FireRocket() {
  const Vec2 muzzle = BoneOf(listBoneRocket[nextRocket_]).position();
  const Vec2 rear = BoneOf(listBoneRocket[nextRocket_ + 2]).position();
  RocketBossType1& rocket = Game().bulletManager->CreateRocketBossType1(
      _korrinTransform, cacheEnemy->Damage, cacheEnemy->Speed, muzzle - rear, muzzle,
      /*timeDelayTarget=*/RandomReal(0.5f, 1));
  rocket.object().SetLocalScale({kRocketScale, kRocketScale});
  nextRocket_ = 1 - nextRocket_;
}

void Boss_Ultron::MarkStones() {
  const Rect arena = Arena::Bounds();
  timeToStones_ = kWarningTime;
  markedStones_.clear();
  // Level 1 tries three places, from the arena's left edge to 4 units left of him. One without
  // ground within 15 units of the top is dropped, so fewer stones may come.
  for (int stone = 0; stone < _level + 2; ++stone) {
    const float x = RandomReal(arena.min.x + 0.5f, GetPosition().x - 4);
    if (const auto ground = WarnOnGround({x, arena.max.y}, 15)) markedStones_.push_back(*ground);
  }
}

// The time keeps falling after the drop, but the cleared list leaves nothing to do until the next
// marks.
void Boss_Ultron::DropMarkedStones(float deltaTime) {
  if ((timeToStones_ -= deltaTime) > 0) return;
  for (const Vec2 mark : markedStones_) DropStone(mark - Vec2{0, kStoneDepth});
  markedStones_.clear();
}

std::optional<Vec2> Boss_Ultron::WarnOnGround(Vec2 from, float depth) const {
  const std::optional<Vec2> ground = GroundBelow(from, depth, maskGround);
  if (ground)
    Game().fxManager->ShowFxWarning(kWarningTime, *ground, Fx_Warning::CameraLock::None,
                                    Fx_Warning::ANYWHERE, nullptr);
  return ground;
}

// A remote boss waits for the message. The deciding device sends the place, random as it is, and
// then makes its own stone there, so all show the same one.
void Boss_Ultron::DropStone(Vec2 place) {
  if (IsRemoteBoss) return;
  if (const auto link = syncState.As<SyncBossUltronState>())
    link->SendRpcCreateSkyStone(place.x, place.y);
  CreateRemoteSkyStone(place.x, place.y);
}

void Boss_Ultron::CreateRemoteSkyStone(float x, float y) {
  // A message can arrive before this boss is set up or after his death, and then it is ignored.
  if (isInit && !IsDead()) parts_.Take<SkyStone>(kStone, {x, y}).Init(cacheEnemy->Damage);
}

void Boss_Ultron::ShatterStones() {
  parts_.ForEach<SkyStone>([](SkyStone& stone) { stone.End(); });
}

void Boss_Ultron::Disarm() {
  DrawInFront(false);
  for (const Ref<Fx_Warning>& sign : world().FindAll<Fx_Warning>()) sign->object().Switch(false);
  // The list is emptied first, because a dying ship's callback erases from ships_ and would
  // disturb the loop.
  for (const Ref<BaseEnemy>& ship : std::exchange(ships_, {})) BossParts::Burst(*ship);
  BossFrame::Disarm();
}

void Boss_Ultron::Fall() {
  // Rage may have sped up the skeleton, and the death clip should run at normal pace.
  skeletonAnimation->timeScale = 1;
  EnterNow(EState::Die);
  if (!IsTutorial()) return EndLevel();
  // The tutorial does not end the level here; it leaves the rest to whoever set OnDead.
  if (OnDead) OnDead();
}

// Six blasts, 0.25 s apart, take 1.5 s. The bones are looked up one by one, so each blast is where
// the falling body is by then.
Routine Boss_Ultron::DeathSequence() {
  const std::array bones{&boneBody,          &boneHead,          &boneHand,
                         &listBoneRocket[2], &listBoneRocket[3], &boneBody};
  for (const std::string* bone : bones) {
    Game().fxManager->ShowFxNo01(BoneOf(*bone).position(), 1);
    co_await Seconds(kBetweenBlasts);
  }
}

void Boss_Ultron::OnClipEndWhenDead(const TrackEntry& entry) {
  // The looping rage clip can end a round too, so track 0 alone counts. Die_1 then fails this
  // test, which keeps the sinking from starting twice.
  if (state() != EState::Die || entry.track() != 0) return;
  EnterNow(EState::Die_1);
  Tween::MoveLocalY(object(), LevelCamera().camPos.y - kSinkDepth, kSinkTime).With(Ease::CubicIn);
  if (GameMode::Instance().modePlay == GameMode::CoOpMode) CoOpManager::Instance()->EndOfGame(true);
}

}  // namespace game
