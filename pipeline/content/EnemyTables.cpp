// What enemies and bosses can take and do.
#include "bosses/BossInLevel.h"
#include "core/data/DataEVL.h"
#include "core/data/EnemyCharactor.h"
#include "core/data/EyeBotDataLoader.h"
#include "pipeline/content/Balance.h"
#include "pipeline/content/TableFiles.h"

namespace game {
namespace {

using namespace balance;

// Rounded to whole points, after the growth by level and not before.
float Health(const balance::Enemy& enemy, int level) {
  return std::round(enemy.health * EnemyHealthAt(level));
}

// Keeps one decimal: 12.34 becomes 123.4, is rounded to 123 and ends as 12.3.
float Damage(const balance::Enemy& enemy, int level) {
  const float damage = enemy.damage * EnemyDamageAt(level);
  return std::round(damage * 10) / 10;
}

// Rows carry no level of their own here, so their order is what tells it: the first is level 0.
DataEVL TableOf(const balance::Enemy& enemy) {
  DataEVL table;
  for (int level = 0; level < kEnemyLevels; ++level)
    table.datas.push_back({Health(enemy, level), Damage(enemy, level), enemy.speed,
                           enemy.secondsPerAttack, enemy.vision});
  return table;
}

// Fills what only some of these enemies have from `special`.
EnemyCharactor WideTableOf(const balance::Enemy& enemy, const game::Enemy& special = {}) {
  EnemyCharactor table{.name = enemy.kind};
  for (int level = 0; level < kEnemyLevels; ++level) {
    // Each row starts as a copy of `special`, and the common fields are then written over it.
    // Whatever `special` says about health, damage, speed, reload or vision is therefore lost.
    game::Enemy& row = table.enemy.emplace_back(special);
    row.Level = level;
    row.HP = Health(enemy, level);
    row.Damage = Damage(enemy, level);
    row.Speed = enemy.speed;
    row.Time_Reload_Attack = enemy.secondsPerAttack;
    row.Vision_Max = enemy.vision;
  }
  return table;
}

// The number in each call is part of the file's name, so the order of the kinds is fixed by hand.
void AddVehicles(TableFiles& files) {
  const game::Enemy gunner{.Speed_Bullet = 6};
  const game::Enemy bomber{.Radius_Damage = 1.5f, .Number_Bomb = 5, .Distance_Bomb = 2.2f};
  files.Add(SPaths::PathMaybay, "Maybay", 0, WideTableOf(kHelicopter, gunner));
  files.Add(SPaths::PathMaybay, "Maybay", 1, WideTableOf(kBomber, bomber));
  files.Add(SPaths::PathMaybay, "Maybay", 2, WideTableOf(kTransport, gunner));
  files.Add(SPaths::PathMaybay, "Maybay", 3, WideTableOf(kGunship, gunner));
  for (int i = 0; i < 3; ++i) files.Add(SPaths::PathEnemyTank, "Tank", i, WideTableOf(kTanks[i]));
}

// What the first gun does in a second with every shot a hit, at the level that a stage asks for.
float AskedDamage(int campaignLevel) {
  // Damage for each second, then scaled by the gun's level: 10 damage every 0.5 seconds is 20
  // before scaling.
  const Gun& gun = kMainGuns[0];
  return gun.damage / gun.secondsPerShot * FireAt(AskedGunLevel(campaignLevel));
}

// His blows keep their weight, however health grows: a soldier is reckoned with who has kept up.
game::Enemy RowOf(const Boss& boss) {
  // Health follows from how long the fight should last. If that were 30 seconds against 200 damage
  // a second, a boss with a factor of 1.5 would get 9000. The result is rounded to hundreds, so
  // 9040 also ends as 9000.
  const float health = kSecondsToBeatABoss * AskedDamage(boss.campaignLevel) * boss.health;
  return {.HP = std::round(health / 100) * 100,
          .Damage = std::round(boss.damage * kHealth.At(AskedGunLevel(boss.campaignLevel))),
          .Speed = boss.speed,
          .Speed_Bullet = 7};
}

void AddBosses(TableFiles& files) {
  // A boss's own file has a single row, reckoned for the level where he is met.
  for (const Boss& boss : kBosses)
    files.Add(SPaths::PathBossDefault, boss.kind, EnemyCharactor{boss.kind, {RowOf(boss)}});
  EnemyCharactor shared{.name = "Boss"};
  // This file is shared by two bosses, told apart by row: those below kFirstSunRow are the ship's,
  // the rest the sun's. Within each part the rows are alike.
  for (int row = 0; row < kEnemyLevels; ++row)
    shared.enemy.push_back(RowOf(row < kFirstSunRow ? kShipWithSwarm : kSun));
  files.Add(SPaths::PathBossDefault, "Boss", shared);
  std::vector<BossInLevel> inLevels;
  for (const BossLevel& end : kBossLevels)
    inLevels.push_back({end.campaignLevel, end.health, end.healthOnNormal, end.damage});
  files.Add(SPaths::PathBossDefault, "InLevels", inLevels);
}

}  // namespace

// Common enemies and tanks become assets with the short rows, while the boat and the small spider
// get files with the wide ones. Tanks get both, the wide ones from `AddVehicles`, and both come
// from the same balance.
void AddEnemies(TableFiles& files) {
  const auto add = [&files](const balance::Enemy& enemy) {
    files.AddAsset(Text("Charactor/Enemies/", enemy.kind), TableOf(enemy));
  };
  std::ranges::for_each(kEnemies, add);
  std::ranges::for_each(kTanks, add);
  for (const balance::Enemy& enemy : {kBoat, kSmallSpider})
    files.Add(SPaths::PathEnemyDefault, enemy.kind, WideTableOf(enemy));
  AddVehicles(files);
  AddBosses(files);
}

}  // namespace game
