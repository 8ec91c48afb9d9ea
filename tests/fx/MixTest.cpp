// What is heard of a fight.
#include <gtest/gtest.h>

#include <algorithm>
#include <functional>

#include "AllComponents.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundRecording.h"
#include "engine/sound/Sounds.h"
#include "fx/AudioManager.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "tools/ArmedGround.h"
#include "tools/Hearing.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/levels/LevelTrial.h"
#include "weapons/projectiles/BombManager.h"

namespace game {
namespace {

// A fight on the armed ground whose sounds are recorded while the music is off, so that a peak
// comes from the fight.
struct MixTest : testing::Test {
  MixTest() {
    ProfileManager::settingProfile->IsMusic.setValue(false);
    // Ends what began to play while the ground was being built, before the setting was changed.
    Game().audioManager->StopAll();
    ground.Fight(2);  // the plane leaves
  }
  // Searches the whole recording, not just the latest moment, for a start whose clip path begins
  // so. A start with volume 0 does not count as heard.
  bool HasHeard(std::string_view path) const {
    return std::ranges::any_of(heard.starts, [path](const SoundRecording::Start& start) {
      return start.volume > 0 && start.clip->path.starts_with(path);
    });
  }
  // Lets the fight go on for this long and measures that stretch alone, so earlier noise has no
  // part in it.
  float PeakOfNext(float seconds) {
    const float from = heard.length();
    ground.Fight(seconds);
    return heard.Peak(from, heard.length());
  }

  ArmedGround ground;
  const SoundRecording& heard = ground.world().Get<Sounds>().Record();
};

TEST_F(MixTest, EachGrenadeIsHeardWhenItBursts) {
  for (const auto toss : {&BombManager::ThrowGrendeBasic, &BombManager::ThrowGrendeIce,
                          &BombManager::ThrowGrendeFire, &BombManager::ThrowGrendeSmoke}) {
    // It has to be quiet before the throw, or the end of the previous burst could pass for this
    // one.
    ASSERT_LT(PeakOfNext(0.2f), 0.01f);
    std::invoke(toss, *Game().bombManager, ground.soldier(), ground.kStand + Vec2{0, 1}, false,
                true);
    // Three seconds cover the flight and the burst.
    EXPECT_GT(PeakOfNext(3), 0.1f);
  }
}

TEST_F(MixTest, EachOfHisDeedsIsHeard) {
  // Holds the key while a rifleman stands at x, then removes what is left, so the next deed meets
  // an empty ground. At a distance this gives a shot that strikes; with him 0.6 units away it
  // gives a swing of the melee weapon.
  const auto fireAt = [this](float x) {
    ground.SpawnRifleman(x);
    ground.Hold(Key::H, true);
    ground.Fight(1.5f);
    ground.Hold(Key::H, false);
    ground.Clear();
  };
  const struct {
    std::string_view sound;
    std::function<void()> deed;
  } kDeeds[] = {
      {"Melee/Impact", [&] { fireAt(2); }},
      {"Melee/Swing", [&] { fireAt(ground.kStand.x + 0.6f); }},
      {"Melee/Hit", [] {}},  // of that swing
      {"Soldier/Item", [&] { DropGun(GunKinds().back()); }},
      {"Soldier/Hurt", [&] { ground.soldier().AddHealthPoint(-1, EWeapon::NONE); }},
      {"Soldier/Revive", [&] { ground.soldier().OnRevive(1); }},
  };
  // The order matters for the hit: its own deed is empty, and it relies on the swing before it.
  for (const auto& [sound, deed] : kDeeds) {
    deed();
    ground.Fight(0.5f);
    EXPECT_TRUE(HasHeard(sound)) << sound;
  }
}

TEST_F(MixTest, WhatHappensIsHeardOnItsSideOfTheView) {
  FxManager& effects = *Game().fxManager;
  SceneObject& burning = ground.world().Create("Burning");
  const std::function<void(Vec2)> kEvents[] = {
      [&](Vec2 place) { effects.CreateFxBullet(place); },
      [&](Vec2 place) {
        burning.SetPosition(place);
        effects.CreateFxFlame01(0, burning, 1);
      },
  };
  for (const auto& happen : kEvents)
    for (const float side : {-1.0f, 1.0f}) {
      const size_t begin = heard.samples.size();
      happen(LevelCamera().Position() + Vec2{5 * side, 0});
      ground.Fight(0.2f);
      float powers[2] = {};
      // Samples alternate between left at even and right at odd places. The sum of squares is the
      // power of each side.
      for (size_t i = begin; i < heard.samples.size(); ++i)
        powers[i % 2] += heard.samples[i] * heard.samples[i];
      // For a side of 1 the first index is 1, the right channel, and the second is 0; for -1 they
      // change places.
      EXPECT_GT(powers[side > 0], 2 * powers[side < 0]);
      // Without this wait, the fire of one side would still sound while the other is measured.
      ground.Fight(2.5f);  // the fire goes out
    }
}

TEST_F(MixTest, AShotThatStrikesOutOfViewIsNotHeard) {
  const Vec2 middle = LevelCamera().Position();
  // One place lies far to the side and one far above, so both directions are tried.
  for (const Vec2 away : {Vec2{30, 0}, Vec2{0, 20}})
    Game().fxManager->CreateFxBullet(middle + away);
  ground.Fight(0.2f);
  EXPECT_FALSE(HasHeard("Melee/Impact"));
}

TEST_F(MixTest, WithTheSoundOffNoMachineIsHeard) {
  ProfileManager::settingProfile->IsSound.setValue(false);
  for (const EnemyKind& kind : AllEnemyKinds()) {
    if (kind.name != "Bomber" && kind.name != "EnemyHelicopter" && kind.name != "Tank_3") continue;
    ground.Clear();
    ground.Spawn(kind);
    // Eight seconds give the machine time to arrive and act.
    EXPECT_LT(PeakOfNext(8), 0.001f) << kind.name;
  }
}

TEST(BalanceTest, AWholeLevelIsNeitherLoudNorSoftAndItsMusicDrownsNoShot) {
  AddAllComponents();
  const auto fight = StartLevel("Level 58", /*seed=*/1, std::make_shared<ScriptedPlayer>(), {});
  // Asked for before the first frame, so the recording holds the whole level. It belongs to the
  // fight's world, which therefore has to live until the balance is worked out.
  const SoundRecording& heard = fight->world().Get<Sounds>().Record();
  // The condition does the work: each call plays one frame, until the level is over.
  while (fight->Frame()) {
  }
  const Balance balance = BalanceOf(heard);
  // Loudness has a limit on both sides, so making everything louder cannot pass for a better mix.
  EXPECT_GT(balance.loudness, -18);
  EXPECT_LT(balance.loudness, -14);
  EXPECT_GT(balance.gunOverMusic, 6);
  EXPECT_LT(balance.heldBack, 0.04f);
}

}  // namespace
}  // namespace game
