#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "core/CachingComponent.h"
#include "core/data/EnemyCharactor.h"
#include "core/data/LevelData.h"
#include "enemies/IHealth.h"
#include "engine/Math.h"

namespace engine {
class BoxCollider;
class Collider;
class Drawable;
}

namespace game {

class LineBloodEnemy;

// Every enemy and boss: hit points, how it is hurt, and what its death is worth.
class BaseEnemy : public CachingComponent, public IHealth {
 public:
  enum { RUN = 4, IDLE = 6, DIE = 7 };  // values of `State`
  enum class ELevel { NORMAL, HARD, SUPER_HARD };

  int State = 0;
  float HP = 0;
  std::optional<Enemy> cacheEnemy;  // its own row; absent until it was set up
  // Where and how it was spawned. It outlives the level's description, which the next level replaces.
  std::shared_ptr<EnemyDataInfo> cacheEnemyData;
  int ID = 0;  // kind, as quests count it
  bool isInit = false;
  bool isInCamera = false;
  bool hasShow = false;
  bool isParachuter = false;
  bool isCreateWithJson = false;  // its end lowers the count of its checkpoint
  int CheckPoint = 0;
  EWeapon lastWeapon = EWeapon::NONE;
  float Radius = 0;
  ELevel eLevel = ELevel::NORMAL;

  std::vector<std::function<void()>> OnEnemyDeaded;  // run once a life
  std::function<void(float, EWeapon)> AddHealthPointAction;

  Ref<LineBloodEnemy> lineBloodEnemy;
  Ref<SceneObject> tfOrigin;
  std::vector<Ref<SceneObject>> tfTarget;  // where the player's side may aim
  Ref<BoxCollider> boxCollider;
  Ref<Collider> bodyCollider2D;
  Ref<Drawable> meshRenderer;

  bool isMainLignting = false;  // head of a chain of lightning
  std::vector<Ref<BaseEnemy>> ListLigntingConnected;

  void AddHealthPoint(float hp, EWeapon lastWeapon) override;
  virtual void InitEnemy(const EnemyCharactor& DataEnemy, int Level);
  virtual void SetDie();
  virtual void SetAttack();
  virtual void SetHit() {}
  virtual void ResetAIEnemy(bool /*isResetPosition*/) {}
  virtual void SetFlip(bool /*isFlip*/) {}
  virtual void AI() {}
  virtual void Hit(float /*damage*/) {}
  virtual void SetParachuter(float /*gravity*/) {}

  void SetRun();
  void SetIdle();
  int GetState() const { return State; }
  Vec2 GetPosition() const;
  Vec2 Origin() const;
  Vec2 GetTarget();
  void CheckWithCamera();
  Color PingPongColor();
  void CalculatorToDie(bool isKorrinKill, bool isTrucker);
  void CheckMission();
  void ResetIfStuck();
};

}  // namespace game
