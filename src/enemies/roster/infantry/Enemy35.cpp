#include "enemies/roster/infantry/Enemy35.h"

#include "enemies/MapSkin.h"
#include "enemies/roster/infantry/OneRowTable.h"
#include "fx/ShowExplosion.h"
#include "gameplay/Combo.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "level/camera/CameraController.h"
#include "level/pickups/GiftsManager.h"
#include "weapons/projectiles/BombManager.h"

namespace game {
namespace {

constexpr int kStops = 3;
constexpr float kStopGap = 3;    // units; the middle one is at the centre of the view
constexpr float kHeight = 3;     // units above that centre
constexpr float kSpeed = 1;      // units/s
constexpr float kThrowTime = 1;  // s after he has stopped
constexpr int kBurst = 5;        // effect

}  // namespace

void Enemy35::AtCreation() {
  BaseEnemySpine::AtCreation();
  GunTipBone = skeletonAnimation->FindBone("Gun_tip");
  skeletonAnimation->clipEvent.Add(this, &Enemy35::HandleEvent);
  skeletonAnimation->clipCompleted.Add(this, &Enemy35::HandleComplete);
}

void Enemy35::Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) {
  cacheEnemyData = std::move(enemyDataInfo);
  OnInitEnemy(cacheEnemyData->level);
}

void Enemy35::OnInitEnemy(int level) {
  FillOneRowTable(table_, *data, level);
  InitEnemy(table_, 0);
  WearMapSkin(*skeletonAnimation);
  State = RUN;
  Count = kStops;
  isInit = true;
}

void Enemy35::OnUpdate(float deltaTime) {
  if (!isInit || !IsGameRunning()) return;
  if (IsLeftBehind()) return object().Switch(false);
  object().SetPosition({GetPosition().x, LevelCamera().Position().y + kHeight});
  if (State == RUN) {
    Drift(deltaTime);
  } else {
    Hover(deltaTime);
  }
}

// In a vertical level he keeps up with the view, so there too he leaves it on the left.
bool Enemy35::IsLeftBehind() const {
  const CameraController& camera = LevelCamera();
  return GetPosition().x < camera.Position().x && !isInCamera && !camera.IsInView(object());
}

void Enemy35::Drift(float deltaTime) {
  Loop(WalkAnim);
  object().SetPosition(GetPosition() - Vec2{kSpeed * deltaTime, 0});
  const float stop = LevelCamera().Position().x + kStopGap * (Count - 2);
  if (Count == 0 || GetPosition().x > stop) return;
  --Count;
  State = IDLE;
  isAttack = false;
  TimeDelay = 0;
}

void Enemy35::Hover(float deltaTime) {
  Loop(IdleAnim);
  TimeDelay += deltaTime;
  if (TimeDelay >= kThrowTime && !std::exchange(isAttack, true)) SetAttack();
}

void Enemy35::Loop(const Clip* clip) {
  if (!skeletonAnimation->IsPlaying(0, clip->name)) Play(0, clip, /*isLooping=*/true);
}

void Enemy35::HandleEvent(TrackEntry&, const std::string& name) {
  if (name == "Throw")
    Game().bombManager->CreateBombV2(GunTipBone.position(), cacheEnemy->DamageLv2);
}

void Enemy35::HandleComplete(TrackEntry& entry) {
  if (&entry.clip() == AttackAnim) SetRun();
}

// He is worth his gift and a step of the combo, but no coins and no kill.
void Enemy35::Hit(float) {
  SetHit();
  if (!JustDied()) return;
  const GameManager& game = Game();
  game.hudManager->combo->ShowCombo(lastWeapon);
  if (cacheEnemyData->gift)
    game.giftManager->Create(GetPosition().x, GetPosition().y, cacheEnemyData->gift_value);
  ShowExplosion(kBurst, Origin());
  State = DIE;
  object().Switch(false);
}

}  // namespace game
