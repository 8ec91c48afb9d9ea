/*
 * Drives a turret that alternates between aiming and firing. Until it has woken, EachFrame only
 * tries to wake it; then _isAttack picks Aim, which waits out the reload, or Fire, which casts a
 * ray along the beam. Both end in Change, which sets the next countdown and starts ChangeLaser to
 * restyle the line.
 */
#include "level/traps/TrapLaserNew.h"

#include "core/data/AtLevel.h"
#include "core/data/DataEVL.h"
#include "enemies/LevelGrowth.h"
#include "engine/Math.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Physics.h"
#include "fx/LaserHandMade.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kOutOfEarshot = 12;  // units
constexpr float kBeamGap = 0.2f;     // s between the line and the beam
constexpr float kOmenLead = 0.6f;    // s

}  // namespace

void TrapLaserNew::AtStart() {
  if (!data) data = world().resources.Load<DataEVL>("Charactor/Enemies/TrapLaserNew");
  laser->Off();
}

const EVL& TrapLaserNew::row() const { return AtLevel(data->datas, StrengthRow(level)); }

void TrapLaserNew::EachFrame() {
  // Distance rests only a woken turret, since a sleeping one must still reach WakeIfNear. Resting
  // also freezes _coolDown, so a phase goes on where it stopped.
  const bool rests =
      !IsGameRunning() ||
      (isInit && Distance(object().position(), LocalSoldier().GetPosition()) >= kOutOfEarshot);
  if (audioSource) audioSource->mute = rests;
  if (rests) return;
  if (!isInit) return WakeIfNear();
  if (_isAttack) {
    Fire();
  } else {
    Aim();
  }
  if (_showLaser) laser->OnShow(FrameTime(), start->position(), end->position());
}

void TrapLaserNew::WakeIfNear() {
  // The difference is signed, so a visible turret to the player's left passes at any distance.
  isInit = gunRenderer->isVisible() &&
           object().position().x - LocalSoldier().GetPosition().x <= row().maxVision;
  if (!isInit) return;
  Change(false);
  // Halves the first wait: a timeReload of 3 gives 1.5 s.
  _coolDown /= 2;
}

void TrapLaserNew::Aim() {
  _coolDown -= FrameTime();
  if (omen && _coolDown <= kOmenLead) omen->Switch(true);
  if (_coolDown <= 0) Change(true);
}

void TrapLaserNew::Fire() {
  if (_coolDown <= 0) return Change(false);
  _coolDown -= FrameTime();
  const Vec2 way = end->position() - start->position();
  // Cast anew in each firing frame, so someone who steps in late is hit too.
  if (const auto hit = world().Get<Physics>().CastRay(start->position(), way, way.Length(), mask))
    Hurt(*hit->collider, row().damage * GameMode::GetMode());
}

void TrapLaserNew::Change(bool fires) {
  _isAttack = fires;
  _coolDown = fires ? timeAttack : row().timeReload;
  laser->Off();
  // Must follow the change of _isAttack, which the routine reads for its material and colour.
  StartRoutine(ChangeLaser());
  if (fires) return PlayIfHeard(audioSource);
  if (audioSource) audioSource->Stop();
}

Routine TrapLaserNew::ChangeLaser() {
  _showLaser = false;
  laser->SetMainMaterials(_isAttack ? 1 : 0);
  laser->SetColor(_isAttack ? Color{} : Color{1, 0, 0, 1});
  if (useFx && !_isAttack) laser->DisableEff();
  // The countdown runs on meanwhile: of a 0.5 s attack, the beam is drawn for about 0.3 s.
  co_await Seconds(kBeamGap);
  _showLaser = true;
  if (useFx && _isAttack) laser->ActiveEff();
}

}  // namespace game
