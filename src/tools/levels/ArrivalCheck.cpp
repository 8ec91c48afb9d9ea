#include "tools/levels/ArrivalCheck.h"

#include <cmath>

#include "core/data/DataLoader.h"
#include "core/data/LevelData.h"
#include "enemies/BaseEnemy.h"
#include "engine/Text.h"
#include "engine/World.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/gates/GateCampaign.h"
#include "player/PlayerMain.h"
#include "player/PlayerMovement.h"
#include "tools/levels/FoesInView.h"
#include "tools/levels/LevelTrial.h"

namespace game {
namespace {

constexpr float kRoom = 4;         // units around him without an enemy
constexpr float kBeforeActs = 1;   // s
constexpr float kLongestWay = 30;  // s from one place to the next

template <class Condition>
bool PlayUntil(const Condition& isMet) {
  for (float time = 0; time < kLongestWay && !isMet(); time += kFrameTime) {
    World::Current().Frame();
    HealSoldier();
  }
  return isMet();
}

void StandStill(const std::string& where, std::vector<std::string>& mistakes) {
  const PlayerMain& soldier = LocalSoldier();
  for (const Ref<BaseEnemy>& enemy : Game().ListEnemy) {
    if (!enemy || enemy->HP <= 0) continue;
    const float distance = Distance(enemy->GetPosition(), soldier.GetPosition());
    if (distance < kRoom)
      mistakes.push_back(Text(enemy->object().name, " is only ", std::round(10 * distance) / 10,
                              " units from him ", where));
  }
  const float health = soldier.HP;
  World::Current().RunFor(kBeforeActs);
  if (soldier.HP < health) mistakes.push_back(Text("he is hurt before he can act, ", where));
}

// Straight to it, as if all before it were done.
bool PassGate(const GateCampaign& gate) {
  constexpr float kBefore = 4;  // units
  const Vec2 place = gate.object().position();
  std::vector<Points>& zones = DataLoader::LevelDataCurrent->points;
  for (Points& zone : zones)
    if (zone.checkpoint_pos_x < place.x) zone.totalEnemy = 0;
  PlayUntil([&] { return zones.at(Game().CheckPoint).checkpoint_pos_x >= place.x; });
  LocalSoldier()._PlayerMovement->PlaceAt(place - Vec2{kBefore, 0});
  return PlayUntil([&gate] { return gate.isStartRun; }) &&
         PlayUntil([&gate] { return !gate.isStartRun && IsFighting(); });
}

}  // namespace

std::vector<std::string> CheckArrivals() {
  std::vector<std::string> mistakes;
  if (!PlayUntil(IsFighting)) return {"he never lands"};
  StandStill("where he lands", mistakes);
  for (const Ref<GateCampaign>& gate : World::Current().FindAll<GateCampaign>()) {
    const std::string name = Text("the gate at ", gate->object().position().x);
    if (PassGate(*gate)) {
      StandStill(Text("behind ", name), mistakes);
    } else {
      mistakes.push_back(Text("he does not get through ", name));
    }
  }
  return mistakes;
}

}  // namespace game
