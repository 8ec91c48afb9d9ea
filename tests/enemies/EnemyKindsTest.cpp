/*
 * Compares the skeleton data with the enemy classes that play it. For the kinds listed in the
 * test, `ExpectClips` loads the skeleton, walks the enumerators of `EState` by reflection and
 * compares each with the clip at the same index. Both names go through `Plain` first, so that
 * differences in spelling do not count. After that it looks for the events that the code of
 * certain states waits for.
 */
#include "enemies/EnemyKinds.h"

#include <algorithm>
#include <cctype>

#include "enemies/roster/infantry/EnemyAkm.h"
#include "enemies/roster/infantry/EnemyDrone.h"
#include "enemies/roster/infantry/EnemyFire.h"
#include "enemies/roster/infantry/EnemyGrenade.h"
#include "enemies/roster/infantry/EnemyKnife.h"
#include "enemies/roster/infantry/EnemyMiniGun.h"
#include "enemies/roster/infantry/EnemyMiniGun2.h"
#include "enemies/roster/infantry/EnemyPistol.h"
#include "enemies/roster/infantry/EnemyRiu.h"
#include "enemies/roster/infantry/EnemyRocket.h"
#include "enemies/roster/infantry/EnemySniper.h"
#include "enemies/roster/infantry/EnemySungCoi.h"
#include "enemies/roster/infantry/Enemy_FlyMan.h"
#include "enemies/roster/infantry/ZombieKnife.h"
#include "enemies/roster/infantry/ZombieRobot.h"
#include "enemies/roster/projectiles/Drone.h"
#include "tests/enemies/Fight.h"

namespace game {
namespace {

// "Death-Elec" and "Death_Elec", "Jump01" and "Jump1" are the same to the eye.
std::string Plain(std::string_view name) {
  std::string plain;
  // Signs and zeros are dropped and letters made small: "Jump01" becomes "jump1".
  for (const char letter : name)
    if (std::isalnum(letter) && letter != '0') plain += static_cast<char>(std::tolower(letter));
  // The 10 is the length of "attackwalk", so what follows is kept: "Attack_Walk2" becomes
  // "attacksit2".
  if (plain.starts_with("attackwalk")) return "attacksit" + plain.substr(10);
  // Only the 11 letters of "grenadeboom" are replaced, wherever they stand: "Grenade_Boom1"
  // becomes "bomb1".
  const size_t boom = plain.find("grenadeboom");
  return boom == std::string::npos ? plain : plain.replace(boom, 11, "bomb");
}

// `state` is used as an index into the clips, and `event` may be just a part of the event's name.
struct ClipEvent {
  int state;
  std::string_view event;
};

// A state plays the clip that has its number. A clip out of place, or without the event that its
// code waits for, makes an enemy that never fires or never leaves a state.
template <class Kind>
void ExpectClips(World& world, const std::string& skeleton, const std::vector<ClipEvent>& events) {
  SCOPED_TRACE(skeleton);
  const auto data = world.resources.Load<SkeletonData>(skeleton);
  ASSERT_TRUE(data);
  size_t states = 0;
  boost::mp11::mp_for_each<boost::describe::describe_enumerators<typename Kind::EState>>(
      [&](auto state) {
        ++states;
        // `at` throws if there are fewer clips than states, so a short skeleton fails the test and
        // nothing is read past its end.
        const Clip& clip = data->clips.at(static_cast<size_t>(state.value));
        // The clip may have a longer name than the state: "Attack1" fits a state `Attack`.
        EXPECT_TRUE(Plain(clip.name).starts_with(Plain(state.name)))
            << clip.name << " stands in the place of " << state.name;
        EXPECT_GT(clip.seconds, 0) << clip.name << " never ends";
      });
  // The loop visits only clips that have a state, so surplus clips at the end show up here.
  EXPECT_EQ(data->clips.size(), states);
  for (const ClipEvent& wanted : events) {
    const Clip& clip = data->clips.at(wanted.state);
    EXPECT_TRUE(std::any_of(clip.events.begin(), clip.events.end(),
                            [&](const Clip::Event& event) {
                              return event.name.find(wanted.event) != std::string::npos;
                            }))
        << clip.name << " lacks the event " << wanted.event;
  }
}

using EnemyKindsTest = Fight;

// A kind with an empty list of events is still checked for the order, names and lengths of its
// clips.
TEST_F(EnemyKindsTest, ClipsStandInTheOrderOfTheirStatesAndHaveTheirEvents) {
  ExpectClips<EnemyAkm>(world, "Enemy/EnemyAkm", {{EnemyAkm::Attack, "shoot"}});
  ExpectClips<EnemyDrone>(world, "Enemy/EnemyDrone", {});
  ExpectClips<EnemyFire>(world, "Enemy/EnemyFire", {});
  ExpectClips<EnemyGrenade>(world, "Enemy/EnemyGrenade", {});
  ExpectClips<EnemyKnife>(world, "Enemy/EnemyKnife", {});
  ExpectClips<EnemyMiniGun>(world, "Enemy/EnemyMiniGun", {});
  ExpectClips<EnemyMiniGun2>(world, "Enemy/EnemyMiniGun2", {});
  ExpectClips<EnemyPistol>(world, "Enemy/EnemyPistol", {});
  ExpectClips<EnemyRiu>(world, "Enemy/EnemyRiu",
                        {{EnemyRiu::Attack02, "star"}, {EnemyRiu::Attack02, "end"}});
  ExpectClips<EnemyRocket>(world, "Enemy/EnemyRocket", {});
  ExpectClips<EnemySniper>(world, "Enemy/EnemySniper", {});
  ExpectClips<EnemySungCoi>(world, "Enemy/EnemySungCoi", {});
  ExpectClips<Enemy_FlyMan>(world, "Enemy/Enemy_FlyMan", {});
  ExpectClips<ZombieKnife>(world, "Enemy/ZombieKnife", {});
  ExpectClips<ZombieRobot>(
      world, "Enemy/ZombieRobot",
      {{ZombieRobot::Attack_2, "shoot3"}, {ZombieRobot::Attack_2, "shoot4-1"}});
  ExpectClips<Drone>(world, "Enemy/Drone", {});
}

}  // namespace
}  // namespace game
