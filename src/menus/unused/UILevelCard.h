#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/Image.h"

namespace game {

// A soldier in a carousel. The one in the middle stands higher and in full light.
class UILevelCard final : public Component {
 public:
  Ref<Skeleton> charactor, skeleton_Lock;
  int level = 0;  // which soldier
  std::vector<Ref<Image>> Stars;
  Ref<SceneObject> Locked, CLicked, ObjPrice;
  Ref<Image> BGShadow, imgTextChar;
  Color colorTextChar1, colorTextChar2;
  float yMax = -62;
  float yMin = -110;
  Ref<SoundSource> mAudio;
  bool isCenter = false;
  bool isUnLocked = false;

  void SetStar(int number);
  void SetUnLock(bool isUnlocked) { Locked->Switch(!isUnlocked); }
  void SetUnlockChar(bool isUnlocked);
  // Each call goes one frame's step.
  void LerpScale(float scale);
  void LerpBGShadow(bool center);
  void LerpColor(bool center);
  void LerpPosition(bool center);

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(UILevelCard, (),
                       (charactor, skeleton_Lock, level, Stars, Locked, CLicked, ObjPrice, BGShadow,
                        imgTextChar, colorTextChar1, colorTextChar2, yMax, yMin, mAudio, SetStar,
                        SetUnLock, SetUnlockChar, LerpScale, LerpBGShadow, LerpColor, LerpPosition),
                       (), ())
};

}  // namespace game
