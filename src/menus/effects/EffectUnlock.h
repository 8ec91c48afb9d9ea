#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "core/Game.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "menus/weapons/ETypeWeapon.h"
#include "rtl_text/Localization0.h"

namespace game {

class FormWeapon2;

// How a weapon's picture lies on its card, by rank.
struct WeaponUI {
  std::vector<Vec2> Positions, Scales;
};
BOOST_DESCRIBE_STRUCT(WeaponUI, (), (Positions, Scales))

// Shows a new weapon, or its new rank, over the whole screen; then the picture flies to its card.
class EffectUnlock final : public Component {
 public:
  Ref<FormWeapon2> formWeapon2;
  std::vector<WeaponUI> animGun1;  // by card; without an entry the picture shrinks to the card's
  Ref<Image> imgBackground, imgMain;
  Ref<SceneObject> objAnimation;
  Ref<Label> txtRankup;
  Ref<SceneObject> obj_TextRankUp;
  Asset<SoundClip> mAudio;
  std::function<void()> OnShowRankOldEnd;

  void UnLock(ETypeWeapon type, int idWeapon);
  void UnlockKnife(int idWeapon) { UnLock(ETypeWeapon::KNIFE, idWeapon); }
  void RankupGun(ETypeWeapon type, int idWeapon, int rankold, int ranknew);
  void RankupGrenade(int idWeapon, int rankold, int ranknew) {
    RankupGun(ETypeWeapon::GRENADE, idWeapon, rankold, ranknew);
  }
  void EndEffectUnlock();

  BOOST_DESCRIBE_CLASS(EffectUnlock, (),
                       (formWeapon2, animGun1, imgBackground, imgMain, objAnimation, txtRankup,
                        obj_TextRankUp, mAudio),
                       (), ())

 private:
  void Open(Localization0 title, Asset<Sprite> picture);
  void ShowScenery(bool isShown);
  Routine Change(Asset<Sprite> picture, int card);
  Routine FlyToCard(int card);
};

}  // namespace game
