/*
 * Stages short fights and shoots a picture of each: a gun at a given rank against three riflemen,
 * the supporters called in together, and the support vehicles side by side. An entry builds its
 * own ground when it is taken, so no fight carries over into the next.
 */
#include <algorithm>

#include "enemies/BaseEnemy.h"
#include "engine/data/SceneFiles.h"
#include "player/PlayerMain.h"
#include "player/unused/CharManSupporter.h"
#include "player/unused/SupportPlane.h"
#include "tools/ArmedGround.h"
#include "tools/pictures/Album.h"
#include "weapons/guns/ContinuousGun.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/projectiles/BaseBullet.h"

namespace game {
namespace {

constexpr int kRanks = 3;
constexpr float kTough = 1e5f;     // health that outlasts the picture
constexpr float kFiring = 0.9f;    // s
constexpr float kPatience = 1.5f;  // s until the next shot is seen well

// True while a shot is between x = 0.5 and x = 2.5, which is short of the nearest rifleman at 3.5.
bool IsShotHalfway(World& world) {
  return std::ranges::any_of(world.FindAll<BaseBullet>(), [](const Ref<BaseBullet>& shot) {
    return std::abs(shot->object().position().x - 1.5f) < 1;
  });
}

void ShootGun(const GunKind& kind, int rank, const std::filesystem::path& folder) {
  ArmedGround ground;
  ground.Arm(kind, rank);
  // Flames get their targets closer: at 2, 3.2 and 4.4 instead of 3.5, 4.7 and 5.9.
  const float nearest = kind.weapon == EWeapon::FLAME ? 2 : 3.5f;
  for (const float further : {0.0f, 1.2f, 2.4f})
    ground.SpawnRifleman(nearest + further).HP = kTough;
  ground.Fight(0.3f);
  ground.Hold(Key::H, true);
  ground.Fight(kFiring);
  // A ContinuousGun is shot as it is after kFiring. Other guns may have no bullet in view at that
  // moment, so they fight on until one is halfway.
  if (!dynamic_cast<ContinuousGun*>(&ground.soldier().GunCurrent->WeaponCurrent()))
    ground.Fight(kPatience, [&] { return IsShotHalfway(ground.world()); });
  ground.ShootWithoutControls(folder / Text(kind.name, "-", rank, ".png"));
}

void ShootSupport(const std::filesystem::path& folder) {
  ArmedGround ground;
  const auto call = [](std::string_view name) {
    CreateFromTemplate(Text("GameObject/Support/", name))->Find<SupportPlane>()->CallSupport();
  };
  call("AirplaneSupport");
  call("AirplaneBombSupport");
  CreateFromTemplate("GameObject/Support/Ally")->SetPosition({-4, ground.kFloor});
  ground.Fight(1.5f);
  // Begins 1.5 s after the planes were called, so the picture shows the planes 2 s into their
  // flight and this one 0.5 s into its own.
  CreateFromTemplate("GameObject/Support/CharManSupporter")->Find<CharManSupporter>()->OnBegin();
  ground.Fight(0.5f);
  ground.ShootWithoutControls(folder / "Support.png");
}

void ShootVehicles(const std::filesystem::path& folder) {
  ProvingGround ground;
  ground.Place("GameObject/Support/KorrinTrackBoy", -4.4f);
  ground.Place("GameObject/Support/KorrinTrackGirl", 0.8f);
  ground.Place("GameObject/Support/KorrinTrackBoy2", 4.4f);
  ground.Fight(0.2f);
  ground.ShootWithoutControls(folder / "SupportVehicles.png");
}

}  // namespace

// Each gun firing at each rank, and those who come to help.
void GunPictures(Album& album) {
  // The lambda keeps `kind` by reference, so the list behind GunKinds() must outlive the album;
  // `rank` is copied because it changes with the loop.
  for (const GunKind& kind : GunKinds())
    for (int rank = 0; rank < kRanks; ++rank)
      album.push_back(
          {Text(kind.name, "-", rank),
           [&kind, rank](const std::filesystem::path& folder) { ShootGun(kind, rank, folder); }});
  album.push_back({"Support", ShootSupport});
  album.push_back({"SupportVehicles", ShootVehicles});
}

}  // namespace game
