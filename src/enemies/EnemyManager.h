#pragma once

#include <boost/describe/class.hpp>
#include <memory>
#include <vector>

#include "core/Copies.h"
#include "core/InScene.h"
#include "core/data/LevelData.h"
#include "enemies/BaseEnemy.h"
#include "enemies/EnemyKinds.h"
#include "enemies/EnemyMaker.h"
#include "enemies/EnemyRandom.h"
#include "enemies/LevelSpawner.h"
#include "enemies/roster/aircraft/EnemyHelicopter.h"
#include "enemies/roster/infantry/DayDu.h"

namespace game {

namespace SpawnEnemy {
class AutoSpawnEnemies;
}
class EnemyTrack;

// Owns every enemy made at run time: it hands them out, steps and pauses them, and spawns those of
// the level's description. What kinds there are stands in EnemyKinds.h.
class EnemyManager : public Component, public EnemyMaker, public InScene<EnemyManager> {
 public:
  bool IsInit = false;
  Ref<EnemyHelicopter> enemy_helicopter;                  // opens some levels
  std::vector<Ref<SpawnEnemy::AutoSpawnEnemies>> Spawns;  // the level's zones with waves of enemies
  float timeLetGo = 10;                                   // s between two hints to go on
  bool hasRandomSpawns = false;                           // the level wants `enemyRandom`
  EnemyRandom enemyRandom;

  std::vector<Ref<EnemyTrack>> ListTrack;  // the trucks of the scene enter themselves
  int CountEnemyPreloadDataSuccess = 0;

  EnemyManager();
  void OnInit();
  // Makes the first enemy of a kind that will come, so that the fight does not wait for it.
  void MakeReady(ETypeEnemy type);
  void OnUpdate(float deltaTime);
  void OnPause();
  void OnResume();
  void OnClearEnemy();  // before another map takes over
  void OnDestroyObject();
  void WhenDestroyed() override { OnDestroyObject(); }

  // The enemy that a record asks for, ready to fight. Absent if there is no such kind, or if it is
  // none to aim at. With `isCreateWithJson` its end counts for the checkpoint that is current now.
  Ref<BaseEnemy> CreateNewEnemy(const std::shared_ptr<EnemyDataInfo>& record,
                                bool isCreateWithJson);
  using EnemyMaker::Create;
  BaseEnemy& Create(std::string_view className, Vec2 position) override;
  static void CountDeath(BaseEnemy& enemy);  // of one from the level's description
  using EnemyMaker::CreateMiniSpider;
  // Started and listed, for a boss.
  NhenNho& CreateMiniSpider(float damage, float hp, float speed, Vec2 position);
  DayDu& CreateDayDu(Vec2 position);
  EnemyTrack& CreateTrack();  // an unused truck of the scene, or a copy of the first; not started

  BOOST_DESCRIBE_CLASS(EnemyManager, (), (enemy_helicopter, Spawns, timeLetGo, hasRandomSpawns), (),
                       ())

 private:
  void MakeLevelReady();
  // Absent if it fails to start.
  Ref<BaseEnemy> MakeAndStart(int number, const std::shared_ptr<EnemyDataInfo>& record);
  // Counts it as its kind is counted. Absent if it is none to aim at.
  static Ref<BaseEnemy> Enlist(BaseEnemy& enemy, EnemyKind::Account account, bool isCreateWithJson);
  static int CurrentCheckPoint();
  bool SpawnsFromLevel() const;
  void Step(float deltaTime);
  static void ClearFallen();
  void Pause(bool pause);
  SceneObject& Group(std::string_view name);

  std::vector<Copies<BaseEnemy>> enemies_;  // by kind, in the order in which they are stepped
  Copies<DayDu> ropes_;
  LevelSpawner levelSpawner_{*this};
};

}  // namespace game
