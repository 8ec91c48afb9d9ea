/*
 * Grows a shield to full size and, once active is cleared, shrinks it and switches it off.
 */
#include "bosses/unused/KhienBoss1_2.h"

#include "gameplay/GameManager.h"

namespace game {
namespace {

constexpr float kHealth = 10000;
constexpr float kSmallest = 0.1f;
constexpr float kGrowth = 2;  // of its full size, a second

}  // namespace

void KhienBoss1_2::InitObject(Vec2 position, bool flip) {
  if (!cacheEnemy) InitEnemy(EnemyCharactor{.enemy = {Enemy{}}}, 0);
  HP = cacheEnemy->HP = kHealth;
  auto& enemies = Game().ListEnemy;
  // Taken out first, so that a repeated call does not list the shield twice.
  std::erase(enemies, this);
  enemies.push_back(*this);
  object().Switch(true);
  object().SetPosition(position);
  object().SetRotation(flip ? 180 : 0);
  SetScale(kSmallest);
  active = isInit = true;
}

void KhienBoss1_2::UpdateObject(float deltaTime) {
  if (!isInit) return;
  if (!active && scale <= kSmallest) return object().Switch(false);
  // At 2 a second, growing from 0.1 to 1 takes 0.45 s.
  SetScale(std::clamp(scale + (active ? kGrowth : -kGrowth) * deltaTime, kSmallest, 1.0f));
}

void KhienBoss1_2::SetScale(float to) {
  scale = to;
  object().SetLocalScale({to, to});
}

}  // namespace game
