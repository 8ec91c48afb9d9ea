#pragma once

#include <array>
#include <memory>
#include <vector>

#include "engine/ui/RecycledList.h"
#include "progression/popups/PopupBase.h"

namespace game {

class CellViewLeaderboard;
class LeaderboardRank;
class PopupProfile;
class UserLB;

// The best players of the world or among friends, and below them the player himself.
class PopupLeaderboard : public PopupBase {
 public:
  bool isPvpLeaderboard = false;  // else by the stars of the campaign
  Ref<SceneObject> loginButton;
  Ref<SceneObject> objOffline;                            // tells why the list is empty
  std::array<Ref<SceneObject>, 2> objActiveButtonFilter;  // world, friends
  Ref<RecycledList> scroller;
  Ref<CellViewLeaderboard> cellViewPlayer;
  Ref<PopupProfile> profile;  // found in the scene

  void Show() override;
  void OnClose() override;
  void OnShowGlobal();
  void OnShowFriends();
  void OnShowMyProfile();
  void OnLogin() {}
  Routine WaitForPlayFabLogin();
  int MyScore() const;

  int GetNumberOfCells() const { return static_cast<int>(_data.size()); }
  static constexpr float GetCellViewSize() { return 100; }  // interface units
  static CellViewLeaderboard& GetCellView(SceneObject& row, int dataIndex);
  void CellViewVisibilityChanged(CellViewLeaderboard& cell, int dataIndex, bool isVisible);

  BOOST_DESCRIBE_CLASS(PopupLeaderboard, (PopupBase),
                       (isPvpLeaderboard, loginButton, objOffline, objActiveButtonFilter, scroller,
                        cellViewPlayer, OnShowGlobal, OnShowFriends, OnLogin),
                       (), ())

 private:
  using Rows = std::vector<std::shared_ptr<UserLB>>;

  LeaderboardRank& board() const;
  void ShowRows(Rows rows, bool areFriends);

  Rows _data;  // an empty one is the invitation
};

}  // namespace game
