/*
 * Hands the profile popup a leaderboard row full of malformed, extreme and surplus values, and
 * checks that it still shows a sane profile and reports its closing once.
 */
#include "menus/profile/PopupProfile.h"

#include "menus/cards/CardChar.h"
#include "menus/profile/ChildProfileGun.h"
#include "online/leaderboard/UserLB.h"
#include "tests/menus/MenuTest.h"

namespace game {
namespace {

using PopupProfileTest = MenuTest;

TEST_F(PopupProfileTest, ARowOfAStrangerMayHoldAnything) {
  session.Start("Menu");
  session.Frame();
  UserLB row;
  row.entry.displayName = "<color=red>Eve";
  row.Data = {{"LevelRank", "-7"},
              {"Vip", "2147483647"},
              {"Rank", "-2147483648"},
              {"Character", "x|12|9999|1|1"},
              {"Weapon1", "-1|0|2|500|1|1|1|1|1"},
              {"Weapon2", "0|0|0|0|-1"},
              {"WorldMap", "1|2|3|4|5|6|7"}};
  PopupProfile& popup = *session.world().FindFirst<PopupProfile>(SceneObject::Reach::All);
  int hidden = 0;
  // The popup gets the address of the row and a callback that refers to hidden, so both must live
  // until it is closed.
  popup.OnShow(&row, [&hidden] { ++hidden; });

  EXPECT_THAT(popup.txtName->text, testing::Not(testing::HasSubstr("<")));
  // The first Character value, "x", is no number and leaves its card locked, while the second, 12,
  // unlocks the next. The largest Vip value may fill the bar only up to 1.
  EXPECT_TRUE(popup.charCards[0]->obj_Lock->isActive());
  EXPECT_FALSE(popup.charCards[1]->obj_Lock->isActive());
  EXPECT_TRUE(popup.childProfileGun1[0]->objLock->isActive());
  EXPECT_FALSE(popup.childProfileGun2[5]->objLock->isActive());
  EXPECT_EQ(popup.imgProgressVip->fillAmount, 1);
  Back();
  EXPECT_EQ(hidden, 1);
}

}  // namespace
}  // namespace game
