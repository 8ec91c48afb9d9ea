/*
 * Fills one row of the leaderboard, either from a user's entry through SetData or from the local
 * profile through ShowMyProfile. Both keep the row in user, which EachFrame reads again to show
 * pictures that come late and OnShow needs to open the profile. SetData also remembers the popup;
 * until it has run, OnShow does nothing.
 */
#include "online/leaderboard/CellViewLeaderboard.h"

#include "core/data/AtLevel.h"
#include "menus/profile/PopupProfile.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "online/leaderboard/PopupLeaderboard.h"
#include "online/leaderboard/UserLB.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/RankInfor.h"
#include "progression/rewards/RankManager.h"
#include "progression/rewards/VipManager.h"

namespace game {
namespace {

using EKey = UserLB::EKey;

// Far enough to hide the leaderboard while a profile is open, without switching it off.
constexpr Vec2 kOutOfSight{999, 999};  // interface units

}  // namespace

void CellViewLeaderboard::AtCreation() {
  invitation.Show();
  if (buttonInvite) buttonInvite->clicked.Add([this] { OnInvite(); });
  if (buttonShowProfile) buttonShowProfile->clicked.Add([this] { OnShow(); });
}

// Pictures arrive when they please.
void CellViewLeaderboard::EachFrame() {
  if (user) SetUserPictureSprite(*user);
}

// Entry 0 is the layout of a user's row and entry 1 that of the invitation; without both, nothing
// is switched.
void CellViewLeaderboard::ShowLayout(bool isInvitation) {
  if (!typeObject[0] || !typeObject[1]) return;
  typeObject[0]->Switch(!isInvitation);
  typeObject[1]->Switch(isInvitation);
}

void CellViewLeaderboard::SetData(std::shared_ptr<const UserLB> row, PopupLeaderboard& popup) {
  ShowLayout(false);
  object().Switch(row && popup.isActive);
  // With no row or a closed popup the cell goes dark and keeps its former user.
  if (!object().isSwitchedOn()) return;
  user = std::move(row);
  leaderboard = popup;
  if (buttonShowProfile) buttonShowProfile->Switch(true);
  ShowStanding(*user, UserLB::Number(user->GetValue(EKey::LevelRank), 0));
  // Positions count from 0 but are shown from 1. An unplaced user has a negative position: -1
  // becomes 0, which is shown as question marks.
  SetUserPosition(user->entry.position + 1L);
  const std::string name = user->UserName();
  // A user without a name is shown by a shortened ID.
  userNameText->text = WithoutMarkup(name.empty() ? UserLB::ShortLine(user->ID()) : name);
  if (!user->ID().empty()) object().name = user->ID();
  const bool isPlaced = user->entry.position >= 0;
  // The player's own row, if unplaced, takes its score from the popup; any other row uses its
  // entry.
  ShowScore(isPlaced || !user->isPlayer ? user->entry.statValue : popup.MyScore(),
            popup.isPvpLeaderboard);
  const bool isOwn = user->isPlayer || user->ID() == FirebaseDatabaseManager::Instance().IDPlayFab;
  bgImage->sprite = bgSprites[isOwn ? 0 : 1];
}

void CellViewLeaderboard::ShowMyProfile(const PopupLeaderboard& popup) {
  if (!popup.isActive) return;
  ShowLayout(false);
  const auto row = std::make_shared<UserLB>();
  row->isPlayer = true;
  row->CoppyDataProfile();
  user = row;
  // The button appears only once SetData has supplied the leaderboard that OnShow has to move.
  if (buttonShowProfile) buttonShowProfile->Switch(static_cast<bool>(leaderboard));
  ShowStanding(*row, RankManager::GetRankCurrentByExp(RankManager::GetTotalExp()).Level);
  // Zero stands for no known place, so the row gets question marks and no medal.
  SetUserPosition(0);
  userNameText->text = WithoutMarkup(row->UserName());
  ShowScore(popup.MyScore(), popup.isPvpLeaderboard);
  bgImage->sprite = bgSprites[0];
}

void CellViewLeaderboard::ShowStanding(const UserLB& row, int rankLevel) {
  const PopupManager& tables = *PopupManager::Instance();
  const int points = UserLB::Number(row.GetValue(EKey::Vip), 0);
  // The VIP picture is looked up one place above the level, the rank picture at the level itself.
  imgVip->sprite = AtLevel(tables.spriteVip, VipManager::LevelCurrent(points) + 1);
  imgRank->sprite = AtLevel(tables.sprite_RankAccount, rankLevel);
  txtPower->text = WithoutMarkup(UserLB::ShortLine(row.GetValue(EKey::Power)));
  SetUserPictureSprite(row);
}

void CellViewLeaderboard::ShowScore(int score, bool isPvp) {
  objScore[0]->Switch(!isPvp);
  objScore[1]->Switch(isPvp);
  (isPvp ? txtScorePvp : txtScore)->text = Text(score);
}

void CellViewLeaderboard::SetUserPictureSprite(const UserLB& row) {
  userPictureImage->sprite = row.spriteAvatar ? row.spriteAvatar : spriteDefault;
  // The first child is shown only with a real avatar, not with the default picture; a missing flag
  // hides its image altogether.
  userPictureImage->object().Child(0)->Switch(static_cast<bool>(row.spriteAvatar));
  countryImage->sprite = row.spriteFlag;
  countryImage->object().Switch(static_cast<bool>(row.spriteFlag));
}

void CellViewLeaderboard::SetUserPosition(long userPosition) {
  const std::array medals{golden, silver, bronze};
  // Places 1 to 3 take medals 0 to 2; the box is hidden for the rest.
  const bool hasMedal = userPosition >= 1 && userPosition <= std::ssize(medals);
  userPositionText->text = userPosition >= 1 ? Text(userPosition) : "???";
  userPositionBox->object().Switch(hasMedal);
  if (hasMedal) userPositionBox->sprite = medals[userPosition - 1];
}

void CellViewLeaderboard::OnClear() {
  // Without a user EachFrame stops refreshing, so the default picture stays.
  user = nullptr;
  userPictureImage->sprite = spriteDefault;
  StopRoutines();
}

void CellViewLeaderboard::OnShow() {
  if (!leaderboard || !user) return;
  leaderboard->object().SetLocalPosition(kOutOfSight);
  leaderboard->profile->imgAvatarDefault = spriteDefault;
  // The popup may be gone when the profile closes, so the callback checks it before moving it back
  // to the origin.
  leaderboard->profile->OnShow(user.get(), [popup = leaderboard] {
    if (popup) popup->object().SetLocalPosition({});
  });
}

}  // namespace game
