#include "player/support/SupportComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/motion/SplineMover.h"
#include "engine/sound/SoundSource.h"
#include "player/effects/PlayerEffectTrungDoc.h"
#include "player/support/AirplaneBombSupport.h"
#include "player/support/AirplaneSupport.h"
#include "player/support/BombSupport.h"
#include "player/support/BombSupportCollission.h"
#include "player/support/CallManSupport.h"
#include "player/support/CharManSupporter.h"
#include "player/support/KorrinTrackBase.h"
#include "player/support/NPC_ActionBox.h"
#include "player/support/NPC_FakeControl.h"
#include "player/support/NPC_Spawner.h"

namespace game {

void AddSupportComponents() {
  Catalogue::Add<AirplaneBombSupport, AirplaneSupport, BombSupport, BombSupportCollission,
                 CallManSupport, CharManSupporter, KorrinTrackBoy, KorrinTrackBoy2, KorrinTrackGirl,
                 NPC_ActionBox, NPC_FakeControl, NPC_Spawner>();
}

}  // namespace game
