/*
 * Registers the component classes of the boss fights: first those shared by the fights, then the
 * parts, then the classes of the single bosses through one function per folder.
 */
#include "bosses/BossComponents.h"

#include "bosses/BossManager.h"
#include "bosses/frame/BossCatalogue.h"
#include "bosses/frame/ClipCues.h"
#include "bosses/frame/Omen.h"
#include "bosses/parts/BossStage.h"
#include "bosses/unused/BossTutorial.h"
#include "bosses/unused/KhienBoss1_2.h"
#include "level/boss_mode/BossModeManager.h"
#include "level/boss_mode/BossModeMap.h"
#include "level/scenery/ParallaxLayer.h"

namespace game {

// Each boss lists its own classes in its folder.
void AddBossPartComponents();
// Declared here and not in headers, so a misspelt name or a folder left out of the build shows up
// only when linking. A new boss needs a declaration here and a call below.
void AddHeavyMechComponents();
void AddHeroicMechComponents();
void AddSchneiderComponents();
void AddScorpionComponents();
void AddSnowballComponents();
void AddTengukaComponents();
void AddBossMiniComponents();
void AddIronMechComponents();
void AddSuperSpiderComponents();
void AddTRexComponents();
void AddToxicSpiderComponents();
void AddWarBunkerComponents();
void AddUltronComponents();
void AddDevilComponents();
void AddShipSpawnerComponents();
void AddSunrayComponents();
void AddUfoComponents();

void AddBossComponents() {
  // These are registered directly, since they belong to no single boss's folder.
  Catalogue::Add<BossManager, BossModeManager, BossModeMap, ClipCues, Omen>();
  Catalogue::Add<BossStage, BossTutorial, KhienBoss1_2>();
  AddBossPartComponents();
  AddHeavyMechComponents();
  AddHeroicMechComponents();
  AddSchneiderComponents();
  AddScorpionComponents();
  AddSnowballComponents();
  AddTengukaComponents();
  AddBossMiniComponents();
  AddIronMechComponents();
  AddSuperSpiderComponents();
  AddTRexComponents();
  AddToxicSpiderComponents();
  AddWarBunkerComponents();
  AddUltronComponents();
  AddDevilComponents();
  AddShipSpawnerComponents();
  AddSunrayComponents();
  AddUfoComponents();
}

}  // namespace game
