#include "player/PlayerPost.h"

#include <algorithm>

#include "bosses/BossManager.h"
#include "gameplay/GameManager.h"

namespace game {
namespace {

constexpr float kPace = 1;          // units: who strays no farther has not moved
constexpr float kRest = 2;          // s on the ground after which a hop is a dodge
constexpr float kTimeToShoot = 12;  // s on one spot that cost nothing,
constexpr float kBetterAim = 0.2f;  // what each further one adds to a blow,
constexpr float kBestAim = 4;       // and what it costs at most

}  // namespace

void PlayerPost::Follow(Vec2 place, float ground, float deltaTime) {
  const bool isUp = place.y > ground + kPace;
  const bool dodges = isUp && rested_ > kRest;
  rested_ = isUp ? 0 : rested_ + deltaTime;

  const Vec2 below{place.x, ground};
  const Ref<BossManager>& bosses = GameManager::Instance()->bossManager;
  const bool stays = bosses && bosses->Opponent() && !dodges && Distance(below, place_) < kPace;
  seconds_ = stays ? seconds_ + deltaTime : 0;
  if (!stays) place_ = below;
}

float PlayerPost::Exposure() const {
  return std::clamp(1 + kBetterAim * (seconds_ - kTimeToShoot), 1.0f, kBestAim);
}

}  // namespace game
