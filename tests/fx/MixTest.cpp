// What is heard of a fight.
#include <gtest/gtest.h>

#include <functional>

#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/sound/SoundRecording.h"
#include "engine/sound/Sounds.h"
#include "fx/AudioManager.h"
#include "gameplay/GameManager.h"
#include "tools/ProvingGround.h"
#include "weapons/projectiles/BombManager.h"

namespace game {
namespace {

struct MixTest : testing::Test {
  MixTest() {
    ProfileManager::settingProfile->IsMusic.setValue(false);
    GameManager::Instance()->audioManager->StopAll();
    ground.Fight(2);  // the plane leaves
  }
  float PeakOfNext(float seconds) {
    const float from = heard.length();
    ground.Fight(seconds);
    return heard.Peak(from, heard.length());
  }

  ProvingGround ground;
  const SoundRecording& heard = ground.world().Get<Sounds>().Record();
};

TEST_F(MixTest, EachGrenadeIsHeardWhenItBursts) {
  for (const auto toss : {&BombManager::ThrowGrendeBasic, &BombManager::ThrowGrendeIce,
                          &BombManager::ThrowGrendeFire, &BombManager::ThrowGrendeSmoke}) {
    ASSERT_LT(PeakOfNext(0.2f), 0.01f);
    std::invoke(toss, *GameManager::Instance()->bombManager, ground.soldier(),
                ground.kStand + Vec2{0, 1}, false, true);
    EXPECT_GT(PeakOfNext(3), 0.1f);
  }
}

TEST_F(MixTest, WithTheSoundOffNoMachineIsHeard) {
  ProfileManager::settingProfile->IsSound.setValue(false);
  for (const EnemyKind& kind : AllEnemyKinds()) {
    if (kind.name != "Bomber" && kind.name != "EnemyHelicopter" && kind.name != "Tank_3") continue;
    ground.Clear();
    ground.Spawn(kind);
    EXPECT_LT(PeakOfNext(8), 0.001f) << kind.name;
  }
}

}  // namespace
}  // namespace game
