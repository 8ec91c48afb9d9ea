/*
 * Touches are sent to a canvas built from JSON, and a Diary in the same scene writes down what the
 * elements call. Load puts the Diary beside the elements under test, whose JSON names it as the
 * target of their calls. Reading the Diary also empties it, so each check sees only what happened
 * since the last one. Some tests therefore read it just to forget earlier taps. Places are in
 * pixels on a screen of 1280 x 720.
 */
#include "engine/ui/Fingers.h"

#include <boost/describe/class.hpp>

#include "engine/data/Catalogue.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TouchStick.h"
#include "tests/engine/ui/UiTest.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Writes down what the elements of a scene call.
struct Diary : Component {
  void Note(std::string what) { notes.push_back(what); }
  void Turn(bool on) { notes.push_back(on ? "on" : "off"); }
  std::vector<std::string> Read() { return std::exchange(notes, {}); }
  std::vector<std::string> notes;
  // Only what is described here can be found by name, as "Diary.Note" in the JSON needs.
  BOOST_DESCRIBE_CLASS(Diary, (), (Note, Turn), (), ())
};

struct FingersTest : UiTest {
  // The kind must be known before a scene that has a "Diary" is loaded.
  FingersTest() { Catalogue::Add<Diary>(); }
  // Hides the Load of UiTest. The Diary and a comma come first, so `children` must hold at least
  // one element.
  void Load(const std::string& children) {
    UiTest::Load(R"({"name": "Diary", "Diary": {}}, )" + children);
    diary = Get("Diary")->Find<Diary>();
  }
  // An element of 100 x 100 that notes its name when it is tapped.
  static std::string Button(const std::string& name, const std::string& more = "") {
    // `more` is put in right behind the "Button" part, so it has to begin with a comma unless it
    // is empty.
    return R"({"name": ")" + name + R"(", "UiRect": {"size": [100, 100]}, "Image": {}, "Button":
        {"clicked": {"to": "Canvas/Diary", "call": "Diary.Note", "with": ")" +
           name + "\"}}" + more + "}";
  }
  static constexpr Vec2 kMiddle{640, 360};
  Ref<Diary> diary;
};

TEST_F(FingersTest, TheTopmostElementIsTappedAndNothingBehindIt) {
  Load(Button("Back") + "," + Button("Front", R"(, "children": [
      {"name": "Icon", "Image": {}, "UiRect": {"size": [20, 20]}}])"));
  Tap(kMiddle);  // the icon does not listen itself
  EXPECT_THAT(diary->Read(), ElementsAre("Front"));
  Tap({300, 300});
  EXPECT_THAT(diary->Read(), IsEmpty());

  CanvasGroup& group = Get("Front")->Add<CanvasGroup>();
  // A group that is not interactable still stops the touch, so Back hears nothing until the group
  // no longer blocks touches either.
  group.interactable = false;
  Tap(kMiddle);
  EXPECT_THAT(diary->Read(), IsEmpty());
  group.blocksTouches = false;
  Tap(kMiddle);
  EXPECT_THAT(diary->Read(), ElementsAre("Back"));

  // Front blocks again, yet Back is tapped, since its layer now lies above.
  Get("Back")->Add<CanvasLayer>().sortingLayer = "Tutorial";
  group.interactable = group.blocksTouches = true;
  Tap(kMiddle);
  EXPECT_THAT(diary->Read(), ElementsAre("Back"));
}

TEST_F(FingersTest, WhoTapsOnAfterAPurchaseIsKnownAndStillPressesAtOnce) {
  Load(Button("One"));
  Tap(kMiddle);
  // Unlike a rest, this does not swallow taps: the next one presses and is also known as tapping
  // on. A pause of 0.6 s ends that.
  world.Get<Fingers>().AwaitPause();
  world.RunFor(0.3f);
  diary->Read();
  Tap(kMiddle);
  EXPECT_THAT(diary->Read(), ElementsAre("One"));
  EXPECT_TRUE(world.Get<Fingers>().IsTappingOn());
  world.RunFor(0.6f);
  EXPECT_FALSE(world.Get<Fingers>().IsTappingOn());
}

TEST_F(FingersTest, AfterARestWhoTapsOnIsKnownUntilHePausesOrGoesElsewhere) {
  Load(Button("One"));
  Fingers& fingers = world.Get<Fingers>();
  const auto tapOn = [&](float seconds) {
    for (float time = 0; time < seconds; time += 0.2f) {
      Tap(kMiddle);
      world.RunFor(0.2f);
    }
  };
  tapOn(1);
  EXPECT_FALSE(fingers.IsTappingOn());
  fingers.Rest();
  EXPECT_FALSE(fingers.CanReach(*Get("One")));
  diary->Read();
  // Who keeps tapping after a rest is ignored at first, but not for good: within the next 2 s his
  // taps count again, while he is still known to tap on. A tap 200 pixels aside ends it.
  tapOn(0.4f);
  EXPECT_THAT(diary->Read(), IsEmpty());
  tapOn(2);
  EXPECT_THAT(diary->Read(), testing::Contains("One"));
  EXPECT_TRUE(fingers.IsTappingOn());
  Tap(kMiddle + Vec2{200, 0});
  EXPECT_FALSE(fingers.IsTappingOn());

  for (const float touched : {0.05f, 0.15f}) {  // a calm pace, whether he taps lightly or not
    Touch(kMiddle);
    world.RunFor(touched);
    Lift(kMiddle);
    fingers.Rest();
    // Whatever the touch took, the next one begins 0.6 s after the last began: 0.05 + 0.55 or 0.15
    // + 0.45.
    world.RunFor(0.6f - touched);
    diary->Read();
    Tap(kMiddle);
    EXPECT_THAT(diary->Read(), ElementsAre("One"));
    EXPECT_FALSE(fingers.IsTappingOn());
  }
}

TEST_F(FingersTest, ATapCountsOnlyWhereItBegan) {
  Load(Button("One"));
  // The button reaches from 590 to 690 across. The first touch begins on it and ends outside, the
  // second the other way round, and neither is a tap.
  Touch(kMiddle);
  Touch({900, 360});
  Lift({900, 360});
  Touch({900, 360});
  Touch(kMiddle);
  Lift(kMiddle);
  EXPECT_THAT(diary->Read(), IsEmpty());
  hand->act = [](Input& input) {  // down and up within one frame
    input.SetTouch(0, kMiddle, true);
    input.SetTouch(0, kMiddle, false);
  };
  world.Frame();
  EXPECT_THAT(diary->Read(), ElementsAre("One"));
}

TEST_F(FingersTest, DraggingAListLeavesItsButtonsAlone) {
  Load(
      R"({"name": "List", "UiRect": {"size": [200, 200]}, "ScrollView": {},
           "children": [{"name": "Content", "UiRect": {"anchors": "Top", "size": [200, 1000]}, "Image": {},
           "children": [)" +
      Button("Row") + "]}]}");
  Tap(kMiddle);  // beyond the window on the list
  EXPECT_THAT(diary->Read(), IsEmpty());
  const Ref<ScrollView> list = Get("List")->Find<ScrollView>();
  // The content is 1000 high in a window of 200, so there are 800 to scroll. Half of that brings
  // the row, which is in the middle of the content, to the middle of the window.
  list->SetProgress({0, 0.5f});
  Tap(kMiddle);
  EXPECT_THAT(diary->Read(), ElementsAre("Row"));

  Touch(kMiddle);
  for (int i = 1; i <= 5; ++i) Touch(kMiddle + Vec2{0, 10.0f * i});
  EXPECT_NEAR(list->Progress().y, 0.5f - 30 / 800.0f,
              1e-3f);  // it took 20 to see that it is no tap
  Lift(kMiddle + Vec2{0, 50});
  EXPECT_THAT(diary->Read(), IsEmpty());
  EXPECT_GT(list->velocity.y, 100);
  world.RunFor(5);  // it rolls on, and comes to rest
  EXPECT_LT(list->Progress().y, 0.4f);
  EXPECT_EQ(list->velocity, Vec2());
}

TEST_F(FingersTest, AStickAndAButtonWorkWithAFingerEach) {
  Load(R"({"name": "Controls", "UiRect": {"anchors": "Fill"}, "children": [
      {"name": "Stick", "Image": {}, "TouchStick": {"size": 2.5, "spacing": [10, 10]}},
      {"name": "Jump", "Image": {}, "TouchButton": {"side": "Right", "size": 1.5, "spacing": [5, 5],
        "pressed": {"to": "Canvas/Diary", "call": "Diary.Turn"},
        "released": {"to": "Canvas/Diary", "call": "Diary.Turn"}}}]})");
  const Ref<TouchStick> stick = Get("Controls/Stick")->Find<TouchStick>();
  const Vec2 corner = stick->CornerAt(stick->spacing);
  EXPECT_EQ(corner, (Vec2{110, 54}));  // a tenth of 1280 - 180 and of 720 - 180
  EXPECT_EQ(stick->SpacingAt(corner), stick->spacing);
  // The stick is 180 pixels wide, so its center is 90 from the corner.
  const Vec2 center = corner + Vec2{90, 90};

  Touch(center + Vec2{-6, 2});  // a thumb at rest
  EXPECT_NEAR(stick->distance(), 0, 1e-4f);
  EXPECT_TRUE(stick->isTouched());
  // The finger is far outside the stick but began on it, so it still steers, and the axis ends at
  // 1.
  Touch(center + Vec2{500, 0});
  EXPECT_NEAR(stick->axes().x, 1, 1e-4f);
  Touch({1170, 90}, 1);
  EXPECT_THAT(diary->Read(), ElementsAre("on"));
  EXPECT_NEAR(stick->axes().x, 1, 1e-4f);
  Touch(center + Vec2{-90, 0}, 2);  // the newest finger steers
  EXPECT_NEAR(stick->axes().x, -1, 1e-4f);
  Lift(center + Vec2{-90, 0}, 2);
  // With the newest finger gone, the first one steers again.
  Touch(center + Vec2{400, 0});
  EXPECT_NEAR(stick->axes().x, 1, 1e-4f);
  Lift(center);
  EXPECT_EQ(stick->axes(), Vec2());
  EXPECT_THAT(diary->Read(), IsEmpty());
  // Finger 1 has not left the button. A second finger presses it anew, but lifting that one tells
  // no "off" while the first is still there.
  Touch({1170, 90}, 2);  // beside a palm
  Lift({1170, 90}, 2);
  EXPECT_THAT(diary->Read(), ElementsAre("on"));
  // Switching off a button that is held must release it, or the Diary would never hear "off".
  Get("Controls")->Switch(false);
  EXPECT_THAT(diary->Read(), ElementsAre("off"));
}

TEST_F(FingersTest, AThumbSlidesFromButtonToButton) {
  const auto button = [](const std::string& name, int x) {
    // The call is left open after the name, so that " down" or " up" can complete its text.
    const std::string call = R"({"to": "Canvas/Diary", "call": "Diary.Note", "with": ")" + name;
    return Text(R"({"name": ")", name, R"(", "Image": {}, "TouchButton": {"size": 1, "spacing": [)",
                x, R"(, 0], "pressed": )", call, R"( down"}, "released": )", call, R"( up"}}})");
  };
  Load(R"({"name": "Controls", "UiRect": {"anchors": "Fill"}, "children": [)" + button("left", 0) +
       "," + button("right", 10) + "]}");
  // A button of size 1 is 72 pixels wide. The left one covers 0 to 72, the right one starts at a
  // tenth of 1280 - 72, about 121, and ends near 193. At 90 the thumb is on neither, and the left
  // one stays pressed.
  Touch({36, 36});
  Touch({90, 36});  // between the two
  EXPECT_THAT(diary->Read(), ElementsAre("left down"));
  Touch({150, 36});
  EXPECT_THAT(diary->Read(), ElementsAre("left up", "right down"));
  Lift({150, 36});
  EXPECT_THAT(diary->Read(), ElementsAre("right up"));

  // A touch that began on nothing still presses the button it slides onto.
  Touch({300, 36});  // on nothing
  Touch({170, 36});
  EXPECT_THAT(diary->Read(), ElementsAre("right down"));
  Lift({170, 36});
}

TEST_F(FingersTest, ANearMissMeansWhatIsThereUnlessItHitsAnother) {
  Load(Button("Left") + "," + Button("Right", R"(, "at": [105, 0])") + "," +
       Button("Off", R"(, "at": [-110, 0], "CanvasGroup": {"interactable": false})"));
  // Left covers 590 to 690 across and 310 to 410 in height, Right 695 to 795. The second place
  // misses Left by 20 and the last misses Right by 15, while the third is close to Left but hits
  // Right.
  const std::pair<Vec2, std::string> taps[] = {
      {{592, 405}, "Left"}, {{640, 430}, "Left"}, {{696, 360}, "Right"}, {{810, 395}, "Right"}};
  const auto tap = [this](Vec2 place) {
    Touch(place, 1);
    Lift(place, 1);
  };
  for (const auto& [place, name] : taps) {
    tap(place);
    EXPECT_THAT(diary->Read(), ElementsAre(name)) << place.x;
  }
  // The first place is 40 away from Left, which is too far. The second is only 15 away but lies on
  // Off, which takes the touch although it cannot be pressed.
  for (const Vec2 place : {Vec2{640, 450}, Vec2{575, 360}}) {
    tap(place);
    EXPECT_THAT(diary->Read(), IsEmpty());
  }
  Tap(taps[1].first);
  EXPECT_THAT(diary->Read(), IsEmpty()) << "a mouse is exact";
}

}  // namespace
}  // namespace engine
