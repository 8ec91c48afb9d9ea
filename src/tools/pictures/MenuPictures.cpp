/*
 * Shoots the menu scenes, reached by clicking as a player would. The tours come from a table:
 * progress is saved, a scene is started and its clicks are made in order. The tutorials and the
 * warning for weak players are shot click by click, with one more click in each picture than in
 * the one before.
 */
#include <span>

#include "core/data/DataLoader.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/AchievementData.h"
#include "progression/quests/AchievementManager.h"
#include "tools/Saves.h"
#include "tools/pictures/FormPictures.h"

namespace game {
namespace {

// A way through the menus to one picture. The clicks depend on each other, since a later one may
// press a button in a window that an earlier one opened.
struct Tour {
  std::string_view name;
  int levelsWon;  // with any, the player is rich too
  std::string_view scene;
  std::vector<std::string_view> clicks;
  // AddForm's 0.6 s comes on top. DailySpinning waits 0.5 s before each of its four clicks, then
  // 3.5 s, then 0.6 s: 6.1 s in all.
  float wait = 0;  // s after the last one
};

// The album's entries refer to these rows, so the table must live as long as the program.
const Tour kTours[] = {
    {"MainMenu", 14, "Menu", {}},
    {"Profile", 14, "Menu", {"Main/Profile"}},
    {"DailyGift", 14, "Menu", {"Left/DailyGift"}},
    {"DailyQuests", 14, "Menu", {"Left/Quest"}},
    {"DailyAchievements", 14, "Menu", {"Left/Quest", "Window/Achievements"}},
    {"DailyVideos", 14, "Menu", {"Left/Gift"}},
    {"DailyWheel", 14, "Menu", {"Left/Lucky"}},
    {"DailyTickets", 14, "Menu", {"Left/Lucky", "Tickets/Add"}},
    {"DailyCrates", 14, "Menu", {"Left/Gacha"}},
    {"DailyOdds", 14, "Menu", {"Left/Gacha", "Window/Epic", "Window/Help"}},
    {"DailyOpening", 14, "Menu", {"Left/Gacha", "Window/Open"}, 1},
    {"DailySpinning", 14, "Menu", {"Left/Lucky", "Tickets/Add", "Window/Buy", "Window/Spin"}, 3.5f},
    {"ShopItems", 14, "Menu", {"Left/ShopItem"}},
    {"ShopBundles", 14, "Menu", {"Left/ShopItem", "PackTab"}},
    {"ShopGems", 14, "Menu", {"Gems/Plus"}},
    {"ShopGold", 14, "Menu", {"Gold/Plus"}},
    {"ShopPacks", 14, "Menu", {"Gold/Plus", "PackTab"}},
    {"ShopVip", 14, "Menu", {"Main/Vip"}},
    {"ShopVip8", 14, "Menu", {"Main/Vip", "Levels/7"}},
    {"CampaignNew", 0, "UICampaign", {}},
    {"CampaignLocked", 0, "UICampaign", {"Maps/Winter"}},
    {"CampaignMap1", 7, "UICampaign", {}},
    {"CampaignMap2", 18, "UICampaign", {"Difficulty/Chosen"}},
    {"CampaignMap3", 28, "UICampaign", {}},
    {"CampaignMap4", 45, "UICampaign", {}},
    {"CampaignMap5", 56, "UICampaign", {}},
    {"CampaignLevel", 3, "UICampaign", {"Level1-4Boss"}},
    {"CampaignChest", 3, "UICampaign", {"Chest2/Chest"}},
    {"Loadout", 2, "UICampaign", {"Level1-3", "Level/Start", "Damage/Card"}},
};

// The tutorials of a new player, each picture one click further.
constexpr std::string_view kFirstClicks[] = {"Level1-1", "Anywhere", "Anywhere", "Level/Start"};

// Who has won the first stages and never upgraded, each picture one click further.
constexpr std::string_view kWeakClicks[] = {"Level1-5", "Level/Start", "Right/Start"};

}  // namespace

void MenuPictures(Album& album) {
  for (const Tour& tour : kTours) {
    AddForm(album, tour.name, [&tour](Session& session) {
      // Progress, riches and rewards are saved before the scene starts, so it opens with them
      // already in place.
      WinLevels(tour.levelsWon);
      // CampaignNew and CampaignLocked win nothing and so get none of this, as they show a player
      // who has just begun.
      if (tour.levelsWon > 0) {
        MakeRich();
        for (const Item gun : {Item::Machine_Gun, Item::Sniper, Item::Sword})
          PopupManager::SaveReward(gun, 1);
        // The ids index the achievement table directly, so it must be loaded by now and reach as
        // far as 19.
        for (const int id : {0, 7, 19})
          AchievementManager::AddAchievement(DataLoader::achievement[id].Current());
      }
      session.Start(tour.scene);
      for (const std::string_view click : tour.clicks) {
        // Gives the scene, or the window opened by the last click, time to appear before the next
        // button is pressed.
        session.Wait(0.5f);
        session.Click(click);
      }
      session.Wait(tour.wait);
    });
  }
  AddForm(album, "TutorialMenu", [](Session& session) {
    // Undoes what AddForm has just set, and must come before Start for the scene to open with its
    // tutorial.
    SetTutorialsDone(session.world(), false);
    session.Start("Menu");
  });
  AddForm(album, "TutorialLoadout", [](Session& session) {
    SetTutorialsDone(session.world(), false);
    session.Start("UILoadOut");
    for (const char* button : {"Grenade/Next", "Grenade/Plus"}) session.Click(button);
  });
  // Adds one picture for each number of clicks made. A new player also gets one with no click, so
  // the four kFirstClicks give TutorialCampaign1 to TutorialCampaign5. Otherwise the count starts
  // at 1, and the three kWeakClicks give TooWeak1 to TooWeak3.
  const auto follow = [&album](std::string_view name, std::span<const std::string_view> clicks,
                               bool isNew) {
    for (size_t count = isNew ? 0 : 1; count <= clicks.size(); ++count) {
      // Copies the span but not the names it points to, so `clicks` must refer to an array that
      // outlives the album, as the two constants do.
      AddForm(album, Text(name, count + isNew), [=](Session& session) {
        SetTutorialsDone(session.world(), !isNew);
        // Four levels are won so that the fifth, which kWeakClicks opens first, can be played.
        if (!isNew) WinLevels(4);
        session.Start("UICampaign");
        for (const std::string_view click : clicks.first(count)) {
          session.Wait(0.5f);
          session.Click(click);
        }
      });
    }
  };
  follow("TutorialCampaign", kFirstClicks, /*isNew=*/true);
  follow("TooWeak", kWeakClicks, /*isNew=*/false);
}

}  // namespace game
