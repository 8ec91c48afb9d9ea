#include "core/persistence/SettingProfile.h"
#include "engine/ui/Slider.h"
#include "gameplay/CardInforResult.h"
#include "level/pickups/CoinManager.h"
#include "player/BoosterProfile.h"
#include "player/ButtonSkill.h"
#include "player/RainBombSkill.h"
#include "player/SkillManager.h"
#include "player/support/EyeBotSupporter.h"
#include "progression/quests/StarMission.h"
#include "tests/player/SoldierTest.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/projectiles/BulletEyeBot.h"

namespace game {
namespace {

using SkillsTest = SoldierTest;

TEST_F(SkillsTest, BoostersWorkOnceAndOnlyForThoseWhoOwnThem) {
  BoosterProfile& owned = *ProfileManager::boosterProfile;
  const CacheGunProfile before = *soldier().GunCurrent->WeaponCurrent().cacheGunProfile;
  for (const EBooster booster : {EBooster::DAMAGE, EBooster::CRITICAL_HIT, EBooster::MAGNET,
                                 EBooster::DOUBLE_EXP, EBooster::DOUBLE_COIN}) {
    owned.ItemAdd(booster, 1);
    owned.SetUseItem(booster, true);
  }
  owned.SetUseItem(EBooster::SPEED, true);
  soldier().LoadProfile();
  const CacheGunProfile& gun = *soldier().GunCurrent->WeaponCurrent().cacheGunProfile;
  EXPECT_FLOAT_EQ(gun.Damage, before.Damage * 1.3f);
  EXPECT_GT(gun.Critical, before.Critical);
  EXPECT_EQ(CardInforResult::ExpOf({.Exp = 10}), 20);
  Game().coinManager->CreateCoin(1, place().x + 2.5f, place().y);
  Hold({}, 0.5f);
  EXPECT_EQ(Game().COIN_COLLECTED, 6);
  EXPECT_EQ(soldier()._PlayerBooster->speedBooster, 1);
  EXPECT_EQ(owned.GetItem(EBooster::DAMAGE), 0);
  EXPECT_EQ(owned.GetItem(EBooster::SPEED), 0);
}

TEST_F(SkillsTest, TheButtonChargesFasterWithABooster) {
  ButtonSkill& button = *Game().skillManager->buttonSkill[0];
  soldier()._PlayerBooster->skillBooster = 0.3f;
  button.OnInit(20);
  button.OnUpdate(7);
  EXPECT_FLOAT_EQ(button.slider->value, 0.5f);
  button.OnUpdate(6.9f);
  EXPECT_FALSE(button.IsActive());
  button.OnUpdate(0.2f);
  EXPECT_TRUE(button.IsActive());
}

TEST_F(SkillsTest, TheEyeBotShootsAndLivesFifteenSeconds) {
  const Enemy& enemy = PutEnemy({5, 0.5f});
  Game().skillManager->ShowSkill(soldier(), SkillManager::EYE_BOT);
  const Ref<EyeBotSupporter> drone = world.FindFirst<EyeBotSupporter>();
  ASSERT_TRUE(drone);
  Hold({}, 10);
  EXPECT_LT(enemy.HP, 1000);
  EXPECT_LT(Distance(drone->object().position(), soldier().Origin()), 4);
  Game().skillManager->ShowSkill(soldier(), SkillManager::EYE_BOT);  // another life
  Hold({}, 14);
  EXPECT_EQ(Game().ListKorrin.size(), 2u);
  Hold({}, 3);
  EXPECT_EQ(Game().ListKorrin.size(), 1u);
  EXPECT_FALSE(drone);
}

TEST_F(SkillsTest, TheEyeBotWaitsForTheNearestAndShootsNobodyElse) {
  Enemy& above = PutEnemy({0, 15});
  PutEnemy({20, 0.5f});
  Game().skillManager->ShowSkill(soldier(), SkillManager::EYE_BOT);
  Hold({}, 6);
  EXPECT_THAT(world.FindAll<BulletEyeBot>(), testing::IsEmpty());
  above.HP = 0;
  Hold({}, 0.5f);
  EXPECT_THAT(world.FindAll<BulletEyeBot>(), testing::Not(testing::IsEmpty()));
}

TEST_F(SkillsTest, BombsRainOverTheWholeViewButNotWhileTheGameStops) {
  const Enemy& enemy = PutEnemy({3, 0.5f});
  Game().skillManager->ShowSkill(soldier(), SkillManager::RAIN_BOMB);
  Hold({}, 0.7f);
  State().EState = EGamePlay::PREVIEW;
  const size_t before = world.FindAll<RainBombSkill>(SceneObject::Reach::All).size();
  Hold({}, 4);
  EXPECT_EQ(world.FindAll<RainBombSkill>(SceneObject::Reach::All).size(), before);
  State().EState = EGamePlay::RUNNING;
  Hold({}, 5);
  EXPECT_LT(enemy.HP, 1000);
}

TEST_F(SkillsTest, InvisibilityEndsByItself) {
  soldier()._PlayerSkill->OnInvisible(2);
  Hold({}, 1.9f);
  EXPECT_TRUE(soldier().IsInVisible());
  Hold({}, 0.2f);
  EXPECT_FALSE(soldier().IsInVisible());
  EXPECT_EQ(soldier().skeletonAnimation->color.a, 1);
}

}  // namespace
}  // namespace game
