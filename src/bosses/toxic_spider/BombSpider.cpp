/*
 * Takes a bomb through landing, waiting and bursting, with the end of each clip as its clock. Init
 * starts the cycle, Enter changes the state, and the damage falls only when the bursting clip is
 * over.
 */
#include "bosses/toxic_spider/BombSpider.h"

#include "core/data/TagString.h"
#include "enemies/HurtKorrins.h"
#include "enemies/Owner.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"

namespace game {
namespace {

constexpr int kArmedLoops = 8;
constexpr float kBlastRadius = 1.5f;  // units

}  // namespace

void BombSpider::AtCreation() {
  skeletonAnimation->clipCompleted.Add(this, &BombSpider::OnComplete);
}

void BombSpider::Init(bool looksRight, float damage) {
  skeletonAnimation->flipX = !looksRight;
  damage_ = damage;
  countIdle_ = 0;
  isInit = true;
  Enter(kLanding);
}

void BombSpider::Enter(State state) {
  state_ = state;
  // With its collider off while landing, it cannot be touched before it is armed.
  coll->Switch(state != kLanding);
  // The state's number picks the clip, and only the armed clip loops.
  skeletonAnimation->Play(0, skeletonAnimation->data->clips.at(state), state == kArmed);
}

void BombSpider::OnComplete(TrackEntry& /*entry*/) {
  if (state_ == kLanding) return Enter(kArmed);
  if (state_ == kArmed) {
    // The eighth full loop sets it off if nobody has touched it.
    if (++countIdle_ == kArmedLoops) Enter(kBursting);
    return;
  }
  Hide();
  HurtKorrins(object().position(), kBlastRadius, damage_, EWeapon::NONE);
}

void BombSpider::TriggerEntered(Collider& other) {
  if (state_ == kArmed && TagOf(other) == TagString::KORRIN) Enter(kBursting);
}

void BombSpider::Hide() {
  Game().fxManager->ShowFxNo01(object().position() + Vec2{0, 1}, 1);
  object().Switch(false);
}

}  // namespace game
