/*
 * Tests the promotion of other games, from the list fetched over the web to the pictures shown and
 * the links opened. OpenMenuWith sets the address of the list and loads the menu, which starts the
 * fetch; PromoteTwoGames adds two games and waits for both pictures. The LocalWebServer gives good
 * and bad answers, and Phone notes links instead of opening them. Further tests cover picture
 * requests by themselves, the place of the result panel beside the advert, and the answer given
 * for a missing reward video.
 */
#include "online/promotion/CrossAdsManager.h"

#include <unistd.h>
#include <zlib.h>

#include <filesystem>
#include <string>

#include "core/EventDispatcher.h"
#include "core/EventID.h"
#include "engine/LogCapture.h"
#include "gameplay/GameState.h"
#include "online/OnlineServices.h"
#include "online/adverts/AdmobManager.h"
#include "online/promotion/CrossAdsItem.h"
#include "online/promotion/FloatAdManager.h"
#include "platform/web/WebRequest.h"
#include "tests/menus/MenuTest.h"
#include "tests/online/LocalWebServer.h"
#include "tools/harnesses/SampleGames.h"

namespace game {
namespace {

using namespace std::literals;

class CrossAdsManagerTest : public MenuTest {
 protected:
  struct Phone : Device {
    bool OpenLink(const std::string& link) override {
      opened.push_back(link);
      return true;
    }
    std::vector<std::string> opened;
  };

  CrossAdsManagerTest() {
    // The device is replaced before the session starts, so that the game finds the recording one
    // from the beginning.
    session.world().services.device = phone;
    session.Start("Menu");
  }

  static CrossAdsManager& Promotion() { return CrossAdsManager::Instance(); }
  FileStore& Saves() { return *session.world().services.saves; }

  void OpenMenuWith(const std::string& address) {
    OnlineServices::Instance().settings.promotionAndroid = address;
    session.world().LoadScene("Menu");
    session.Frame();
    // Config is filled even when the fetch fails, so this wait also ends for a bad address.
    ASSERT_TRUE(AwaitWeb(session, [] { return !!Promotion().Config; }));
  }

  // Their pictures are 10 and 20 pixels wide.
  void PromoteTwoGames() {
    const auto game = [&](int weight, const std::string& picture, const char* link) {
      return Text(R"({"percentage":)", weight, R"(,"floatAdsImageUrl":")", picture,
                  R"(","adsIconUrl":")", picture, R"(","adsUrl":")", link, "\"}");
    };
    const std::string first = game(2, web.PutPicture("/a", 10), "market://details?id=a");
    // The second picture is reached through a redirect, so the fetch has to follow one.
    const std::string second =
        game(1, web.Redirect("/moved", web.PutPicture("/b", 20)), "mailto:b");
    OpenMenuWith(web.Put("/config",
                         Text(R"({"changeAdsDuration":2,"adsList":[)", first, ',', second, "]}")));
    // Waits for both pictures, so that the order of the turns does not depend on which download
    // ends first.
    ASSERT_TRUE(AwaitWeb(session, [] {
      return Promotion().CachedTexture.at(0) && Promotion().CachedTexture.at(1);
    }));
  }

  LocalWebServer web;
  const std::shared_ptr<Phone> phone = std::make_shared<Phone>();
};

TEST_F(CrossAdsManagerTest, GamesTakeTurnsByTheirWeightsAndOnlyStoreLinksOpen) {
  PromoteTwoGames();
  Promotion().ShowFloatAds();
  session.Wait(0.2f);
  std::vector<int> shown;
  // With weights 2 and 1, three turns show the first game twice and the second once, and six turns
  // repeat this. Waiting 2 matches changeAdsDuration, and the 0.2 waited before keeps each look
  // clear of the moment of change.
  for (int turn = 0; turn < 6; ++turn) {
    shown.push_back(FloatAdManager::Instance().adsIcon->texture->Read().width);
    // The first two turns show one game each, so both links are tried: the market link opens and
    // the mailto link does not.
    if (turn < 2) session.Click("FloatAds/Button");
    session.Wait(2);
  }
  EXPECT_THAT(shown, testing::ElementsAre(10, 20, 10, 10, 20, 10));
  EXPECT_THAT(phone->opened, testing::ElementsAre("market://details?id=a"));

  Promotion().ShowAdList();
  EXPECT_TRUE(AwaitWeb(session,
                       [&] { return !!session.world().FindFirst<CrossAdsItem>()->icon->texture; }));
  Click({"Content/0", "AdList/Window/Close"});
  EXPECT_EQ(phone->opened.size(), 2u);
  PromoteTwoGames();  // the menu opens again
  session.Wait(0.1f);
  EXPECT_FALSE(session.Find("FloatAds/Button"));
}

TEST_F(CrossAdsManagerTest, PicturesAreFetchedOnceUnlessTheirFileIsDamaged) {
  PromoteTwoGames();
  const std::string file = CrossAdTextureInfo(web.At("/a"), 0).filePath;
  // Cut to 40 bytes, the stored picture can no longer be decoded, so the next opening has to fetch
  // it again. The third opening finds it whole, which makes two visits for "/a" and one for "/b".
  Saves().Write(file, Saves().Read(file).value().substr(0, 40));
  PromoteTwoGames();
  PromoteTwoGames();
  EXPECT_EQ(web.Visits("/a"), 2);
  EXPECT_EQ(web.Visits("/b"), 1);
}

TEST_F(CrossAdsManagerTest, ABadAnswerLeavesTheBuiltInEmptyList) {
  // "/slow" and "/endless" end only by this limit, so a short one keeps the test quick. It is
  // static and is put back at the end.
  const auto timeLimit =
      std::exchange(platform::WebRequest::timeLimit, std::chrono::milliseconds(300));
  // "/deep" nests 50'000 arrays, which could exhaust the stack of a recursive parser. "/long" is
  // valid JSON with one entry followed by blanks, so it is its length that must be refused. The
  // last two addresses lead to a file on this machine rather than to the web.
  for (const std::string& address :
       {web.At("/slow"), web.At("/endless"), web.At("/missing"), web.Put("/empty", ""),
        web.Put("/garbage", "\xff{]"), web.Put("/list", "[1]"),
        web.Put("/deep", std::string(50'000, '[')),
        web.Put("/long", R"({"adsList":[{}]})" + std::string(100'000, ' ')),
        web.Redirect("/loop", web.At("/loop")), web.Redirect("/file", "file:///etc/hostname"),
        std::string("file:///etc/hostname")}) {
    SCOPED_TRACE(address);
    OpenMenuWith(address);
    EXPECT_TRUE(Promotion().Config->adsList->empty());
  }
  platform::WebRequest::timeLimit = timeLimit;
}

// It begins like a JPEG of 8 by 8 pixels, but is none.
std::string DisguisedSvg() {
  std::string svg = R"(<svg width="600" height="600"><rect width="9" height="9"/></svg>)";
  // The JPEG comment that holds the SVG states a length of 0x0101, or 257, which includes the two
  // bytes of the length itself and so leaves 255.
  svg.resize(255, ' ');
  // The length 9 is given because the text contains zero bytes, at the first of which a plain
  // literal would end.
  return "\xff\xd8\xff\xfe\x01\x01" + svg + std::string("\xff\xc0\0\x11\x08\0\x08\0\x08", 9);
}

// One pixel by its size, and megabytes of them behind.
std::string EndlessPng() {
  // Eight mebibytes of zeros compress to a small body, so the size of the download does not betray
  // them.
  const std::string pixels(8 << 20, '\0');
  std::string packed(compressBound(pixels.size()), '\0');
  // compress takes the room available in size and leaves the bytes used there, to which packed is
  // then cut.
  uLongf size = packed.size();
  compress(reinterpret_cast<Bytef*>(packed.data()), &size,
           reinterpret_cast<const Bytef*>(pixels.data()), pixels.size());
  packed.resize(size);
  const auto number = [](uLong value) {
    std::string bytes;
    // PNG stores numbers with the highest byte first, so 13 becomes 0, 0, 0, 13.
    for (const int shift : {24, 16, 8, 0}) bytes += static_cast<char>(value >> shift);
    return bytes;
  };
  const auto chunk = [&](const std::string& content) {  // with its kind
    const auto* bytes = reinterpret_cast<const Bytef*>(content.data());
    // The length leaves out the four letters of the kind, but the checksum covers them. The 17
    // bytes passed for IHDR are thus stated as 13.
    return number(content.size() - 4) + content + number(crc32(0, bytes, content.size()));
  };
  return "\x89PNG\r\n\x1a\n" +
         chunk("IHDR" + number(1) + number(1) + std::string("\x08\0\0\0\0", 5)) +
         chunk("IDAT" + packed) + chunk("IEND");
}

// It ends where its pixels should begin, and the decoder would wait for them for ever.
const std::string kCutOffPng =
    "\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\0\0\x8\0\0\0\x8\x8\2\0\0\0\x4b\x6d\x29\xdc"
    "\0\0\0\6tRNS\0\1\0\1\0\1\x25\3t\x80"s;

TEST_F(CrossAdsManagerTest, WhatIsNoSmallPictureOnTheWebIsRefused) {
  using platform::WebRequest;
  // mkstemp replaces the six X in place with a unique name and creates the file. Its descriptor is
  // not needed, as SavePng writes by name.
  std::string onDisk = testing::TempDir() + "picture-XXXXXX";
  close(mkstemp(onDisk.data()));
  // This picture is small and valid, so the requests for it can be refused only because they lead
  // to a file.
  ASSERT_TRUE(Picture(8, 8).SavePng(onDisk));
  for (const std::string& address :
       {web.PutPicture("/huge", 513), web.Put("/svg", R"(<svg width="8" height="8"/>)"),
        web.Put("/disguised", DisguisedSvg()), web.Put("/pixels", EndlessPng()),
        web.Put("/cut", kCutOffPng), web.At("/endless"), "file://" + onDisk,
        web.Redirect("/file", "file://" + onDisk)}) {
    const WebRequest request(address, WebRequest::Kind::Picture);
    ASSERT_TRUE(AwaitWeb(session, [&] { return request.IsDone(); }));
    EXPECT_FALSE(request.answer().IsOk()) << address;
  }
  std::filesystem::remove(onDisk);
  const WebRequest slow(web.At("/slow"), WebRequest::Kind::Text);
  session.Wait(1);
  EXPECT_FALSE(slow.IsDone());  // and the frames have gone on
}

TEST_F(CrossAdsManagerTest, TheResultMovesOutFromUnderTheButton) {
  session.Restart("Level 0");
  session.WaitUntil(IsGameRunning);
  SampleGames::Promote();
  EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  ASSERT_TRUE(session.WaitUntil([&] { return !!session.Find("Buttons/Menu"); }, 40));
  // Gives the x of an object's left edge for side -1 and of its right edge for 1. With a width of
  // 100 and side -1, the local point -50 is carried through the object's pose, which makes edges
  // of different objects comparable.
  const auto edge = [](const SceneObject& object, float side) {
    return object.pose().Point({side * object.Find<UiRect>()->Width() / 2, 0}).x;
  };
  const SceneObject& panel = *session.Find("Buttons/Menu")->parent()->parent()->Child("Panel");
  // The panel must begin to the right of where the advert ends, so that neither covers the other.
  EXPECT_GT(edge(panel, -1), edge(FloatAdManager::Instance().adsIcon->object(), 1));
}

TEST_F(CrossAdsManagerTest, AMissingVideoIsNeverARewardEvenIfNobodyCanBeTold) {
  std::vector<bool> answers;
  const auto note = [&answers](bool isEarned) { answers.push_back(isEarned); };
  session.Frame();
  AdmobManager::Instance().ShowRewardBasedVideo(note);
  Click({"One/Ok"});
  // Without the popups' canvas the notice has nowhere to appear, yet the caller must still get its
  // answer, or it would wait for ever.
  PopupManager::Instance()->mCanvas->Destroy();
  const LogCapture silence;
  AdmobManager::Instance().ShowRewardBasedVideo(note);
  EXPECT_THAT(answers, testing::ElementsAre(false, false));
}

}  // namespace

}  // namespace game
