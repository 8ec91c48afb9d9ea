/*
 * Drops gift boxes on request and special guns by chance, taking both from its two sets of copies.
 * Init has to run first, since it collects the owned guns that CreateItemWeapon draws from and
 * finds the mini map that tells how far the level has come. OnUpdate passes time on to the guns in
 * use.
 */
#include "level/pickups/GiftsManager.h"

#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/HUDManager.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr std::string_view kGift = "GameObject/Items/Gift";
constexpr std::string_view kGun = "GameObject/Items/ItemGun";
constexpr int kPreparedGifts = 3;
constexpr float kAbove = 1;                    // units above the place where it is dropped
constexpr float kChanceOfFirstGunLate = 0.5f;  // in the second half of a fight

}  // namespace

void GiftsManager::Init() {
  if (IsInit) return;
  IsInit = true;
  gifts_.Prepare(kPreparedGifts, kGift, object());
  miniMap_ = world().FindFirst<UIMiniMap>(SceneObject::Reach::All);
  for (int i = 0; i < GameConfig::MAX_GUN_SPECIAL; ++i)
    if (ProfileManager::weaponsSpecial[i]->GetGunBuy()) listIDGunSpecial.push_back(i);
}

void GiftsManager::OnUpdate(float deltaTime) {
  guns_.ForEachInUse([&](ItemGun& gun) { gun.OnUpdate(deltaTime); });
}

void GiftsManager::Create(float x, float y, int kind) {
  // A drop at y = 2 appears at y = 3.
  gifts_.Take(kGift, object(), {x, y + kAbove}).Show(kind);
}

void GiftsManager::CreateItemWeapon(float x, float y) {
  if (listIDGunSpecial.empty()) return;
  // The raised chance holds only until the first gun has dropped. In the second half a draw of 0.4
  // then gives a gun and 0.6 gives none; after that PERCENT_DROP_GUN applies again.
  const float chance =
      !isDropGun_ && IsHalfDone() ? kChanceOfFirstGunLate : GameConfig::PERCENT_DROP_GUN;
  if (RandomReal(0, 1) > chance) return;
  const int choice = RandomBelow(0, static_cast<int>(listIDGunSpecial.size()));
  guns_.Take(kGun, object(), {x, y}).Show(listIDGunSpecial[choice]);
  isDropGun_ = true;
}

bool GiftsManager::IsHalfDone() const {
  // Without a mini map the level never counts as half done.
  if (GameMode::Instance().modePlay != GameMode::Boss_Mode)
    return miniMap_ && miniMap_->percent_distance_completed >= 0.5f;
  // The middle one of the three parts of the boss's health.
  return Game().hudManager->arrLineBloodBoss.at(1)->fillAmount <= 0.5f;
}

void GiftsManager::DestroyObject() {
  IsInit = false;
  gifts_.ForEachInUse([](Gift& gift) { gift.object().Switch(false); });
  guns_.ForEachInUse([](ItemGun& gun) { gun.object().Switch(false); });
}

}  // namespace game
