/*
 * Creates, moves and clears the shots of both sides, drawing copies from one pool for each Kind. A
 * Create function takes a copy at the wanted place and, as a rule, launches it at once; most of
 * the player's guns share Shoot, which may also shake the camera. The kTraits table decides which
 * template a kind uses, which of the two update loops moves it and when clearing spares it. The
 * loops do nothing unless isInit is set, and DestroyObject unsets it.
 */
#include "weapons/projectiles/BulletManager.h"

#include "enemies/roster/projectiles/Drone.h"
#include "enemies/roster/projectiles/RocketBossType1.h"
#include "enemies/roster/projectiles/RocketEnemy.h"
#include "enemies/roster/projectiles/RocketThuyen.h"
#include "engine/World.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"
#include "multiplayer/sync/SyncRocketPlayer.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/BulletAnim.h"
#include "weapons/projectiles/BulletBeSung.h"
#include "weapons/projectiles/BulletEnemy.h"
#include "weapons/projectiles/BulletEyeBot.h"
#include "weapons/projectiles/BulletFcPath2.h"
#include "weapons/projectiles/BulletLightning.h"
#include "weapons/projectiles/BulletM4A1.h"
#include "weapons/projectiles/BulletMiniBoss5_2.h"
#include "weapons/projectiles/BulletSungCoi.h"
#include "weapons/projectiles/BulletWithTail.h"
#include "weapons/projectiles/RocketPlayer.h"

namespace game {
namespace {

constexpr size_t kReadyBullets = 16;  // more than a gun has in the air

// UpdateObject moves the Frame kinds and FixedUpdateObject the Physics kinds. A kind has just one
// step, so no shot is moved by both.
enum class Step { Frame, Physics };
// Always is cleared by both DestroyAll and DestroyObject. NotAtSceneEnd is spared by
// DestroyObject. NotInPlay is spared by DestroyObject too, and by DestroyAll until the level is
// won or lost.
enum class Clears { Always, NotAtSceneEnd, NotInPlay };

}  // namespace

struct BulletManager::Traits {
  std::string_view path;  // of the template
  // From 0 to 1: 0.5 shakes it for about half of the shots, 1 for each of them.
  float shakes = 0;       // the part of its shots that shake the camera
  Step step = Step::Frame;
  Clears clears = Clears::Always;
};

// A Kind is the index of its row, so the rows must keep the order of the enum. A row left out at
// the end would still compile, with an empty path.
constexpr std::array<BulletManager::Traits, BulletManager::kKinds> BulletManager::kTraits{{
    {"GameObject/Bullet/BulletwithTail"},
    {"GameObject/Bullet/BulletwithTail2"},
    {"GameObject/Bullet/BulletEnemy"},
    {"GameObject/Bullet/BulletSungCoi"},
    {"GameObject/Bullet/M4A1", 1},
    {"GameObject/Bullet/Machine", 0.5f},
    {"GameObject/Bullet/Ice", 1},
    {"GameObject/Bullet/Spread", 0.5f},
    {"GameObject/Bullet/MGL140", 1},
    {"GameObject/Bullet/Ct9"},
    {"GameObject/Bullet/Sniper", 1},
    {"GameObject/Bullet/Fc10"},
    {"GameObject/Bullet/Rocket", 0.5f},
    {"GameObject/Bullet/Fc10Fragment"},
    {"GameObject/Bullet/BulletLightning", 0, Step::Frame, Clears::NotAtSceneEnd},
    {"GameObject/Bullet/BulletFlash", 0, Step::Frame, Clears::NotAtSceneEnd},
    {"GameObject/Bullet/BulletBeSung"},
    {"GameObject/Bullet/BulletAnim", 0, Step::Physics},
    {"GameObject/Enemies/RocketEnemy"},
    {"GameObject/Bullet/RocketBossType1"},
    {"GameObject/Bullet/RocketThuyen"},
    {"GameObject/Enemies/Drone"},
    {"GameObject/Bullet/EyeBotBullet", 0, Step::Physics, Clears::NotInPlay},
}};

// The cast is unchecked: T has to be the class that the template of this kind carries.
template <class T>
T& BulletManager::Take(Kind kind, Vec2 pos) {
  return static_cast<T&>(copies_[kind].Take(kTraits[kind].path, object(), pos));
}

// The filter looks at the traits of a kind, so it takes or leaves a whole pool; the call then gets
// each copy in use.
template <class Which, class Call>
void BulletManager::ForEachInUse(const Which& which, const Call& call) {
  for (size_t kind = 0; kind < kKinds; ++kind)
    if (which(kTraits[kind])) copies_[kind].ForEachInUse(call);
}

void BulletManager::LoadAndCreateBullet(PlayerMain& player) {
  // IDGUN1 counts on from the M4A1 row: 0 is that row itself, 2 is the Ice row. The gun kinds must
  // therefore stay together and in the order of these ids.
  const int kind = kM4A1 + player._PlayerData->IDGUN1;
  // Taking the row with at() makes an id beyond the table throw instead of reading past its end.
  copies_.at(kind).Prepare(kReadyBullets, kTraits.at(kind).path, object());
}

void BulletManager::LoadAndCreateBulletEyeBot() {
  copies_[kEyeBot].Prepare(kReadyBullets, kTraits[kEyeBot].path, object());
}

void BulletManager::UpdateObject(float deltaTime) {
  if (!isInit) return;
  ForEachInUse([](const Traits& kind) { return kind.step == Step::Frame; },
               [=](Projectile& shot) { shot.OnUpdate(deltaTime); });
}

void BulletManager::FixedUpdateObject(float deltaTime) {
  if (!isInit) return;
  ForEachInUse([](const Traits& kind) { return kind.step == Step::Physics; },
               [=](Projectile& shot) { shot.OnUpdate(deltaTime); });
}

// Unlike the update loops, this does not ask for isInit, so shots that DestroyObject spared are
// still told of a pause.
void BulletManager::Pause() {
  ForEachInUse([](const Traits&) { return true; }, [](Projectile& shot) { shot.OnPause(); });
}

void BulletManager::Resume() {
  ForEachInUse([](const Traits&) { return true; }, [](Projectile& shot) { shot.OnResume(); });
}

// Clears the shots but leaves isInit set, so the manager goes on working and new shots can follow.
void BulletManager::DestroyAll() {
  if (!isInit) return;
  const EGamePlay state = GameState();
  // Once the level is won or lost nothing is spared; before that, the eye-bot's shots fly on.
  const bool isOver = state == EGamePlay::WIN || state == EGamePlay::LOST;
  ForEachInUse([=](const Traits& kind) { return isOver || kind.clears != Clears::NotInPlay; },
               [](Projectile& shot) { shot.object().Switch(false); });
}

void BulletManager::DestroyObject() {
  // The exchange makes a second call do nothing, and stops both update loops from here on.
  if (!std::exchange(isInit, false)) return;
  // Lightning, flash and eye-bot shots are left switched on.
  ForEachInUse([](const Traits& kind) { return kind.clears == Clears::Always; },
               [](Projectile& shot) { shot.object().Switch(false); });
}

Ref<BulletEnemy> BulletManager::CreateBulletEnemy(int type, Vec2 direction, Vec2 pos, float Damage,
                                                  float Speed, float angle) {
  BulletEnemy& bullet = Take<BulletEnemy>(kEnemy, pos);
  // InitObject must come before SetValue, because it puts Speed back to 5. The bullet is returned
  // so that the caller can still adjust it, for instance with SetSkipGround, which InitObject
  // would have undone.
  bullet.InitObject();
  bullet.SetValue(type, pos, direction, Damage, Speed, angle);
  return bullet;
}

void BulletManager::CreateBulletAnim(ETypeBullet type, Vec2 pos, Vec2 direction, float Damage,
                                     float Speed) {
  BulletAnim& bullet = Take<BulletAnim>(kAnim, pos);
  // Setup first clears the blast and look of an earlier use, then SetValue lets the shot fly.
  // InitObject can be left out, as BulletAnim's own OnUpdate reads neither useByBoss nor
  // counter_time_hide.
  bullet.Setup(type);
  bullet.SetValue(pos, direction, Damage, Speed);
}

void BulletManager::CreateBulletSungCoi(float speed, float damage, float timeRotateToTaget,
                                        Vec2 pos, Vec2 direction) {
  Take<BulletSungCoi>(kSungCoi, pos).Init(speed, damage, timeRotateToTaget, pos, direction);
}

// Damage comes before speed here, while CreateBulletSungCoi and CreateBulletBeSung take speed
// first. Both are floats, so the compiler will not notice a swap.
void BulletManager::CreateBulletLightning(float damage, float speed, Vec2 pos, Vec2 direction) {
  Take<BulletLightning>(kLightning, pos).Init(damage, speed, pos, direction);
}

void BulletManager::CreateBulletFlash(float damage, float speed, Vec2 pos, Vec2 direction) {
  BulletMiniBoss5_2& bullet = Take<BulletMiniBoss5_2>(kFlash, pos);
  bullet.InitObject();
  bullet.SetValue(pos, direction, damage, speed);
}

void BulletManager::CreateBulletBeSung(float speed, float damage, Vec2 pos, Vec2 direction,
                                       float scale) {
  // No InitObject is needed, since Init sets the lifetime this shot counts by.
  Take<BulletBeSung>(kBeSung, pos).Init(speed, damage, scale, pos, direction);
}

// Only takes and places the rocket; starting it is up to the caller.
RocketEnemy& BulletManager::CreateRocketEnemy(Vec2 pos) {
  return Take<RocketEnemy>(kRocketEnemy, pos);
}

RocketBossType1& BulletManager::CreateRocketBossType1(const Ref<SceneObject>& target, float damage,
                                                      float speed, Vec2 direction, Vec2 pos,
                                                      float timeDelayTarget) {
  RocketBossType1& rocket = Take<RocketBossType1>(kRocketBoss, pos);
  rocket.Init(target, {}, damage, speed, direction, pos, timeDelayTarget);
  return rocket;
}

void BulletManager::CreateRocketThuyen(float damage, float speed, Vec2 pos, Vec2 direction) {
  Take<RocketThuyen>(kRocketThuyen, pos).Init(damage, speed, pos, direction);
}

Drone& BulletManager::CreateDrone(float damage, float speed, Vec2 pos,
                                  std::function<void()> hideAction) {
  Drone& drone = Take<Drone>(kDrone, pos);
  // The callback is moved into the drone, so hideAction must not be used after this line.
  drone.Init(damage, speed, std::move(hideAction));
  return drone;
}

Ref<BulletWithTail> BulletManager::CreatBulletWithTail(Vec2 direction, Vec2 pos, float Damage,
                                                       float Speed) {
  return CreateTail(kTail, direction, pos, Damage, Speed);
}

Ref<BulletWithTail> BulletManager::CreatBulletWithTail2(Vec2 direction, Vec2 pos, float Damage,
                                                        float Speed) {
  return CreateTail(kTail2, direction, pos, Damage, Speed);
}

// Both tails are the same class and start alike; the kind alone picks the template.
Ref<BulletWithTail> BulletManager::CreateTail(Kind kind, Vec2 direction, Vec2 pos, float Damage,
                                              float Speed) {
  BulletWithTail& bullet = Take<BulletWithTail>(kind, pos);
  bullet.InitObject();
  bullet.SetValue(pos, direction, Damage, Speed);
  return bullet;
}

// The common way for the player's guns. OnInit is virtual, so each class adds its own setup, such
// as the tutorial values of BulletIce. The kind must be one whose class derives from BaseBullet.
void BulletManager::Shoot(Kind kind, PlayerMain& player, Vec2 pos, Vec2 Direction,
                          float offsetAngle, bool hasDamage) {
  Take<BaseBullet>(kind, pos).OnInit(player, Direction, offsetAngle, hasDamage);
  ShakeCamera(kind);
}

void BulletManager::ShakeCamera(Kind kind) const {
  // The draw lies between 0 and 1. With shakes at 0.5 a draw of 0.3 shakes the camera and one of
  // 0.7 does not; at 1 no draw is too high.
  if (RandomReal(0, 1) > kTraits[kind].shakes) return;
  // There may be no camera controller, and then the shot simply goes without a shake.
  if (const Ref<CameraController>& camera = CameraController::Instance())
    camera->Shake(CameraController::BulletPlayer);
}

void BulletManager::CreateM4A1(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage) {
  Shoot(kM4A1, player, pos, Direction, 0, hasDamage);
}

void BulletManager::CreateMachine(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage) {
  Shoot(kMachine, player, pos, Direction, 0, hasDamage);
}

void BulletManager::CreateICE(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage) {
  Shoot(kIce, player, pos, Direction, 0, hasDamage);
}

// The one gun here that passes on an offset angle, so several shots can fan out from a single
// Direction.
void BulletManager::CreateSpread(PlayerMain& player, Vec2 pos, Vec2 Direction, float offsetAngle,
                                 bool hasDamage) {
  Shoot(kSpread, player, pos, Direction, offsetAngle, hasDamage);
}

void BulletManager::CreateMGL140(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage) {
  Shoot(kMGL140, player, pos, Direction, 0, hasDamage);
}

void BulletManager::CreateBulletCt9(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage) {
  Shoot(kCt9, player, pos, Direction, 0, hasDamage);
}

void BulletManager::CreateBulletFc(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage) {
  Shoot(kFc, player, pos, Direction, 0, hasDamage);
}

// Goes round Shoot, because a fragment needs the collider it must spare, and its launch should not
// shake the camera again.
void BulletManager::CreateBulletFcPath2(PlayerMain& player, Vec2 pos, Vec2 direction, float angle,
                                        const Ref<Collider>& igroneColl, bool hasDamage) {
  Take<BulletFcPath2>(kFcPath2, pos).Init(player, direction, angle, igroneColl, hasDamage);
}

void BulletManager::CreateSniper(PlayerMain& player, Vec2 pos, Vec2 Direction, bool hasDamage) {
  Shoot(kSniper, player, pos, Direction, 0, hasDamage);
}

RocketPlayer& BulletManager::CreateRocketPlayer(PlayerMain& player, Vec2 pos) {
  // A player with a Sender gets a rocket built by SyncRocketPlayer instead of one from the
  // template path. Both kinds of rocket are kept in the same pool.
  RocketPlayer& rocket = player.Sender() ? static_cast<RocketPlayer&>(copies_[kRocket].Take(
                                               SyncRocketPlayer::CreateRocket, object(), pos))
                                         : Take<RocketPlayer>(kRocket, pos);
  // The rocket starts without a direction; it is returned so that the caller can guide it.
  rocket.OnInit(player, {}, 0, /*hasDamage=*/true);
  ShakeCamera(kRocket);
  return rocket;
}

// Shares pool and class with the player's M4A1, but takes damage and speed from the caller and
// leaves the camera alone.
void BulletManager::CreateM4A1ForNPC(PlayerMain& player, Vec2 pos, Vec2 Direction, float Damaged,
                                     float Speed) {
  Take<BulletM4A1>(kM4A1, pos).OnInitNPC(player, Direction, Damaged, Speed);
}

// These shots move in the physics step and never shake the camera.
void BulletManager::CreateEyeBotBullet(PlayerMain& player, Vec2 pos, Vec2 Direction, float Damaged,
                                       float Speed) {
  Take<BulletEyeBot>(kEyeBot, pos).OnInitNPC(player, Direction, Damaged, Speed);
}

}  // namespace game
