/*
 * Plays with toggles, sliders, text inputs, lists and panels as a player would, through touches,
 * typing and the wheel. The input goes through whole frames of the world of UiTest, and the tests
 * then read the widgets' state and what they told their listeners. The screen has as many pixels
 * as the canvas has units unless a test resizes it, so an element's place plus the screen's middle
 * is where to touch it.
 */
#include "tests/engine/ui/UiTest.h"
#include "engine/ui/RecycledList.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextInput.h"
#include "engine/ui/ToggleGroup.h"

namespace engine {
namespace {

using testing::ElementsAre;

struct WidgetsTest : UiTest {
  static constexpr Vec2 kMiddle{640, 360};
};

TEST_F(WidgetsTest, OneToggleOfAGroupIsOn) {
  const auto toggle = [](const std::string& name, int x) {
    return Text(R"({"name": ")", name, R"(", "at": [)", x, R"(, 0], "UiRect": {"size": [80, 80]},
        "Image": {}, "Toggle": {"mark": "./Mark"}, "children": [{"name": "Mark"}]})");
  };
  Load(R"({"name": "Group", "ToggleGroup": {}, "children": [)" + toggle("A", -100) + "," +
       toggle("B", 100) + "]}");
  const Ref<Toggle> a = Get("Group/A")->Find<Toggle>();
  const Ref<Toggle> b = Get("Group/B")->Find<Toggle>();
  int changes = 0;
  a->changed.Add([&] { ++changes; });
  a->Set(true);
  Tap(kMiddle + Vec2{100, 0});
  EXPECT_FALSE(a->isOn);
  EXPECT_TRUE(b->isOn);
  // A reports twice: when it is set by code and when the tap on B switches it off.
  EXPECT_EQ(changes, 2);
  Tap(kMiddle + Vec2{100, 0});
  // A tap on the toggle that is on leaves it on, so the group is not left empty.
  EXPECT_TRUE(b->isOn);
  EXPECT_TRUE(Get("Group/B/Mark")->isActive());
  EXPECT_FALSE(Get("Group/A/Mark")->isActive());
}

TEST_F(WidgetsTest, ASliderFollowsTheFingerInWholeSteps) {
  Load(R"({"name": "Slider", "UiRect": {"size": [200, 40]}, "Image": {},
           "Slider": {"max": 4, "wholeNumbers": true, "fill": "./Fill", "handle": "./Handle"},
           "children": [{"name": "Fill", "Image": {"fill": "FromLeft"}},
                        {"name": "Handle", "UiRect": {"size": [10, 10]}}]})");
  const Ref<Slider> slider = Get("Slider")->Find<Slider>();
  std::vector<float> values;
  // The listener receives a variant; std::get throws if it holds anything but a float.
  slider->changed.calls.push_back(
      {[&](const EventValue& value) { values.push_back(std::get<float>(value)); }});
  Touch(kMiddle);
  Touch(kMiddle + Vec2{45, 0});
  Touch(kMiddle + Vec2{500, 0});
  Lift(kMiddle + Vec2{500, 0});
  slider->value = 1;  // by code, without a call
  world.Frame();
  // The middle is half of 4. At 45 further, 145 / 200 * 4 = 2.9 rounds to 3, and far beyond the
  // end the value stays at 4. Lifting the finger there reports nothing new.
  EXPECT_THAT(values, ElementsAre(2, 3, 4));
  EXPECT_EQ(slider->fill->fillAmount, 0.25f);
  // A value of 1 is a quarter of the way: -100 + 200 / 4 = -50.
  EXPECT_EQ(slider->handle->localPosition(), (Vec2{-50, 0}));
}

TEST_F(WidgetsTest, ANumberIsTypedWithAnyDigitsUntilATapElsewhere) {
  Load(R"({"name": "Amount", "UiRect": {"size": [200, 40]}, "Image": {}, "TextInput":
           {"kind": "Number", "maxLength": 3, "label": "./Text"}, "children": [{"name": "Text", "Label": {}}]})");
  const Ref<TextInput> amount = Get("Amount")->Find<TextInput>();
  Type("7");  // before the tap
  Tap(kMiddle);
  Type("1x۲");
  Type("٣9");
  // The x is dropped, digits of other scripts become plain ones, and the 9 would be a fourth
  // character. The 7 came before the input had been tapped.
  EXPECT_EQ(amount->text, "123");
  Type("\b");
  // This place is outside the input and ends the typing, so the 5 is lost.
  Tap({10, 10});
  Type("5");
  EXPECT_EQ(amount->text, "12");
  EXPECT_EQ(Get("Amount/Text")->Find<Label>()->text, "12");
}

TEST_F(WidgetsTest, AListFollowsTheWheelOnlyUnderTheMouse) {
  Load(R"({"name": "List", "UiRect": {"size": [200, 250]}, "ScrollView": {}, "children": [
           {"UiRect": {"anchors": "TopEdge", "size": [0, 2000]}, "Image": {}}]})");
  const auto turnAt = [this](Vec2 place, float notches) {
    hand->act = [=](Input& input) { input.TurnWheel(place, notches); };
    // Three seconds let the list come to rest before its progress is read.
    world.RunFor(3);
    return Get("List")->Find<ScrollView>()->Progress().y;
  };
  // Progress is 1 at the top. The list spans 540 to 740 across the screen, so the wheel at 100
  // does not reach it.
  EXPECT_FLOAT_EQ(turnAt({100, 360}, -2), 1);
  EXPECT_LT(turnAt({640, 360}, -2), 0.95f);
  // Nine notches up are more than the two down, yet the list comes to rest at its top.
  EXPECT_NEAR(turnAt({640, 360}, 9), 1, 0.001f);
}

TEST_F(WidgetsTest, ALongListHasRowsOnlyWhereItIsSeen) {
  Load(R"({"name": "List", "UiRect": {"size": [200, 250]}, "ScrollView": {"content": "./Content"},
           "RecycledList": {"row": "./Content/Row"}, "children": [
           {"name": "Content", "UiRect": {"anchors": "TopEdge"}, "children": [
             {"name": "Row", "off": true, "UiRect": {"anchors": "TopEdge", "size": [0, 100]}}]}]})");
  // Keyed by the row's object: the first callback notes which index it shows, the second removes
  // it when it leaves. A row used again thus appears once, with its latest index.
  std::map<SceneObject*, int> shown;
  Get("List")->Find<RecycledList>()->Show(
      1000, [&](SceneObject& row, int index) { shown[&row] = index; },
      [&](SceneObject& row, int) { shown.erase(&row); });
  const auto indices = [&] {
    std::vector<int> sorted;
    for (const auto& [row, index] : shown) sorted.push_back(index);
    std::sort(sorted.begin(), sorted.end());
    return sorted;
  };
  world.Frame();
  // A view of 250 units cuts rows of 100 at 0, 100 and 200.
  EXPECT_THAT(indices(), ElementsAre(0, 1, 2));
  const Ref<ScrollView> view = Get("List")->Find<ScrollView>();
  view->SetProgress({0, 0});
  world.Frame();
  EXPECT_THAT(indices(), ElementsAre(997, 998, 999));
  // The count includes the row that serves as a pattern. Jumping across a thousand entries must
  // not leave further rows behind.
  EXPECT_LE(Get("List/Content")->childCount(), 5);
  for (const auto& [row, index] : shown)
    EXPECT_NEAR(row->Find<UiRect>()->anchoredPosition().y, index * -100.0f, 0.1f);
}

TEST_F(WidgetsTest, WhatIsTooWideForTheScreenShrinks) {
  Load(R"({"name": "Panel", "UiRect": {"size": [1000, 500]}, "ShrinkToFit": {}})");
  // A panel with room to spare is not enlarged.
  EXPECT_EQ(Get("Panel")->localScale(), (Vec2{1, 1}));
  phone->size = {500, 500};  // 720 units wide
  world.Frame();
  // 720 / 1000 = 0.72. The height of 500 would fit, but it shrinks as well to keep the
  // proportions.
  EXPECT_FLOAT_EQ(Get("Panel")->localScale().x, 0.72f);
  EXPECT_FLOAT_EQ(Get("Panel")->localScale().y, 0.72f);
}

}  // namespace
}  // namespace engine
