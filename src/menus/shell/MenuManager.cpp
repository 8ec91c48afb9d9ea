/*
 * Runs a menu scene around one form: creation finds the form, the soldiers and the popups, the
 * start shows the form, and each frame watches the screen size, the loading and the back key.
 * Another form means another scene, so what must outlast the change is kept in statics, among them
 * the table of back targets. The back key works outwards, from tutorials and popups to tabs and
 * then to an earlier form, or on the main menu to the question whether to quit. Once `async` is
 * set, keys and further changes of form are ignored.
 */
#include "menus/shell/MenuManager.h"

#include <ranges>

#include "core/Bootstrap.h"
#include "core/SplashScreen.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/data/SceneFiles.h"
#include "engine/draw/Painter.h"
#include "fx/AudioClick.h"
#include "fx/AudioController.h"
#include "gameplay/GameMode.h"
#include "menus/boss_mode/FormBossMode.h"
#include "menus/campaign/FormCampaign.h"
#include "menus/character/NV_UI.h"
#include "menus/demos/DemoSpecialSkillManager.h"
#include "menus/loadout/FormLoadout.h"
#include "menus/main_menu/FormMainMenu.h"
#include "menus/settings/PopupSetting.h"
#include "menus/shell/FormBase.h"
#include "menus/shell/ReadingOrder.h"
#include "menus/shell/TopBar.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "online/leaderboard/PopupLeaderboard.h"
#include "player/controls/ControllerDestop.h"
#include "progression/daily/PopupDailyGift.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupBuy.h"
#include "progression/popups/PopupInformation.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupWarningUpgrade.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

using Tutorials = TutorialUIManager;

// Indexed by the number of the `FormUI`, so both must keep the same order: `UIWeapon` is 6 and
// finds "FormWeapon".
constexpr std::string_view kFormNames[kFormCount] = {
    "Error",       "FormMainMenu", "FormCampaign",   "FormBossMode", "FormCharacter",
    "FormLoadOut", "FormWeapon",   "FormBlacksmith", "FormPVP",      "Error"};

// From atlases that popups of all forms need: they must not wait for their pages.
constexpr std::string_view kArtOfPopups[] = {"Campaign/chest", "Lobby/Help", "Popups/Fortune",
                                             "Title/title"};

// Returns a reference, so that `ChangeForm` can write the entry which `BackForm` reads.
FormUI& BackTargetOf(FormUI form) { return MenuManager::backFormSpec.at(static_cast<int>(form)); }

// The result tells the back key whether the press has been used up.
bool CloseOpenDemo() {
  const Ref<DemoSpecialSkillManager>& demo = DemoSpecialSkillManager::Instance();
  if (!demo || !demo->IsOpen()) return false;
  demo->Close();
  return true;
}

void CheatCoins() {
  PopupManager::SaveReward(Item::Gold, 999999);
  PopupManager::SaveReward(Item::Gem, 999999);
  // Counts through the item numbers, so whatever is numbered between these two fragments is given
  // too.
  for (int item = static_cast<int>(Item::M4A1_Fragment);
       item <= static_cast<int>(Item::Dvornikov_Fragment); ++item)
    PopupManager::SaveReward(Item{item}, 100);
}

}  // namespace

// Statics survive a change of scene, so one that is added to carry state between forms must be
// reset here too.
void MenuManager::ForgetRun() {
  formLast = FormUI::None;
  backFormSpec = {};
  IDMapSelect = IDLevelSelect = IDDifficultSelect = 0;
  indexTabSpecial = {};
  ControllerDestop::isInUse = false;
  FormCampaign::isCampaignContinue = false;
  FormBossMode::isRestartBoss = FormBossMode::isNextBoss = false;
  FormBossMode::indexCardBossActive = 0;
  FormLoadout::PrepareFor(FormLoadout::Shop);
  FormLoadout::indexBoostersSelected.clear();
  FormMainMenu::timesVisitMenu = 0;
  PopupDailyGift::isReadyShowDailySale = false;
  Tutorials::tutorialIDCurrent = Tutorials::None;
  Tutorials::indexStepTutorial = 0;
  Tutorials::isFirstTutorial = false;
}

std::string_view MenuManager::GetNameForm(FormUI formUI) {
  // A negative number turns into a huge unsigned one, so the single test below catches both ends
  // and falls back to entry 0.
  const auto number = static_cast<size_t>(formUI);
  return kFormNames[number < std::size(kFormNames) ? number : 0];
}

void MenuManager::AtCreation() {
  Bootstrap::CatchUp();
  GameMode::Instance().BackToMenus();
  constexpr auto kAll = SceneObject::Reach::All;
  formCurrent = formCanvas->FindInChildren<FormBase>(kAll);
  formMainMenu = formCurrent.As<FormMainMenu>();
  ReadingOrder::Follow(*obj_Characters->parent());
  MainCharacters = obj_Characters->FindAllInChildren<NV_UI>();
  popupInformation = popupCanvas->FindInChildren<PopupInformation>(kAll);
  popupLeaderboard = popupCanvas->FindInChildren<PopupLeaderboard>(kAll);
  popupBuy = popupCanvas->FindInChildren<PopupBuy>(kAll);
  popupWarningUpgrade = popupCanvas->FindInChildren<PopupWarningUpgrade>(kAll);
}

void MenuManager::AtStart() {
  PopupManager::isblockInput = false;
  AudioController::Instance().PlayMusic(bgMenu);
  PopupManager::Instance()->SetCanvas(popupCanvas);
  PopupManager::Instance()->SetFormCanvas(formCanvas);
  for (const std::string_view art : kArtOfPopups) world().resources.Load<Sprite>(art);
  if (SplashScreen::_CheatCoin) CheatCoins();
  if (formCurrent->idForm == FormUI::Menu) {
    Tutorials::isFirstTutorial = false;
    // The main menu is the root: targets left from earlier trips must not lead back out of it.
    backFormSpec = {};
  }
  // Noted before the form is shown, so that the first frame does not take the size for a change
  // and fit the form again.
  screen_ = world().services.device->ScreenSize();
  formCurrent->Show();
  PopupManager::Instance()->ShowCongratulation();
}

void MenuManager::FollowScreen() {
  const Vec2 screen = world().services.device->ScreenSize();
  // Stores the new size and compares the old one in the same step, so each change is handled once.
  if (std::exchange(screen_, screen) == screen) return;
  topUI->FitScreen();
  formCurrent->FitScreen();
}

void MenuManager::EachFrame() {
  FollowScreen();
  // Stands before the busy test, which would otherwise return for as long as there is progress to
  // show. The cast drops the fraction: 0.5 gives 50 and 0.999 gives 99.
  if (async && txtPercentLoading)
    txtPercentLoading->text = Text(static_cast<int>(async->progress() * 100), '%');
  if (IsBusy()) return;
  if (ProfileManager::unlockAll && world().input.WentDown(Key::Space))
    PopupManager::Instance()->ShowShopItem([this] { topUI->ShowCoin(); });
  if (world().input.WentDown(Key::Back) && !PopupManager::isblockInput) AnswerBackKey();
}

// First in the list, as the scene's own popups may open over it.
SceneObject& MenuManager::AddPopup(std::string_view path) {
  // The insertion makes iterators into `listPopup` invalid, so this must not be called from a loop
  // over it.
  return **listPopup.insert(listPopup.begin(), CreateFromTemplate(path, popupCanvas));
}

bool MenuManager::IsBusy() const {
  return async || (objLoading && objLoading->isActive()) ||
         PopupManager::Instance()->IsMiniLoading();
}

// One press does one thing, and the first taker wins. The tutorial `Tut_FormMainMenu_1` swallows
// the key, while any other is closed by it.
void MenuManager::AnswerBackKey() {
  if (GameMode::Instance().IsTutorial() || !GameMode::Instance().IsSingle()) return;
  if (Tutorials::IsRunning(Tutorials::Tut_FormMainMenu_1)) return;
  if (!Tutorials::IsRunning(Tutorials::None)) return tutorial->CloseTutorial();
  if (CloseTopPopup() || CloseFormPopup()) return;
  if (world().sceneName() != SceneString::MENU) return BackForm();
  AskToQuit(Localization0::Warning);
}

bool MenuManager::CloseTopPopup() {
  if (PopupManager::Instance()->CloseAll()) return true;
  if (topUI->CloseOpenSetting() || CloseOpenDemo()) return true;
  Ref<SceneObject> top;  // covers the others
  for (const Ref<SceneObject>& entry : listPopup) {
    if (!entry || !entry->isActive()) continue;
    // The object may be active while its popup is not; without this test such an entry could use
    // up the press.
    if (const Ref<PopupBase> popup = entry->Find<PopupBase>(); popup && !popup->isActive) continue;
    // The highest sibling index wins: with popups at 2 and 5 open, the one at 5 closes and the
    // other waits for the next press.
    if (!top || entry->siblingIndex() > top->siblingIndex()) top = entry;
  }
  if (!top) return false;
  // A popup is closed through its own `OnClose`, so that a derived class can clean up; a plain
  // object can only be switched off.
  if (const Ref<PopupBase> popup = top->Find<PopupBase>()) {
    popup->OnClose();
  } else {
    top->Switch(false);
  }
  return true;
}

// Goes by the order of the list, not by which popup is in front, and closes one for each call.
bool MenuManager::CloseFormPopup() {
  for (const Ref<SceneObject>& popup : formCurrent->Obj_Popup) {
    if (!popup || !popup->isActive()) continue;
    formCurrent->ClosePopup(*popup);
    return true;
  }
  return false;
}

void MenuManager::AskToQuit(Localization0 title) {
  // Captures nothing, so the answer does not depend on this manager still being there.
  const auto answered = [](bool isYes) {
    if (isYes) World::Current().Quit();
  };
  PopupManager::Instance()->ShowDialog(answered, Dialog2::kQuestion,
                                       GetText(Localization0::Do_you_want_to_exit_game),
                                       GetText(title));
}

void MenuManager::ChangeForm(FormUI formNext, FormUI backformSpec) {
  // Tested before `async`, so the question whether to quit can be asked even while a scene loads.
  if (formNext == FormUI::None) return AskToQuit(Localization0::Quit_Game);
  if (async) return;
  formCurrent->OnClose();
  formLast = formCurrent->idForm;
  // The target is filed under the form being opened: `ChangeForm(UIWeapon, UILoadOut)` makes back
  // lead from the weapons to the loadout. With `None` an earlier entry stays in force.
  if (backformSpec != FormUI::None) BackTargetOf(formNext) = backformSpec;
  // The name of the enumerator is also that of the scene, so renaming one without the other breaks
  // the way there.
  LoadScene(boost::describe::enum_to_string(formNext, ""));
}

void MenuManager::LoadScene(std::string_view scene) {
  async = world().LoadSceneInBackground(scene);
  // The panel appears only if a load has really begun; otherwise it would cover the form with
  // nothing to end it.
  if (async && objLoading) objLoading->Switch(true);
}

void MenuManager::BackForm() {
  AudioClick::Instance()->OnClick();
  // From tab 2 this leads to tab 1; at tab 0 the index is -1, which `ChangeTab` refuses, so the
  // search goes on below.
  if (CloseFormPopup() || ChangeTab(formCurrent->tabOpen - 1)) return;
  if (PopupManager::Instance()->CloseAll()) return;
  ClearPopUpStack();
  // A target named by whoever opened the form comes before the form's own `backForm`. On that
  // second way the form reached gets the main menu as its own back target.
  if (const FormUI target = BackTargetOf(formCurrent->idForm); target != FormUI::None) {
    ChangeForm(target);
  } else if (formCurrent->backForm != FormUI::None) {
    ChangeForm(formCurrent->backForm, FormUI::Menu);
  }
}

void MenuManager::HomeForm() {
  ClearPopUpStack();
  ChangeForm(FormUI::Menu, FormUI::Menu);
  topUI->ShowVariant(true);
}

bool MenuManager::ChangeTab(int index) {
  const std::vector<Ref<SceneObject>>& tabs = formCurrent->tabObject;
  // A lone tab leaves nothing to change to, so fewer than two are refused, as is an empty entry.
  if (index < 0 || tabs.size() < 2 || index >= std::ssize(tabs) || !tabs[index]) return false;
  AudioClick::Instance()->OnClick();
  ClearPopUpStack();
  for (const Ref<SceneObject>& tab : tabs)
    if (tab) tab->Switch(false);
  tabs[index]->Switch(true);
  // Runs when the new tab is already on but `tabOpen` still holds the old index, so a callback can
  // tell which tab was left.
  formCurrent->OnTabClose();
  formCurrent->tabOpen = index;
  return true;
}

void MenuManager::ClearPopUpStack() {
  PopupManager::Instance()->CloseAll();
  topUI->CloseOpenSetting();
  CloseOpenDemo();
  // Unlike the back key, this does not ask whether an entry is open, so `OnClose` also reaches
  // closed popups. It must not add to `listPopup` while the loop runs.
  for (const Ref<SceneObject>& entry : listPopup | std::views::reverse) {
    if (!entry) continue;
    if (const Ref<PopupBase> popup = entry->Find<PopupBase>()) {
      popup->OnClose();
      continue;
    }
    entry->Switch(false);
  }
}

NV_UI& MenuManager::ShowSoldier() {
  // The saved number is an index, so the soldiers must stand below `obj_Characters` in the order
  // of their numbers; `at` throws for one outside the list.
  NV_UI& chosen = *MainCharacters.at(ProfileManager::settingProfile->IDChar);
  for (const Ref<NV_UI>& soldier : MainCharacters) soldier->object().Switch(soldier == &chosen);
  // Comes after the choice, so that only the chosen soldier appears with the parent.
  obj_Characters->Switch(true);
  chosen.Show();
  return chosen;
}

}  // namespace game
