/*
 * Registers the boss, its rocket and its poison cloud with the component catalogue in a single
 * call.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/frame/Omen.h"
#include "bosses/parts/HandBoss1_6.h"
#include "bosses/tenguka/Boss13.h"
#include "bosses/tenguka/RocketBoss13.h"
#include "bosses/tenguka/SkillPhunDocBoss13.h"
#include "engine/draw/ParticleSystem.h"

namespace game {

void AddTengukaComponents() { Catalogue::Add<Boss13, RocketBoss13, SkillPhunDocBoss13>(); }

}  // namespace game
