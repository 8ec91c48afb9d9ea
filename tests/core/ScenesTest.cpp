/*
 * Loads each scene named by the shipped content into one shared world, runs it for half a second
 * and expects the log captured at warning level to stay empty. Scenes share the world and the log,
 * so the log is cleared before a load and the game mode is reset after it.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "AllComponents.h"
#include "core/Game.h"
#include "core/persistence/ProfileManager.h"
#include "engine/LogCapture.h"
#include "engine/World.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/LayerSettings.h"
#include "gameplay/GameMode.h"

namespace game {
namespace {

TEST(ScenesTest, EverySceneStartsWithoutAComplaint) {
  AddAllComponents();
  std::vector<std::string> log;
  const LogCapture capture(log, Log::Level::Warning);
  const auto content = OpenContent();
  World world(Services{.content = content, .scenes = std::make_shared<SceneFiles>(content)});
  LoadLayers(world);
  for (const std::string& scene : world.services.scenes->Names()) {
    log.clear();
    world.LoadScene(scene);
    world.RunFor(0.5f);
    // PreSplashScreen is expected to hand over to SplashScreen within the half second; any other
    // scene must still be the current one.
    const bool leadsOn = scene == "PreSplashScreen";
    EXPECT_EQ(world.sceneName(), leadsOn ? "SplashScreen" : scene);
    EXPECT_THAT(log, testing::IsEmpty()) << scene;
    GameMode::Instance() = {};  // the scene of a match has chosen its own
  }
  ProfileManager::shutdown();
}

}  // namespace
}  // namespace game
