/*
 * Keeps the slowing of enemies balanced. Each entry into the cloud hits with 0.3 and stores one
 * reference, and each exit releases with the same 0.3 and drops one. Whoever is left is released
 * when the cloud is switched off.
 */
#include "fx/FxFire2.h"

#include <algorithm>

#include "enemies/BaseEnemy.h"
#include "enemies/IToxic.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"

namespace game {
namespace {

constexpr float kSlowDown = 0.3f;  // of their speed

Ref<IToxic> FindToxic(const Collider& collider) {
  return IsEnemy(collider) ? FindOwner<IToxic>(collider) : nullptr;
}

}  // namespace

void FxFire2::Burn(const Ref<BaseEnemy>& enemy) {
  Hurt(*enemy);
  if (enemy) Ignite(*enemy);  // also if he dies of it
}

void FxFire2::TriggerEntered(Collider& other) {
  const Ref<IToxic> enemy = FindToxic(other);
  if (!enemy || isPreview) return;
  enemy->HitToxic(kSlowDown);
  CachedToxic.push_back(enemy);
}

void FxFire2::TriggerLeft(Collider& other) {
  const auto left = std::find(CachedToxic.begin(), CachedToxic.end(), FindToxic(other));
  if (left == CachedToxic.end()) return;
  (*left)->ReleaseToxic(kSlowDown);
  // Only the first match goes: somebody stored twice stays listed once until his second exit.
  CachedToxic.erase(left);
}

void FxFire2::WhenSwitchedOff() {
  for (const Ref<IToxic>& enemy : CachedToxic)
    if (enemy) enemy->ReleaseToxic(kSlowDown);
  CachedToxic.clear();
}

}  // namespace game
