/*
 * Draws one gun's cell from sprites and a rank class that the caller has worked out, with a lock
 * or a looping rank effect on top.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/ui/Image.h"

namespace game {

// One gun in a player's profile.
class ChildProfileGun : public Component {
 public:
  Ref<Image> imgGun, imgBGRank;
  Ref<SceneObject> objLock;
  Ref<Skeleton> skeleton;
  std::vector<std::string> animRankEffect{"capa", "caps", "capss"};  // from rank class 2 on

  void OnShow(Asset<Sprite> spriteBGRank, Asset<Sprite> spriteGun, int rankGunCurrent,
              bool isLock) {
    objLock->Switch(isLock);
    imgGun->sprite = std::move(spriteGun);
    imgBGRank->sprite = std::move(spriteBGRank);
    // Class 2 plays entry 0, "capa", and class 4 entry 2, "capss". Class 1 gives -1, as does a
    // lock, and the skeleton is switched off.
    const int effect = isLock ? -1 : rankGunCurrent - 2;
    skeleton->object().Switch(effect >= 0);
    if (effect >= 0) skeleton->Play(0, animRankEffect.at(effect), true);
  }

  BOOST_DESCRIBE_CLASS(ChildProfileGun, (), (imgGun, imgBGRank, objLock, skeleton, animRankEffect),
                       (), ())
};

}  // namespace game
