/*
 * Sets traps and props on an ArmedGround beside a soldier and checks whom they hurt, how much,
 * when, and with which sound. Set places the object and gives the world a new TrapManager; Clear
 * takes both away, so that one test can go through many traps. The fight advances only inside
 * Fight and FightUntilHurt, which end early once their condition holds. After each test the count
 * of caught guards must be what it was before.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <memory>
#include <string_view>
#include <utility>

#include "AllComponents.h"
#include "core/data/DataLoader.h"
#include "core/data/LayerInt.h"
#include "core/data/TagString.h"
#include "enemies/BaseEnemy.h"
#include "enemies/IHealth.h"
#include "engine/Component.h"
#include "engine/Input.h"
#include "engine/Log.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/Text.h"
#include "engine/World.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundRecording.h"
#include "engine/sound/Sounds.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "level/traps/BayPhunLua.h"
#include "level/traps/Dalan.h"
#include "level/traps/TrapManager.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "tools/ArmedGround.h"
#include "tools/ProvingGround.h"
#include "weapons/EWeapon.h"

namespace game {
namespace {

class TrapsTest : public testing::Test {
 protected:
  static void SetUpTestSuite() { AddAllComponents(); }
  void TearDown() override { EXPECT_EQ(Log::guardsCaught, failuresBefore_); }

  // As a level has it from its start. `fromSoldier` is to the right of him.
  SceneObject& Set(std::string_view path, float fromSoldier = 0) {
    SceneObject& trap = ground.Place(path, ProvingGround::kStand.x + fromSoldier);
    // A second call, as for the two barrels, replaces the manager of the first, so that Instance()
    // is the newest one.
    if (TrapManager::Instance()) TrapManager::Instance()->object().Destroy();
    ground.world().Create("Traps").Add<TrapManager>().OnInit();
    Game().isTrapMode = true;
    return trap;
  }

  void Clear() {
    Game().isTrapMode = false;
    TrapManager::Instance()->object().Destroy();
    ground.Clear();
  }

  // Declared before `ground` and so initialised first: guards caught while the ground is built
  // count as well.
  const int failuresBefore_ = Log::guardsCaught;
  ArmedGround ground;
};

TEST_F(TrapsTest, EachHurtsWhoStaysInItAndNoneInAPause) {
  const std::pair<const char*, float> kTraps[] = {
      {"Spikes", 0},   {"Saw", 0},         {"FireJet", 0}, {"Stamper", 0},
      {"Block", 0},    {"Sludge", 0},      {"Wire", 0},    {"LaserFence", 0},
      {"LaserBar", 1}, {"LaserTurret", 5}, {"BombSky", 0}, {"Stones", 20}};
  for (const auto& [name, x] : kTraps) {
    SceneObject& trap = Set(Text("Traps/", name), x);
    // Only some traps have this child; for the others the Ref is null and nothing is moved.
    if (const Ref<SceneObject> source = trap.Child("Source")) source->SetPosition({4, 0});
    EXPECT_TRUE(ground.FightUntilHurt(20)) << name;
    ground.Press(Key::Back);
    // Without this frame, damage from just before the pause would be put down to the pause.
    ground.Fight(kFrameTime);  // counts what he took until the key went down
    EXPECT_FALSE(ground.FightUntilHurt(2)) << name;
    ground.Press(Key::Back);
    Clear();
  }
}

TEST_F(TrapsTest, WhatStrikesIsHeard) {
  constexpr std::pair<const char*, const char*> kSounds[] = {{"Spikes", "Melee/Swing2"},
                                                             {"FireJet", "Bosses/Flame"},
                                                             {"Stamper", "Bosses/Slam"},
                                                             {"BombSky", "Hazards/Fall"}};
  // A reference, so it shows the sounds that start during the fights below. Those of earlier traps
  // stay in it, which is why each row needs a sound of its own.
  const auto& starts = ground.world().Get<Sounds>().Record().starts;
  for (const auto& [name, sound] : kSounds) {
    Set(Text("Traps/", name));
    const auto clip = ground.world().resources.Load<SoundClip>(sound);
    EXPECT_TRUE(ground.Fight(10, [&] {
      return std::ranges::any_of(starts, [&](const auto& start) { return start.clip == clip; });
    })) << name;
    Clear();
  }
}

TEST_F(TrapsTest, ATrapTakesItsOwnDamageInALateLevelToo) {
  constexpr float kOfAHit = 2;  // a hit costs him its damage twice
  DataLoader::LevelDataCurrent->level = 12;
  PlayerMain& soldier = ground.soldier();
  soldier._PlayerData = std::make_unique<PlayerData>(soldier, 0, 20);
  soldier.LoadProfile();
  ground.Fight(kFrameTime);
  const auto lost = [&](std::string_view name) {
    Set(name);
    // damageTaken adds up over the whole test, so one trap's share is the difference.
    const float before = ground.damageTaken;
    EXPECT_TRUE(ground.FightUntilHurt(20)) << name;
    Clear();
    return ground.damageTaken - before;
  };
  for (const GameMode::Mode mode : {GameMode::NORMAL, GameMode::HARD}) {
    GameMode::Instance().MODE = mode;
    // In both modes wire and spikes take 2 * 50 = 100, whatever the level; only the bomb grows
    // with the mode.
    EXPECT_FLOAT_EQ(lost("Traps/Wire"), kOfAHit * 50);
    EXPECT_FLOAT_EQ(lost("Traps/Spikes"), kOfAHit * 50);
    EXPECT_FLOAT_EQ(lost("Traps/BombSky"), kOfAHit * 50 * GameMode::GetMode());
  }
  // TearDown leaves the mode alone, so HARD would otherwise last into the next test.
  GameMode::Instance() = {};
}

TEST_F(TrapsTest, AJetKeepsItsTimeAndBurnsOnlyWhoTouchesIt) {
  // Adds up the changes to its health, so a sum below 0 means that it was burnt.
  struct Friend : Component, IHealth {
    void AddHealthPoint(float change, EWeapon) override { health += change; }
    float health = 0;
  };
  // Four units away from the soldier, who must come off unhurt, while the friend hangs one unit
  // above the jet itself.
  BayPhunLua& jet = *Set("Traps/FireJet", 4).Find<BayPhunLua>();
  SceneObject& other = ground.world().Create("Friend");
  other.tag = TagString::KORRIN;
  other.SetLayer(LayerInt::KORRIN);
  other.SetPosition(jet.object().position() + Vec2{0, 1});
  other.Add<Body>().gravityScale = 0;
  other.Add<BoxCollider>();
  const Friend& burnt = other.Add<Friend>();

  // Stops the test if the jet never lights, for `lit` would then mean nothing.
  ASSERT_TRUE(ground.Fight(3, [&] { return jet.isFire; }));
  const float lit = LevelTime();
  ground.Fight(3, [&] { return !jet.isFire; });
  EXPECT_NEAR(LevelTime() - lit, jet.timeFire, 0.05f);
  EXPECT_LT(burnt.health, 0);
  EXPECT_EQ(ground.damageTaken, 0);
}

TEST_F(TrapsTest, AStoneThatMeetsNoPitIsGoneBelowTheView) {
  Set("Traps/Stones", 100);
  // It starts three units under the floor already, so it can only fall on.
  TrapManager::Instance()->CreateDalan({0, ProvingGround::kFloor - 3});
  EXPECT_TRUE(ground.Fight(3, [&] { return !ground.world().FindFirst<Dalan>(); }));
}

TEST_F(TrapsTest, EveryPropFallsToBullets) {
  ground.Hold(Key::X, true);
  for (const char* name : {"Barrel", "Supplies", "Box", "Drums"}) {
    // A Ref, as the prop may be destroyed during the fight. A prop that stays as a wreck counts as
    // fallen once nothing in it has health.
    const Ref<SceneObject> prop = Set(Text("Props/", name), 4);
    EXPECT_TRUE(ground.Fight(20, [&] { return !prop || !prop->FindInChildren<IHealth>(); }))
        << name;
    ground.Clear();
  }
}

TEST_F(TrapsTest, ABarrelTakesItsNeighboursAlong) {
  const Ref<SceneObject> first = Set("Props/Barrel", 3), second = Set("Props/Barrel", 4);
  const BaseEnemy& rifleman = ground.SpawnRifleman(2.5f);
  ground.Fight(0.2f);
  // Only the first barrel is hit. No frame runs before the checks, so the blast has to do its work
  // within this call.
  first->Find<IHealth>()->AddHealthPoint(-100, EWeapon::NONE);
  EXPECT_FALSE(second);
  EXPECT_LE(rifleman.HP, 0);
}

}  // namespace
}  // namespace game
