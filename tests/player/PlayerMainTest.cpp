/*
 * Checks what happens to the soldier's body: damage and healing, death and revival, falls into a
 * pit, smoke and ice. Tests call his methods directly where a level would, then let the world run
 * and read health, place and state. Full health is 1000, and as a normal hit costs double, the
 * amounts passed in and the health lost differ.
 */
#include "player/PlayerMain.h"

#include "core/EventDispatcher.h"
#include "gameplay/result/PopupRescue.h"
#include "level/camera/CameraController.h"
#include "tests/player/SoldierTest.h"

namespace game {
namespace {

using PlayerMainTest = SoldierTest;

TEST_F(PlayerMainTest, HowMuchAHitCosts) {
  struct Case {
    float hp;
    float ratePower;
    bool hasArmor;
    GameMode::Mode mode;
    float change;
  };
  // Worked from a hit of 10: normal play doubles it to 20, a rate of 0.2 adds 2, armour takes 3
  // off. Healing is left as it is. In the tutorial the outcome is -5 for a hit and for healing
  // alike.
  const Case cases[] = {
      {-10, 0, false, GameMode::NORMAL, -20},     {-10, 0.2f, false, GameMode::NORMAL, -22},
      {-10, 0.2f, true, GameMode::NORMAL, -19},   {50, 0.2f, true, GameMode::NORMAL, 50},
      {-10, 0.2f, false, GameMode::TUTORIAL, -5}, {50, 0, false, GameMode::TUTORIAL, -5},
  };
  for (const Case& test : cases) {
    soldier().HP = 500;
    Game().RatePower = test.ratePower;
    soldier()._PlayerBooster->IsArmor = test.hasArmor;
    GameMode::Instance().MODE = test.mode;
    soldier().AddHealthPoint(test.hp, EWeapon::NONE);
    EXPECT_FLOAT_EQ(soldier().HP - 500, test.change) << test.hp << ' ' << test.mode;
  }
  // Back to normal first: in the tutorial the healing would cost 5.
  GameMode::Instance().MODE = GameMode::NORMAL;
  soldier().AddHealthPoint(5000, EWeapon::NONE);
  EXPECT_EQ(soldier().HP, 1000);
}

TEST_F(PlayerMainTest, ARevivedSoldierIsSafeAndHisEnemiesAreNot) {
  SceneObject& point = world.Create("Revival");
  point.SetPosition(place() + Vec2{2, 0.5f});
  Game().listRevival = {world.Create("Far away"), point};
  Game().listRevival[0]->SetPosition({50, 0});
  // He revives at x = 2, the nearer of the two points, so this enemy is 1 away from him and the
  // next one 4.
  const Enemy& near = PutEnemy({3, 0.5f});
  const Enemy& far = PutEnemy({6, 0.5f});
  soldier().AddHealthPoint(-1000, EWeapon::NONE);
  ASSERT_TRUE(PlayUntil(EGamePlay::PAUSE));
  State().popupRescue->object().Switch(false);
  State().EState = EGamePlay::RUNNING;
  soldier().OnRevive(0.5f);
  EXPECT_EQ(place(), point.position());
  Hold({}, 1);
  EXPECT_EQ(near.HP, 500);
  EXPECT_EQ(far.HP, 1000);
  // Five seconds after the revival he still takes no harm; after six a hit of 10 costs 20 again.
  Hold({}, 4);
  soldier().AddHealthPoint(-10, EWeapon::NONE);
  EXPECT_EQ(soldier().HP, 500);
  Hold({}, 1);
  soldier().AddHealthPoint(-10, EWeapon::NONE);
  EXPECT_EQ(soldier().HP, 480);
}

TEST_F(PlayerMainTest, AFallCostsHealthAndLeadsBackToFirmGround) {
  const Vec2 edge = place();
  Hold({Key::J}, 0.3f);
  soldier().CollisionWithGulft();
  EXPECT_EQ(soldier().HP, 700);
  EXPECT_EQ(place(), edge);  // there is no revival point

  SceneObject& point = world.Create("Revival");
  point.SetPosition(edge + Vec2{1, 1});
  Game().listRevival = {nullptr, point};
  soldier().CollisionWithGulft();
  EXPECT_EQ(place(), point.position());
}

TEST_F(PlayerMainTest, TheDeadFallOutOfTheViewButNotThroughWater) {
  const Vec2 edge = place();
  const Vec2 pit = edge - Vec2{0, 5};
  LevelCamera().SetBoundaries({.bottom = -50});
  SceneObject& water = world.Create("Water");
  water.SetLayer(world.layers.Find("Water"));
  water.SetPosition(pit);
  water.Add<BoxCollider>().isTrigger = true;
  for (const bool isWet : {true, false}) {
    water.Switch(isWet);
    soldier().object().SetPosition(pit);
    soldier().HP = 100;
    // The revival at the end of the first pass leaves him protected, and the fall has to kill him
    // in the second as well.
    soldier().IsProteced = false;
    soldier().CollisionWithGulft();
    State().CallOffDefeat();
    Hold({}, 2);
    EXPECT_EQ(soldier().skeletonAnimation->isVisible(), isWet);
    EXPECT_NEAR(LevelCamera().camPos.y, pit.y + LevelCamera().followOffsetY, 0.1f);

    soldier().OnRevive(1);
    Hold({}, 2);
    EXPECT_NEAR(place().y, edge.y, 0.05f);
  }
}

TEST_F(PlayerMainTest, WhoFallsFromTheEdgeOfALedgeComesBackThere) {
  SceneObject& ledge = world.Create("Ledge");
  ledge.SetLayer(world.layers.Find("Obstacle"));
  ledge.SetPosition(place() + Vec2{-1.6f, 2});
  // Spans x from -3.1 to -0.1 and has its top at 2.1, measured from him. His last firm place, 0.1
  // to the right, is thus 0.2 beyond its end, so the ledge is not straight below his middle.
  ledge.Add<BoxCollider>().size = {3, 0.2f};
  SceneObject& point = world.Create("Revival");
  point.SetPosition(place() + Vec2{30, 0});
  Game().listRevival = {point};
  const float height = place().y + 2.1f;
  soldier().LastPosIsGrounded = {place().x + 0.1f, height};
  soldier().CollisionWithGulft();
  Hold({}, 0.5f);
  EXPECT_NEAR(place().y, height, 0.05f);
}

TEST_F(PlayerMainTest, TheEdgeOfTheViewPushesNobodyWhoIsBeyondIt) {
  CameraController& camera = LevelCamera();
  camera.SetBoundaries({.right = 60});
  // Being drawn back to the edge of the view would shift him by about 0.6, well over the 0.1
  // allowed.
  const Vec2 beyond{camera.viewPos.maxX + 0.6f, place().y};
  soldier().object().SetPosition(beyond);
  Hold({}, 1);
  EXPECT_NEAR(place().x, beyond.x, 0.1f);
}

TEST_F(PlayerMainTest, ASecondSetUpChangesNothingButHisNumber) {
  soldier().HP = 700;
  soldier().OnInit(0, 7, 0, 0);
  EXPECT_EQ(soldier().actorNumber, 7);
  EXPECT_EQ(soldier().HP, 700);
  EXPECT_EQ(Game().ListKorrin.size(), 1u);
}

TEST_F(PlayerMainTest, SmokeSlowsHimAndHurtsOnce) {
  soldier().TrungDoc();
  Hold({}, 2);
  // The second cloud comes while he still suffers from the first: together they cost 40 once.
  soldier().TrungDoc();
  Hold({}, 2.5f);
  EXPECT_EQ(soldier().HP, 1000);
  EXPECT_FLOAT_EQ(soldier().ScaleSpeed, 0.8f);
  Hold({}, 3);
  EXPECT_EQ(soldier().HP, 960);
  EXPECT_EQ(soldier().ScaleSpeed, 1);
}

TEST_F(PlayerMainTest, AFrozenSoldierDoesNothingUntilTheIceIsGone) {
  soldier().FreezeNoSlow(1);
  const float start = place().x;
  Hold({Key::D, Key::H}, 0.9f);
  EXPECT_EQ(place().x, start);
  EXPECT_FALSE(soldier()._PlayerInput->IsShooting());
  Hold({Key::D}, 1);
  EXPECT_GT(place().x, start + 2);
}

}  // namespace
}  // namespace game
