/*
 * Puts an automatic level checker into a fresh session, starts the menu and waits for the
 * checker's counters to rise, one step at a time. The walk ends when the checker clears its static
 * flag or a wait fails, and that flag then decides both the printed word and the result.
 */
#include "tools/trials/WalkByItself.h"

#include <boost/describe/enum_from_string.hpp>
#include <cstdio>
#include <stdexcept>
#include <string>

#include "core/data/SceneString.h"
#include "engine/SceneObject.h"
#include "engine/Text.h"
#include "engine/World.h"
#include "tools/Session.h"
#include "tools/autocheck/AutoCheckLevel.h"
#include "tools/trials/Arguments.h"

namespace game {

bool WalkByItself(Arguments& arguments) {
  constexpr float kLongestFight = 60;  // s from one to the next, with the menus between
  const std::string way = arguments.Word();
  arguments.Finish();

  Session session;
  AutoCheckLevelEditor& editor = session.world().Create("Check").Add<AutoCheckLevelEditor>();
  editor.isAuto = true;
  // The word must be the name of an enumerator of the checker's type; it is settled before the
  // menu starts.
  if (!boost::describe::enum_from_string(way.c_str(), editor._type))
    throw std::invalid_argument(Text("there is no way ", way));
  session.Start(SceneString::MENU);

  const auto walked = [] { return AutoCheckLevel::LevelCampaign + AutoCheckLevel::LevelBossMode; };
  // Each round takes a new sum, so the 60 s hold for one step and not for the whole walk. From
  // level 3 and boss 1 the sum is 4, and 5 ends the wait.
  for (bool goesOn = true; goesOn && AutoCheckLevel::isAutoCheck;)
    goesOn = session.WaitUntil(
        [&, before = walked()] { return walked() > before || !AutoCheckLevel::isAutoCheck; },
        kLongestFight);
  std::printf("%s at level %d and boss %d, in \"%s\"\n",
              AutoCheckLevel::isAutoCheck ? "stuck" : "done", AutoCheckLevel::LevelCampaign,
              AutoCheckLevel::LevelBossMode, session.world().sceneName().c_str());
  return !AutoCheckLevel::isAutoCheck;
}

}  // namespace game
