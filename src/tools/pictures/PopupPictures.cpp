/*
 * Shoots the popups, each opened directly by code or by a few clicks. Those in the table open over
 * the menu: its scene is started, and half a second later the row's function brings up the popup.
 * Those that belong to play, such as pause, defeat and result, start a level first and then push
 * the game into the state that shows them. The small helpers open a window and wait until it can
 * be clicked, so that several rows can go on from the same point.
 */
#include "core/data/DataLoader.h"
#include "engine/data/SceneFiles.h"
#include "engine/ui/Grid.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "gameplay/GameStateManager.h"
#include "menus/shell/MenuManager.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupBuy.h"
#include "progression/popups/PopupInformation.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/QuestToasts.h"
#include "progression/shop/SaleManager.h"
#include "progression/shop/sales/BestSaleCalculator.h"
#include "progression/shop/sales/PopupDailySale.h"
#include "progression/shop/sales/PopupStarterPack.h"
#include "tools/pictures/FormPictures.h"

namespace game {
namespace {

// Dereferences the instance unchecked, so it must be called once the manager exists; the rows of
// kPopups run after the menu has started.
PopupManager& Popups() { return *PopupManager::Instance(); }

// Hangs the new object on the manager's canvas, so it is laid out and drawn along with the
// manager's own popups.
Ref<SceneObject> Make(std::string_view path) { return CreateFromTemplate(path, Popups().mCanvas); }

// Ends with a short wait because callers go straight on to click something inside the window.
void OpenSettings(Session& session) {
  Make("Popup/Setting")->Find<PopupBase>()->Show();
  session.Wait(0.3f);
}

void OpenControls(Session& session) {
  OpenSettings(session);
  session.Click("General/Control");
}

// Video and Doubled go on from here by clicking "Double", so the wait must be long enough for that
// button to be there.
void OfferDouble(Session& session) {
  Popups().ShowCongratulation(
      {{{Item::Gold, 12000}, {Item::Gem, 25, 2}, {Item::Sniper_Fragment, 3}}}, true);
  session.Wait(2);
}

// Every picture of the manager's tables, on one sheet.
void LayOutTables(Session&) {
  const PopupManager& popups = Popups();
  // The shade is borrowed as a background: it is switched on, given an opaque colour and made the
  // parent of the pictures, which the Grid then arranges.
  const Ref<SceneObject> sheet = Make("Popup/Shade");
  sheet->Switch(true);
  sheet->Find<Image>()->color = {0.24f, 0.27f, 0.39f, 1};
  Grid& grid = sheet->Add<Grid>();
  grid.cell = {78, 78};
  // Sixteen cells of 78 make a row 1248 wide, before any spacing.
  grid.columns = 16;
  const auto add = [&](const PopupManager::Sprites& table) {
    for (const Asset<Sprite>& sprite : table) {
      // Empty places in a table are skipped without leaving a gap, so a picture's place on the
      // sheet does not tell its index.
      if (!sprite) continue;
      Image& image = sheet->world().Create("Picture", sheet).Add<Image>();
      image.sprite = sprite;
      // Icons of different proportions share square cells, so they must keep their shape and not
      // be stretched.
      image.keepsShape = true;
      image.rect().size = grid.cell;
    }
  };
  // The braces make a list of copies, which works because these tables have the same type. The
  // grenades' sprites lie inside a SpriteWeapon for each rank, so they need the loop below.
  for (const auto& table : {popups.sprite_Item, popups.spriteVip, popups.sprite_IconRankItem,
                            popups.spriteIconProperty, popups.spriteAvatarBoss})
    add(table);
  for (const SpriteWeapon& rank : popups.sprite_Grenade) add(rank.Sprites);
}

// Waits until the game is running, since the callers then force a change of its state or press a
// key that is meant for play.
void StartLevel(Session& session) {
  session.Start("Level 0");
  session.WaitUntil(IsGameRunning);
}

// Each row opens one popup over the menu and may assume that the scene has been running for half a
// second. Rows without a wait of their own rely on the time that AddForm lets pass before it
// shoots.
const struct {
  std::string_view name;
  void (*open)(Session&);
} kPopups[] = {
    {"Tables", LayOutTables},
    {"Dialog",
     [](Session&) {
       Popups().ShowDialog(
           nullptr, Dialog2::kQuestion,
           GetText(Localization0::This_action_helps_you_save_your_game_progress_on_the_server),
           GetText(Localization0::Save_Data));
     }},
    {"MiniLoading", [](Session&) { Popups().ShowMiniLoading(); }},
    {"Loading", [](Session&) { MenuManager::Instance()->objLoading->Switch(true); }},
    {"Congratulation", OfferDouble},
    {"Video",
     [](Session& session) {
       OfferDouble(session);
       session.Click("Double");
     }},
    {"Doubled",
     [](Session& session) {
       OfferDouble(session);
       session.Click("Double");
       // Makes the same click as Video but shoots much later: about 7.6 s after it instead of 0.6
       // s, when the doubled reward is to be seen.
       session.Wait(7);
     }},
    {"Rank", [](Session&) { Popups().ShowRankRewardPopup(DataLoader::rankInfor[10], nullptr); }},
    {"Rate",
     [](Session& session) {
       Popups().ShowRatePopup(nullptr);
       session.Click("Stars/4");
     }},
    {"Update",
     [](Session&) {
       // Two loading tips serve as release notes, which gives the popup text in the chosen
       // language. They are set before it opens, so that it can show them.
       FirebaseDatabaseManager::Instance().version.ReleaseNotes = {
           GetText(Localization0::Loading_Tip_1), GetText(Localization0::Loading_Tip_2)};
       Popups().ShowWarningUpdateGame();
     }},
    {"ShopStarter",
     [](Session&) {
       Make(PopupStarterPack::kTemplate)->Find<PopupStarterPack>()->OnShowPack(true);
     }},
    {"ShopStarters",
     [](Session&) {
       // Set before the popup is made, so that it is already in force when the packs are laid out.
       SaleManager::Instance().isShowAll = true;
       Make(PopupStarterPack::kTemplate)->Find<PopupStarterPack>()->OnShowPack(false);
     }},
    {"ShopSale",
     [](Session&) {
       Make(PopupDailySale::kTemplate)->Find<PopupDailySale>()->OnShowDailySaleRandom();
     }},
    {"ShopDoubleGems",
     [](Session&) { Make(PopupDailySale::kTemplate)->Find<PopupDailySale>()->OnShowDoubleGem(); }},
    {"ShopBestSale",
     [](Session&) { Make(BestSaleCalculator::kTemplate)->Find<BestSaleCalculator>()->OnShow(); }},
    {"DailyCode", [](Session&) { Make("Popup/GiftCode")->Find<PopupBase>()->Show(); }},
    {"Information",
     [](Session&) {
       Make("Popup/Information")
           ->Find<PopupInformation>()
           ->ShowWarning(Item::Machine_Gun_Fragment, 40);
     }},
    {"Buy",
     [](Session&) {
       Make("Popup/Buy")
           ->Find<PopupBuy>()
           ->Show(PopupBuy::ItemType::Gacha, 1, Item::Epic_Crate,
                  GetText(Localization0::Epic_Crate), nullptr, 30, 2, -1, true);
     }},
    {"Settings",
     [](Session& session) {
       OpenSettings(session);
       session.Click("General/Music");
     }},
    {"Account",
     [](Session& session) {
       OpenSettings(session);
       session.Click("Tabs/Account");
     }},
    {"Languages",
     [](Session& session) {
       // The tabs and buttons of the settings exist once the window is open, so this row, like
       // Settings and Account, opens it first.
       OpenSettings(session);
       session.Click("General/Language");
     }},
    {"Controls", OpenControls},
    {"ControlEditor",
     [](Session& session) {
       // Goes three levels deep: the settings, then the controls, then one of the layouts to
       // customize.
       OpenControls(session);
       session.Click("Customize/2");
     }},
    {"SwitchControl",
     [](Session& session) {
       // Needs no Show, unlike most of the other templates here; it just gets two seconds to play
       // out.
       Make("Controls/SwitchControl");
       session.Wait(2);
     }},
};

}  // namespace

void PopupPictures(Album& album) {
  for (const auto& popup : kPopups) {
    // Keeps the row by reference, so kPopups must outlive the album, as a constant of the program
    // does.
    AddForm(album, Text("Popup", popup.name), [&popup](Session& session) {
      session.Start("Menu");
      session.Wait(0.5f);
      popup.open(session);
    });
  }
  // This and the pictures below need a running level, so they cannot be rows of kPopups, which
  // open over the menu.
  AddForm(album, "PopupRescue", [](Session& session) {
    StartLevel(session);
    Game().StateManager->SetGameRescue();
  });
  AddForm(album, "PopupMedal", [](Session& session) {
    StartLevel(session);
    AchievementManager::MissionEarnCoin(/*addCoin=*/1'000'000, ToastAchievement);
    // With AddForm's 0.6 s, the toast is shot about 1.1 s after the coins are reported.
    session.Wait(0.5f);
  });
  AddForm(album, "PopupPause", [](Session& session) {
    StartLevel(session);
    session.Press(Key::Back);
  });
  AddForm(album, "PopupDefeat", [](Session& session) {
    StartLevel(session);
    Game().StateManager->GameOverNow();
    // The restart button marks the point at which the screen is ready to be shot. Find gives a
    // reference that is empty until the button exists, and the cast turns it into the bool that
    // the wait asks for.
    session.WaitUntil([&] { return static_cast<bool>(session.Find("Buttons/Restart")); });
  });
  AddForm(album, "PopupResult", [](Session& session) {
    StartLevel(session);
    Game().StateManager->SetGameWin();
    session.WaitUntil([&] { return static_cast<bool>(session.Find("Buttons/Restart")); });
  });
}

}  // namespace game
