/*
 * Registers twelve component types with the Catalogue in a single call. Nothing is added until
 * AddSupportComponents runs, so it has to come before anything looks these types up there. A
 * further type needs both its include and a place in the list.
 */
#include "player/support/SupportComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/motion/SplineMover.h"
#include "engine/sound/SoundSource.h"
#include "player/effects/PlayerEffectTrungDoc.h"
#include "player/support/NPC_ActionBox.h"
#include "player/support/NPC_FakeControl.h"
#include "player/support/NPC_Spawner.h"
#include "player/unused/AirplaneBombSupport.h"
#include "player/unused/AirplaneSupport.h"
#include "player/unused/BombSupport.h"
#include "player/unused/BombSupportCollission.h"
#include "player/unused/CallManSupport.h"
#include "player/unused/CharManSupporter.h"
#include "player/unused/KorrinTrackBase.h"

namespace game {

void AddSupportComponents() {
  Catalogue::Add<AirplaneBombSupport, AirplaneSupport, BombSupport, BombSupportCollission,
                 CallManSupport, CharManSupporter, KorrinTrackBoy, KorrinTrackBoy2, KorrinTrackGirl,
                 NPC_ActionBox, NPC_FakeControl, NPC_Spawner>();
}

}  // namespace game
