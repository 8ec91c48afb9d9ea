/*
 * Checks who hears an event, in which order and how often, and that EventManager puts queued calls
 * off to a later frame. Listeners write down what reaches them, so that a single comparison covers
 * both the order and the number of calls.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/EventDispatcher.h"
#include "core/EventManager.h"
#include "engine/LogCapture.h"
#include "engine/World.h"

namespace game {
namespace {

using testing::ElementsAre;

struct Radio : Component {
  void Paused() { heard.push_back(object().name + " paused"); }
  void Shown(const MyMessage& message) { heard.push_back(Text(object().name, message.IntValue)); }
  // Shared by both radios, so that the order between them can be seen.
  inline static std::vector<std::string> heard;
};

class EventDispatcherTest : public testing::Test {
 protected:
  // The list is static and would otherwise carry over from one test to the next.
  void SetUp() override { Radio::heard.clear(); }
  World world;
  Radio& first = world.Create("first").Add<Radio>();
  Radio& second = world.Create("second").Add<Radio>();
};

TEST_F(EventDispatcherTest, TellsEachListenerOnceInOrderUntilItIsRemoved) {
  // The first radio registers twice, yet is told once and keeps its place before the second.
  for (Radio* radio : {&first, &second, &first})
    EventDispatcher::RegisterListener(EventID::PAUSE_GAME, radio, &Radio::Paused);
  EventDispatcher::PostEvent(EventID::PAUSE_GAME);
  EXPECT_THAT(Radio::heard, ElementsAre("first paused", "second paused"));

  EventDispatcher::RemoveListener(EventID::PAUSE_GAME, &first, &Radio::Paused);
  // One listener is removed by hand and the other goes with its object; the count stays at 2, so
  // neither is told again.
  second.object().Destroy();
  EventDispatcher::PostEvent(EventID::PAUSE_GAME);
  EXPECT_EQ(Radio::heard.size(), 2u);
}

TEST_F(EventDispatcherTest, AnEventWithAMessageIsAnother) {
  // Both listen to the same id, but Shown takes a message and Paused does not. A post reaches only
  // the listener of its own kind.
  EventDispatcher::RegisterListener(EventID::GO_GO, &first, &Radio::Shown);
  EventDispatcher::RegisterListener(EventID::GO_GO, &second, &Radio::Paused);
  EventDispatcher::PostEvent(EventID::GO_GO, MyMessage{.IntValue = 3});
  EXPECT_THAT(Radio::heard, ElementsAre("first3"));
  EventDispatcher::PostEvent(EventID::GO_GO);
  EXPECT_THAT(Radio::heard, ElementsAre("first3", "second paused"));
}

TEST(EventManagerTest, QueuedCallsRunOnceInTheNextFrameEvenIfOneFails) {
  World world;
  EXPECT_FALSE(EventManager::Instance());
  world.Create("events").Add<EventManager>();
  std::string told;
  const Ref<EventManager> events = EventManager::Instance();
  events->AddEventNextFrame([&] {
    told += 'a';
    // Queued from within a running call and just before the throw: it must neither be lost nor run
    // ahead of 'b'.
    events->AddEventNextFrame([&] { told += 'c'; });
    throw std::runtime_error("no reward");
  });
  events->AddEventNextFrame([&] { told += 'b'; });
  EXPECT_EQ(told, "");
  // Catches what is logged about the failing call.
  const LogCapture silence;
  world.Frame();
  // Gives 'c' its turn, and would show an 'a' or 'b' that ran again.
  world.Frame();
  EXPECT_EQ(told, "abc");
}

TEST(EventDispatcherMethodsTest, OneTargetMayListenWithSeveralMethods) {
  struct Ears : Referable {
    std::string heard;
    void Left() { heard += 'L'; }
    void Right() { heard += 'R'; }
  } ears;
  EventDispatcher::RegisterListener("Bell", &ears, &Ears::Left);
  EventDispatcher::RegisterListener("Bell", &ears, &Ears::Right);
  EventDispatcher::PostEvent("Bell");
  // Takes away only one method of the target: the first post gives "LR", the second just "R".
  EventDispatcher::RemoveListener("Bell", &ears, &Ears::Left);
  EventDispatcher::PostEvent("Bell");
  EXPECT_EQ(ears.heard, "LRR");
}

}  // namespace
}  // namespace game
