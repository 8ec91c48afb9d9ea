/*
 * Plays levels and small sample scenes to check the scripts that steer a level: gates, hoists, the
 * time limit, boss entrances, shafts, planks and the camera. A test mostly lets the scripted
 * player run to a place or a game state, then steps in by moving, harming or creating something,
 * and waits a limited time for the outcome. HandOver(nullptr) takes the player away where he would
 * disturb what is measured. References got through The belong to the scene now loaded and have to
 * be fetched again after another Play.
 */
#include <gmock/gmock.h>

#include <functional>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "bosses/BossManager.h"
#include "bosses/parts/BulletBi.h"
#include "core/data/LevelData.h"
#include "core/data/LevelZone.h"
#include "enemies/BaseEnemy.h"
#include "enemies/EnemyManager.h"
#include "engine/Input.h"
#include "engine/LogCapture.h"
#include "engine/data/Fields.h"
#include "engine/data/NamedCall.h"
#include "engine/data/SceneFiles.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/CharacterController.h"
#include "engine/sound/SoundSource.h"
#include "fx/AudioManager.h"
#include "gameplay/EGamePlay.h"
#include "level/camera/CameraController.h"
#include "level/camera/ObjectMove.h"
#include "level/gates/GateCampaign.h"
#include "level/layout/BossPlace.h"
#include "level/layout/Indoors.h"
#include "level/layout/Passage.h"
#include "level/layout/Pit.h"
#include "level/layout/RevivalPlace.h"
#include "level/lifts/Map4_3.h"
#include "level/lifts/ThangMay.h"
#include "level/scenery/MapGroup.h"
#include "level/scenery/MapPath2.h"
#include "level/scenery/ParallaxLayer.h"
#include "level/scripts/DestroyCargoShip.h"
#include "level/scripts/Level16Time.h"
#include "level/scripts/PreGameOver.h"
#include "level/traps/BayCau.h"
#include "player/PlayerMovement.h"
#include "tests/level/PlayedLevelTest.h"

namespace game {
namespace {

using testing::Contains;
using testing::HasSubstr;

// Collects what is logged while the action runs. The capture is declared after the vector it
// writes to, so it also ends before it.
std::vector<std::string> LogOf(const std::function<void()>& action) {
  std::vector<std::string> log;
  const LogCapture capture(log);
  action();
  return log;
}

class LevelScriptsTest : public PlayedLevelTest {
 protected:
  // Plays up to the point where the time limit has started and the game runs again, as the start
  // may fall into a moment when play is held. EXPECT is used because ASSERT cannot stand in a
  // function that returns a value.
  Level16Time& ReachTheClock() {
    Play("Level 16");
    EXPECT_TRUE(game.WaitUntil([this] { return The<Level16Time>().isInit; }, 150));
    EXPECT_TRUE(game.WaitUntil(IsGameRunning));
    return The<Level16Time>();
  }
};

TEST_F(LevelScriptsTest, AGateKillsTheStrongestAndNothingBreaksOffItsRun) {
  Play("SampleGates");
  ASSERT_TRUE(game.WaitUntil([] { return LocalSoldier().GetPosition().x > 24; }, 60));
  // The giant stands at 35, ahead of the soldier who has just passed 24, so that the gate catches
  // him too.
  const Ref<BaseEnemy> giant = EnemyManager::Instance()->CreateNewEnemy(
      std::make_shared<EnemyDataInfo>(ReadEnemyLine("TANKER 35 -1.9", 0).front()), false);
  giant->HP = 50000;
  // Keeps hold of the old backdrop, since the camera's own field refers to another one behind the
  // gate.
  const Ref<ParallaxLayer> backdrop = LevelCamera().parallaxLayer1;
  ASSERT_TRUE(Reaches(EGamePlay::PAUSE));
  EXPECT_LE(giant->HP, 0);

  // The gate itself has set the pause state. Neither the key that normally ends a pause nor the
  // application going away and coming back may end it early.
  game.Press(Key::Back);
  game.world().PauseApplication(true);
  game.world().PauseApplication(false);
  EXPECT_EQ(GameState(), EGamePlay::PAUSE);
  ASSERT_TRUE(Reaches(EGamePlay::RUNNING, 5));
  EXPECT_NEAR(LocalSoldier().GetPosition().x, The<Passage>().to.x, 1);
  EXPECT_FALSE(backdrop->isActive());
  EXPECT_TRUE(LevelCamera().parallaxLayer1->isActive());
}

TEST_F(LevelScriptsTest, AGateBuildsItsNextPartAndNamesAMissingOne) {
  Play("SampleGates");
  const auto gates = game.world().FindAll<GateCampaign>();
  gates[0]->pathMap = "Map/Map1/Path2";
  gates[1]->pathMap = "Map/Nowhere";
  // Called by hand to catch the message about the missing path; the level must still be won in
  // spite of it.
  EXPECT_THAT(LogOf([&] { gates[1]->AtStart(); }), Contains(HasSubstr("Map/Nowhere")));
  ASSERT_TRUE(Reaches(EGamePlay::PREVIEW));
  EXPECT_THAT(The<MapGroup>().maps, Contains(The<MapPath2>().Maps.at(0)));
  EXPECT_TRUE(Reaches(EGamePlay::WIN));
}

TEST_F(LevelScriptsTest, BehindAGateTheFirstEnemiesAwaitHim) {
  Play("Level 7");
  ASSERT_TRUE(Reaches(EGamePlay::PREVIEW));
  game.Wait(0.5f);
  const std::vector<Ref<BaseEnemy>>& spiders = Game().ListEnemy;
  // With an empty list the loop below would pass without checking anything.
  ASSERT_FALSE(spiders.empty());
  for (const Ref<BaseEnemy>& spider : spiders)
    EXPECT_NEAR(spider->GetPosition().x, LocalSoldier().GetPosition().x, 10);
}

TEST_F(LevelScriptsTest, TheRunToTheEndWaitsForNoAlly) {
  Play("Level 18");
  ASSERT_TRUE(Reaches(EGamePlay::PREVIEW, 150));
  SceneObject& ally = *Game().NPC;
  // The ally can neither walk nor be near: he is frozen and set down at 150. The end has to come
  // within 20 seconds all the same.
  ally.Find<PlayerMain>()->FreezeNoSlow(1000);
  ally.SetPosition({150, -1.9f});
  EXPECT_TRUE(Reaches(EGamePlay::WIN, 20));
}

TEST_F(LevelScriptsTest, OnlyTheWayOnIsOpenWhenAHoistHasArrived) {
  Play("Level 28");
  const ThangMay& hoist = The<ThangMay>();
  // Compares floats for equality, so the hoist must be set exactly to its end height and not
  // merely close to it.
  ASSERT_TRUE(game.WaitUntil([&] { return hoist.transGroup->localPosition().y == hoist.endY; }));
  game.HandOver(nullptr);
  // Walks against the closed side for three seconds; if it were open, he would fall below 5.
  game.Act([](Input& input) { input.SetKey(Key::Left, true); });
  game.Wait(3);
  EXPECT_GT(LocalSoldier().GetPosition().y, 5);
}

TEST_F(LevelScriptsTest, ATimeLimitRunsOnInAPauseAndAfterItTheEnemyGetsAway) {
  Level16Time& limit = ReachTheClock();
  game.HandOver(nullptr);  // or the boss might fall first
  const auto isUnderFire = [this] { return !game.world().FindAll<BulletBi>().empty(); };
  // Makes sure that bullets do fly, or the last check of this test would prove nothing.
  ASSERT_TRUE(game.WaitUntil(isUnderFire));
  limit.timeCountdown = 1;
  game.Press(Key::Back);
  game.Wait(3);
  EXPECT_EQ(GameState(), EGamePlay::PAUSE);
  // Three seconds pass with one left on the clock, so it must stop at 0 and not run on to -2.
  EXPECT_EQ(limit.timeCountdown, 0);
  game.Press(Key::Back);
  ASSERT_TRUE(Reaches(EGamePlay::LOST, 12));
  EXPECT_FLOAT_EQ(limit.objBoss->position().x, limit.tfLastPos->position().x);
  EXPECT_FALSE(isUnderFire());
}

TEST_F(LevelScriptsTest, ATimeLimitWaitsForWhoMayPayForARevive) {
  Level16Time& limit = ReachTheClock();
  // Enough time for the offer to revive, during which the clock stands still. With 10.5 seconds,
  // as in the next test, the defeat comes at once, so the limit lies between the two.
  limit.timeCountdown = 11.5f;
  LocalSoldier().isBatTu = false;
  KillOutright(LocalSoldier());
  ASSERT_TRUE(Reaches(EGamePlay::PAUSE));
  const float left = limit.timeCountdown;
  game.Wait(3);
  EXPECT_EQ(limit.timeCountdown, left);
}

TEST_F(LevelScriptsTest, WhoFallsAsTheTimeRunsOutDoesNotLieThereForLong) {
  for (const float left : {10.5f, 0.5f}) {
    ReachTheClock().timeCountdown = left;
    LocalSoldier().isBatTu = false;
    KillOutright(LocalSoldier());
    EXPECT_TRUE(Reaches(EGamePlay::LOST, 2)) << left;
  }
}

TEST_F(LevelScriptsTest, TheTimeLimitSparesWhoHasJustBeatenTheBoss) {
  Level16Time& limit = ReachTheClock();
  // The boss has to fall before the clock is cut to 0.1, for the test is about time running out
  // after the victory.
  KillOutright(*Game().bossManager->Boss);
  limit.timeCountdown = 0.1f;
  EXPECT_TRUE(Reaches(EGamePlay::WIN, 20));
  EXPECT_FALSE(limit.GameOver);
}

TEST_F(LevelScriptsTest, ATimeLimitFromTheEndZoneOnLeavesTheEndItsWork) {
  Play("SampleTraps");
  // The limit is added to a scene that has none. It must sleep until the end zone and, once
  // started there, not turn the victory into a defeat.
  Level16Time& limit = *CreateFromTemplate("Stages/TimeLimit")->Find<Level16Time>();
  game.Wait(1);
  EXPECT_FALSE(limit.isInit);
  EXPECT_TRUE(Reaches(EGamePlay::WIN));
  EXPECT_TRUE(limit.isInit);
}

TEST_F(LevelScriptsTest, TheZoneBelowAClimbKillsTheStrongest) {
  Play("Level 4");
  const Ref<BaseEnemy> giant = EnemyManager::Instance()->CreateNewEnemy(
      std::make_shared<EnemyDataInfo>(ReadEnemyLine("TANKER 2 -1.9", 0).front()), false);
  giant->HP = 50000;
  game.Wait(0.5f);
  // Half a second without much harm shows that it is the raised boundary that kills him. At -1.9
  // he then stands 2.4 below the new bottom of 0.5.
  ASSERT_GT(giant->HP, 40000);
  LevelCamera().SetBoundaries({.bottom = 0.5f});
  LevelCamera().freeBottomNumeric = true;
  EXPECT_TRUE(game.WaitUntil([&] { return giant->HP <= 0; }, 0.5f));
}

TEST_F(LevelScriptsTest, ADrumInTheOpeningViewCanBeShot) {
  // Starts the level step by step instead of through Play, because the drum must stand there
  // before the game runs.
  PrepareLevel("Level 0");
  game.Start("Level 0");
  ASSERT_FALSE(IsGameRunning());
  const Ref<SceneObject> drum = CreateFromTemplate("Props/Drum");
  drum->SetPosition({1, -1.9f});
  game.HandOver(std::make_shared<ScriptedPlayer>());
  // The reference turns empty when the drum is destroyed. He must still be left of 1 then, so he
  // shot it and did not walk past.
  EXPECT_TRUE(game.WaitUntil([&] { return !drum; }, 20));
  EXPECT_LT(LocalSoldier().GetPosition().x, 1);
}

TEST_F(LevelScriptsTest, TheScriptedPlayerGoesOnFromJustBeforeAHint) {
  PrepareLevel("Level 0");
  game.Start("Level 0");
  ASSERT_TRUE(game.WaitUntil(IsGameRunning));
  // Sets him 0.43 before the hint, where he has to walk on through it and not stop.
  LocalSoldier()._controller->PlaceAt({3.77f, -1.9f});
  CreateFromTemplate("Zones/Hint")->SetPosition({4.2f, -1.9f});
  game.HandOver(std::make_shared<ScriptedPlayer>());
  EXPECT_TRUE(game.WaitUntil([] { return LocalSoldier().GetPosition().x > 5; }, 3));
}

TEST_F(LevelScriptsTest, AGiftLastsAsFarDownAsTheViewMayGo) {
  Play("Level 9");
  // With the bottom at -14 the medkit at -11 is still within reach, while the one at -15 has
  // fallen out and is switched off.
  LevelCamera().SetBoundaries({.bottom = -14});
  const Ref<SceneObject> above = CreateFromTemplate("Props/Medkit");
  const Ref<SceneObject> below = CreateFromTemplate("Props/Medkit");
  above->SetPosition({150, -11});
  below->SetPosition({150, -15});
  game.Wait(0.1f);
  EXPECT_TRUE(above->isActive());
  EXPECT_FALSE(below->isActive());
}

TEST_F(LevelScriptsTest, EachMapHasItsOwnMusic) {
  std::set<const SoundClip*> songs;
  // Keeps the clips alive while their addresses are compared. Otherwise a freed clip's address
  // could be given to the next one, and two songs would count as one.
  std::vector<Asset<SoundClip>> kept;
  for (const char* scene : {"Level 11", "Level 12", "Level 24", "Level 36", "Level 48"}) {
    Play(scene);
    songs.insert(&*kept.emplace_back(Game().audioManager->AudioBGCurrent->clip));
  }
  EXPECT_EQ(songs.size(), 5u);
}

TEST_F(LevelScriptsTest, RaftsSlideInWhileHeWatchesAndThenHeGoesOn) {
  Play("Level 1");
  const SceneObject& rafts = *The<Zandor::ObjectMove>().objectsMove.at(0);
  // The place where the rafts belong, read before the scene moves them. They must first appear
  // more than 5 to the right and then slide back to it.
  const Vec2 place = rafts.position();
  ASSERT_TRUE(Reaches(EGamePlay::PREVIEW));
  const float x = LocalSoldier().GetPosition().x;
  EXPECT_GT(rafts.position().x, place.x + 5);
  ASSERT_TRUE(Reaches(EGamePlay::RUNNING, 6));
  EXPECT_NEAR(rafts.position().x, place.x, 0.01f);
  EXPECT_NEAR(LocalSoldier().GetPosition().x, x, 0.5f);
}

TEST_F(LevelScriptsTest, TheDeadStayDeadThroughACutScene) {
  Play("Level 1");
  ASSERT_TRUE(Reaches(EGamePlay::RUNNING));
  LocalSoldier().isBatTu = false;
  LocalSoldier().AddHealthPoint(-LocalSoldier().HP, EWeapon::NONE);
  // Starts the cut scene as if he had walked into its trigger; neither this nor the order to move
  // may bring him back to life.
  The<Zandor::ObjectMove>().triggerCamera->entered();
  LocalSoldier().OnMovement(BaseCharactor::Right);
  game.Wait(0.5f);
  EXPECT_TRUE(LocalSoldier().IsDead());
}

TEST_F(LevelScriptsTest, HeStandsWhileABossIsShownAndFightsInTheWideView) {
  Play("Level 1");
  ASSERT_TRUE(game.WaitUntil([&] { return The<PreGameOver>().cinematics->isPlaying(); }, 120));
  // He may drift by no more than half a unit while the boss is shown. The camera then needs up to
  // a second to widen to the size that the boss place asks for.
  const float x = LocalSoldier().GetPosition().x;
  game.Wait(2);
  EXPECT_NEAR(LocalSoldier().GetPosition().x, x, 0.5f);
  ASSERT_TRUE(Reaches(EGamePlay::RUNNING, 10));
  game.Wait(1);
  EXPECT_NEAR(LevelCamera().Size().sizeY, The<BossPlace>().viewSize, 0.01f);
}

TEST_F(LevelScriptsTest, WhoComesToABossWornDownFindsAMedkitBeforeHim) {
  Play("Level 3");
  // Ten units before the boss, so that he is weakened in time for the medkit to be laid in his
  // way.
  const float x = The<BossPlace>().object().position().x - 10;
  ASSERT_TRUE(game.WaitUntil([x] { return LocalSoldier().GetPosition().x > x; }, 120));
  LocalSoldier().isBatTu = false;
  LocalSoldier().HP = 1;
  EXPECT_TRUE(game.WaitUntil([] { return LocalSoldier().HP > 100; }, 3));
}

TEST_F(LevelScriptsTest, WhoWakesBehindTheLastLinesStillMeetsTheBoss) {
  Play("Level 3");
  const SceneObject& boss = Game().bossManager->Boss->object();
  // One unit past the second child of the script, as if a revival had put him beyond the line
  // without crossing it.
  const Vec2 behind = The<PreGameOver>().object().Child(1)->position() + Vec2{1, 0};
  LocalSoldier().HP = 0;  // the dead cross nothing
  LocalSoldier()._PlayerMovement->PlaceAt(behind);
  game.Frame();
  EXPECT_TRUE(IsGameRunning());
  LocalSoldier().HP = 1000;
  LocalSoldier()._PlayerMovement->PlaceAt(behind);
  // Both have to hold together: the boss has appeared, and his entrance has given play back.
  EXPECT_TRUE(game.WaitUntil([&] { return boss.isActive() && IsGameRunning(); }, 10));
}

TEST_F(LevelScriptsTest, WhoWakesOnALedgeOfAShaftStillTurnsTheLevelUpward) {
  Play("Level 27");
  LocalSoldier()._PlayerMovement->PlaceAt({26, 6.1f});
  game.Wait(0.2f);
  EXPECT_EQ(LevelCamera().orientaltion, CameraController::VERTICAL);
}

TEST_F(LevelScriptsTest, WhoDropsToALowerLedgeOfAShaftIsSeenThere) {
  Play("Level 27");
  // First brings the view up with him, so that it has to come down again when he is put on the
  // lower ledge at about 12.
  ASSERT_TRUE(game.WaitUntil([] { return LocalSoldier().GetPosition().y > 18; }, 60));
  game.HandOver(nullptr);
  LocalSoldier()._PlayerMovement->PlaceAt({30.6f, 12.2f});
  game.Wait(1);
  EXPECT_NEAR(LocalSoldier().GetPosition().y, 12.1f, 0.1f);
  EXPECT_GT(LocalSoldier().GetPosition().y, LevelCamera().viewPos.minY);
}

TEST_F(LevelScriptsTest, WhoJumpsBelowTheTopOfAShaftIsNotShutOut) {
  Play("Level 27");
  ASSERT_TRUE(game.WaitUntil([] { return LocalSoldier().GetPosition().y > 16; }, 60));
  LocalSoldier()._PlayerMovement->PlaceAt({33.2f, 17});
  // One frame is enough for the level to notice him near the top before he is back below. The way
  // must not have closed, so the scripted player still gets past 36.
  game.Frame();
  LocalSoldier()._PlayerMovement->PlaceAt({30.6f, 12.2f});
  EXPECT_TRUE(game.WaitUntil([] { return LocalSoldier().GetPosition().x > 36; }, 30));
}

TEST_F(LevelScriptsTest, TheBackdropGoesDownWithHimBehindTheCliff) {
  Play("Level 9");
  const SceneObject& backdrop = LevelCamera().parallaxLayer1->object();
  ASSERT_TRUE(game.WaitUntil([&] { return backdrop.position().y < -9; }, 120));
  const Rect cliff = The<Indoors>().object().Find<MeshRenderer>()->Bounds();
  const ViewPos& view = LevelCamera().viewPos;
  // Two opposite corners are enough: if an upright rectangle holds both, it holds the whole view,
  // and no sky shows beside the cliff.
  EXPECT_TRUE(cliff.Contains({view.minX, view.minY}) && cliff.Contains({view.maxX, view.maxY}));
}

TEST_F(LevelScriptsTest, AGateTurnsTheLevelUpwardAndGivesTheControlsBack) {
  Play("SampleGates");
  ASSERT_TRUE(game.WaitUntil([] { return LocalSoldier().GetPosition().x > 140; }, 120));
  // The level turns upright while the gate still holds the controls, and turns back only after the
  // climb.
  ASSERT_TRUE(Reaches(EGamePlay::PAUSE, 3));
  EXPECT_EQ(LevelCamera().orientaltion, CameraController::VERTICAL);
  ASSERT_TRUE(Reaches(EGamePlay::RUNNING, 5));
  EXPECT_TRUE(game.WaitUntil([] { return LocalSoldier().GetPosition().y > 15; }));
  EXPECT_TRUE(
      game.WaitUntil([] { return LevelCamera().orientaltion == CameraController::HORIZONTAL; }));
}

TEST_F(LevelScriptsTest, WhoFallsWithAPlankIsNotPutBackWhereItWas) {
  Play("Level 9");
  ASSERT_TRUE(game.WaitUntil([] { return LocalSoldier().GetPosition().x > 27; }, 60));
  // Without the revival places in view, only his last ground is left to go by, and that is set to
  // where the plank used to be. He must land over a real floor instead.
  for (const Ref<RevivalPlace>& place : game.world().FindAll<RevivalPlace>())
    if (LevelCamera().IsInView(place->object())) place->object().Destroy();
  LocalSoldier().LastPosIsGrounded = {28, 2.4f};
  LocalSoldier().CollisionWithGulft();
  EXPECT_TRUE(FloorAt(LocalSoldier().GetPosition().x));
}

TEST_F(LevelScriptsTest, APlankThatFellIsBackForWhoWasLeftBehind) {
  Play("Level 9");
  game.HandOver(nullptr);
  BayCau& plank = The<BayCau>();
  const Vec2 place = plank.object().position();
  // Lets the plank fall without anyone stepping on it. It has to return to exactly its old place
  // and then stay there, not fall again.
  plank.isRun = true;
  ASSERT_TRUE(game.WaitUntil([&] { return plank.object().position().y < place.y - 5; }));
  EXPECT_TRUE(game.WaitUntil([&] { return plank.object().position() == place; }, 5));
  game.Wait(1);
  EXPECT_EQ(plank.object().position(), place);
}

TEST_F(LevelScriptsTest, AnAllyWhomTheViewHasLeftBehindGetsBackIntoIt) {
  Play("Level 18");
  ASSERT_TRUE(game.WaitUntil([] { return LocalSoldier().GetPosition().x > 8; }));
  game.HandOver(nullptr);
  game.Wait(1);
  SceneObject& ally = *Game().NPC;
  const float edge = LevelCamera().viewPos.minX;
  ally.SetPosition({edge - 0.8f, ally.position().y});
  // Puts the soldier near the right edge so that the view does not simply go back for the ally,
  // who has to cover at least 1.8 units himself.
  LocalSoldier()._PlayerMovement->PlaceAt({LevelCamera().viewPos.maxX - 0.8f, ally.position().y});
  EXPECT_TRUE(game.WaitUntil([&] { return ally.position().x > edge + 1; }, 3));
}

TEST_F(LevelScriptsTest, WhoComesBackBehindTheViewWalksIntoIt) {
  Play("Level 9");
  ASSERT_TRUE(game.WaitUntil([] { return LocalSoldier().GetPosition().x > 8; }));
  game.HandOver(nullptr);
  game.Wait(1);
  const float behind = LevelCamera().viewPos.minX - 0.3f;
  LocalSoldier()._PlayerMovement->PlaceAt({behind, LocalSoldier().GetPosition().y});
  game.Act([](Input& input) { input.SetKey(Key::Right, true); });
  game.Frame();  // in which the edge makes way
  const float start = LocalSoldier().GetPosition().x;
  game.Wait(0.1f);
  // More than 0.2 in a tenth of a second is a real walk; somebody held by the edge of the view
  // would not get that far.
  EXPECT_GT(LocalSoldier().GetPosition().x, start + 0.2f);
}

TEST_F(LevelScriptsTest, PalmsGrowOnlyUnderTheSkyAndClearOfLandmarks) {
  Play("Level 9");
  const Rect cliff = The<Indoors>().object().Find<MeshRenderer>()->Bounds();
  std::vector<Rect> palms, huts;
  for (const auto& picture : game.world().FindAll<SpriteRenderer>(SceneObject::Reach::All)) {
    if (picture->object().name == "Palm") palms.push_back(picture->Bounds());
    if (picture->object().name == "Hut") huts.push_back(picture->Bounds());
  }
  // Without palms the checks below would pass unseen. They test only the centre of a palm, so its
  // edges may overlap a hut or the cliff.
  ASSERT_GT(palms.size(), 3u);
  for (const Rect palm : palms) {
    EXPECT_FALSE(cliff.Contains(palm.Center())) << palm.Center().x;
    for (const Rect hut : huts) EXPECT_FALSE(hut.Contains(palm.Center())) << palm.Center().x;
  }
}

TEST_F(LevelScriptsTest, OnHardHeLeavesAShipThatSinks) {
  Play("SampleShips");
  GameMode::Instance().MODE = GameMode::HARD;
  ASSERT_TRUE(Reaches(EGamePlay::WIN, 150));
  // The ship must have gone down by the time the level is won, as measured against its parent and
  // not the world.
  EXPECT_LT(The<DestroyCargoShip>().tfCargoShip->localPosition().y, -1);
}

TEST_F(LevelScriptsTest, AStepAfterTheLastStopIsNamedAtTheStartAndEndsTheRide) {
  PrepareLevel("SampleShaft");
  game.Start("SampleShaft");
  Map4_3& shaft = The<Map4_3>();
  // Asks for one step more than the shaft has stops, and must be in place before AtStart looks
  // through the calls.
  shaft.autoSpawns.back()->OnCompleted.calls = {
      {NamedCall{"Map4_3.GoStep", [&shaft](const EventValue&) { shaft.GoStep(); }}}};
  // Ends what the first start has set going, since AtStart is called a second time to catch its
  // message.
  shaft.StopRoutines();
  EXPECT_THAT(LogOf([&] { shaft.AtStart(); }), Contains(HasSubstr("asks for one more")));
  game.HandOver(std::make_shared<ScriptedPlayer>());
  // Heals him before each frame, so that the ride alone decides whether the level is won.
  game.beforeFrame = HealSoldier;
  EXPECT_TRUE(Reaches(EGamePlay::WIN));
}

}  // namespace
}  // namespace game
