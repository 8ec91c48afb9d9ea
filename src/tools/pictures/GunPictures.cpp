#include "enemies/BaseEnemy.h"
#include "engine/data/SceneFiles.h"
#include "player/support/CharManSupporter.h"
#include "player/support/SupportPlane.h"
#include "tools/ArmedGround.h"

namespace game {
namespace {

constexpr int kRanks = 3;
constexpr float kTough = 1e5f;    // health that outlasts the picture
constexpr float kFiring = 0.9f;  // s

void ShootGun(const GunKind& kind, int rank, const std::filesystem::path& folder) {
  ArmedGround ground;
  ground.Arm(kind, rank);
  const float nearest = kind.weapon == EWeapon::FLAME ? 2 : 3.5f;
  for (const float further : {0.0f, 1.2f, 2.4f})
    ground.SpawnRifleman(nearest + further).HP = kTough;
  ground.Fight(0.3f);
  ground.Hold(Key::H, true);
  ground.Fight(kFiring);
  ground.Shoot(folder / Text(kind.name, "-", rank, ".png"));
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
  CreateFromTemplate("GameObject/Support/CharManSupporter")->Find<CharManSupporter>()->OnBegin();
  ground.Fight(0.5f);
  ground.Shoot(folder / "Support.png");
}

}  // namespace

// Each gun firing at each rank, and those who come to help.
void GunPictures(const std::filesystem::path& folder, std::string_view only) {
  for (const GunKind& kind : GunKinds())
    if (kind.name.find(only) != only.npos)
      for (int rank = 0; rank < kRanks; ++rank) ShootGun(kind, rank, folder);
  if (std::string_view("Support").find(only) != only.npos) ShootSupport(folder);
}

}  // namespace game
