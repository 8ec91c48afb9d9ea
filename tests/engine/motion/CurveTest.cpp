/*
 * Holds easings and keyed curves to their shape: where they start and end, that they do not jump,
 * and that they stay between their keys. Curves are built straight from keys or read from JSON,
 * which can also say how a curve goes on outside its keys.
 */
#include "engine/motion/Curve.h"

#include <gtest/gtest.h>

#include "engine/data/Fields.h"

namespace engine {
namespace {

TEST(EaseTest, EveryKindGoesFromZeroToOneWithoutJumps) {
  for (int kind = 0; kind <= static_cast<int>(Ease::Bounce); ++kind) {
    const auto at = [kind](float t) { return Eased(static_cast<Ease>(kind), t); };
    EXPECT_NEAR(at(0), 0, 1e-6f) << kind;
    EXPECT_NEAR(at(1), 1, 1e-6f) << kind;
    // Less than 0.08 of change per 0.01 of time allows a slope of up to 8, so a steep ease passes
    // and a break between two pieces fails.
    for (float t = 0; t < 1; t += 0.01f)
      EXPECT_LT(std::abs(at(t + 0.01f) - at(t)), 0.08f) << kind << " at " << t;
  }
}

TEST(CurveTest, PassesThroughItsKeysAndStaysBetweenThem) {
  const Curve curve({{1, 0}, {2, 4}, {2.1f, 4.5f}, {5, 1}});
  for (const Vec2 key : {Vec2{1, 0}, Vec2{2, 4}, Vec2{2.1f, 4.5f}, Vec2{5, 1}})
    EXPECT_FLOAT_EQ(curve.At(key.x), key.y);
  float before = 0;
  for (float time = 0; time < 2.1f; time += 0.01f) {
    EXPECT_GE(curve.At(time), before - 1e-5f);
    before = curve.At(time);
  }
  for (float time = 2.1f; time < 9; time += 0.01f) EXPECT_LE(curve.At(time), 4.5f);
  EXPECT_EQ(curve.At(0), 0);
  EXPECT_EQ(curve.At(99), 1);
  EXPECT_FLOAT_EQ(Curve({{0, 0}, {2, 1}}).At(0.5f), 0.25f);
}

TEST(CurveTest, IsReadFromPairsAndGoesOnAsItSays) {
  struct Case {
    const char* json;
    float time;
    float value;
  };
  // The keys span 1, so at 3.25 Repeat reads the curve at 0.25 and gives 2, while BackAndForth at
  // 3 is just ending a forward pass and gives 8.
  for (const Case& c : {Case{"[[0, 0], [1, 8]]", 3.25f, 8},
                        Case{R"({"keys": [[0, 0], [1, 8]], "loop": "Repeat"})", 3.25f, 2},
                        Case{R"({"keys": [[0, 0], [1, 8]], "loop": "BackAndForth"})", 3, 8},
                        Case{R"({"keys": [[0, 0], [1, 8]], "loop": "BackAndForth"})", -2, 0}})
    EXPECT_FLOAT_EQ(ReadRecord<Curve>(c.json, "curve").At(c.time), c.value) << c.json;
  EXPECT_THROW(ReadRecord<Curve>("[[1, 0], [1, 8]]", "curve"), DataError);
}

}  // namespace
}  // namespace engine
