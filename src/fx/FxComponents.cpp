/*
 * Enters the components of effects and sounds in the catalogue, so that all of them are registered
 * by one call.
 */
#include "fx/FxComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/draw/LineRenderer.h"
#include "engine/sound/SoundClip.h"
#include "fx/AudioClick.h"
#include "fx/AudioManager.h"
#include "fx/Audios.h"
#include "fx/FxFire.h"
#include "fx/FxFire2.h"
#include "fx/FxManager.h"
#include "fx/FxNo_Spine.h"
#include "fx/Fx_Warning.h"
#include "fx/LaserHandMade.h"
#include "fx/LightningBoltScript.h"
#include "fx/PingPongColorSpine.h"
#include "fx/SoundEffect.h"
#include "fx/unused/EffectMap.h"
#include "fx/unused/FadeText.h"
#include "fx/unused/LaserCustom.h"

namespace game {

void AddFxComponents() {
  // Effect stands here once for EffectExplosion, FxBullet, FxIce and its other aliases, which are
  // the same type and need no entries of their own.
  Catalogue::Add<AudioClick, AudioManager, Audios, Effect, EffectMap, FadeText, FxFire, FxFire2,
                 FxManager, FxNo_Spine, Fx_Warning>();
  Catalogue::Add<LightningBoltScript>();
  Catalogue::Add<LaserCustom, LaserHandMade, PingPongColorSpine, SoundEffect>();
}

}  // namespace game
