#include "enemies/waves/Turn.h"

#include <algorithm>
#include <cmath>

#include "enemies/Arrival.h"
#include "enemies/EnemyManager.h"
#include "engine/physics/Body.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"

namespace game::SpawnEnemy {
namespace {

constexpr float kQuietTime = 5;  // s without an enemy in view that end a wave

constexpr float kUsualEdge = 6.3f;  // units from the middle of the view: just within one of 16:9
constexpr float kBeyondView = 1;    // units
constexpr float kStride = 0.5f;     // units

// Who is meant to walk in begins further out on a wide screen, as far as the floor is level.
Vec2 BeyondView(Vec2 place) {
  const CameraController& camera = LevelCamera();
  const float way = place.x - camera.Position().x;
  const std::optional<float> floor = FloorAt(place.x);
  if (std::abs(way) < kUsualEdge || !floor) return place;
  while (std::abs(place.x - camera.Position().x) < camera.Size().sizeX + kBeyondView) {
    const float next = place.x + std::copysign(kStride, way);
    if (FloorAt(next) != floor) break;
    place.x = next;
  }
  return place;
}

}  // namespace

void Turn::AtCreation() {
  if (enemies.empty()) enemies = object().FindAllInChildren<Enemy>();
}

void Turn::OnShow() {
  time_countdown = 0;
  countEnemyBorn = 0;
  TotalEnemy = static_cast<int>(enemies.size());
  ignoreTimeToNext = isInit = true;
  StartRoutine(CreateEnemies());
}

Routine Turn::CreateEnemies() {
  for (const Ref<Enemy>& marker : enemies) {
    while (!IsGameRunning()) co_await NextFrame();
    co_await Seconds(marker->TimeDelay);
    const Vec2 place = marker->object().position();
    if (marker->isParachute) co_await NextFrame();
    Create(*marker, (marker->object().position() - place) / FrameTime());
  }
}

void Turn::Create(const Enemy& marker, Vec2 travel) {
  Vec2 place = marker.object().position();
  if (marker.isParachute) {
    const float top = LevelCamera().TopCamera();
    const float pull = kDropGravity * -Physics::kGravity;
    place.x += travel.x * std::sqrt(2 * std::max(0.0f, top - place.y) / pull);
    place.y = top;
  } else {
    if (marker.isMove) place = BeyondView(place);
    CoverArrival(place);
  }
  const auto record =
      std::make_shared<EnemyDataInfo>(EnemyDataInfo{.type = static_cast<int>(marker.Type),
                                                    .ismove = marker.isMove,
                                                    .level = marker.Level,
                                                    .pos_x = place.x,
                                                    .pos_y = place.y,
                                                    .DropCoin = marker.DropCoin,
                                                    .ValueCoin = marker.ValueCoin});
  ++countEnemyBorn;
  const Ref<BaseEnemy> enemy =
      EnemyManager::Instance()->CreateNewEnemy(record, /*isCreateWithJson=*/false);
  if (enemy && marker.isParachute) {
    enemy->SetParachuter(kDropGravity);
    // Who just falls is down sooner, when his ride has not come as far.
    if (const Ref<Body>& body = enemy->rigidbody2D(); body && body->gravityScale > kDropGravity) {
      const float part = std::sqrt(kDropGravity / body->gravityScale);
      place.x = Lerp(marker.object().position().x, place.x, part);
      enemy->object().SetPosition({place.x, enemy->GetPosition().y});
    }
  }
  WarnOfArrival(place);
  if (!enemy) return CountOut();  // it is none to wait for, and counts itself
  own_.push_back(enemy);
  const auto countOut = [turn = Ref<Turn>(this), enemy] {
    if (turn && std::erase(turn->own_, enemy)) turn->CountOut();
  };
  enemy->OnEnemyDeaded.push_back([countOut] {
    ++Game().TotalEnemyKilled;
    countOut();
  });
  enemy->hideCallback = countOut;
}

void Turn::CountOut() {
  if (--TotalEnemy <= 0) Clear();
}

void Turn::OnUpdate(float deltaTime) {
  if (!isInit) return;
  if (!ignoreTimeToNext) {
    if ((time_countdown += deltaTime) >= Time_To_Next_Turn) Clear();
    return;
  }
  if (countEnemyBorn < enemies.size()) return;
  const std::vector<Ref<BaseEnemy>>& alive = Game().ListEnemy;
  // Others do not count: where soldiers come at random, the view is never empty for long.
  const bool isAnyInView = std::ranges::any_of(alive, [this](const Ref<BaseEnemy>& enemy) {
    return enemy && enemy->isInCamera && std::ranges::count(own_, enemy) > 0;
  });
  time_countdown = isAnyInView ? 0 : time_countdown + deltaTime;
  if (alive.empty() || time_countdown >= kQuietTime) Clear();
}

void Turn::Clear() {
  if (std::exchange(isInit, false) && OnClear) OnClear();
}

}  // namespace game::SpawnEnemy
