#pragma once

#include <boost/describe.hpp>

#include "core/CachingComponent.h"
#include "core/Game.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/UiRect.h"

namespace game {

// Shows at the edge of the screen at what height a rocket is about to come.
class WarningJetpack : public CachingComponent {
 public:
  float counter = 0;  // s
  bool isShoot = false;
  float y = 0;  // a hundred for each unit of the level
  Ref<UiRect> rectPos;
  Ref<SoundSource> mAudio;

  void ShowWarning(float y);
  void UpdateObject() override;

  BOOST_DESCRIBE_CLASS(WarningJetpack, (), (rectPos, mAudio), (), ())

 private:
  void KeepAtHeight();
};

}  // namespace game
