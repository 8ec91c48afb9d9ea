#include <optional>
#include <stdexcept>

#include "core/persistence/ProfileManager.h"
#include "enemies/BaseEnemy.h"
#include "engine/data/SceneFiles.h"
#include "engine/skeleton/Skeleton.h"
#include "level/scenery/ParallaxLayer.h"
#include "level/scenery/Terrain.h"
#include "player/PlayerMain.h"
#include "tools/ProvingGround.h"
#include "tools/pictures/Album.h"

namespace game {
namespace {

constexpr float kPatience = 30;      // s until an enemy must have hurt
constexpr float kEarly = 0.25f;      // s before it does, its attack is under way
constexpr float kMidAttack = 0.55f;  // of its clip
constexpr float kPlace = 3;
constexpr int kLevelsOfMap = 12;
constexpr size_t kBackdropsOfMap = 5;
constexpr struct {
  std::string_view name;
  std::string_view backdrops[kBackdropsOfMap];
} kMaps[] = {
    {"Jungle", {"JungleOnTheWay", "JungleMorning", "JungleEvening", "JungleRuins", "JungleTemple"}},
    {"Desert", {"Desert", "DesertTown", "DesertNight", "DesertPyramids", "DesertTomb"}},
    {"Snow", {"Snow", "SnowStation", "SnowNight", "SnowCave", "Snow"}},
    {"Harbour", {"Harbour", "HarbourDawn", "HarbourStorm", "HarbourHold", "Harbour"}},
    {"Volcano", {"Volcano", "VolcanoBase", "VolcanoNight", "VolcanoCave", "VolcanoLab"}},
};
constexpr Vec2 kWideScreen{2200, 720};  // pixels: room for a row of tanks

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

// Two runs with the same seed go the same way, so the first tells when to look in the second.
void ShootAttack(const EnemyKind& kind, const std::filesystem::path& folder) {
  for (const bool moves : {false, true}) {
    const std::optional<float> time = FindAttack(kind, moves);
    if (!time) continue;
    ProvingGround ground;
    ground.Spawn(kind, kPlace, moves);
    ground.Fight(*time);
    return ground.ShootWithoutControls(folder / Text(kind.name, ".png"));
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
    ground.ShootWithoutControls(folder / Text(kind.name, "-", child.name, ".png"));
  }
}

// Every fifth kind, so that the pictures of a map show them all.
void LineUp(ProvingGround& ground, size_t first) {
  constexpr float kLeft = -9.5f;
  constexpr float kWidth = 20;
  const std::vector<EnemyKind> kinds = AllEnemyKinds();
  std::vector<EnemyKind> rows[2];  // on the floor and in the air
  for (size_t i = first; i < kinds.size(); i += kBackdropsOfMap)
    rows[ground.Flies(kinds[i])].push_back(kinds[i]);
  for (const std::vector<EnemyKind>& row : rows)
    for (size_t i = 0; i < row.size(); ++i)
      ground.Spawn(row[i], kLeft + kWidth * (i + 0.5f) / row.size(), /*moves=*/false);
}

void ChangeScenery(World& world, size_t map, size_t backdrop) {
  while (const Ref<Terrain> bank = world.FindFirst<Terrain>()) bank->object().Destroy();
  for (const char* plant : {"Palm", "Bush"})
    while (const Ref<SceneObject> old = world.Find(plant)) old->Destroy();
  CreateFromTemplate(Text("BossMode/", kMaps[map].name));
  for (const Ref<ParallaxLayer>& old : world.FindAll<ParallaxLayer>()) old->object().Destroy();
  CreateFromTemplate(Text("Backdrops/", kMaps[map].backdrops[backdrop]));
}

void ShootSkins(size_t map, size_t backdrop, const std::filesystem::path& file) {
  ProvingGround ground({.screen = kWideScreen});
  ChangeScenery(ground.world(), map, backdrop);
  ProfileManager::eLevelCurrent = static_cast<ELevel>(map * kLevelsOfMap);
  ground.soldier().object().SetPosition({-10.3f, ground.kFloor});
  LineUp(ground, backdrop);
  ground.Fight(0.8f);  // a ship has warped in
  ProfileManager::eLevelCurrent = {};
  ground.ShootWithoutControls(file);
}

}  // namespace

// Each kind in the middle of an attack, and in the skin of each map before its backdrops.
void EnemyPictures(Album& album) {
  for (const EnemyKind& kind : AllEnemyKinds())
    album.push_back({std::string(kind.name), [kind](const std::filesystem::path& folder) {
                       ShootAttack(kind, folder);
                       ShootLaterWeapons(kind, folder);
                     }});
  for (size_t map = 0; map < std::size(kMaps); ++map)
    for (size_t backdrop = 0; backdrop < kBackdropsOfMap; ++backdrop) {
      const std::string name = Text("Skins-", kMaps[map].name, "-", backdrop + 1);
      album.push_back({name, [=](const std::filesystem::path& folder) {
                         ShootSkins(map, backdrop, folder / (name + ".png"));
                       }});
    }
}

}  // namespace game
