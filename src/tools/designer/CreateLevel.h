#pragma once

#include <boost/describe/class.hpp>
#include <optional>
#include <string>
#include <vector>

#include "core/Game.h"
#include "enemies/waves/Enemy.h"
#include "tools/designer/Authoring.h"

namespace game {

// The level tool is a tree of objects: its root, a child for each checkpoint, and below that a
// marker for each enemy. Each keeps the keys of its entry that the tool has no field for.
namespace CreateLevel {

struct EnemyDataInfo {
  ETypeEnemy type{};
  bool isMove = false;
  int level = 0;
  float pos_x = 0;
  float pos_y = 0;
  Json kept;
};
BOOST_DESCRIBE_STRUCT(EnemyDataInfo, (), (type, isMove, level, pos_x, pos_y))

struct EnemyData {
  std::vector<EnemyDataInfo> enemyDataInfo;
};
BOOST_DESCRIBE_STRUCT(EnemyData, (), (enemyDataInfo))

struct CheckPoint {
  float checkpoint_pos_x = 0;
  float checkpoint_pos_y = 0;
  bool isUnlocked = false;
  EnemyData enemyData;
  Json kept;
};
BOOST_DESCRIBE_STRUCT(CheckPoint, (), (checkpoint_pos_x, checkpoint_pos_y, isUnlocked, enemyData))

struct level {
  bool isReaded = true;
  std::vector<CheckPoint> points;
  Json kept;

  int UsualLevel() const { return kept.is_object() ? kept.value("level", 0) : 0; }  // of enemies
};
BOOST_DESCRIBE_STRUCT(level, (), (isReaded, points))

}  // namespace CreateLevel

class CreateLevelEnemyDataInfo : public Authoring {
 public:
  ETypeEnemy type{};
  bool isMove = false;
  int level = 0;
  CreateLevel::EnemyDataInfo enemyDataInfo;  // as last built

  void SetEnemydataInfo();  // builds the record
  void SetEnemyDataInfo(ETypeEnemy newType, bool moves, int newLevel, float x, float y);

  void AtCreation() override;
  void WhenDestroyed() override;
  void WhenChanged() override;
  Json Inspect() const override { return AllFields(*this); }

  BOOST_DESCRIBE_CLASS(CreateLevelEnemyDataInfo, (), (type, isMove, level), (), ())

 private:
  // Of one who stands on the ground: where his marker hangs below its checkpoint. He gets a height
  // of his own only when the marker itself is raised or lowered.
  std::optional<float> groundedLocalY_;
};

class CreateLevelEnemy : public Component {
 public:
  std::vector<Ref<CreateLevelEnemyDataInfo>> enemyDataInfo;
  CreateLevel::EnemyData enemyData;  // as last built

  void AddEnemy(CreateLevelEnemyDataInfo& enemy);
  void RemoveEnemy(CreateLevelEnemyDataInfo& enemy) { std::erase(enemyDataInfo, &enemy); }

  BOOST_DESCRIBE_CLASS(CreateLevelEnemy, (), (), (), ())
};

class CreateLevelPoint : public Authoring {
 public:
  float checkpoint_pos_x = 0;
  float checkpoint_pos_y = 0;
  bool isUnlocked = false;
  Ref<CreateLevelEnemy> enemydata;
  CreateLevel::CheckPoint point;  // as last built

  void GetPos();  // builds the record
  void SetPoint(float x, float y, bool unlocked);
  CreateLevelEnemyDataInfo& AddMarker();

  void AtCreation() override;
  void WhenDestroyed() override;
  Json Inspect() const override { return AllFields(*this); }

  BOOST_DESCRIBE_CLASS(CreateLevelPoint, (), (isUnlocked), (), ())
};

class CreateLevelLevel : public Component {
 public:
  bool isReaded = true;
  std::vector<Ref<CreateLevelPoint>> points;
  CreateLevel::level level;  // as last built

  void GetPointPos();  // builds the record
  void AddPoint(CreateLevelPoint& point);
  void RemovePoint(CreateLevelPoint& point) { std::erase(points, &point); }

  BOOST_DESCRIBE_CLASS(CreateLevelLevel, (), (isReaded), (), ())
};

class CreateLevelJson : public Authoring {
 public:
  Ref<CreateLevelLevel> level;
  std::string levelFileName;
  bool writeLevel = false;
  bool readLevel = false;

  CreateLevelPoint& AddCheckpoint();

  void AtCreation() override;
  void WhenAdded() override;
  void WhenChanged() override;
  Json Inspect() const override { return AllFields(*this); }

  BOOST_DESCRIBE_CLASS(CreateLevelJson, (), (levelFileName, writeLevel, readLevel), (), ())

 private:
  std::string TablePath() const;
  void Read();

  bool isShort_ = false;  // a file of `LevelZone`s is written back as one
};

}  // namespace game
