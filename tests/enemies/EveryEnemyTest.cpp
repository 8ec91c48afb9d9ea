// What holds for every row of the table of kinds, tried on the real soldier with his real weapons.
#include <gmock/gmock.h>

#include <algorithm>
#include <map>
#include <set>

#include "enemies/BaseEnemy.h"
#include "enemies/IIce.h"
#include "enemies/Infantry.h"
#include "enemies/boxes/BoxBoss1_3.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/skeleton/Skeleton.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "tests/engine/CleanLog.h"
#include "tools/ProvingGround.h"
#include "weapons/projectiles/BombManager.h"
#include "weapons/projectiles/BulletManager.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

// Googletest finds this through the namespace of `EnemyKind`, so it stays outside the unnamed one.
// The suite also takes its test names from it, so names in the table have to be unique and made of
// letters, digits and underscores.
void PrintTo(const EnemyKind& kind, std::ostream* out) { *out << kind.name; }

namespace {

// How a kind departs from the rule. The defaults describe the ordinary enemy, so a kind without a
// row below is held to every check in full.
struct Exception {
  bool shrugsOffBlades = false;  // besides those that fly
  bool shrugsOffIce = false;     // besides those that are no `IIce`
  int kills = 1;                 // of the player's, that its death counts as
  // Its object stays active after death, so `IsThere` goes by the state instead.
  bool leavesWreck = false;
  // How far to the side of the enemy the soldier stands when he swings.
  float bladeFrom = 0.4f;        // units
  std::set<std::string> safeIn;  // clips in which nothing hurts it
  bool isHarmless = false;
  bool isUntouchable = false;
  // The damage goes to a box among its children, which `Victim` looks up.
  bool isHitThroughBox = false;
};

// Keys have to match `EnemyKind::name` letter for letter, or the kind is tested with the defaults.
const std::map<std::string_view, Exception> kExceptions = {
    {"BugBomb", {.kills = 0, .bladeFrom = 0.7f, .safeIn = {"Attack"}}},
    {"ChoSoi", {.kills = 0}},
    {"ChuotRocket", {.kills = 0, .safeIn = {"Attack"}}},
    {"NhenNho", {.safeIn = {"Born"}}},
    {"USung", {.kills = 0}},
    {"USungMay", {.kills = 0, .leavesWreck = true}},
    {"BeSung", {.safeIn = {"idel1"}}},
    {"BeSung2", {.safeIn = {"idel1"}}},
    {"Bomber", {.isUntouchable = true}},
    {"EnemyHelicopter", {.kills = 0}},
    {"EnemyThuyen", {.shrugsOffBlades = true, .isHitThroughBox = true}},
    {"EnemyTrack", {.shrugsOffBlades = true, .kills = 0}},
    {"HelicopterAttack", {.kills = 2}},
    {"Gate", {.kills = 0, .isHarmless = true}},
    {"MaybayMap", {.kills = 0, .leavesWreck = true, .isHarmless = true}},
    {"Phao", {.kills = 0, .leavesWreck = true}},
    {"SungTreoTuong", {.kills = 0}},
    {"Tank_1", {.shrugsOffBlades = true, .shrugsOffIce = true}},
    {"Tank_2", {.shrugsOffBlades = true, .shrugsOffIce = true}},
    {"Tank_3", {.shrugsOffBlades = true, .shrugsOffIce = true}},
    {"Enemy35", {.kills = 0}},
};

constexpr float kPatience = 60;  // s: a mortar hits by chance
constexpr float kTough = 1e5f;   // health that outlasts a test

// Holds one enemy of the kind under test at a time. `Enter` brings it into a situation,
// `StrikeInNewPoses` waits there for poses not yet tried, `Strike` uses one weapon, and `Victim`
// and `IsThere` tell how it ended. `Spawn` replaces `enemy`, so whatever is compared between lives
// must be read out before it.
class EveryEnemyTest : public testing::TestWithParam<EnemyKind> {
 protected:
  enum Weapon { kBullet, kBlast, kBlade };
  enum Entry { kWalking, kHolding, kDropping, kJumping, kFrozen };

  EveryEnemyTest() {
    if (kExceptions.contains(GetParam().name)) exception = kExceptions.at(GetParam().name);
  }

  static GameManager& game() { return Game(); }
  static bool IsPlaced() { return GetParam().account == EnemyKind::Placed; }
  bool IsThere() const {
    return enemy->object().isActive() && !(exception.leavesWreck && enemy->State == BaseEnemy::DIE);
  }

  BaseEnemy& Victim() const {
    if (!exception.isHitThroughBox) return *enemy;
    return *enemy->object().FindInChildren<BoxBoss1_3>(SceneObject::Reach::All);
  }

  // The height alone is not enough: at the start of a jump the feet are still low.
  bool IsOnTheFloor() const {
    return enemy->Origin().y < ground.kFloor + 1.5f && !Pose().starts_with("Jump");
  }

  // Clearing comes first, so that the enemy of the life before is back in the pool and can be
  // handed out again.
  void Spawn(bool moves = true) {
    ground.Clear();
    enemy = ground.Spawn(GetParam(), 3, moves);
  }
  // Waits for the view and for health above zero, since a strike at anything else would prove
  // nothing. The health is set last, in place of the strength that the kind itself has.
  void SpawnInView(float health, bool moves = true) {
    Spawn(moves);
    ASSERT_TRUE(ground.Fight(kPatience, [&] { return enemy->isInCamera && enemy->HP > 0; }))
        << "is never seen";
    ground.Fight(0.2f);
    Victim().HP = health;
  }

  // Empty if there is no skeleton or nothing plays on the first track.
  std::string Pose() const {
    const Ref<Skeleton> skeleton = enemy->object().FindInChildren<Skeleton>();
    return skeleton && skeleton->Entry(0) ? skeleton->Entry(0)->name() : "";
  }
  // What an earlier life could have left behind.
  std::string Condition() const {
    // Kept as text so that a failed comparison shows at once which part differs.
    std::string text = Text("health ", enemy->HP, ", layer ", enemy->object().layer());
    if (const Ref<Body> body = enemy->object().Find<Body>())
      text += Text(", body ", static_cast<int>(body->type), ", gravity ", body->gravityScale);
    if (const Ref<Skeleton> skeleton = enemy->object().FindInChildren<Skeleton>())
      text += Text(", tint ", skeleton->color.g, " ", skeleton->color.a, ", pace ",
                   skeleton->timeScale);
    // Goes by the path, so colliders of other objects stay out, and one that was lost or left over
    // changes the text.
    for (const Ref<Collider>& collider : enemy->world().FindAll<Collider>())
      if (collider->object().Path().starts_with(enemy->object().Path()))
        text += ", " + collider->object().name;
    return text;
  }

  // At the point that the soldier would aim at. True if it hurts.
  bool Strike(Weapon weapon) {
    // Read before the shot. Being gone counts as hurt too, because a death can end the enemy
    // before its health is compared.
    const float health = Victim().HP;
    const auto isHurt = [&] { return Victim().HP < health || !IsThere(); };
    const Vec2 target = Victim().GetTarget();
    if (weapon == kBlade) return Swing(isHurt);
    // The bullet starts 0.6 units left of the target and flies right, so it does not depend on
    // where the soldier stands.
    if (weapon == kBullet)
      game().bulletManager->CreateM4A1(ground.soldier(), target - Vec2{0.6f, 0}, {1, 0}, true);
    if (weapon == kBlast)
      game().bombManager->ThrowGrendeBasic(ground.soldier(), target, false, true);
    return ground.Fight(0.3f, isHurt);
  }
  bool Swing(const std::function<bool()>& isHurt) {
    // Runs each frame, because the enemy may walk away. The soldier stands on the side from which
    // he faces it: with `FlipX` and an enemy at 2, he is put at 2.4 for the usual distance of 0.4.
    const auto stepUp = [&] {
      const float side = ground.soldier()._PlayerSpine->FlipX() ? 1 : -1;
      const float x = enemy->Origin().x + side * exception.bladeFrom;
      ground.soldier().object().SetPosition({x, ground.kFloor});
      return isHurt();
    };
    // Brings him to his place before the key goes down.
    ground.Fight(0.05f, stepUp);
    ground.Act([](Input& input) { input.SetKey(Key::H, true); });
    const bool hurts = ground.Fight(0.8f, stepUp);
    // The key and his place are restored whether he hit or not, so that the next strike begins
    // alike.
    ground.Act([](Input& input) { input.SetKey(Key::H, false); });
    ground.soldier().object().SetPosition(ground.kStand);
    // Harm from anything else during the swing does not count for the blade.
    return hurts && enemy->lastWeapon == EWeapon::HUMMER;
  }

  bool CanFreeze() const { return enemy->object().Find<IIce>() && !exception.shrugsOffIce; }

  // Each leads to poses of its own.
  std::vector<Entry> Entries() const {
    // Holding, dropping and jumping are tried on infantry alone; ice only on what can freeze.
    std::vector<Entry> entries{kWalking};
    if (enemy.As<Infantry>()) entries.insert(entries.end(), {kHolding, kDropping, kJumping});
    if (CanFreeze()) entries.push_back(kFrozen);
    return entries;
  }

  void Enter(Entry entry) {
    // Health is high enough that the strikes do not kill it before its poses have been seen.
    SpawnInView(kTough, /*moves=*/entry != kHolding);
    // The marker for a jump is put right where he stands.
    if (entry == kJumping) ground.Place("Zones/FoundJump", enemy->GetPosition().x);
    if (entry == kFrozen) enemy->object().Find<IIce>()->Hit(-1, EWeapon::ICE);
    if (entry != kDropping) return;
    // He has to be lifted first, as the drop begins from where he is.
    enemy->object().SetPosition({3, 2});
    enemy->SetParachuter(0.3f);
  }

  void ExpectHurtInEachPose(Weapon weapon) {
    SCOPED_TRACE(weapon == kBullet ? "a bullet" : weapon == kBlast ? "a blast" : "a blade");
    // Starts with the poses in which nothing hurts it, so they are skipped, and is shared by all
    // entries, so a pose struck while walking is not struck again in a drop.
    std::set<std::string> tried = exception.safeIn;
    for (const Entry entry : Entries()) {
      Enter(entry);
      StrikeInNewPoses(weapon, entry == kWalking ? 12 : 3, tried);
    }
    // At least one pose must have been added, or the test would pass without a single hit.
    EXPECT_GT(tried.size(), exception.safeIn.size());
  }

  void StrikeInNewPoses(Weapon weapon, float seconds, std::set<std::string>& tried) {
    const auto isNewPose = [&] {
      // Near enough to the middle and, for a blade, low enough.
      const bool isInReach =
          std::abs(enemy->Origin().x) < 5 && (weapon != kBlade || IsOnTheFloor());
      return enemy->isInCamera && isInReach && !tried.contains(Pose());
    };
    // Counts only the frames between strikes. A strike runs frames of its own, so 3 seconds here
    // can take longer in the game.
    for (int frame = 0; frame < seconds / kFrameTime && IsThere(); ++frame) {
      ground.Fight(kFrameTime);
      if (!IsThere() || !isNewPose()) continue;
      const std::string pose = Pose();
      const bool hurts = Strike(weapon);
      // The pose is not marked as tried, so it gets another chance when it comes again.
      if (!hurts && Pose() != pose) continue;  // it was too short to tell
      EXPECT_TRUE(hurts) << "in " << pose;
      tried.insert(pose);
    }
  }

  void ExpectNothingHurtsIt() {
    // Asks only for the view, not for health above zero as `SpawnInView` does.
    ASSERT_TRUE(ground.Fight(kPatience, [&] { return enemy->isInCamera; }));
    EXPECT_FALSE(Strike(kBullet));
    EXPECT_FALSE(Strike(kBlast));
  }

  void ExpectFreezesAndThaws() {
    SpawnInView(kTough);
    game().bombManager->ThrowGrendeIce(ground.soldier(), enemy->GetTarget(), false, true);
    ASSERT_TRUE(ground.Fight(0.5f, [&] { return enemy->HP < kTough; })) << "ice does not reach it";
    // Gives the ice a moment to take hold before the place is noted.
    ground.Fight(0.1f);
    const float x = enemy->GetPosition().x;
    EXPECT_FALSE(ground.FightUntilHurt(0.8f)) << "fights while frozen";
    EXPECT_NEAR(enemy->GetPosition().x, x, 0.05f) << "moves while frozen";
    EXPECT_TRUE(ground.FightUntilHurt(kPatience)) << "never thaws";
  }

  std::string Clips() const {
    std::string names;
    const Ref<Skeleton> skeleton = enemy->object().FindInChildren<Skeleton>();
    // The second track counts as well: the same walk with another clip over it is a new
    // combination.
    for (int track = 0; skeleton && track < 2; ++track)
      if (skeleton->Entry(track)) names += skeleton->Entry(track)->name();
    return names;
  }

  // Where it is, how far its clips have run, and where its shots are.
  std::vector<float> Moment() const {
    // Numbers in a fixed order, so two moments can be compared one by one. A shot that appears or
    // vanishes changes the length, which fails the comparison too.
    std::vector<float> numbers{enemy->GetPosition().x, enemy->GetPosition().y};
    for (const Ref<Skeleton>& skeleton : enemy->object().FindAllInChildren<Skeleton>())
      for (int track = 0; track < Skeleton::kTracks; ++track)
        if (skeleton->Entry(track)) numbers.push_back(skeleton->Entry(track)->time());
    for (const Ref<Projectile>& shot : enemy->world().FindAll<Projectile>())
      numbers.insert(numbers.end(), {shot->object().position().x, shot->object().position().y});
    return numbers;
  }

  void ExpectStandsStillInAPause() {
    ground.Press(Key::Back);
    ASSERT_EQ(GameState(), EGamePlay::PAUSE);
    // One frame lets a hit that was already under way land before the moment is noted.
    ground.Fight(kFrameTime);  // what hurt before it
    const std::vector<float> moment = Moment();
    EXPECT_FALSE(ground.FightUntilHurt(0.5f)) << "fights in a pause";
    // The second press starts the countdown, during which everything must still stand.
    ground.Press(Key::Back);
    EXPECT_FALSE(ground.FightUntilHurt(1)) << "fights in the countdown";
    EXPECT_THAT(Moment(), testing::Pointwise(testing::FloatNear(0.001f), moment)) << Clips();
    // Callers go on with the fight, so the countdown has to be over first.
    ASSERT_TRUE(ground.Fight(kPatience, IsGameRunning));
  }

  // At its birth, and then whenever it does something new.
  void ExpectEachPauseHoldsIt() {
    std::set<std::string> tried;
    for (int frame = 0; frame < 8 / kFrameTime && IsThere(); ++frame) {
      // `second` is true only the first time a combination of clips is seen, so each is paused
      // once.
      if (tried.insert(Clips()).second) ExpectStandsStillInAPause();
      ground.Fight(kFrameTime);
    }
  }

  // Shots and blasts go on after its death.
  void ExpectDiesAndCountsOnce() {
    // Counters are read after the clearing, so that the enemy before this one cannot change them.
    ground.Clear();
    const int left = ground.EnemiesLeft();
    const int paid = game().CountEnemyDie;
    const int killed = game().TotalEnemyKilled;
    SpawnInView(1);
    // Bullets and blasts take turns, for at most 40 rounds of about 0.55 s, or 22 s.
    for (int round = 0; round < 40 && IsThere(); ++round) {
      Strike(round % 2 == 0 ? kBullet : kBlast);
      ground.Fight(0.25f);
    }
    EXPECT_FALSE(IsThere()) << "does not die";
    EXPECT_EQ(ground.EnemiesLeft(), IsPlaced() ? left : left - 1);
    EXPECT_EQ(game().CountEnemyDie, paid + exception.kills);
    // Placed kinds are not added to the kills, except for the type `ENEMY_TRACK`.
    const bool isAKill = !IsPlaced() || GetParam().type == ETypeEnemy::ENEMY_TRACK;
    EXPECT_EQ(game().TotalEnemyKilled, isAKill ? killed + 1 : killed);
    EXPECT_THAT(game().ListEnemy, testing::IsEmpty());
  }

  ProvingGround ground;
  Exception exception;
  Ref<BaseEnemy> enemy;

 private:
  // Declared last, so it is made after `ground` and goes before it.
  const CleanLog cleanLog_{Log::Level::Warning};
};

TEST_P(EveryEnemyTest, FightsSuffersDiesAndComesAgain) {
  Spawn();
  const Ref<BaseEnemy> first = enemy;
  // Taken right after `Spawn`, the same moment at which later lives are compared with it.
  const std::string newborn = Condition();
  ExpectEachPauseHoldsIt();
  Spawn();
  ASSERT_TRUE(exception.isHarmless || ground.FightUntilHurt(kPatience)) << "never hurts";
  // The enemy has just hurt the soldier, so this pause falls into an attack, and the next `Spawn`
  // takes it away in the middle of it.
  ExpectStandsStillInAPause();

  Spawn();
  EXPECT_EQ(Condition(), newborn) << "after it was taken away in an attack";
  if (exception.isUntouchable) return ExpectNothingHurtsIt();
  ExpectHurtInEachPose(kBullet);
  ExpectHurtInEachPose(kBlast);
  if (!ground.Flies(GetParam()) && !exception.shrugsOffBlades) ExpectHurtInEachPose(kBlade);
  if (CanFreeze()) ExpectFreezesAndThaws();
  ExpectDiesAndCountsOnce();
  if (IsPlaced()) return;  // it has one life

  Spawn();
  // The pool must return the same object, or the comparison below would be with a fresh one.
  EXPECT_EQ(enemy, first);
  EXPECT_EQ(Condition(), newborn) << "after its death";
  EXPECT_TRUE(ground.FightUntilHurt(kPatience)) << "never hurts in its next life";
}

TEST_P(EveryEnemyTest, DiesWithExactlyNothingLeft) {
  if (exception.isUntouchable) return;
  SpawnInView(100);
  const auto isGone = [this] {
    // Takes exactly what is left, 100 - 100 = 0. It is asked again each frame, so a blow that did
    // not count is repeated.
    if (IsThere() && Victim().HP > 0) Victim().AddHealthPoint(-Victim().HP, EWeapon::M4A1);
    return !IsThere();
  };
  EXPECT_TRUE(ground.Fight(10, isGone));
}

INSTANTIATE_TEST_SUITE_P(Kinds, EveryEnemyTest, testing::ValuesIn(AllEnemyKinds()),
                         testing::PrintToStringParamName());

}  // namespace
}  // namespace game
