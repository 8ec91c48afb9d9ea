/*
 * Checks the lobby, before any match is loaded: what the rival's card shows, which pictures are
 * fetched, what a guest can bring about, who takes an empty seat, and what the stake demands. The
 * tests stop at Meet or at the bare request for a match. Pictures come from a web server inside
 * the test that counts visits, so a test can tell a picture that was never asked for from one that
 * failed to arrive.
 */
#include "multiplayer/lobby/FormPVP.h"

#include <boost/algorithm/hex.hpp>
#include <string>

#include "engine/draw/Texture.h"
#include "menus/cards/CardPvp.h"
#include "online/OnlineServices.h"
#include "online/backend/Countries.h"
#include "platform/web/WebRequest.h"
#include "progression/popups/PopupManager.h"
#include "tests/multiplayer/MatchTest.h"
#include "tests/online/LocalWebServer.h"

namespace game {
namespace {

// Eight pixels square.
constexpr const char* kRedJpeg =
    "ffd8ffe000104a46494600010100000100010000ffdb004300100b0c0e0c0a100e0d0e1211101318281a181616"
    "183123251d283a333d3c3933383740485c4e404457453738506d51575f626768673e4d71797064785c656763ff"
    "db0043011112121815182f1a1a2f63423842636363636363636363636363636363636363636363636363636363"
    "6363636363636363636363636363636363636363636363ffc00011080008000803012200021101031101ffc400"
    "1500010100000000000000000000000000000005ffc40014100100000000000000000000000000000000ffc400"
    "1501010100000000000000000000000000000506ffc40014110100000000000000000000000000000000ffda00"
    "0c03010002110311003f008a00b5e3ffd9";

using FormPVPTest = MatchTest;

TEST_F(FormPVPTest, TheRivalsCardShowsHisPhotographAndHisFlag) {
  LocalWebServer web;
  // Sends the request for the flag to the test's own server, where the picture must lie under the
  // path of the next line.
  OnlineServices::Instance().settings.flags = web.At("");
  web.PutPicture("/IR/shiny/64.png", 64);
  const std::string face = web.Put("/face", boost::algorithm::unhex(std::string(kRedJpeg)));
  Meet(/*isCoOp=*/false);
  rival.client->SetProperties(
      rival.client->localPlayer(),
      {{"AVATAR_URL_PROP", face}, {"COUNTRY_CODE_PROP", CountryNumber("IR")}});

  const FormPVP& lobby = *game.world().FindFirst<FormPVP>();
  const Ref<CardPvp> card = lobby.card1vs1Pvp[1];
  const Asset<Sprite> nobody = lobby.DefaultAvatar;
  // A card that has been destroyed ends the wait at once, and the assertion below then reports it.
  ASSERT_TRUE(AwaitWeb(game, [&] {
    return !card || (card->CountryFlag->isActive() && card->img_Main->sprite != nobody);
  }));
  ASSERT_TRUE(card);
  // The photograph is 8 pixels wide and the flag 64, so the width tells them apart.
  EXPECT_EQ(card->img_Main->sprite->texture->Read().width, 8);
  EXPECT_FALSE(lobby.card1vs1Pvp[0]->CountryFlag->isActive());
  EXPECT_EQ(web.Visits("/face"), 1);
}

TEST_F(FormPVPTest, AStrangersPictureLeadsNowhereNearThePlayer) {
  LocalWebServer web;
  // The address is shared by the whole process, so it is kept and put back below. The checks in
  // between are EXPECT, which lets a failure still reach that line.
  const std::string host = std::exchange(platform::Rooms::address, "");
  const std::string face = web.PutPicture("/face", 8);
  const auto asks = [&](const std::string& address) {
    const platform::WebRequest request(platform::WebRequest::Strangers{address, ""});
    while (!request.IsDone()) std::this_thread::yield();
    return request.answer().IsOk();
  };
  EXPECT_FALSE(asks(face));
  // Cuts the address at its last colon, so the port and the path stay, as in :8080/face, and only
  // the host is named differently.
  EXPECT_FALSE(asks("http://localhost" + face.substr(face.rfind(':'))));
  // No visit at all means that the requests were refused before they went out.
  EXPECT_EQ(web.Visits("/face"), 0);

  platform::Rooms::address = host;  // now he has named a server there
  Meet(/*isCoOp=*/false);
  // Six pictures, half a second apart. The first three may be fetched, and a visit to the third
  // shows that fetching works; the last three must never be asked for.
  for (int change = 0; change < 6; ++change) {
    rival.Say({{"AVATAR_URL_PROP", web.PutPicture(Text("/face", change), 8)}});
    game.Wait(0.5f);
  }
  ASSERT_TRUE(AwaitWeb(game, [&] { return web.Visits("/face2") > 0; }));
  EXPECT_EQ(web.Visits("/face3") + web.Visits("/face4") + web.Visits("/face5"), 0);
}

TEST_F(FormPVPTest, AGuestStartsNothingAndMayTellAnythingOfHimself) {
  Meet(/*isCoOp=*/false);
  rival.Say({{"RANK_LEVEL_PROP", INT32_MAX}, {"COUNTRY_CODE_PROP", -9}, {"POWER_PROP", "great"}});
  rival.client->SetProperties(rival.client->PlayerOf(1), {{"IS_END_GAME_PROP", true}});
  // LeaveLobby starts a match with this very event when the rival is master. Here the game opened
  // the room, so the lobby must stay.
  rival.client->RaiseEvent(0, {}, platform::Receivers::All);
  game.Wait(1);
  ASSERT_EQ(game.world().sceneName(), "UIPvp");
  EXPECT_FALSE(PvP_LocalPlayer::Instance().IsEndGame);
  const CardPvp& card = *game.world().FindFirst<FormPVP>()->card1vs1Pvp[1];
  EXPECT_TRUE(card.txt_Power->text.ends_with("..."));
  EXPECT_FALSE(card.CountryFlag->isActive());
}

TEST_F(FormPVPTest, WhoIsLeftAloneFindsOneWhoWaitsInAnotherRoom) {
  Meet(/*isCoOp=*/true);
  const platform::RoomOptions another{.properties = rival.client->roomProperties(),
                                      .visibleInLobby = {"C0", "C1", "C2", "C3", "C4"}};
  // Set before he leaves, so that he opens the second room as soon as he is connected again. Its
  // properties were copied while he still sat in the first.
  rival.client->connected.Replace(&rival, [&] { rival.client->CreateRoom(another); });
  rival.client->LeaveRoom(/*keepsSeat=*/false);
  // Without this wait the next one could be met at once by the old pair.
  ASSERT_TRUE(game.WaitUntil([] { return Room().players().size() < 2; }));
  EXPECT_TRUE(game.WaitUntil([] { return Room().players().size() == 2; }));
}

TEST_F(FormPVPTest, WhoIsLeftAloneBeforeARaceIsJoinedByABot) {
  const auto seats = [] { return Room().players().size(); };
  Meet(/*isCoOp=*/false);
  rival.client->Disconnect();
  ASSERT_TRUE(game.WaitUntil([&] { return seats() == 1; }));
  // Any change counts, also to none, which would mean that he had left. The bot is therefore due
  // between 14 and 22 seconds after the rival has gone.
  EXPECT_FALSE(game.WaitUntil([&] { return seats() != 1; }, 14)) << "he stays in his room";
  EXPECT_TRUE(game.WaitUntil([&] { return seats() == 2; }, 8));
}

TEST_F(FormPVPTest, NobodyEntersWithoutTheStake) {
  // Adds what is lacking to kStake - 1, or takes away the surplus, so that exactly one coin is
  // missing. The single coin added later makes the purse just sufficient.
  PopupManager::SaveReward(Item::Gold, kStake - 1 - PopupManager::Owned(Item::Gold));
  Contestant::AskForMatch(game, /*isCoOp=*/false);
  game.Wait(2);
  EXPECT_FALSE(Room().IsOn());
  game.Press(Key::Back);
  PopupManager::SaveReward(Item::Gold, 1);
  game.Click("Solo/Gold1");
  EXPECT_TRUE(game.WaitUntil([] { return Room().InRoom(); }));
}

TEST_F(FormPVPTest, WhoWaitsAloneForAPartnerHearsThatNoBotWillCome) {
  Contestant::AskForMatch(game, /*isCoOp=*/true);
  ASSERT_TRUE(game.WaitUntil([] { return Room().InRoom(); }));
  // The note must be absent at first, or finding it after ten seconds would prove nothing.
  EXPECT_FALSE(game.Find("Room/Note"));
  game.Wait(10);
  EXPECT_TRUE(game.Find("Room/Note"));
  rival.Seek(/*isCoOp=*/true);
  EXPECT_TRUE(game.WaitUntil([&] { return !game.Find("Room/Note"); }));
}

TEST_F(FormPVPTest, TheStakeStaysInThePurseUntilItIsPaid) {
  Contestant::AskForMatch(game, /*isCoOp=*/false);
  ASSERT_TRUE(game.WaitUntil([] { return Room().InRoom(); }));
  EXPECT_FALSE(game.Find("Gold/Plus"));
  // The purse drops below the stake after the room was entered. When the rival fills the room, a
  // notice has to come instead of the match, and the room is left.
  PopupManager::SaveReward(Item::Gold, kStake - 1 - PopupManager::Owned(Item::Gold));
  rival.Seek(/*isCoOp=*/false);
  EXPECT_TRUE(game.WaitUntil([&] { return !!game.Find("One/Ok"); }));
  EXPECT_FALSE(Room().IsOn());
}

}  // namespace
}  // namespace game
