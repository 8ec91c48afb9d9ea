#include <stdexcept>

#include "core/persistence/ProfileManager.h"
#include "tools/ProvingGround.h"

namespace game {
namespace {

constexpr float kPatience = 30;  // s until an enemy must have hurt
constexpr float kEarly = 0.25f;  // s before it does, its attack is under way
constexpr int kMaps = 5;
constexpr int kLevelsOfMap = 12;

// Two runs with the same seed go the same way, so the first tells when to look in the second.
float TimeOfFirstHit(const EnemyKind& kind) {
  ProvingGround ground;
  ground.Spawn(kind);
  float time = 0;
  const bool hurts = ground.Fight(kPatience, [&] {
    time += kFrameTime;
    return ground.damageTaken > 0;
  });
  if (!hurts) throw std::runtime_error(Text(kind.name, " does not attack"));
  return time;
}

void ShootAttack(const EnemyKind& kind, const std::filesystem::path& folder) {
  const float time = TimeOfFirstHit(kind);
  ProvingGround ground;
  ground.Spawn(kind);
  ground.Fight(time - kEarly);
  ground.Shoot(folder / Text(kind.name, ".png"));
}

void ShootSkins(const EnemyKind& kind, const std::filesystem::path& folder) {
  ProvingGround ground;
  for (int map = 0; map < kMaps; ++map) {
    ProfileManager::eLevelCurrent = static_cast<ELevel>(map * kLevelsOfMap);
    ground.Spawn(kind, 2.5f * map - 4.5f, /*moves=*/false);
  }
  ProfileManager::eLevelCurrent = {};
  ground.Fight(0.4f);
  ground.Shoot(folder / "skins" / Text(kind.name, ".png"));
}

}  // namespace

// Each kind in the middle of an attack, and in the skins of all maps.
void EnemyPictures(const std::filesystem::path& folder, std::string_view only) {
  for (const EnemyKind& kind : EnemyKinds()) {
    if (kind.path.empty() || kind.name.find(only) == only.npos) continue;
    ShootSkins(kind, folder);
    ShootAttack(kind, folder);
  }
}

}  // namespace game
