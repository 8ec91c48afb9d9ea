#include <gtest/gtest.h>

#include "core/persistence/ProfileManager.h"
#include "enemies/BaseEnemy.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameState.h"
#include "player/AirplaneSkillProfile.h"
#include "player/BombAirplaneSkillProfile.h"
#include "player/CharManSupporterProfile.h"
#include "player/KorrinProfile.h"
#include "player/PlayerData.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/support/NPC_ActionBox.h"
#include "player/support/NPC_Spawner.h"
#include "player/unused/AirplaneBombSupport.h"
#include "player/unused/AirplaneSupport.h"
#include "player/unused/BombSupport.h"
#include "player/unused/CallManSupport.h"
#include "player/unused/CharManSupporter.h"
#include "player/unused/KorrinTrackBase.h"
#include "tools/ProvingGround.h"
#include "weapons/projectiles/BulletWithTail.h"

namespace game {
namespace {

class SupportTest : public testing::Test {
 protected:
  template <class T>
  Ref<T> Make(const std::string& name, Vec2 position = {}) {
    const Ref<SceneObject> made = CreateFromTemplate("GameObject/Support/" + name);
    made->SetPosition(position);
    return made->Find<T>();
  }
  BaseEnemy& Rifleman(float x) {
    return ground.Spawn(EnemyKinds()[FindEnemyKind(static_cast<int>(ETypeEnemy::TANKER))], x,
                        false);
  }
  PlayerMain& Ally(float x) {
    const Ref<NPC_Spawner> spawner = Make<NPC_Spawner>("Ally", {x, ground.kFloor});
    ground.Fight(0.1f);
    return *spawner->NPC_Player;
  }
  Ref<NPC_ActionBox> Box(NPC_ActionBox::NPC_Action action, float x) {
    const Ref<NPC_ActionBox> box = Make<NPC_ActionBox>("AllyAction", {x, ground.kFloor});
    box->Action = action;
    return box;
  }

  ProvingGround ground;
};

TEST_F(SupportTest, TheGunshipFiresMoreBarrelsAtHigherLevelsAndLeaves) {
  const auto shotsAt = [&](int level) {
    ProfileManager::airplaneSkillProfile->Level.setValue(level);
    const Ref<AirplaneSupport> plane = Make<AirplaneSupport>("AirplaneSupport");
    plane->CallSupport();
    size_t flying = 0;
    EXPECT_TRUE(ground.Fight(14, [&] {
      flying += ground.world().FindAll<BulletWithTail>().size();
      return !plane;
    }));
    return flying;
  };
  const BaseEnemy& enemy = Rifleman(1);
  const float health = enemy.HP;
  const size_t few = shotsAt(0);
  EXPECT_LT(enemy.HP, health);
  EXPECT_GT(shotsAt(6), few * 1.3f);
}

TEST_F(SupportTest, TheBomberPassesAsOftenAsItsLevelSaysAndItsBombHurtsWhereItLands) {
  ProfileManager::bombAirplaneSkillProfile->Level.setValue(2);
  const Ref<AirplaneBombSupport> plane = Make<AirplaneBombSupport>("AirplaneBombSupport");
  plane->CallSupport();
  EXPECT_FALSE(ground.Fight(6, [&] { return !plane->isActive(); }));
  EXPECT_TRUE(ground.Fight(1, [&] { return !plane->isActive(); }));

  const BaseEnemy& near = Rifleman(4);
  const BaseEnemy& far = Rifleman(-4);
  const float health = near.HP;
  const Ref<BombSupport> bomb = Make<BombSupport>("BombSupport");
  bomb->Create({2, 2});
  ASSERT_TRUE(ground.Fight(2, [&] {
    bomb->UpdateBomb(kFrameTime);
    return !bomb->isInit;
  }));
  EXPECT_EQ(near.HP, health - 30);
  EXPECT_EQ(far.HP, health);
}

TEST_F(SupportTest, TheTransportHoversOnceAndIsNotCalledTwice) {
  const Ref<CallManSupport> plane = Make<CallManSupport>("CallManSupport");
  plane->CallSupport();
  ASSERT_TRUE(ground.Fight(4, [&] { return plane->isCreateManSupporter; }));
  const Vec2 place = plane->object().position();
  plane->CallSupport();
  ground.Fight(0.9f);
  EXPECT_EQ(plane->object().position(), place);
  EXPECT_TRUE(ground.Fight(3, [&] { return !plane->isActive(); }));
}

TEST_F(SupportTest, TheGunnerJumpsAtAWallAndWalksToTheEnd) {
  ProfileManager::charManSupporterProfile->Level.setValue(4);
  const Ref<CharManSupporter> gunner =
      Make<CharManSupporter>("CharManSupporter", {0, ground.kFloor});
  gunner->OnBegin();
  EXPECT_EQ(gunner->HP, 450);
  SceneObject& tank = ground.world().Create("Tank");
  tank.tag = "Tank";
  tank.SetLayer(ground.world().layers.Find("Tank"));
  tank.Add<BoxCollider>().size = {3, 6};
  const auto jumps = [&] {
    gunner->CheckStuck(kFrameTime);
    return gunner->GetPosition().y > ground.kFloor + 0.2f;
  };
  EXPECT_FALSE(ground.Fight(0.9f, jumps));
  EXPECT_TRUE(ground.Fight(0.3f, jumps));
  EXPECT_TRUE(ground.Fight(2, [&] {
    gunner->MoveEndMap({3, 0});
    return gunner->isCompleteGame;
  }));
}

TEST_F(SupportTest, EachVehicleHasAllItsClips) {
  for (const char* name : {"KorrinTrackBoy", "KorrinTrackGirl", "KorrinTrackBoy2"}) {
    KorrinTrackBase& vehicle = *Make<KorrinTrackBase>(name);
    vehicle.Init(*vehicle.object().Find<Skeleton>());
    EXPECT_TRUE(vehicle.AttackAnim && vehicle.DeathAnim && vehicle.HitAnim && vehicle.OpenAnim &&
                vehicle.RunAnim && vehicle.IdleAnim)
        << name;
  }
}

TEST_F(SupportTest, TheAllyFollowsHerPathAndDoesWhatTheBoxesSay) {
  const Ref<NPC_ActionBox> sit = Box(NPC_ActionBox::SIT, -2);  // where the player stands, too
  Box(NPC_ActionBox::JUMP, 0);
  Box(NPC_ActionBox::SHOOT, 5);
  PlayerMain& ally = Ally(-5);
  EXPECT_EQ(&ally._PlayerData->korrinProfile, &*ProfileManager::korrins[0]) << "as the player's";
  EXPECT_TRUE(sit->isActive());
  EXPECT_TRUE(ground.Fight(3, [&] { return ally.GetState() == BaseCharactor::Sit; }));
  EXPECT_FALSE(sit->isActive());
  ground.soldier().object().SetPosition({2.5f, ground.kFloor});
  EXPECT_TRUE(ground.Fight(4, [&] { return ally.GetPosition().y > ground.kFloor + 1; }));
  EXPECT_TRUE(ground.Fight(4, [&] { return ally._PlayerInput->IsShooting(); }));
  EXPECT_TRUE(ground.Fight(4, [&] { return !ally._PlayerInput->IsShooting(); }));
}

TEST_F(SupportTest, TheAllyDoesNotRunAwayWithTheView) {
  PlayerMain& ally = Ally(0);
  ground.Fight(15);
  EXPECT_LT(ally.GetPosition().x - ground.soldier().GetPosition().x, 5);
}

TEST_F(SupportTest, TheAllyDoesNotWaitFarFromThePlayerAndHerDeathLosesTheLevel) {
  Box(NPC_ActionBox::IDLE, -2)->IdleTime = 100;
  PlayerMain& ally = Ally(-4);
  ground.Fight(3);
  EXPECT_LT(ally.GetPosition().x, -1);
  ground.soldier().object().SetPosition({4, ground.kFloor});
  EXPECT_TRUE(ground.Fight(2, [&] { return ally.GetPosition().x > 0; }));
  ally.AddHealthPoint(-1e6f, EWeapon::NONE);
  EXPECT_TRUE(ground.Fight(5, [] { return GameState() == EGamePlay::LOST; }));
}

}  // namespace

}  // namespace game
