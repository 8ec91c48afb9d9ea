/*
 * Flies a shell straight until it hits, leaves the view or grows too old. The first two go through
 * Attack, which deals the blast and then sends out a ring of fragments.
 */
#include "weapons/projectiles/BulletFc.h"

#include "engine/physics/Collider.h"
#include "fx/AudioController.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/BulletManager.h"
#include "weapons/projectiles/CustomBulletSpriteMaterial.h"

namespace game {
namespace {

// Evenly around, by rank.
constexpr struct {
  // The rank is the index here, unchecked, so it must lie between 0 and 2.
  int count;
  float first;  // degrees from the way of the shell
} kFragments[] = {{4, -45}, {5, 0}, {6, -30}};

}  // namespace

void BulletFc::Launch(int rank) {
  this->rank = rank;
  if (customBulletSpriteMat) customBulletSpriteMat->SetMaterial();
}

void BulletFc::OnUpdate(float deltaTime) {
  if (!isInit) return;
  counter_time_hide += deltaTime;
  if (!IsInView()) return Attack(nullptr);
  // Old age ends the shell quietly, with neither blast nor fragments.
  if (counter_time_hide >= kLifetime) return object().Switch(false);
  Fly(Direction * (Speed * deltaTime));
}

void BulletFc::Meet(Collider& other) {
  if (!LetsShellsPass(other)) Attack(other);
}

void BulletFc::Attack(const Ref<Collider>& coll) {
  const Vec2 point = object().position();
  fx().ShowFxNo01(point, 1);
  Blast(point, Radis_Damage, Damaged, EWeapon::FC_10);
  object().Switch(false);
  AudioController::Instance().PlaySound(clipNo, 1);
  const auto [count, first] = kFragments[rank];
  // Rank 1 gives 0, 72, 144, 216 and 288 degrees. Fragments of a remote player are created without
  // damage.
  for (int i = 0; i < count; ++i)
    Game().bulletManager->CreateBulletFcPath2(*player, point, Direction, first + i * 360.0f / count,
                                              coll, !player->IsRemotePlayer);
}

}  // namespace game
