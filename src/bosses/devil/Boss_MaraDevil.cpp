/*
 * Flies a boss who goes from idling to runs, single attacks and combos of several legs. Each
 * update notes where the player is, lets BossFrame work the state and then moves him toward
 * `targetRun_` at the pace of that state. Entering a state sets the goal, ChooseState names the
 * state to follow, and clip events raise the claws or fire the guns. A combo is one state whose
 * legs borrow the clips and entry methods of the plain ones. Two mini bosses are stepped along
 * with him and take orders through flags.
 */
#include "bosses/devil/Boss_MaraDevil.h"

#include "bosses/devil/StraightBullet.h"
#include "bosses/frame/Stagecraft.h"
#include "bosses/parts/BoxBossMaraDevil.h"
#include "bosses/parts/Flight.h"
#include "enemies/boxes/AttackBox.h"
#include "engine/Random.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"

namespace game {
namespace {

using enum BossState::Role;
using enum BossState::Playing;
using devil::ComboStep;

// The clip of a combo is that of its first leg.
constexpr BossState kStates[] = {
    {"attack-1", kAttack, kOnce, {"attack-1", "rest"}},
    {"attack-2", kAttack, kOnce, {"attack-2", "rest"}},
    {"attack-3", kAttack, kOnce, {"attack-3-2", "attack-3-3"}},
    {"die", kAside},
    {"hit", kAside},
    {"idle"},
    {"run"},
    {"start"},
    {"start-open"},
    {"combo-1", kAttack, kLoops},
    {"combo-2", kAttack, kLoops},
    {"combo-3", kAttack, kLoops},
    {"fast-run"},
    {"combo-1-2", kAttack, kLoops},
};

// "hit" must be the name of a row in the table above.
constexpr BossSettings kSettings{.states = kStates,
                                 .flinch = "hit",
                                 .inPvp = {},
                                 .inPreview = BossSettings::kActs,
                                 .unlock = BossSettings::kInEveryMode,
                                 .quest = BossQuest{0, 1}};

constexpr float kBelowTop = 6;           // units from the top of the arena to his highest cruise
constexpr float kBesideShoulder = 0.5f;  // units
constexpr float kBrakingWay = 2;         // units
constexpr float kFromEdge = 1;           // units
constexpr float kMostLean = 5;           // degrees
constexpr float kDeathTime = 3.66f;      // s

// The worse he is hurt, the shorter and straighter his runs.
struct Temper {
  int fewerLegs;
  float spread;  // units around the player
};
Temper TemperAt(float health) {
  // At half health this gives {1, 3}: one leg fewer, aimed within 3 units of the player.
  if (health > 0.67f) return {0, 6};
  return health > 0.33f ? Temper{1, 3} : Temper{2, 0.5f};
}

int Draw() { return RandomUpTo(1, 9); }
float Around(float middle, float spread) { return middle + RandomReal(-spread, spread); }
float HighestCruise() { return flight::Sky().max.y - kBelowTop; }

}  // namespace

Boss_MaraDevil::Boss_MaraDevil() : BossFrame(kSettings) {}

void Boss_MaraDevil::InitBoss() {
  const int difficulty = GameMode::Instance().MODE;
  // Harder means fewer runs between attacks: a count of 5 at difficulty 2 becomes 3. The field
  // itself is changed, so a second call would subtract again. Modes beyond SUPER_HARD leave it
  // alone.
  if (difficulty <= GameMode::SUPER_HARD) RUNMaxCount -= difficulty;
  for (const Ref<Boss_Mini_MaraDevil>& mini : {leftMiniBoss, rightMiniBoss}) {
    mini->Init();
    Enlist(*mini);
  }
  // The goal starts where he stands, so there is nowhere to fly until a state sets another.
  targetRun_ = GetPosition();
  EnterNow(EState::START_OPEN);
}

void Boss_MaraDevil::UpdateBoss(float deltaTime) {
  AutoBoxBossControl();
  // Must come before BossFrame's update, because the triggers and goals read this position. Move
  // comes after it, so that a goal set in this update already counts.
  korrinPosition_ = flight::SeenPlayer();
  BossFrame::UpdateBoss(deltaTime);
  Move(deltaTime);
  leftMiniBoss->Step(deltaTime, parts_);
  rightMiniBoss->Step(deltaTime, parts_);
}

void Boss_MaraDevil::AutoBoxBossControl() {
  // His visibility is judged by the parent of the first box, so `boxBoss` must not be empty; `at`
  // throws if it is.
  const bool isInView = LevelCamera().IsInView(boxBoss.at(0)->object().parent());
  // Expose is called on a change only, as the exchange returns what was stored before.
  if (std::exchange(isInView_, isInView) != isInView) Expose(isInView);
}

Boss_MaraDevil::EState Boss_MaraDevil::ChooseState() const {
  switch (state()) {
    case EState::START_OPEN:
      return EState::START;
    case EState::RUN:
    case EState::FAST_RUN:
      // A run follows itself until its legs are used up and the last goal is reached. On the last
      // leg, if he is still under way, the same state is entered again and OnRUN keeps the goal.
      return legs_ < mostLegs_ || !HasArrived() ? state() : EState::IDLE;
    case EState::IDLE:
      // In reach he attacks; farther off than `runAreaRadius` he attacks or runs; in between he
      // goes on idling.
      if (IsPlayerInReach()) return RandomBossAttack();
      if (!TriggerRUN()) return EState::IDLE;
      return Draw() % 3 == 1 ? RandomBossAttack() : RandomRun();
    default:
      return EState::IDLE;
  }
}

bool Boss_MaraDevil::IsPlayerInReach() const {
  return TriggerATTACK_1() || TriggerATTACK_2() || TriggerATTACK_3();
}

bool Boss_MaraDevil::IsPlayerNear(float x, float radius) const {
  // Height plays no part: a player far below him is near if the x values are close.
  return std::abs(korrinPosition_.x - x) < radius;
}

bool Boss_MaraDevil::TriggerATTACK_1() const {
  return IsPlayerNear(Origin().x, ATTACK_1AreaRadius);
}

bool Boss_MaraDevil::TriggerATTACK_2() const {
  return IsPlayerNear(BoneAt(leftHandBoneName).x, ATTACK_2AreaRadius) ||
         IsPlayerNear(BoneAt(rightHandBoneName).x, ATTACK_2AreaRadius);
}

bool Boss_MaraDevil::TriggerATTACK_3() const {
  // The areas lie half a unit outside the shoulders, hence minus on the left and plus on the
  // right.
  return IsPlayerNear(BoneAt(leftShoulderBoneName).x - kBesideShoulder, ATTACK_3AreaRadius) ||
         IsPlayerNear(BoneAt(rightShoulderBoneName).x + kBesideShoulder, ATTACK_3AreaRadius);
}

bool Boss_MaraDevil::TriggerRUN() const {
  return std::abs(korrinPosition_.x - Origin().x) > runAreaRadius;
}

Boss_MaraDevil::EState Boss_MaraDevil::RandomBossAttack() {
  // Even a player in reach may be answered with a run, so attacks do not follow with certainty.
  if (Draw() == 5) return RandomRun();
  switch (RandomBelow(0, 3)) {
    case 0:
      if (Draw() % 3 == 0) return EState::COMBO_ATTACK_1;
      // This is a fresh draw, not a second look at the one above, so the chances of the two lines
      // multiply.
      return Draw() % 3 == 1 ? EState::COMBO_ATTACK_1_2 : EState::ATTACK_1;
    case 1:
      return Draw() % 3 == 0 ? EState::COMBO_ATTACK_2 : EState::ATTACK_2;
    default:
      return Draw() % 2 == 0 ? EState::COMBO_ATTACK_3 : EState::ATTACK_3;
  }
}

Boss_MaraDevil::EState Boss_MaraDevil::RandomRun() {
  return Draw() % 3 == 1 ? EState::FAST_RUN : EState::RUN;
}

void Boss_MaraDevil::OnStartState() {
  BossFrame::OnStartState();
  // Set back before BeginComboStep indexes the table; the last combo may have left a step that the
  // new one does not have.
  comboStep_ = 0;
  if (!Combo().empty()) return BeginComboStep();
  switch (state()) {
    case EState::ATTACK_1:
      return OnATTACK_1();
    case EState::ATTACK_2:
      return OnATTACK_2();
    case EState::ATTACK_3:
      return OnATTACK_3();
    case EState::RUN:
    case EState::FAST_RUN:
      return OnRUN();
    case EState::IDLE:
      // The entrance leads into idling, so here he moves to the layer he is drawn in for the rest
      // of the fight.
      skeletonAnimation->sortingLayer = afterInitLayer;
      skeletonAnimation->sortingOrder = afterInitOrderInLayer;
      rotationAngle_ = 0;
      // Gives the next run its full number of legs.
      legs_ = 0;
      // A strike may have been cut short before its "rest" event came.
      LowerClaws();
      return RandomMiniAttack();
    default:
      return;
  }
}

void Boss_MaraDevil::OnUpdateState(float /*deltaTime*/) {
  // Combos leave here, so their legs keep the goal from PlaceOf and are not redirected by the
  // lines below.
  if (!Combo().empty()) return GoOnWithCombo();
  // Idling ends as soon as a trigger holds, without waiting for the clip to end.
  if (state() == EState::IDLE && (IsPlayerInReach() || TriggerRUN())) Advance();
  if (state() == EState::ATTACK_1)
    targetRun_ = {Around(korrinPosition_.x, 2), Around(roadMinYPos, 1)};
  // Drawn anew at each update, so he follows the player while his height keeps wavering.
  if (state() == EState::ATTACK_3) targetRun_ = {Around(korrinPosition_.x, 0.5f), RandomHeight()};
}

void Boss_MaraDevil::OnATTACK_1() {
  RandomMiniAttack();
  rotationAngle_ = Around(0, kMostLean);
  SignalMinis(&Boss_Mini_MaraDevil::triggerMINI_THONG_BAO);
}

void Boss_MaraDevil::OnATTACK_2() {
  RandomMiniAttack();
  rotationAngle_ = 0;
  targetRun_ = PlaceOf(ComboStep::kRoad);
  SignalMinis(&Boss_Mini_MaraDevil::triggerMINI_THONG_BAO);
}

void Boss_MaraDevil::OnATTACK_3() {
  rotationAngle_ = RandomReal(0, kMostLean) * (korrinPosition_.x >= GetPosition().x ? 1 : -1);
  SignalMinis(&Boss_Mini_MaraDevil::triggerMINI_THONG_BAO);
}

void Boss_MaraDevil::OnRUN() {
  // The lean is opposite to that of OnATTACK_3: a player to the right makes it negative here and
  // positive there.
  rotationAngle_ = RandomReal(0, kMostLean) * (korrinPosition_.x <= GetPosition().x ? 1 : -1);
  RandomMiniAttack();
  const Temper temper = TemperAt(HP * GameMode::GetMode() / MaxHP());  // of his row's health
  // With a RUNMaxCount of 4, half health allows 3 legs.
  mostLegs_ = RUNMaxCount - temper.fewerLegs;
  // Entered again on the way to the last goal, he keeps that goal. A limit of 0 or less ends here
  // too, with no new leg.
  if (legs_ >= mostLegs_) return;
  ++legs_;
  const auto [low, high] = flight::Sky(kFromEdge);  // beyond it he would idle unseen
  targetRun_ = {std::clamp(Around(korrinPosition_.x, temper.spread), low.x, high.x),
                RandomHeight()};
}

// Only while they strike, which their mark foretells, do they hurt.
void Boss_MaraDevil::RaiseClaws() {
  for (const Ref<AttackBox>& claw : {ATTACK_2BoxLeft, ATTACK_2BoxRight})
    claw->Active(ATTACK_2DamagePercent * cacheEnemy->Damage, /*oneHit=*/true);
}

void Boss_MaraDevil::LowerClaws() {
  // Includes the box of the first attack, which RaiseClaws does not raise.
  for (const Ref<AttackBox>& box : {ATTACK_1Box, ATTACK_2BoxLeft, ATTACK_2BoxRight})
    box->Deactive();
}

void Boss_MaraDevil::RandomMiniAttack() {
  // On most entries the minis get no order; the next draw is a separate one and picks which attack
  // they make.
  if (Draw() % 4 != 1) return;
  SignalMinis(Draw() % 2 == 1 ? &Boss_Mini_MaraDevil::triggerMINI_ATTACK_2_1
                              : &Boss_Mini_MaraDevil::triggerMINI_ATTACK_1);
}

// Takes a pointer to the flag, so one method serves the three orders. The flags are only set here,
// never cleared.
void Boss_MaraDevil::SignalMinis(bool Boss_Mini_MaraDevil::*trigger) {
  (*leftMiniBoss).*trigger = true;
  (*rightMiniBoss).*trigger = true;
}

void Boss_MaraDevil::OnClipEvent(const std::string& name) {
  // This and the lowering of the claws come before the check that the game runs. Otherwise a combo
  // could miss its strike and wait for it, or the claws could stay raised.
  if (name == "attack-2") hasStruck_ = true;
  if (name == "rest") LowerClaws();
  if (!IsGameRunning()) return;
  if (name == "attack-1")
    ATTACK_1Box->Active(ATTACK_1DamagePercent * cacheEnemy->Damage, /*oneHit=*/true);
  // The first attack uses its own box and the claws together, the second the claws alone.
  if (name == "attack-1" || name == "attack-2") RaiseClaws();
  if (name == "attack-3-2") CreatBullet(1);
  if (name != "attack-3-3") return;
  CreatBullet(0);
  CreatBullet(2);
}

void Boss_MaraDevil::CreatBullet(int gun) {
  // The two lists of bone names go by the same index; the shot flies from the gun's start bone
  // toward its end bone.
  const Vec2 muzzle = BoneAt(listEndGunName[gun]);
  parts_.Take<StraightBullet>(StraightBullet::kTemplate, muzzle)
      .InitObject(ATTACK_3DamagePercent * cacheEnemy->Damage,
                  ATTACK_3ShootSpeedPercent * cacheEnemy->Speed,
                  muzzle - BoneAt(listStartGunName[gun]));
}

void Boss_MaraDevil::OnClipEnd() {
  hasClipEnded_ = true;
  // Inside a combo the end of a clip is only noted, and GoOnWithCombo decides what follows.
  if (Combo().empty()) Advance();
}

std::span<const ComboStep> Boss_MaraDevil::Combo() const {
  if (state() == EState::COMBO_ATTACK_1) return devil::kCombo1;
  if (state() == EState::COMBO_ATTACK_2) return devil::kCombo2;
  if (state() == EState::COMBO_ATTACK_3) return devil::kCombo3;
  if (state() == EState::COMBO_ATTACK_1_2) return devil::kCombo1_2;
  // An empty span means that the state is no combo; callers check for it before they index.
  return {};
}

void Boss_MaraDevil::BeginComboStep() {
  const ComboStep& step = Combo()[comboStep_];
  const auto begin = [this](EState like, void (Boss_MaraDevil::*entry)()) {
    // The state's number is the index into the table, so its rows must stand in the order of
    // EState. Of the legs, only a run loops its clip.
    skeletonAnimation->Play(0, kStates[static_cast<int>(like)].clip, like == EState::RUN);
    hasStruck_ = hasClipEnded_ = hasLanded_ = false;
    (this->*entry)();
  };
  if (step.act == ComboStep::kRuns) begin(EState::RUN, &Boss_MaraDevil::LowerClaws);
  if (step.act == ComboStep::kLunges) begin(EState::ATTACK_1, &Boss_MaraDevil::OnATTACK_1);
  if (step.act == ComboStep::kSlams) begin(EState::ATTACK_2, &Boss_MaraDevil::OnATTACK_2);
  if (step.act == ComboStep::kFires) begin(EState::ATTACK_3, &Boss_MaraDevil::OnATTACK_3);
  // Comes last, because OnATTACK_2 sets a goal of its own that the leg's goal must replace.
  targetRun_ = PlaceOf(step.goal);
}

void Boss_MaraDevil::GoOnWithCombo() {
  // Arrival comes first, then the strike or the end of the clip, if the leg waits for one.
  if (!HasArrived()) return;
  const ComboStep& step = Combo()[comboStep_];
  // The exchange lets the ground shake once per leg, although this runs at every update while the
  // leg waits.
  if (step.goal == ComboStep::kRoad && !std::exchange(hasLanded_, true))
    LevelCamera().Shake(CameraController::Explosion);
  if (step.wait == ComboStep::kStrike && !hasStruck_) return;
  if (step.wait == ComboStep::kClipEnd && !hasClipEnded_) return;
  // The last leg ends the whole combo state.
  if (comboStep_ + 1 == Combo().size()) return Advance();
  ++comboStep_;
  BeginComboStep();
}

Vec2 Boss_MaraDevil::PlaceOf(ComboStep::Goal goal) const {
  const auto [x, y] = korrinPosition_;
  switch (goal) {
    case ComboStep::kLeftEdge:
      return {flight::Sky().min.x + RandomReal(3, 5), RandomHeight()};
    case ComboStep::kRightEdge:
      return {flight::Sky().max.x - RandomReal(3, 5), RandomHeight()};
    case ComboStep::kAtPlayer:
      return {Around(x, 2), y - RandomReal(1, 2)};
    case ComboStep::kPastPlayer:
      return {Around(x, 5), y - RandomReal(1, 2)};
    case ComboStep::kTopOfView:
      // The highest cruise lies 6 units below the top of the arena, so this ends up at most 1 unit
      // below the top.
      return {Around(x, 2), HighestCruise() + RandomReal(5, 6)};
    case ComboStep::kOverPlayer:
      return {Around(x, 2), GetPosition().y};
    case ComboStep::kRoad:
      break;
  }
  // Straight down from where he is, not beneath the player.
  return {GetPosition().x, roadMinYPos};
}

void Boss_MaraDevil::Move(float deltaTime) {
  const float way = cacheEnemy->Speed * deltaTime;
  flight::MoveToward(object(), targetRun_, Pace() * way);
  const float lean = object().rotation();
  // The same product serves as the share of the turn still to go: a speed of 3 and a frame of 0.02
  // s turn him by 6% of it. The clamp keeps a long frame from overshooting.
  object().SetRotation(lean + DeltaAngle(lean, rotationAngle_) * Clamp01(way));
}

float Boss_MaraDevil::Pace() const {
  // Until the state has begun, `comboStep_` still belongs to the previous combo and could lie
  // beyond the end of this one.
  if (isChangeState && !Combo().empty() && Combo()[comboStep_].pace == ComboStep::kDive)
    return COMBO_ATTACK_2Step2SpeedPercent;
  switch (state()) {
    case EState::ATTACK_1:
      return ATTACK_1SpeedPercent;
    case EState::ATTACK_2:
      return ATTACK_2SpeedPercent;
    case EState::ATTACK_3:
      return ATTACK_3SpeedPercent;
    case EState::DIE:
      return 1;
    case EState::RUN:
      return RUNSpeedPercent;
    case EState::FAST_RUN:
      // The last 2 units are flown at the ordinary pace, so he does not rush into his goal.
      return Distance(GetPosition(), targetRun_) < kBrakingWay ? RUNSpeedPercent
                                                               : FAST_RUNSpeedPercent;
    case EState::COMBO_ATTACK_1:
    case EState::COMBO_ATTACK_1_2:
      return COMBO_ATTACK_1SpeedPercent;
    case EState::COMBO_ATTACK_2:
      return COMBO_ATTACK_2SpeedPercent;
    case EState::COMBO_ATTACK_3:
      return COMBO_ATTACK_3SpeedPercent;
    default:
      // While idling and during the entrance he stays in place.
      return 0;
  }
}

float Boss_MaraDevil::RandomHeight() const {
  // In a low arena the cruise could lie under the road, and the range would be upside down.
  return RandomReal(roadMinYPos, std::max(roadMinYPos, HighestCruise()));
}

bool Boss_MaraDevil::HasArrived() const {
  return flight::ReachedToTarget(GetPosition(), targetRun_);
}

Vec2 Boss_MaraDevil::BoneAt(const std::string& name) const {
  return skeletonAnimation->FindBone(name).position();
}

void Boss_MaraDevil::OnHit() {
  BossFrame::OnHit();
  if (HP < MaxHP() / 2) stagecraft::ShowRage(*skeletonAnimation);
}

void Boss_MaraDevil::Disarm() {
  leftMiniBoss->Burst();
  rightMiniBoss->Burst();
  BossFrame::Disarm();
}

void Boss_MaraDevil::Fall() {
  // DIE has no entry of its own in OnStartState, so this goal stands and he sinks to the road
  // below him.
  targetRun_ = PlaceOf(ComboStep::kRoad);
  EnterNow(EState::DIE);
  LevelCamera().Shake(CameraController::Explosion);
}

Routine Boss_MaraDevil::DeathSequence() {
  for (float time = 0; time < kDeathTime; time += FrameTime()) {
    // The fall is flown from here, frame by frame, at the pace that DIE has in Pace; the level
    // ends once the time is up.
    Move(FrameTime());
    co_await NextFrame();
  }
  EndLevel();
}

}  // namespace game
