/*
 * Dresses a menu soldier with a gun and animates him. ShowGun picks the gun's picture by rank and
 * id, then plays the matching aim clip once on body and hands. When a skeleton finishes its aim
 * clip, its own handler moves it on to the looping idle clip of the same gun. This rests on
 * EState, whose values are the clips' indices in both skeletons.
 */
#include "menus/character/NV_UI.h"

#include "core/persistence/ProfileManager.h"
#include "gameplay/GameMode.h"
#include "progression/popups/PopupManager.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

using enum NV_UI::EState;

// Indexed by gun id, whose order differs from that of the clips: gun 0 aims with clip 3, Aim_M4a1.
constexpr NV_UI::EState kAimOfGun[] = {Aim_M4a1,    Aim_Mini,    Aim_Ice,
                                       Aim_ShotGun, Aim_Grenade, Aim_Ct};
// The aim clips fill 0 to 5 and the idle ones 6 to 11 in the same order, so this is both the
// number of aims and the step from an aim to its idle.
constexpr int kAims = static_cast<int>(Idle_Ct);

}  // namespace

void NV_UI::AtCreation() {
  skeletonBody->clipCompleted.Add(this, &NV_UI::OnCompleteBody);
  skeletonHand->clipCompleted.Add(this, &NV_UI::OnCompleteHand);
}

void NV_UI::Show() { ShowGun(*ProfileManager::rifleGunCurrentId); }

void NV_UI::ShowGun(int gunId) {
  // Outside the menus the tutorial keeps the gun and pose that the soldier has.
  if (!isMenu && GameMode::Instance().EMode() == static_cast<int>(GameMode::Mode::TUTORIAL)) return;
  const int rank = ProfileManager::weaponsRifle.at(gunId)->GetRankUpped();
  spriteRendererGun->sprite = PopupManager::Instance()->sprite_GunMain.at(rank).Sprites.at(gunId);
  PlayAnimBody(GetAnimsId(gunId), false);
  PlayAnimHand(GetAnimsId(gunId), false);
}

NV_UI::EState NV_UI::GetAnimsId(int gunId) {
  // An id outside 0 to 5 has no aim of its own and takes Aim_Mini.
  return gunId >= 0 && gunId < kAims ? kAimOfGun[gunId] : Aim_Mini;
}

// Shifts the gun's picture in the soldier's hands. MACHINE needs a shift at ranks 0 and 1 and CT9
// at every rank; the rest keep the default place.
void NV_UI::ConfigGunPos(int idGun, int rank) {
  Vec2 place;
  if (idGun == EWeaponProfile::MACHINE && rank == 0) place = {-0.5f, 0.2f};
  if (idGun == EWeaponProfile::MACHINE && rank == 1) place = {0.15f, 0.2f};
  if (idGun == EWeaponProfile::CT9) place = {0, -0.2f};
  spriteRendererGun->object().SetLocalPosition(place);
}

void NV_UI::RestAfterAim(Skeleton& layer, const TrackEntry& entry) {
  // The clip's index comes from its address, which holds because Play hands over clips from this
  // same list.
  const auto finished = &entry.clip() - layer.data->clips.data();
  // After Aim_M4a1 (3) comes 3 + 6 = 9, Idle_M4a1. An idle clip must be left to loop: 6 + 6 = 12
  // would lie past the last clip, 11.
  if (finished < kAims) Play(layer, static_cast<EState>(finished + kAims), true);
}

void NV_UI::Play(Skeleton& layer, EState id, bool loop) {
  layer.Play(0, layer.data->clips.at(static_cast<int>(id)), loop);
}

}  // namespace game
