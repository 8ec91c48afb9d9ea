/*
 * Bends a person's play to the star missions of the level. Poll first works out what is still
 * lacking and leaves it in crowd_ and toQuarry_, which therefore must be set before Person::Poll
 * runs. Wish then replaces the way he would go, and Press holds back keys that would spoil a
 * mission.
 */
#include "tools/StarHunter.h"

#include <algorithm>
#include <cmath>

#include "core/data/Floors.h"
#include "core/data/TagString.h"
#include "enemies/BaseEnemy.h"
#include "enemies/Owner.h"
#include "engine/World.h"
#include "engine/physics/CharacterController.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/pickups/Gift.h"
#include "player/PlayerJetpack.h"
#include "player/PlayerMain.h"
#include "progression/quests/Mission.h"
#include "progression/quests/StarMission.h"

namespace game {
namespace {

constexpr float kStalked = 5;       // units from which he goes for a soldier
constexpr float kSameLevel = 0.7f;  // units up or down
constexpr float kInReach = 0.8f;    // units
constexpr float kBoldAbove = 0.4f;  // of all health

// True as long as a star asks for the task and is not yet met. The results have the same order as
// the level's missions, so one index serves both.
bool Lacks(Localization0 task) {
  const MissionDataLevel* level = StarMission::CurrentLevel();
  if (!level) return false;
  const auto met = Game().mMission->Calculator();
  for (size_t star = 0; star < met.size(); ++star)
    if (level->missionData[star].idDesc == task && !met[star]) return true;
  return false;
}

// Here it does not matter whether the star is met: a ban on grenades has to be kept even while it
// counts as fulfilled.
bool Asks(Localization0 task) {
  const MissionDataLevel* level = StarMission::CurrentLevel();
  return level && std::ranges::count(level->missionData, task, &MissionData::idDesc) > 0;
}

// How far it is to the nearest soldier whom the blade could reach.
float WayToQuarry(const PlayerMain& player) {
  // The sign gives the direction, and 0 means nobody: of soldiers at -3 and 2, the result is 2.
  float nearest = 0;
  for (const Ref<BaseEnemy>& enemy : Game().ListEnemy) {
    if (!enemy || enemy->HP <= 0 || enemy->object().tag != TagString::ENEMY) continue;
    const Vec2 way = enemy->GetPosition() - player.GetPosition();
    if (std::abs(way.y) > kSameLevel || std::abs(way.x) > kStalked) continue;
    if (nearest == 0 || std::abs(way.x) < std::abs(nearest)) nearest = way.x;
  }
  return nearest;
}

// The height at which he gets over what lies ahead, and reaches the next fuel can. With little fuel
// he flies low, where most cans are.
float HeightToFly(const PlayerMain& player) {
  constexpr float kPlenty = 0.6f;                   // of a tank
  constexpr float kAhead[] = {0, 0.8f, 1.5f};       // units
  constexpr float kReach = 0.5f;                    // units from his feet up to a can
  constexpr float kSeesCans = 8, kSeesFloors = 10;  // units
  const Vec2 place = player.GetPosition();
  const float clearance = player._PlayerJetpack->Power > kPlenty ? 1 : 0.5f;
  // Where neither floor nor can is ahead, the goal lies a unit below him, so he lets himself sink.
  float height = place.y - 1;
  // The search starts 3 units above him, so that higher ledges are found too. With half a tank, a
  // floor at 2 asks for a height of 2.5, and a can at 4 raises that to 3.5.
  for (const float ahead : kAhead)
    if (const auto floor = GroundBelow(place + Vec2{ahead, 3}, kSeesFloors, kFloors))
      height = std::max(height, floor->y + clearance);
  float nearest = kSeesCans;
  for (const Ref<Gift>& can : World::Current().FindAll<Gift>()) {
    const Vec2 at = can->object().position();
    if (can->eType != Gift::BINH_XANG || at.x < place.x || at.x > place.x + nearest) continue;
    nearest = at.x - place.x;
    height = std::max(height, at.y - kReach);
  }
  return height;
}

// The thrust needs time to stop a fall, so his height is taken 0.15 s ahead: at 4 units per second
// he counts as 0.6 lower. A rise is not counted in advance.
Dodger::Move StayInTheAir(const PlayerMain& player) {
  constexpr float kForesight = 0.15f;  // s
  const float falling = std::min(player._controller->velocity().y, 0.0f);
  return {.way = 1, .jumps = player.GetPosition().y + falling * kForesight < HeightToFly(player)};
}

}  // namespace

void StarHunter::Poll(Input& input) {
  const bool runs = IsGameRunning();
  const bool lacksGrenades = runs && Lacks(Localization0::Mission_Kill_By_Grenades);
  // With a crowd of 1, a single enemy within reach is worth a grenade. It is set anew each frame,
  // so he becomes thrifty again once the star is met.
  crowd_ = lacksGrenades ? 1 : kCrowd;
  const bool stalks = runs && Lacks(Localization0::Mission_Kill_By_Melee) &&
                      LocalSoldier().PercentHP() > kBoldAbove;
  toQuarry_ = stalks ? WayToQuarry(LocalSoldier()) : 0;
  Person::Poll(input);
  // A key that is held is let go in the next frame, so that each press is a new one until the star
  // is met.
  Press(input, Key::F, runs && !input.IsHeld(Key::F) && Lacks(Localization0::Mission_Use_Skill));
}

Dodger::Move StarHunter::Wish(const PlayerMain& player, const Ref<BaseEnemy>& boss) {
  const bool isGrounded = player._controller->isGrounded();
  // In the air the flight comes before everything else, even a boss; soldiers for the blade are
  // approached only on the ground.
  if (!isGrounded && Asks(Localization0::Mission_Jetpack)) return StayInTheAir(player);
  if (toQuarry_ == 0 || !isGrounded) return Person::Wish(player, boss);
  return {.way = toQuarry_ < 0 ? -1 : 1};
}

void StarHunter::Press(Input& input, Key key, bool isDown) {
  // The trigger stays up while the soldier is more than 0.8 units away, or he would be shot before
  // the blade could reach him.
  const bool waits = key == Key::X && toQuarry_ != 0 && std::abs(toQuarry_) > kInReach;
  const bool refrains = isDown && key == Key::C && Asks(Localization0::Mission_No_Grenades);
  Person::Press(input, key, isDown && !waits && !refrains);
}

}  // namespace game
