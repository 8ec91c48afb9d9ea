/*
 * Tests the leaderboard popup and the lists behind it against an in-memory server, whose players
 * and answers each test arranges. Loading the menu or the lobby posts the player's own results, a
 * click opens the board, and its rows are then compared with what the server holds. Avatars and
 * flags come over HTTP from a LocalWebServer, so one test waits in real time for them. The last
 * tests cover the language chosen at login, a path within Persian text and the sharing of a
 * profile.
 */
#include "online/leaderboard/PopupLeaderboard.h"

#include "multiplayer/lobby/PvpProfile.h"
#include "online/OnlineServices.h"
#include "online/leaderboard/CellViewLeaderboard.h"
#include "online/leaderboard/LeaderboardRank.h"
#include "tests/menus/MenuTest.h"
#include "tests/online/LocalWebServer.h"
#include "tools/OnlineStage.h"

namespace game {
namespace {

class PopupLeaderboardTest : public MenuTest {
 protected:
  PopupLeaderboardTest() {
    WinLevels(2);
    session.Start("Menu");
    session.Frame();
  }
  static LeaderboardRank& Board() { return PlayfabManager::Instance()->GetLeaderBoard(false); }
  // Goes from the row's Player object to its parent, which carries the cell. The row must be on
  // screen, since the result of Find is used unchecked.
  CellViewLeaderboard& Cell(const std::string& id) {
    return *session.Find(id + "/Player")->parent()->Find<CellViewLeaderboard>();
  }
};

TEST_F(PopupLeaderboardTest, WithoutALoginItSaysSoAndShowsOnlyThePlayer) {
  Click({"Left/Leaderboard"});
  EXPECT_TRUE(Shows(GetText(Localization0::Leaderboard_Is_Offline)));
  EXPECT_EQ(session.world().FindAll<CellViewLeaderboard>().size(), 1u);
  EXPECT_EQ(Cell("Own").userPositionText->text, "???");
  // Two levels won with three stars each make 6.
  EXPECT_EQ(Cell("Own").txtScore->text, "6");
  Click({"Top/Login"});
  EXPECT_TRUE(Shows(GetText(Localization0::No_Accounts)));
  Click({"One/Ok", "Top/Friends"});
  EXPECT_TRUE(Shows(GetText(Localization0::You_must_login_first)));
}

TEST_F(PopupLeaderboardTest, TheMenuPostsHisStarsAndARowOpensItsProfile) {
  // With 120 other players on the server and a list of 100, the player himself falls outside the
  // list and must still get a row of his own, with position 121.
  platform::MemoryBackend& server = LogInToMemoryServer(120);
  server.players["p1"].name = "<color=red>Eve";
  server.players["p1"].data = {{"Vip", "much"}, {"LevelRank", "-4"}};
  // The name begins with a byte that is not valid UTF-8, holds a line break and is far too long,
  // yet its label must fit the cell.
  server.players["p0"].name = "\xff\n" + std::string(10'000, 'W');
  for (const char* key : PlayfabManager::ListKey) server.players["p0"].data[key] = "2147483647";
  server.players["p2"].isDataLost = true;
  session.world().LoadScene("Menu");
  Click({"Left/Leaderboard"});
  session.Wait(0.3f);
  EXPECT_EQ(server.players["me"].data["WorldMap"], "6|0|0|0|0");
  EXPECT_EQ(Board().ListTopPlayer.size(), 100u);
  EXPECT_EQ(Cell("me").userPositionText->text, "121");
  // The angle brackets are replaced by similar characters, so that the label does not take a
  // player's name for markup.
  EXPECT_EQ(Cell("p1").userNameText->text, "‹color=red›Eve");
  EXPECT_EQ(Cell("p1").imgVip->sprite, PopupManager::Instance()->spriteVip[0]);
  EXPECT_EQ(Cell("p2").txtPower->text, "0");
  EXPECT_TRUE(Cell("p0").userNameText->Fits());

  Click({"p0/Player"});
  EXPECT_FALSE(session.Find("Top/Friends"));
  Back();
  Click({"Top/Friends"});
  EXPECT_TRUE(session.Find("Cell 0/Invitation"));
  // Positions among friends are counted within that list, so p2 comes first here.
  EXPECT_EQ(Cell("p2").userPositionText->text, "1");
}

TEST_F(PopupLeaderboardTest, AShorterListCompletesOnceThoughItIsLateAndAFlagFails) {
  LocalWebServer web;
  OnlineServices::Instance().settings.flags = web.At("");
  web.PutPicture("/IR/shiny/64.png", 64);
  platform::MemoryBackend& server = LogInToMemoryServer(5);
  server.players.erase("p3");
  server.players.erase("p4");
  server.players["p0"].country = "IR";
  server.players["p0"].avatarUrl = web.PutPicture("/face", 30);
  // The web server has no flag for "DE" and answers 404, and "../x" is no country code. Neither
  // may keep the list from completing.
  server.players["p1"].country = "DE";
  server.players["p2"].country = "../x";
  server.isLate = true;
  int completed = 0;
  Board().GetTopPlayer([&completed](bool) { ++completed; });
  // The second request is made while the first is still unanswered, and together they must
  // complete once.
  Board().GetTopPlayer([&completed](bool) { ++completed; });
  ASSERT_TRUE(AwaitWeb(session, [&] {
    // One answer may lead to a further request, so whatever is waiting is answered at each check.
    server.AnswerWaiting();
    return completed > 0 && Board().ListTopPlayer[0]->spriteAvatar;
  }));
  // Goes past the time limit, which must not report completion a second time.
  session.Wait(OnlineServices::kPatience + 1);
  EXPECT_EQ(completed, 1);
  ASSERT_EQ(Board().ListTopPlayer.size(), 3u);
  EXPECT_TRUE(Board().ListTopPlayer[0]->spriteFlag);
  EXPECT_FALSE(Board().ListTopPlayer[1]->spriteFlag);
}

TEST_F(PopupLeaderboardTest, TheLobbyPostsAndShowsThePointsOfRaces) {
  platform::MemoryBackend& server = LogInToMemoryServer();
  // The score is set before the lobby loads, because loading is what posts it.
  ProfileManager::pvpProfile->Score.setValue(77);
  session.world().LoadScene("UIPvp");
  session.Wait(2.5f);
  Click({"Stakes/Leaderboard"});
  EXPECT_EQ(server.players["me"].statistics["LeaderboardPvp"], 77);
  EXPECT_EQ(Cell("me").txtScorePvp->text, "77");
  Back();
  EXPECT_EQ(Scene(), "UIPvp");
  EXPECT_FALSE(session.Find("Top/Friends"));
}

TEST_F(PopupLeaderboardTest, HisCountryChoosesTheLanguageOnlyWhileNoneIsSaved) {
  platform::MemoryBackend& server = LogInToMemoryServer();
  session.world().preferences.Set(PopupManager::SaveLanguage, -1);
  // The first login finds no saved language and takes Thai from the country. The second finds that
  // choice saved, so it changes the country code but not the language.
  for (const char* country : {"TH", "RU"}) {
    server.players["me"].country = country;
    PlayfabManager::Instance()->OnLoginSuccess("me");
  }
  EXPECT_EQ(PopupManager::language, Language::ThaiLan);
  EXPECT_EQ(ProfileManager::pvpProfile->CountryCode(), 182);
}

TEST_F(PopupLeaderboardTest, InPersianThePathOfASharedPictureKeepsItsOrder) {
  PopupManager::language = Language::Persian;
  const std::string path = "/home/a/.local/share/screenshot.png";
  // The sentence runs from right to left, but toVisual must leave the letters of the path in their
  // own order, or the player could not read where the picture lies.
  EXPECT_THAT(TextLayout::toVisual(GetText(Localization0::Picture_Saved_To, {path})).letters,
              testing::HasSubstr(path));
}

TEST_F(PopupLeaderboardTest, ASharedProfileLiesBesideTheSaveAndHeIsTold) {
  LogInToMemoryServer(1);
  Click({"Left/Leaderboard", "p0/Player", "Window/Share"});
  EXPECT_EQ(Picture::Decode(session.world().services.saves->Read("screenshot.png").value()).width,
            1280);
  EXPECT_TRUE(Shows("The picture was saved as\nscreenshot.png"));
}

}  // namespace

}  // namespace game
