/*
 * Runs the common part of a state-machine enemy. Init must come first, since it fills the row of
 * strength that the other steps read. Each frame then copies the position into pos, lets the state
 * hooks move that copy, runs the timers for power, reload, slowing and getting stuck, and writes
 * the copy back. Wounds arrive from AddHealthPoint through Hit, which slows the enemy or lets it
 * die. A dead one only lingers until its object is switched off, and a later Init can begin a new
 * life.
 */
#include "enemies/BaseEnemy2.h"

#include "core/data/AtLevel.h"
#include "core/data/LayerInt.h"
#include "enemies/LineBloodEnemy.h"
#include "enemies/MapSkin.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kBirthTime = 0.1f;      // s before it does anything
constexpr float kLingerTime = 4;        // s until a dead one is taken away
constexpr float kBehindTime = 5;        // s that it may stay behind the view
constexpr float kBehindMargin = 2;      // units above or below the view that are behind it
constexpr float kChemicalTime = 3;      // s
constexpr float kStuckTime = 1;         // s
constexpr float kStuckDistance = 0.2f;  // units: less in that time is stuck
constexpr float kSlow = 1.5f;           // divides every step to the side

}  // namespace

void BaseEnemy2::AtCreation() {
  // The layers are noted while they are still those of a living enemy; Die changes them and Init
  // puts them back.
  for (const Ref<Collider>& collider : object().FindAllInChildren<Collider>())
    parts_.push_back({collider->object(), collider->object().layer()});
  if (!data) data = world().resources.Load<DataEVL>("Charactor/Enemies/" + type().name);
  FindParts(skeletonAnimation);
  if (!bodyCollider2D) bodyCollider2D = object().Find<Collider>();
  skeletonAnimation->clipEvent.Add(
      this, [this](TrackEntry& entry, const std::string& name) { OnEvent(entry, name); });
  skeletonAnimation->clipCompleted.Add(this, [this](TrackEntry& entry) { OnComplete(entry); });
}

void BaseEnemy2::Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) {
  cacheEnemyData = std::move(enemyDataInfo);
  ID = cacheEnemyData->type;
  modeLv = GameMode::Instance().EMode();
  timeCounterUpgrade_ = GetTimeUpgradeModeLv();
  if (!useDefaultSkin) SetSkin();
  // Must precede ResetTimeReload, which reads the reload time from the row made here.
  TakeStrength();
  ResetLife();

  pos = GetPosition();
  // Faces the middle of the view: one who starts to the right of it looks left.
  SetFlip(pos.x > LevelCamera().Position().x);
  SetGravity(gravityDefault);
  SetEmptyAnims(0);
  if (rigidbody2D()) rigidbody2D()->velocity = {};
  for (const auto& [part, layer] : parts_)
    if (part) part->SetLayer(layer);

  oldPosX_ = pos.x;
  timeCheckStuck_ = timeDead_ = coolDownChemical_ = 0;
  coolDownHide_ = kBehindTime;
  attackCount = 0;
  isDie = isTrucker = isChangeState = canAttack = isMove = isPaused_ = false;
  skeletonAnimation->timeScale = 1;
  skeletonAnimation->color.a = 1;
  ResetTimeReload();
  // OnUpdate does nothing until this has run.
  After(kBirthTime, [this] { isInit = true; });
}

void BaseEnemy2::TakeStrength() {
  const float factor = GameMode::GetMode();
  const int last = static_cast<int>(data->datas.size()) - 1;
  // An empty table makes last -1, and std::clamp needs its upper bound not to lie below the lower
  // one. With 10 rows, level 12 becomes 9, also in the shared record.
  cacheEnemyData->level = std::clamp(cacheEnemyData->level, 0, std::max(last, 0));
  const EVL& row = AtLevel(data->datas, cacheEnemyData->level);
  // A fresh row in each life also ends a slowing that was still running, since that had halved the
  // speed in the old row.
  cacheEnemy.emplace();
  // Kept without the factor, because AddHealthPoint applies it again for the health bar. Damage is
  // stored with the factor already in it.
  cacheEnemy->HP = row.hp;
  cacheEnemy->Damage = row.damage * factor;
  cacheEnemy->Speed = row.speed;
  cacheEnemy->Vision_Max = row.maxVision;
  cacheEnemy->Time_Reload_Attack = row.timeReload;
  HP = row.hp * factor;
}

void BaseEnemy2::SetSkin() { WearMapSkin(*skeletonAnimation); }

void BaseEnemy2::OnUpdate(float deltaTime) {
  if (!isInit) return;
  if (isDie) return Linger(deltaTime);
  pos = GetPosition();
  const float oldX = pos.x;
  if (IsLeftBehind(deltaTime)) return object().Switch(false);
  if (!skipCheckRigidbody) CheckWithCamera();
  LookOut();
  // A new state takes one frame to start; its updates begin in the next.
  if (isChangeState) {
    UpdateState(deltaTime);
  } else {
    StartState();
  }
  GainPower(deltaTime);
  Reload(deltaTime);
  Recover(deltaTime);
  CheckStuck(deltaTime);
  // Only the steps that the hooks made in this frame are shortened: 0.3 to the side becomes 0.2.
  // Movement by physics is already in oldX, and height is left alone.
  pos.x = oldX + (pos.x - oldX) / kSlow;
  object().SetPosition(pos);
}

void BaseEnemy2::Linger(float deltaTime) {
  if (timeDead_ >= kLingerTime) return object().Switch(false);
  timeDead_ += deltaTime;
}

// True once the view has moved on without it for too long.
bool BaseEnemy2::IsLeftBehind(float deltaTime) {
  if (skipAutoHide || isInCamera) return false;
  const CameraController& camera = LevelCamera();
  const float above = pos.y - camera.Position().y;
  const float margin = camera.Size().sizeY + kBehindMargin;
  bool isBehind = false;
  if (camera.orientaltion == CameraController::HORIZONTAL) isBehind = camera.LeftCamera() > pos.x;
  if (camera.orientaltion == CameraController::VERTICAL)
    isBehind = camera.isVerticalDown ? above > margin : above < -margin;
  if (isBehind) coolDownHide_ -= deltaTime;
  return coolDownHide_ <= 0;
}

void BaseEnemy2::LookOut() {
  const Ref<PlayerMain>& player = Game().player;
  if (canAttack || !isInCamera || !player) return;
  // Only the distance to the side counts. Once seen, the player stays seen, for the first test
  // above then skips the search.
  canAttack = std::abs(pos.x - player->GetPosition().x) <= cacheEnemy->Vision_Max;
}

void BaseEnemy2::GainPower(float deltaTime) {
  if (!isInCamera || timeCounterUpgrade_ <= 0) return;
  // Time off screen does not count, so waiting outside the view makes no enemy stronger.
  timeCounterUpgrade_ -= deltaTime;
  if (timeCounterUpgrade_ > 0) return;
  ++modeLv;
  timeCounterUpgrade_ = GetTimeUpgradeModeLv();
  OnPowerUp();
}

// 15 s at level 0 and 20 s at level 1; from level 2 on it is 0, which GainPower takes as the end
// of the climb.
float BaseEnemy2::GetTimeUpgradeModeLv() const { return modeLv < 2 ? 15 + 5.0f * modeLv : 0; }

void BaseEnemy2::Reload(float deltaTime) {
  if (timeReload > 0) timeReload -= deltaTime;
  if (!canAttack || isAttack || timeReload > 0) return;
  const Ref<PlayerMain>& player = Game().player;
  if (!player || player->isInVisible) {
    // A missing or invisible player starts the whole wait again, so the enemy does not strike the
    // moment he reappears.
    ResetTimeReload();
  } else {
    // This sets isAttack, which blocks further attacks until the kind calls ResetTimeReload.
    OnAttack();
  }
}

void BaseEnemy2::ResetTimeReload() {
  isAttack = false;
  // Each level takes a quarter off the wait: 2 s become 1.5 s at level 1 and 1 s at level 2.
  timeReload = cacheEnemy->Time_Reload_Attack * (1 - 0.25f * modeLv);
}

void BaseEnemy2::Recover(float deltaTime) {
  if (coolDownChemical_ <= 0) return;
  coolDownChemical_ -= deltaTime;
  // Undoes the halving in Hit, once, in the frame in which the time runs out.
  if (coolDownChemical_ <= 0) cacheEnemy->Speed *= 2;
}

void BaseEnemy2::CheckStuck(float deltaTime) {
  // Time is added only while the enemy walks, and the place is compared about once a second, not
  // in every frame.
  if (!isMove || (timeCheckStuck_ += deltaTime) <= kStuckTime) return;
  if (std::abs(pos.x - oldPosX_) < kStuckDistance) OnStuckMove();
  oldPosX_ = pos.x;
  timeCheckStuck_ = 0;
}

// Called by AddHealthPoint after the health has changed, so HP is already what is left. JustDied
// and isDie together keep Die from running twice.
void BaseEnemy2::Hit(float) {
  if (HP > 0) {
    Hit();
  } else if (JustDied() && !isDie) {
    Die(true);
  }
}

void BaseEnemy2::Hit(float damaged, EWeapon weapon) { AddHealthPoint(damaged, weapon); }

void BaseEnemy2::Hit() {
  if (lastWeapon != EWeapon::GRENADE_CHEMICAL) return;
  // A second grenade during the slowing only renews its time. Halving again would leave the enemy
  // slow for good, since Recover doubles just once.
  if (coolDownChemical_ <= 0) cacheEnemy->Speed /= 2;
  coolDownChemical_ = kChemicalTime;
}

// The object stays for Linger to remove, but leaves the list of enemies at once. WhenSwitchedOff
// erases it there again, which then finds nothing.
void BaseEnemy2::Die(bool isKorrin) {
  isDie = true;
  timeDead_ = 0;
  for (const Part& part : parts_)
    if (part.object) part.object->SetLayer(LayerInt::FALLEN);
  if (lineBloodEnemy) lineBloodEnemy->Hide();
  CalculatorToDie(isKorrin, isTrucker);
  GameManager& game = Game();
  if ((lastWeapon == EWeapon::FLAME || lastWeapon == EWeapon::GRENADE_MOLOYOV) && game.fxManager)
    game.fxManager->CreateFxFlame01(0, object(), 1);
  std::erase(game.ListEnemy, this);
}

void BaseEnemy2::WhenSwitchedOff() {
  // The kind cleans up first, while isInit and the hide callback are still in place.
  Disable();
  BaseEnemy::WhenSwitchedOff();
}

void BaseEnemy2::Pause(bool pause) {
  // A second pause in a row would store the stopped time scale of 0, and the skeleton would stay
  // frozen after resuming.
  if (std::exchange(isPaused_, pause) == pause) return;
  if (pause) timeScale_ = skeletonAnimation->timeScale;
  skeletonAnimation->timeScale = pause ? 0 : timeScale_;
}

float BaseEnemy2::Gravity() { return rigidbody2D() ? rigidbody2D()->gravityScale : 0; }

void BaseEnemy2::SetGravity(float scale) {
  if (rigidbody2D()) rigidbody2D()->gravityScale = scale;
}

void BaseEnemy2::PlayAnim(int idAnim, int track, bool loop) {
  // A number without a clip throws here instead of playing something else.
  skeletonAnimation->Play(track, skeletonAnimation->data->clips.at(idAnim), loop);
}

void BaseEnemy2::AddAnim(int idAnim, int track, bool loop, float timeDelay) {
  skeletonAnimation->Queue(track, skeletonAnimation->data->clips.at(idAnim), loop, timeDelay);
}

int BaseEnemy2::NumberOf(const TrackEntry& entry) const {
  // The distance from the first clip in the list, so the third gives 2. This holds only for
  // entries whose clip lies in this skeleton's own list.
  return static_cast<int>(&entry.clip() - skeletonAnimation->data->clips.data());
}

}  // namespace game
