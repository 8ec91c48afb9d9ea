#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "progression/shop/InappPopup.h"

namespace game {

class PopupProfile;
class PopupSetting;

// The strip above every form: who the player is, or the way back, and what he owns.
class TopBar : public Component {
 public:
  Ref<Label> txt_NamePlayer, txt_ExpRank;
  Ref<UiRect> rect_ExpRankCore;
  Ref<Label> txtStar, txtCoin, txtMS;
  Ref<Image> avatarKorrin, imgVip, imgRank;
  std::vector<Asset<Sprite>> imagesKorrin;  // by the soldier's number
  Ref<SceneObject> objOffer;
  std::vector<Ref<SceneObject>> shopButtons;
  Ref<SceneObject> obj_BtnBack, obj_Setting, obj_FormMainMenu, obj_FormOther;
  Ref<UiRect> leftRect, rightRect, bgRect;

  // Found in the scene
  Ref<PopupSetting> popupController;
  Ref<PopupProfile> profile;

  void Show();
  void FitScreen();
  void ShowVariant(bool isMainMenu);
  void ShowCoin();  // and the stars, the rank and the VIP level
  void ReloadCoin();
  // While it is held, gold and gems stay as they are shown, and give no draw away.
  void HoldPurse(bool isHeld);
  void ShowOffer();
  void ShowShopButtons(bool areShown);
  void ShowNamePlayer();

  void ShowInapp(INAPP_TYPE type);
  void OnShowVip();
  void ShowProfile();
  void OnSetting();
  void OnCloseSetting();
  bool CloseOpenSetting();  // false: it was not open

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(TopBar, (),
                       (txt_NamePlayer, txt_ExpRank, rect_ExpRankCore, txtStar, txtCoin, txtMS,
                        avatarKorrin, imgVip, imgRank, imagesKorrin, objOffer, shopButtons,
                        obj_BtnBack, obj_Setting, obj_FormMainMenu, obj_FormOther, leftRect,
                        rightRect, bgRect, ShowInapp, OnShowVip, ShowProfile, OnSetting,
                        OnCloseSetting),
                       (), ())

 private:
  bool isPurseHeld_ = false;
};

}  // namespace game
