/*
 * Listens to the clip events of the skeleton found from its object and plays each cue whose event
 * name matches, panned by where the object is then.
 */
#include "enemies/ClipSounds.h"

#include "engine/SceneObject.h"
#include "engine/skeleton/Skeleton.h"
#include "fx/AudioController.h"

namespace game {

void ClipSounds::AtCreation() {
  object().FindInChildren<Skeleton>()->clipEvent.Add(this, [this](TrackEntry&,
                                                                  const std::string& name) {
    for (const Cue& cue : cues)
      if (cue.event == name)
        AudioController::Instance().PlaySound(cue.sound, cue.volume, PanOf(object().position()));
  });
}

}  // namespace game
