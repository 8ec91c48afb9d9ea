// A busy frame of play, not drawn, beside a bare Box2D world that steps as many bodies.
#include <benchmark/benchmark.h>
#include <box2d/box2d.h>

#include "Allocations.h"
#include "BareFrame.h"
#include "FrameTimes.h"
#include "engine/World.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/skeleton/Skeleton.h"

namespace engine {
namespace {

// Times a frame of the engine's world full of soldiers, bullets and effects, and a frame of a
// plain b2World with the same numbers of soldiers and bullets. Both take sizes and starting places
// from the constants here and from PlaceOf, so a change to these reaches both. BusyFrame also
// counts allocations per frame and checks that bullets really hit something; BareBox2D leaves its
// mean frame time in bareFrame.
constexpr int kSoldiers = 60;
constexpr int kBullets = 300;
constexpr int kEffects = 100;
constexpr float kHalfWidth = 12;  // world units to both sides, of which the camera sees a half
constexpr Vec2 kSoldierSize{0.6f, 1.3f};
constexpr float kBulletRadius = 0.1f;
// BareBox2D uses these values as bit positions, so the ground gets category 1, soldiers 2 and
// bullets 4.
enum Layer { kGround, kSoldier, kBullet };

// Where things of a kind start: evenly over the place, at different heights.
Vec2 PlaceOf(int number, int count, float lowest, float highest) {
  const float across = static_cast<float>(number) / static_cast<float>(count);
  // 7 and 10 share no factor, so ten neighbours get ten different heights before the pattern
  // repeats: 0, 7, 4, 1, 8 and so on. Dividing by 9 brings them to 0 through 1.
  const float up = static_cast<float>(number * 7 % 10) / 9;
  return {Lerp(-kHalfWidth, kHalfWidth, across), Lerp(lowest, highest, up)};
}

// Goes back and forth over the place, like a patrol.
struct Patrol : Component {
  float speed = 2;
  void EachFrame() override {
    Vec2 place = object().position();
    place.x += speed * FrameTime();
    if (std::abs(place.x) > kHalfWidth) {
      speed = -speed;
      // The result of Find is used unchecked, so an object with a Patrol needs a Skeleton too;
      // AddSoldier adds both.
      object().Find<Skeleton>()->flipX = speed < 0;
    }
    object().SetPosition(place);
  }
};

// Flies through everything and starts again at the other end.
struct Flight : Component {
  float speed = 10;
  int hits = 0;
  void EachFrame() override {
    Vec2 place = object().position();
    place.x += speed * FrameTime();
    // At 10 units a second the 24 units across take 2.4 s, so a bullet keeps meeting the soldiers
    // however long the benchmark runs.
    if (place.x > kHalfWidth) place.x = -kHalfWidth;
    object().SetPosition(place);
  }
  void TriggerEntered(Collider&) override { ++hits; }
};

void AddGround(World& world) {
  SceneObject& ground = world.Create("Ground");
  ground.SetLayer(kGround);
  ground.Add<EdgeCollider>().path = {{-kHalfWidth, 0}, {kHalfWidth, 0}};
}

void AddSoldier(World& world, int number) {
  SceneObject& soldier = world.Create("Soldier");
  soldier.SetLayer(kSoldier);
  soldier.SetPosition(PlaceOf(number, kSoldiers, 0, 0));
  soldier.Add<Body>().isRotationFrozen = true;
  BoxCollider& box = soldier.Add<BoxCollider>();
  box.size = kSoldierSize;
  box.offset = {0, kSoldierSize.y / 2};
  Skeleton& skeleton = soldier.Add<Skeleton>();
  skeleton.data = world.resources.Load<SkeletonData>("Enemy/EnemyAkm");
  skeleton.Play(0, "Walk1", /*isLooping=*/true);
  skeleton.Play(1, "Attack_Akm", /*isLooping=*/true);
  soldier.Add<Patrol>();
}

void AddBullet(World& world, int number) {
  SceneObject& bullet = world.Create("Bullet");
  bullet.SetLayer(kBullet);
  bullet.SetPosition(PlaceOf(number, kBullets, 0.3f, 5));
  Body& body = bullet.Add<Body>();
  body.type = Body::Type::Kinematic;
  CircleCollider& circle = bullet.Add<CircleCollider>();
  circle.radius = kBulletRadius;
  circle.isTrigger = true;
  bullet.Add<Flight>();
}

void AddEffect(World& world, int number) {
  SceneObject& effect = world.Create("Effect");
  effect.SetPosition(PlaceOf(number, kEffects, 0, 5));
  ParticleSystem& sparks = effect.Add<ParticleSystem>();
  sparks.sprite = world.resources.Load<Sprite>("Map1/stones");
  sparks.loops = true;
  sparks.rate = 20;
  sparks.lifetime = {0.3f, 0.5f};
  sparks.spread = 180;
}

void BusyFrame(benchmark::State& state) {
  World world(Services{.content = OpenContent()});
  // With these two pairs off, soldiers pass through each other and bullets ignore bullets, which
  // leaves bullets against soldiers as the contacts that count. The mask in BareBox2D does the
  // same.
  world.layers.SetTouch(kSoldier, kSoldier, false);
  world.layers.SetTouch(kBullet, kBullet, false);
  world.Create("Camera").Add<Camera>();
  AddGround(world);
  for (int i = 0; i < kSoldiers; ++i) AddSoldier(world, i);
  for (int i = 0; i < kBullets; ++i) AddBullet(world, i);
  for (int i = 0; i < kEffects; ++i) AddEffect(world, i);
  // Runs before the count is taken, so that what the world allocates while it gets going is not
  // charged to the measured frames.
  world.RunFor(5);

  const long before = allocations;
  for (auto _ : state) world.Frame();
  // kAvgIterations divides the total by the number of iterations: 50 allocations in 1000 frames
  // show as 0.05.
  state.counters["allocations"] = benchmark::Counter(static_cast<double>(allocations - before),
                                                     benchmark::Counter::kAvgIterations);
  int hits = 0;
  for (const Ref<Flight>& bullet : world.FindAll<Flight>()) hits += bullet->hits;
  // Without a single hit the bullets met nobody, and the time would say nothing about a fight;
  // such a run is marked as an error.
  if (hits == 0 || Log::guardsCaught > 0) state.SkipWithError("this was no battle");
}
BENCHMARK(BusyFrame)->Unit(benchmark::kMicrosecond);

void BareBox2D(benchmark::State& state) {
  b2World world({0, Physics::kGravity});
  const auto add = [&](b2BodyType type, Vec2 place, float speed, const b2Shape& shape,
                       Layer layer) {
    b2BodyDef def;
    def.type = type;
    def.position = {place.x, place.y};
    def.linearVelocity = {speed, 0};
    def.fixedRotation = true;
    b2FixtureDef fixture;
    fixture.shape = &shape;
    fixture.density = 1;
    fixture.friction = 0;
    // A sensor reports overlaps but pushes nothing, like the trigger colliders of BusyFrame.
    fixture.isSensor = layer == kBullet;
    fixture.filter.categoryBits = 1 << layer;
    // Everything but the ground leaves out its own layer: for soldiers, bit 1 is cleared and the
    // mask is 0xfffd. The cast cuts the int that ~ yields down to 16 bits.
    fixture.filter.maskBits = layer == kGround ? 0xffff : static_cast<std::uint16_t>(~(1 << layer));
    // Box2D clones the shape into the fixture, so one local shape can serve all bodies of its
    // kind.
    world.CreateBody(&def)->CreateFixture(&fixture);
  };
  b2EdgeShape ground;
  ground.SetOneSided({-1000, 1}, {-999, 0}, {999, 0}, {1000, 1});
  add(b2_staticBody, {}, 0, ground, kGround);
  b2PolygonShape soldier;
  // SetAsBox takes half sizes, and the centre is moved up by half the height, so the box reaches
  // from 0 to 1.3 above the body's position.
  soldier.SetAsBox(kSoldierSize.x / 2, kSoldierSize.y / 2, {0, kSoldierSize.y / 2}, 0);
  for (int i = 0; i < kSoldiers; ++i)
    add(b2_dynamicBody, PlaceOf(i, kSoldiers, 0, 0), 2, soldier, kSoldier);
  b2CircleShape bullet;
  bullet.m_radius = kBulletRadius;

  for (int i = 0; i < kBullets; ++i)
    add(b2_kinematicBody, PlaceOf(i, kBullets, 0.3f, 5), 10, bullet, kBullet);

  float due = 0;
  const double start = TimeOf();
  for (auto _ : state) {
    // What is left of a frame is carried over to the next. If a frame lasted 3 and a step 2, the
    // first frame would make one step and keep 1, the second would make two and keep 0.
    for (due += kFrameTime; due >= kPhysicsStep; due -= kPhysicsStep)
      world.Step(kPhysicsStep, 8, 3);
    // The list holds soldiers as well as bullets, so here soldiers also start again at the left
    // instead of turning round. SetTransform leaves the velocity as it is.
    for (b2Body* body = world.GetBodyList(); body; body = body->GetNext())
      if (body->GetPosition().x > kHalfWidth)
        body->SetTransform({-kHalfWidth, body->GetPosition().y}, 0);
  }
  // The library may call this function several times with growing iteration counts; each call
  // overwrites the figure, so the last one stays.
  bareFrame = (TimeOf() - start) / static_cast<double>(state.iterations());
}
BENCHMARK(BareBox2D)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace engine

// Defines main for the whole program, so it may stand in one source file only. The other
// benchmarks register themselves through BENCHMARK before main starts.
BENCHMARK_MAIN();
