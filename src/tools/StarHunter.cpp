#include "tools/StarHunter.h"

#include <algorithm>
#include <cmath>

#include "core/data/TagString.h"
#include "enemies/BaseEnemy.h"
#include "enemies/Owner.h"
#include "engine/physics/CharacterController.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"
#include "progression/quests/Mission.h"
#include "progression/quests/StarMission.h"

namespace game {
namespace {

constexpr float kStalked = 5;       // units from which he goes for a soldier
constexpr float kSameLevel = 0.7f;  // units up or down
constexpr float kInReach = 0.8f;    // units
constexpr float kBoldAbove = 0.4f;  // of all health

bool Lacks(Localization0 task) {
  const MissionDataLevel* level = StarMission::CurrentLevel();
  if (!level) return false;
  const auto met = GameManager::Instance()->mMission->Calculator();
  for (size_t star = 0; star < met.size(); ++star)
    if (level->missionData[star].idDesc == task && !met[star]) return true;
  return false;
}

bool Asks(Localization0 task) {
  const MissionDataLevel* level = StarMission::CurrentLevel();
  return level && std::ranges::contains(level->missionData, task, &MissionData::idDesc);
}

// How far it is to the nearest soldier whom the blade could reach.
float WayToQuarry(const PlayerMain& player) {
  float nearest = 0;
  for (const Ref<BaseEnemy>& enemy : GameManager::Instance()->ListEnemy) {
    if (!enemy || enemy->HP <= 0 || enemy->object().tag != TagString::ENEMY) continue;
    const Vec2 way = enemy->GetPosition() - player.GetPosition();
    if (std::abs(way.y) > kSameLevel || std::abs(way.x) > kStalked) continue;
    if (nearest == 0 || std::abs(way.x) < std::abs(nearest)) nearest = way.x;
  }
  return nearest;
}

}  // namespace

void StarHunter::Poll(Input& input) {
  const bool runs = IsGameRunning();
  const bool lacksGrenades = runs && Lacks(Localization0::Mission_Kill_By_Grenades);
  crowd_ = lacksGrenades ? 1 : kCrowd;
  const bool stalks = runs && Lacks(Localization0::Mission_Kill_By_Melee) &&
                      LocalSoldier().PercentHP() > kBoldAbove;
  toQuarry_ = stalks ? WayToQuarry(LocalSoldier()) : 0;
  Person::Poll(input);
  Press(input, Key::F, runs && !input.IsHeld(Key::F) && Lacks(Localization0::Mission_Use_Skill));
}

Dodger::Move StarHunter::Wish(const PlayerMain& player, const Ref<BaseEnemy>& boss) {
  if (toQuarry_ == 0 || !player._controller->isGrounded()) return Person::Wish(player, boss);
  return {.way = toQuarry_ < 0 ? -1 : 1};
}

void StarHunter::Press(Input& input, Key key, bool isDown) {
  const bool waits = key == Key::X && toQuarry_ != 0 && std::abs(toQuarry_) > kInReach;
  const bool refrains = key == Key::C && Asks(Localization0::Mission_No_Grenades);
  Person::Press(input, key, isDown && !waits && !refrains);
}

}  // namespace game
