/*
 * Carries up to three warheads along one straight path. Launch wakes as many as the rank allows,
 * OnUpdate moves the shell and then sends each warhead to its place in it, and a warhead that hits
 * reports back to OnAttack, which deals the damage. The shell ends with its last warhead, or
 * fizzles out when its time is up.
 */
#include "weapons/projectiles/BulletCt.h"

#include "engine/motion/Smoothing.h"
#include "fx/FxManager.h"
#include "weapons/projectiles/BulletCt_UnitDamge.h"

namespace game {
namespace {

constexpr float kStartScale = 0.1f;
constexpr float kGrowthTime = 0.2f;  // s
constexpr float kAsGoodAsGrown = 0.99f;
constexpr float pingpongRange = 1;  // to each side, in the shell's own units
constexpr float kSwings = 2;        // from side to side, each second
constexpr float kSideRadius = 1;    // units
constexpr float kSideShare = 2.0f / 3;

}  // namespace

void BulletCt::Launch(int rank) {
  childScale = kStartScale;
  veloChildScale = 0;
  tfChild->SetLocalScale({childScale, childScale});
  for (int i = 0; i < std::ssize(unitDamages); ++i) {
    unitDamages[i]->object().Switch(false);
    // Rank 0 wakes the main warhead alone, rank 1 adds one at the side, and rank 2 wakes all
    // three.
    if (i > rank) continue;
    unitDamages[i]->Init([this](Vec2 point, bool isMain) { OnAttack(point, isMain); }, i == 0);
  }
}

void BulletCt::OnUpdate(float deltaTime) {
  if (!isInit) return;
  Grow(deltaTime);
  counter_time_hide += deltaTime;
  if (counter_time_hide >= kLifetime) return Fizzle();
  object().SetPosition(object().position() + Direction * (Speed * deltaTime));
  // The shell must have moved by now, since MoveTo works out its goal from where the parent
  // stands.
  unitDamages[0]->MoveTo({});
  unitDamages[1]->MoveTo({0, Swing()});
  unitDamages[2]->MoveTo({0, -Swing()});
}

void BulletCt::Grow(float deltaTime) {
  childScale = Smoothed(childScale, 1.0f, veloChildScale, kGrowthTime, kAnySpeed, deltaTime);
  if (childScale >= kAsGoodAsGrown) childScale = 1;
  tfChild->SetLocalScale({childScale, childScale});
}

float BulletCt::Swing() const {
  // The smoothstep slows the swing at both ends. At 0.25 s t is 0.5 and the swing 0; at 0.5 s t is
  // 1 and the swing is 1.
  const float t = PingPong(counter_time_hide * kSwings, 1);
  return Lerp(-pingpongRange, pingpongRange, t * t * (3 - 2 * t));
}

void BulletCt::Fizzle() {
  constexpr int kHitSkin = 1;
  fx().CreateFxBullet2(kHitSkin, object().position(), 0, 2, /*randomRotation=*/true);
  fx().CreateFxNoMainCt(unitDamages[0]->object().position(), 1);
  object().Switch(false);
}

void BulletCt::OnAttack(Vec2 point, bool isMain) {
  if (isMain) {
    fx().CreateFxNoMainCt(point, 1);
    Blast(point, Radis_Damage, Damaged, EWeapon::CT_9);
  } else {
    Blast(point, kSideRadius, Damaged * kSideShare, EWeapon::CT_9);
  }
  // Meet switches its warhead off before it reports, so the one that has just hit no longer counts
  // here.
  const auto flies = [](const Ref<BulletCt_UnitDamge>& warhead) { return warhead->isInit; };
  if (std::ranges::none_of(unitDamages, flies)) object().Switch(false);
}

}  // namespace game
