/*
 * Checks that effects switch themselves off, are used again and do not pile up on one target or
 * one side of the screen. The tests ask the FxManager of FxScene for effects, let time pass and
 * count its active children. Flames are the exception: they hang on their target and are counted
 * there.
 */
#include "fx/FxManager.h"

#include "tests/fx/FxScene.h"

namespace game {
namespace {

using FxManagerTest = FxScene;

TEST_F(FxManagerTest, EffectsEndByThemselvesAndAreUsedAgain) {
  const auto showAll = [this] {
    for (int type = 0; type < 9; ++type) fx.ShowEffect(type, {}, {1, 1}, false, true);
    for (int i = 0; i < 5; ++i) fx.CreateCritical({});
    fx.ShowExplosionSpine({}, true);
    fx.OnShowFxJump({});
    fx.OnShowFxEarnGold({});
    fx.CreateFxBullet2(2, {}, 1, 1, true);
    fx.CreateGrenadeBasic({})->SetLocalScale({3, 3});
  };
  showAll();
  // Nine types, five criticals and five single effects.
  EXPECT_EQ(Shown().size(), 19);
  Play(1.5f);
  EXPECT_TRUE(Shown().empty());

  const int made = fx.object().childCount();
  showAll();
  // The second round must find its objects among the ones switched off, so the number of children
  // stays the same.
  EXPECT_EQ(fx.object().childCount(), made);
  for (const Ref<SceneObject>& effect : Shown())
    EXPECT_EQ(effect->localScale().x, effect->name == "FxGrenadeBasic" ? 3 : 1);
}

TEST_F(FxManagerTest, ATargetBurnsOnceAndIsNotRebornInFlames) {
  SceneObject& target = world.Create("Target");
  fx.CreateFxFlame01(0, target, 1);
  Play(1.5f);
  fx.CreateFxFlame01(1, target, 1);  // goes on
  Play(1);
  ASSERT_EQ(target.childCount(), 1);
  EXPECT_TRUE(target.Child(0)->isActive());

  // Switching the target off and on stands for its rebirth: the old flame must not light up with
  // it.
  target.Switch(false);
  target.Switch(true);
  EXPECT_FALSE(target.Child(0)->isActive());
  fx.CreateFxFlame01(0, target, 2);
  // The new flame may be the old child or a further one, so the last child is the one to look at.
  EXPECT_TRUE(target.Child(target.childCount() - 1)->isActive());
}

TEST_F(FxManagerTest, OneWarningShowsOnEachSide) {
  using Lock = Fx_Warning::CameraLock;
  for (int i = 0; i < 2; ++i)
    for (int side = Fx_Warning::ANYWHERE; side <= Fx_Warning::RIGHT; ++side)
      fx.ShowFxWarning(1, {}, Lock::None, side, nullptr);
  EXPECT_EQ(Shown().size(), 6);
  // By now the earlier warnings have ended, so the top is free for a new one.
  Play(1.1f);
  fx.ShowFxWarning(1, {}, Lock::None, Fx_Warning::TOP, nullptr);
  EXPECT_EQ(Shown().size(), 1);
}

}  // namespace
}  // namespace game
