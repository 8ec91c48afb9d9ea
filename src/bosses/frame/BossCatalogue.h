#pragma once

// For the lists of components only: the catalogue, and the classes that every boss's fields name.
#include "enemies/LineBloodEnemy.h"
#include "enemies/boxes/AttackBox.h"
#include "enemies/boxes/BoxBoss1_3.h"
#include "engine/data/Catalogue.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundClip.h"
