/*
 * Empties one content file at a time and checks that the failure is named and where it leads.
 * ChangedContent lies over the real content and swaps single files, while LogCapture collects the
 * messages. A broken file of a level must bring the player to the menu, whereas one needed at the
 * start ends the program; a broken page of pixels is merely drawn as nothing.
 */
#include <gmock/gmock.h>

#include "AllComponents.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "engine/LogCapture.h"
#include "engine/data/SceneFiles.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Texture.h"
#include "engine/physics/LayerSettings.h"
#include "engine/skeleton/SkeletonData.h"
#include "tests/core/data/ChangedContent.h"

namespace game {
namespace {

TEST(SceneFailureTest, AnEmptiedFileIsNamedAndLeadsToTheMenuOrToTheEnd) {
  // The text in named must turn up in the log or, where ends is true, in the reason for the abort.
  const struct {
    std::string file, scene, named;
    bool ends;
  } cases[] = {
      {"art/Map1.json", "Level 0", "art/Map1", false},
      {"skeletons/Soldier/Boy1.json", "Level 0", "Soldier/Boy1", false},
      {"templates/Play/Scene.json", "Level 0", "Play/Scene", false},
      {"scenes/Level 0.json", "Level 0", "Level 0.json", false},
      {"templates/GameObject/EyeBot.json", "Level 0", "GameObject/EyeBot", false},
      {"settings/cipher.json", "SplashScreen", "cipher.json", true},
      {"scenes/SplashScreen.json", "SplashScreen", "SplashScreen.json", true},
  };
  AddAllComponents();
  for (const auto& [file, scene, named, ends] : cases) {
    SCOPED_TRACE(file);
    std::vector<std::string> log;
    const LogCapture capture(log);
    const auto content = std::make_shared<ChangedContent>(OpenContent());
    content->changes[file] = "";
    {
      // The inner block destroys the world before the shared data is reset below.
      World world({.content = content, .scenes = std::make_shared<SceneFiles>(content)});
      LoadLayers(world);
      world.LoadScene(scene);
      world.RunFor(1);
      // Emptying the template has no effect until a copy is made, so the test makes one itself.
      if (named == "GameObject/EyeBot") {  // it is first needed in play
        world.RunFor(2);
        CreateFromTemplate(named);
      }
      content->changes.clear();  // the menu gets another try
      for (int i = 0; i < 240 && !world.hasQuit() && world.sceneName() != "Menu"; ++i)
        world.Frame();
      EXPECT_EQ(world.hasQuit(), ends);
      EXPECT_EQ(world.sceneName(), ends ? scene : "Menu");
      // The single reason is put into a vector so that the same matcher serves both outcomes.
      EXPECT_THAT(ends ? std::vector{world.abortReason()} : log,
                  testing::Contains(testing::HasSubstr(named)));
      // Loads even in the case where this very file had been empty, so a failure must not be
      // remembered once the content is whole again.
      EXPECT_TRUE(world.resources.Load<SkeletonData>("Soldier/Boy1"));
    }
    // These outlive the world and would leak into the next case.
    DataLoader::LevelDataCurrent = nullptr;
    ProfileManager::shutdown();
  }
}

TEST(SceneFailureTest, AnEmptiedPageOfPicturesIsNamedOnceAndDrawnAsNothing) {
  std::vector<std::string> log;
  const LogCapture capture(log);
  const auto content = std::make_shared<ChangedContent>(OpenContent());
  content->changes["art/Map1.0.pixels"] = "";
  World world({.content = content});
  const Asset<Texture> page = world.resources.Load<Texture>("art/Map1.0");
  Screen screen(8, 8);
  // Two pictures are drawn from the same broken page: both must stay blank, yet the file may be
  // named in the log only once.
  for (int picture = 0; picture < 2; ++picture) {
    screen.Look({}, {{0, 0}, {1, 1}});
    screen.DrawSprite({.texture = page, .uv = {{0, 0}, {1, 1}}, .size = {2, 2}}, {});
    EXPECT_THAT(screen.Shot().pixels, testing::Each(0));
  }
  EXPECT_THAT(log, testing::Contains(testing::HasSubstr("art/Map1.0.pixels")).Times(1));
}

}  // namespace
}  // namespace game
