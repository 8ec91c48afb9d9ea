/*
 * Sends extra enemies on a timer, apart from those of the level's description. In the campaign
 * each frame goes through kRules, and a rule that fits the level, the player's place, the time and
 * the number still about sends a pair, runners or a drop; boss mode sends only runners. All
 * arrivals end in Create, which raises CountEnemy and gives Start a callback that lowers it again.
 * The rules share TimeCreateEnemy, which goes back to 0 with each arrival, so one arrival delays
 * the others.
 */
#include "enemies/EnemyRandom.h"

#include <algorithm>

#include "core/data/TagString.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/Arrival.h"
#include "enemies/EnemyKinds.h"
#include "enemies/EnemyManager.h"
#include "engine/World.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

using enum ETypeEnemy;

constexpr float kFar = 1e4f;  // units
constexpr int kAny = 1000;

enum class Arrival { Pair, Runners, Drop };
enum class Needs { Nothing, Ground, Lift };  // under the player

struct Rule {
  int level;
  Arrival arrival;
  float every;  // s
  int most;     // of its own that may still be about
  Needs needs;
  float fromX, toX;  // where the player is
};

// In level 8 with the player at 50, only the second row fits: a drop after more than 22 s. Ranges
// include both ends, so at 34 two rows fit; a pair can then come after 12 s, and its reset of the
// timer holds back the drop.
constexpr Rule kRules[] = {
    {8, Arrival::Pair, 12, kAny, Needs::Ground, -kFar, 34},
    {8, Arrival::Drop, 22, kAny, Needs::Nothing, 34, 70},
    {8, Arrival::Pair, 12, kAny, Needs::Ground, 70, 107.09f},
    {14, Arrival::Drop, 5, 2, Needs::Ground, -kFar, 106},
    {18, Arrival::Runners, 5, 1, Needs::Ground, -kFar, 180},
    {19, Arrival::Runners, 5, 2, Needs::Ground, -kFar, 150},
    {20, Arrival::Drop, 4, kAny, Needs::Lift, -kFar, kFar},
    {21, Arrival::Runners, 3, 4, Needs::Ground, -kFar, 145},
    {22, Arrival::Drop, 4, kAny, Needs::Lift, -kFar, kFar},
    {23, Arrival::Drop, 8, 8, Needs::Nothing, -kFar, 170},
    {24, Arrival::Runners, 5, 8, Needs::Ground, -kFar, 127.2f},
    {25, Arrival::Runners, 4, 8, Needs::Ground, -kFar, 115},
    {26, Arrival::Drop, 4, 8, Needs::Nothing, -kFar, kFar},
    {29, Arrival::Runners, 5, 2, Needs::Ground, -kFar, 64},
    {29, Arrival::Runners, 5, 2, Needs::Ground, 100, 120},
    {29, Arrival::Runners, 5, 2, Needs::Ground, 135, 155},
};

constexpr float kQuietStart = 10;  // units of a level in which nobody comes
constexpr size_t kMostEnemies = 12;
constexpr size_t kMostBesideBoss = 5;
constexpr float kBossModeTime = 5;  // s
constexpr float kDropHeight = 5;    // units above the centre of the view
// TANKER stands twice, so it comes two times in five.
constexpr ETypeEnemy kDropped[] = {FIRE, TANKER, TANKER, GRENADES, PISTOL};

bool IsHeads() { return RandomBelow(0, 2) == 0; }

}  // namespace

void EnemyRandom::OnUpdate(float deltaTime) {
  const GameManager& game = Game();
  if (!isInit || !game.player) return;
  const float x = game.player->GetPosition().x;
  const bool isHorizontal = LevelCamera().orientaltion == CameraController::HORIZONTAL;
  // Returning here also stops the clock, so time spent in the quiet start or with 13 or more
  // enemies listed does not count.
  if ((isHorizontal && x <= kQuietStart) || game.ListEnemy.size() > kMostEnemies) return;
  TimeCreateEnemy += deltaTime;
  if (GameMode::Instance().modePlay != GameMode::Campaign) return;
  for (const Rule& rule : kRules) {
    if (rule.level != game.Level || x < rule.fromX || x > rule.toX) continue;
    // A rule is refused only above its limit: with `most` at 2 it still fires while 2 are about,
    // so a drop of 3 can make it 5.
    if (TimeCreateEnemy <= rule.every || CountEnemy > rule.most) continue;
    // The timer is not reset here: if the player is in the air when the time is up, they come once
    // he lands.
    if (rule.needs == Needs::Ground && !game.player->_controller->isGrounded()) continue;
    if (rule.needs == Needs::Lift && !run) continue;
    TimeCreateEnemy = 0;
    if (rule.arrival == Arrival::Pair) SendPair();
    if (rule.arrival == Arrival::Runners) SendRunners();
    if (rule.arrival == Arrival::Drop) SendDrop();
  }
}

void EnemyRandom::OnUpdateInBossMode(float deltaTime) {
  const GameManager& game = Game();
  if (!isInit || static_cast<int>(ProfileManager::bossCurrent) > 1) return;
  TimeCreateEnemy += deltaTime;
  // The clock runs on while more than 5 are listed, so runners can follow as soon as the list
  // shrinks.
  if (game.ListEnemy.size() > kMostBesideBoss || TimeCreateEnemy <= kBossModeTime) return;
  if (!game.player->_controller->isGrounded()) return;
  TimeCreateEnemy = 0;
  SendRunners();
}

void EnemyRandom::SendPair() {
  CreateEnemyKnife(LevelCamera().GetPosEnemyRandomLeft());
  CreateEnemyKnife(LevelCamera().GetPosEnemyRandomRight());
}

void EnemyRandom::SendRunners() {
  // Half the time they come from both sides, otherwise from one: a quarter each for right and
  // left.
  if (IsHeads()) return SendPair();
  const CameraController& camera = LevelCamera();
  CreateEnemyKnife(IsHeads() ? camera.GetPosEnemyRandomRight() : camera.GetPosEnemyRandomLeft());
}

void EnemyRandom::SendDrop() {
  // Two come down at 0 and 4 units right of the view's centre, or three at 0, 3.2 and 6.4.
  const auto [count, gap] = IsHeads() ? std::pair(2, 4.0f) : std::pair(3, 3.2f);
  for (int i = 0; i < count; ++i)
    CreateEnemyParachute(LevelCamera().Position() + Vec2{gap * i, kDropHeight});
}

void EnemyRandom::CreateEnemyKnife(Vec2 pos) {
  // No floor at that x means nobody comes, though the timer has started again.
  if (const std::optional<float> floor = FloorAt(pos.x)) Create(KNIFE, {pos.x, *floor}, 0.2f, 8);
}

void EnemyRandom::CreateEnemyParachute(Vec2 pos) {
  if (!CanLandBelow(pos)) return;
  const ETypeEnemy type = kDropped[RandomBelow(0, std::size(kDropped))];
  BaseEnemy& enemy = type == FIRE ? Create(type, pos, 0.5f, 8) : Create(type, pos, 3, 9);
  enemy.SetParachuter(kDropGravity);
}

bool EnemyRandom::CanLandBelow(Vec2 pos) const {
  World& world = World::Current();
  // The first hit on one of the listed layers decides, and hits on other layers are passed over.
  // It must be tagged GROUND and not lie on the second layer; with no such hit the answer is no.
  for (const RayHit& hit : world.Get<Physics>().CastRayThrough(pos, {0, -1}, kFar)) {
    const SceneObject& below = hit.collider->object();
    const auto isItsLayer = [&](const std::string& name) {
      return world.layers.Find(name) == below.layer();
    };
    if (std::ranges::any_of(arrLayerMask, isItsLayer))
      return below.tag == TagString::GROUND && !isItsLayer(arrLayerMask.at(1));
  }
  return false;
}

BaseEnemy& EnemyRandom::Create(ETypeEnemy type, Vec2 pos, float leastVision, float mostVision) {
  // There is no end to them, so each is as weak as in the first level.
  const EnemyDataInfo record{
      .type = static_cast<int>(type), .ismove = true, .level = 0, .pos_x = pos.x, .pos_y = pos.y};
  // Goes to EnemyManager::Create and not to CreateNewEnemy, so Enlist and its checkpoint are left
  // out. Each type used here needs a row in kKinds, for -1 would be a bad index.
  BaseEnemy& enemy =
      EnemyManager::Instance()->Create(EnemyKinds()[FindEnemyKind(record.type)].name, pos);
  ++CountEnemy;
  enemy.Start(std::make_shared<EnemyDataInfo>(record), [this] { --CountEnemy; });
  enemy.cacheEnemy->Vision_Min = leastVision;
  enemy.cacheEnemy->Vision_Max = mostVision;
  Game().ListEnemy.push_back(enemy);
  return enemy;
}

}  // namespace game
