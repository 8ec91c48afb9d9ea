/*
 * Runs one set of checks over three ways of sharing a component, then checks where they differ:
 * whether a second instance may exist and how an object made on demand is named. The last test
 * covers a pool of references instead. Each test has its own World, so instances found or created
 * in one do not count in another.
 */
#include <gtest/gtest.h>

#include "core/SceneSingleton.h"
#include "core/Singleton.h"
#include "core/SingletonGame.h"
#include "core/unused/ObjectPooling.h"
#include "engine/LogCapture.h"

namespace game {
namespace {

struct Music : SingletonGame<Music> {};
struct Crowd : SceneSingleton<Crowd> {};
struct Sharing : Singleton<Sharing> {};

template <class T>
struct SingletonTest : testing::Test {
  World world;
};
using Kinds = testing::Types<Music, Crowd, Sharing>;
TYPED_TEST_SUITE(SingletonTest, Kinds);

TYPED_TEST(SingletonTest, IsFoundElseCreatedAndReplacedAfterItsObjectIsGone) {
  SceneObject& placed = this->world.Create("placed");
  TypeParam& first = placed.Add<TypeParam>();
  EXPECT_EQ(&TypeParam::Instance(), &first);
  placed.Destroy();

  // The name, not the address, shows that this is a new object, since the memory of the destroyed
  // one might be used again.
  TypeParam& created = TypeParam::Instance();
  EXPECT_NE(created.object().name, "placed");
  EXPECT_EQ(&TypeParam::Instance(), &created);
  EXPECT_EQ(this->world.template FindAll<TypeParam>().size(), 1u);
}

TYPED_TEST(SingletonTest, ItsFirstUserMayWakeUpBeforeIt) {
  struct User : Component {
    void AtCreation() override { TypeParam::Instance(); }
  };
  // "user" asks for the instance as it is created, yet the result must be the one placed after it.
  // That holds only if the callback finishes before AtCreation runs; otherwise Instance() would
  // make an object of its own and "placed" would be a second one.
  this->world.Build([this] {
    this->world.Create("user").template Add<User>();
    this->world.Create("placed").template Add<TypeParam>();
  });
  EXPECT_EQ(this->world.template FindAll<TypeParam>().size(), 1u);
  EXPECT_EQ(TypeParam::Instance().object().name, "placed");
}

TEST(SingletonsTest, OnlyTheGameKindBearsASecondOne) {
  World world;
  for (const char* name : {"first", "second"}) {
    world.Create(name).Add<Music>();
    world.Create(name).Add<Crowd>();
    world.Create(name).Add<Sharing>();
  }
  EXPECT_EQ(world.FindAll<Music>().size(), 2u);
  EXPECT_EQ(world.FindAll<Crowd>().size(), 1u);
  EXPECT_EQ(world.FindAll<Sharing>().size(), 1u);
  // The component placed first is the one that stays, and the later one gives way.
  EXPECT_EQ(Crowd::Instance().object().name, "first");
}

TEST(SingletonsTest, CreatedObjectsAreNamedAfterTheirClass) {
  World world;
  EXPECT_EQ(Music::Instance().object().name, "(singleton)Music");
  EXPECT_EQ(Crowd::Instance().object().name, "Crowd");
  EXPECT_EQ(Sharing::Instance().object().name, "[Sharing]");
}

TEST(ObjectPoolingTest, HandsOutTheLastStoredLivingObjectOnce) {
  World world;
  int resets = 0;
  ObjectPooling<Music> pool(2, [&resets](const Ref<Music>&) { ++resets; });
  EXPECT_FALSE(pool.New());

  const Ref<Music> a = world.Create("a").Add<Music>();
  const Ref<Music> b = world.Create("b").Add<Music>();
  const Ref<Music> c = world.Create("c").Add<Music>();
  for (const Ref<Music>& object : {a, b, c}) pool.Store(object);
  c->object().Destroy();
  const LogCapture silence;
  pool.Store(a);
  // After a, b and c are stored, c is destroyed and a is stored again. The pool then skips c,
  // gives b and then a, and is empty: the repeated store neither moves a to the top nor adds it
  // twice. The two resets match the two objects handed out.
  EXPECT_EQ(pool.New(), b);
  EXPECT_EQ(pool.New(), a);
  EXPECT_FALSE(pool.New());
  EXPECT_EQ(resets, 2);
}

}  // namespace
}  // namespace game
