/*
 * Adds to the clip handling of BaseEnemySpine how a soldier lands, dies and is drawn. InitEnemy
 * clears his flags and looks up his further clips, SetDie takes him out of play, and GetAnimDeath
 * picks the clip from the last weapon, chance and where the player stands. Collisions end a jump
 * or a parachute fall, and a pit kills him.
 */
#include "enemies/BaseHuman.h"

#include "core/data/TagString.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

// So far back that the reload time has passed before his first attack.
constexpr float kLongAgo = -1e9f;    // s
constexpr float kGravity = 3;        // once he has landed
constexpr float kMargin = 2;         // units beyond the view at which he is drawn
constexpr float kOpeningRange = 30;  // units, while the view flies in

}  // namespace

void BaseHuman::InitEnemy(const EnemyCharactor& DataEnemy, int Level) {
  BaseEnemySpine::InitEnemy(DataEnemy, Level);
  ListLigntingConnected.clear();
  isMainLignting = isTrucker = isJump = false;
  if (boxCollider) boxCollider->Switch(true);
  AttackAnim2 = FindAnimation(attackAnim2);
  DeathAnim2 = FindAnimation(deadAnim2);
  DeathAnim3 = FindAnimation(deadAnim3);
  DeathAnim4 = FindAnimation(deadAnim4);
  DeathAnim5 = FindAnimation(deadAnim5);
  DeathFire = FindAnimation(deadAnimFire);
  GunTipBlood = skeletonAnimation->FindBone("blood_tip");
  Time_Reload_Attack = kLongAgo;
  TimeAutoDie = 0;
}

void BaseHuman::SetDie(bool isByKorrin) {
  if (State == DIE) return;
  // Calls BaseEnemy directly, since the override in BaseEnemySpine would start deadAnim on the
  // track meant for the choice of GetAnimDeath.
  BaseEnemy::SetDie();
  if (!isByKorrin) CountOff();
  skeletonAnimation->color = {};
  skeletonAnimation->ClearAll();
  Play(kBody, GetAnimDeath());
  if (boxCollider) boxCollider->Switch(false);
  if (bodyCollider2D) bodyCollider2D->Switch(false);
  rigidbody2D()->velocity = {};
  rigidbody2D()->type = Body::Type::Kinematic;
  std::erase(Game().ListEnemy, this);
  CalculatorToDie(isByKorrin, isTrucker);
}

const Clip* BaseHuman::GetAnimDeath() const {
  if (!IsGameRunning()) return DeadAnim;
  if (lastWeapon == EWeapon::FLAME) return DeathFire;
  if (lastWeapon == EWeapon::THUNDER || lastWeapon == EWeapon::LASER) return DeathAnim5;
  const float draw = RandomReal(0, 1);
  // One draw splits three ways: below 0.3 DeadAnim, from there to 0.6 DeathAnim2, and the
  // remaining 40% by where he looks.
  if (draw < 0.3f) return DeadAnim;
  if (draw < 0.6f) return DeathAnim2;
  const Ref<PlayerMain>& player = Game().player;
  const bool isPlayerLeft = player && player->GetPosition().x < GetPosition().x;
  // Equal means he faces the player: looking left (true) with the player on the left (true) gives
  // DeathAnim3.
  return Flip() == isPlayerLeft ? DeathAnim3 : DeathAnim4;
}

void BaseHuman::Collided(const Collision& collision) {
  const Collider& other = collision.other;
  const std::string& tag = other.object().tag;
  isJump = false;
  if (tag == TagString::GULF) SetDie(false);
  if (tag != TagString::GROUND && tag != TagString::OBSTACLE && tag != TagString::WALL) return;
  rigidbody2D()->gravityScale = kGravity;
  // Landing sets isInit for a parachuter; for others it stays as it was.
  isInit |= isParachuter;
}

void BaseHuman::TriggerEntered(Collider& other) {
  if (other.object().tag == TagString::GULF) SetDie(false);
}

bool BaseHuman::HasPlayBegun() {
  return GameState() != EGamePlay::NONE && GameState() != EGamePlay::BEGIN;
}

void BaseHuman::HideTexture() {
  const CameraController& camera = LevelCamera();
  const Vec2 way = GetPosition() - camera.Position();
  const float rangeX = HasPlayBegun() ? camera.Size().sizeX + kMargin : kOpeningRange;
  if (camera.orientaltion == CameraController::HORIZONTAL)
    meshRenderer->Switch(std::abs(way.x) < rangeX);
  if (camera.orientaltion == CameraController::VERTICAL)
    meshRenderer->Switch(std::abs(way.y) < camera.Size().sizeY + kMargin);
}

}  // namespace game
