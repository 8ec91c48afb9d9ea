#include "player/PlayerPost.h"

#include <algorithm>

#include "bosses/BossManager.h"
#include "gameplay/GameManager.h"

namespace game {
namespace {

constexpr float kPace = 1;          // units: who strays no farther has not moved
constexpr float kTimeToShoot = 5;   // s on one spot that cost nothing,
constexpr float kBetterAim = 0.1f;  // what each further one adds to a blow,
constexpr float kBestAim = 3;       // and what it costs at most

}  // namespace

void PlayerPost::Follow(Vec2 place, float deltaTime) {
  const Ref<BossManager>& bosses = GameManager::Instance()->bossManager;
  const bool stays = bosses && bosses->Opponent() && Distance(place, place_) < kPace;
  seconds_ = stays ? seconds_ + deltaTime : 0;
  if (!stays) place_ = place;
}

float PlayerPost::Exposure() const {
  return std::clamp(1 + kBetterAim * (seconds_ - kTimeToShoot), 1.0f, kBestAim);
}

}  // namespace game
