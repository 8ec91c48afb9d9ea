/*
 * Drives a flying boss by states that ChooseState links: from IDLE a draw picks an attack, and
 * attacks lead back to IDLE, some by way of further states. The start of a moving state lays a
 * path in movePath_; UpdateBoss then flies toward targetRun_, while OnUpdateState takes the next
 * point on arrival and ends a looping state at the last. The vanishing and the return also wait
 * for flags of the FX. SetOut needs a path that is already filled, and Rest undoes the turn and
 * the armed boxes that an attack leaves behind.
 */
#include "bosses/sunray/Boss_Sunray.h"

#include "bosses/frame/Stagecraft.h"
#include "bosses/parts/Flight.h"
#include "bosses/sunray/BulletBoss4_1.h"
#include "bosses/sunray/DeadSun.h"
#include "enemies/boxes/AttackBox.h"
#include "engine/Random.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

using enum BossState::Role;
using enum BossState::Playing;
using Light = Boss_Sunray_FX::Boss_Sunray_FX_State;

// A row belongs to the state of the same number, so the rows must keep the order of EState.
constexpr BossState kStates[] = {
    {"attack-mini", kAttack, kOnce, {"attack-mini"}},
    {"attack_lan", kAttack, kLoops},
    {"attack_nha_dan", kAttack, kOnce, {"attack_nha_dan"}},
    {"attack_xoay_1"},
    {"attack_xoay_2", kAttack, kLoops},
    {"die", kAside},
    {"hit", kAside},
    {"idle"},
    {"start"},
    {"bien_mat", kMove, kLoops},
    {"xuat_hien"},
    {"attack_lan_ngang", kAttack, kLoops},
    {"attack_lan_doc", kAttack, kLoops},
    {"attack_lan_cheo", kAttack, kLoops},
};

constexpr BossSettings kSettings{.states = kStates,
                                 .flinch = "hit",
                                 .inPvp = {},
                                 .inPreview = BossSettings::kActs,
                                 .unlock = BossSettings::kInEveryMode,
                                 .quest = BossQuest{0, 1}};

using enum Boss_Sunray::EState;
// BIEN_MAT stands here for all three dashes, which begin after a vanishing. At an attackFrequency
// of 70, each of the five entries follows 14 rests in 100.
constexpr Boss_Sunray::EState kAttacks[] = {ATTACK_MINI, ATTACK_LAN, ATTACK_NHA_DAN, ATTACK_XOAY_1,
                                            BIEN_MAT};
constexpr Boss_Sunray::EState kDashes[] = {ATTACK_LAN_NGANG, ATTACK_LAN_DOC, ATTACK_LAN_CHEO};

constexpr float kInset = 1;          // units that it keeps from the edges of the arena
constexpr float kRollsAbove = 1.2f;  // units
constexpr float kOvershoot = 3;      // units, of a dash
constexpr float kDeathTime = 3.66f;  // s

// As far as it rolls: not into the ground on which the soldier stands.
Rect Field() {
  // Worked out at each call, so it follows the soldier's ground, while a path laid earlier keeps
  // its heights. With a sky from -3 to 5, ground at -2 lifts the floor to -0.8; ground at 4.5
  // would give 5.7 and is held to 5, so that the field never turns over.
  Rect field = flight::Sky(kInset);
  const float ground = LocalSoldier().LastPosIsGrounded.y;
  field.min.y = std::clamp(ground + kRollsAbove, field.min.y, field.max.y);
  return field;
}
float Between(float a, float b) { return Lerp(a, b, RandomReal(0, 1)); }
float Either(float a, float b) { return RandomBelow(0, 2) == 0 ? a : b; }

}  // namespace

Boss_Sunray::Boss_Sunray() : BossFrame(kSettings) {}

void Boss_Sunray::InitBoss() {
  for (const Ref<Boss_MiniSunray>& mini : miniBoss) {
    mini->Init();
    Enlist(*mini);
  }
  // Its own place, so that it has nowhere to fly before the first SetOut.
  targetRun_ = GetPosition();
  EnterNow(START);
}

Boss_Sunray::EState Boss_Sunray::ChooseState() const {
  switch (state()) {
    case EState::IDLE:
      if (RandomBelow(0, 100) >= attackFrequency) return EState::IDLE;
      return kAttacks[RandomBelow(0, std::ssize(kAttacks))];
    case ATTACK_XOAY_1:
      return ATTACK_XOAY_2;
    case BIEN_MAT:
      return XUAT_HIEN;
    case XUAT_HIEN:
      return nextDash_;
    default:
      return EState::IDLE;
  }
}

void Boss_Sunray::UpdateBoss(float deltaTime) {
  // Unseen means faded out or outside the camera's view; Expose is called on a change alone.
  const bool isSeen = skeletonAnimation->color.a > 0 && LevelCamera().IsInView(object());
  if (std::exchange(isSeen_, isSeen) != isSeen) Expose(isSeen);
  BossFrame::UpdateBoss(deltaTime);
  if (state() != ATTACK_MINI)
    flight::MoveToward(object(), targetRun_, moveSpeedPercent_ * cacheEnemy->Speed * deltaTime);
  // In any state, as a spark's flight may outlast the attack that called it.
  for (const Ref<Boss_MiniSunray>& mini : miniBoss) mini->OnUpdate(deltaTime);
}

void Boss_Sunray::OnStartState() {
  BossFrame::OnStartState();
  const Vec2 place = GetPosition();
  const Vec2 player = flight::SeenPlayer();
  // The inset of 1 less the overshoot of 3 is -2, so this reaches 2 units outside the arena.
  const Rect beyond = flight::Sky(kInset - kOvershoot);
  switch (state()) {
    case EState::IDLE:
      return Rest();
    case ATTACK_LAN:
      Arm(roll);
      return Cross(roll, player.y + 1, Field().min.y);
    case ATTACK_NHA_DAN:
      CreateMovePath(scatter.moveStepCount);
      return SetOut(Between(1, scatter.moveSpeedPercent));
    case ATTACK_XOAY_1:
      Arm(whirl);
      return FX->PlayAnim(Light::ATTACK_XOAY);
    // The boxes are still armed from ATTACK_XOAY_1, which leads here.
    case ATTACK_XOAY_2:
      skeletonAnimation->Entry(0)->timeScale = RandomReal(0.5f, 1.5f);
      return Cross(whirl, player.y + 3, Field().max.y);
    case BIEN_MAT:
      return Vanish();
    case XUAT_HIEN:
      return FX->PlayAnim(Light::XUAT_HIEN);
    case ATTACK_LAN_NGANG:
      return Dash(levelDash, {place.x < player.x ? beyond.max.x : beyond.min.x, place.y});
    case ATTACK_LAN_DOC:
      return Dash(uprightDash, {place.x, place.y < player.y ? beyond.max.y : beyond.min.y});
    case ATTACK_LAN_CHEO:
      return Dash(diagonalDash, endCheo_);
    default:
      return;
  }
}

// A looping state ends with its path. A speed of 0 marks a vanishing whose light is still playing,
// when the path does not count yet; a vanish or a dash set to speed 0 would therefore never end.
void Boss_Sunray::OnUpdateState(float /*deltaTime*/) {
  if (state() == BIEN_MAT) GoOnVanishing();
  if (state() == XUAT_HIEN) {
    if (FX->eventXUAT_HIEN) skeletonAnimation->color.a = 1;
    if (FX->doneXUAT_HIEN) Advance();
  } else if (stateNow().playing == kLoops && moveSpeedPercent_ > 0 && DoneMovePath()) {
    Advance();
  }
}

void Boss_Sunray::OnClipEvent(const std::string& name) {
  if (!IsGameRunning()) return;
  if (name == "attack_nha_dan")  // its fire takes the difficulty's factor once more than its blows
    BulletBoss4_1::Scatter(parts_, *skeletonAnimation, GameMode::GetMode() * cacheEnemy->Damage,
                           cacheEnemy->Speed_Bullet);
  if (name != "attack-mini") return;
  FX->PlayAnim(Light::ATTACK_MINI);
  for (const Ref<Boss_MiniSunray>& mini : miniBoss) mini->triggerMiniAttack = true;
}

void Boss_Sunray::OnClipEnd() {
  // XUAT_HIEN waits for the light's clip instead, whichever of the two is longer.
  if (stateNow().playing == kOnce && state() != XUAT_HIEN) Advance();
}

// A dash ends beyond the view, from where it comes back.
void Boss_Sunray::Rest() {
  const auto [low, high] = Field();
  targetRun_ = {std::clamp(targetRun_.x, low.x, high.x), std::clamp(targetRun_.y, low.y, high.y)};
  object().SetRotation(0);
  for (const Ref<AttackBox>& box : {Attack_Box_Body, Attack_Box_Bua_1, Attack_Box_Bua_2})
    box->Deactive();
}

void Boss_Sunray::Arm(const Manoeuvre& manoeuvre) {
  for (const Ref<AttackBox>& box : {Attack_Box_Body, Attack_Box_Bua_1, Attack_Box_Bua_2})
    box->Active(manoeuvre.damagePercent * cacheEnemy->Damage, /*oneHit=*/true);
}

// On normal it keeps to a level line between two heights, from the nearer edge to the other.
void Boss_Sunray::Cross(const Manoeuvre& manoeuvre, float y1, float y2) {
  if (_level == GameMode::NORMAL) {
    const Rect field = Field();
    const float y = Between(y1, y2);
    movePath_ = {{field.min.x, y}, {field.max.x, y}};
    // In a field from -8 to 8, a boss at 3 flies to 8 first and then across to -8.
    if (GetPosition().x >= field.Center().x) std::swap(movePath_[0], movePath_[1]);
  } else {
    CreateMovePath(manoeuvre.moveStepCount);
  }
  SetOut(Between(1, manoeuvre.moveSpeedPercent));
}

// nextDash_ is drawn before PlanDash, which reads it and also sets dashAngle_ and, for a diagonal,
// endCheo_. The last point of the path is where the dash begins. Speed 0 holds the boss in place
// until GoOnVanishing sees that the light has finished.
void Boss_Sunray::Vanish() {
  FX->PlayAnim(Light::BIEN_MAT);
  nextDash_ = kDashes[RandomBelow(0, std::ssize(kDashes))];
  CreateMovePath(vanish.moveStepCount);
  movePath_.back() = PlanDash();
  SetOut(0);
  if (vanish.damagePercent > 0) Arm(vanish);  // else he would still feel its touch
}

Vec2 Boss_Sunray::PlanDash() {
  if (nextDash_ == ATTACK_LAN_NGANG) return RandomXuatHienNgang();
  return nextDash_ == ATTACK_LAN_DOC ? RandomXuatHienDoc() : RandomXuatHienCheo();
}

Vec2 Boss_Sunray::RandomXuatHienPosition() {
  return RandomBelow(0, 2) == 0 ? RandomXuatHienNgang() : RandomXuatHienDoc();
}

Vec2 Boss_Sunray::RandomXuatHienNgang() {
  const auto [low, high] = Field();
  dashAngle_ = 0;
  return {Either(low.x, high.x), Between(low.y, high.y)};
}

Vec2 Boss_Sunray::RandomXuatHienDoc() {
  dashAngle_ = 90;
  return {flight::SeenPlayer().x + RandomReal(-2, 2), Either(Field().min.y, Field().max.y)};
}

Vec2 Boss_Sunray::RandomXuatHienCheo() {
  const auto [low, high] = Field();
  const Vec2 corner{Either(low.x, high.x), Either(low.y, high.y)};
  // Mirrors the corner through the middle of the field. With low (-8, -3) and high (8, 5), the
  // corner (8, -3) gives the end (-8, 5). The way (-16, 8) points at about 153 degrees, which the
  // remainder turns into -27: the same line, with the wheel upright.
  endCheo_ = low + high - corner;
  dashAngle_ = std::remainder(AngleOf(endCheo_ - corner), 180.0f);  // never upside down
  return corner;
}

void Boss_Sunray::GoOnVanishing() {
  if (FX->eventBIEN_MAT) skeletonAnimation->color.a = 0;
  if (!FX->doneBIEN_MAT) return;
  moveSpeedPercent_ = vanish.moveSpeedPercent;
  object().SetRotation(dashAngle_);
}

void Boss_Sunray::Dash(const Manoeuvre& manoeuvre, Vec2 end) {
  movePath_ = {end};
  SetOut(manoeuvre.moveSpeedPercent);
  Arm(manoeuvre);
}

void Boss_Sunray::CreateMovePath(int count) {
  const auto [low, high] = Field();
  // At least one point, as SetOut reads the first and Vanish replaces the last.
  movePath_.resize(std::max(count, 1));
  for (Vec2& point : movePath_) point = {Between(low.x, high.x), Between(low.y, high.y)};
}

void Boss_Sunray::SetOut(float moveSpeedPercent) {
  moveSpeedPercent_ = moveSpeedPercent;
  moveStep_ = 0;
  targetRun_ = movePath_[0];
}

// More than a question: on arrival it also turns targetRun_ to the next point, and it answers true
// when the last one is reached.
bool Boss_Sunray::DoneMovePath() {
  if (!flight::ReachedToTarget(GetPosition(), targetRun_)) return false;
  if (++moveStep_ >= movePath_.size()) return true;
  targetRun_ = movePath_[moveStep_];
  return false;
}

// Replaces the level's attackFrequency from the first hit on. At half health a factor of 1 gives
// 0.5 and so 90, while a factor of 2 gives 1 and so 80.
void Boss_Sunray::ChangeAttackFrequence() {
  const float health = HP * GameMode::GetMode() / MaxHP();  // of its row's
  attackFrequency = health > 0.67f ? 80 : health > 0.33f ? 90 : 100;
}

void Boss_Sunray::OnHit() {
  ChangeAttackFrequence();
  BossFrame::OnHit();
  if (HP < MaxHP() / 2) stagecraft::ShowRage(*skeletonAnimation);
}

void Boss_Sunray::Disarm() {
  for (const Ref<Boss_MiniSunray>& mini : miniBoss) mini->Burst();
  BossFrame::Disarm();
}

void Boss_Sunray::Fall() {
  FX->object().Switch(false);
  // It may die while vanished or turned for a dash, and its end must be seen upright.
  skeletonAnimation->color.a = 1;
  object().SetRotation(0);
  EnterNow(EState::DIE);
}

float Boss_Sunray::FallsAt() const { return Field().Center().x; }

// It reels to the middle of the arena, where its end is seen, at the height from which it drops.
Routine Boss_Sunray::DeathSequence() {
  constexpr float kHaste = 2;  // of the way that is left, a second
  // Lifted to the floor of the field first, since HeightToDropFrom looks for the ground below this
  // place.
  object().SetPosition({GetPosition().x, std::max(GetPosition().y, Field().min.y)});
  const Vec2 end{FallsAt(), HeightToDropFrom(object())};
  for (float time = 0; time < kDeathTime; time += FrameTime()) {
    // Each frame takes a share of what is left, a thirtieth at 60 frames a second, so it slows as
    // it nears the end; less than a hundredth of the way remains after kDeathTime.
    object().SetPosition(Lerp(GetPosition(), end, kHaste * FrameTime()));
    co_await NextFrame();
  }
  EndLevel();
}

}  // namespace game
