// What holds for every boss. A boss joins by its row in BossKinds.cpp, and is judged by its own
// table of states.
#include "bosses/BossKinds.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <set>

#include "AllComponents.h"
#include "bosses/frame/ClipCues.h"
#include "bosses/frame/Omen.h"
#include "core/EventDispatcher.h"
#include "core/data/LayerInt.h"
#include "enemies/boxes/AttackBox.h"
#include "engine/draw/Painter.h"
#include "engine/sound/SoundRecording.h"
#include "engine/sound/Sounds.h"
#include "fx/Fx_Warning.h"
#include "level/camera/Arena.h"
#include "tests/bosses/BossArena.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/trials/PostSentries.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kLongFight = 1500;  // s: some attacks are rare
constexpr float kPhase = 30;        // s until it is wounded further

// Pointers into the table itself, so BossKinds() has to give a table that outlives the tests.
std::vector<const BossKind*> AllKinds() {
  std::vector<const BossKind*> kinds;
  for (const BossKind& kind : BossKinds()) kinds.push_back(&kind);
  return kinds;
}

// A Referable, so that it can be registered as a listener and count its own calls.
struct Counter : Referable {
  void Count() { ++count; }
  int count = 0;
};

// Keeps a fight going through all its phases, with a soldier who stands now here, now there.
struct Sparring : BossArena {
  using BossArena::BossArena;

  // Plays one frame: wounds the boss as far as the time allows, picks a spot and holds the keys
  // toward it. Time is counted in frames, so the phases begin at the same frame in every run.
  void Spar() {
    constexpr float kSpots[] = {0.15f, 0.55f, 0.35f, 0.65f,
                                0.45f, 0.85f, 0.25f};  // across the view
    constexpr float kStay = 4;                         // s
    const float time = static_cast<float>(++frames) * kFrameTime;
    // The super spider runs only while it is calm, and only after one who keeps far away.
    const bool isShy = boss->boss == EBoss::Super_Spider;
    const float phase = isShy ? 8 * kPhase : kPhase;
    // With phases of 30 s the boss is left alone until 30 s, then cut to 0.45 of its health, and
    // from 60 s to 0.15. For the shy one these moments are 240 s and 480 s.
    WoundTo(time < phase ? 1 : time < 2 * phase ? 0.45f : 0.15f);
    // At 9 s this is 2, which picks the spot at 0.35; after seven stays, or 28 s, the spots start
    // over.
    const auto stay = static_cast<size_t>(time / kStay);
    const auto [min, max] = Arena::Bounds();
    float x = Lerp(min.x, max.x, kSpots[stay % std::size(kSpots)]);
    // In two stays of three he goes to the end of the arena across the middle from the boss.
    if (isShy && stay % 3 != 0) x = boss->GetPosition().x > Arena::Middle() ? min.x : max.x;
    const float toGo = x - player->GetPosition().x;
    // Within 0.2 units of the spot both keys are up, so he stands instead of stepping back and
    // forth.
    world().input.SetKey(Key::Left, toGo < -0.2f);
    world().input.SetKey(Key::Right, toGo > 0.2f);
    // Held for 10 frames in 120 and then let go, so that each jump is a new press.
    world().input.SetKey(Key::Space, std::abs(toGo) > 0.2f && frames % 120 < 10);
  }
  bool SparUntil(const std::function<bool()>& isOver) {
    return WaitUntil(
        [&] {
          Spar();
          // Asked before healing, because a condition may itself call Heal to learn of a wound in
          // this frame.
          const bool wasOver = isOver();
          Heal();
          return wasOver;
        },
        kLongFight);
  }
  // Where everything stands that belongs to the fight.
  std::vector<Vec2> Places() {
    // The first entry is no place: it packs the clip's time and the health into a pair, so that
    // comparing two lists also shows a running animation or a wound.
    std::vector<Vec2> places{{boss->skeletonAnimation->Entry(0)->time(), boss->HP},
                             boss->GetPosition()};
    for (const Ref<CachingComponent>& thing : world().FindAll<CachingComponent>())
      places.push_back(thing->object().position());
    return places;
  }
  // Gives paths instead of a count, so that a failed expectation names what is still dangerous.
  std::vector<std::string> Dangers() {
    std::vector<std::string> names;
    for (const Ref<AttackBox>& box : world().FindAll<AttackBox>())
      if (box->isAttack) names.push_back(box->object().Path());
    // Shots on the BULLET_KORRIN layer are left out; they are no danger to the soldier.
    for (const Ref<Projectile>& shot : world().FindAll<Projectile>())
      if (shot->object().layer() != LayerInt::BULLET_KORRIN) names.push_back(shot->object().Path());
    for (const Ref<Fx_Warning>& sign : world().FindAll<Fx_Warning>())
      names.push_back(sign->object().Path());
    for (const Ref<Omen>& sign : world().FindAll<Omen>()) names.push_back(sign->object().Path());
    return names;
  }

  int frames = 0;
};

class BossKindsTest : public testing::TestWithParam<const BossKind*> {
 protected:
  static void SetUpTestSuite() { AddAllComponents(); }
  void TearDown() override { EXPECT_EQ(Log::guardsCaught, failuresBefore_); }

  // Begins a fight only to read the boss's table. States marked kAside are left out, since the
  // tests wait for every state returned here.
  std::vector<BossState> StatesOfFight() {
    std::vector<BossState> states;
    const BossArena fight(kind);
    for (const BossState& state : fight.boss->settings().states)
      if (state.role != BossState::kAside) states.push_back(state);
    return states;
  }

  const BossKind& kind = *GetParam();

 private:
  // Read when the fixture is built, so that what earlier tests caught does not count against this
  // one.
  const int failuresBefore_ = Log::guardsCaught;
};

TEST_P(BossKindsTest, HasItsClipsInOrderItsCuesAndItsPortrait) {
  BossArena fight(kind);
  const auto states = fight.boss->settings().states;
  const std::vector<Clip>& clips = fight.boss->skeletonAnimation->data->clips;
  ASSERT_GE(clips.size(), states.size());
  // The order matters as well as the names: clip i belongs to state i. Further clips may follow
  // after the last state.
  for (size_t i = 0; i < states.size(); ++i) EXPECT_EQ(clips[i].name, states[i].clip);
  // A cue's name without its first character has to be the name of a child of the skeleton's
  // object.
  for (const Clip& clip : clips)
    for (const Clip::Event& event : clip.events)
      EXPECT_TRUE(!ClipCues::IsCue(event.name) ||
                  fight.boss->skeletonAnimation->object().Child(event.name.substr(1)))
          << event.name;
  if (!kind.inMode) return;
  EXPECT_EQ(fight.boss->boss, *kind.inMode);
  EXPECT_TRUE(fight.world().resources.Load<Sprite>(PortraitOf(*kind.inMode)));
}

// A wound counts for the attack that began last.
TEST_P(BossKindsTest, GoesThroughEveryStateAndEachAttackHurts) {
  std::set<std::string_view> unseen, harmless;
  for (const BossState& state : StatesOfFight()) {
    unseen.insert(state.clip);
    if (state.role == BossState::kAttack) harmless.insert(state.clip);
  }
  Sparring fight(kind);
  std::string_view attack;
  // The result is not checked here; on a timeout the two sets below name the clips that were not
  // seen or did no harm.
  fight.SparUntil([&] {
    const BossState& state = fight.boss->stateNow();
    unseen.erase(state.clip);
    // Old shots are removed when the attack changes, so that a late hit from the one before is not
    // credited to the new one. The name stays after the attack's state ends, so its own shots
    // still count.
    if (state.role == BossState::kAttack && std::exchange(attack, state.clip) != state.clip)
      Game().bulletManager->DestroyAll();
    if (fight.Heal()) harmless.erase(attack);
    return unseen.empty() && harmless.empty();
  });
  EXPECT_THAT(unseen, testing::IsEmpty());
  EXPECT_THAT(harmless, testing::IsEmpty());
}

TEST_P(BossKindsTest, InAnyStateStandsStillWhenPausedAndEndsTheFightOnceWhenKilled) {
  for (const BossState& state : StatesOfFight()) {
    SCOPED_TRACE(state.clip);
    // Before an enemy the devil leaves his rest at once.
    if (kind.name == "Boss_MaraDevil" && state.clip == "idle") continue;
    // A new fight for each state, because the last one ended with the boss dead.
    Sparring fight(kind);
    int framesInState = 0;
    ASSERT_TRUE(fight.SparUntil([&] {
      const bool isIn = fight.boss->stateNow().clip == state.clip && fight.boss->isChangeState;
      // Leaving the state sets the count back, so only one unbroken stay counts. A clip of 2 s has
      // to be held for more than 0.9 s, which puts the pause in the middle of the action.
      framesInState = isIn ? framesInState + 1 : 0;
      const Ref<TrackEntry> entry = fight.boss->skeletonAnimation->Entry(0);
      return isIn && static_cast<float>(framesInState) * kFrameTime > entry->clip().seconds * 0.45f;
    }));

    fight.Press(Key::Back);
    ASSERT_EQ(GameState(), EGamePlay::PAUSE);
    // Taken once the pause holds; the blow below then has to change neither the health nor
    // anything in this list.
    const std::vector<Vec2> places = fight.Places();
    const float health = fight.boss->HP;
    fight.Kill();
    fight.Wait(1);
    EXPECT_EQ(fight.boss->HP, health);
    EXPECT_TRUE(fight.Places() == places);
    fight.Press(Key::Back);
    ASSERT_TRUE(fight.WaitUntil(IsGameRunning));

    Counter ends, beaten;
    EventDispatcher::RegisterListener(EventID::COMPLETED_GAME, &ends, &Counter::Count);
    bossBeaten.Add(&beaten, [&](const BossQuest&) { beaten.Count(); });
    // Filled just before the blow, so that the Heal at the end tells only of wounds taken after
    // the boss was beaten.
    fight.Heal();
    fight.Kill();
    // The second blow hits a dead boss and must not announce the end again; both counts below stay
    // at one.
    fight.Kill();
    EXPECT_EQ(fight.boss->HP, 0);
    // Looks at once after the blow and then each second up to the fifth, so nothing dangerous may
    // linger or appear late.
    for (int second = 0; second < 6; ++second) {
      EXPECT_THAT(fight.Dangers(), testing::IsEmpty());
      fight.Wait(1);
    }
    EXPECT_FALSE(fight.Heal());
    EXPECT_EQ(ends.count, 1);
    EXPECT_EQ(beaten.count, 1);
    EXPECT_EQ(GameState(), EGamePlay::WIN);
    EXPECT_THAT(Game().ListEnemy, testing::IsEmpty());
  }
}

TEST_P(BossKindsTest, CriesWhenItIsBeaten) {
  BossArena fight(kind);
  // Recording starts before the blow, so that a cry begun in the same frame is in it.
  const SoundRecording& heard = fight.world().Get<Sounds>().Record();
  fight.Kill();
  // Looked up by the state right after the blow, so the boss has to change to its dying state at
  // once.
  const auto cry = fight.boss->clips.find(std::string(fight.boss->stateNow().clip));
  ASSERT_NE(cry, fight.boss->clips.end());
  fight.Wait(0.1f);
  EXPECT_TRUE(std::ranges::any_of(heard.starts, [&](const SoundRecording::Start& start) {
    return start.clip == cry->second && start.volume > 0;
  }));
}

TEST_P(BossKindsTest, IsBeatenByOneWhoFallsInTheSameMoment) {
  BossArena fight(kind);
  const auto fall = [&] { fight.player->AddHealthPoint(-1e6f, EWeapon::NONE); };
  // He falls both before and after the boss is beaten; the win has to hold against either and
  // leave him alive.
  fall();
  fight.Wait(0.5f);
  fight.Kill();
  fall();
  EXPECT_TRUE(fight.WaitUntil([] { return GameState() == EGamePlay::WIN; }));
  EXPECT_GT(fight.player->HP, 0);
}

TEST_P(BossKindsTest, IsBeatenByThePlayerAndBeatsOneWhoStandsStill) {
  const auto play = [this](std::uint64_t seed, std::shared_ptr<InputSource> player) {
    Playthrough game(seed, std::move(player));
    PrepareBossFight(kind);
    return game.Play(std::string(kind.scene)).state;
  };
  EGamePlay end = EGamePlay::NONE;
  // One win in up to three seeds is enough, as the scripted player may lose by chance.
  for (std::uint64_t seed = 1; seed <= 3 && end != EGamePlay::WIN; ++seed)
    end = play(seed, std::make_shared<ScriptedPlayer>());
  EXPECT_EQ(end, EGamePlay::WIN);
  // Without an input source nobody presses a key, and the boss has to win.
  EXPECT_EQ(play(1, nullptr), EGamePlay::LOST);
  EXPECT_TRUE(ReachesSentry(kind, GameMode::NORMAL, /*seed=*/1, /*post=*/3));
  // The mode is shared by all tests in the process, so it is put back for the next one.
  GameMode::Instance() = {};
}

// Titles become test names, so they have to be unique and made of letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(All, BossKindsTest, testing::ValuesIn(AllKinds()),
                         [](const auto& row) { return std::string(row.param->Title()); });

}  // namespace
}  // namespace game
