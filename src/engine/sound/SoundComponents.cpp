/*
 * Adds SoundSource to the Catalogue when called.
 */
#include "engine/sound/SoundComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"

namespace engine {

void AddSoundComponents() { Catalogue::Add<SoundSource>(); }

}  // namespace engine
