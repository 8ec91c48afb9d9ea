#include "tools/levels/LevelCheck.h"

#include <algorithm>
#include <cmath>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "bosses/BaseBoss.h"
#include "bosses/BossManager.h"
#include "bosses/EBoss.h"
#include "core/data/DataLoader.h"
#include "core/data/ELevel.h"
#include "core/data/Floors.h"
#include "core/data/LevelData.h"
#include "core/data/LevelZone.h"
#include "core/data/TagString.h"
#include "enemies/BaseEnemy.h"
#include "enemies/ETypeEnemy.h"
#include "enemies/EnemyKinds.h"
#include "enemies/EnemyManager.h"
#include "enemies/roster/vehicles/EnemyTrack.h"
#include "enemies/waves/Enemy.h"
#include "engine/Layers.h"
#include "engine/LogCapture.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/Text.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/camera/CustomCameraMap.h"
#include "level/layout/Carrier.h"
#include "level/layout/LiftStops.h"
#include "level/layout/Passage.h"
#include "level/layout/RevivalPlace.h"
#include "level/layout/WaveFight.h"
#include "level/lifts/Map4_3.h"
#include "level/scenery/Terrain.h"
#include "level/scripts/PreGameOver.h"
#include "level/traps/BayCau.h"
#include "level/traps/JetpackManager.h"
#include "progression/quests/StarMission.h"
#include "tools/Playthrough.h"
#include "tools/ProvingGround.h"
#include "tools/levels/ArrivalCheck.h"
#include "tools/levels/Footholds.h"
#include "tools/levels/LevelTrial.h"

namespace game {
namespace {

constexpr float kHalfView = 6.4f;     // units
constexpr float kLeastFirstZone = 9;  // where the soldier lands, and a view's width
constexpr float kFooting = 0.5f;      // units that feet may be off the floor
constexpr float kRunning = 4.6f;      // units/s

bool IsInWaterOrEarth(ETypeEnemy type) {
  return type == ETypeEnemy::THUYEN_1 || type == ETypeEnemy::THUYEN_2 || type == ETypeEnemy::SAU;
}

bool Walks(ETypeEnemy type) {
  const int number = FindEnemyKind(static_cast<int>(type));
  return number >= 0 && !IsInWaterOrEarth(type) && !ProvingGround::Flies(EnemyKinds()[number]);
}

bool IsBuried(Vec2 feet) { return GroundAt(feet.x) > feet.y + kFooting; }

class Inspection {
 public:
  std::vector<std::string> mistakes;

  void CheckPits();
  void CheckWay();
  void CheckZones();
  void CheckWaves();
  void CheckPlacedEnemies();
  void CheckKinds();
  void CheckMissions();

 private:
  template <class... Parts>
  void Expect(bool isRight, const Parts&... otherwise) {
    if (!isRight) mistakes.push_back(Text(otherwise...));
  }
  void CheckEnemy(const EnemyDataInfo& enemy, const Points& zone);
  void CheckWayFromBehind(const std::string& who, const EnemyDataInfo& enemy, const Points& zone);
  void CheckFooting(const std::string& who, Vec2 feet);
  void CheckBoss(int planned, std::string_view difficulty);
  void CheckMission(const MissionData& mission, std::string_view difficulty);
  float LeastSeconds() const;
  int CountEnemies() const;
  void CheckWayBack(const Footholds& footholds, int end);
  bool IsRiddenOver(float x) const;
  bool IsInPit(Vec2 place) const;
  bool BeginsInView(const SpawnEnemy::Enemy& marker) const;

  World& world_ = World::Current();
  const std::vector<Points>& zones_ = DataLoader::LevelDataCurrent->points;
  const std::optional<ELevel> level_ = LevelOfScene(world_.sceneName());
  const bool hasBoss_ = Game().bossManager->Boss || Game().bossManager->Boss32;
};

bool Inspection::IsRiddenOver(float x) const {
  return std::ranges::any_of(world_.FindAll<Carrier>(), [x](const Ref<Carrier>& carrier) {
    const auto [from, to, width] = carrier->WayOfRide();
    return !carrier.As<BayCau>() && x > from.x - width && x < to.x + width;
  });
}

void Inspection::CheckPits() {
  const auto gulfs = world_.FindAll<BoxCollider>();
  const auto revivals = world_.FindAll<RevivalPlace>();
  const auto banks = world_.FindAll<Terrain>();
  for (const Ref<Terrain>& bank : banks) {
    const float x = bank->RightEnd().x + Footholds::kColumn;
    const bool goesOn =
        std::ranges::any_of(banks, [x](const auto& other) { return other->LeftEnd().x > x; });
    if (!goesOn || GroundAt(x) || IsRiddenOver(x)) continue;
    const auto catches = [x](const Ref<BoxCollider>& box) {
      return box->object().tag == TagString::GULF && box->bounds().min.x < x &&
             box->bounds().max.x > x;
    };
    const auto isInView = [x](const auto& place) {
      return std::abs(place->object().position().x - x) < kHalfView;
    };
    Expect(std::ranges::any_of(gulfs, catches), "the gap after ", bank->RightEnd().x,
           " has no pit");
    Expect(std::ranges::any_of(revivals, isInView), "no revival place is in view of the gap after ",
           bank->RightEnd().x);
  }
}

void Inspection::CheckWay() {
  constexpr float kFar = 150;  // units up and down
  const Ref<PreGameOver>& ending = PreGameOver::Instance();
  if (!ending) return Expect(hasBoss_, "the level has no end");
  Vec2 end = ending->object().Child(0)->position();
  Expect(zones_.back().checkpoint_pos_x > end.x || world_.FindFirst<Map4_3>(),
         "the last zone closes before the end at ", end.x);
  for (size_t zone = 0; zone + 1 < zones_.size(); ++zone)
    Expect(zones_[zone].checkpoint_pos_x <= end.x, "who passes the end at ", end.x,
           " can be shut in by the zone that closes at ", zones_[zone].checkpoint_pos_x);
  if (const Ref<JetpackManager>& flight = JetpackManager::Instance())
    end = flight->object().position();

  Footholds footholds;
  footholds.Survey(
      {{-kHalfView, -kFar}, {std::max(end.x, zones_.back().checkpoint_pos_x) + kHalfView, kFar}},
      kFloors);
  for (const Ref<Carrier>& carrier : world_.FindAll<Carrier>()) {
    const auto [from, to, width] = carrier->WayOfRide();
    footholds.AddRide(from, to, width);
  }
  const int start = footholds.Nearest(ProvingGround::kStand);
  if (start < 0) return Expect(false, "the level has no ground");
  footholds.Explore(start);
  const Footholds::Hold* closest = &footholds.holds()[start];
  for (const Footholds::Hold& hold : footholds.holds())
    if (hold.IsReached() && Distance(hold.place, end) < Distance(closest->place, end))
      closest = &hold;
  Expect(Distance(closest->place, end) < 2, "a jump is too wide or too high: the way ends at ",
         std::round(closest->place.x), ", ", std::round(closest->place.y));
  CheckWayBack(footholds, static_cast<int>(closest - footholds.holds().data()));
}

// Who turned back must find his way on again.
void Inspection::CheckWayBack(const Footholds& footholds, int end) {
  const std::vector<Footholds::Hold>& holds = footholds.holds();
  const std::vector<bool> leadsOn = footholds.WaysTo(end);
  for (int hold = 0; hold < std::ssize(holds); ++hold) {
    const Vec2 place = holds[hold].place;
    if (holds[hold].IsReached() && holds[hold].floor && !leadsOn[hold] &&
        place.x < holds[end].place.x && !IsInPit(place))
      Expect(false, "there is no way on for who goes back to ", std::round(place.x), ", ",
             std::round(place.y));
  }
}

bool Inspection::IsInPit(Vec2 place) const {
  return std::ranges::any_of(world_.FindAll<BoxCollider>(), [place](const Ref<BoxCollider>& box) {
    return box->object().tag == TagString::GULF && box->bounds().min.x <= place.x &&
           box->bounds().max.x >= place.x && box->bounds().max.y >= place.y;
  });
}

void Inspection::CheckZones() {
  const bool isHorizontal = LevelCamera().orientaltion == CameraController::HORIZONTAL;
  Expect(!isHorizontal || zones_.front().checkpoint_pos_x >= kLeastFirstZone,
         "the first zone closes within the first view");
  for (const Points& zone : zones_)
    for (const EnemyDataInfo& enemy : zone.enemyData.enemyDataInfo) CheckEnemy(enemy, zone);
}

void Inspection::CheckEnemy(const EnemyDataInfo& enemy, const Points& zone) {
  using enum ETypeEnemy;
  const ETypeEnemy type{enemy.type};
  const std::string who =
      Text(boost::describe::enum_to_string(type, "the enemy"), " at ", enemy.pos_x);
  if (type == ROCKET_JETPACK)
    return Expect(bool{JetpackManager::Instance()}, who, " needs the jetpack stage");
  const int number = FindEnemyKind(enemy.type);
  if (number < 0) return Expect(false, who, ": type ", enemy.type, " cannot be spawned");
  Expect(!enemy.gift || enemy.gift_value == 0 || enemy.gift_value == 1, who, ": there is no gift ",
         enemy.gift_value);
  Expect(enemy.ismove || enemy.pos_x < zone.checkpoint_pos_x, who, " stands beyond his zone");
  if (enemy.pos_y == kFromBehind) return CheckWayFromBehind(who, enemy, zone);
  if (IsInWaterOrEarth(type)) return;
  if (ProvingGround::Flies(EnemyKinds()[number]))
    return Expect(std::isfinite(enemy.pos_y), who, " flies, and needs a height");
  if (!std::isfinite(enemy.pos_y))
    return Expect(FloorAt(enemy.pos_x).has_value(), who, " has no ground below him");
  CheckFooting(who, {enemy.pos_x, enemy.pos_y});
}

void Inspection::CheckWayFromBehind(const std::string& who, const EnemyDataInfo& enemy,
                                    const Points& zone) {
  constexpr float kWay = 8;  // units that he has to run
  Expect(LevelCamera().orientaltion == CameraController::HORIZONTAL, who,
         " comes from behind, which a climb has not");
  Expect(enemy.pos_x < zone.checkpoint_pos_x, who, " comes only beyond his zone");
  Expect(Walks(ETypeEnemy{enemy.type}), who, " flies, and cannot come from behind");
  for (float x = enemy.pos_x - kWay; x < enemy.pos_x; x += Footholds::kColumn)
    if (!FloorAt(x)) return Expect(false, who, " comes from behind, over the gap at ", x);
}

void Inspection::CheckFooting(const std::string& who, Vec2 feet) {
  if (!world_.Get<Physics>().CastRay(feet + Vec2{0, kFooting}, {0, -1}, 2 * kFooting, kFloors))
    Expect(false, who, IsBuried(feet) ? " stands in the ground" : " stands in the air");
}

// In the view that the fight holds. Mini spiders hatch there, wherever they are asked for.
bool Inspection::BeginsInView(const SpawnEnemy::Enemy& marker) const {
  constexpr float kHalfHeight = 3.6f;  // units
  const Ref<WaveFight> fight = marker.object().FindInParents<WaveFight>();
  if (!fight || marker.isParachute || marker.Type == ETypeEnemy::MINI_SPIDER) return false;
  float halfView = kHalfView;
  for (const Ref<CustomCameraMap>& change : world_.FindAll<CustomCameraMap>())
    if (change->object().position().x < fight->object().position().x)
      halfView += change->AddSizeCamera * kHalfView / kHalfHeight;
  return std::abs(marker.object().localPosition().x) < std::max(fight->width / 2, halfView);
}

void Inspection::CheckWaves() {
  for (const Ref<SpawnEnemy::Enemy>& marker : world_.FindAll<SpawnEnemy::Enemy>()) {
    if (!Walks(marker->Type)) continue;
    const Vec2 feet = marker->object().position();
    const std::string who = Text('"', marker->object().name, "\" of the wave at ", feet.x);
    if (const Ref<LiftStops> lift = marker->object().FindInParents<LiftStops>()) {
      const auto [from, to, width] = lift->WayOfRide();
      Expect(std::abs(feet.x - from.x) < width / 2, who, " lands beside the lift");
      continue;
    }
    Expect(!BeginsInView(*marker), who, " begins in plain view");
    // Those of ships stand on what is not there yet.
    if (marker->object().FindInParents<Carrier>()) continue;
    Expect(FloorAt(feet.x).has_value(), who, " has no ground below him");
    Expect(marker->isParachute || !IsBuried(feet), who, " stands in the ground");
  }
}

void Inspection::CheckPlacedEnemies() {
  for (const EnemyKind& kind : PlacedEnemyKinds()) {
    if (ProvingGround::Flies(kind)) continue;
    for (const Ref<BaseEnemy>& enemy : world_.FindAll<BaseEnemy>(SceneObject::Reach::All))
      if (const Vec2 feet = enemy->object().position(); enemy->object().name == kind.name)
        CheckFooting(Text(kind.name, " at ", feet.x), feet);
  }
}

// Most enemies are made in play only: what is wrong with a kind would show as an empty level.
void Inspection::CheckKinds() {
  std::set<int> numbers;
  for (const Points& zone : zones_)
    for (const EnemyDataInfo& enemy : zone.enemyData.enemyDataInfo)
      numbers.insert(FindEnemyKind(enemy.type));
  for (const Ref<SpawnEnemy::Enemy>& marker : world_.FindAll<SpawnEnemy::Enemy>())
    numbers.insert(FindEnemyKind(static_cast<int>(marker->Type)));
  for (const int number : numbers) {
    if (number < 0) continue;
    const std::string_view name = EnemyKinds()[number].name;
    Guarded(name, [name] { EnemyManager::Instance()->Create(name, {}).object().Switch(false); });
  }
}

// The campaign's map shows the boss that the table of missions names.
void Inspection::CheckBoss(int planned, std::string_view difficulty) {
  const BossManager& bosses = *Game().bossManager;
  const Ref<BaseBoss> boss = bosses.Boss ? bosses.Boss : bosses.Boss32.As<BaseBoss>();
  const int placed = boss ? static_cast<int>(boss->boss) : -1;
  const auto name = [](int id) { return boost::describe::enum_to_string(EBoss{id}, "none"); };
  Expect(planned == placed, "the missions on ", difficulty, ", and so the campaign's map, name ",
         name(planned), ", but the scene has ", name(placed));
}

int Inspection::CountEnemies() const {
  size_t count = world_.FindAll<SpawnEnemy::Enemy>().size();
  for (const Points& zone : zones_)
    for (const EnemyDataInfo& enemy : zone.enemyData.enemyDataInfo)
      count += ETypeEnemy{enemy.type} != ETypeEnemy::ROCKET_JETPACK;  // nobody kills those
  return static_cast<int>(count);
}

// To run its length, without what gates leave out.
float Inspection::LeastSeconds() const {
  const Ref<PreGameOver>& ending = PreGameOver::Instance();
  float length = ending ? ending->object().Child(0)->position().x : 0;
  for (const Ref<Passage>& gate : world_.FindAll<Passage>())
    length -= gate->to.x - gate->object().position().x;
  return length / kRunning;
}

void Inspection::CheckMissions() {
  if (!level_) return;
  for (const auto& [difficulty, table] : {std::pair{"normal", &DataLoader::missionDataRoot_Normal},
                                          {"hard", &DataLoader::missionDataRoot_Hard},
                                          {"super", &DataLoader::missionDataRoot_SuperHard}}) {
    const MissionDataLevel& missions = table->at(static_cast<int>(*level_)).missionDataLevel;
    CheckBoss(missions.idBoss, difficulty);
    for (const MissionData& mission : missions.missionData) CheckMission(mission, difficulty);
  }
}

void Inspection::CheckMission(const MissionData& mission, std::string_view difficulty) {
  using enum EStarGame;
  const EStarGame type = mission.type;
  const auto needs = [&](bool isThere, std::string_view what) {
    Expect(isThere, "the star ", boost::describe::enum_to_string(type, ""), " ", mission.require,
           " on ", difficulty, " needs ", what);
  };
  if (type == COMBO || type == KILL_ENEMY_BY || type == KILL_ENEMY_WITH_GUN ||
      type == REACH_COMBO_WITH_GUN)
    needs(std::stoi(mission.require) <= CountEnemies(),
          Text("more than ", CountEnemies(), " enemies"));
  if (type == TIME) needs(std::stof(mission.require) > LeastSeconds(), "a shorter level");
  if (type == LAST_KILL_BOSS_BY) needs(hasBoss_, "a boss");
  if (type == KILL_ENEMY_TRUCK)
    needs(bool{world_.FindFirst<EnemyTrack>(SceneObject::Reach::All)}, "a truck");
  if (type == DESTROY_CH_47)
    needs(bool{EnemyManager::Instance()->enemy_helicopter}, "the transport helicopter");
  if (type == DONT_STOP_JETPACK) needs(bool{JetpackManager::Instance()}, "the jetpack");
}

}  // namespace

std::vector<std::string> CheckBuiltLevel() {
  const std::shared_ptr<LevelData>& description = DataLoader::LevelDataCurrent;
  if (!GameManager::Instance() || !description || description->points.empty())
    return {"it is no level with a description"};
  Inspection inspection;
  inspection.CheckPits();
  inspection.CheckWay();
  inspection.CheckZones();
  inspection.CheckWaves();
  inspection.CheckPlacedEnemies();
  inspection.CheckKinds();
  inspection.CheckMissions();
  return std::move(inspection.mistakes);
}

std::vector<std::string> CheckLevel(const std::string& scene) {
  std::vector<std::string> mistakes;
  const LogCapture capture(mistakes, Log::Level::Warning);
  Guarded(scene, [&] {
    Playthrough game(/*seed=*/1, nullptr);
    PrepareLevel(scene);
    game.Start(scene);
    game.Frame();
    for (std::string& mistake : CheckBuiltLevel()) mistakes.push_back(std::move(mistake));
    for (std::string& mistake : CheckArrivals()) mistakes.push_back(std::move(mistake));
  });
  return mistakes;
}

}  // namespace game
