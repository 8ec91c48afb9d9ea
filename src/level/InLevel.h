#pragma once

#include <optional>

#include "core/Game.h"
#include "engine/Math.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundSource.h"
#include "weapons/EWeapon.h"

namespace game {

class CameraController;
class IHealth;
class PlayerMain;

// What the zones, scripts and traps of a level all need.

PlayerMain& LocalSoldier();

std::optional<float> FloorAt(float x);  // the highest bank there, or else the highest platform
// Straight below, at most so deep. The short one takes banks and platforms, however deep.
std::optional<Vec2> GroundBelow(Vec2 from, float depth, LayerMask ground);
std::optional<Vec2> GroundBelow(Vec2 from);

bool IsKorrin(const Collider& collider);
void Hurt(const Collider& collider, float damage, EWeapon weapon = EWeapon::NONE);
void KillOutright(IHealth& victim);  // however strong he is, and out of view too
void CoverArrival(Vec2 place);       // with a puff, if an enemy is made there in plain view
void PlayIfHeard(
    const Ref<SoundSource>& sound);  // unless it is absent, plays already, or sound is off

// Whether the soldier in front of the screen lives and stands beyond a line across the way, on foot
// or in flight. Asked in each frame, it misses nobody, wherever a revive puts him.
bool IsBeyond(const SceneObject& line);

void TakeControls();  // the soldier lets go of everything and stands
void GoOnRunning();   // after a cut-scene, with the controls

}  // namespace game
