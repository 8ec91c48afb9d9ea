#include <optional>
#include <stdexcept>

#include "core/persistence/ProfileManager.h"
#include "enemies/BaseEnemy.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/ui/Canvas.h"
#include "tools/ProvingGround.h"

namespace game {
namespace {

constexpr float kPatience = 30;      // s until an enemy must have hurt
constexpr float kEarly = 0.25f;      // s before it does, its attack is under way
constexpr float kMidAttack = 0.55f;  // of its clip
constexpr float kPlace = 3;
constexpr int kMaps = 5;
constexpr int kLevelsOfMap = 12;

bool IsInMidAttack(const BaseEnemy& enemy) {
  const Ref<Skeleton> skeleton = enemy.object().FindInChildren<Skeleton>();
  for (int track = 0; skeleton && track < Skeleton::kTracks; ++track) {
    const Ref<TrackEntry> entry = skeleton->Entry(track);
    if (entry && entry->name().find("ttack") != std::string::npos &&
        std::abs(entry->time() - kMidAttack * entry->clip().seconds) < kFrameTime)
      return true;
  }
  return false;
}

// When the attack that first hurts is best seen. Absent if none does.
std::optional<float> FindAttack(const EnemyKind& kind, bool moves) {
  ProvingGround ground;
  const BaseEnemy& enemy = ground.Spawn(kind, kPlace, moves);
  const float start = LevelTime();
  std::optional<float> best;
  const auto watch = [&] {
    if (IsInMidAttack(enemy)) best = LevelTime() - start;
    return false;
  };
  if (!ground.Fight(moves ? kPatience : kPatience / 3,
                    [&] { return watch() || ground.damageTaken > 0; }))
    return std::nullopt;
  const float early = LevelTime() - start - kEarly;
  ground.Fight(kEarly, watch);
  return best.value_or(early);
}

void Shoot(ProvingGround& ground, const std::filesystem::path& file) {
  for (const Ref<Canvas>& canvas : ground.world().FindAll<Canvas>()) canvas->object().Switch(false);
  ground.Shoot(file);
}

// Two runs with the same seed go the same way, so the first tells when to look in the second.
void ShootAttack(const EnemyKind& kind, const std::filesystem::path& folder) {
  for (const bool moves : {false, true}) {
    const std::optional<float> time = FindAttack(kind, moves);
    if (!time) continue;
    ProvingGround ground;
    ground.Spawn(kind, kPlace, moves);
    ground.Fight(*time);
    return Shoot(ground, folder / Text(kind.name, ".png"));
  }
  if (kind.account == EnemyKind::Placed) return;  // some are only targets
  throw std::runtime_error(Text(kind.name, " does not attack"));
}

// Weapons that a kind brings out only later: each a child of its own.
void ShootLaterWeapons(const EnemyKind& kind, const std::filesystem::path& folder) {
  constexpr struct {
    std::string_view kind, child;
    float time;  // s after it is switched on
  } kWeapons[] = {{"SpaceShip", "Hull/Ball", 0.4f},
                  {"SpaceShip", "Hull/Laser", 0.2f},
                  {"Tank_3", "Flame", 1.2f},
                  {"UAV", "Glow", 1.5f}};
  for (const auto& weapon : kWeapons) {
    if (weapon.kind != kind.name) continue;
    ProvingGround ground;
    const SceneObject& child = *ground.Spawn(kind, kPlace).object().Child(weapon.child);
    ground.Fight(4 * kPatience, [&] { return child.isActive(); });
    ground.Fight(weapon.time);
    Shoot(ground, folder / Text(kind.name, "-", child.name, ".png"));
  }
}

void ShootSkins(const EnemyKind& kind, const std::filesystem::path& folder) {
  ProvingGround ground;
  for (int map = 0; map < kMaps; ++map) {
    ProfileManager::eLevelCurrent = static_cast<ELevel>(map * kLevelsOfMap);
    ground.Spawn(kind, 2.5f * map - 4.5f, /*moves=*/false);
  }
  ProfileManager::eLevelCurrent = {};
  ground.Fight(0.4f);
  Shoot(ground, folder / "skins" / Text(kind.name, ".png"));
}

}  // namespace

// Each kind in the middle of an attack, and in the skins of all maps.
void EnemyPictures(const std::filesystem::path& folder, std::string_view only) {
  for (const EnemyKind& kind : AllEnemyKinds()) {
    if (kind.name.find(only) == only.npos) continue;
    ShootSkins(kind, folder);
    ShootAttack(kind, folder);
    ShootLaterWeapons(kind, folder);
  }
}

}  // namespace game
