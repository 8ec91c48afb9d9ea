#pragma once

#include <array>

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "progression/popups/PopupBase.h"
#include "progression/rewards/Item.h"

namespace game {

class CardChar;
class ChildProfileGun;
class UserLB;
namespace Profile::UI {
class AchievementProfile;
}

// A player's card: rank, soldiers, guns and stars.
class PopupProfile : public PopupBase {
 public:
  using Guns = std::array<Ref<ChildProfileGun>, 6>;

  Ref<Label> txtName, txtPower, txtTotalStar;
  Ref<Image> imgRank, imgProgressRank, imgVip, imgProgressVip;
  Ref<Label> txtNameRank, txtProgressRank, txtProgressVip;
  Asset<Sprite> imgAvatarDefault;
  Ref<Image> imgAvatar;  // its first child is a frame for a picture of the player's own
  std::array<Ref<CardChar>, 3> charCards;
  Guns childProfileGun1, childProfileGun2;
  std::vector<Ref<Label>> txtStarCampaign;            // by map
  Ref<Profile::UI::AchievementProfile> achievements;  // on his own card only
  std::function<void()> OnHide;

  void OnShow(const UserLB* user, std::function<void()> onHide = {});
  void LoadAvatar(const UserLB& user);
  void ShowVip();
  void OnShare();
  Routine WaitForPlayFabLogin();

  // The fragment of a gun
  static Item ConvertIDToItemWeapon1(int id);
  static Item ConvertIDToItemWeapon2(int id);

  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(PopupProfile, (PopupBase),
                       (txtName, txtPower, txtTotalStar, imgRank, imgProgressRank, imgVip,
                        imgProgressVip, txtNameRank, txtProgressRank, txtProgressVip,
                        imgAvatarDefault, imgAvatar, charCards, childProfileGun1, childProfileGun2,
                        txtStarCampaign, achievements, ShowVip, OnShare),
                       (), ())

 private:
  void ShowRanks(const UserLB& user);
  void ShowSoldiers(const std::vector<std::string>& ranks);
  void ShowAchievements();
  Routine ShareWhenReady();

  bool isReadyShare = false;
};

}  // namespace game
