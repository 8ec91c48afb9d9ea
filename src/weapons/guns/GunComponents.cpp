/*
 * Enters the guns and the components that go with them in the Catalogue. The types are template
 * arguments, so each needs its header here, and one that is not listed is silently left out.
 */
#include "weapons/guns/GunComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/draw/LineRenderer.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundClip.h"
#include "fx/LaserHandMade.h"
#include "fx/LightningBoltScript.h"
#include "weapons/guns/Ct9GunPlayer.h"
#include "weapons/guns/Fc10GunPlayer.h"
#include "weapons/guns/Flame.h"
#include "weapons/guns/FlameGunPlayer.h"
#include "weapons/guns/FlameJet.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/IceGunPlayer.h"
#include "weapons/guns/Knife.h"
#include "weapons/guns/KnifeSword.h"
#include "weapons/guns/LaserGunPlayer.h"
#include "weapons/guns/LineLaserPlayer.h"
#include "weapons/guns/M4A1GunPlayer.h"
#include "weapons/guns/MachineGunPlayer.h"
#include "weapons/guns/MglGunPlayer.h"
#include "weapons/guns/RocketGunPlayer.h"
#include "weapons/guns/SniperGunPlayer.h"
#include "weapons/guns/SniperLaser.h"
#include "weapons/guns/SpreadGunPlayer.h"
#include "weapons/guns/ThunderGunPlayer.h"

namespace game {

void AddGunComponents() {
  // Only guns that can be made on their own stand here; a base such as ContinuousGun, with its
  // pure virtual methods, cannot be.
  Catalogue::Add<Ct9GunPlayer, Fc10GunPlayer, FlameGunPlayer, IceGunPlayer, LaserGunPlayer,
                 M4A1GunPlayer, MachineGunPlayer, MglGunPlayer, RocketGunPlayer, SniperGunPlayer,
                 SpreadGunPlayer, ThunderGunPlayer>();
  // GunPlayer belongs here and not above, because it holds the guns of a slot and is not one
  // itself. Likewise Blade is absent, while Knife, built on it, is listed.
  Catalogue::Add<Flame, FlameJet, GunPlayer, Knife, KnifeSword, LineLaserPlayer, SniperLaser>();
}

}  // namespace game
