#include "fx/FxComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/sound/SoundClip.h"
#include "fx/AudioClick.h"
#include "fx/Audios.h"
#include "fx/FxNo_Spine.h"

namespace game {

void AddFxComponents() { Catalogue::Add<AudioClick, Audios, Effect, FxNo_Spine>(); }

}  // namespace game
