/*
 * Starts a clip in a skin and sets life to the clip's seconds.
 */
#include "fx/FxNo_Spine.h"

namespace game {

void FxNo_Spine::Init(int idAnim, int skin) {
  const Clip& clip = ske->data->clips.at(idAnim);
  ske->skin = ske->data->skins.at(skin).name;
  ske->Play(0, clip);
  life = clip.seconds;
  Prolong();
}

}  // namespace game
