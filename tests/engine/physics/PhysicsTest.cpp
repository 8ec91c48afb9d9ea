/*
 * Drives the physics world directly, one fixed step at a time, and checks motion, contacts, layers
 * and queries. Tests build colliders with the Make helpers, turn them into bodies with AddBody and
 * move them by velocity or by setting a position. Diary sits on an object and notes each contact
 * it is told of, so the order of its lines shows the order of events. Positions set between steps
 * are noticed as contacts in the next Step, whereas the queries see them at once.
 */
#include "engine/physics/Physics.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr float kSkin = 0.02f;  // Box2D lets solid things rest this near to each other

// Writes down what it is told: "+Zone" entered, "=Zone" held, "-Zone" left, "*Floor" and "/Floor"
// for solid contacts.
struct Diary : Component {
  std::vector<std::string> lines;
  std::function<void(Collider&)> whenEntered = [](Collider&) {};
  float speed = 0;
  Vec2 normal;

  void TriggerEntered(Collider& other) override {
    lines.push_back("+" + other.object().name);
    whenEntered(other);
  }
  void TriggerHeld(Collider& other) override { lines.push_back("=" + other.object().name); }
  void TriggerLeft(Collider& other) override { lines.push_back("-" + other.object().name); }
  void Collided(const Collision& collision) override {
    lines.push_back("*" + collision.other.object().name);
    speed = collision.speed;
    normal = collision.normal;
  }
  void CollisionEnded(Collider& other) override { lines.push_back("/" + other.object().name); }

  // Hands over the lines and empties the diary, so that the next check sees only what came after.
  std::vector<std::string> Take() { return std::exchange(lines, {}); }
};

class PhysicsTest : public testing::Test {
 protected:
  template <class Shape = BoxCollider>
  Shape& Make(const std::string& name, Vec2 position) {
    SceneObject& object = world.Create(name);
    object.SetPosition(position);
    return object.Add<Shape>();
  }
  BoxCollider& MakeTrigger(const std::string& name, Vec2 position) {
    BoxCollider& box = Make(name, position);
    box.isTrigger = true;
    return box;
  }
  BoxCollider& MakeFloor(Vec2 position, Vec2 size) {
    BoxCollider& floor = Make("Floor", position);
    floor.size = size;
    return floor;
  }
  static Body& AddBody(Collider& collider, Body::Type type) {
    Body& body = collider.object().Add<Body>();
    body.type = type;
    return body;
  }
  void Step() { physics.Step(kPhysicsStep); }
  void StepFor(float seconds) {
    // Half a step of margin keeps rounding from changing the number of steps.
    for (float left = seconds; left > kPhysicsStep / 2; left -= kPhysicsStep) Step();
  }
  std::vector<std::string> Names(const Found<Ref<Collider>>& found) {
    std::vector<std::string> names;
    for (const Ref<Collider>& collider : found) names.push_back(collider->object().name);
    // Sorted, so that the checks do not depend on the order in which colliders are found.
    std::sort(names.begin(), names.end());
    return names;
  }

  World world;
  Physics& physics = world.Get<Physics>();
};

TEST_F(PhysicsTest, BodiesFallLandAndTellHowTheyMet) {
  MakeFloor({0, 0}, {10, 1});
  BoxCollider& box = Make("Box", {0, 6});
  Body& body = AddBody(box, Body::Type::Dynamic);
  Diary& diary = box.object().Add<Diary>();
  StepFor(0.5f);
  EXPECT_NEAR(body.velocity.y, Physics::kGravity * 0.5f, 0.01f);
  // The plain formula for a fall, g * t * t / 2; the tolerance makes room for the error of moving
  // in steps.
  EXPECT_NEAR(box.object().position().y, 6 + Physics::kGravity * 0.5f * 0.5f / 2, 0.1f);

  StepFor(2);
  // The floor's top is at 0.5 and the box is 1 high, so its middle rests at 1, a fall of 5 units
  // that also gives the speed expected below.
  EXPECT_NEAR(box.object().position().y, 1, kSkin);
  EXPECT_THAT(diary.lines, ElementsAre("*Floor"));
  EXPECT_NEAR(diary.speed, std::sqrt(2 * 5 * -Physics::kGravity), 0.3f);
  EXPECT_NEAR(diary.normal.y, 1, 1e-3f);

  box.object().SetPosition({0, 3});
  Step();
  EXPECT_EQ(diary.lines.back(), "/Floor");
}

TEST_F(PhysicsTest, ANewPositionKeepsTheVelocityAndANewTypeTakesHold) {
  BoxCollider& box = Make("Box", {0, 0});
  Body& body = AddBody(box, Body::Type::Dynamic);
  body.gravityScale = 0;
  body.velocity = {5, 0};
  Step();
  box.object().SetPosition({100, 3});
  Step();
  // The jump to a new place counts as no motion: only one step at the old speed of 5 is added to
  // it.
  EXPECT_NEAR(box.object().position().x, 100 + 5 * kPhysicsStep, 1e-3f);
  EXPECT_EQ(body.velocity, (Vec2{5, 0}));

  body.type = Body::Type::Static;
  const Vec2 before = box.object().position();
  Step();
  EXPECT_EQ(box.object().position(), before);
  EXPECT_EQ(body.velocity, Vec2{});

  body.type = Body::Type::Dynamic;
  body.mass = 2;
  body.ApplyImpulse({6, 0});
  body.ApplyForce({0, 2 / kPhysicsStep});
  body.ApplySpinImpulse(1);
  Step();
  // With mass 2, the impulse of 6 gives 3 along x. The force acts for one step, which makes an
  // impulse of 2 and so 1 along y.
  EXPECT_EQ(body.velocity, (Vec2{3, 1}));
  // 1 / (2 / 6) is 3 radians per second before the conversion.
  EXPECT_NEAR(body.spin, 1 / (2.0f / 6) / kDegrees, 1);  // a square's inertia is mass / 6
}

TEST_F(PhysicsTest, ABodySlidesOverTheSeamsOfTheGround) {
  EdgeCollider& ground = Make<EdgeCollider>("Ground", {0, 0});
  // Lays the ground in pieces of half a unit, from -0.5 to 10, so that the box crosses many
  // joints.
  for (int x = -1; x <= 20; ++x) ground.path.push_back({x * 0.5f, 0});
  BoxCollider& box = Make("Box", {0, 0.5f});
  Body& body = AddBody(box, Body::Type::Dynamic);
  body.isRotationFrozen = true;
  Diary& diary = box.object().Add<Diary>();
  for (int i = 0; i < 100; ++i) {
    // Set anew before each step, so friction cannot add up and a drop below 3.5 must come from a
    // single bump.
    body.velocity.x = 4;
    Step();
    ASSERT_GT(body.velocity.x, 3.5f) << "a false wall at x " << box.object().position().x;
  }
  // One entry for the whole slide: going from piece to piece does not end the contact and begin
  // another.
  EXPECT_THAT(diary.lines, ElementsAre("*Ground"));
}

TEST_F(PhysicsTest, AOneWayPlatformStopsOnlyWhatComesDown) {
  BoxCollider& platform = MakeFloor({0, 2}, {4, 0.3f});
  platform.isOneWay = true;
  BoxCollider& box = Make("Box", {0, 0});
  Body& body = AddBody(box, Body::Type::Dynamic);
  Diary& diary = box.object().Add<Diary>();
  body.velocity = {0, 9};
  StepFor(0.5f);
  EXPECT_GT(box.object().position().y, 3);
  // The box has passed up through the platform by now, and that must not be told as a contact.
  EXPECT_THAT(diary.lines, IsEmpty());
  StepFor(1.5f);
  // The platform's top is at 2.15, and half the box is 0.5.
  EXPECT_NEAR(box.object().position().y, 2.65f, kSkin);
  EXPECT_THAT(diary.lines, ElementsAre("*Floor"));
}

// Nearly everything is moved by position: each pair with a trigger and a body must be noticed.
TEST_F(PhysicsTest, TriggersTellBothSidesWhateverTheBodiesAre) {
  using enum Body::Type;
  for (const Body::Type type : {Dynamic, Kinematic, Static}) {
    SCOPED_TRACE(static_cast<int>(type));
    BoxCollider& zone = MakeTrigger("Zone", {5, 0});
    BoxCollider& box = Make("Box", {0, 0});
    // No gravity, so that the dynamic box stays where it is put, like the others.
    AddBody(box, type).gravityScale = 0;
    Diary& ofZone = zone.object().Add<Diary>();
    Diary& ofBox = box.object().Add<Diary>();
    Step();
    EXPECT_THAT(ofZone.lines, IsEmpty());
    // At 5.5 the box overlaps the zone, and at 7 it is clear of it. Two steps at each place give
    // one entry, one hold and one exit, and show that the exit is not told again.
    box.object().SetPosition({5.5f, 0});
    Step();
    Step();
    box.object().SetPosition({7, 0});
    Step();
    Step();
    EXPECT_THAT(ofZone.Take(), ElementsAre("+Box", "=Box", "-Box"));
    EXPECT_THAT(ofBox.Take(), ElementsAre("+Zone", "=Zone", "-Zone"));
    // Both go, so that the next type of body does not meet leftovers.
    zone.object().Destroy();
    box.object().Destroy();
  }
}

TEST_F(PhysicsTest, ContactsOfAChildAreToldToTheBodyToo) {
  MakeTrigger("Zone", {0, 0});
  SceneObject& soldier = world.Create("Soldier");
  soldier.Add<Body>().type = Body::Type::Kinematic;
  Diary& diary = soldier.Add<Diary>();
  // The collider is on the child and the body on its parent, whose diary must hear of the contact.
  world.Create("Hand", soldier).Add<CircleCollider>();
  Step();
  EXPECT_THAT(diary.lines, ElementsAre("+Zone"));
}

TEST_F(PhysicsTest, SwitchingOffInsideEndsTheContactAndSwitchingOnBeginsItAnew) {
  BoxCollider& zone = MakeTrigger("Zone", {0, 0});
  BoxCollider& box = Make("Box", {0, 0});
  AddBody(box, Body::Type::Kinematic);
  Diary& ofZone = zone.object().Add<Diary>();
  Diary& ofBox = box.object().Add<Diary>();
  Step();

  // Both happen between two steps, yet the contact must end and begin again and not simply go on.
  zone.Switch(false);
  zone.Switch(true);
  Step();
  EXPECT_THAT(ofZone.Take(), ElementsAre("+Box", "-Box", "+Box"));
  EXPECT_THAT(ofBox.Take(), ElementsAre("+Zone", "-Zone", "+Zone"));

  // An object out of the pool hears nothing of its last life.
  box.object().Switch(false);
  box.object().Switch(true);
  Step();
  // The zone stayed on and hears the box leave; the box was off itself, so its own diary has no
  // "-Zone".
  EXPECT_THAT(ofZone.Take(), ElementsAre("-Box", "+Box"));
  EXPECT_THAT(ofBox.Take(), ElementsAre("+Zone"));

  zone.object().Destroy();
  // Told by Destroy itself, before any step, and not repeated by the step that follows.
  EXPECT_THAT(ofBox.Take(), ElementsAre("-Zone"));
  Step();
  EXPECT_THAT(ofBox.lines, IsEmpty());
}

TEST_F(PhysicsTest, HandlersMaySwitchOffSpawnAndAsk) {
  BoxCollider& bullet = MakeTrigger("Bullet", {0, 0});
  AddBody(bullet, Body::Type::Kinematic);
  Diary& ofBullet = bullet.object().Add<Diary>();
  std::vector<Diary*> targets;
  for (const char* name : {"First", "Second"}) {
    BoxCollider& target = Make(name, {0, 0});
    AddBody(target, Body::Type::Kinematic);
    targets.push_back(&target.object().Add<Diary>());
  }
  size_t seen = 0;
  ofBullet.whenEntered = [&](Collider& other) {
    // Changes a body, adds a new one and asks a question, all while the step is still telling its
    // contacts.
    other.object().Find<Body>()->type = Body::Type::Static;
    BoxCollider& spark = MakeTrigger("Spark", {0, 0});
    spark.object().Add<Body>();
    seen = physics.FindAt({0, 0}).size();
    bullet.object().Switch(false);
  };
  Step();
  // The bullet, both targets and the spark made a moment ago.
  EXPECT_EQ(seen, 4u);
  // Both targets overlapped the bullet, but the first one's handler switched it off, so the second
  // contact is dropped on both sides.
  EXPECT_THAT(ofBullet.lines, ElementsAre("+First"));
  EXPECT_THAT(targets[1]->lines, IsEmpty()) << "the bullet was gone by then";
}

TEST_F(PhysicsTest, LayersDecideWhoMeetsAndMayChange) {
  BoxCollider& floor = MakeFloor({0, 0}, {10, 1});
  BoxCollider& box = Make("Box", {0, 1});
  AddBody(box, Body::Type::Dynamic);
  floor.object().SetLayer(12);
  box.object().SetLayer(22);
  StepFor(0.5f);
  EXPECT_NEAR(box.object().position().y, 1, kSkin);

  // The box already rests on the floor here, so the change has to reach a contact that exists and
  // let the box fall.
  world.layers.SetTouch(12, 22, false);
  StepFor(0.5f);
  EXPECT_LT(box.object().position().y, 0.5f);
}

TEST_F(PhysicsTest, RaysSeeTheMaskedLayersNearestFirst) {
  Make("Near", {2, 0}).object().SetLayer(3);
  MakeTrigger("Zone", {4, 0});
  Make<CircleCollider>("Far", {6, 0}).object().SetLayer(5);
  MakeTrigger("Ghost", {1, 0}).object().SetLayer(2);
  world.layers.Hide(2);

  std::vector<std::string> names;
  // The direction is 3 long, but distance is counted in units. The ghost is nearest of all and is
  // left out because its layer is hidden.
  for (const RayHit& hit : physics.CastRayThrough({0, 0}, {3, 0}, 100))
    names.push_back(hit.collider->object().name);
  EXPECT_THAT(names, ElementsAre("Near", "Zone", "Far"));

  const std::optional<RayHit> hit = physics.CastRay({0, 0.1f}, {1, 0}, 100, LayerMask::Of(5));
  ASSERT_TRUE(hit);
  EXPECT_EQ(hit->collider->object().name, "Far");
  // At height 0.1 a circle of radius 0.5 round x = 6 begins at 6 - sqrt(0.25 - 0.01), about 5.51.
  EXPECT_NEAR(hit->distance, 5.51f, 0.01f);
  EXPECT_NEAR(hit->point.x, 5.51f, 0.01f);
  EXPECT_LT(hit->normal.x, -0.9f);
  EXPECT_FALSE(physics.CastRay({0, 0}, {1, 0}, 5, LayerMask::Of(5)));

  const std::optional<RayHit> inside = physics.CastRay({2.2f, 0}, {1, 0}, 100);
  EXPECT_EQ(inside->collider->object().name, "Near");
  // A ray that starts inside a collider hits it at once.
  EXPECT_EQ(inside->distance, 0);
}

TEST_F(PhysicsTest, AreasFindWhatTheyTouchAsItStandsNow) {
  BoxCollider& box = Make("Box", {0, 0});
  CircleCollider& ball = Make<CircleCollider>("Ball", {3, 0});
  // Both shapes are exactly 1 away from the middle of the circle, so 0.9 reaches neither and 1.1
  // reaches both.
  EXPECT_THAT(Names(physics.FindInCircle({1.5f, 0}, 0.9f)), IsEmpty());
  EXPECT_THAT(Names(physics.FindInCircle({1.5f, 0}, 1.1f)), ElementsAre("Ball", "Box"));
  // Lying flat at height 1, this strip would miss the box, whose top is at 0.5; turned by 45
  // degrees it runs through the upper left corner.
  EXPECT_THAT(Names(physics.FindInBox({0, 1}, {2, 0.1f}, 45)), ElementsAre("Box"));
  EXPECT_THAT(Names(physics.FindAt({2.6f, 0})), ElementsAre("Ball"));
  EXPECT_FALSE(box.Touches(ball));
  // No step follows: queries must work with the new position straight away. The ball now reaches
  // from 0.4, inside the box's edge at 0.5.
  ball.object().SetPosition({0.9f, 0});
  EXPECT_TRUE(box.Touches(ball));
  EXPECT_THAT(Names(physics.FindTouching(box)), ElementsAre("Ball"));
  ball.Switch(false);
  EXPECT_FALSE(box.Touches(ball));
}

TEST_F(PhysicsTest, ShapesFollowScaleMirrorTurnAndNewSizes) {
  SceneObject& tank = world.Create("Tank");
  tank.Add<Body>().type = Body::Type::Kinematic;
  SceneObject& gun = world.Create("Gun", tank);
  gun.SetLocalPosition({2, 0});
  BoxCollider& barrel = gun.Add<BoxCollider>();
  barrel.offset = {1, 0};
  tank.SetLocalScale({-1, 2});
  // The barrel's middle is at 2 + 1 = 3, mirrored to -3; it keeps its width of 1, and its height
  // doubles to 2.
  EXPECT_EQ(barrel.bounds(), (Rect{{-3.5f, -1}, {-2.5f, 1}}));
  EXPECT_EQ(physics.FindAt({-3, 0.9f}).size(), 1u);
  EXPECT_EQ(physics.FindAt({3, 0}).size(), 0u);

  tank.SetRotation(90);
  // A quarter turn takes (-3, 0) to (0, -3).
  EXPECT_EQ(physics.FindAt({0, -3}).size(), 1u);

  barrel.size = {4, 1};
  Step();
  // The longer barrel reaches from 1 to 5 below the tank, so 4.9 is now inside.
  EXPECT_EQ(physics.FindAt({0, -4.9f}).size(), 1u);

  // A scale of zero leaves no shape to build; the collider must then simply not be found.
  tank.SetLocalScale({0, 0});
  Step();
  EXPECT_EQ(physics.FindAt({0, 0}).size(), 0u);
}

}  // namespace
}  // namespace engine
