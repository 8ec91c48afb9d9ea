/*
 * Takes the run-time enemies of a level through their life: prepared in OnInit, taken from a store
 * per kind, started, listed, stepped and switched off. CreateNewEnemy is the way in for records:
 * it finds the kind's number, MakeAndStart takes and starts a copy, and Enlist decides how it
 * counts. The number indexes both EnemyKinds() and enemies_, so the two must keep the same order.
 * Until OnInit has run, OnUpdate does nothing.
 */
#include "enemies/EnemyManager.h"

#include <algorithm>
#include <stdexcept>

#include "core/data/DataLoader.h"
#include "enemies/roster/creatures/NhenNho.h"
#include "enemies/roster/vehicles/EnemyTrack.h"
#include "enemies/waves/AutoSpawnEnemies.h"
#include "engine/physics/Body.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/pickups/GiftsManager.h"
#include "level/traps/JetpackManager.h"
#include "player/PlayerMain.h"

namespace game {

EnemyManager::EnemyManager() : enemies_(EnemyKinds().size()) {}

void EnemyManager::OnInit() {
  enemyRandom.isInit = hasRandomSpawns;
  for (const Ref<SpawnEnemy::AutoSpawnEnemies>& zone : Spawns) {
    zone->OnInit();
    if (GameMode::Instance().modePlay == GameMode::Endless) zone->SetLevelEnemy(0);
  }
  MakeLevelReady();
  IsInit = true;
}

void EnemyManager::MakeReady(ETypeEnemy type) {
  const int number = FindEnemyKind(static_cast<int>(type));
  // Levels may name types without a row, such as ROCKET_JETPACK, for which there is nothing to
  // prepare.
  if (number < 0) return;
  const EnemyKind& kind = EnemyKinds()[number];
  enemies_[number].Prepare(1, kind.path, Group(kind.group));
}

// Those of the level's description, those of the zones, and the soldiers whom machines bring.
void EnemyManager::MakeLevelReady() {
  if (SpawnsFromLevel() && DataLoader::LevelDataCurrent)
    for (const Points& zone : DataLoader::LevelDataCurrent->points)
      for (const EnemyDataInfo& record : zone.enemyData.enemyDataInfo)
        MakeReady(ETypeEnemy{record.type});
  for (const Ref<SpawnEnemy::Enemy>& marker :
       world().FindAll<SpawnEnemy::Enemy>(SceneObject::Reach::All))
    MakeReady(marker->Type);
  MakeReady(ETypeEnemy::KNIFE);
}

void EnemyManager::OnUpdate(float deltaTime) {
  if (!IsInit) return;
  if (IsGameRunning()) {
    const bool isBossMode = GameMode::Instance().modePlay == GameMode::Boss_Mode;
    if (isBossMode) {
      enemyRandom.OnUpdateInBossMode(deltaTime);
    } else {
      enemyRandom.OnUpdate(deltaTime);
    }
    for (const Ref<SpawnEnemy::AutoSpawnEnemies>& zone : Spawns) zone->OnUpdate(deltaTime);
  }
  // Enemies go on moving in every state but NONE, even while nothing new is spawned above. What
  // levelSpawner_ makes below gets its first step in the next frame.
  if (GameState() != EGamePlay::NONE) Step(deltaTime);
  ClearFallen();
  if (SpawnsFromLevel()) levelSpawner_.OnUpdate(deltaTime);
}

void EnemyManager::Step(float deltaTime) {
  for (const Copies<BaseEnemy>& kind : enemies_)
    kind.ForEachInUse([deltaTime](BaseEnemy& enemy) { enemy.OnUpdate(deltaTime); });
  for (const Ref<EnemyTrack>& truck : ListTrack)
    if (truck && truck->isActive()) truck->OnUpdate(deltaTime);
  ropes_.ForEachInUse([deltaTime](DayDu& rope) { rope.OnUpdate(deltaTime); });
}

// Whoever falls off a lift lands nowhere. Nobody has killed him.
void EnemyManager::ClearFallen() {
  constexpr float kBelowView = 3;  // units
  // With the view's lower edge at 10, only those below 7 can count as fallen.
  const float lowest = LevelCamera().viewPos.minY - kBelowView;
  const auto& enemies = Game().ListEnemy;
  const auto fallen = std::ranges::find_if(enemies, [lowest](const Ref<BaseEnemy>& enemy) {
    // The dead are left out, and so is one who is rising or still has ground below him. Without a
    // body there is no speed to read, so that one stays too.
    return enemy && enemy->HP > 0 && enemy->GetPosition().y < lowest && enemy->rigidbody2D() &&
           enemy->rigidbody2D()->velocity.y < 0 && !GroundBelow(enemy->Origin());
  });
  // At most one is taken away per call; the next frame finds the next.
  if (fallen != enemies.end()) (*fallen)->object().Switch(false);
}

bool EnemyManager::SpawnsFromLevel() const {
  const GameMode& mode = GameMode::Instance();
  const bool hasDescription = mode.IsCampaign() || mode.modePlay == GameMode::Endless;
  return hasDescription && mode.IsSingle() && !mode.IsTutorial();
}

void EnemyManager::OnPause() { Pause(true); }

void EnemyManager::OnResume() { Pause(false); }

void EnemyManager::Pause(bool pause) {
  for (const Copies<BaseEnemy>& kind : enemies_)
    kind.ForEachInUse([pause](BaseEnemy& enemy) { enemy.Pause(pause); });
}

// Switches the copies off without destroying them. ListTrack is kept, because CreateTrack needs
// its first truck as the model for more.
void EnemyManager::OnClearEnemy() {
  for (const Copies<BaseEnemy>& kind : enemies_)
    kind.ForEachInUse([](BaseEnemy& enemy) { enemy.object().Switch(false); });
  for (const Ref<EnemyTrack>& truck : ListTrack)
    if (truck) truck->object().Switch(false);
  ropes_.ForEachInUse([](DayDu& rope) { rope.object().Switch(false); });
  Game().ListEnemy.clear();
}

void EnemyManager::OnDestroyObject() {
  // The GameManager may be gone before this object, and OnClearEnemy needs it for its list.
  if (GameManager::Instance()) OnClearEnemy();
  IsInit = false;
}

Ref<BaseEnemy> EnemyManager::CreateNewEnemy(const std::shared_ptr<EnemyDataInfo>& record,
                                            bool isCreateWithJson) {
  const int number = FindEnemyKind(record->type);
  Ref<BaseEnemy> enemy;
  if (ETypeEnemy{record->type} == ETypeEnemy::ROCKET_JETPACK) {
    // A jetpack rocket has no row: at most a warning is made here, so this case must come before
    // the one that logs a missing kind.
    if (Game().isJetpackMode) JetpackManager::Instance()->CreateWarning(record->pos_y * 100);
  } else if (number < 0) {
    Log::Warning("there is no enemy of type ", record->type, " to spawn");
  } else {
    enemy = MakeAndStart(number, record);
  }
  // Unlisted and AtOnce kinds leave here too, with an absent result, and so do not reach the
  // CountOff below, which is for records that brought nobody.
  if (enemy) return Enlist(*enemy, EnemyKinds()[number].account, isCreateWithJson);
  // The level can still be won without it.
  if (isCreateWithJson) LevelSpawner::CountOff(CurrentCheckPoint());
  return nullptr;
}

Ref<BaseEnemy> EnemyManager::MakeAndStart(int number,
                                          const std::shared_ptr<EnemyDataInfo>& record) {
  const EnemyKind& kind = EnemyKinds()[number];
  Ref<BaseEnemy> made;
  // `made` is declared outside so that a copy which was taken but failed in Start can still be
  // switched off.
  const bool hasStarted = Guarded(kind.path, [&] {
    made = enemies_[number].Take(kind.path, Group(kind.group), {record->pos_x, record->pos_y});
    made->Start(record);
  });
  if (hasStarted) return made;
  if (made) made->object().Switch(false);
  return nullptr;
}

Ref<BaseEnemy> EnemyManager::Enlist(BaseEnemy& enemy, EnemyKind::Account account,
                                    bool isCreateWithJson) {
  // The enemy carries its checkpoint along, since the current one may have moved on by the time it
  // dies.
  enemy.CheckPoint = CurrentCheckPoint();
  enemy.isCreateWithJson = isCreateWithJson;
  if (account == EnemyKind::AtOnce && GameMode::Instance().IsSingle()) {
    // The return below keeps CountDeath from being added for such a kind, so its end is not
    // counted a second time there.
    enemy.CountOff();
    ++Game().TotalEnemyKilled;
  }
  if (account != EnemyKind::Listed) return nullptr;
  Game().ListEnemy.push_back(enemy);
  enemy.ResetIfStuck();
  if (isCreateWithJson) enemy.OnEnemyDeaded.push_back([&enemy] { CountDeath(enemy); });
  return enemy;
}

BaseEnemy& EnemyManager::Create(std::string_view className, Vec2 position) {
  const auto kind = std::ranges::find(EnemyKinds(), className, &EnemyKind::name);
  if (kind == EnemyKinds().end())
    throw std::invalid_argument(Text("there is no kind of enemy named ", className));
  return enemies_[kind - EnemyKinds().begin()].Take(kind->path, Group(kind->group), position);
}

int EnemyManager::CurrentCheckPoint() {
  return std::max(Game().CheckPoint, 0);  // -1 before the first
}

void EnemyManager::CountDeath(BaseEnemy& enemy) {
  enemy.CountOff();
  GameManager& game = Game();
  ++game.TotalEnemyKilled;
  if (game.giftManager) game.giftManager->CreateItemWeapon(enemy.Origin().x, enemy.Origin().y);
}

NhenNho& EnemyManager::CreateMiniSpider(float damage, float hp, float speed, Vec2 position) {
  NhenNho& spider = CreateMiniSpider();
  // The spider goes into the list without Enlist, so CountDeath is not added and its death drops
  // no gift that way.
  spider.InitObject(damage, hp, speed, position, {}, /*useByBoss=*/true);
  Game().ListEnemy.push_back(spider);
  return spider;
}

DayDu& EnemyManager::CreateDayDu(Vec2 position) {
  DayDu& rope = ropes_.Take("GameObject/Enemies/DayDu", Group("Group_DayDu"), position);
  rope.Init();
  return rope;
}

EnemyTrack& EnemyManager::CreateTrack() {
  // Searches from the back, so the stored truck that entered last is used first.
  const auto stored =
      std::find_if(ListTrack.rbegin(), ListTrack.rend(),
                   [](const Ref<EnemyTrack>& truck) { return truck && truck->isStored; });
  // With none stored, the first truck is copied; at(0) throws if the list is empty.
  EnemyTrack& truck =
      stored != ListTrack.rend() ? **stored : *ListTrack.emplace_back(Clone(ListTrack.at(0)));
  truck.isStored = false;
  truck.object().Switch(true);
  return truck;
}

SceneObject& EnemyManager::Group(std::string_view name) {
  // Made on first use and found by name afterwards, which is how kinds with the same group name
  // come to share one object.
  const Ref<SceneObject> group = object().Child(name);
  return group ? *group : world().Create(std::string(name), object());
}

}  // namespace game
