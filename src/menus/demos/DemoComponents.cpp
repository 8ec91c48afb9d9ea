/*
 * Registers the component types of the skill demos with the catalogue: first the manager and the
 * actors, then the bombs, shots and blasts.
 */
#include "menus/demos/DemoComponents.h"

#include "engine/data/Catalogue.h"
#include "menus/demos/DemoAirplaneSp.h"
#include "menus/demos/DemoAirplaneSpBomb.h"
#include "menus/demos/DemoAirplaneSpMan.h"
#include "menus/demos/DemoBomb.h"
#include "menus/demos/DemoBullet2.h"
#include "menus/demos/DemoEfBomb.h"
#include "menus/demos/DemoEyeBot.h"
#include "menus/demos/DemoSpecialMan.h"
#include "menus/demos/DemoSpecialSkillManager.h"

namespace game {

void AddDemoComponents() {
  // DemoBaseObject has its own entry beside the types derived from it, such as DemoEyeBot.
  Catalogue::Add<DemoSpecialSkillManager, DemoBaseObject, DemoAirplaneSp, DemoAirplaneSpBomb,
                 DemoAirplaneSpMan, DemoSpecialMan, DemoEyeBot>();
  Catalogue::Add<DemoBomb, DemoBullet1, DemoBullet2, DemoEfBomb>();
}

}  // namespace game
