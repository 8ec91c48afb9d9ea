/*
 * Builds scenes from JSON held in memory and checks the objects, components, references and events
 * that come out. Load writes the files, makes a SceneFiles from them, loads the scene and runs one
 * frame. Components are described with Boost.Describe, so that names in the JSON find their fields
 * and functions. Mistakes end up in the captured log, while a missing order of scenes throws. The
 * last test reads and writes a plain record by the same kind of description.
 */
#include "engine/data/SceneFiles.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/LogCapture.h"
#include "engine/data/Catalogue.h"

namespace engine {
namespace {

enum class Mood { Calm, Angry };
BOOST_DESCRIBE_ENUM(Mood, Calm, Angry)

struct Guard : Component {
  int health = 10;
  Mood mood = Mood::Calm;
  std::vector<Vec2> path;
  Ref<SceneObject> muzzle;
  Ref<Guard> friendly;
  Bindings died;

  void Heal(int points) { health += points; }

  // A field or function has to be listed here to be reached from a scene. Heal is listed so that
  // events can call "Guard.Heal".
  BOOST_DESCRIBE_CLASS(Guard, (), (health, mood, path, muzzle, friendly, died, Heal), (), ())
};

class SceneFilesTest : public testing::Test {
 protected:
  void SetUp() override {
    Catalogue::Add<Guard>();
    // Static, so it would outlive the test that set it.
    SceneFiles::whenDamaged = nullptr;
  }

  // The order of scenes must be there before SceneFiles is made, because its constructor throws
  // without one.
  void Load(const std::string& scene) {
    files->files["scenes/order.json"] = R"(["Level"])";
    files->files["scenes/Level.json"] = scene;
    world.services.scenes = std::make_shared<SceneFiles>(files);
    world.LoadScene("Level");
    world.Frame();
  }

  std::shared_ptr<MemoryFiles> files = std::make_shared<MemoryFiles>();
  World world{Services{.content = files}};
  std::vector<std::string> log;

 private:
  const LogCapture capture_{log};
};

TEST_F(SceneFilesTest, ObjectsGetTheirFieldsAndReferences) {
  // One refers to Post/Two, which comes later in the text, so references can be settled only when
  // all objects exist. "./Gun" starts at the object itself, other paths at the top of the scene.
  Load(R"({"objects": [
    {"name": "One", "at": [1, 2], "Guard": {"mood": "Angry", "friendly": "Post/Two"}},
    {"name": "Post", "children": [
      {"name": "Two", "off": true, "Guard": {"health": 3, "path": [[0, 1], [2, 3]], "muzzle": "./Gun"},
       "children": [{"name": "Gun"}]}]}
  ]})");
  EXPECT_THAT(log, testing::IsEmpty());
  const Ref<Guard> one = world.Find("One")->Find<Guard>();
  EXPECT_EQ(one->object().position(), (Vec2{1, 2}));
  EXPECT_EQ(one->mood, Mood::Angry);
  EXPECT_EQ(one->health, 10);
  EXPECT_EQ(one->friendly->health, 3);
  EXPECT_EQ(one->friendly->path.at(1), (Vec2{2, 3}));
  EXPECT_EQ(one->friendly->muzzle, world.Find("Post/Two/Gun"));
  EXPECT_FALSE(one->friendly->object().isActive());
}

TEST_F(SceneFilesTest, ATemplateTakesChangesAndIsCopiedWithItsOwnReferences) {
  files->files["templates/Soldier.json"] =
      R"({"tag": "Enemy", "Guard": {"health": 5, "muzzle": "Arm/Gun"},
          "children": [{"name": "Arm", "children": [{"name": "Gun"}]}]})";
  // The object's own entries go over those of the template, so health is 50 instead of 5. "set"
  // reaches children by their path: Arm moves to (0, 1), and Gun, which has no place of its own,
  // goes with it.
  Load(R"({"objects": [{"template": "Soldier", "name": "Boss", "Guard": {"health": 50},
                        "set": {"Arm": {"at": [0, 1]}}}]})");
  EXPECT_THAT(log, testing::IsEmpty());
  const Ref<Guard> boss = world.Find("Boss")->Find<Guard>();
  EXPECT_EQ(boss->health, 50);
  EXPECT_EQ(boss->object().tag, "Enemy");
  EXPECT_EQ(boss->muzzle, world.Find("Boss/Arm/Gun"));
  EXPECT_EQ(boss->muzzle->position(), (Vec2{0, 1}));

  // A change made during play, which the copy must not take over: it gets the 50 written in the
  // scene.
  boss->health = 1;
  const Ref<Guard> copy = Clone(boss);
  EXPECT_EQ(copy->health, 50);
  EXPECT_EQ(copy->muzzle, copy->object().Child("Arm/Gun"));
  // The change for Boss did not touch the template itself.
  EXPECT_EQ(CreateFromTemplate("Soldier")->Find<Guard>()->health, 5);
}

TEST_F(SceneFilesTest, ACopyKeepsReferencesToWhatStandsOutside) {
  Load(R"({"objects": [
    {"name": "Pool", "children": [{"name": "Bullet", "Guard": {"friendly": "Pool/Bullet", "muzzle": "Gun"}}]},
    {"name": "Gun"}]})");
  // A reference to the copied object itself turns to the copy, while one to an object outside the
  // copied part still means the same object.
  const Ref<Guard> copy = Clone(world.Find("Pool/Bullet")->Find<Guard>());
  EXPECT_NE(copy, world.Find("Pool/Bullet")->Find<Guard>());
  EXPECT_EQ(copy->friendly, copy);
  EXPECT_EQ(copy->muzzle, world.Find("Gun"));
}

TEST_F(SceneFilesTest, EventsCallOperationsWithTheWrittenOrTheirOwnValue) {
  Load(R"({"objects": [{"name": "Medic", "Guard": {"died": [
      {"to": ".", "call": "Guard.Heal", "with": 7}, {"to": "Medic", "call": "Guard.Heal"}]}}]})");
  EXPECT_THAT(log, testing::IsEmpty());
  const Ref<Guard> medic = world.Find("Medic")->Find<Guard>();
  // The first call uses its written 7, the second has none and takes the event's 3, so health is
  // 10 + 7 + 3 = 20.
  medic->died(3.0f);
  EXPECT_EQ(medic->health, 20);
}

TEST_F(SceneFilesTest, MistakesAreNamedAndOnlyWhatIsWholeStarts) {
  // The messages about the fields of B come after those about Ghost, which stands later in the
  // text, since fields are filled once all objects are read. A close known name is offered in
  // brackets.
  Load(R"({"objects": [
    {"name": "A", "Gaurd": {}, "lair": "Enemy"},
    {"name": "B", "Guard": {"helth": 2, "mood": "Sad", "health": 4, "muzzle": "Nowhere"}},
    {"template": "Ghost"},
    {"name": "C", "Guard": {}}]})");
  EXPECT_THAT(
      log,
      testing::ElementsAre(
          "Level: A: Gaurd: unknown component (Guard?)", "Level: A: lair: unknown entry (layer?)",
          "there is no TemplateFile \"Ghost\"", "Level: the scene lacks template \"Ghost\"",
          "Level: B (Guard): unknown field \"helth\" (health?)",
          "Level: B (Guard): mood: there is no Mood \"Sad\"",
          "Level: B (Guard): muzzle: there is no SceneObject at \"Nowhere\""));
  // One wrong entry is enough to leave out the whole Guard, though its health of 4 was fine. C has
  // no mistake and starts.
  EXPECT_FALSE(world.Find("B")->Find<Guard>());
  EXPECT_TRUE(world.Find("C")->Find<Guard>());
}

TEST_F(SceneFilesTest, AFileCutInHalfGivesAnEmptySceneAndAMessage) {
  // Loading must not throw here; the message names the file and the scene stays empty.
  Load(R"({"objects": [{"name": "A", )");
  EXPECT_THAT(log, testing::ElementsAre(testing::StartsWith("scenes/Level.json: ")));
  EXPECT_FALSE(world.Find("A"));
}

TEST_F(SceneFilesTest, WithoutTheOrderOfScenesNothingBegins) {
  // A scene is present, so what fails below is the order alone.
  files->files["scenes/BossModePlay.json"] = R"({"objects": []})";
  // An order that breaks off and one that lists no scene are refused alike.
  for (const char* order : {"", "[", "[]"}) {
    files->files["scenes/order.json"] = order;
    EXPECT_THROW(SceneFiles{files}, DataError) << order;
  }
}

struct Row {
  int HP = 1;
  float Speed = 2;
  std::vector<std::string> prices;
};
BOOST_DESCRIBE_STRUCT(Row, (), (HP, Speed, prices))

TEST(FieldsTest, TablesMatchKeysInAnyCaseAndIgnoreUnknownOnes) {
  // "hp" fills HP and "Prices" fills prices, "colour" is passed over, and Speed keeps its 2. The
  // comma in "1,50" does not split the text.
  const Row row = ReadRecord<Row>(R"({"hp": 30, "colour": "red", "Prices": ["1,50"]})", "table");
  EXPECT_EQ(row.HP, 30);
  EXPECT_EQ(row.Speed, 2);
  EXPECT_EQ(row.prices.at(0), "1,50");

  Json json;
  // HP is left out because it equals the 1 of a new Row. Keys are written as the fields are
  // spelled.
  WriteValue(json, Row{.Speed = 0.1f, .prices = {"1,50"}});
  EXPECT_EQ(json.dump(), R"({"Speed":0.1,"prices":["1,50"]})") << "only what a new row has not";
}

}  // namespace
}  // namespace engine
