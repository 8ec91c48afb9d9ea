/*
 * Tests rooms from both ends: how clients find, share, lose and regain them, and what the service
 * refuses. User is a client that notes a word for each thing he is told; a test acts, lets
 * messages travel and compares the words. RoomServiceTest runs on MemoryRooms, where time passes
 * only through Wait, so long timeouts cost no real time. RoomServerTest uses a real server on the
 * loopback address and has to wait in real time.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <thread>

#include "platform/rooms/Filter.h"
#include "platform/rooms/MemoryRooms.h"
#include "platform/rooms/NetworkLink.h"
#include "platform/rooms/RoomClient.h"
#include "platform/rooms/RoomServer.h"

namespace platform {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// A client who notes what he is told.
struct User : engine::Referable, RoomClient {
  // Connects last, when every listener is in place, so that no news is missed.
  explicit User(Dial dial) : RoomClient(std::move(dial)) {
    const auto note = [this](auto& event, const char* what) {
      event.Add(this, [this, what](auto&&...) { heard.push_back(what); });
    };
    note(joined, "joined");
    note(left, "left");
    note(joinRandomFailed, "no room");
    note(joinFailed, "no seat");
    note(playerEntered, "entered");
    note(playerLeft, "gone");
    note(masterSwitched, "master");
    note(playerChanged, "changed");
    note(eventReceived, "event");
    note(spawnReceived, "spawn");
    note(callReceived, "call");
    note(streamReceived, "stream");
    disconnected.Add(this, [this](DisconnectCause cause) {
      // Only a timeout has its own word; every other cause is "off".
      heard.push_back(cause == DisconnectCause::ClientTimeout ? "timeout" : "off");
    });
    Connect();
  }
  // Empties the list as well, so each check sees only what came since the last one. Read heard
  // itself to look without clearing.
  std::vector<std::string> Heard() { return std::exchange(heard, {}); }
  std::vector<std::string> heard;
};

// The time to live is in milliseconds: a lost player's seat is held for 12 seconds.
const RoomOptions kOptions{.playerTimeToLive = 12'000,
                           .properties = {{"C0", std::uint8_t{2}}, {"C1", 500}},
                           .visibleInLobby = {"C0", "C1"}};

struct RoomServiceTest : testing::Test {
  RoomServiceTest() {
    // The default Wait of 0.5 is ten times this, enough for a request and its answers.
    rooms.delay = 0.05;
    Wait();
    a.CreateRoom(kOptions);
    Wait();
  }
  // Can be dialled again: a reconnecting client gets a new link under the same user number, which
  // is also what CutOff goes by.
  RoomClient::Dial LineOf(int user) {
    return [this, user] { return rooms.OpenLink(user); };
  }
  void Wait(double seconds = 0.5) {
    // Small steps, some 25 for the default, let rooms and users take turns, so that an answer can
    // lead to the next request within one Wait.
    for (; seconds > 0; seconds -= 0.02) {
      rooms.Step(0.02);
      for (User* user : {&a, &b, &c}) user->Step();
    }
  }
  // Brings b into a's room and clears both lists, so that a test begins with silence. The room
  // must be open and have a seat left.
  void Meet() {
    b.JoinRandomRoom({});
    Wait();
    a.Heard();
    b.Heard();
  }

  // Declared before the users, who dial into it as they are constructed, and therefore destroyed
  // after them.
  MemoryRooms rooms;
  User a{LineOf(1)}, b{LineOf(2)}, c{LineOf(3)};
};

TEST(FilterTest, ReadsItsGrammarAndNothingElse) {
  // C1 is missing and C4 is a text, so a comparison of either with a number fails, even with 0.
  const Properties room{{"C0", std::uint8_t{2}}, {"C3", 120}, {"C4", "text"}};
  // An empty filter lets every room pass, and the bounds are inclusive: 120 <= 120 holds.
  for (const char* text : {"", "C0 == 2", "C0 == 2 AND C3 >= -5 AND C3 <= 120"})
    EXPECT_TRUE(Filter::Parse(text).value().Passes(room)) << text;
  for (const char* text : {"C0 == 4", "C3 >= 121", "C0 == 2 AND C3 <= 119", "C1 == 0", "C4 == 0"})
    EXPECT_FALSE(Filter::Parse(text).value().Passes(room)) << text;
  // Parse must refuse the whole text when any part is wrong: other operators or names, leftovers,
  // a missing number, or one too big for 32 bits.
  for (const char* text : {"C0 == 2 OR 1 == 1", "C0 == 2 AND", "C0 == 2; DROP", "C0 > 1", "X0 == 1",
                           "C0 == 99999999999", "C0 =="})
    EXPECT_FALSE(Filter::Parse(text)) << text;
}

TEST_F(RoomServiceTest, OnlyAnOpenRoomThatFitsIsFound) {
  // Each wish misses a's room in one point; C1 is 500, so "C1 <= 499" misses it by one. A filter
  // that cannot be read finds no room, rather than any room.
  const RoomWish unfit[] = {{.lobby = "other"},
                            {.maxPlayers = 4},
                            {.expected = {{"C1", 100}}},
                            {.filter = "C1 <= 499"},
                            {.filter = "nonsense"}};
  for (const RoomWish& wish : unfit) {
    b.JoinRandomRoom(wish);
    Wait();
    EXPECT_THAT(b.Heard(), ElementsAre("no room"));
  }
  for (const bool isOpen : {false, true}) {
    a.SetDoor(isOpen, true);
    b.JoinRandomRoom({.expected = {{"C1", 500}}, .filter = "C0 == 2"});
    Wait();
    EXPECT_EQ(b.InRoom(), isOpen);
  }
  // a and b are both inside by now, and there is no seat for a third.
  c.JoinRandomRoom({});
  Wait();
  EXPECT_THAT(c.Heard(), ElementsAre("no room"));
  EXPECT_NEAR(a.Time(), b.Time(), 0.03);
}

TEST_F(RoomServiceTest, TwoWhoSeekAtOnceMeet) {
  // Takes a's room out of the search, so that b and c can only find each other.
  a.SetDoor(/*isOpen=*/false, /*isVisible=*/false);
  for (User* user : {&b, &c}) {
    // If both were simply refused, each would create a room and sit there alone.
    user->joinRandomFailed.Add(user, [user](const auto&) { user->CreateRoom(kOptions); });
    user->JoinRandomRoom({.expected = {{"C1", 500}}});
  }
  Wait();
  EXPECT_EQ(b.players().size(), 2);
  EXPECT_EQ(c.players().size(), 2);
}

TEST_F(RoomServiceTest, AllAgreeOnPropertiesAndNobodyReadsHisOwnOldValue) {
  Meet();
  // When the news of wave 1 comes back to a, he has already set 2, and the late news must not set
  // him back to 1.
  a.playerChanged.Add(&a, [&](const auto&, const auto&) {
    EXPECT_NE(ValueOf<int>(a.localPlayer()->properties, "wave"), 1);
  });
  a.SetProperties(a.localPlayer(), {{"wave", 1}});
  a.SetProperties(a.localPlayer(), {{"wave", 2}});
  b.SetProperties(b.PlayerOf(1), {{"wave", 3}});
  // Sent after b's change, so it must also arrive after it; the order of the words checks that.
  b.RaiseEvent(1, {}, Receivers::All);
  Wait();
  EXPECT_THAT(a.Heard(), ElementsAre("changed", "changed", "changed", "event"));
  EXPECT_EQ(a.localPlayer()->properties, b.PlayerOf(1)->properties);
}

TEST_F(RoomServiceTest, ASeatIsHeldForItsOwnerAlone) {
  Meet();
  rooms.CutOff(1, true);
  // Set while the line is dead. The value must survive and reach b after the rejoin.
  a.SetProperties(a.localPlayer(), {{"wave", 7}});
  Wait(6);
  EXPECT_THAT(a.Heard(), ElementsAre("timeout"));
  // The room goes on without its master: b takes over, and a stays listed as inactive because his
  // seat is held.
  EXPECT_THAT(b.Heard(), ElementsAre("master", "gone"));
  EXPECT_TRUE(b.PlayerOf(1)->isInactive);

  rooms.CutOff(1, false);
  a.ReconnectAndRejoin();
  Wait();
  // The old actor number shows that he got his own seat back and not a new one.
  EXPECT_EQ(a.localPlayer()->actor, 1);
  EXPECT_EQ(ValueOf<int>(b.PlayerOf(1)->properties, "wave"), 7);
  EXPECT_FALSE(b.PlayerOf(1)->isInactive);

  rooms.CutOff(1, true);
  // The timeout took less than 6 seconds above, and 12 more end the hold, so after 18 the seat is
  // gone.
  Wait(18);
  EXPECT_FALSE(b.PlayerOf(1));
  rooms.CutOff(1, false);
  a.Heard();
  a.ReconnectAndRejoin();
  Wait();
  EXPECT_THAT(a.Heard(), ElementsAre("no seat"));
}

TEST_F(RoomServiceTest, AKnownUserIdTakesNoSeat) {
  RoomOptions named = kOptions;
  named.name = "known";
  b.CreateRoom(named);
  Wait();
  // A bare link, so the messages are written by hand, Hello first. Knowing the room's name and a
  // player's user id must not be enough to rejoin in his place.
  const auto thief = rooms.OpenLink(4);
  thief->Send(message::Encode(message::Hello{}), true);
  thief->Send(message::Encode(message::Rejoin{"known", b.localPlayer()->userId, ""}), true);
  Wait();
  EXPECT_TRUE(b.InRoom());
  // Earlier answers may be waiting too, so everything is read and only the last one is judged.
  std::optional<message::Any> last;
  while (const auto news = thief->Poll()) last = message::Decode(news->bytes);
  EXPECT_TRUE(std::holds_alternative<message::Refused>(last.value()));
}

TEST_F(RoomServiceTest, WhoComesLaterIsToldOfObjectsAndBufferedCalls) {
  // By the numbers used here, an actor's views begin at his number times kViewsPerActor: these are
  // a's, and 2 * kViewsPerActor would be b's.
  a.Send(message::Spawn{.view = kViewsPerActor});
  a.Send(message::Call{.view = kViewsPerActor, .isBuffered = false});
  a.Send(message::Call{.view = kViewsPerActor, .isBuffered = true});
  Wait();
  b.JoinRandomRoom({});
  Wait();
  // One call, not two: the one that was not buffered is not repeated for latecomers.
  EXPECT_THAT(b.Heard(), ElementsAre("joined", "spawn", "call"));

  a.Heard();
  // A stream for a's object, an object of the room and a change of master, all from one who is not
  // the master. They are ignored without dropping b, or a would hear "gone".
  b.Send(message::Stream{.view = kViewsPerActor});
  b.Send(message::Spawn{.view = 2 * kViewsPerActor, .belongsToRoom = true});
  b.SetMaster(2);
  Wait();
  EXPECT_THAT(a.Heard(), IsEmpty()) << "none of these is his to send";
}

TEST_F(RoomServiceTest, WhoBreaksARuleIsDroppedAndTheRoomGoesOn) {
  // Each entry is sent whole by b, who is neither master nor owner of a's views. The last one
  // breaks no rule but the pace: 10,000 messages at once.
  const std::vector<message::Any> offences[] = {
      {message::Change{.properties = {{"C1", 9999}}}},
      {message::Event{.content = std::numeric_limits<float>::quiet_NaN()}},
      {message::Event{.code = RoomClient::kJoinEvent}},
      {message::Event{.content = Bytes(RoomService::kLongestMessage)}},
      {message::Spawn{.view = kViewsPerActor}},
      {message::Left{.actor = 1}},
      std::vector<message::Any>(10'000, message::Door{})};
  for (const auto& offence : offences) {
    Meet();
    for (const message::Any& message : offence) b.Send(message);
    Wait();
    EXPECT_THAT(b.Heard(), ElementsAre("off"));
    // Nothing but the departure reaches a; the offending message itself must not be passed on.
    EXPECT_THAT(a.Heard(), ElementsAre("gone"));
    EXPECT_EQ(a.roomProperties(), kOptions.properties);
    // A new line for the next offence, since Meet expects b to be connected.
    b.Connect();
    Wait();
  }
}

TEST_F(RoomServiceTest, AnOfflineRoomTellsAtOnceAndTakesInjectedPlayers) {
  a.Heard();
  a.MarkOffline();
  a.Inject(RoomClient::kJoinEvent, {{"bot", true}});
  a.SetProperties(a.PlayerOf(2), {{"wave", 1}});
  // Checked before any Wait: offline, the news must come within the calls themselves. The injected
  // bot has become actor 2.
  EXPECT_THAT(a.Heard(), ElementsAre("entered", "event", "changed"));
  a.RaiseEvent(0, {}, Receivers::All);
  Wait();
  EXPECT_EQ(rooms.service.roomCount(), 0);
  a.LeaveRoom(/*keepsSeat=*/true);
  Wait();
  EXPECT_THAT(a.Heard(), ElementsAre("event", "left"));
}

TEST_F(RoomServiceTest, NothingIsTakenFromALineThatHasEnded) {
  struct Haunted : Link {
    double Now() const override { return 0; }
    void Send(std::span<const std::uint8_t>, bool) override {}
    std::optional<News> Poll() override {
      // Reports a timeout first and then an opening, which must no longer be believed.
      return ++polls > 2 ? std::nullopt
                         : std::optional(News{polls == 1 ? News::TimedOut : News::Opened});
    }
    int polls = 0;
  };
  int dialled = 0;
  // The first line is real, so that he gets a seat to return to; every later one is haunted.
  User user([&] { return ++dialled == 1 ? rooms.OpenLink(4) : std::make_unique<Haunted>(); });
  user.connected.Add(&user, [&] { user.JoinRandomRoom({}); });
  user.joined.Add(&user, [&] { rooms.CutOff(4, true); });
  // Wait steps only a, b and c, so this user needs his own step.
  for (int second = 0; second < 12; ++second, user.Step()) Wait(1);
  ASSERT_TRUE(user.ReconnectAndRejoin());
  user.Step();
  // The step above met the timeout. He must still be able to try again, not take the dead line for
  // an open one.
  EXPECT_TRUE(user.ReconnectAndRejoin());
}

TEST(MessagesTest, NoCutOfAMessageIsOne) {
  const Bytes whole = message::Encode(message::Create{kOptions, {.nickname = "Ada"}});
  EXPECT_EQ(std::get<message::Create>(message::Decode(whole).value()).options.properties,
            kOptions.properties);
  // Tries every shorter length from 0 up, so each field has to notice that its bytes run out.
  for (size_t size = 0; size < whole.size(); ++size)
    EXPECT_FALSE(message::Decode({whole.data(), size})) << size;
}

struct RoomServerTest : testing::Test {
  void SetUp() override {
    ASSERT_TRUE(Comes([&] { return a.IsConnectedAndReady() && b.IsConnectedAndReady(); }));
    a.CreateRoom({});
    ASSERT_TRUE(Comes([&] { return a.InRoom(); }));
    b.JoinRandomRoom({});
    ASSERT_TRUE(Comes([&] { return a.players().size() == 2 && b.InRoom(); }));
  }
  RoomClient::Dial Line() const {
    // The address is copied into the lambda, so dialling does not need the server object any more,
    // which a test may have closed.
    return
        [address = engine::Text("127.0.0.1:", server->port())] { return OpenNetworkLink(address); };
  }
  // Steps everyone on this thread until the condition holds, for at least 5 seconds before giving
  // up. The server may be gone by then, hence the check.
  bool Comes(const std::function<bool()>& condition) {
    for (int step = 0; step < 5000 && !condition(); ++step) {
      if (server) server->Step(0);
      a.Step();
      b.Step();
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return condition();
  }

  // Port 0 lets the system pick a free one. The server comes before the users because Line asks
  // for its port.
  std::unique_ptr<RoomServer> server = std::make_unique<RoomServer>("127.0.0.1:0");
  User a{Line()}, b{Line()};
};

TEST_F(RoomServerTest, ALineOutlastsASlowLoadButNotAGameInTheBackground) {
  b.KeepAlive(0);
  {
    // Only the server runs here, while a and b are not stepped, as in a game that is loading. The
    // thread is stopped and joined at the end of the block, before Comes steps the same server
    // from this thread.
    const std::jthread serving([&](std::stop_token stop) {
      while (!stop.stop_requested()) server->Step(20);
    });
    std::this_thread::sleep_for(std::chrono::seconds(7));  // longer than a line may be silent
  }
  EXPECT_TRUE(Comes([&] { return a.players().size() == 1; }));
  a.Heard();
  // Sent to himself as well, so hearing it proves that his line still works both ways.
  a.RaiseEvent(1, {}, Receivers::All);
  EXPECT_TRUE(Comes([&] { return !a.heard.empty(); }));
  EXPECT_THAT(a.heard, ElementsAre("event"));
}

TEST_F(RoomServerTest, WhoLeavesAndAServerThatClosesAreNoticed) {
  b.Disconnect();
  EXPECT_TRUE(Comes([&] { return a.players().size() == 1; }));
  server.reset();
  EXPECT_TRUE(Comes([&] { return !a.InRoom(); }));
}

TEST(NetworkLinkTest, TheServerOfThisMachineOutlivesTheGameThatStartedIt) {
  // This style starts the test program anew for the child process, instead of going on from a fork
  // of this one.
  GTEST_FLAG_SET(death_test_style, "threadsafe");
  EXPECT_EXIT((OpenNetworkLink(""), std::_Exit(0)), testing::ExitedWithCode(0), "");
  // The child has ended, yet its server still holds the address, so a second one cannot be made.
  EXPECT_THROW(RoomServer{RoomServer::kThisMachine}, std::runtime_error);
}

}  // namespace
}  // namespace platform
