/*
 * Shows the rows of one leaderboard, of the world or of friends, in a recycled list. Both views
 * end in ShowRows, which keeps the rows in _data; the scroller then calls back as a row comes into
 * sight or leaves it, and the cell is filled or cleared by its index there. Show draws at once
 * what the board already has, and leaves a callback on the board that draws again after a later
 * load.
 */
#include "online/leaderboard/PopupLeaderboard.h"

#include "core/persistence/ProfileManager.h"
#include "menus/campaign/CampaignProfile.h"
#include "menus/profile/PopupProfile.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/TopBar.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "online/backup/DialogWarningOldData.h"
#include "online/leaderboard/CellViewLeaderboard.h"
#include "online/leaderboard/LeaderboardRank.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

bool HasSocialLogin() { return FirebaseDatabaseManager::Instance().isLoginFB; }

}  // namespace

LeaderboardRank& PopupLeaderboard::board() const {
  return PlayfabManager::Instance()->GetLeaderBoard(isPvpLeaderboard);
}

int PopupLeaderboard::MyScore() const {
  return isPvpLeaderboard ? ProfileManager::pvpProfile->Score.Data()
                          : ProfileManager::_CampaignProfile->GetTotalStar();
}

void PopupLeaderboard::Show() {
  if (!profile) profile = world().FindFirst<PopupProfile>(SceneObject::Reach::All);
  PopupBase::Show();
  board().OnGlobalEnded = [self = Ref(*this)] {
    // The board keeps this callback after the popup closes, so it has to check that the popup
    // still exists and is active.
    if (!self || !self->isActive) return;
    self->OnShowGlobal();
    Log::Info("Reload OnShowGlobal");
  };
  OnShowGlobal();
}

void PopupLeaderboard::OnClose() {
  Guarded("The purse", [] { MenuManager::Instance()->topUI->ShowCoin(); });
  StopRoutines();
  PopupBase::OnClose();
}

void PopupLeaderboard::OnShowGlobal() {
  ShowRows(board().ListTopPlayer, /*areFriends=*/false);
  if (HasSocialLogin()) {
    OnShowMyProfile();
  } else {
    cellViewPlayer->ShowMyProfile(*this);
  }
  loginButton->Switch(!HasSocialLogin());
}

void PopupLeaderboard::OnShowFriends() {
  if (!HasSocialLogin())
    return PopupManager::Instance()->ShowDialog(nullptr, Dialog2::kQuestion,
                                                GetText(Localization0::You_must_login_first),
                                                GetText(Localization0::Login));
  Rows rows = board().ListTopFriends;
  // The invitation goes into a copy, so the board's own list stays free of empty rows. Three
  // friends make four cells, with the invitation at index 0.
  rows.insert(rows.begin(), nullptr);
  ShowRows(std::move(rows), /*areFriends=*/true);
}

void PopupLeaderboard::OnShowMyProfile() { cellViewPlayer->SetData(board().MyProfile, *this); }

void PopupLeaderboard::ShowRows(Rows rows, bool areFriends) {
  // Set before scroller->Show, since the number of cells and the callbacks are taken from _data.
  _data = std::move(rows);
  const auto tell = [this](bool isVisible) {
    return [this, isVisible](SceneObject& row, int index) {
      CellViewVisibilityChanged(GetCellView(row, index), index, isVisible);
    };
  };
  // Makes rows start 100 units apart whatever their height: a row 90 high gets a gap of 10.
  scroller->spacing = GetCellViewSize() - scroller->row->Height();
  scroller->Show(GetNumberOfCells(), tell(true), tell(false));
  ScrollView& view = *scroller->object().Find<ScrollView>();
  view.velocity = {};
  view.content->SetAnchoredPosition({});
  // The friends' view has at least the invitation, so this notice can appear only in the world's.
  objOffline->Switch(_data.empty() && !PlayfabManager::Instance()->isLoggedIn);
  objActiveButtonFilter[0]->Switch(!areFriends);
  objActiveButtonFilter[1]->Switch(areFriends);
}

CellViewLeaderboard& PopupLeaderboard::GetCellView(SceneObject& row, int dataIndex) {
  row.name = Text("Cell ", dataIndex);
  return *row.Find<CellViewLeaderboard>();
}

void PopupLeaderboard::CellViewVisibilityChanged(CellViewLeaderboard& cell, int dataIndex,
                                                 bool isVisible) {
  if (!isVisible) return cell.OnClear();
  if (_data.at(dataIndex)) {
    cell.SetData(_data[dataIndex], *this);
  } else {
    cell.OnShowInvite();
  }
}

Routine PopupLeaderboard::WaitForPlayFabLogin() {
  while (!HasSocialLogin()) co_await NextFrame();
  const auto then = [self = Ref(*this)](void (PopupLeaderboard::*show)()) {
    return [self, show](bool isSuccess) {
      if (isSuccess && self) (*self.*show)();
    };
  };
  // The score is posted first, and the rankings are asked for only if that succeeded, so that they
  // can already count it.
  board().PostMyScore(MyScore(), [&board = board(), then](bool isPosted) {
    if (!isPosted) return;
    board.GetMyProfile(then(&PopupLeaderboard::OnShowMyProfile));
    board.GetTopPlayer(then(&PopupLeaderboard::OnShowGlobal));
  });
  DialogWarningOldData::OpenIfServerHasNewer();
}

}  // namespace game
