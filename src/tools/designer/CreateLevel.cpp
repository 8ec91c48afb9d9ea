/*
 * Lets a designer edit a level as scene objects: a level object holds checkpoints, and these hold
 * enemy markers. Read builds the objects from a table, and writing collects their places back into
 * records before turning these into JSON. Points and markers enter themselves in their parent's
 * list on creation and leave it on destruction. Each record carries in `kept` the JSON it came
 * from, so that fields unknown here survive a round trip. A table is written in the form, short or
 * full, in which it was last read.
 */
#include "tools/designer/CreateLevel.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>
#include <cmath>
#include <utility>

#include "core/data/LevelZone.h"
#include "core/data/SPaths.h"
#include "engine/World.h"

namespace game {
namespace {

// A child's place is a sum, whose last bits are noise.
Vec2 PlaceOf(const SceneObject& object) {
  // Rounds to thousandths, so that a sum like 3.4000001 is written as 3.4.
  constexpr double kSteps = 1000;  // to a unit
  const auto round = [](float value) {
    return static_cast<float>(std::round(value * kSteps) / kSteps);
  };
  return {round(object.position().x), round(object.position().y)};
}

template <class T>
Ref<T> OfParent(const SceneObject& object) {
  return object.parent() ? object.parent()->Find<T>() : nullptr;
}

template <class T>
Ref<T> Needed(SceneObject& object) {
  const Ref<T> found = object.Find<T>();
  return found ? found : object.Add<T>();
}

Json& Entry(Json& json, const std::string& key) {
  // Finds the key whatever its capitals; if there is none, the line below adds a null entry.
  for (auto entry = json.begin(); entry != json.end(); ++entry)
    if (engine::detail::EqualIgnoringCase(entry.key(), key)) return *entry;
  return json[key];
}

// Its entries go with their own objects, which may be moved or removed.
Json TakeList(Json& json, const std::string& key) {
  // A null stays behind. Merged by index, the old list would give its extra fields to the wrong
  // neighbours after a removal.
  return std::exchange(Entry(json, key), Json());
}

// Writes an enemy as one line, leaving out what is usual. One of a type E at x 12.5 who stands on
// the ground, moves, and has level 3 where 2 is usual becomes "E 12.5 moves level 3".
std::string LineOf(const CreateLevel::EnemyDataInfo& enemy, int usualLevel) {
  std::string line = Text(boost::describe::enum_to_string(enemy.type, ""), " ", enemy.pos_x);
  if (!std::isnan(enemy.pos_y))  // he was moved, whatever he did before
    line += Text(" ", enemy.pos_y);
  else if (enemy.kept.contains("comes"))
    line += " " + enemy.kept["comes"].get<std::string>();
  if (enemy.isMove) line += " moves";
  if (enemy.kept.contains("gift_value")) line += enemy.kept["gift_value"] == 1 ? " fuel" : " gift";
  if (enemy.level != usualLevel) line += Text(" level ", enemy.level);
  return line;
}

Json WrittenShort(const CreateLevel::level& level) {
  Json json = level.kept;
  Json& zones = Entry(json, "zones");
  for (const CreateLevel::CheckPoint& point : level.points) {
    // `zones` is empty only for the first point, so this demands that the first is unlocked and
    // the others are not. The short form has no place for either flag, hence the error instead of
    // a silent loss.
    if (!level.isReaded || point.isUnlocked != zones.empty())
      throw DataError("a file of zones is always read, and only its first one is unlocked");
    Json zone{{"x", AllFields(point.checkpoint_pos_x)},
              {"y", AllFields(point.checkpoint_pos_y)},
              {"enemies", Json::array()}};
    for (const CreateLevel::EnemyDataInfo& enemy : point.enemyData.enemyDataInfo)
      zone["enemies"].push_back(LineOf(enemy, level.UsualLevel()));
    KeepUnknown(zone, point.kept);
    zones.push_back(std::move(zone));
  }
  return json;
}

}  // namespace

void CreateLevelEnemyDataInfo::SetEnemydataInfo() {
  const Vec2 place = PlaceOf(object());
  // The whole record is replaced, so `kept` has to be handed over.
  enemyDataInfo = {type, isMove, level, place.x, place.y, enemyDataInfo.kept};
  // NaN stands for an enemy on the ground. The local height is compared, so moving the whole
  // checkpoint does not count: with the point at 2 and the marker at 0 it is -2, and stays -2 when
  // the point goes up to 5.
  if (groundedLocalY_ == object().localPosition().y) enemyDataInfo.pos_y = std::nanf("");
}

void CreateLevelEnemyDataInfo::SetEnemyDataInfo(ETypeEnemy newType, bool moves, int newLevel,
                                                float x, float y) {
  type = newType;
  isMove = moves;
  level = newLevel;
  const bool isOnGround = std::isnan(y);
  object().SetPosition({x, isOnGround ? 0 : y});
  // Read after SetPosition, since it must be the height that the marker has just been given.
  groundedLocalY_ = isOnGround ? std::optional(object().localPosition().y) : std::nullopt;
  WhenChanged();
}

void CreateLevelEnemyDataInfo::AtCreation() {
  if (const auto list = OfParent<CreateLevelEnemy>(object())) list->AddEnemy(*this);
}

void CreateLevelEnemyDataInfo::WhenDestroyed() {
  if (const auto list = OfParent<CreateLevelEnemy>(object())) list->RemoveEnemy(*this);
}

void CreateLevelEnemyDataInfo::WhenChanged() {
  // The number serves as the name of a type that the enum does not describe.
  const std::string number = Text(static_cast<int>(type));
  object().name = Text(boost::describe::enum_to_string(type, number.c_str()), "_", level);
}

void CreateLevelEnemy::AddEnemy(CreateLevelEnemyDataInfo& enemy) {
  if (std::find(enemyDataInfo.begin(), enemyDataInfo.end(), &enemy) == enemyDataInfo.end())
    enemyDataInfo.push_back(enemy);
}

void CreateLevelPoint::GetPos() {
  const Vec2 place = PlaceOf(object());
  checkpoint_pos_x = place.x;
  checkpoint_pos_y = place.y;
  // Rebuilt from the markers each time, so the record follows their present places, and references
  // that have become null are skipped.
  enemydata->enemyData = {};
  for (const Ref<CreateLevelEnemyDataInfo>& enemy : enemydata->enemyDataInfo) {
    if (!enemy) continue;
    enemy->SetEnemydataInfo();
    enemydata->enemyData.enemyDataInfo.push_back(enemy->enemyDataInfo);
  }
  point = {place.x, place.y, isUnlocked, enemydata->enemyData, point.kept};
}

void CreateLevelPoint::SetPoint(float x, float y, bool unlocked) {
  checkpoint_pos_x = x;
  checkpoint_pos_y = y;
  isUnlocked = unlocked;
  object().SetPosition({x, y});
}

CreateLevelEnemyDataInfo& CreateLevelPoint::AddMarker() {
  auto& marker = world().Create("", object()).Add<CreateLevelEnemyDataInfo>();
  if (const auto level = OfParent<CreateLevelLevel>(object()))
    marker.level = level->level.UsualLevel();
  return marker;
}

void CreateLevelPoint::AtCreation() {
  enemydata = Needed<CreateLevelEnemy>(object());
  if (const auto level = OfParent<CreateLevelLevel>(object())) level->AddPoint(*this);
}

void CreateLevelPoint::WhenDestroyed() {
  if (const auto level = OfParent<CreateLevelLevel>(object())) level->RemovePoint(*this);
}

// Brings the records up to date with the scene; `level` is stale until this has run.
void CreateLevelLevel::GetPointPos() {
  level.isReaded = isReaded;
  level.points.clear();
  for (const Ref<CreateLevelPoint>& point : points) {
    point->GetPos();
    level.points.push_back(point->point);
  }
}

void CreateLevelLevel::AddPoint(CreateLevelPoint& point) {
  // Adding a point twice does no harm, which WhenAdded relies on when it hands over a child that
  // may be listed already.
  if (std::find(points.begin(), points.end(), &point) == points.end()) points.push_back(point);
}

CreateLevelPoint& CreateLevelJson::AddCheckpoint() {
  const size_t number = level->points.size();
  auto& point = world().Create(Text("Point_", number), object()).Add<CreateLevelPoint>();
  point.isUnlocked = number == 0;  // the others open one after the other
  // A new point starts where the last one stands, to be moved on from there.
  if (number > 0) point.object().SetPosition(level->points[number - 1]->object().position());
  return point;
}

void CreateLevelJson::AtCreation() { level = Needed<CreateLevelLevel>(object()); }

void CreateLevelJson::WhenAdded() {
  levelFileName = world().sceneName();
  // A scene "Level 5" gives the table name "Level5".
  std::erase(levelFileName, ' ');
  if (!level->points.empty()) return;
  if (const auto point = object().FindInChildren<CreateLevelPoint>())
    return level->AddPoint(*point);
  AddCheckpoint().AddMarker();
}

void CreateLevelJson::WhenChanged() {
  object().name = levelFileName;
  if (Pressed(writeLevel)) {
    // Must come before writing, or the table would get the places of the last collection.
    level->GetPointPos();
    WriteTable(TablePath(), isShort_ ? WrittenShort(level->level) : AllFields(level->level));
  }
  if (Pressed(readLevel)) Read();
}

std::string CreateLevelJson::TablePath() const {
  if (levelFileName.empty()) throw DataError("levelFileName is not set");
  return Text(SPaths::PathMapCampaign.Decrypt, levelFileName);
}

void CreateLevelJson::Read() {
  // Comes before the children are destroyed, so a missing table throws while the scene is still
  // whole.
  const std::string text = ReadTable(TablePath());
  const LevelData record = ReadLevelData(text, TablePath());
  while (object().childCount() > 0) object().Child(0)->Destroy();
  level->points.clear();
  level->isReaded = record.isReaded;
  level->level.kept = Json::parse(text);
  isShort_ = level->level.kept.contains("zones");
  // Taken out of the level's `kept`, as each entry is handed to its own point below.
  Json zones = TakeList(level->level.kept, isShort_ ? "zones" : "points");
  for (size_t i = 0; i < record.points.size(); ++i) {
    const Points& zone = record.points[i];
    CreateLevelPoint& point = AddCheckpoint();
    point.SetPoint(zone.checkpoint_pos_x, zone.checkpoint_pos_y, zone.isUnlocked);
    // In the full form each spawn's JSON goes to its marker. In the short form a spawn is a line
    // of text, so there is nothing to hand on.
    Json spawns = isShort_ ? Json() : TakeList(Entry(zones[i], "enemyData"), "enemyDataInfo");
    point.point.kept = zones[i];
    for (size_t k = 0; k < zone.enemyData.enemyDataInfo.size(); ++k) {
      const EnemyDataInfo& spawn = zone.enemyData.enemyDataInfo[k];
      CreateLevelEnemyDataInfo& marker = point.AddMarker();
      // kAsTheLevel is replaced by the level's own number, and any height that is not finite
      // becomes NaN, for the ground.
      marker.SetEnemyDataInfo(static_cast<ETypeEnemy>(spawn.type), spawn.ismove,
                              spawn.level == kAsTheLevel ? record.level : spawn.level, spawn.pos_x,
                              std::isfinite(spawn.pos_y) ? spawn.pos_y : std::nanf(""));
      // In the short form this is null, and becomes an object only if one of the keys below is
      // set.
      marker.enemyDataInfo.kept = spawns[k];
      if (!isShort_) continue;
      if (spawn.gift) marker.enemyDataInfo.kept["gift_value"] = spawn.gift_value;
      // The marker's own height no longer tells how he comes, so the word is kept for LineOf. It
      // writes the word only while the marker has not been moved from its height.
      if (spawn.pos_y == kFromAbove) marker.enemyDataInfo.kept["comes"] = "drops";
      if (spawn.pos_y == kFromBehind) marker.enemyDataInfo.kept["comes"] = "behind";
    }
  }
}

}  // namespace game
