#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <memory>

#include "core/Game.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "rtl_text/TextLocalization.h"

namespace game {

class PopupLeaderboard;
class UserLB;

// A row on the leaderboard's screen: a player, or the invitation to friends.
class CellViewLeaderboard : public Component {
 public:
  Ref<Image> userPictureImage;  // its first child frames a picture of the player's own
  Ref<Image> countryImage, userPositionBox, bgImage, imgVip, imgRank;
  Ref<Label> userPositionText, userNameText, txtPower, txtScore, txtScorePvp;
  std::array<Asset<Sprite>, 2> bgSprites;  // of the player himself, of others
  Asset<Sprite> golden, silver, bronze, spriteDefault;
  std::array<Ref<SceneObject>, 2> objScore;    // stars, points of races
  std::array<Ref<SceneObject>, 2> typeObject;  // player, invitation
  Ref<Button> buttonInvite, buttonShowProfile;
  TextLocalization invitation;

  std::shared_ptr<const UserLB> user;

  void SetData(std::shared_ptr<const UserLB> row, PopupLeaderboard& popup);
  void ShowMyProfile(const PopupLeaderboard& popup);  // from the saved game alone
  void SetUserPictureSprite(const UserLB& row);
  void SetUserPosition(long userPosition);  // from 1; less: not known
  void SetUserPositionBoxColor(Color color) { userPositionBox->color = color; }
  void SetColorPlayer(bool) {}
  void OnClear();
  void OnShowInvite() { ShowLayout(true); }
  void OnInvite() {}
  void OnShow();

  void AtCreation() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(CellViewLeaderboard, (),
                       (userPictureImage, countryImage, userPositionBox, bgImage, imgVip, imgRank,
                        userPositionText, userNameText, txtPower, txtScore, txtScorePvp, bgSprites,
                        golden, silver, bronze, spriteDefault, objScore, typeObject, buttonInvite,
                        buttonShowProfile, invitation),
                       (), ())

 private:
  void ShowLayout(bool isInvitation);
  void ShowStanding(const UserLB& row, int rankLevel);
  void ShowScore(int score, bool isPvp);

  Ref<PopupLeaderboard> leaderboard;
};

}  // namespace game
