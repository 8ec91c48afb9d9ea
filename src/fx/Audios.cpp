#include "fx/Audios.h"

#include "fx/SoundSettings.h"

namespace game {

void Audios::PlayAny() {
  if (IsSoundOn()) PlayOnce(audios.at(random_.Below(0, static_cast<int>(audios.size()))));
}

}  // namespace game
