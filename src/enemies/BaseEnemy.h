#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "core/CachingComponent.h"
#include "core/data/EnemyCharactor.h"
#include "core/data/LevelData.h"
#include "enemies/ECharactor.h"
#include "enemies/IHealth.h"
#include "engine/Math.h"

namespace engine {
class BoxCollider;
class Collider;
class Drawable;
class Skeleton;
}  // namespace engine

namespace game {

class LineBloodEnemy;

// Every enemy and boss: hit points, how it is hurt, and what its death is worth.
class BaseEnemy : public CachingComponent, public IHealth {
 public:
  using ECharactor::RUN, ECharactor::IDLE, ECharactor::DIE;
  enum class ELevel { NORMAL, HARD, SUPER_HARD };

  ECharactor State = ECharactor::NONE;
  float HP = 0;
  std::optional<Enemy> cacheEnemy;  // its own row; absent until it was set up
  // Where and how it was spawned. It outlives the level's description, which the next level
  // replaces.
  std::shared_ptr<EnemyDataInfo> cacheEnemyData;
  int ID = 0;  // kind, as quests count it
  bool isInit = false;
  bool isInCamera = false;
  bool hasShow = false;
  bool isParachuter = false;
  bool isCreateWithJson = false;  // its end lowers the count of its checkpoint
  int CheckPoint = 0;             // the one that was current when it came
  EWeapon lastWeapon = EWeapon::NONE;
  float Radius = 0;  // of its body, for blasts
  ELevel eLevel = ELevel::NORMAL;

  std::vector<std::function<void()>> OnEnemyDeaded;  // run once a life
  std::function<void()> hideCallback;                // runs once, when it is switched off
  std::function<void(float, EWeapon)> AddHealthPointAction;

  Ref<LineBloodEnemy> lineBloodEnemy;
  Ref<SceneObject> tfOrigin;
  std::vector<Ref<SceneObject>> tfTarget;  // where the player's side may aim
  Ref<BoxCollider> boxCollider;
  Ref<Collider> bodyCollider2D;
  Ref<Drawable> meshRenderer;

  bool isMainLignting = false;  // head of a chain of lightning
  std::vector<Ref<BaseEnemy>> ListLigntingConnected;

  // How EnemyManager drives what it has made. `Init` begins a life; it ends when the object is
  // switched off, by whomever.
  virtual void Init(std::shared_ptr<EnemyDataInfo> /*enemyDataInfo*/) {}
  virtual void OnUpdate(float /*deltaTime*/) {}
  virtual void Pause(bool /*pause*/) {}

  // Puts it where the record says and calls `Init`: for those who got it from EnemyManager::Create.
  void Start(std::shared_ptr<EnemyDataInfo> record, std::function<void()> hideCallback = {});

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
  ECharactor GetState() const { return State; }
  Vec2 GetPosition() const;
  Vec2 Origin() const;
  Vec2 GetTarget();
  void CheckWithCamera();
  Color PingPongColor();  // of the flash after a hit; to be asked once a frame
  // What the player gets for a kill, and its part that counts for stars and quests. Each is paid
  // once a life.
  void CalculatorToDie(bool isKorrinKill, bool isTrucker);
  void CheckMission();
  void ResetIfStuck();  // after it was made
  // One enemy less to beat at its checkpoint. Only the first call in a life counts.
  void CountOff();

  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(BaseEnemy, (),
                       (Radius, lineBloodEnemy, tfOrigin, tfTarget, boxCollider, bodyCollider2D,
                        meshRenderer),
                       (), ())

 protected:
  // Looks up what its template does not name: skeleton, health bar and origin.
  void FindParts(Ref<Skeleton>& skeleton);
  // For one who stands in a scene, and has no table: see `GrownHealth`.
  void InitPlaced(float health);
  // What every life starts with, however the enemy gets its strength.
  void ResetLife();
  // True once a life, when no health is left.
  bool JustDied();
  void TellDeath();  // to `OnEnemyDeaded`

  float timePingPongColor = 1;  // s since the last hit flashed

 private:
  bool IsFarAhead() const;

  struct Ending {
    bool hasDied = false;
    bool isPaid = false;
    bool isCredited = false;
  };
  Ending ending_;
  std::vector<std::function<void()>> told_;  // keeps its memory, as the list does
  float timeGetTarget_ = 0;                  // level time of the last choice of an aim point
  size_t idCacheTarget_ = 0;
};

}  // namespace game
